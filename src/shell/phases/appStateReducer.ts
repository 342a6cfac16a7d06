/*
 * Computes the next phase from the current one and an action, without side effects. The reducer
 * picks a handler by the phase's kind, and that handler decides which actions count; the helpers
 * above the table build phases that need a decision or are shared between handlers. A launch goes
 * from `awaiting_biometric` through `loading_session`, which gathers a session and two checks, to
 * `signed_in`, while account and mode switches pass through `transitioning`. Whatever must survive
 * a step, such as early credentials or a finished check, travels inside the phase object, because
 * nothing is kept outside it.
 */
import type { AppAction } from '@/session/phase/AppAction'
import type {
  AppPhase,
  AppPhaseKind,
  AwaitingBiometricPhase,
  BiometricFailedPhase,
  BootstrapErrorPhase,
  LoadErrorKind,
  LoadingSessionPhase,
  SignedInPhase,
  SignedOutPhase,
  StoredSessionPromptPhaseRecord,
  TransitioningPhase,
  TransitionKind,
} from '@/session/phase/AppPhase'
import type { SessionInfo } from '@/session/records/SessionInfo'

type PhaseOf<Kind extends AppPhaseKind> = Extract<AppPhase, { kind: Kind }>
/**
 * Requires a handler for every kind, so adding a kind to AppPhase fails to compile until it has
 * one. Each handler receives its phase already narrowed.
 */
type Transitions = { [Kind in AppPhaseKind]: (phase: PhaseOf<Kind>, action: AppAction) => AppPhase }

/** The app's phase machine. An action that does not apply to a phase returns the same phase object. */
export function appStateReducer(phase: AppPhase, action: AppAction): AppPhase {
  // The cast is needed because TypeScript cannot link the handler it looks up to the kind of this
  // very phase. A kind without an entry at run time leaves the phase as it is.
  const step = transitions[phase.kind] as ((phase: AppPhase, action: AppAction) => AppPhase) | undefined
  return step ? step(phase, action) : phase
}

const signOut = (): SignedOutPhase => ({ kind: 'signed_out', notice: null })

/**
 * Error types not named here count as transient: `network_error` gives `transient`, and only
 * `validation_error` gives `terminal`.
 */
const getErrorKind = (error: { error_type: string }): LoadErrorKind =>
  error.error_type === 'validation_error' ? 'terminal' : 'transient'

/**
 * Compares with `false` on purpose: null credentials mean that they have not loaded yet, and the
 * launch goes on. If they then turn out to be signed out, `loading_session` handles the late
 * `CREDENTIALS_LOADED`.
 */
function passUnlock({ bufferedCredentials }: AwaitingBiometricPhase | BiometricFailedPhase): AppPhase {
  if (bufferedCredentials?.isLoggedIn === false) return { kind: 'signed_out', notice: null }
  return {
    kind: 'loading_session',
    storedSessionCheckComplete: false,
    coldStartCheckComplete: false,
    bufferedSession: null,
    fromStoredSession: false,
    postSignInRoute: null,
  }
}

function signIn(
  { postSignInRoute }: LoadingSessionPhase | BootstrapErrorPhase,
  session: SessionInfo,
): AppPhase {
  return { kind: 'signed_in', session, postSignInRoute }
}

/** Moves to `signed_in` once a session has loaded and both checks have completed, in any order. */
function passGate(phase: LoadingSessionPhase): AppPhase {
  // While something is still missing, the phase passed in is returned with its latest arrival
  // recorded, so the next call can complete the set.
  const { bufferedSession, storedSessionCheckComplete, coldStartCheckComplete } = phase
  const isOpen = storedSessionCheckComplete && coldStartCheckComplete
  return isOpen && bufferedSession ? signIn(phase, bufferedSession) : phase
}

