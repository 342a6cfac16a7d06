/*
 * Drives the arbiter through its public actions and checks the state, promises and outcomes that
 * result. The tests work on a mounted arbiter, mostly with a ready host. Those about unlocking
 * also bind an adapter whose policy object they change in place and whose prompt stays open until
 * they answer it. Time is simulated, so the waits of a minute and the limits of a few seconds are
 * stepped through exactly.
 */
import { reloadAppAsync } from 'expo'
import { AppLogger } from '@/observability/AppLogger'
import {
  BiometricInteractionBusyError,
  BiometricOperationCancelledError,
  BiometricPreparationError,
} from './biometricErrors'
import type { NativeSteps, UnlockAdapter, UnlockPolicyInput } from './contracts'
import { createBiometricArbiter } from './createBiometricArbiter'

// The mock must return a promise, because the gate calls `catch` on the result. Everything else in
// the module stays real.
jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn(async () => undefined) }))
// The fake clock also drives `performance.now` and `Date.now`, so the preparation budget shrinks
// in step with the timers.
jest.useFakeTimers()
const logError = jest.spyOn(AppLogger, 'error').mockImplementation()

const owner = { generation: 0, isCurrent: () => true }
const asked = { owner, purpose: 'settings' } as const
const passes = async () => ({ success: true })
/**
 * Lets pending promise callbacks and microtasks run without moving the clock forward.
 */
const settle = () => jest.advanceTimersByTimeAsync(0)

function start({ hasHost = true } = {}) {
  const arbiter = createBiometricArbiter('active')
  // Without mounting, the runner's owner check would cancel every operation.
  arbiter.mount('active')
  if (hasHost) {
    arbiter.actions.attachHost('host')
    arbiter.actions.reportHostReady('host')
  }
  return { ...arbiter, ...arbiter.actions }
}

/** Binds a fake unlock adapter whose prompt the test resolves. */
function bindLock({ bindUnlockAdapter }: ReturnType<typeof start>) {
  // `readPolicy` hands out this same object on each call, so a test changes the policy by
  // assigning to its fields.
  const policy: UnlockPolicyInput = {
    owner,
    forcedUpdateRequired: false,
    credentialStatus: 'signedIn',
    phase: 'signed_in',
    reauth: { live: false, presentation: false, phaseBlocked: false },
    biometricAuthEnabled: true,
  }
  // Does nothing until a prompt opens; each new prompt then replaces it with its own answer
  // function.
  let touch: (success: boolean) => void = () => undefined
  const finger = () =>
    new Promise<{ success: boolean }>((resolve) => {
      touch = (success) => {
        // The time is recorded before the promise resolves, so a policy read after the prompt
        // already sees the verification.
        if (success) policy.lastBiometricAuthTime = Date.now()
        resolve({ success })
      }
    })
  const adapter = {
    readPolicy: () => policy,
    verify: jest.fn<ReturnType<UnlockAdapter['verify']>, Parameters<UnlockAdapter['verify']>>(
      (_owner, steps) => steps.runProtectedRead(finger),
    ),
    onOutcome: jest.fn(),
    onAppStateChange: jest.fn(),
  }
  bindUnlockAdapter(adapter)
  return {
    ...adapter,
    policy,
    touch: async (success: boolean) => {
      touch(success)
      await settle()
    },
    outcomes: () => adapter.onOutcome.mock.calls.map(([{ kind, trigger }]) => `${trigger} ${kind}`),
  }
}

const unlock = { generation: 0, origin: 'warm', backdrop: 'content', trigger: 'automatic' } as const

beforeEach(() => jest.clearAllMocks())

test('the second of two operations in one tick is rejected', async () => {
  const { runVerification, getState } = start()
  // The call is admitted synchronously, before its first await, so the next line already finds an
  // operation in preparation.
  const first = runVerification(asked, passes)
  await expect(runVerification(asked, passes)).rejects.toThrow(BiometricInteractionBusyError)
  expect(await first).toEqual({ success: true })
  expect(getState().operation.kind).toBe('idle')
})

