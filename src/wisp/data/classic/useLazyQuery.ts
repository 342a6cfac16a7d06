/*
 * Gives a component a query that sends nothing by itself: the first request starts when the screen
 * calls `run` or `refetch`. One `LazyQueryRuns` per mounted hook performs the runs and is also the
 * store the component subscribes to, so its state drives both the returned result and the
 * callbacks. The returned functions read client, document and options from `latest` at the moment
 * they are called. `fetchMore` and polling work on `runs.query`, so they need an earlier run.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { useReports } from '@/observability/useReports'
import { useLatest } from '@/utils/useLatest'
import { getOperationName, isPrivateDocument } from '../readDocument'
import { LazyQueryRuns } from './LazyQueryRuns'
import type {
  LazyQueryOptions,
  LazyQueryResult,
  OperationOutcome,
  RunOptions,
  RunQuery,
} from './operationTypes'
import { toOutcome, withOutcome } from './outcomes'
import { mayRefetchSkipped } from './skippedRefetch'
import { useGetApolloContext } from './useGetApolloContext'
import { useQueryCallbacks } from './useQueryCallbacks'

const noOptions = {}

type ClientVariables = Record<string, unknown>

/** A query that runs on demand. Runs may overlap: each promise resolves with the response to its own request. */
export function useLazyQuery<Data, Variables extends ClientVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: LazyQueryOptions<Data, Variables> = noOptions,
): [RunQuery<Data, Variables>, LazyQueryResult<Data, Variables>] {
  // React Compiler would renew the functions below with each new `runs.query`.
  'use no memo'
  const client = useApolloClient()
  const context = useGetApolloContext(options)
  const reports = useReports()
  const [runs] = useState(() => new LazyQueryRuns<Data, Variables>())
  const state = useSyncExternalStore(runs.subscribe, runs.getState, runs.getState)
  useQueryCallbacks(state, options)

  // What a refused `refetch` resolves with. It stops following the state while `skip` is on, so it
  // holds the last outcome from before the skip, or the initial one.
  const settled = useRef<OperationOutcome<Data>>(toOutcome<Data>(state))
  useEffect(() => {
    if (!options.skip) settled.current = toOutcome<Data>(state)
  }, [options.skip, state])

  const latest = useLatest({ client, context, document, options, reports })
  // These keep their identity: screens run them from effects. Each run reads the options of the latest render.
  const actions = useMemo(() => {
    const run: RunQuery<Data, Variables> = (call) => {
      const now = latest.current
      // A call overrides the hook's variables key by key: `{ a: 1, b: 2 }` and a call with `{ b: 3
      // }` run with `{ a: 1, b: 3 }`.
      const variables = { ...now.options.variables, ...call?.variables } as Variables
      return runs.run(now.client, now.document, variables, watchOptions(now, call))
    }
    return {
      run,
      refetch: (changed?: Partial<Variables>) => {
        const { options: now, ...caller } = latest.current
        const operationName = getOperationName(caller.document)
        if (
          now.skip &&
          !mayRefetchSkipped({ hook: 'useLazyQuery', operationName, ...caller }, caller.reports)
        )
          return Promise.resolve(settled.current)
        // Before the first run there is nothing to refetch, so this becomes that run, with
        // `changed` laid over the hook's variables.
        if (!runs.query) return run({ variables: changed as Variables | undefined })
        return withOutcome<Data>(runs.query.refetch(changed) as Promise<{ data?: Data }>)
      },
      fetchMore: (more: Parameters<LazyQueryResult<Data, Variables>['fetchMore']>[0]) => {
        // Rejects instead of throwing, so callers handle it like a failed request.
        if (!runs.query) return Promise.reject(new Error('fetchMore needs a run to continue'))
        return withOutcome<Data>(runs.query.fetchMore(more as never) as Promise<{ data?: Data }>)
      },
      startPolling: (interval: number) => runs.query?.startPolling(interval),
      stopPolling: () => runs.query?.stopPolling(),
    }
  }, [latest, runs])
  return useMemo(() => {
    const { run, ...others } = actions
    return [run, { ...state, ...others }]
  }, [actions, state])
}

type Latest<Data, Variables> = {
  document: TypedDocumentNode<Data, Variables>
  options: LazyQueryOptions<Data, Variables>
  context: object
}

function watchOptions<Data, Variables>(
  { document, options, context }: Latest<Data, Variables>,
  call: RunOptions<Variables> | null | undefined,
) {
  const { errorPolicy, nextFetchPolicy, pollInterval } = { ...options, ...call }
  // A private document gets `no-cache` whatever policy the call or the hook asks for.
  const fetchPolicy = isPrivateDocument(document) ? 'no-cache' : (call?.fetchPolicy ?? options.fetchPolicy)
  // Unset options are left out, which leaves the client's defaults in force. A `pollInterval` of 0
  // is dropped too.
  return {
    context: { ...context },
    notifyOnNetworkStatusChange:
      call?.notifyOnNetworkStatusChange ?? options.notifyOnNetworkStatusChange ?? false,
    ...(errorPolicy && { errorPolicy }),
    ...(nextFetchPolicy && { nextFetchPolicy }),
    ...(pollInterval && { pollInterval }),
    ...(fetchPolicy && { fetchPolicy }),
  }
}