function failLoad(phase: LoadingSessionPhase, error: { error_type: string }): AppPhase {
  const { fromStoredSession, coldStartCheckComplete, postSignInRoute } = phase
  // Comes before the stored-session branch, so a refused session leads to sign-in rather than to a
  // prompt that offers it again.
  if (error.error_type === 'unauthorized') {
    const notice = fromStoredSession ? ({ kind: 'saved_session_invalid' } as const) : null
    return { kind: 'signed_out', notice }
  }
  // The route is kept so that a later successful load still leads to it.
  if (!fromStoredSession) {
    return { kind: 'bootstrap_error', errorType: error.error_type, postSignInRoute }
  }
  // The loading phase does not hold the e-mail, so it is null here. The cold-start flag is carried
  // over; without it, a further attempt would wait for a check that has already reported.
  return {
    kind: 'stored_session_prompt',
    mode: 'error',
    email: null,
    errorKind: getErrorKind(error),
    coldStartCheckComplete,
  }
}

function startTransition(
  { session }: SignedInPhase,
  transitionKind: TransitionKind,
  toAccount: TransitioningPhase['toAccount'],
): AppPhase {
  // `fromAccount` is copied now because completing the switch replaces `session`. Going from
  // acct_old to acct_new, it still says acct_old during the success animation.
  return {
    kind: 'transitioning',
    transitionKind,
    session,
    fromAccount: session.account.token,
    toAccount,
    animationPhase: 'switching',
  }
}

/**
 * Clears the route, so the end of a switch does not send the user to the destination of an earlier
 * sign-in.
 */
const returnToSignedIn = (session: SessionInfo): AppPhase => ({
  kind: 'signed_in',
  session,
  postSignInRoute: null,
})

