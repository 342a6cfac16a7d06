/*
 * Tests the app lock hook with preferences, secure storage and the identity check mocked. The fake
 * interaction context records unlock requests and keeps the adapter that the hook binds, so a test
 * can play the arbiter: it starts the hook, then feeds the adapter outcomes or app state changes.
 * What the hook decides shows in `onResult`, `requestUnlock` and `signOut`, which the tests share
 * and which are cleared before each one.
 */
import { act, renderHook } from '@testing-library/react-native'
import { type Context, type ReactNode, use } from 'react'
import { BiometricInteractionContext } from '@/security/biometrics/BiometricInteractionContext'
import type { NativeSteps, UnlockAdapter, UnlockOutcome } from '@/security/biometrics/contracts'
import { initDevicePreferences } from '@/security/reauth/initDevicePreferences'
import { verifyLocalIdentity } from '@/security/reauth/verifyLocalIdentity'
import { useStoredSessionSignedOutNotice } from '@/session/signIn/setStoredSessionSignedOutNotice'
import { AuthActionsContext } from '@/session/records/sessionContexts'
import type { UnlockStatus } from './createUnlockAdapter'
import { useBiometricAuth } from './useBiometricAuth'

jest.mock('@/analytics/trackAnalyticsEvent')
jest.mock('@/platform/secureStore')
jest.mock('@/security/reauth/initDevicePreferences')
jest.mock('@/security/reauth/verifyLocalIdentity')

/**
 * Renders a throwaway hook to get a context's default value, so the fakes below replace only the
 * functions the tests need.
 */
const readDefault = <Value,>(context: Context<Value>) => renderHook(() => use(context)).result.current

let adapter: UnlockAdapter | null = null
const requestUnlock = jest.fn((_request: unknown) => true)
const signOut = jest.fn(async () => undefined)
const onResult = jest.fn()
const { snapshot, actions } = readDefault(BiometricInteractionContext)
const interaction = {
  snapshot,
  actions: {
    ...actions,
    requestUnlock,
    // The hook binds its adapter once it has initialized and null when it unmounts, so this
    // variable follows what the arbiter would hold.
    bindUnlockAdapter: (next: UnlockAdapter | null) => void (adapter = next),
  },
}
const auth = { ...readDefault(AuthActionsContext), signOut }

const wrapper = ({ children }: { children: ReactNode }) => (
  <BiometricInteractionContext value={interaction}>
    <AuthActionsContext value={auth}>{children}</AuthActionsContext>
  </BiometricInteractionContext>
)

const launch: UnlockStatus = { credentialStatus: 'signedIn', phase: 'awaiting_biometric' }

function lockIs(biometricAuthEnabled: boolean, lastBiometricAuthTime?: number) {
  const preferences = { appearance: 'auto', biometricAuthEnabled, lastBiometricAuthTime } as const
  jest.mocked(initDevicePreferences).mockResolvedValue(preferences)
}

async function start(status = launch) {
  const hook = renderHook((current: UnlockStatus) => useBiometricAuth(current, onResult), {
    wrapper,
    initialProps: status,
  })
  // Initialization passes through several promises. A short real wait inside `act` lets them
  // settle before the test looks at the result.
  await act(async () => new Promise((resolve) => setTimeout(resolve, 20)))
  return hook
}

/**
 * Plays the arbiter reporting an outcome, by default that of the automatic unlock at launch. It
 * does nothing while no adapter is bound.
 */
const tell = (outcome: Partial<UnlockOutcome>) =>
  adapter?.onOutcome({
    origin: 'cold',
    trigger: 'automatic',
    intentId: '1',
    generation: 0,
    ...outcome,
  } as UnlockOutcome)

beforeEach(() => {
  jest.clearAllMocks()
  // Clearing drops recorded calls but keeps implementations, so a return value set by one test
  // would otherwise carry over to the next.
  requestUnlock.mockReturnValue(true)
})

