/*
 * Saves, deletes and reads the password for reauthentication, and releases it only after a
 * biometric prompt. A login attempt reads the password first, then raises the privacy flag,
 * verifies the user and lowers the flag again. The `isCurrent` callback is asked again after the
 * awaited steps, because the user may have left in the meantime. Failures are logged and returned
 * as plain results, except for a cancelled operation, which is thrown.
 */
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '@/storage/keyNames'
import { BiometricOperationCancelledError } from '../biometrics/biometricErrors'
import type { BiometricVerificationResult, NativeSteps } from '../biometrics/contracts'
import { PrivacyScreenModule } from '../privacy/PrivacyScreenModule'
import { clearReauthPassword, saveReauthPassword } from './reauthPassword'
import { verifyLocalIdentity } from './verifyLocalIdentity'

export type BiometricLoginResult =
  | { success: true; password: string }
  | { success: false; reason: 'no_stored_password' | 'enrollment_changed' | 'biometric_failed' | 'error' }

const always = () => true

/** Resolves to null if no password is saved or the secure store cannot be read. */
export async function loadStoredPassword(): Promise<string | null> {
  try {
    return await secureStore.getItem(SecureStorageKeys.reauthPassword)
  } catch (error) {
    AppLogger.error('Failed to load stored password:', error)
    return null
  }
}

/** True when the password was saved. */
export const savePasswordForBiometric = (password: string, isCurrent = always): Promise<boolean> =>
  attempt(() => saveReauthPassword(password), isCurrent, 'Failed to save password for biometric auth:')

/** True when it was deleted. */
export const clearStoredPassword = (isCurrent = always): Promise<boolean> =>
  attempt(clearReauthPassword, isCurrent, 'Failed to clear stored password:')

/**
 * Turns a storage step into true or false, so callers need no error handling. False also means
 * that the step was not started because the caller was no longer current. `isCurrent` is not asked
 * again afterwards: a step that has begun still counts as done.
 */
async function attempt(
  step: () => Promise<void>,
  isCurrent: () => boolean,
  failure: string,
): Promise<boolean> {
  if (!isCurrent()) return false
  try {
    await step()
    return true
  } catch (error) {
    AppLogger.error(failure, error)
    return false
  }
}

/** Returns the saved password after a successful biometric prompt. Shows no prompt if no password is saved. */
export async function attemptBiometricLogin(
  _email: string,
  isCurrent: () => boolean,
  interaction: NativeSteps,
): Promise<BiometricLoginResult> {
  if (!isCurrent()) return { success: false, reason: 'error' }
  try {
    const password = await loadStoredPassword()
    if (!isCurrent()) return { success: false, reason: 'error' }
    // An empty string counts as no saved password too.
    if (!password) return { success: false, reason: 'no_stored_password' }
    const result = await guardPrompt(isCurrent, () => verifyLocalIdentity(isCurrent, interaction))
    // `guardPrompt` gives undefined if the user left before the prompt appeared. If they left
    // while it was open, even a successful verification must not hand out the password.
    if (!result || !isCurrent()) return { success: false, reason: 'error' }
    if (result.success) return { success: true, password }
    // Only a changed enrollment keeps its own reason. Any other failure, such as `cancelled`,
    // reaches the form as `biometric_failed`.
    const hasChanged = result.reason === 'enrollment_changed'
    return { success: false, reason: hasChanged ? 'enrollment_changed' : 'biometric_failed' }
  } catch (error) {
    // A cancelled operation is not a failed login, so it passes through unlogged and callers must
    // be ready for the rejection.
    if (error instanceof BiometricOperationCancelledError) throw error
    AppLogger.error('Failed to attempt biometric login:', error)
    return { success: false, reason: 'error' }
  }
}

/** Flags the prompt to the privacy screen, so that it is not mistaken for the user leaving the app. */
async function guardPrompt(
  isCurrent: () => boolean,
  prompt: () => Promise<BiometricVerificationResult>,
): Promise<BiometricVerificationResult | undefined> {
  await setPromptActive(true)
  try {
    // Raising the flag took time, so `isCurrent` is asked once more. The `await` has to stay:
    // without it, `finally` would lower the flag while the prompt is still open.
    return isCurrent() ? await prompt() : undefined
  } finally {
    await setPromptActive(false)
  }
}

async function setPromptActive(isActive: boolean): Promise<void> {
  // An error here is only logged, so that trouble with the privacy flag neither stops a login nor
  // replaces its result. Where the module or its method does not exist, nothing happens.
  try {
    await PrivacyScreenModule?.setBiometricPromptActive?.(isActive)
  } catch (error) {
    AppLogger.warn('Failed to set biometric prompt privacy state', { error })
  }
}
