import { useState } from 'react'
import { waitForModalToClose } from '@/navigation/modalClosingTime'
import { router } from '@/navigation/router'
import { closeAllScreens } from '@/navigation/routeToWithoutBackstack'
import { AppLogger } from '@/observability/AppLogger'
import { setContext, setTag, setUser } from '@/platform/errorReporting'
import { afterAndroidInteractions } from '@/platform/interactions'
import { clearWebCookies } from '@/platform/webCookies'
import { useIsMounted } from '@/utils/useIsMounted'
import { useLatest } from '@/utils/useLatest'
import { persistTestMode } from '../loader/testMode'
import { clearCredentials } from './clearCredentials'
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

  const [actions] = useState(() => {
    const running = new Set<Promise<void>>()
    const signOut = () => {
      setIsSigningOut(true)
      latest.current.clearLoginAttribution()
      latest.current.cancelInflight()
      latest.current.setIsLoadingAccount(false)
      const cleanup = whileSigningOut(() => cleanUp(latest.current)).finally(() => {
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

async function cleanUp(needs: Needs): Promise<void> {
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
}
