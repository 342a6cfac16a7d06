import { type Cache, InMemoryCache, ObservableQuery } from '@apollo/client'
import { getRootFields } from '../readDocument'
import { setQuietTimeout } from './setQuietTimeout'

/** The client's cache. Watches survive a reset, and their last result can be broadcast again. */
export class DataCache extends InMemoryCache {
  private readonly watching = new Set<Cache.WatchOptions>()
  private isTellingAgain = false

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
    const names = [...this.watching].flatMap(({ query, variables }) =>
      getRootFields(query).map((field) =>
        this.policies.getStoreFieldName({
          typename: 'Query',
          fieldName: field.name.value,
          field,
          variables,
        }),
      ),
    )
    return new Set(names)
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
