import { type Cache, InMemoryCache } from '@apollo/client'
import { getRootFields } from '../readDocument'

/** The client's cache, with one difference: whoever watches it still does after a reset. */
export class DataCache extends InMemoryCache {
  private readonly watching = new Set<Cache.WatchOptions>()

  override watch<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
    options: Cache.WatchOptions<Data, Variables>,
  ): () => void {
    const watch = options as Cache.WatchOptions
    const stop = super.watch(watch)
    this.watching.add(watch)
    return () => {
      this.watching.delete(watch)
      stop()
    }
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
