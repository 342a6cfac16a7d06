import { useEffect } from 'react'
import { AppState } from 'react-native'
import { forgetForegroundSession, reportBackground, reportForeground } from './foregroundSession'
import { useAnalytics } from './useAnalytics'

/** Whether this run of the app has reported its first foreground: signing in again is no return to the app. */
let hasReported = false

export function resetLifecycleAnalytics(): void {
  hasReported = false
  forgetForegroundSession()
}

/** Reports each return to the app and each departure, for as long as the signed-in part is shown. */
export function useAppLifecycleAnalytics(): void {
  const { track } = useAnalytics()
  useEffect(() => {
    if (!hasReported) {
      hasReported = true
      void reportForeground(track)
    }
    let last = AppState.currentState
    const subscription = AppState.addEventListener('change', (next) => {
      const previous = last
      last = next
      if (next === 'active' && previous !== 'active') void reportForeground(track)
      if (next === 'background') void reportBackground(track)
    })
    return () => subscription.remove()
  }, [track])
}
