/*
 * Fetches one stored query result through the link executor, on behalf of all its readers.
 * Subscribing and waiting go through the base class, which decides whether a request is needed and
 * then calls back into `refetch`. The response settles the stored result, from which the readers
 * get their data.
 */
import { getOperationName } from '../../readDocument'
import type { RevampedContext } from '../getApolloContext'
import type { PollConfig } from '../polling'
import { stringifyGraphQlVars } from '../stringifyGraphQlVars'
import type { ApolloLinkExecutor } from './ApolloLinkExecutor'
import { ObservableOperation } from './ObservableOperation'
import type { StoredResult } from './StoredResult'

export type Tracks = {
  trackStart: (name: string, key: string) => () => void
  trackStop: (key: string) => void
}

/** A query that sends its own request, rather than being part of a root query. */
export class ObservableQuery extends ObservableOperation {
  private cancel = () => {}

  constructor(
    stored: StoredResult,
    private readonly executor: ApolloLinkExecutor,
    private readonly tracks: Tracks,
    private readonly defaultStaleTime: number,
  ) {
    super(stored)
  }

  subscribe(
    onChange: () => void,
    operationContext: RevampedContext,
    pollConfig: PollConfig | undefined,
    staleTime = this.defaultStaleTime,
  ): () => void {
    // The base class keeps the latest callback, so polls use the operation context of whichever
    // reader subscribed or waited last.
    return this.observe(onChange, () => this.refetch(operationContext), pollConfig, staleTime)
  }

  startAsyncWaitOnResult(
    operationContext: RevampedContext,
    pollConfig: PollConfig | undefined,
  ): Promise<void> {
    return this.wait(() => this.refetch(operationContext), pollConfig)
  }

  /** Cancels any in-flight request and sends a new one, since the older one may predate a mutation. */
  refetch(operationContext: RevampedContext): void {
    this.cancel()
    const { stored } = this
    const { document, variables } = stored
    const endTrack = this.track()
    stored.begin()
    // With a synchronous response this callback runs before `execution` and `this.cancel` are
    // assigned, so it must not use either.
    const execution = this.executor.execute(document, variables, operationContext, (answer) => {
      endTrack()
      // Settling here would present the null data of an aborted query as its response.
      if (answer.isCutOff) stored.askAgain()
      else stored.settle(answer)
    })
    this.cancel = () => {
      endTrack()
      execution.unsubscribe()
    }
  }

  private track(): () => void {
    const { document, variables } = this.stored
    const name = `GraphQL: ${getOperationName(document)}`
    const key = `${name}:${stringifyGraphQlVars(variables)}`
    const end = this.tracks.trackStart(name, key)
    // A request that was answered is still cancelled by the next `refetch`, so its track would
    // otherwise end twice.
    let isOver = false
    return () => {
      if (isOver) return
      isOver = true
      end()
      this.tracks.trackStop(key)
    }
  }
}
