import { type Cache, InMemoryCache, ObservableQuery } from '@apollo/client'
import type { Modifier } from '@apollo/client/cache'
import { getRootFields } from '../readDocument'
import { setQuietTimeout } from './setQuietTimeout'

type Request = Pick<Cache.WatchOptions, 'query' | 'variables'>

/** How many results of one root field are kept, one for each set of arguments. Those on screen always stay. */
const maxResultsPerField = 50

/** The client's cache. Watches survive a reset, and their last result can be broadcast again. */
export class DataCache extends InMemoryCache {
  private readonly watching = new Set<Cache.WatchOptions>()
  private isTellingAgain = false

  override write<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
    options: Cache.WriteOptions<Data, Variables>,
  ) {
    const written = super.write(options)
    if (options.dataId === 'ROOT_QUERY') {
      for (const { name } of getRootFields(options.query)) {
        this.dropOldResults(name.value, options as Cache.WriteOptions)
      }
    }
    return written
  }

  /** A range that ends now is new with each visit: without a limit, charts would fill the memory within days. */
  private dropOldResults(field: string, written: Request): void {
    const names: string[] = []
    const collect: Modifier<unknown> = (value, { storeFieldName }) => {
      names.push(storeFieldName)
      return value
    }
    this.modify({ fields: { [field]: collect }, broadcast: false })
    const old = new Set(names.slice(0, -maxResultsPerField))
    if (old.size === 0) return
    const used = new Set([...this.getWatchedRootFields(), ...this.getStoreFieldNames(written)])
    const drop: Modifier<unknown> = (value, { storeFieldName, DELETE }) =>
      old.has(storeFieldName) && !used.has(storeFieldName) ? DELETE : value
    this.modify({ fields: { [field]: drop }, broadcast: false })
  }

  override watch<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
    options: Cache.WatchOptions<Data, Variables>,
  ): () => void {
    const watch = options as Cache.WatchOptions
    const { callback, watcher } = watch
    watch.callback = (...news) => {
      if (!wantsTheNetwork(watcher)) callback(...news)
    }
    const stop = super.watch(watch)
    this.watching.add(watch)
    return () => {
      this.watching.delete(watch)
      stop()
    }
  }

  /**
   * Rebroadcasts each watch's last result on the next tick, coalescing calls. Up-to-date watchers ignore it. Incomplete
   * results are left out: after a reset, screens would refetch them with the previous account.
   */
  tellAgain(): void {
    if (this.isTellingAgain) return
    this.isTellingAgain = true
    setQuietTimeout(() => {
      this.isTellingAgain = false
      for (const watch of this.watching) if (watch.lastDiff?.complete) watch.callback(watch.lastDiff)
    }, 0)
  }

  /** The store field names of all watched root fields. */
  getWatchedRootFields(): Set<string> {
    return new Set([...this.watching].flatMap((watch) => this.getStoreFieldNames(watch)))
  }

  private getStoreFieldNames({ query, variables }: Request): string[] {
    return getRootFields(query).map((field) =>
      this.policies.getStoreFieldName({ typename: 'Query', fieldName: field.name.value, field, variables }),
    )
  }

  /**
   * Empties the cache without notifying watchers: a mounted screen would otherwise refetch its missing data with the
   * account that the user is leaving.
   */
  override reset(options?: Cache.ResetOptions): Promise<void> {
    const done = super.reset({ ...options, discardWatches: true })
    for (const watch of this.watching) {
      watch.lastDiff = this.diff({ ...watch, returnPartialData: true })
      super.watch(watch)
    }
    return done
  }
}

/** A network-only query without data (a price, say) must not fall back to stale cached data if its request fails. */
const wantsTheNetwork = (watcher: object | undefined) =>
  watcher instanceof ObservableQuery &&
  watcher.options.fetchPolicy === 'network-only' &&
  watcher.getCurrentResult().data === undefined
