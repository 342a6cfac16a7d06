/*
 * Supplies the callbacks through which an unlock flow reads the app's state, has the user verified
 * and reports how it ended. They fetch the situation at the moment they need it, so one adapter
 * can serve many renders without holding old values. App state changes request warm unlocks, while
 * only outcomes of other origins reach `onResult`. The one thing remembered between calls is the
 * login generation last signed out for an enrollment change.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { BiometricInteractionActions } from '@/security/biometrics/BiometricInteractionContext'
import type { UnlockAdapter, UnlockPolicyInput } from '@/security/biometrics/contracts'
import type { ReauthContextValue } from '@/security/reauth/ReauthContext'
import { verifyLocalIdentity } from '@/security/reauth/verifyLocalIdentity'
import type { Login } from '@/session/provider/useCaptureLogin'
import { getDevicePreferences } from '@/storage/devicePreferences'
import { getIsUpdateRequired } from '@/transport/http/updateRequired'
import { signOutForEnrollmentChange } from './signOutForEnrollmentChange'

export type UnlockResult = 'initial-passed' | 'initial-failed' | 'retry-passed'

export type UnlockStatus = Pick<UnlockPolicyInput, 'credentialStatus' | 'phase'>

/** The current values, which the adapter reads on each call. */
export type UnlockSituation = {
  status: UnlockStatus
  isInitialized: boolean
  captureLogin: () => Login
  getReauthSnapshot: ReauthContextValue['getReauthSnapshot']
  requestUnlock: BiometricInteractionActions['requestUnlock']
  signOut: () => Promise<void>
  onResult: (result: UnlockResult) => void
}

/** Connects the biometric arbiter to the app: supplies the policy, verifies the user, and handles the outcome. */
export function createUnlockAdapter(getSituation: () => UnlockSituation): UnlockAdapter {
  let signedOutGeneration: number | undefined

  function requestWarmUnlock({ allowDuringReauth }: { allowDuringReauth: boolean }): void {
    const { status, isInitialized, captureLogin, getReauthSnapshot, requestUnlock } = getSituation()
    // An account or mode switch counts as inside too. Earlier phases, such as
    // `awaiting_biometric`, request no warm unlock.
    const isInside = status.phase === 'signed_in' || status.phase === 'transitioning'
    if (!isInitialized || status.credentialStatus !== 'signedIn' || !isInside) return
    if (getReauthSnapshot().live && !allowDuringReauth) return
    // Ties the request to the login of this moment through its generation.
    const { generation } = captureLogin()
    requestUnlock({ generation, origin: 'warm', backdrop: 'content', trigger: 'automatic' })
  }

  return {
    readPolicy() {
      const { status, captureLogin, getReauthSnapshot } = getSituation()
      const { biometricAuthEnabled, lastBiometricAuthTime } = getDevicePreferences()
      const { live, presentation, phaseBlocked } = getReauthSnapshot()
      // The arbiter learns whether a reauthentication is presented, not which one.
      return {
        ...status,
        forcedUpdateRequired: getIsUpdateRequired(),
        biometricAuthEnabled,
        lastBiometricAuthTime,
        reauth: { live, presentation: presentation !== null, phaseBlocked },
        owner: captureLogin(),
      }
    },

    async verify(login, steps) {
      try {
        const result = await verifyLocalIdentity(login.isCurrent, steps)
        const hasChanged = !result.success && result.reason === 'enrollment_changed'
        // Several verifications may detect the change; sign out only once per login.
        if (hasChanged && login.isCurrent() && signedOutGeneration !== login.generation) {
          // Set before the await, so that a second verification finishing during the sign-out does
          // not start another.
          signedOutGeneration = login.generation
          await signOutForEnrollmentChange(login, getSituation().signOut)
        }
        return result
      } catch (error) {
        // A failure becomes a result instead of a rejection. It is logged only while the login
        // that asked is still current.
        if (login.isCurrent()) AppLogger.error('[BiometricAuth] Native authentication failed', error)
        return { success: false, error: 'unknown' }
      }
    },

    onOutcome({ kind, origin, trigger }) {
      // A warm unlock happens inside the app, so its outcome must not move the launch phases.
      if (origin === 'warm') return
      const { onResult } = getSituation()
      // Any kind except `failed` counts as passed. A failed retry reports nothing, so the app
      // stays where the first failure left it.
      if (kind !== 'failed') onResult(trigger === 'retry' ? 'retry-passed' : 'initial-passed')
      else if (trigger === 'automatic') onResult('initial-failed')
    },

    onAppStateChange({ previous, next }) {
      // Leaving asks even during a reauthentication, but returning does not: on iOS a system
      // prompt such as Face ID makes the app inactive and then active again, and that must not
      // stack an unlock on the reauthentication that caused it.
      if (next === 'background') requestWarmUnlock({ allowDuringReauth: true })
      else if (next === 'active' && (previous === 'inactive' || previous === 'background')) {
        requestWarmUnlock({ allowDuringReauth: false })
      }
    },
  }
}
