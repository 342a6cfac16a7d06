import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { useEffect, useRef } from 'react'
import { ApolloError } from '@wisp/data/errors'
import showToast from '@/design-system/toast/showToast'
import { reportQueryError } from './reportQueryError'
import { useGetErrorMessage } from './useGetErrorMessage'

type Failure = { cause: unknown; callers: number; isReported: boolean; isShown: boolean }

/** The failures that at least one mounted caller currently has, keyed by cause. */
const failures = new Map<unknown, Failure>()

/** Queries that shared one request each get their own error object, which wraps the same cause. */
const getCause = (error: unknown) =>
  error instanceof ApolloError ? (error.networkError ?? error.graphQLErrors[0] ?? error) : error

/**
 * Reports a failure once, and shows it once when its query has stopped loading, however many callers see it. Give
 * the query `notifyOnNetworkStatusChange`: without it, a refetch that fails in the same way again shows nothing.
 */
export function useToastOnError(loading: boolean, error: unknown): void {
  const getErrorMessage = useGetErrorMessage()
  const seen = useRef<Failure | undefined>(undefined)

  useEffect(() => {
    if (!error) {
      seen.current = undefined
      return undefined
    }
    const cause = getCause(error)
    // When effects run twice, reuse the entry that the cleanup in between removed, so the toast is not repeated.
    const own = seen.current?.cause === cause ? seen.current : undefined
    const failure = failures.get(cause) ?? own ?? { cause, callers: 0, isReported: false, isShown: false }
    seen.current = failure
    failures.set(cause, failure)
    failure.callers += 1
    return () => {
      failure.callers -= 1
      if (failure.callers === 0) failures.delete(cause)
    }
  }, [error])

  useEffect(() => {
    const failure = seen.current
    const text = failure && getErrorMessage(error)
    if (!failure || !text) return
    if (!failure.isReported) {
      failure.isReported = true
      const isDescribed = error instanceof Error || Array.isArray(error)
      reportQueryError(
        'Error caught in useToastOnError: ',
        isDescribed ? error : { value_type: typeof error },
      )
    }
    if (!loading && !failure.isShown) {
      failure.isShown = true
      notificationAsync(NotificationFeedbackType.Error).catch(() => undefined)
      showToast('error', text)
    }
  }, [loading, error, getErrorMessage])
}
