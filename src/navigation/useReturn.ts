import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { useLatest } from '@/utils/useLatest'

/** Returning sooner than this many ms does not call `onReturn`: the screen's data is still fresh. */
const longEnoughForNews = 5000

/** Calls `onReturn` when the user comes back from another screen or another app. Causes no re-render. */
export function useReturn(onReturn: () => void): void {
  const latest = useLatest(onReturn)
  const leftAt = useRef<number | undefined>(undefined)
  useFocusEffect(
    useCallback(() => {
      let isSeen = false
      const follow = (state: AppStateStatus) => {
        if (isSeen === (state === 'active')) return
        isSeen = !isSeen
        if (!isSeen) leftAt.current = Date.now()
        else if (leftAt.current !== undefined && Date.now() - leftAt.current >= longEnoughForNews)
          latest.current()
      }
      follow(AppState.currentState)
      const subscription = AppState.addEventListener('change', follow)
      return () => {
        subscription.remove()
        follow('background')
      }
    }, [latest]),
  )
}
