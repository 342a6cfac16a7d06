/*
 * Reloads the account when the app comes back from the background, unless the last load is too
 * recent. The listener detects the return, and the effect event then decides with the options of
 * the latest render.
 */
import { useEffect, useEffectEvent } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import type { SessionLoader } from '../loader/SessionLoader'

const cooldown = 180_000

type Options = { isLoggedIn: boolean; isLoadingAccount: boolean } & Pick<
  SessionLoader,
  'loadAccount' | 'lastLoadAccountTimeRef'
>

export function useForegroundRefresh(options: Options): void {
  const refresh = useEffectEvent(() => {
    const { isLoggedIn, isLoadingAccount, loadAccount, lastLoadAccountTimeRef } = options
    if (!isLoggedIn || isLoadingAccount) return
    const elapsedMs = Date.now() - lastLoadAccountTimeRef.current
    // With 179,000 ms elapsed the refresh is skipped; at exactly 180,000 ms it runs.
    if (elapsedMs < cooldown) {
      AppLogger.debug('App returned to foreground, skipping refresh (cooldown)', { elapsedMs })
      return
    }
    AppLogger.debug('App returned to foreground, refreshing account')
    void loadAccount('foreground_refresh')
  })

  useEffect(() => {
    let last: AppStateStatus = AppState.currentState
    const subscription = AppState.addEventListener('change', (next) => {
      // A change from inactive to active does not count, since the app never reached the
      // background.
      const isReturn = last === 'background' && next === 'active'
      last = next
      if (isReturn) refresh()
    })
    return () => subscription.remove()
  }, [])
}