const transitions: Transitions = {
  awaiting_biometric(phase, action) {
    switch (action.type) {
      case 'BIOMETRIC_PASSED':
        return passUnlock(phase)
      case 'BIOMETRIC_FAILED':
        // The spread keeps credentials that loaded before the failure, and a later retry reads
        // them in passUnlock.
        return { ...phase, kind: 'biometric_failed' }
      case 'CREDENTIALS_LOADED':
        // Only records the answer. The phase stays locked even when nobody is signed in, until the
        // unlock passes or fails.
        return { ...phase, bufferedCredentials: { isLoggedIn: action.isLoggedIn } }
      default:
        return phase
    }
  },

  biometric_failed(phase, action) {
    switch (action.type) {
      case 'BIOMETRIC_RETRY_PASSED':
        return passUnlock(phase)
      case 'SIGN_OUT_COMPLETE':
        return signOut()
      case 'CREDENTIALS_LOADED':
        return { ...phase, bufferedCredentials: { isLoggedIn: action.isLoggedIn } }
      default:
        return phase
    }
  },

  signed_out(phase, action) {
    switch (action.type) {
      case 'SIGN_IN_COMPLETE':
        // Both checks count as done after a fresh sign-in, so the first `SESSION_LOADED` opens the
        // gate at once.
        return {
          kind: 'loading_session',
          storedSessionCheckComplete: true,
          coldStartCheckComplete: true,
          bufferedSession: null,
          fromStoredSession: false,
          postSignInRoute: action.postSignInRoute ?? null,
        }
      default:
        return phase
    }
  },

  loading_session(phase, action) {
    switch (action.type) {
      case 'SESSION_LOADED':
        return passGate({ ...phase, bufferedSession: action.session })
      case 'STORED_SESSION_NO_MISMATCH':
        return passGate({ ...phase, storedSessionCheckComplete: true })
      case 'COLD_START_CHECK_COMPLETE':
        return passGate({ ...phase, coldStartCheckComplete: true })
      case 'STORED_SESSION_DETECTED':
        // A session that was already buffered is dropped here. Continuing starts with an empty
        // buffer, so `SESSION_LOADED` must arrive again.
        return {
          kind: 'stored_session_prompt',
          mode: 'prompt',
          email: action.email,
          errorKind: null,
          coldStartCheckComplete: phase.coldStartCheckComplete,
        }
      case 'SESSION_LOAD_FAILED':
        return failLoad(phase, action.error)
      case 'CREDENTIALS_LOADED':
        // Corrects an unlock that passed before the credentials were known; a positive answer
        // confirms the current phase and changes nothing.
        return action.isLoggedIn ? phase : { kind: 'signed_out', notice: null }
      case 'SIGN_OUT_COMPLETE':
        return signOut()
      default:
        return phase
    }
  },

  stored_session_prompt(phase: StoredSessionPromptPhaseRecord, action) {
    const { coldStartCheckComplete } = phase
    switch (action.type) {
      case 'STORED_SESSION_CONTINUE':
        // Continuing settles the stored-session check. `fromStoredSession` makes failLoad return
        // to the prompt, or add a notice when the session is refused.
        return {
          kind: 'loading_session',
          storedSessionCheckComplete: true,
          coldStartCheckComplete,
          bufferedSession: null,
          fromStoredSession: true,
          postSignInRoute: null,
        }
      case 'COLD_START_CHECK_COMPLETE':
        // Recorded while the prompt is open, so that STORED_SESSION_CONTINUE can pass it on.
        return { ...phase, coldStartCheckComplete: true }
      case 'SESSION_LOAD_FAILED':
        // Unlike failLoad, this keeps the e-mail that the prompt already shows.
        return { ...phase, mode: 'error', errorKind: getErrorKind(action.error) }
      case 'SIGN_OUT_COMPLETE':
        return signOut()
      default:
        return phase
    }
  },

  bootstrap_error(phase, action) {
    switch (action.type) {
      // Either action recovers, without passing the gate again: this phase no longer carries the
      // two check flags.
      case 'SESSION_LOADED':
      case 'SESSION_REFRESHED':
        return signIn(phase, action.session)
      case 'SIGN_OUT_COMPLETE':
        return signOut()
      default:
        return phase
    }
  },

  signed_in(phase, action) {
    switch (action.type) {
      case 'SESSION_REFRESHED':
        return { ...phase, session: action.session }
      case 'SWITCH_ACCOUNT_START':
        return startTransition(phase, 'account_switch', action.targetAccount)
      case 'ENVIRONMENT_SWITCH_START':
        return startTransition(phase, 'environment_switch', action.targetAccount)
      case 'TEST_MODE_TOGGLE_START':
        return startTransition(phase, 'test_mode_toggle', null)
      case 'SIGN_OUT_COMPLETE':
        return signOut()
      default:
        return phase
    }
  },

  transitioning(phase, action) {
    switch (action.type) {
      case 'SWITCH_ACCOUNT_COMPLETE':
      case 'TEST_MODE_TOGGLE_COMPLETE':
        // The new session is in place now, but the phase stays `transitioning` until the animation
        // reports `done`.
        return { ...phase, session: action.session, animationPhase: 'success' }
      case 'TRANSITION_ANIMATION_PHASE':
        return action.phase === 'done'
          ? returnToSignedIn(phase.session)
          : { ...phase, animationPhase: action.phase }
      case 'SWITCH_ACCOUNT_FAILED':
        // A switch can fail after the session has already changed; the action then brings the
        // session to return to. Otherwise the one held by the phase stays.
        return returnToSignedIn(action.session ?? phase.session)
      case 'TEST_MODE_TOGGLE_FAILED':
        return returnToSignedIn(phase.session)
      case 'SIGN_OUT_COMPLETE':
        return signOut()
      default:
        return phase
    }
  },

  migrating: (phase, action) => (action.type === 'MIGRATION_COMPLETE' ? { kind: 'initializing' } : phase),

  initializing: (phase, action) =>
    action.type === 'PROVIDERS_READY' ? { kind: 'awaiting_biometric', bufferedCredentials: null } : phase,
}
