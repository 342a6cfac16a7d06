import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import showToast from '@/design-system/toast/showToast'
import { isOutcomeUnknown } from './isOutcomeUnknown'
import { useGetErrorMessage } from './useGetErrorMessage'

/** Returns a function that says why a change failed, and reads the object again if the change may have taken effect. */
export function useReportFailedChange(readAgain: () => void): (error: unknown) => void {
  const getErrorMessage = useGetErrorMessage()
  return (error) => {
    const text = getErrorMessage(error)
    if (text) {
      notificationAsync(NotificationFeedbackType.Error).catch(() => undefined)
      showToast('error', text)
    }
    if (isOutcomeUnknown(error)) readAgain()
  }
}
