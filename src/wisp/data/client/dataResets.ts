import type { ApolloCache } from '@apollo/client'

/**
 * Sign-out and every switch of account or mode empty what was read so far. All that keeps answers takes part: it
 * either asks to be told, or makes `epoch` part of its keys, so that what was asked for before is never found again.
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
    // Who begins anew on hearing of it is not told again.
    const listeners = [...this.listeners]
    for (const listener of listeners) listener()
  }
}

const byCache = new WeakMap<ApolloCache, DataResets>()

/** One for each cache: clients come and go, and the answers of a replaced one land in the same cache. */
export function getDataResets(cache: ApolloCache): DataResets {
  const resets = byCache.get(cache) ?? new DataResets()
  byCache.set(cache, resets)
  return resets
}
