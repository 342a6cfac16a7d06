import type { AppPhaseKind } from '@/session/phase/AppPhase'

/** The login that made a request. Callers may narrow `isCurrent` to the lifetime of a screen. */
export type InteractionOwner = { generation: number; isCurrent: () => boolean }

export type InteractionPurpose = 'app-unlock' | 'reauth' | 'settings'

/** The native steps of one operation: each may show the phone's prompt, and only one prompt exists at a time. */
export type NativeSteps = {
  authenticate: () => Promise<{ success: boolean }>
  runProtectedRead: <Result>(step: () => Promise<Result>) => Promise<Result>
  runProtectedWrite: <Result>(step: () => Promise<Result>) => Promise<Result>
}

export type BiometricVerificationResult =
  { success: true } | { success: false; reason: 'failed' | 'cancelled' | 'enrollment_changed' }

/** Identifies one request to unlock the app. */
export type IntentKey = { intentId: string; generation: number }

export type UnlockRequest = {
  generation: number
  /** Whether the app has just started or comes back from the background. */
  origin: 'cold' | 'warm'
  /** What is shown behind the prompt. */
  backdrop: 'startup' | 'content'
  trigger: 'automatic' | 'retry'
}

export type UnlockPolicyInput = {
  owner: InteractionOwner
  forcedUpdateRequired: boolean
  credentialStatus: 'loading' | 'signedIn' | 'signedOut'
  phase: AppPhaseKind
  reauth: { live: boolean; presentation: boolean; phaseBlocked: boolean }
  /** Absent until the preferences have been loaded. */
  biometricAuthEnabled?: boolean | undefined
  lastBiometricAuthTime?: number | undefined
}

export type UnlockOutcome = IntentKey & {
  /** `cleared`: no prompt was needed. */
  kind: 'accepted' | 'cleared' | 'failed'
  origin: 'cold' | 'warm'
  trigger: 'automatic' | 'retry'
}

export type AppStateChange = {
  previous: string | null
  next: string
  operationActive: boolean
  nativeStepActive: boolean
}

/** Connects the arbiter to the app: supplies the policy and the verification, and receives outcomes. */
export type UnlockAdapter = {
  readPolicy: () => UnlockPolicyInput
  verify: (owner: InteractionOwner, steps: NativeSteps) => Promise<{ success: boolean }>
  onOutcome: (outcome: UnlockOutcome) => void
  onAppStateChange?: (change: AppStateChange) => void
}
