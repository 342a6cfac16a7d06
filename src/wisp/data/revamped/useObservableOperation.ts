import type { DocumentNode } from '@apollo/client'
import { useCallback, useMemo, useSyncExternalStore } from 'react'
import {
  usePerformanceMonitorTrackStart,
  usePerformanceMonitorTrackStop,
} from '@/observability/performanceMonitorHooks'
import { useStable } from '@/utils/useStable'
import type { AnyDocument } from '../classic/operationTypes'
import { getOperationName } from '../readDocument'
import { addTypename } from './addTypename'
import type { ObservableOperation } from './client/ObservableOperation'
import type { Tracks } from './client/ObservableQuery'
import { useDataRevamp } from './DataRevampContext'
import { getApolloContext, type GraphQlOperation, type RevampedContext } from './getApolloContext'
import { GqlOperationError } from './GqlOperationError'
import { type ErrorCodes, getUnexpectedErrors, mergeExpectedErrorCodes } from './operationErrors'
import { fallbackObservableOperationResult, type OperationResult } from './operationResult'
import { normalizeRetryConfig, POLL_PRESETS, type PollConfig } from './polling'
import { type Skip, skip } from './skip'
import type { SuspenseQueryOptions, SuspenseQueryResult } from './SuspenseQueryOptions'
import { useDataContext } from './useDataContext'

type ObservedRead = Tracks & {
  document: DocumentNode
  variables: Record<string, unknown> | undefined
}

export type Asking<Observable> = ObservedRead & {
  observable: Observable
  operation: GraphQlOperation
  /** The operation's expected errors plus the app-wide ones. */
  expectedErrors: ErrorCodes
  createApolloLinkContext: () => RevampedContext
  pollConfig: PollConfig | undefined
  staleTime: number | undefined
}

/** Defines how one kind of Suspense query is fetched. Must keep its identity, or its readers resubscribe. */
export type ObservedKind<Observable extends ObservableOperation> = {
  createObservable: (read: ObservedRead) => Observable
  subscribe: (asking: Asking<Observable>, onStoreChange: () => void) => () => void
  refetchObservable: (asking: Asking<Observable>) => void
  suspendOnInitialResult: (asking: Asking<Observable>) => Promise<void>
  /** Returns a promise to suspend on, "ignore" to return the errors to the screen, or undefined to throw them. */
  handleUnexpectedErrors?: (
    asking: Asking<Observable>,
    result: OperationResult,
  ) => Promise<void> | 'ignore' | undefined
}

/** Reads during render: suspends until there is a result, and throws errors that the screen does not expect. */
export function useObservableOperation<Document extends AnyDocument, Observable extends ObservableOperation>(
  options: SuspenseQueryOptions<Document> | Skip,
  kind: ObservedKind<Observable>,
): SuspenseQueryResult<Document> {
  // Must not be memoized: every render has to check again whether to suspend.
  'use no memo'
  const asking = useAsking(options, kind)
  const subscribeCb = useCallback(
    (onStoreChange: () => void) => (asking ? kind.subscribe(asking, onStoreChange) : () => {}),
    [asking, kind],
  )
  const getSnapshot = () => asking?.observable.getCurrentResult() ?? fallbackObservableOperationResult
  const result = useSyncExternalStore(subscribeCb, getSnapshot, getSnapshot)
  const waitingFor = asking && handleResult(asking, kind, result)
  // Not `use`: each retry suspends on a different promise, which `use` does not allow within one render.
  if (waitingFor) throw waitingFor

  const { data, errors, isPending } = result
  const refetch = useCallback(() => {
    if (asking) kind.refetchObservable(asking)
  }, [asking, kind])
  const variables = asking?.variables
  // Screens use the result and its fields as effect dependencies.
  return useMemo(
    () => ({ data, errors, isRefetching: isPending && data !== null, refetch, variables }),
    [data, errors, isPending, refetch, variables],
  ) as SuspenseQueryResult<Document>
}

/** Returns the promise to suspend on, if any. Throws unexpected errors. */
function handleResult<Observable extends ObservableOperation>(
  asking: Asking<Observable>,
  kind: ObservedKind<Observable>,
  result: OperationResult,
): Promise<void> | undefined {
  const { data, errors } = result
  if (!errors) return data ? undefined : kind.suspendOnInitialResult(asking)
  const { expectedErrors, operation } = asking
  const unexpected = getUnexpectedErrors(errors, expectedErrors, operation.unsafeExpectAllErrors)
  if (!unexpected) return undefined
  const answer = kind.handleUnexpectedErrors?.(asking, result)
  if (!answer) throw new GqlOperationError(unexpected)
  return answer === 'ignore' ? undefined : answer
}

/** The query's request parameters, or undefined while it is skipped. Keeps its identity while they are equal. */
function useAsking<Document extends AnyDocument, Observable extends ObservableOperation>(
  options: SuspenseQueryOptions<Document> | Skip,
  { createObservable }: ObservedKind<Observable>,
): Asking<Observable> | undefined {
  const { config } = useDataRevamp()
  const dataContext = useDataContext()
  const trackStart = usePerformanceMonitorTrackStart()
  const trackStop = usePerformanceMonitorTrackStop()
  const given = options === skip ? undefined : options
  const document = given && addTypename(given.doc)
  const { component, staleTime } = given ?? {}
  const variables = useStable(given?.variables as Record<string, unknown> | undefined)
  const operation = useStable<GraphQlOperation>({
    type: 'STANDALONE_QUERY',
    operationName: (document && getOperationName(document)) || 'CouldNotFindQueryName',
    expectedErrors: given?.expectedErrors ?? [],
    unsafeExpectAllErrors: given?.unsafe_expectAllErrors === true,
  })
  const expectedErrors = useStable(
    mergeExpectedErrorCodes(given?.expectedErrors, dataContext.expectedErrorsFromDataConfig),
  )
  const { pollInterval, retry } = config?.disablePollingAndRetry ? {} : (given ?? {})
  const pollConfig = useStable<PollConfig | undefined>(
    pollInterval || retry
      ? {
          interval: pollInterval && POLL_PRESETS[pollInterval],
          retryConfig: normalizeRetryConfig(retry),
          expectedErrors,
          unsafeExpectAllErrors: operation.unsafeExpectAllErrors,
        }
      : undefined,
  )
  const read = useMemo(
    () => document && { document, variables, trackStart, trackStop },
    [document, variables, trackStart, trackStop],
  )
  const observable = useMemo(() => read && createObservable(read), [createObservable, read])
  return useMemo(
    () =>
      read &&
      observable && {
        ...read,
        observable,
        operation,
        expectedErrors,
        createApolloLinkContext: () => getApolloContext(dataContext, operation, component),
        pollConfig,
        staleTime,
      },
    [read, observable, operation, expectedErrors, dataContext, component, pollConfig, staleTime],
  )
}
