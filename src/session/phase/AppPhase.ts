import type { AccountListEntry, SessionInfo } from '../records/SessionInfo'

export type BufferedCredentials = { isLoggedIn: boolean }
export type LoadErrorKind = 'transient' | 'terminal'
export type TransitionKind = 'account_switch' | 'environment_switch' | 'test_mode_toggle'

/** The app's lifecycle state. */
export type AppPhase =
  | AwaitingBiometricPhase
  | BiometricFailedPhase
  | SignedOutPhase
  | LoadingSessionPhase
  | StoredSessionPromptPhaseRecord
  | BootstrapErrorPhase
  | SignedInPhase
  | TransitioningPhase
  | { kind: 'migrating' }
  | { kind: 'initializing' }

export type AppPhaseKind = AppPhase['kind']

export type AwaitingBiometricPhase = {
  kind: 'awaiting_biometric'
  /** Null until the stored credentials have been read. */
  bufferedCredentials: BufferedCredentials | null
}

export type BiometricFailedPhase = {
  kind: 'biometric_failed'
  bufferedCredentials: BufferedCredentials | null
}

export type SignedOutPhase = {
  kind: 'signed_out'
  notice: { kind: 'saved_session_invalid' } | null
}

export type LoadingSessionPhase = {
  kind: 'loading_session'
  storedSessionCheckComplete: boolean
  coldStartCheckComplete: boolean
  /** A session that arrived before both checks had completed. */
  bufferedSession: SessionInfo | null
  /** The user chose to continue with a session left by an earlier installation. */
  fromStoredSession: boolean
  postSignInRoute: string | null
}

export type StoredSessionPromptPhaseRecord = {
  kind: 'stored_session_prompt'
  mode: 'prompt' | 'error'
  email: string | null
  errorKind: LoadErrorKind | null
  coldStartCheckComplete: boolean
}

export type BootstrapErrorPhase = {
  kind: 'bootstrap_error'
  errorType: string
  postSignInRoute: string | null
}

export type SignedInPhase = {
  kind: 'signed_in'
  session: SessionInfo
  postSignInRoute: string | null
}

export type TransitioningPhase = {
  kind: 'transitioning'
  transitionKind: TransitionKind
  /** The previous session, replaced by the new one as soon as the switch is complete. */
  session: SessionInfo
  fromAccount: string
  /** Null when only the test mode changes. */
  toAccount: AccountListEntry | null
  animationPhase: 'switching' | 'success' | 'hiding'
}
