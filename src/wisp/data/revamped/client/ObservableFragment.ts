import type { PollConfig } from '../polling'
import { ObservableOperation } from './ObservableOperation'

/** A fragment whose data is fetched as part of a root query. */
export class ObservableFragment extends ObservableOperation {
  /** The key of the composition to prefer when refetching this fragment. */
  lastFetchedBy?: string
  private requests: object[] = []

  subscribe(
    onChange: () => void,
    pollConfig: PollConfig | undefined,
    refetchFragment: () => void,
  ): () => void {
    // An infinite stale time, because the root query handles staleness.
    return this.observe(onChange, refetchFragment, pollConfig, Infinity)
  }

  startAsyncWaitOnResult(refetchFragment: () => void, pollConfig: PollConfig | undefined): Promise<void> {
    return this.wait(refetchFragment, pollConfig)
  }

  setLastFetchedBy(compositionKey: string, succeeded: boolean): void {
    if (succeeded) this.lastFetchedBy = compositionKey
  }

  /** Marks a request as in flight without notifying subscribers, because root queries start during render. */
  expectAnswer(request: object): void {
    this.requests.push(request)
    this.stored.isFetching = true
  }

  /** Whether to accept this request's response. False if a newer request has already responded. */
  takesAnswer(request: object): boolean {
    const index = this.requests.indexOf(request)
    this.requests = this.requests.slice(index + 1)
    return index >= 0
  }

  /** The request was abandoned. If it was the last one, suspended readers resume and fetch for themselves. */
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
