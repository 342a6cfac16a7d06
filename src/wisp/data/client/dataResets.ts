import type { ApolloCache } from '@apollo/client'

/**
 * Sign-out and every account or mode switch reset all cached data. Anything that caches responses must take part:
 * either subscribe with `onReset`, or include `epoch` in its keys so that older entries are never hit.
 */
export class DataResets {
  epoch = 0
  private readonly listeners = new Set<() => void>()

  onReset(listener: () => void): () => void {
    this.listeners.add(listener)
    return () => {
      this.listeners.delete(listener)
    }
  }

  reset(): void {
    this.epoch++
    // Iterate over a copy, so that a listener that resubscribes is not called again.
    const listeners = [...this.listeners]
    for (const listener of listeners) listener()
  }
}

const byCache = new WeakMap<ApolloCache, DataResets>()

/** One per cache, not per client: a replaced client's responses still land in the same cache. */
export function getDataResets(cache: ApolloCache): DataResets {
  const resets = byCache.get(cache) ?? new DataResets()
  byCache.set(cache, resets)
  return resets
}
