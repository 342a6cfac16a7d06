import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { onBackPress } from '@/platform/backButton'
import { useLatest } from '@/utils/useLatest'

/** While the screen is in front, Android's Back button calls `action`, if there is one, instead of closing the screen. */
export function useBackPress(action: (() => void) | undefined): void {
  const latest = useLatest(action)
  const isActive = action !== undefined
  useFocusEffect(
    useCallback(() => {
      if (!isActive) return undefined
      return onBackPress(() => {
        latest.current?.()
        return true
      })
    }, [latest, isActive]),
  )
}
