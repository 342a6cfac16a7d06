import { useMemo, useState } from 'react'
import { useStable } from '@/utils/useStable'
import { withoutNulls } from '@/utils/withoutNulls'
import type { LiveMode } from './CapabilityToken'
import { isPermissionDeniedError } from './tokenErrors'
import { getV2VerifiedToken } from './tokenForId'
import useGetPermissionsQuery from './useGetPermissionsQuery'
import { useQueryRetry, useQueryRetryOnNetworkError } from './useQueryRetry'
import { useVisiblePolling } from './useVisiblePolling'

/** Returns `value`, or, while `error` is set, the last value seen without an error. */
export function useLastGoodValue<Value>(error: unknown, value: Value): Value {
  const [good, keep] = useState(() => value)
  if (error) return good
  if (!Object.is(good, value)) keep(() => value)
  return value
}

const maxRetries = 2
const noPermissions: readonly string[] = []

export type TokenScope = { id?: string; liveMode?: LiveMode; apiKey?: string }

/** Polls the user's permissions in a compartment, and returns them with the loading, error and retry state. */
export function usePermissions(
  { id, liveMode, apiKey }: TokenScope,
  pollInterval: number,
  isPaused: boolean,
) {
  // Memoized: a new token would restart the query.
  const token = useMemo(() => getV2VerifiedToken([], id, liveMode, apiKey), [id, liveMode, apiKey])
  const query = useGetPermissionsQuery({
    token,
    pollInterval,
    skip: isPaused,
    notifyOnNetworkStatusChange: true,
  })
  useVisiblePolling(query, pollInterval, isPaused)

  // A refetch clears the query's error, so keep the previous one until it has finished.
  const failure = useLastGoodValue(query.loading, query.error)
  const isDenied = isPermissionDeniedError(failure)
  const error = isDenied ? undefined : failure

  // A failed refresh keeps the data of the same scope.
  const listed = query.data?.inlineRetrieveUserPermissions?.permissions
  const received = useStable(Array.isArray(listed) ? withoutNulls(listed) : undefined)
  const permissions = received ?? (isDenied ? noPermissions : undefined)

  // With permissions already loaded, retry later: no screen is waiting, and a phone that wakes up may be offline for a
  // few seconds.
  const networkRetry = useQueryRetryOnNetworkError(query, maxRetries, received && 5000)
  const isEmptyAnswer =
    !isPaused &&
    !isDenied &&
    query.data !== undefined &&
    !permissions?.length &&
    !networkRetry.willRetry &&
    !networkRetry.retriesExhausted
  const answerRetry = useQueryRetry({
    result: query,
    maxRetries,
    additionalRetryCondition: () => isEmptyAnswer,
  })

  return {
    permissions: isPaused ? undefined : permissions,
    isLoading: query.loading,
    isDenied,
    error,
    isRetrying: networkRetry.willRetry || answerRetry.willRetry,
    isRetryingAnswer: answerRetry.willRetry,
    retriesExhausted: networkRetry.retriesExhausted || answerRetry.retriesExhausted,
  }
}
