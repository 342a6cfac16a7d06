/*
 * Tests the flow without React. The open helper builds it on a plain mutable state object and one
 * shared list of events, so a test can check both the final state and the order of side effects.
 * Requests, preferences and the biometric prompt are mocked, while saving and deleting the
 * password runs the real code on a mocked store. Each test starts with an empty saved password and
 * an authentication that succeeds.
 */
import { secureStore } from '@/platform/secureStore'
import { getDevicePreferences } from '@/storage/devicePreferences'
import { SecureStorageKeys } from '@/storage/keyNames'
import {
  BiometricInteractionBusyError,
  BiometricOperationCancelledError,
} from '../biometrics/biometricErrors'
import type { NativeSteps } from '../biometrics/contracts'
import { authenticate, type AuthenticationResult } from './authenticate'
import { attemptBiometricLogin, savePasswordForBiometric } from './biometricReauth'
import { setBiometricAuthEnabled, setReauthBiometricAuthEnabled } from './biometricPreferences'
import { sendAuthenticationSMS, SmsRefusedError } from './sendAuthenticationSMS'
import { SessionReauthFlow, type SessionReauthNeeds } from './SessionReauthFlow'
import type { ReauthState, ReauthStateActions } from './useReauthState'

jest.mock('@/platform/secureStore')
jest.mock('./authenticate')
// Only the request is replaced. The error class stays real, so the flow can recognise a refusal
// thrown by the mock.
jest.mock('./sendAuthenticationSMS', () => ({
  ...jest.requireActual('./sendAuthenticationSMS'),
  sendAuthenticationSMS: jest.fn(),
}))
jest.mock('./biometricPreferences')
// Only the prompt is replaced: tests read back from the store what the real save and delete
// functions did.
jest.mock('./biometricReauth', () => ({
  ...jest.requireActual('./biometricReauth'),
  attemptBiometricLogin: jest.fn(),
}))

/**
 * Its content is never used. Tests check that this same object, handed out by runVerification,
 * reaches the preference setters.
 */
const steps = {} as NativeSteps
const getSaved = () => secureStore.getItem(SecureStorageKeys.reauthPassword)
const refusal = (errorType: string, more = {}): AuthenticationResult => ({
  success: false,
  errorType,
  ...more,
})

/**
 * Builds a flow with its fake surroundings. The switch starts as the stored preference says, but
 * the given state is applied last: a preference of true with tempEnableBiometricAuth false stands
 * for a user who has just turned it off.
 */
function open({ wasBiometricOn = false, state: initial = {} as Partial<ReauthState> } = {}) {
  const events: string[] = []
  // Makes a function that records the name when it is called, then returns the fixed result. Its
  // arguments are ignored.
  const note =
    <Args extends unknown[], Result>(name: string, result: Result) =>
    (..._args: Args) => {
      events.push(name)
      return result
    }
  const state = { step: 'password', password: 'typed', tempEnableBiometricAuth: wasBiometricOn, ...initial }
  const set = (field: string) => (value: unknown) => void Object.assign(state, { [field]: value })
  const form = new Proxy(
    {},
    {
      // Turns any setter name into the field it writes: setPassword loses "set", its P becomes
      // lower case, and the value lands in state.password. Only clearBiometricState does not fit
      // this pattern and is handled apart.
      get: (_target, name: string) =>
        name === 'clearBiometricState'
          ? () => Object.assign(state, { biometricPassword: null })
          : set(name.charAt(3).toLowerCase() + name.slice(4)),
    },
  ) as ReauthStateActions
  // Read again on each call of isLatestFlow, so leave can change the answer in the middle of a
  // running submit.
  let isLatest = true
  let endFlow: () => void = () => undefined
  // Stays pending until a test calls endFlow, which stands for the flow being ended from outside.
  // A promise runs its executor at once, so endFlow is already the real one when open returns it.
  const ended = new Promise<{ success: boolean }>((resolve) => (endFlow = () => resolve({ success: false })))
  const needs: SessionReauthNeeds = {
    email: 'a@b.c',
    testMode: false,
    fetch: jest.fn(),
    analytics: { track: async (name) => note(name, true)() },
    mutations: {} as SessionReauthNeeds['mutations'],
    reauth: {
      isFlowCurrent: () => true,
      isLatestFlow: () => isLatest,
      waitForReauth: () => ended,
      completeReauth: (success) => note(`complete ${success}`, undefined)(),
    },
    arbiter: {
      // Grants the biometric interaction at once. Tests of a busy or cancelled one replace this
      // method on the object the flow already holds.
      runVerification: (_request, operation) => operation(steps),
      readAdmission: note('read unlock', {
        operationActive: false,
        unlock: { intentId: 'i', generation: 1 },
      }),
      reconcileSatisfiedWarmUnlock: note('reconcile', true),
    },
    state: state as ReauthState,
    form,
    // Records clear and focus among the other events. The tests that list all events thus also
    // show that the field was left alone.
    codeField: () => ({
      clear: note('clear', undefined),
      focus: note('focus', undefined),
      setValue: jest.fn(),
    }),
    // Echoes the error type, so the expected texts show which error was chosen without depending
    // on translations.
    getErrorText: (errorType) => `text of ${errorType}`,
    getText: (name) => name,
    // Fails every time, so each test of a success also proves that a failed refetch does not stop
    // what follows it.
    refetch: async () => {
      events.push('refetch')
      throw new Error('offline')
    },
    dismiss: note('dismiss', undefined),
  }
  const opened = {
    flowId: 1,
    login: { generation: 1, isCurrent: () => true },
    scaResource: 'sca',
    wasBiometricOn,
  }
  const flow = new SessionReauthFlow(opened, needs)
  return { flow, needs, state: state as ReauthState, events, endFlow, leave: () => void (isLatest = false) }
}

