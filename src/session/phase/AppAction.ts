/*
 * Defines the events that move the app from one phase to another, as a union told apart by `type`.
 * They cover the start-up checks, sign-in and sign-out, session loads, and the start and outcome
 * of a switch.
 */
import type { AccountListEntry, SessionInfo } from '../records/SessionInfo'

/** The phases need only the type of a failed session load; `SessionFetchError` has the rest. */
type LoadError = { error_type: string }

/**
 * `ENVIRONMENT_SWITCH_START` has no completion or failure of its own, and unlike an account switch
 * it must name its target. A failed account switch can still carry a session, a failed test mode
 * toggle cannot.
 */
export type AppAction =
  | { type: 'BIOMETRIC_PASSED' }
  | { type: 'BIOMETRIC_FAILED' }
  | { type: 'BIOMETRIC_RETRY_PASSED' }
  | { type: 'CREDENTIALS_LOADED'; isLoggedIn: boolean }
  | { type: 'COLD_START_CHECK_COMPLETE' }
  | { type: 'STORED_SESSION_NO_MISMATCH' }
  | { type: 'STORED_SESSION_DETECTED'; email: string }
  | { type: 'STORED_SESSION_CONTINUE' }
  | { type: 'SIGN_IN_COMPLETE'; postSignInRoute?: string | undefined }
  | { type: 'SESSION_LOADED'; session: SessionInfo }
  | { type: 'SESSION_REFRESHED'; session: SessionInfo }
  | { type: 'SESSION_LOAD_FAILED'; error: LoadError }
  | { type: 'SIGN_OUT_COMPLETE' }
  | { type: 'SWITCH_ACCOUNT_START'; targetAccount: AccountListEntry | null }
  | { type: 'ENVIRONMENT_SWITCH_START'; targetAccount: AccountListEntry }
  | { type: 'TEST_MODE_TOGGLE_START' }
  | { type: 'SWITCH_ACCOUNT_COMPLETE'; session: SessionInfo }
  | { type: 'TEST_MODE_TOGGLE_COMPLETE'; session: SessionInfo }
  | { type: 'SWITCH_ACCOUNT_FAILED'; error: unknown; session?: SessionInfo | undefined }
  | { type: 'TEST_MODE_TOGGLE_FAILED'; error: unknown }
  | { type: 'TRANSITION_ANIMATION_PHASE'; phase: 'hiding' | 'done' }
  | { type: 'MIGRATION_COMPLETE' }
  | { type: 'PROVIDERS_READY' }

export type AppDispatch = (action: AppAction) => void
