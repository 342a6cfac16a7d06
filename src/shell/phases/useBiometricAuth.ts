/*
 * Connects the biometric arbiter to the app's phases. Once the credentials are known, an effect
 * loads the preferences, binds the unlock adapter and, in `awaiting_biometric`, either reports
 * `initial-passed` at once or requests an unlock, whose outcome reaches `onResult` through the
 * adapter. Another effect tells the arbiter when a value that bears on eligibility changes.
 * `retryAppUnlock` retries the open unlock, or repeats the initialization if that is what failed.
 */
import { useEffect, useLayoutEffect, useRef } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { isExpectedError } from '@/security/biometrics/biometricErrors'
import {
  useBiometricInteractionActions,
  useBiometricInteractionSnapshot,
} from '@/security/biometrics/BiometricInteractionContext'
import type { UnlockAdapter } from '@/security/biometrics/contracts'
import { mustPerformBiometricAuth } from '@/security/reauth/biometricRules'
import { initDevicePreferences } from '@/security/reauth/initDevicePreferences'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import {
  useBiometricAuthEnabledValue,
  useLastBiometricAuthTime,
} from '@/security/reauth/useBiometricPreferences'
import { initDebugSettingsFromStorage } from '@/session/access/debugSettings'
import { initLocalDevFromStorage } from '@/session/access/localDev'
import { type Login, useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { useAuthActions } from '@/session/records/useSession'
import { useIsUpdateRequired } from '@/transport/http/updateRequired'
import { createUnlockAdapter, type UnlockResult, type UnlockStatus } from './createUnlockAdapter'

/**
 * The login's check is handed over as a function, not as a result, because the login can be
 * replaced while the loading runs. A rejection in any step fails the whole load.
 */
async function loadPreferences(login: Login) {
  await initLocalDevFromStorage()
  await initDebugSettingsFromStorage()
  return initDevicePreferences(login.isCurrent)
}

/** Runs the app lock: at launch, on every return to the app, and when the enrolled biometrics change. */
export function useBiometricAuth(
  status: UnlockStatus,
  onResult: (result: UnlockResult) => void,
): { retryAppUnlock: () => Promise<boolean> } {
  const actions = useBiometricInteractionActions()
  const snapshot = useBiometricInteractionSnapshot()
  const captureLogin = useCaptureLogin()
  const { signOut } = useAuthActions()
  const { getReauthSnapshot, reauthenticating, presentation, presentationBlocked } = useReauthContext()
  const isUpdateRequired = useIsUpdateRequired()
  const isLockOn = useBiometricAuthEnabledValue()
  const lastCheckTime = useLastBiometricAuthTime()
  const { credentialStatus, phase } = status

  const isInitialized = useRef(false)
  // Set when initialization fails during the launch and not reset afterwards. It lets a retry
  // without an open unlock initialize again.
  const hasStartFailed = useRef(false)
  const latest = useRef({ status, captureLogin, getReauthSnapshot, signOut, onResult, ...actions })
  // Without a dependency list this runs after every render, and as a layout effect before the
  // passive effects below, so they and the adapter see the latest values.
  useLayoutEffect(() => {
    latest.current = { status, captureLogin, getReauthSnapshot, signOut, onResult, ...actions }
  })
  // The arbiter keeps one adapter and calls it between renders, so it reads its values from refs.
  const adapter = useRef<UnlockAdapter>(null)
  // Must stay above the initialization effect: effects run in the order they are declared, and
  // that one binds `adapter.current`.
  useEffect(() => {
    adapter.current = createUnlockAdapter(() => ({
      ...latest.current,
      isInitialized: isInitialized.current,
    }))
  }, [])

  useEffect(() => {
    // Nothing can be decided before the credentials are known. Lowering the flag also stops
    // eligibility notifications until the next initialization.
    if (credentialStatus === 'loading') {
      isInitialized.current = false
      return
    }
    let isReplaced = false
    const login = captureLogin()
    const isWaiting = phase === 'awaiting_biometric'

    const start = async () => {
      const { biometricAuthEnabled, lastBiometricAuthTime } = await loadPreferences(login)
      // The phase, the credentials or the login may have changed during the load, and an outdated
      // run must not bind, report or request anything.
      if (isReplaced || !login.isCurrent()) return
      isInitialized.current = true
      // Bound before the request below, because the outcome of that request comes back through the
      // adapter.
      actions.bindUnlockAdapter(adapter.current)
      // `phase` is a dependency, so the effect also runs after the launch; then it only reloads
      // the preferences and binds the adapter.
      if (!isWaiting) return

      // With the lock on and a signed-in user, a check 30 seconds ago lets the user in at once,
      // while one 61 seconds ago leads to a request. With the lock off or nobody signed in, the
      // time of the last check does not matter.
      const isLocked = credentialStatus === 'signedIn' && biometricAuthEnabled === true
      if (!isLocked || !mustPerformBiometricAuth(lastBiometricAuthTime)) {
        latest.current.onResult('initial-passed')
      } else if (
        !actions.requestUnlock({
          generation: login.generation,
          origin: 'cold',
          backdrop: 'startup',
          trigger: 'automatic',
        })
      ) {
        // Caught below, so a refused request ends as `initial-failed` instead of leaving the
        // launch without a result.
        throw new Error('The unlock was refused')
      }
    }
    start().catch((error: unknown) => {
      AppLogger.error('[BiometricAuth] Initialization failed', error)
      if (isReplaced || !isWaiting || !login.isCurrent()) return
      // Report a failure, or the app would stay in `awaiting_biometric` forever.
      hasStartFailed.current = true
      latest.current.onResult('initial-failed')
    })
    return () => {
      isReplaced = true
    }
  }, [actions, captureLogin, credentialStatus, phase])

  useEffect(() => () => actions.bindUnlockAdapter(null), [actions])

  // The effect does not read most of its dependencies; they are listed because a change in any of
  // them must reach the arbiter.
  useEffect(() => {
    if (isInitialized.current) actions.notifyUnlockEligibilityChanged()
  }, [
    actions,
    isLockOn,
    snapshot.operation.kind,
    snapshot.unlock.kind,
    lastCheckTime,
    reauthenticating,
    presentation?.flowId,
    presentationBlocked,
    phase,
    isUpdateRequired,
  ])

  /** After a failed initialization there is no intent to retry: initialize again and request a new unlock. */
  const startAgain = async (): Promise<boolean> => {
    const login = captureLogin()
    try {
      await loadPreferences(login)
    } catch (error) {
      AppLogger.error('[BiometricAuth] Initialization failed', error)
      return false
    }
    if (!login.isCurrent()) return false
    isInitialized.current = true
    actions.bindUnlockAdapter(adapter.current)
    const { generation } = login
    // True means that the request was taken, not that the user has passed. That is reported later,
    // as `retry-passed`.
    return actions.requestUnlock({ generation, origin: 'cold', backdrop: 'startup', trigger: 'retry' })
  }

  const retryAppUnlock = async (): Promise<boolean> => {
    const { unlock } = snapshot
    if (unlock.kind === 'none') return hasStartFailed.current ? startAgain() : false
    const { intentId, generation } = unlock
    try {
      return await actions.retryUnlock({ owner: captureLogin(), intentId, generation })
    } catch (error) {
      // An expected error means that this retry led to nothing, so the caller gets false; any
      // other error is passed on.
      if (isExpectedError(error)) return false
      throw error
    }
  }

  return { retryAppUnlock }
}
