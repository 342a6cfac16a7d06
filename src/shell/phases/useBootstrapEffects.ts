/*
 * Moves the app from launch to a loaded session by turning the results of the start-up checks into
 * dispatched actions. The lock reports first. In `loading_session` the stored-session check and
 * the cold-start notification check run independently, and the initial account loads once the
 * stored-session check is complete. After the launch, the installation time is saved for the
 * comparison at the next start.
 */
import { useEffect, useRef } from 'react'
import { checkColdStartNotification } from '@/navigation/pushNotifications/checkColdStartNotification'
import { AppLogger } from '@/observability/AppLogger'
import { installation } from '@/platform/installation'
import { launchSplash } from '@/platform/launchSplash'
import { setBiometricPromptMessage } from '@/security/biometrics/setBiometricPromptMessage'
import type { AppDispatch } from '@/session/phase/AppAction'
import { useAppState } from '@/session/phase/AppStateContext'
import { useSession } from '@/session/records/useSession'
import { setStoredSessionSignedOutNotice } from '@/session/signIn/setStoredSessionSignedOutNotice'
import { SecureStorageKeys } from '@/storage/keyNames'
import { setStorageItemAsync } from '@/storage/secureItems'
import type { UnlockResult } from './createUnlockAdapter'
import { useBiometricAuth } from './useBiometricAuth'
import { useStoredSessionDetection } from './useStoredSessionDetection'

/** Runs the start-up effects that advance the app's phase. */
export function useBootstrapEffects(promptMessage: string): {
  retryAppUnlock: () => Promise<boolean>
  dispatch: AppDispatch
} {
  const { phase, dispatch } = useAppState()
  const { isLoadingCredentials, isLoggedIn, loadInitialAccount } = useSession()

  useEffect(() => setBiometricPromptMessage(promptMessage), [promptMessage])

  // `loading` takes precedence, so `isLoggedIn` is not relied on before the credentials have been
  // read.
  const credentialStatus = isLoadingCredentials ? 'loading' : isLoggedIn ? 'signedIn' : 'signedOut'
  const { retryAppUnlock } = useBiometricAuth(
    { credentialStatus, phase: phase.kind },
    (result: UnlockResult) => {
      if (result === 'initial-passed') return dispatch({ type: 'BIOMETRIC_PASSED' })
      if (result === 'retry-passed') return dispatch({ type: 'BIOMETRIC_RETRY_PASSED' })
      // The splash would cover the retry screen.
      launchSplash.hide()
      dispatch({ type: 'BIOMETRIC_FAILED' })
    },
  )

  const isStoredSessionChecked = phase.kind === 'loading_session' && phase.storedSessionCheckComplete
  useStoredSessionDetection(dispatch, isLoadingCredentials, isLoggedIn, phase.kind, isStoredSessionChecked)

  // Loading waits for the check, since the user may first be asked whether to continue with the
  // stored session. Being a boolean, it does not rerun the effect when the phase object is merely
  // replaced.
  const mustLoadAccount = isStoredSessionChecked && !isLoadingCredentials && isLoggedIn
  useEffect(() => {
    if (mustLoadAccount) loadInitialAccount()
  }, [mustLoadAccount, loadInitialAccount])

  // Limits the check to once per mount, even if the phase comes back to `loading_session`.
  const hasCheckedColdStart = useRef(false)
  useEffect(() => {
    if (phase.kind !== 'loading_session' || isLoadingCredentials || hasCheckedColdStart.current) return
    hasCheckedColdStart.current = true
    const report = () => dispatch({ type: 'COLD_START_CHECK_COMPLETE' })
    // `report` handles both success and failure, so a failed notification check cannot hold up the
    // launch.
    if (isLoggedIn) checkColdStartNotification().then(report, report)
    else report()
  }, [phase.kind, isLoadingCredentials, isLoggedIn, dispatch])

  const previousKind = useRef(phase.kind)
  useEffect(() => {
    // Only a direct step from `loading_session` to `signed_in` counts. An app closed before that
    // step keeps the old time, so the next start can still notice a new installation.
    const hasLaunched = previousKind.current === 'loading_session' && phase.kind === 'signed_in'
    // Updated before the early return, so that phase changes which do not count are remembered
    // too.
    previousKind.current = phase.kind
    if (!hasLaunched) return
    installation
      .getTime()
      .then((time) => setStorageItemAsync(SecureStorageKeys.lastSeenInstallationTime, time.toISOString()))
      .catch((error: unknown) => AppLogger.error('[Bootstrap] Failed to persist install time', error))
  }, [phase.kind])

  const notice = phase.kind === 'signed_out' ? phase.notice : null
  useEffect(() => {
    if (notice?.kind === 'saved_session_invalid') setStoredSessionSignedOutNotice('saved_session_invalid')
  }, [notice])

  return { retryAppUnlock, dispatch }
}
