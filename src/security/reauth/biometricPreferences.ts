import { AppLogger } from '@/observability/AppLogger'
import {
  changeDevicePreferences,
  getDevicePreferences,
  reauthBiometricAuthStorage,
} from '@/storage/devicePreferences'
import type { NativeSteps } from '../biometrics/contracts'
import { clearEnrollmentBinding, invalidateEnrollmentBinding } from '../biometrics/enrollmentBinding'
import { storeAppLock } from './appLock'
import { clearReauthPassword } from './reauthPassword'
import { passesBiometricPrompt } from './verifyLocalIdentity'

/** Turns the app lock on or off, after a biometric prompt in both cases. Resolves to true if it was changed. */
export async function setBiometricAuthEnabled(
  enabled: boolean,
  isCurrent: () => boolean,
  interaction: NativeSteps,
): Promise<boolean> {
  if (!isCurrent()) return false
  if (!(await passesBiometricPrompt(isCurrent, interaction)) || !isCurrent()) return false
  if (!enabled) {
    await invalidateBiometricAuthentication()
    return true
  }
  changeDevicePreferences({ biometricAuthEnabled: true })
  await storeAppLock(true)
  return true
}

/** Prompts only when enabling with no verification since app start, so enabling both switches takes one prompt. */
export async function setReauthBiometricAuthEnabled(
  enabled: boolean,
  isCurrent: () => boolean,
  interaction: NativeSteps,
): Promise<void> {
  if (!isCurrent()) return
  const mustVerify = enabled && !getDevicePreferences().lastBiometricAuthTime
  if (mustVerify && !(await passesBiometricPrompt(isCurrent, interaction))) return
  if (!isCurrent()) return
  changeDevicePreferences({ reauthBiometricAuthEnabled: enabled })
  await reauthBiometricAuthStorage.update(enabled)
  if (enabled) return
  try {
    await clearReauthPassword()
  } catch {
    AppLogger.warn('[DevicePreferences] Failed to clear reauthentication password')
  }
}

/** Turns off both biometric settings and deletes the saved password and the enrollment binding. */
export const invalidateBiometricAuthentication = () => invalidate(clearEnrollmentBinding)

/** The same, but the next verification fails with `enrollment_changed` instead of creating a new binding. */
export const invalidateBiometricAuthenticationForEnrollmentChange = () =>
  invalidate(invalidateEnrollmentBinding)

async function invalidate(cleanUpBinding: () => Promise<void>): Promise<void> {
  changeDevicePreferences({
    biometricAuthEnabled: false,
    reauthBiometricAuthEnabled: false,
    lastBiometricAuthTime: 0,
  })
  const operations: Record<string, Promise<void>> = {
    app_preference: storeAppLock(false),
    reauth_preference: reauthBiometricAuthStorage.update(false),
    reauth_password: clearReauthPassword(),
    enrollment_binding: cleanUpBinding(),
  }
  const results = await Promise.allSettled(Object.values(operations))
  const failed = Object.keys(operations).filter((_name, index) => results[index]?.status === 'rejected')
  if (failed.length > 0) {
    AppLogger.error('[DevicePreferences] Biometric invalidation cleanup incomplete', {
      failed_operations: failed,
    })
  }
}
