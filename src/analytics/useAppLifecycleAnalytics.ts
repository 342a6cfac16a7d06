import { useEffect } from 'react'
import { AppState } from 'react-native'
import { forgetForegroundSession, reportBackground, reportForeground } from './foregroundSession'
import { useAnalytics } from './useAnalytics'

/** Whether the first foreground event of this launch was sent, so that signing in again does not repeat it. */
let hasReported = false

export function resetLifecycleAnalytics(): void {
  hasReported = false
  forgetForegroundSession()
}

/** Reports foreground and background transitions while the signed-in tree is mounted. */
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
