import { useEffect, useEffectEvent } from 'react'
import { AppState } from 'react-native'

/** Calls `onLeave` whenever the app leaves the foreground. */
export function useLeaveApp(onLeave: () => void): void {
  const leave = useEffectEvent(onLeave)
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') leave()
    })
    return () => subscription.remove()
  }, [])
}
