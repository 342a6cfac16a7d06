import type { ApolloError } from '@wisp/data'
import { useEffect, useEffectEvent, useState } from 'react'
import { isNetworkFailure, isReauthenticationError } from './tokenErrors'

export type RetriableResult = {
  loading: boolean
  error: ApolloError | undefined
  refetch: () => Promise<unknown>
}

export type RetryState = {
  /** A refetch is due or running. */
  willRetry: boolean
  /** All retries have failed. Stays true until the query succeeds. */
  retriesExhausted: boolean
}

const shortDelay = 500

/** Retries a query after a network failure, doubling the delay each time. */
export function useQueryRetryOnNetworkError(
  result: RetriableResult,
  maxRetries: number,
  firstDelay = shortDelay,
): RetryState {
  return useRetries(result, isNetworkFailure(result.error), maxRetries, firstDelay)
}

/** Retries a query that was rejected, or when `additionalRetryCondition` holds. Ignores network and reauth errors. */
export function useQueryRetry({
  result,
  maxRetries,
  additionalRetryCondition,
}: {
  result: RetriableResult
  maxRetries: number
  additionalRetryCondition: () => boolean
}): RetryState {
  const { error } = result
  const isRefused = Boolean(error) && !isNetworkFailure(error) && !isReauthenticationError(error)
  return useRetries(result, isRefused || additionalRetryCondition(), maxRetries, shortDelay)
}

function useRetries(
  { loading, refetch }: RetriableResult,
  isFailure: boolean,
  maxRetries: number,
  firstDelay: number,
): RetryState {
  // The number of retries started since the last success.
  const [started, setStarted] = useState(0)
  const [isRunning, setRunning] = useState(false)
  if (!loading && !isFailure && (started > 0 || isRunning)) {
    setStarted(0)
    setRunning(false)
  }
  const isDue = isFailure && !loading && !isRunning && started < maxRetries

  const retry = useEffectEvent(async () => {
    setStarted(started + 1)
    setRunning(true)
    // Errors surface through the query's result.
    await refetch().catch(() => {})
    setRunning(false)
  })
  useEffect(() => {
    if (!isDue) return undefined
    const timer = setTimeout(() => void retry(), firstDelay * 2 ** started)
    return () => clearTimeout(timer)
  }, [isDue, started, firstDelay])

  return { willRetry: isDue || isRunning, retriesExhausted: !isRunning && started >= maxRetries }
}
