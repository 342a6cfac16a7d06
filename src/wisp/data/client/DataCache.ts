import { type Cache, InMemoryCache, ObservableQuery } from '@apollo/client'
import { getRootFields } from '../readDocument'
import { setQuietTimeout } from './setQuietTimeout'

/** The client's cache. Whoever watches it still does after a reset, and can be told again what changed. */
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
   * Soon, and once for all who ask for it meanwhile. Whoever shows it already does nothing. That something is missing
   * is not told again: after a reset, screens would ask for it with the account that is left.
   */
  tellAgain(): void {
    if (this.isTellingAgain) return
    this.isTellingAgain = true
    setQuietTimeout(() => {
      this.isTellingAgain = false
      for (const watch of this.watching) if (watch.lastDiff?.complete) watch.callback(watch.lastDiff)
    }, 0)
  }

  /** Which root fields somebody watches, by the names under which they are stored. */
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
   * Empties the cache without telling anyone: a mounted screen that heard of its missing data would ask for it
   * again, with the account it is about to leave.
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

/** What has to come from the network, such as a price, must not turn into an old one from the cache if it fails. */
const wantsTheNetwork = (watcher: object | undefined) =>
  watcher instanceof ObservableQuery &&
  watcher.options.fetchPolicy === 'network-only' &&
  watcher.getCurrentResult().data === undefined
