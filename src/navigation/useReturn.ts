import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { useLatest } from '@/utils/useLatest'
import { getLastMutationTime, onChangeAnnounced } from '@wisp/data/client/links/mutationTime'

/** Returning sooner than this many ms does not call `onReturn`, unless the user has changed something meanwhile. */
const longEnoughForNews = 5000

const isOutOfDate = (since: number) =>
  Date.now() - since >= longEnoughForNews || getLastMutationTime() >= since

/**
 * Calls `onReturn` when the user comes back from another screen or another app, and when money moves while the screen is
 * in view. Causes no re-render.
 */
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
        else if (leftAt.current !== undefined && isOutOfDate(leftAt.current)) latest.current()
      }
      follow(AppState.currentState)
      const subscription = AppState.addEventListener('change', follow)
      const unsubscribe = onChangeAnnounced(() => {
        if (isSeen) latest.current()
      })
      return () => {
        subscription.remove()
        unsubscribe()
        follow('background')
      }
    }, [latest]),
  )
}
