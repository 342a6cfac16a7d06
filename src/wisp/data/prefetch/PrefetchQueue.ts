/*
 * Turns a request to prefetch groups of hooks into map entries to mount and a batch that tracks
 * their results. Each hook gets an id that links its entry to its place in the outcome. Finishing,
 * failing and aborting all go through `removeHook`, which unmounts the hook and tells its batch.
 */
import type { BaseToken } from '../client/baseToken'
import { PrefetchBatch } from './PrefetchBatch'
import type { AppendHooks, PrefetchHook, PrefetchOutcome, PrefetchWrapper } from './PrefetchHooksContext'

/** A hook that is mounted ahead of its screen. */
export type PrefetchQueryDescriptor = {
  usePrefetchFn: PrefetchHook
  fnName: string
  token: BaseToken | undefined
  wrapper: PrefetchWrapper | undefined
  pruningSignal: AbortSignal | undefined
  /** When the prefetch was requested. */
  start: number
}

export type PrefetchQueries = ReadonlyMap<string, PrefetchQueryDescriptor>

type Update = (change: (queries: PrefetchQueries) => PrefetchQueries) => void

/** The prefetch batches of one `PrefetchInjector`, which mounts their hooks. */
export class PrefetchQueue {
  private count = 0
  private batches: PrefetchBatch[] = []

  constructor(private readonly update: Update) {}

  readonly appendHooks: AppendHooks = (hooks, { tokens, signal: pruningSignal, wrapper }) => {
    // This comes first, so an aborted request resolves with every hook rejected and mounts
    // nothing, even if tokens are missing.
    if (pruningSignal?.aborted) {
      const reason = reasonOf(pruningSignal)
      const groups = Object.entries(hooks).map(([group, list]) => [
        group,
        list.map(() => ({ status: 'rejected', reason })),
      ])
      return Promise.resolve(Object.fromEntries(groups) as PrefetchOutcome)
    }
    // Checked at runtime because route code may be untyped.
    if (!tokens) throw new Error('Tokens are required to prefetch queries')
    const start = performance.now()
    const added = Object.entries(hooks).flatMap(([group, list]) =>
      list.map((usePrefetchFn, index) => {
        const fnName = usePrefetchFn.name
        const descriptor = { usePrefetchFn, fnName, token: tokens[group], wrapper, pruningSignal, start }
        // The counter keeps ids distinct when a hook is listed twice: `useListQuery` at positions
        // 0 and 2 of a new queue's first group gets `useListQuery-0` and `useListQuery-2`.
        return { hookId: `${fnName}-${this.count++}`, place: { group, index }, descriptor }
      }),
    )
    const batch = new PrefetchBatch(hooks, new Map(added.map(({ hookId, place }) => [hookId, place])))
    this.batches.push(batch)
    this.update(
      (queries) =>
        new Map([...queries, ...added.map(({ hookId, descriptor }) => [hookId, descriptor] as const)]),
    )
    const abort = () => {
      // `hookIds` is a copy, so `removeHook` can delete from the batch during the loop. Hooks that
      // have already finished aren't in it and keep their results.
      for (const hookId of batch.hookIds) this.removeHook(hookId, reasonOf(pruningSignal))
    }
    pruningSignal?.addEventListener('abort', abort)
    // Once settled, the batch is dropped and its listener removed, so a long-lived signal doesn't
    // hold on to it.
    void batch.outcome.then(() => {
      this.batches = this.batches.filter((other) => other !== batch)
      pruningSignal?.removeEventListener('abort', abort)
    })
    return batch.outcome
  }

  /** The hook is done, with an error or without. */
  readonly removeHook = (hookId: string, error?: unknown): void => {
    // A new map is needed because React skips a state update that returns the same object.
    this.update((queries) => new Map([...queries].filter(([id]) => id !== hookId)))
    for (const batch of this.batches) batch.finish(hookId, error)
  }
}

/** Not every platform supports `signal.reason`. */
const reasonOf = (signal: AbortSignal | undefined): unknown =>
  (signal?.reason as unknown) ?? new Error('The prefetch was aborted')
