import { useMemo } from 'react'
import { useStable } from '@/utils/useStable'
import { withoutNulls } from '@/utils/withoutNulls'
import type { LiveMode } from './CapabilityToken'
import { isPermissionDeniedError } from './tokenErrors'
import { getV2VerifiedToken } from './tokenForId'
import useGetPermissionsQuery from './useGetPermissionsQuery'
import { useLastGoodValue } from './useLastGoodValue'
import { useQueryRetry, useQueryRetryOnNetworkError } from './useQueryRetry'
import { useVisiblePolling } from './useVisiblePolling'

const maxRetries = 2
const noPermissions: readonly string[] = []

export type TokenScope = { id?: string; liveMode?: LiveMode; apiKey?: string }

/** What the user may do in a compartment, kept fresh, and how far the answer can be believed. */
export function usePermissions(
  { id, liveMode, apiKey }: TokenScope,
  pollInterval: number,
  isPaused: boolean,
) {
  // A new token would start the query again.
  const token = useMemo(() => getV2VerifiedToken([], id, liveMode, apiKey), [id, liveMode, apiKey])
  const query = useGetPermissionsQuery({
    token,
    pollInterval,
    skip: isPaused,
    notifyOnNetworkStatusChange: true,
  })
  useVisiblePolling(query, pollInterval, isPaused)

  // While the query runs again its error is gone, but not yet disproved.
  const failure = useLastGoodValue(query.loading, query.error)
  const isDenied = isPermissionDeniedError(failure)
  const error = isDenied ? undefined : failure

  // A failed refresh keeps the data of the same scope.
  const listed = query.data?.inlineRetrieveUserPermissions?.permissions
  const received = useStable(listed ? withoutNulls(listed) : undefined)
  const permissions = received ?? (isDenied ? noPermissions : undefined)

  // Nobody waits when there are permissions already, and a phone that wakes up may lack its network for seconds.
  const networkRetry = useQueryRetryOnNetworkError(query, maxRetries, received && 5000)
  const isEmptyAnswer =
    !isPaused &&
    !isDenied &&
    permissions?.length === 0 &&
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
