/*
 * Reads and changes the app lock and biometric reauthentication as one setting. A toggle aims for
 * the opposite of the state last rendered, checks enrolment if it turns on, and then changes the
 * lock before reauthentication within a single verification.
 */
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { isExpectedError } from '@/security/biometrics/biometricErrors'
import { useBiometricInteractionActions } from '@/security/biometrics/BiometricInteractionContext'
import { isBiometricAuthEnrolled } from '@/security/biometrics/performBiometricAuth'
import {
  setBiometricAuthEnabled,
  setReauthBiometricAuthEnabled,
} from '@/security/reauth/biometricPreferences'
import {
  useAppLaunchBiometricAuthEnabled,
  useReauthBiometricAuthEnabled,
} from '@/security/reauth/useBiometricPreferences'
import { useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { message, useIntl } from '@wisp/intl'

const notEnrolled = message({
  id: 'tillbook_app.settings.index.biometricAuthNotEnrolled',
  defaultMessage: 'First set up a fingerprint or facial recognition in your device settings.',
})

/** One switch stands for both the app lock and biometric reauthentication, and is on while either is. */
export function useIsBiometricAuthOn(): boolean {
  // Read on its own line because hooks must run on every render: behind the `||` it would be
  // skipped whenever reauthentication is on.
  const isLockOn = useAppLaunchBiometricAuthEnabled()
  return useReauthBiometricAuthEnabled() || isLockOn
}

/** Returns a function that turns both off, or both on. It never rejects. */
export function useToggleBiometricAuth(): () => Promise<void> {
  const intl = useIntl()
  const isLockOn = useAppLaunchBiometricAuthEnabled()
  // If only one of the two is on, the switch is on, so the target is false and both end up off.
  const target = !useIsBiometricAuthOn()
  const { runVerification } = useBiometricInteractionActions()
  const captureLogin = useCaptureLogin()

  return async () => {
    // Taken before the first `await`, so it is the login at the time of the tap and not a later
    // one.
    const owner = captureLogin()
    try {
      // Checked only when turning on, so the switch can still be turned off after the phone's
      // fingerprints are removed.
      if (target && !(await isBiometricAuthEnrolled()))
        return showToast('error', intl.formatMessage(notEnrolled))
      await runVerification({ owner, purpose: 'settings' }, async (interaction) => {
        // A lock already at its target is skipped. If changing it does not succeed,
        // reauthentication is left alone, so a refused prompt does not leave the two half
        // switched.
        if (isLockOn !== target && !(await setBiometricAuthEnabled(target, owner.isCurrent, interaction)))
          return
        await setReauthBiometricAuthEnabled(target, owner.isCurrent, interaction)
      })
    } catch (error) {
      if (!isExpectedError(error))
        AppLogger.error('[Settings] Failed to update biometric authentication', error)
    }
  }
}
