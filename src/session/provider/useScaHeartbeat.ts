/*
 * Posts a keep-alive request at a fixed interval while the account needs it and the app is active.
 * App state changes start and stop one shared timer, and the effect's cleanup ends both the timer
 * and the subscription.
 */
import { useEffect } from 'react'
import { AppState } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import type { SessionInfo } from '../records/SessionInfo'

const interval = 120_000

type Fetch = (path: string, init: { method: string; headers: Record<string, string> }) => Promise<unknown>

/** Where strong customer authentication (SCA) applies, keeps it from expiring while the app is in the foreground. */
export function useScaHeartbeat(fetch: Fetch, sessionInfo: SessionInfo | null): void {
  // No session, or one without the flag, counts as not needed.
  const isNeeded = sessionInfo?.account.sca_authentication_rules_apply === true

  useEffect(() => {
    if (!isNeeded) return undefined
    let timer: ReturnType<typeof setInterval> | undefined

    const beat = async () => {
      try {
        await fetch('/ajax/extend_sca_ninety_day_timeout', {
          method: 'POST',
          headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        })
        AppLogger.debug('SCA heartbeat sent')
      } catch {
        // The next heartbeat retries.
      }
    }
    const start = () => {
      // A second start would overwrite the handle of the first interval, which could then no
      // longer be stopped.
      if (timer) return
      // The first beat comes after a full interval: five minutes in the foreground send two, at
      // two and four minutes.
      timer = setInterval(() => void beat(), interval)
      AppLogger.debug('SCA heartbeat started')
    }
    const stop = () => {
      if (!timer) return
      clearInterval(timer)
      timer = undefined
      AppLogger.debug('SCA heartbeat stopped')
    }

    if (AppState.currentState === 'active') start()
    const subscription = AppState.addEventListener('change', (state) =>
      state === 'active' ? start() : stop(),
    )
    return () => {
      subscription.remove()
      stop()
    }
  }, [fetch, isNeeded])
}
