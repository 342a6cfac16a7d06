import { useIsFocused } from 'expo-router'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useAppState } from '@/ui/screen/SpotlightTour/useAppState'

/** Tells when someone comes back to the screen, from another one or from outside the app. */
export function useReturn(onReturn: () => void): void {
  const isFocused = useIsFocused()
  const isSeen = useAppState() === 'active' && isFocused
  const wasSeen = useRef(false)
  const tell = useEffectEvent(onReturn)
  useEffect(() => {
    if (!isSeen) return
    if (wasSeen.current) tell()
    wasSeen.current = true
  }, [isSeen])
}
