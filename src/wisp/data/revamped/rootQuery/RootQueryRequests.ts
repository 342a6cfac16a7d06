/*
 * Sends the GraphQL requests of one composition and hands each answer to the fragments that wait
 * for it. Both start and refetchFragments go through send, which picks the parts to ask for,
 * announces the request to their observables, executes it and settles the result store when the
 * answer comes. The params object made for a request is passed to expectAnswer, takesAnswer,
 * askAgain and expectNothing, so it ties an answer to the request that caused it.
 */
import type { ApolloLinkExecutor } from '../client/ApolloLinkExecutor'
import type { ObservableFragment } from '../client/ObservableFragment'
import type { Tracks } from '../client/ObservableQuery'
import type { ResultStore } from '../client/ResultStore'
import type { RevampedContext } from '../getApolloContext'
import { buildRootQueryFetchParams } from './buildRootQueryFetchParams'
import { isAnswered, settleResultStore } from './settleResultStore'
import type { TransformedRootQuery } from './transformRootQuery'

type Client = { apolloLinkExecutor: ApolloLinkExecutor; resultStore: ResultStore }

export type RootQueryRequest = {
  isReleased: boolean
  /** Marks its fragments as refetching. */
  markPending: () => void
  /** Unsubscribes. The request is aborted unless an identical root query shares it. */
  release: () => void
}

/** Sends one composition's requests: the first for its missing or stale fragments, then refetches of single ones. */
export class RootQueryRequests {
  private hasStarted = false
  private first?: RootQueryRequest

  constructor(
    private readonly client: Client,
    private readonly root: TransformedRootQuery,
    private readonly createContext: () => RevampedContext,
    private readonly tracks: Tracks,
  ) {}

  /**
   * Requests the fragments that are not fresh. Idempotent until released, because renders and effects may run twice.
   */
  start(): RootQueryRequest | undefined {
    // The flag is needed beside first, which stays undefined when every fragment was fresh:
    // without it each render would select the parts again. A released request is replaced, so an
    // effect that runs again after its cleanup does not get the released one.
    if (!this.hasStarted || this.first?.isReleased) this.first = this.send([])
    this.hasStarted = true
    return this.first
  }

  /**
   * An arrow property, because useRootQuery passes it on detached from its instance.
   */
  readonly refetchFragments = (fragments: readonly ObservableFragment[]): void => {
    this.send(fragments)?.markPending()
  }

  private send(forcedFetchFragments: readonly ObservableFragment[]): RootQueryRequest | undefined {
    const { apolloLinkExecutor, resultStore } = this.client
    const { transformedQuery, operationName, compositionKey } = this.root
    const params = buildRootQueryFetchParams({ ...this.root, resultStore, forcedFetchFragments })
    const { fetchDedupKey, variablesWithIncludes, subQueriesWithIncludeTrue: groups } = params
    if (groups.length === 0) return undefined
    for (const { observableFragment } of groups) observableFragment.expectAnswer(params)
    const endTrack = this.tracks.trackStart(`GraphQL: ${operationName}`, fetchDedupKey)
    let isOver = false
    const end = () => {
      isOver = true
      endTrack()
      this.tracks.trackStop(fetchDedupKey)
    }
    const execution = apolloLinkExecutor.execute(
      transformedQuery,
      variablesWithIncludes,
      this.createContext(),
      (result) => {
        // A cut-off result stores nothing; its fragments are told to ask again instead.
        if (result.isCutOff) {
          end()
          for (const { observableFragment } of groups) observableFragment.askAgain(params)
          return
        }
        // Filtered before anything is stored, so that the results of fragments which no longer
        // take this request's answer stay untouched.
        const open = groups.filter(({ observableFragment }) => observableFragment.takesAnswer(params))
        settleResultStore(result, resultStore, open)
        for (const { observableFragment } of open)
          observableFragment.setLastFetchedBy(compositionKey, isAnswered(result))
        end()
      },
    )
    return {
      isReleased: false,
      markPending() {
        if (!isOver) for (const { observableFragment } of groups) observableFragment.setIsPending(true)
      },
      release() {
        // Set even when the request is already over, so that the next start selects the stale
        // fragments again.
        this.isReleased = true
        if (isOver) return
        execution.unsubscribe()
        for (const { observableFragment } of groups) observableFragment.expectNothing(params)
        end()
      },
    }
  }
}
