import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { onBackPress } from '@/platform/backButton'
import { useLatest } from '@/utils/useLatest'

/** While the screen is in front, Android's Back button calls `action` instead of closing the screen. */
export function useBackPress(action: () => void): void {
  const latest = useLatest(action)
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          latest.current()
          return true
        }),
      [latest],
    ),
  )
}