beforeEach(async () => {
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(console, 'error').mockImplementation()
  // The stored password outlives a test, and clearing the mocks forgets their calls only.
  await secureStore.deleteItem(SecureStorageKeys.reauthPassword)
  // Set again each time, because clearing the mocks keeps an implementation that an earlier test
  // gave them.
  jest.mocked(authenticate).mockResolvedValue({ success: true, freshVerification: true })
  jest.mocked(setBiometricAuthEnabled).mockResolvedValue(true)
})

test('a success completes the flow, then clears the pending unlock, even if the refetch fails', async () => {
  const { flow, events } = open({ state: { tempEnableBiometricAuth: true } })
  // Two submits at once stand for a double tap. The second must be ignored, hence the single
  // request expected at the end.
  await Promise.all([flow.submitForm(), flow.submitForm()])
  // The order is the point: the pending unlock is read before the flow completes and reconciled
  // after it, and the screen is dismissed last.
  expect(events).toEqual([
    'reauth_password_submitted',
    'read unlock',
    'complete true',
    'reconcile',
    'refetch',
    'reauth_success',
    'dismiss',
  ])
  expect(getDevicePreferences().lastBiometricAuthTime).toBeGreaterThan(0)
  expect(await getSaved()).toBe('typed')
  expect(setReauthBiometricAuthEnabled).toHaveBeenCalledWith(true, flow.isCurrent, steps)
  expect(authenticate).toHaveBeenCalledTimes(1)
})

test('the password is not kept if biometrics cannot be enabled or the user leaves first', async () => {
  const { flow, needs, events } = open({ state: { tempEnableBiometricAuth: true } })
  // Enabling biometrics fails because another interaction is running. The session is renewed all
  // the same, so the flow still ends in a dismissal, only without a saved password.
  needs.arbiter.runVerification = () => Promise.reject(new BiometricInteractionBusyError())
  await flow.submitForm()
  expect([await getSaved(), events.at(-1)]).toEqual([null, 'dismiss'])

  const left = open({ state: { tempEnableBiometricAuth: true } })
  // The user leaves while the biometric prompt is open, so the answer reaches a flow that is no
  // longer the latest.
  left.needs.arbiter.runVerification = async () => {
    left.leave()
    throw new BiometricOperationCancelledError()
  }
  await left.flow.submitForm()
  expect(await getSaved()).toBeNull()
})

test('turning the switch off forgets the password and both kinds of biometrics', async () => {
  // Saved with the real function, so that there is something to delete.
  await savePasswordForBiometric('older')
  const { flow } = open({ wasBiometricOn: true, state: { tempEnableBiometricAuth: false } })
  await flow.submitForm()
  expect(await getSaved()).toBeNull()
  expect(setReauthBiometricAuthEnabled).toHaveBeenCalledWith(false, flow.isCurrent, steps)
  expect(setBiometricAuthEnabled).toHaveBeenCalledWith(false, flow.isCurrent, steps)
})

test('a saved password is submitted after biometric verification, and stays saved', async () => {
  await savePasswordForBiometric('saved')
  const { flow, events } = open({ wasBiometricOn: true })
  jest.mocked(attemptBiometricLogin).mockResolvedValue({ success: true, password: 'saved' })
  jest.mocked(authenticate).mockResolvedValue({ success: true, freshVerification: false })
  // Called twice at once, as a repeated effect would do. One prompt result must lead to one
  // request.
  await Promise.all([flow.tryBiometrics(), flow.tryBiometrics()])
  // The state also holds the password "typed", so this proves that the saved one was sent.
  expect(jest.mocked(authenticate).mock.calls.map(([, { password }]) => password)).toEqual(['saved'])
  // Nothing was typed, so there is no event for a submitted password. The two unlock events of the
  // first test are absent as well: this authentication is reported as not fresh.
  expect(events).toEqual(['complete true', 'refetch', 'reauth_success', 'dismiss'])
  expect(await getSaved()).toBe('saved')
})

