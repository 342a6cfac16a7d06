/*
 * Keeps the promises of fetches by request key, so that readers with the same key share one. An
 * entry stays while its key has subscribers. Once the last one leaves, or the promise settles
 * without any, eviction is scheduled.
 */
import { setQuietTimeout } from '../../client/setQuietTimeout'
import type { FetchState } from '../../fetch/fetchTypes'
import { RENDERING_MS } from './renderingTime'
import type { StatefulPromise } from './statefulPromise'

type Entry = StatefulPromise<FetchState<unknown>>

/** Caches the responses of Suspense fetches. Identical requests share an entry, evicted after a period without use. */
export class RawFetchCache {
  private readonly entries = new Map<string, Entry>()
  private readonly listeners = new Map<string, Set<() => void>>()
  private readonly outdated = new WeakSet<Entry>()

  constructor(private readonly staleTime: number) {}

  subscribe(key: string, onChange: () => void): () => void {
    const listeners = this.listeners.get(key) ?? new Set()
    this.listeners.set(key, listeners.add(onChange))
    return () => {
      listeners.delete(onChange)
      if (listeners.size > 0) return
      this.listeners.delete(key)
      this.forgetUnused(key)
    }
  }

  getStatefulPromise(key: string): Entry | undefined {
    return this.entries.get(key)
  }

  addStatefulPromise(key: string, entry: Entry): void {
    this.entries.set(key, entry)
    for (const onChange of this.listeners.get(key) ?? []) onChange()
    // A reader that suspends but never mounts does not unsubscribe either, so settling must
    // schedule the eviction too.
    void entry.settled.then(() => this.forgetUnused(key))
  }

  /** Evicts unused entries now, and entries in use as soon as their last subscriber unmounts. */
  reset(): void {
    for (const [key, entry] of this.entries) {
      if (this.listeners.has(key)) this.outdated.add(entry)
      else this.entries.delete(key)
    }
  }

  private forgetUnused(key: string): void {
    const entry = this.entries.get(key)
    if (!entry || this.listeners.has(key)) return
    const forget = () => {
      // Checked again when the timer fires, since a reader may have subscribed or a newer entry
      // taken the key in the meantime.
      if (!this.listeners.has(key) && this.entries.get(key) === entry) this.entries.delete(key)
    }
    // An entry that was in use during a reset goes at once. A rejected one lasts just
    // `RENDERING_MS`, so that a later mount does not find the old failure.
    if (this.outdated.has(entry)) forget()
    else setQuietTimeout(forget, entry.outcome.status === 'rejected' ? RENDERING_MS : this.staleTime)
  }
}
