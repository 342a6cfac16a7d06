import { useEffect, useState } from 'react'
import { waitForModalToClose } from '@/navigation/modalClosingTime'
import { router } from '@/navigation/router'
import { closeAllScreens } from '@/navigation/routeToWithoutBackstack'
import { AppLogger } from '@/observability/AppLogger'
import { setContext, setTag, setUser } from '@/platform/errorReporting'
import { afterAndroidInteractions } from '@/platform/interactions'
import { clearWebCookies } from '@/platform/webCookies'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageStateSnapshot } from '@/storage/useStorageState'
import { getKelmorFetch } from '@/transport/http/getKelmorFetch'
import { useIsMounted } from '@/utils/useIsMounted'
import { useLatest } from '@/utils/useLatest'
import { setQuietTimeout } from '@wisp/data/client/setQuietTimeout'
import { persistTestMode } from '../loader/testMode'
import type { SignOutOptions } from '../records/sessionContexts'
import { clearCredentials } from './clearCredentials'
import { finishUnregistration, unregisterPhone } from './phoneUnregistration'
import { resetSessionState } from './sessionResets'
import { whileSigningOut } from './signingOut'

type Needs = {
  cancelInflight: () => void
  setIsLoadingAccount: (isLoading: boolean) => void
  clearLoginAttribution: () => void
  clearData: () => Promise<void>
  forgetSession: () => void
  clearAccountHeaders: () => void
  onSignedOut: () => void
}

/**
 * Shows the signed-out screens at once and cleans up in the background. `whenClean` resolves when the cleanup is done;
 * a new sign-in must wait for it.
 */
export function useSignOut(needs: Needs) {
  const [isSigningOut, setIsSigningOut] = useState(false)
  const latest = useLatest(needs)
  const isMounted = useIsMounted()

  // The last sign-out of an earlier run may have had no connection.
  useEffect(() => void finishUnregistration().catch(warnOfUnregistration), [])

  const [actions] = useState(() => {
    const running = new Set<Promise<void>>()
    const signOut = (options: SignOutOptions = {}) => {
      setIsSigningOut(true)
      latest.current.clearLoginAttribution()
      latest.current.cancelInflight()
      latest.current.setIsLoadingAccount(false)
      const cleanup = whileSigningOut(() => cleanUp(latest.current, options)).finally(() => {
        running.delete(cleanup)
        if (isMounted.current && running.size === 0) setIsSigningOut(false)
      })
      running.add(cleanup)
      return cleanup
    }
    const whenClean = () => Promise.allSettled(running)
    return { signOut, whenClean }
  })
  return { isSigningOut, ...actions }
}

async function cleanUp(needs: Needs, { hasToldServer }: SignOutOptions): Promise<void> {
  try {
    if (router.canDismiss()) {
      // Before the signed-in screens go: of two stacked modal screens that go with them, iOS removes only one, and the
      // picture of the other would cover the sign-in page.
      closeAllScreens()
      await waitForModalToClose()
      await afterAndroidInteractions()
    }
  } catch (error) {
    AppLogger.error('Failed to dismiss modals during sign out:', error)
  }
  needs.onSignedOut()
  setUser(null)
  setContext('account', null)
  for (const tag of ['testMode', 'experience_variant', 'merchant_id']) setTag(tag, undefined)
  resetSessionState('signOut')
  // Not before the signed-in screens have gone: their next request would ask for the password.
  if (!hasToldServer) endServerSession()
  const notificationsOff = turnNotificationsOff()
  await needs.clearData()
  await persistTestMode(false)
  const webCookies = clearWebCookies().catch((error: unknown) =>
    AppLogger.error('Failed to clear web cookies during sign out:', error),
  )
  await clearCredentials()
  // Clear again: anything loaded or requested during the cleanup still used the old credentials.
  needs.forgetSession()
  needs.clearAccountHeaders()
  await needs.clearData()
  await webCookies
  await notificationsOff
}

/** Names no business: someone removed from the current one is refused wherever they name it. */
function endServerSession(): void {
  const sessionApiKey = getStorageStateSnapshot(SecureStorageKeys.sessionAPIKey)
  const sessionId = getStorageStateSnapshot(SecureStorageKeys.sessionID)
  if (!sessionApiKey) return
  getKelmorFetch({ sessionApiKey, sessionId })('/ajax/sessions', { method: 'DELETE', body: '{}' }).catch(
    (error: unknown) => AppLogger.warn('Failed to end the server session during sign out:', error),
  )
}

const warnOfUnregistration = (error: unknown) =>
  AppLogger.warn('Failed to unregister for notifications:', error)

const notificationsTimeLimit = 5000

/** Whoever gets this phone next must not see the user's notifications. */
function turnNotificationsOff(): Promise<void> {
  return new Promise((resolve) => {
    const stop = setQuietTimeout(resolve, notificationsTimeLimit)
    void unregisterPhone()
      .catch(warnOfUnregistration)
      .finally(() => {
        stop()
        resolve()
      })
  })
}
