/*
 * Composes the session hooks and publishes their results to the tree. Stored credentials feed the
 * loader; the session it loads feeds the native sync, the foreground refresh and the SCA
 * heartbeat; the actions hook receives the loader, the credentials, the headers and the cleanup
 * function, and changes the session through them. Loader events and the outcome of reading the
 * credentials go to the app phase through `dispatch`, and the phase comes back to the actions
 * through `followPhase`.
 */
import { useApolloClient } from '@apollo/client/react'
import { type ReactNode, useEffect, useLayoutEffect, useMemo } from 'react'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { safelyClearApolloStore } from '@/transport/errors/storeResets'
import { useAccountHeaders } from '@/transport/http/AccountHeadersProvider'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { useTestMode } from '../loader/testMode'
import { useSessionLoader } from '../loader/useSessionLoader'
import type { AppPhaseKind } from '../phase/AppPhase'
import { useOptionalAppDispatch, useOptionalAppPhase } from '../phase/AppStateContext'
import { AuthActionsProvider, SessionDataProvider, SessionLoadingProvider } from './sessionPublishers'
import { resetSessionState, type SessionChange } from './sessionResets'
import { LoginLifetimeContext } from './useCaptureLogin'
import { useCredentials } from './useCredentials'
import { useForegroundRefresh } from './useForegroundRefresh'
import { useLoginLifetime } from './useLoginLifetime'
import { useNativeSync } from './useNativeSync'
import { useScaHeartbeat } from './useScaHeartbeat'
import { useSessionActions } from './useSessionActions'

type Props = { autoStartInitialAccountLoad?: boolean; children?: ReactNode }

/** Owns the session of the whole app: credentials, the loaded account, and all that changes either. */
export function SessionProvider({ autoStartInitialAccountLoad, children }: Props) {
  const dispatch = useOptionalAppDispatch()
  const client = useApolloClient()
  const credentials = useCredentials()
  const { isLoggedIn, isLoadingCredentials, sessionIdState, sessionApiKey } = credentials
  const { testMode } = useTestMode()
  const headers = useAccountHeaders()
  // `getLogin` is a new function for each generation, while `beginGeneration` stays the same. For
  // example, a sign-in at generation 0 moves to 1, and a login captured at 0 then answers false
  // from `isCurrent`.
  const { getLogin, beginGeneration } = useLoginLifetime()
  const clearData = useMemo(
    () => (change?: SessionChange) => {
      // The resets run synchronously, before the store starts to clear. The sign-out passes no
      // change, so its call clears only the store.
      if (change) resetSessionState(change)
      return safelyClearApolloStore(client)
    },
    [client],
  )

  const { loader, ...loading } = useSessionLoader({
    isLoggedIn,
    isLoadingCredentials,
    sessionIdState,
    accountHeadersRef: headers.accountHeadersRef,
    setAccountHeaders: headers.setAccountHeaders,
    clearAccountHeaders: headers.clearAccountHeaders,
    // `actions` is declared further down, so the loader may call this only after the render has
    // passed that declaration. Read during the render, it would throw.
    onUnauthorized: () => void actions.signOut(),
    onSessionEvent: dispatch,
    // Not awaited, but the registered resets have already run when this returns; only the clearing
    // of the store may still be going on.
    forgetAccount: () => void clearData('accountSwitch'),
    autoStartInitialAccountLoad,
  })
  const {
    sessionInfo,
    isLoadingAccount,
    lastSessionFetchError,
    hasAttemptedInitialAccountLoad,
    otherAccountsState,
  } = loading
  const marks = useNativeSync({
    sessionInfo,
    sessionApiKey,
    testMode,
    activeMerchantId: headers.accountHeaders.merchantId,
  })
  const { actions, setTestMode, followPhase, isSigningOut, isSwitchingAccount, switchingToAccount } =
    useSessionActions({
      loader,
      client,
      credentials,
      headers,
      marks,
      clearData,
      getLogin,
      beginGeneration,
      dispatch,
    })

  const { loadAccount, lastLoadAccountTimeRef } = loader
  useForegroundRefresh({ isLoggedIn, isLoadingAccount, loadAccount, lastLoadAccountTimeRef })
  // The heartbeat restarts its interval whenever it gets a different fetch function, so one that
  // changed at every render would keep postponing the next beat.
  useScaHeartbeat(useKelmorFetch(testMode, null, headers.accountHeadersRef), sessionInfo)

  // A layout effect: if "signed out" were dispatched late, after a new sign-in, it would end the new session.
  useLayoutEffect(() => {
    // `isLoggedIn` is also false while the credentials load. Without this check, a user with a
    // stored key would first be reported as signed out.
    if (!isLoadingCredentials) dispatch({ type: 'CREDENTIALS_LOADED', isLoggedIn })
  }, [dispatch, isLoadingCredentials, isLoggedIn])

  // After a reinstall, the app asks whether to continue as this user.
  const email = sessionInfo?.user.email
  useEffect(() => {
    // Without a session there is no email, and the stored one stays as it is; `clearCredentials`
    // deletes it.
    if (email) updateStorageState(SecureStorageKeys.lastKnownUserEmail, email)
  }, [email])

  // Memoized because nearly every screen reads these contexts.
  const sessionData = useMemo(() => ({ sessionInfo }), [sessionInfo])
  // A field added here must also go into the dependency list, or screens would see its change only
  // when another field changes.
  const sessionLoading = useMemo(
    () => ({
      isLoggedIn,
      isSigningOut,
      isLoadingCredentials,
      isLoadingAccount,
      isSwitchingAccount,
      switchingToAccount,
      testMode,
      setTestMode,
      lastSessionFetchError,
      hasAttemptedInitialAccountLoad,
      otherAccountsState,
    }),
    [
      isLoggedIn,
      isSigningOut,
      isLoadingCredentials,
      isLoadingAccount,
      isSwitchingAccount,
      switchingToAccount,
      testMode,
      setTestMode,
      lastSessionFetchError,
      hasAttemptedInitialAccountLoad,
      otherAccountsState,
    ],
  )

  // `PhaseFollower` stands before the screens because React runs the effects of earlier siblings
  // first: when one commit changes both, the actions learn the phase before the screens' effects
  // run.
  return (
    <LoginLifetimeContext value={getLogin}>
      <PhaseFollower followPhase={followPhase} />
      <AuthActionsProvider value={actions}>
        <SessionLoadingProvider value={sessionLoading}>
          <SessionDataProvider value={sessionData}>{children}</SessionDataProvider>
        </SessionLoadingProvider>
      </AuthActionsProvider>
    </LoginLifetimeContext>
  )
}

type PhaseFollowerProps = { followPhase: (phase: AppPhaseKind | undefined) => void }

/** A component of its own, so that the session does not render at every change of the phase. */
function PhaseFollower({ followPhase }: PhaseFollowerProps) {
  // Only the kind is compared, so a new phase object of the same kind does not call `followPhase`
  // again.
  const phase = useOptionalAppPhase()?.kind
  useEffect(() => followPhase(phase), [followPhase, phase])
  return null
}
