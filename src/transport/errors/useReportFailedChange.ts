import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import showToast from '@/design-system/toast/showToast'
import { isUnauthorized, toApolloError } from '@wisp/data/errors'
import { useGetErrorMessage } from './useGetErrorMessage'

/**
 * Returns a function that says why a change failed, and reads the object again: the change may have taken effect, or the
 * server refuses it because the object has changed elsewhere.
 */
export function useReportFailedChange(readAgain: () => void): (error: unknown) => void {
  const getErrorMessage = useGetErrorMessage()
  return (error) => {
    const text = getErrorMessage(error)
    if (text) {
      notificationAsync(NotificationFeedbackType.Error).catch(() => undefined)
      showToast('error', text)
    }
    // The read would ask for the password again, right after the user has closed the prompt.
    if (!isUnauthorized(toApolloError(error))) readAgain()
  }
}
