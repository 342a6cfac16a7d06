import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { useLatest } from '@/utils/useLatest'

/** Whoever was away for less only had a look elsewhere, and finds the screen as it was. */
const longEnoughForNews = 5000

/** Tells when someone comes back to the screen, from another one or from outside the app. Draws nothing again. */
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
