/*
 * Runs a cleanup, leaves a notice for the signed-out user and signs out, in that order, then
 * records an analytics event. Cleanup and analytics go through `attempt`, so their failures are
 * logged and cannot stop the sign-out. A rejection from `signOut` itself reaches the caller and
 * skips the analytics.
 */
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { AppLogger } from '@/observability/AppLogger'
import { invalidateBiometricAuthenticationForEnrollmentChange } from '@/security/reauth/biometricPreferences'
import type { Login } from '@/session/provider/useCaptureLogin'
import { setStoredSessionSignedOutNotice } from '@/session/signIn/setStoredSessionSignedOutNotice'

/** Signs out because the enrolled biometrics changed after the lock was enabled, and may not be the owner's. */
export async function signOutForEnrollmentChange(login: Login, signOut: () => Promise<void>): Promise<void> {
  await attempt(
    invalidateBiometricAuthenticationForEnrollmentChange,
    '[BiometricAuth] Enrollment-change cleanup failed',
  )
  // The cleanup was awaited, so another login may have taken over; that one must be neither signed
  // out nor given the notice.
  if (!login.isCurrent()) return
  setStoredSessionSignedOutNotice('biometric_enrollment_changed')
  await signOut()
  await attempt(
    () =>
      trackAnalyticsEvent('biometric_enrollment_changed', { context: 'app_unlock', outcome: 'signed_out' }),
    '[BiometricAuth] Enrollment-change analytics failed',
  )
}

async function attempt(step: () => Promise<unknown>, failure: string): Promise<void> {
  try {
    await step()
  } catch (error) {
    // Anything can be thrown, so a value that is not an Error is logged by its type, such as
    // `string`.
    const failureKind = error instanceof Error ? error.name : typeof error
    AppLogger.warn(failure, { operation: 'app_unlock_sign_out', failure_kind: failureKind })
  }
}
