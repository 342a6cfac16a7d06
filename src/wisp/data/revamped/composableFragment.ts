/*
 * Lets a hook read a fragment either from a root query's result or, as a fallback, from a query of
 * its own. The choice is made once, when the observable is created; subscribing and suspending
 * then branch on its class, passing queries to the standalone implementation and fragments to
 * their own methods. Both kinds refetch through the same function.
 */
import { getEnvironment } from '@/observability/getEnvironment'
import type { ReportsFns } from '@/observability/sinks'
import { getOperationName } from '../readDocument'
import type { ObservableFragment } from './client/ObservableFragment'
import { ObservableQuery } from './client/ObservableQuery'
import type { ObservableStore } from './client/ObservableStore'
import { standaloneQuery } from './standaloneQuery'
import type { Asking, ObservedKind } from './useObservableOperation'

type FragmentOrQuery = ObservableFragment | ObservableQuery

/** A query that its composition's root query fetches. Without a root query it sends its own request. */
export function composableFragment(
  store: ObservableStore,
  reports: ReportsFns,
): ObservedKind<FragmentOrQuery> {
  const alone = standaloneQuery(store)
  const refetchFragment = (asking: Asking<FragmentOrQuery>) => {
    // A falsy return falls through to a separate query built from the same read, so a refetch is
    // requested either way.
    if (store.refetchSingleFragment(asking)) return
    store.createObservableQuery(asking).refetch(asking.createApolloLinkContext())
  }
  return {
    createObservable(read) {
      const fragment = store.getObservableFragment(read)
      if (!fragment) reportMissingRootQuery(getOperationName(read.document), reports)
      return fragment ?? store.createObservableQuery(read)
    },
    subscribe(asking, onStoreChange) {
      const { observable, pollConfig } = asking
      // The check narrows the local constant but not `asking`, so the spread puts the narrowed
      // observable back in for the type checker.
      if (observable instanceof ObservableQuery)
        return alone.subscribe({ ...asking, observable }, onStoreChange)
      return observable.subscribe(onStoreChange, pollConfig, () => refetchFragment(asking))
    },
    refetchObservable: refetchFragment,
    suspendOnInitialResult(asking) {
      const { observable, pollConfig } = asking
      return observable instanceof ObservableQuery
        ? alone.suspendOnInitialResult({ ...asking, observable })
        : observable.startAsyncWaitOnResult(() => refetchFragment(asking), pollConfig)
    },
    // Errors are ignored while a retry is still to come. Without a polling state, or once the
    // retries are used up, undefined leaves the decision to the caller.
    handleUnexpectedErrors: ({ observable }) =>
      observable.getPollingState()?.isRetrying ? 'ignore' : undefined,
  }
}

/**
 * Lives as long as the module, so each fragment name is warned about once, however many stores or
 * screens read it.
 */
const reported = new Set<string>()

/** A fragment without a root query costs an extra request. Throws in development; otherwise warns once. */
function reportMissingRootQuery(fragmentName: string, { warning }: ReportsFns): void {
  const message = `${fragmentName} hasn't been used in a rootQuery before. Please make sure to include it in this route's rootQuery`
  if (getEnvironment() === 'development') throw new Error(message)
  if (reported.has(fragmentName)) return
  reported.add(fragmentName)
  warning(message, { extras: { fragmentName }, project: 'wisp_core' })
}
