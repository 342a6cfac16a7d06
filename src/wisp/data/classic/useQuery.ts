/*
 * Runs the client's `useQuery` with adjusted options and reshapes what comes back. Fetch policy,
 * variables and operation context are settled first, because the client and the renewal both
 * depend on them. While `skip` is on, the result is masked as empty, idle and ready, and these
 * masked values, not the client's, feed the callbacks, the timing, the remembered outcome and
 * `useRenewal`. The returned functions read `latest` when called, so they need not change when
 * variables or `skip` do.
 */
import { NetworkStatus, type TypedDocumentNode } from '@apollo/client'
import { useApolloClient, useQuery as useClientQuery } from '@apollo/client/react'
import { useContext, useEffect, useInsertionEffect, useMemo, useRef, useState } from 'react'
import {
  usePerformanceMonitorTrackStart,
  usePerformanceMonitorTrackStop,
} from '@/observability/performanceMonitorHooks'
import { useReports } from '@/observability/useReports'
import { useLatest } from '@/utils/useLatest'
import { useStable } from '@/utils/useStable'
import { useDataConfig } from '../client/useDataConfig'
import { toApolloError } from '../errors'
import type { OperationContext } from '../operationContext'
import { ensureCorrectFetchPolicy, ensureCorrectNextFetchPolicy } from '../prefetch/fetchPolicies'
import { PrefetchModeContext } from '../prefetch/prefetchContexts'
import { decrementPrefetchCounter } from '../prefetch/prefetchCounter'
import { usePrefetchCounter } from '../prefetch/usePrefetchCounter'
import { getOperationName, isPrivateDocument } from '../readDocument'
import type { QueryOptions, QueryResult } from './operationTypes'
import { toOutcome, withOutcome } from './outcomes'
import { mayRefetchSkipped } from './skippedRefetch'
import { linkLevelTracking } from './trackingSwitch'
import { useGetApolloContext } from './useGetApolloContext'
import { useQueryCallbacks } from './useQueryCallbacks'
import { useRenewal } from './useRenewal'

/**
 * Shared, so that missing variables are the same object in each render and do not rerun the
 * effects of `useRenewal`.
 */
const noOptions = {}
/**
 * Returns a function because the timing effect uses the result of `trackStart` as its cleanup.
 */
const noTrack = () => () => {}
const noStop = () => {}

type ClientVariables = Record<string, unknown>