// `mustPerformBiometricAuth` is not mocked: a check 30 seconds ago still counts and one 61 seconds
// ago does not. The times are computed when the table is built, before the tests run, so the first
// case needs its slack.
test.each([
  ['lock off', false, undefined, launch, true],
  ['lock on', true, undefined, launch, false],
  ['lock on, passed a moment ago', true, Date.now() - 30_000, launch, true],
  ['lock on, passed long ago', true, Date.now() - 61_000, launch, false],
  ['signed out', true, undefined, { ...launch, credentialStatus: 'signedOut' } as const, true],
])('%s: unlocks at once: %#', async (_name, isOn, lastTime, status, isLetIn) => {
  lockIs(isOn, lastTime)
  await start(status)
  // A case ends in one of two ways: passed without a request, or one request and no report until
  // its outcome arrives.
  expect(onResult.mock.calls).toEqual(isLetIn ? [['initial-passed']] : [])
  expect(requestUnlock).toHaveBeenCalledTimes(isLetIn ? 0 : 1)
})

test('each launch outcome is reported once, and failed retries and warm unlocks never', async () => {
  lockIs(true)
  await start()
  tell({ kind: 'failed' })
  tell({ kind: 'failed', trigger: 'retry' })
  tell({ kind: 'accepted', origin: 'warm' })
  tell({ kind: 'accepted', trigger: 'retry' })
  expect(onResult.mock.calls).toEqual([['initial-failed'], ['retry-passed']])
})

test('a failed initialization is reported, and a retry restarts it and requests an unlock', async () => {
  // Only the first load fails; `lockIs` below gives the later ones their preferences.
  jest.mocked(initDevicePreferences).mockRejectedValueOnce(new Error('storage'))
  const { result, rerender } = await start()
  expect(onResult.mock.calls).toEqual([['initial-failed']])

  lockIs(true)
  // The new phase reruns the initialization effect, but that effect requests an unlock only in
  // `awaiting_biometric`. The request expected below therefore comes from the retry.
  rerender({ ...launch, phase: 'biometric_failed' })
  await act(async () => expect(await result.current.retryAppUnlock()).toBe(true))
  expect(requestUnlock).toHaveBeenCalledWith(expect.objectContaining({ origin: 'cold', trigger: 'retry' }))
  // The retry resolved to true because its request was taken. Success is reported only when the
  // outcome arrives, and `cleared` counts as passed just like `accepted`.
  expect(onResult).toHaveBeenCalledTimes(1)
  tell({ kind: 'cleared', trigger: 'retry' })
  expect(onResult).toHaveBeenLastCalledWith('retry-passed')
})

test('an unlock is requested when the app goes to the background and when it returns', async () => {
  lockIs(true)
  await start({ ...launch, phase: 'signed_in' })
  const change = { operationActive: false, nativeStepActive: false }
  adapter?.onAppStateChange?.({ ...change, previous: 'active', next: 'inactive' })
  expect(requestUnlock).not.toHaveBeenCalled()
  adapter?.onAppStateChange?.({ ...change, previous: 'inactive', next: 'background' })
  adapter?.onAppStateChange?.({ ...change, previous: 'background', next: 'active' })
  // Becoming `inactive` requests nothing. The arrival in the background and the return each
  // request once, which makes two.
  expect(requestUnlock).toHaveBeenCalledTimes(2)
  expect(requestUnlock).toHaveBeenCalledWith(expect.objectContaining({ origin: 'warm', backdrop: 'content' }))
})

test('changed biometrics sign the user out once, with a notice for the landing screen', async () => {
  lockIs(true)
  await start()
  jest.mocked(verifyLocalIdentity).mockResolvedValue({ success: false, reason: 'enrollment_changed' })
  const owner = { generation: 0, isCurrent: () => true }
  // Two verifications overlap and both learn of the change, yet only one of them may sign the user
  // out.
  await act(() => Promise.all([1, 2].map(async () => adapter?.verify(owner, {} as NativeSteps))))
  expect(signOut).toHaveBeenCalledTimes(1)
  const { result } = renderHook(useStoredSessionSignedOutNotice)
  expect(result.current.kind).toBe('biometric_enrollment_changed')
})
