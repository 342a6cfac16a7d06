import { authenticateWithEnrollmentBinding } from '../biometrics/authenticateWithEnrollmentBinding'
import type { BiometricVerificationResult, NativeSteps } from '../biometrics/contracts'
import { AndroidPrivacyScreenModule } from '../privacy/AndroidPrivacyScreenModule'
import { changeDevicePreferences } from './devicePreferences'

export function setLastBiometricAuthTime(time?: number): void {
  changeDevicePreferences({ lastBiometricAuthTime: time ?? 0 })
}

/** Asks for the person's biometrics, and remembers when they passed. */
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
    // The prompt matters more than the privacy screen's idea of it.
  }
}

/** For a change of the biometric switches. True when the person passed and the caller is still there. */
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
