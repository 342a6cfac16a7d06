export type BiometricKind = 'fingerprint' | 'face' | 'iris' | 'other'

export type BiometricPromptResult = { success: true } | { success: false; error: string }

export type Biometrics = {
  /** Shows the system prompt. The device passcode or pattern is accepted in place of a fingerprint or face. */
  authenticate: (promptMessage?: string) => Promise<BiometricPromptResult>
  /** Whether a fingerprint or face is set up that can protect entries of the secure store. */
  isEnrolled: () => Promise<boolean>
  /** The biometric methods that the phone supports, preferred one first. */
  getKinds: () => Promise<BiometricKind[]>
}
