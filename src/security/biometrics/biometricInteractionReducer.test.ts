/*
 * Replays short lists of actions through the reducer, starting from an idle state with the app
 * active, and checks where they lead. The operation and the unlock intent are separate parts of
 * that state: after(ask, admit, start) has intent 'i' waiting while operation 'r' runs. The tests
 * cover actions that must be ignored, the way both parts move together, and what the derived
 * selectors then block.
 */
import { type BiometricInteractionAction, biometricInteractionReducer } from './biometricInteractionReducer'
import {
  biometricBlocksInput,
  biometricBlocksNewReauth,
  biometricCanInteract,
  type BiometricInteractionState,
  createBiometricInteractionState,
  type InteractionRequest,
} from './BiometricInteractionState'

const request: InteractionRequest = { id: 'r', generation: 1, purpose: 'app-unlock' }
const metadata = {
  intentId: 'i',
  generation: 1,
  origin: 'warm',
  backdrop: 'content',
  trigger: 'automatic',
} as const

const admit: BiometricInteractionAction = { type: 'admit', request }
const start: BiometricInteractionAction = { type: 'start', requestId: 'r' }
const ask: BiometricInteractionAction = { type: 'request-unlock', metadata }
const defer: BiometricInteractionAction = { type: 'defer-unlock' }
/**
 * The initial state has generation 0, so this first brings it level with the request and the
 * intent, which both carry 1. Only then does nextLogin make them stale.
 */
const login: BiometricInteractionAction = { type: 'invalidate', generation: 1 }
const nextLogin: BiometricInteractionAction = { type: 'invalidate', generation: 2 }
const leave: BiometricInteractionAction = { type: 'app-state', appState: 'background' }
/**
 * The two ids vary separately, so a case can end the right operation with a verdict on the wrong
 * intent, or the reverse.
 */
const finish = (
  kind: 'accepted' | 'waiting' | 'failed',
  intentId = 'i',
  requestId = 'r',
): BiometricInteractionAction => ({
  type: 'finish',
  requestId,
  unlockOutcome: { kind, intentId, generation: 1, reason: 'verification' },
})

const after = (...actions: BiometricInteractionAction[]) =>
  actions.reduce(biometricInteractionReducer, createBiometricInteractionState('active'))

// Ids and generation must both match. The late finish carries a valid verdict on 'i' but names
// operation 'other' while 'r' runs, so it is dropped. The clearing names the right intent 'i' but
// generation 2 instead of 1.
test.each<[string, BiometricInteractionAction[], BiometricInteractionAction]>([
  ['a second operation', [admit], { ...admit, request: { ...request, id: 'other' } }],
  ['the start of another operation', [admit], { type: 'start', requestId: 'other' }],
  ['the end of another operation', [admit, start], { type: 'retire', requestId: 'other' }],
  ['a late finish', [admit, start, ask], finish('accepted', 'i', 'other')],
  ['a second request to unlock', [ask], { ...ask, metadata: { ...metadata, intentId: 'other' } }],
  ['a retry of what has not failed', [ask], { type: 'retry-unlock' }],
  ['clearing another intent', [ask], { type: 'clear-unlock', intentId: 'i', generation: 2 }],
  [
    'a host that was replaced',
    [{ type: 'host-attached', identity: 'b' }],
    { type: 'host-ready', identity: 'a' },
  ],
])('%s changes nothing', (_name, before, action) => {
  const state = after(...before)
  // Compares by reference: an ignored action has to return the very same object, not an equal
  // copy.
  expect(biometricInteractionReducer(state, action)).toBe(state)
})

type Unlock = Partial<Extract<BiometricInteractionState['unlock'], { kind: 'failed' }>> | { kind: string }

// A finish is accepted from 'preparing' too, which is why some cases leave out start. A new login
// treats the two stages differently: a preparing operation goes straight to idle, while a running
// one stays until its prompt ends, though its intent is gone at once.
test.each<[string, BiometricInteractionAction[], string, Unlock]>([
  ['an accepted check unlocks', [ask, admit, start, finish('accepted')], 'idle', { kind: 'none' }],
  [
    'a failed check leads to the recovery',
    [ask, defer, admit, start, finish('failed')],
    'idle',
    { kind: 'failed', backdrop: 'recovery', reason: 'verification' },
  ],
  ['an undecided check waits again', [ask, defer, admit, finish('waiting')], 'idle', { kind: 'waiting' }],
  [
    'a verdict on another intent ends only the operation',
    [ask, admit, finish('accepted', 'x')],
    'idle',
    ask.metadata,
  ],
  ['another login drops what prepares', [login, ask, admit, nextLogin], 'idle', { kind: 'none' }],
  [
    'another login lets a running prompt end',
    [login, ask, admit, start, nextLogin],
    'running',
    { kind: 'none' },
  ],
  ['the same login keeps both', [login, ask, admit, login], 'preparing', { kind: 'waiting' }],
])('%s', (_name, actions, operation, unlock) => {
  const state = after(...actions)
  expect(state.operation.kind).toBe(operation)
  expect(state.unlock).toMatchObject(unlock)
})

test('a retry keeps the intent and forgets why it failed', () => {
  const state = after(ask, admit, finish('failed'), { type: 'retry-unlock' })
  // The failure had already changed the backdrop from 'content' to 'recovery', and the retry keeps
  // that. toEqual would also catch a reason left over from the failure.
  expect(state.unlock).toEqual({ ...metadata, kind: 'waiting', backdrop: 'recovery', trigger: 'retry' })
})

test('going to the background is recorded only during an operation', () => {
  expect(after(leave).backgroundOccurredDuringOperation).toBe(false)
  expect(after(admit, leave).backgroundOccurredDuringOperation).toBe(true)
  // The end of the operation resets the flag, so the next one does not inherit it.
  expect(after(admit, leave, finish('accepted')).backgroundOccurredDuringOperation).toBe(false)
})

// The columns are: blocks input, blocks new reauthentication, can interact. The third is the
// opposite of the second. Only the deferred intent separates the first two: the user may go on
// using the app, but no other check may begin. In the last row the outdated prompt still blocks
// everything because it is still running.
test.each([
  ['nothing', [], [false, false, true]],
  ['an operation', [admit], [true, true, false]],
  ['a waiting intent', [ask], [true, true, false]],
  ['a deferred intent', [ask, defer], [false, true, false]],
  ['a failed intent', [ask, admit, finish('failed')], [true, true, false]],
  ['a prompt of the last login', [login, admit, start, nextLogin], [true, true, false]],
])('what %s blocks', (_name, actions: BiometricInteractionAction[], expected) => {
  const state = after(...actions)
  expect(
    [biometricBlocksInput, biometricBlocksNewReauth, biometricCanInteract].map((ask) => ask(state)),
  ).toEqual(expected)
})