test('the second of two native steps in one tick is rejected', async () => {
  const { runVerification } = start()
  // `allSettled` keeps the rejected step from failing the whole operation, so both results can be
  // inspected.
  const steps = runVerification(asked, ({ runProtectedRead }) =>
    Promise.allSettled([runProtectedRead(passes), runProtectedRead(passes)]),
  )
  expect((await steps).map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
})

test('without a host an operation gives up after five seconds in the foreground', async () => {
  const { runVerification, handleAppState } = start({ hasHost: false })
  const operation = jest.fn(passes)
  const result = runVerification(asked, operation)
  // The rejection happens while the clock is being advanced, before the expectation below
  // attaches; this handler keeps it from counting as unhandled.
  result.catch(() => undefined)
  await jest.advanceTimersByTimeAsync(4000)
  handleAppState('background')
  await jest.advanceTimersByTimeAsync(60_000)
  handleAppState('active')
  // Foreground time is now 4000 + 900 = 4900 ms, just under the budget of 5000. The minute in the
  // background is not counted, and the 200 ms below cross the limit.
  await jest.advanceTimersByTimeAsync(900)
  expect(logError).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(200)
  await expect(result).rejects.toThrow(BiometricPreparationError)
  expect(operation).not.toHaveBeenCalled()
  expect(logError).toHaveBeenCalledWith('[BiometricInteraction] Preparation failed', {
    platform: 'android',
    purpose: 'settings',
    reason: 'acknowledgement_timeout',
  })
})

test('an operation waits for the foreground as long as it takes', async () => {
  const { runVerification, handleAppState } = start()
  // The host is ready here, so the budgeted wait is skipped and only the unlimited wait for
  // `active` applies.
  handleAppState('inactive')
  const operation = jest.fn(passes)
  const result = runVerification(asked, operation)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(operation).not.toHaveBeenCalled()
  handleAppState('active')
  expect(await result).toEqual({ success: true })
})

test('a host replaced within one tick leaves no gap, and the new one must report ready', async () => {
  const { attachHost, detachHost, getState } = start()
  detachHost('host')
  // Attaching cancels the removal that `detachHost` has queued, so the identity never becomes null
  // in between.
  attachHost('next')
  await settle()
  expect(getState().host).toEqual({ identity: 'next', ready: false })
  // With no replacement, the queued removal goes through once microtasks run.
  detachHost('next')
  await settle()
  expect(getState().host.identity).toBeNull()
})

test('a native step needs the app in the foreground', async () => {
  const { runVerification, handleAppState } = start()
  const step = jest.fn(passes)
  const result = runVerification(asked, async ({ runProtectedRead }) => {
    // The operation itself has already started in the foreground; it is the check at the beginning
    // of the step that throws.
    handleAppState('background')
    return runProtectedRead(step)
  })
  await expect(result).rejects.toThrow(BiometricOperationCancelledError)
  expect(step).not.toHaveBeenCalled()
})

test('a new login or an unmount cancels the running operation', async () => {
  for (const end of ['login', 'unmount']) {
    const { runVerification, invalidateGeneration, unmount, getState } = start()
    let finish: () => void = () => undefined
    const result = runVerification(asked, ({ authenticate: _unused, runProtectedWrite }: NativeSteps) =>
      runProtectedWrite(() => new Promise<void>((resolve) => (finish = resolve))),
    )
    result.catch(() => undefined)
    await settle()
    if (end === 'login') invalidateGeneration(1)
    else unmount()
    // Neither event ends the operation at once. It stays `running` until the native step settles;
    // then the check after the step throws and `finish` returns the state to idle.
    expect(getState().operation.kind).toBe('running')
    finish()
    await expect(result).rejects.toThrow(BiometricOperationCancelledError)
    expect(getState().operation.kind).toBe('idle')
  }
})

test('biometrics unlock the app, and other prompts are rejected until then', async () => {
  const arbiter = start()
  const lock = bindLock(arbiter)
  expect(arbiter.requestUnlock(unlock)).toBe(true)
  // Asking again while the unlock is pending also returns true, but starts no second prompt, as
  // the call count at the end shows.
  expect(arbiter.requestUnlock(unlock)).toBe(true)
  await settle()
  await expect(arbiter.runVerification(asked, passes)).rejects.toThrow(BiometricInteractionBusyError)
  expect(arbiter.canStartReauth()).toBe(false)
  await lock.touch(true)
  expect(lock.outcomes()).toEqual(['automatic accepted'])
  expect(arbiter.getState().unlock.kind).toBe('none')
  expect(lock.verify).toHaveBeenCalledTimes(1)
})

test('an unlock request for another login is refused', () => {
  const arbiter = start()
  bindLock(arbiter)
  // The login is now generation 1, while the request still carries 0.
  arbiter.invalidateGeneration(1)
  expect(arbiter.requestUnlock(unlock)).toBe(false)
  expect(arbiter.readAdmission()).toEqual({ operationActive: false, unlock: null })
})

test('after a failure only the user can retry', async () => {
  const arbiter = start()
  const lock = bindLock(arbiter)
  arbiter.requestUnlock(unlock)
  await settle()
  await lock.touch(false)
  // A change of eligibility does not restart a failed intent: no second outcome appears and the
  // state remains `failed`.
  arbiter.notifyUnlockEligibilityChanged()
  await settle()
  expect([lock.outcomes(), arbiter.getState().unlock.kind]).toEqual([['automatic failed'], 'failed'])

  // A retry has to name the pending intent and come from a current owner; the two calls below
  // break one condition each.
  const intent = { owner, ...arbiter.readAdmission().unlock!, generation: 0 }
  expect(await arbiter.retryUnlock({ ...intent, intentId: 'other' })).toBe(false)
  expect(await arbiter.retryUnlock({ ...intent, owner: { ...owner, isCurrent: () => false } })).toBe(false)
  // Not awaited yet, because the promise settles only after the prompt has been answered.
  const retry = arbiter.retryUnlock(intent)
  await settle()
  await lock.touch(true)
  expect(await retry).toBe(true)
  expect(lock.outcomes()).toEqual(['automatic failed', 'retry accepted'])
})

test('the app state change caused by the prompt is ignored, but real backgrounding is not', async () => {
  const arbiter = start()
  const lock = bindLock(arbiter)
  arbiter.requestUnlock(unlock)
  await settle()
  arbiter.handleAppState('inactive')
  // The change to `inactive` is itself reported to the adapter, so that call is cleared before the
  // return is checked.
  lock.onAppStateChange.mockClear()
  // The successful answer is held back while the app is still inactive, so there is no outcome
  // yet.
  await lock.touch(true)
  expect(lock.outcomes()).toEqual([])
  arbiter.handleAppState('active')
  await settle()
  expect([lock.outcomes(), lock.onAppStateChange.mock.calls]).toEqual([['automatic accepted'], []])

  // Removes the recent verification, which would otherwise settle the new request without a
  // prompt.
  delete lock.policy.lastBiometricAuthTime
  arbiter.requestUnlock(unlock)
  await settle()
  // Going to the background is not treated as an effect of the prompt, so both the departure and
  // the return are reported.
  arbiter.handleAppState('background')
  arbiter.handleAppState('active')
  expect(lock.onAppStateChange).toHaveBeenCalledTimes(2)
  await lock.touch(true)
  // The second outcome is `cleared`: the policy was evaluated again and found a recent verification.
  expect(lock.outcomes()).toEqual(['automatic accepted', 'automatic cleared'])
})

test('a prompt that Android drops without an answer reloads the app, but not one that answers after the return', async () => {
  jest.spyOn(AppLogger, 'warn').mockImplementation()
  const arbiter = start()
  const lock = bindLock(arbiter)
  const leaveFor = async (ms: number) => {
    arbiter.handleAppState('background')
    await jest.advanceTimersByTimeAsync(ms)
    arbiter.handleAppState('active')
  }
  arbiter.requestUnlock(unlock)
  await settle()
  // A device's PIN is entered in an activity of its own, for as long as the user likes.
  await leaveFor(60_000)
  // The answer comes 1900 ms after the return, within the 2000 ms allowed. When the timer fires,
  // this step is no longer the active one and nothing is reloaded.
  await jest.advanceTimersByTimeAsync(1900)
  await lock.touch(false)
  await jest.advanceTimersByTimeAsync(60_000)

  const intent = { owner, ...arbiter.readAdmission().unlock!, generation: 0 }
  void arbiter.retryUnlock(intent)
  // A prompt may stay open this long without consequence, since the timer starts only on a return
  // from the background.
  await jest.advanceTimersByTimeAsync(60_000)
  await leaveFor(0)
  await jest.advanceTimersByTimeAsync(1900)
  // Leaving again 1900 ms after the first return clears the timer, and the next return starts a
  // full 2000 ms. The reload therefore comes between 1900 and 2100 ms after the last return.
  await leaveFor(60_000)
  await jest.advanceTimersByTimeAsync(1900)
  expect(reloadAppAsync).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(200)
  expect(reloadAppAsync).toHaveBeenCalledTimes(1)
})

test('an unlock that is no longer needed while it prepares ends without a prompt', async () => {
  // Without a host the operation stays in preparation, which leaves time to change the policy
  // before any prompt.
  const arbiter = start({ hasHost: false })
  const lock = bindLock(arbiter)
  arbiter.requestUnlock(unlock)
  lock.policy.credentialStatus = 'signedOut'
  arbiter.notifyUnlockEligibilityChanged()
  await settle()
  expect(lock.outcomes()).toEqual(['automatic cleared'])
  expect([arbiter.getState().operation.kind, lock.verify.mock.calls]).toEqual(['idle', []])
})

test('an unlock is deferred during a reauthentication, whose password can satisfy it', async () => {
  const arbiter = start()
  const lock = bindLock(arbiter)
  lock.policy.reauth = { live: true, presentation: true, phaseBlocked: false }
  arbiter.requestUnlock(unlock)
  expect(arbiter.getState().unlock.kind).toBe('deferred')
  const intent = { owner, generation: 0, intentId: arbiter.readAdmission().unlock!.intentId }
  lock.policy.reauth = { live: false, presentation: true, phaseBlocked: false }
  // The reauthentication is over, but no verification time has been recorded, so the intent stays
  // pending.
  expect(arbiter.reconcileSatisfiedWarmUnlock(intent)).toBe(false)
  lock.policy.lastBiometricAuthTime = Date.now()
  expect(arbiter.reconcileSatisfiedWarmUnlock(intent)).toBe(true)
  expect(lock.outcomes()).toEqual(['automatic cleared'])
})

test('a policy change during a prompt is evaluated after it', async () => {
  const arbiter = start()
  const lock = bindLock(arbiter)
  arbiter.requestUnlock(unlock)
  await settle()
  // The reauthentication begins while the prompt is open, so even a successful touch leaves the
  // intent waiting instead of accepted.
  lock.policy.reauth = { live: true, presentation: false, phaseBlocked: false }
  await lock.touch(true)
  expect(arbiter.getState().unlock.kind).toBe('waiting')
  arbiter.notifyUnlockEligibilityChanged()
  expect(arbiter.getState().unlock.kind).toBe('deferred')
  lock.policy.reauth = { live: false, presentation: false, phaseBlocked: false }
  arbiter.notifyUnlockEligibilityChanged()
  // The touch recorded a verification time, so the intent can end without another prompt once the
  // reauthentication is over.
  expect(lock.outcomes()).toEqual(['automatic cleared'])
})
