import type { PollConfig } from '../polling'
import { ObservableOperation } from './ObservableOperation'

/** A part of a root query, which asks for it. */
export class ObservableFragment extends ObservableOperation {
  /** The composition to turn to when the fragment is wanted again. */
  lastFetchedBy?: string
  private requests: object[] = []

  subscribe(
    onChange: () => void,
    pollConfig: PollConfig | undefined,
    refetchFragment: () => void,
  ): () => void {
    // What has gone stale is the root query's to see.
    return this.observe(onChange, refetchFragment, pollConfig, Infinity)
  }

  startAsyncWaitOnResult(refetchFragment: () => void, pollConfig: PollConfig | undefined): Promise<void> {
    return this.wait(refetchFragment, pollConfig)
  }

  setLastFetchedBy(compositionKey: string, succeeded: boolean): void {
    if (succeeded) this.lastFetchedBy = compositionKey
  }

  /** Says so to nobody yet: root queries begin while screens render. */
  expectAnswer(request: object): void {
    this.requests.push(request)
    this.stored.isFetching = true
  }

  /** False when a newer request has answered already. */
  takesAnswer(request: object): boolean {
    const index = this.requests.indexOf(request)
    this.requests = this.requests.slice(index + 1)
    return index >= 0
  }

  /** The request was given up. After the last, whoever waits asks for itself. */
  expectNothing(request: object): void {
    this.requests = this.requests.filter((other) => other !== request)
    if (this.requests.length > 0) return
    this.stored.setIsPending(false)
    this.stored.stopWaiting()
  }

  askAgain(request: object): void {
    this.expectNothing(request)
    if (this.requests.length === 0) this.stored.askAgain()
  }

  setIsPending(isPending: boolean): void {
    this.stored.setIsPending(isPending)
  }
}
