import { biometrics } from '@/platform/biometrics'
import { getBiometricPromptMessage } from './setBiometricPromptMessage'

/** The plain system prompt. It does not detect newly enrolled fingerprints or faces. */
export const performBiometricAuth = () => biometrics.authenticate(getBiometricPromptMessage())

export const isBiometricAuthEnrolled = () => biometrics.isEnrolled()