test('an outdated saved password is deleted, and the field is shown again', async () => {
  await savePasswordForBiometric('saved')
  const { flow, state } = open({ wasBiometricOn: true })
  jest.mocked(attemptBiometricLogin).mockResolvedValue({ success: true, password: 'saved' })
  jest.mocked(authenticate).mockResolvedValue(refusal('login_failure'))
  await flow.tryBiometrics()
  // Clearing the password in the state matters as much as deleting the stored one: while the
  // switch is on, the form hides the field as long as a biometric password is there.
  expect([await getSaved(), state.biometricPassword, state.error]).toEqual([
    null,
    null,
    'text of login_failure',
  ])
})

test('an enrollment change falls back to the password', async () => {
  const { flow, state, events } = open({ wasBiometricOn: true })
  jest.mocked(attemptBiometricLogin).mockResolvedValue({ success: false, reason: 'enrollment_changed' })
  await flow.tryBiometrics()
  // Turning the switch off brings the password field back, and loading must end or the button
  // would stay disabled.
  expect([state.error, state.tempEnableBiometricAuth, state.loading]).toEqual([
    'biometricEnrollmentChanged',
    false,
    false,
  ])
  expect(events).toEqual(['biometric_enrollment_changed'])
})

// Each row pairs a refusal with the fields it must leave behind; other fields are not compared. An
// SMS that could not be sent still leads to the code step, now with an error, so the user can
// resend from there.
test.each<[AuthenticationResult, Partial<ReauthState>]>([
  [refusal('need_otp', { twoFAType: 'sms' }), { step: 'otp', error: null }],
  [
    refusal('need_otp', { twoFAType: 'sms', smsErrorType: 'rate_limit' }),
    { step: 'otp', error: 'text of rate_limit' },
  ],
  [refusal('need_otp', { twoFAType: 'webauthn' }), { step: 'otp', successMessage: 'enterWebAuthn' }],
  [refusal('bad_otp'), { verificationCode: '', error: 'text of bad_otp' }],
  [refusal('rate_limit'), { error: 'text of rate_limit', loading: false }],
])('%j leaves the form usable', async (result, expected) => {
  jest.mocked(authenticate).mockResolvedValueOnce(result)
  // The code is filled in so that the bad_otp row has something to clear.
  const { flow, state } = open({ state: { verificationCode: '123' } })
  await flow.submitForm()
  expect(state).toMatchObject(expected)
  // The refusal was given once only, so this submit succeeds. It would never reach authenticate if
  // the first one had left the flow busy.
  await flow.submitForm()
  expect(authenticate).toHaveBeenCalledTimes(2)
})

test('a network failure shows an error, unless the flow has ended', async () => {
  // A rejection carries no error type, so the user gets the text for an unknown error.
  jest.mocked(authenticate).mockRejectedValueOnce(new Error('offline'))
  const { flow, state } = open()
  await flow.submitForm()
  expect(state.error).toBe('text of unknown')

  const gone = open()
  // Taken from inside the request, to check afterwards that ending the flow aborted it.
  let signal: AbortSignal | undefined
  jest.mocked(authenticate).mockImplementationOnce(async (_fetch, input) => {
    signal = input.signal
    gone.endFlow()
    // Lets the callbacks waiting on the ended flow run before the answer arrives. The success that
    // follows must then be dropped: no completion, refetch or dismissal is recorded.
    await new Promise((resolve) => setImmediate(resolve))
    return { success: true, freshVerification: true }
  })
  await gone.flow.submitForm()
  expect([signal?.aborted, gone.events]).toEqual([true, ['reauth_password_submitted']])
})

test('a resend uses the current password, and shows the notice only if the code was sent', async () => {
  // Must come before the resend, which starts the timer that removes the notice.
  jest.useFakeTimers()
  const { flow, state } = open({ state: { tempEnableBiometricAuth: true, biometricPassword: 'saved' } })
  await flow.resendCode()
  // The state also holds "typed", but with the switch on the biometric password goes first.
  expect(jest.mocked(sendAuthenticationSMS).mock.calls[0]?.[0].password).toBe('saved')
  expect(state.successMessage).toBe('smsSent')
  // The notice disappears after three seconds at the latest.
  jest.advanceTimersByTime(3000)
  expect(state.successMessage).toBeNull()
  jest.useRealTimers()

  // The refusal carries its own type, so the error names the rate limit instead of the unknown
  // error.
  jest.mocked(sendAuthenticationSMS).mockRejectedValueOnce(new SmsRefusedError('rate_limit'))
  await flow.resendCode()
  expect([state.successMessage, state.error]).toEqual([null, 'text of rate_limit'])
})
