/*
 * Adapts an ObservableQuery to the set of functions that ObservedKind asks for, mostly by passing
 * calls on to the observable. The link context is requested at each subscription, refetch or
 * suspension rather than kept here.
 */
import type { ObservableQuery } from './client/ObservableQuery'
import type { ObservableStore } from './client/ObservableStore'
import type { ObservedKind } from './useObservableOperation'

type Kind = ObservedKind<ObservableQuery>

/** A query that sends its own request. */
export const standaloneQuery = (store: ObservableStore): Kind => ({
  createObservable: (read) => store.createObservableQuery(read),
  subscribe: subscribeQuery,
  refetchObservable: refetchQuery,
  suspendOnInitialResult: suspendQuery,
  handleUnexpectedErrors: handleUnexpectedQueryErrors,
})

const subscribeQuery: Kind['subscribe'] = (asking, onStoreChange) => {
  const { observable, createApolloLinkContext, pollConfig, staleTime } = asking
  return observable.subscribe(onStoreChange, createApolloLinkContext(), pollConfig, staleTime)
}

const refetchQuery: Kind['refetchObservable'] = ({ observable, createApolloLinkContext }) =>
  observable.refetch(createApolloLinkContext())

const suspendQuery: Kind['suspendOnInitialResult'] = ({ observable, createApolloLinkContext, pollConfig }) =>
  observable.startAsyncWaitOnResult(createApolloLinkContext(), pollConfig)

/** A failed first load stays suspended while retries remain. */
const handleUnexpectedQueryErrors: Kind['handleUnexpectedErrors'] = (asking, { data }) => {
  const { observable, pollConfig } = asking
  // Needs at least one configured retry and polling that has not stopped; a missing polling state
  // counts as not stopped. With 0 attempts or no pollConfig this is falsy, and undefined is
  // returned instead of suspending again.
  const isTryingAgain = pollConfig?.retryConfig.attempts && !observable.getPollingState()?.isStopped
  return !data && isTryingAgain ? suspendQuery(asking) : undefined
}