/** Binds a query to the component that calls it, and keeps its result current. */
export function useQuery<Data, Variables extends ClientVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: QueryOptions<Data, Variables> = noOptions,
): QueryResult<Data, Variables> {
  const { isPrefetchMode } = useContext(PrefetchModeContext)
  const monitorStart = usePerformanceMonitorTrackStart()
  const monitorStop = usePerformanceMonitorTrackStop()
  const trackStart = isPrefetchMode ? noTrack : monitorStart
  const trackStop = isPrefetchMode ? noStop : monitorStop
  const reports = useReports()
  const operationName = getOperationName(document)

  const { skip = false, errorPolicy, pollInterval, returnPartialData } = options
  // Screens often pass a new object literal in each render, while `readAgain` and
  // `useQueryCallbacks` compare variables by identity.
  const variables = useStable(options.variables)
  const asked = isPrivateDocument(document) ? 'no-cache' : options.fetchPolicy
  // The order matters: a private document is first forced to `no-cache`, a prefetch then corrects
  // that policy, and the next policy and the context are derived from the final one.
  const fetchPolicy = isPrefetchMode ? ensureCorrectFetchPolicy(asked) : asked
  const nextFetchPolicy = ensureCorrectNextFetchPolicy(fetchPolicy, options.nextFetchPolicy)
  const operationContext = useGetApolloContext({ ...options, fetchPolicy })
  const isWanted = useRef(false)
  // The client keeps a skipped query's request running. Without this flag a reset would resend it for the next account.
  useInsertionEffect(() => {
    // The cleanup also runs on unmount, so the flag is true only while a mounted query is not
    // skipped.
    isWanted.current = !skip
    return () => void (isWanted.current = false)
  }, [skip])
  // Keep the identity stable: the client reruns a query when its options change.
  const context = useMemo(
    () => ({ ...operationContext, isWanted, trackStart, trackStop }),
    [operationContext, trackStart, trackStop],
  )

  // Forces status updates from a skip until the next response, or the client would not emit one equal to the last.
  const [isOpening, setIsOpening] = useState(skip)
  usePrefetchCounter({ operationContext, query: document, variables, skip })
  const result = useClientQuery<Data, ClientVariables>(document, {
    variables,
    skip,
    errorPolicy,
    returnPartialData: returnPartialData as false | undefined,
    notifyOnNetworkStatusChange: options.notifyOnNetworkStatusChange || isOpening,
    context,
    ...(fetchPolicy && { fetchPolicy }),
    ...(nextFetchPolicy && { nextFetchPolicy }),
  })
  // The client keeps returning a skipped query's earlier data, so hide it.
  const data = skip ? undefined : (result.data as Data | undefined)
  const error = skip || !result.error ? undefined : toApolloError(result.error)
  const loading = !skip && result.loading
  const networkStatus = skip ? NetworkStatus.ready : result.networkStatus
  // A query that mounts skipped starts with true, stays true while its first request loads, and
  // turns false with the response. One that mounts without `skip` stays false until it is skipped.
  // The comparison below ends the extra render that setting state here causes.
  const isStillOpening = skip || (isOpening && loading)
  if (isOpening !== isStillOpening) setIsOpening(isStillOpening)

  useEffect(() => {
    if (!loading || isPrefetchMode || linkLevelTracking.isOn) return undefined
    // The returned function is the effect's cleanup, so the timing ends when `loading` turns false
    // or the component unmounts.
    return trackStart(`GraphQL: ${operationName}`, 'unused_due_to_flag_being_false')
  }, [loading, isPrefetchMode, operationName, trackStart])
  useQueryCallbacks({ data, error, networkStatus, variables }, options)

  // Answers a refused `refetch`. It is frozen during a skip, when the masked values would say that
  // there is no data.
  const settled = useRef({ ...toOutcome<Data>({ data, error }), loading, networkStatus })
  useEffect(() => {
    if (!skip) settled.current = { ...toOutcome<Data>({ data, error }), loading, networkStatus }
  }, [skip, data, error, loading, networkStatus])

  const isCounted = useDataConfig().graphql?.prefetch?.enableMismatchMetrics
  const latest = useLatest({ skip, operationName, context: operationContext, reports, variables, isCounted })
  const { refetch, fetchMore, startPolling, stopPolling } = result
  // Not passed as a client option: the client would keep polling after the interval is removed.
  useEffect(() => {
    // A changed interval first stops the old polling through the cleanup, then starts anew. 0
    // means no polling.
    if (!pollInterval) return undefined
    startPolling(pollInterval)
    return stopPolling
  }, [pollInterval, startPolling, stopPolling])
  // Screens use these functions as effect dependencies.
  const actions = useMemo(
    () => ({
      refetch: (changed?: Partial<Variables>) => {
        const caller = { hook: 'useQuery', ...latest.current } as const
        if (caller.skip && !mayRefetchSkipped(caller, caller.reports)) return Promise.resolve(settled.current)
        // Counted only after the skip check, so a refused refetch leaves the counter alone.
        if (caller.isCounted) countRefetch(caller, changed)
        return withOutcome<Data>(refetch(changed) as Promise<{ data?: Data }>)
      },
      fetchMore: (more: Parameters<QueryResult<Data, Variables>['fetchMore']>[0]) =>
        withOutcome<Data>(fetchMore(more as Parameters<typeof fetchMore>[0]) as Promise<{ data?: Data }>),
      startPolling,
      stopPolling,
    }),
    [latest, refetch, fetchMore, startPolling, stopPolling],
  )
  useRenewal<Data>({
    client: useApolloClient(),
    query: document as TypedDocumentNode<Data, ClientVariables>,
    variables: variables ?? noOptions,
    context: operationContext,
    fetchPolicy,
    errorPolicy,
    skip,
    isAutomatic: !pollInterval && !isPrefetchMode,
    data,
    error,
    loading,
    networkStatus,
    refetch,
    // Lets the query read the cache again, with a request only if data is missing there. Does
    // nothing once the query is skipped or unmounted, or its variables have changed since this
    // render.
    readAgain: () => {
      const isCurrent = isWanted.current && latest.current.variables === variables
      if (isCurrent) void result.observable.reobserve({ fetchPolicy: 'cache-first' })
    },
    // Asks the observable, since the rendered status need not show a `fetchMore` under way when
    // status updates are off.
    isLoadingMore: () => result.observable.getCurrentResult().networkStatus === NetworkStatus.fetchMore,
    mergeRenewed: options.mergeRenewed,
  })
  // Data hidden by a skip is still offered here, so a screen can keep showing it.
  const previousData = ((skip && result.data) || result.previousData) as Data | undefined
  return useMemo(
    () => ({ data, previousData, loading, error, networkStatus, called: !skip, variables, ...actions }),
    [data, previousData, loading, error, networkStatus, skip, variables, actions],
  ) as QueryResult<Data, Variables>
}

type Caller = { operationName: string; context: OperationContext; variables: object | undefined }

/**
 * Merges variables as the refetch does: `{ id: 1, limit: 10 }` changed by `{ limit: 20 }` is
 * passed on as `{ id: 1, limit: 20 }`.
 */
function countRefetch({ operationName, context, variables }: Caller, changed: object | undefined): void {
  const { service, component, queryProject: project } = context
  decrementPrefetchCounter({
    service,
    component,
    project,
    operationName,
    variables: { ...variables, ...changed },
  })
}
