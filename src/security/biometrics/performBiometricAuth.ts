import { biometrics } from '@/platform/biometrics'
import { getBiometricPromptMessage } from './setBiometricPromptMessage'

/** The phone's plain prompt. It doesn't notice that fingers or faces were added. */
export const performBiometricAuth = () => biometrics.authenticate(getBiometricPromptMessage())

export const isBiometricAuthEnrolled = () => biometrics.isEnrolled()
