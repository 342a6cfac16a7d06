import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { useEffect, useRef } from 'react'
import showToast from '@/design-system/toast/showToast'
import { reportQueryError } from './reportQueryError'
import { useGetErrorMessage } from './useGetErrorMessage'

/** Reports each error of a query once, and shows it once when the query has stopped trying. */
export function useToastOnError(loading: boolean, error: unknown): void {
  const getErrorMessage = useGetErrorMessage()
  const reported = useRef<unknown>(undefined)
  const shown = useRef<unknown>(undefined)

  useEffect(() => {
    if (!error) {
      reported.current = undefined
      shown.current = undefined
      return
    }
    const text = getErrorMessage(error)
    if (!text) return
    if (reported.current !== error) {
      reported.current = error
      const isDescribed = error instanceof Error || Array.isArray(error)
      reportQueryError(
        'Error caught in useToastOnError: ',
        isDescribed ? error : { value_type: typeof error },
      )
    }
    if (!loading && shown.current !== error) {
      shown.current = error
      notificationAsync(NotificationFeedbackType.Error).catch(() => undefined)
      showToast('error', text)
    }
  }, [loading, error, getErrorMessage])
}
