/*
 * Collects the results of a batch of hooks and resolves one promise when the last has finished.
 * Failures become entries in the outcome, so the promise itself doesn't reject.
 */
import type { PrefetchHooksByGroup, PrefetchOutcome } from './PrefetchHooksContext'

type Place = { group: string; index: number }

/** Tracks one batch of prefetch hooks until all have finished. */
export class PrefetchBatch {
  readonly outcome: Promise<PrefetchOutcome>
  private resolve: (outcome: PrefetchOutcome) => void = () => {}
  private readonly results: PrefetchOutcome

  /** `running` maps the id of each unfinished hook to its position in the outcome. */
  constructor(
    hooks: PrefetchHooksByGroup,
    private readonly running: Map<string, Place>,
  ) {
    const fulfilled = { status: 'fulfilled', value: undefined } as const
    // Each entry starts as fulfilled, so `finish` only has to write failures.
    this.results = Object.fromEntries(
      Object.entries(hooks).map(([group, list]) => [group, list.map(() => fulfilled)]),
    )
    this.outcome = new Promise((resolve) => {
      this.resolve = resolve
    })
    // A batch without hooks gets no `finish` call, so it must settle here.
    this.settleIfDone()
  }

  get hookIds(): string[] {
    return [...this.running.keys()]
  }

  get isDone(): boolean {
    return this.running.size === 0
  }

  finish(hookId: string, error?: unknown): void {
    const place = this.running.get(hookId)
    // The queue offers each id to all its batches, so unknown ids are normal. A second call for
    // the same id is ignored too, which keeps the first result.
    if (!place) return
    const list = this.results[place.group]
    if (list && error) list[place.index] = { status: 'rejected', reason: error }
    this.running.delete(hookId)
    this.settleIfDone()
  }

  private settleIfDone(): void {
    if (this.isDone) this.resolve(this.results)
  }
}
