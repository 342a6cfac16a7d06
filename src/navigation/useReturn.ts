import { useIsFocused } from 'expo-router'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useAppState } from '@/platform/useAppState'

/**
 * Tells when someone comes back to the screen, from another one or from outside the app. Absences shorter than so many
 * milliseconds do not count.
 */
export function useReturn(onReturn: () => void, shortestAbsence = 0): void {
  const isFocused = useIsFocused()
  const isSeen = useAppState() === 'active' && isFocused
  const leftAt = useRef<number | undefined>(undefined)
  const tell = useEffectEvent(() => {
    if (leftAt.current !== undefined && Date.now() - leftAt.current >= shortestAbsence) onReturn()
  })
  useEffect(() => {
    if (!isSeen) return undefined
    tell()
    return () => {
      leftAt.current = Date.now()
    }
  }, [isSeen])
}
