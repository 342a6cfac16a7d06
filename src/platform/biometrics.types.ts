export type BiometricKind = 'fingerprint' | 'face' | 'iris' | 'other'

export type BiometricPromptResult = { success: true } | { success: false; error: string }

export type Biometrics = {
  /** Shows the phone's prompt. The phone's own code or pattern may stand in for a finger or a face. */
  authenticate: (promptMessage?: string) => Promise<BiometricPromptResult>
  isEnrolled: () => Promise<boolean>
  /** What the phone can recognise, the first choice first. */
  getKinds: () => Promise<BiometricKind[]>
}
