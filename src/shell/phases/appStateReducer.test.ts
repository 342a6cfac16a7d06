/*
 * Treats the reducer as a plain function: a list of actions is folded over a starting phase and
 * the phase that comes out is compared, with no React involved. The shared phases are themselves
 * built by running actions, so a broken early transition also shows in tests that start later in
 * the flow. Most expectations match in part and name just the fields that matter to the case,
 * while the last table compares object identity.
 */
import type { AppAction } from '@/session/phase/AppAction'
import type { AppPhase } from '@/session/phase/AppPhase'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { appStateReducer } from './appStateReducer'

/**
 * The token is filled in because startTransition copies it into fromAccount; the cast covers
 * everything else a session would hold.
 */
const sessionOf = (token: string) => ({ account: { token } }) as SessionInfo
const session = sessionOf('acct_old')
const other = sessionOf('acct_new')

const start: AppPhase = { kind: 'awaiting_biometric', bufferedCredentials: null }
const signedIn: AppPhase = {
  kind: 'signed_in',
  session,
  postSignInRoute: 'activation',
}
/**
 * Folds from left to right, so the order of the arguments is the order of dispatch. Without
 * actions it returns the phase itself.
 */
const run = (phase: AppPhase, ...actions: AppAction[]) => actions.reduce(appStateReducer, phase)

const credentials = (isLoggedIn: boolean): AppAction => ({ type: 'CREDENTIALS_LOADED', isLoggedIn })
const failure = (error_type: string): AppAction => ({ type: 'SESSION_LOAD_FAILED', error: { error_type } })
const passed: AppAction = { type: 'BIOMETRIC_PASSED' }
const noMismatch: AppAction = { type: 'STORED_SESSION_NO_MISMATCH' }
const coldStartChecked: AppAction = { type: 'COLD_START_CHECK_COMPLETE' }
const loaded: AppAction = { type: 'SESSION_LOADED', session }
const goOn: AppAction = { type: 'STORED_SESSION_CONTINUE' }
const signOut: AppAction = { type: 'SIGN_OUT_COMPLETE' }
const detected: AppAction = { type: 'STORED_SESSION_DETECTED', email: 'ada@example.com' }

const loading = run(start, passed)
const prompt = run(loading, detected)
const failed = run(start, { type: 'BIOMETRIC_FAILED' })
const switching = run(signedIn, { type: 'SWITCH_ACCOUNT_START', targetAccount: { token: 'acct_new' } })

test.each([
  [[noMismatch, coldStartChecked, loaded]],
  [[loaded, noMismatch, coldStartChecked]],
  [[coldStartChecked, loaded, noMismatch]],
])('a launch is signed in after both checks and a session, in any order', (actions) => {
  // Two of the three arrivals must leave the gate closed. In the second row the session is
  // buffered and the stored-session check is done, but the cold-start check still holds it.
  expect(run(loading, ...actions.slice(0, 2)).kind).toBe('loading_session')
  expect(run(loading, ...actions)).toMatchObject({ kind: 'signed_in', session })
})

// In the row with the interrupted buffer, `loaded` stores a session, `detected` discards it and
// `goOn` starts again with none. The cold-start check then completes the second check, yet the
// phase stays `loading_session` because there is nothing to sign in with.
test.each<[string, AppPhase, AppAction[], object]>([
  ['a signed-out launch', start, [credentials(false), passed], { kind: 'signed_out', notice: null }],
  ['credentials that turn out to be gone', loading, [credentials(false)], { kind: 'signed_out' }],
  [
    'a retried unlock',
    failed,
    [credentials(true), { type: 'BIOMETRIC_RETRY_PASSED' }],
    { kind: 'loading_session' },
  ],
  [
    'a sign-up',
    run(start, credentials(false), passed, { type: 'SIGN_IN_COMPLETE', postSignInRoute: 'activation' }),
    [loaded],
    { kind: 'signed_in', postSignInRoute: 'activation' },
  ],
  [
    'a buffered session that a prompt interrupts',
    run(loading, loaded, detected, goOn),
    [coldStartChecked],
    { kind: 'loading_session', bufferedSession: null },
  ],
  ['a refused load', loading, [failure('unauthorized')], { kind: 'signed_out', notice: null }],
  [
    'a refused load from a stored session',
    prompt,
    [goOn, failure('unauthorized')],
    { kind: 'signed_out', notice: { kind: 'saved_session_invalid' } },
  ],
  ['the choice of another account', prompt, [signOut], { kind: 'signed_out', notice: null }],
  [
    'an unreadable stored session',
    prompt,
    [goOn, failure('validation_error')],
    { kind: 'stored_session_prompt', mode: 'error', errorKind: 'terminal' },
  ],
  [
    'a stored session that cannot be reached',
    prompt,
    [goOn, failure('network_error')],
    { mode: 'error', errorKind: 'transient' },
  ],
  [
    'a failed load that a later one mends',
    loading,
    [failure('server_error'), { type: 'SESSION_REFRESHED', session }],
    { kind: 'signed_in' },
  ],
  [
    'a switch under way',
    signedIn,
    [{ type: 'SWITCH_ACCOUNT_START', targetAccount: null }],
    { kind: 'transitioning', fromAccount: 'acct_old', animationPhase: 'switching' },
  ],
  [
    'a switch',
    switching,
    [
      { type: 'SWITCH_ACCOUNT_COMPLETE', session: other },
      { type: 'TRANSITION_ANIMATION_PHASE', phase: 'hiding' },
      { type: 'TRANSITION_ANIMATION_PHASE', phase: 'done' },
    ],
    { kind: 'signed_in', session: other, postSignInRoute: null },
  ],
  [
    'a failed switch',
    switching,
    [{ type: 'SWITCH_ACCOUNT_FAILED', error: null }],
    { kind: 'signed_in', session },
  ],
  [
    'a switch that failed late',
    switching,
    [{ type: 'SWITCH_ACCOUNT_FAILED', error: null, session: other }],
    { session: other },
  ],
])('%s', (_name, phase, actions, expected) => {
  // Fields that a row leaves out are not checked, so a row passes even if such a field changes.
  expect(run(phase, ...actions)).toMatchObject(expected)
})

// The third entry is a `bootstrap_error`, reached by a load that fails outside a stored session.
// `awaiting_biometric` is missing here because it ignores the action, as the next table shows.
test.each([failed, loading, run(loading, failure('unknown')), signedIn, switching, prompt])(
  'signing out in $kind',
  (phase) => {
    expect(run(phase, signOut).kind).toBe('signed_out')
  },
)

// Identity matters, not just equality: React skips the update when a state setter receives the
// object it already holds. In the second row, a locked-out phase ignores `BIOMETRIC_PASSED`
// because it listens for the retry action instead.
test.each<[AppPhase, AppAction]>([
  [start, signOut],
  [failed, passed],
  [loading, { type: 'SESSION_REFRESHED', session }],
  [loading, credentials(true)],
  [signedIn, loaded],
  [switching, { type: 'SESSION_REFRESHED', session }],
])('an action that does not apply returns the same phase object', (phase, action) => {
  expect(appStateReducer(phase, action)).toBe(phase)
})
