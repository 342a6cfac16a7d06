/*
 * Runs one effect that keeps the home's clock moving while the app is active and the screen
 * focused. It syncs at once, again on each announced change, and at each greeting boundary through
 * a timer that rearms itself. Becoming inactive or unfocused stops both timer and subscription.
 */
import { onChangeAnnounced } from '@wisp/data/client/links/changes'
import { currentTime } from '@wisp/intl'
import { useContext, useEffect, useRef } from 'react'
import { ReauthRequestsContext } from '@/security/reauth/ReauthContext'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { isSigningOut } from '@/session/provider/signingOut'
import { useAppState } from '@/platform/useAppState'
import { nextGreetingBoundary } from './greeting'

type Home = {
  focused: boolean
  syncCurrentDate: (options?: { isReturn?: boolean }) => void
  refetch: () => unknown
}

/** Keeps the home's date and greeting current while it is visible, and refetches when the user returns or money moves. */
export function useHomeClock({ focused, syncCurrentDate, refetch }: Home): void {
  const { timezone } = useCurrentAccount()
  const isActive = useAppState() === 'active' && focused
  const wasActive = useRef(false)
  const { isClosedByUser } = useContext(ReauthRequestsContext)

  useEffect(() => {
    // A rerun caused by another dependency, such as a new time zone, finds the ref already true
    // and does not count as a return.
    const isReturn = isActive && !wasActive.current
    wasActive.current = isActive
    if (!isActive) return

    const renew = () => {
      syncCurrentDate({ isReturn: true })
      refetch()
    }
    // A return held back here is not retried later, since the ref is already set; only the plain
    // sync runs.
    if (isReturn && !isSigningOut() && !isClosedByUser()) renew()
    else syncCurrentDate()
    const unsubscribe = onChangeAnnounced(renew)

    let timer: ReturnType<typeof setTimeout>
    const waitForNextGreeting = () => {
      const now = currentTime(timezone)
      const wait = Number(nextGreetingBoundary(now, timezone)) - Number(now)
      timer = setTimeout(() => {
        syncCurrentDate()
        waitForNextGreeting()
      }, wait)
    }
    waitForNextGreeting()
    return () => {
      clearTimeout(timer)
      unsubscribe()
    }
  }, [isActive, timezone, syncCurrentDate, refetch, isClosedByUser])
}
