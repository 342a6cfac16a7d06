import { changeDevicePreferences } from '@/storage/devicePreferences'
import { authenticateWithEnrollmentBinding } from '../biometrics/authenticateWithEnrollmentBinding'
import type { BiometricVerificationResult, NativeSteps } from '../biometrics/contracts'
import { AndroidPrivacyScreenModule } from '../privacy/AndroidPrivacyScreenModule'

export function setLastBiometricAuthTime(time?: number): void {
  changeDevicePreferences({ lastBiometricAuthTime: time ?? 0 })
}

/** Shows the biometric prompt and records the time of a success. */
export async function verifyLocalIdentity(
  isCurrent: () => boolean,
  interaction: NativeSteps,
): Promise<BiometricVerificationResult> {
  const result = await authenticateWithEnrollmentBinding(isCurrent, interaction)
  if (result.success && isCurrent()) setLastBiometricAuthTime(Date.now())
  return result
}

async function setPromptVisible(isVisible: boolean): Promise<void> {
  try {
    await AndroidPrivacyScreenModule?.setModalVisible('biometric-prompt', isVisible)
  } catch {
    // Ignored: a privacy screen failure must not block the prompt.
  }
}

/** The prompt for changing a biometric setting. Resolves to true if it passed and the caller is still current. */
export async function passesBiometricPrompt(
  isCurrent: () => boolean,
  interaction: NativeSteps,
): Promise<boolean> {
  await setPromptVisible(true)
  try {
    if (!isCurrent()) return false
    const { success } = await verifyLocalIdentity(isCurrent, interaction)
    return success && isCurrent()
  } finally {
    await setPromptVisible(false)
  }
}
