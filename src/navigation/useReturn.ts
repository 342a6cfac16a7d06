import { useFocusEffect } from 'expo-router'
import { useCallback, useContext, useRef } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { ReauthRequestsContext } from '@/security/reauth/ReauthContext'
import { isSigningOut } from '@/session/provider/signingOut'
import { isWithin } from '@/utils/isWithin'
import { useLatest } from '@/utils/useLatest'
import { getChangeCount, hasJustChanged, listLag, onChangeAnnounced } from '@wisp/data/client/links/changes'

/** Returning sooner than this many ms does not call `onReturn`, unless the user has changed something meanwhile. */
const longEnoughForNews = 5000

/**
 * Calls `onReturn` when the user comes back from another screen or another app, and when money moves while the screen is
 * in view; after a change, once more when the server's lists have caught up. Causes no re-render.
 */
export function useReturn(onReturn: () => void): void {
  const latest = useLatest(onReturn)
  const { isClosedByUser } = useContext(ReauthRequestsContext)
  const leftAt = useRef<number | undefined>(undefined)
  /** The changes that the screen has been told of, the second read included. */
  const knownChanges = useRef<number | undefined>(undefined)
  useFocusEffect(
    useCallback(() => {
      let isSeen = false
      let secondRead: ReturnType<typeof setTimeout> | undefined
      const readAgainLater = () => {
        clearTimeout(secondRead)
        secondRead = setTimeout(() => {
          if (isSigningOut()) return
          knownChanges.current = getChangeCount()
          latest.current()
        }, listLag)
      }
      const readChanges = () => {
        latest.current()
        readAgainLater()
      }
      const follow = (state: AppStateStatus) => {
        if (isSeen === (state === 'active')) return
        isSeen = !isSeen
        if (!isSeen) {
          clearTimeout(secondRead)
          leftAt.current = Date.now()
        } else if (leftAt.current === undefined) {
          if (hasJustChanged()) readAgainLater()
          else knownChanges.current = getChangeCount()
        } else if (isSigningOut() || isClosedByUser()) return
        else if (knownChanges.current !== getChangeCount()) readChanges()
        else if (!isWithin(leftAt.current, longEnoughForNews)) latest.current()
      }
      follow(AppState.currentState)
      const subscription = AppState.addEventListener('change', follow)
      const unsubscribe = onChangeAnnounced(() => {
        if (isSeen) readChanges()
      })
      return () => {
        subscription.remove()
        unsubscribe()
        follow('background')
      }
    }, [latest, isClosedByUser]),
  )
}
