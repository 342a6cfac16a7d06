/*
 * Tests the unlock policy as a table. Each row changes a baseline that is signed in, calm and
 * without a recorded verification, and may replace the warm intent or the active app state. Rows
 * that change several things at once show which rule wins.
 */
import type { UnlockIntent } from './BiometricInteractionState'
import type { UnlockPolicyInput } from './contracts'
import { evaluateUnlockPolicy, type UnlockDecision } from './evaluateUnlockPolicy'

/**
 * A fixed clock makes the 60-second limit exact: a verification at 940,000 still clears, one at
 * 939,999 needs a challenge.
 */
const now = 1_000_000
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now))

const calm = { live: false, presentation: false, phaseBlocked: false }
const policy: UnlockPolicyInput = {
  owner: { generation: 1, isCurrent: () => true },
  forcedUpdateRequired: false,
  credentialStatus: 'signedIn',
  phase: 'signed_in',
  reauth: calm,
  biometricAuthEnabled: true,
}
const warm: UnlockIntent = {
  kind: 'waiting',
  intentId: 'i',
  generation: 1,
  origin: 'warm',
  backdrop: 'content',
  trigger: 'automatic',
}
const cold: UnlockIntent = { ...warm, origin: 'cold', backdrop: 'startup' }

type Case = [UnlockDecision, Partial<UnlockPolicyInput>, UnlockIntent?, string?]

// Two rows pin the order: a required update defers even when signed out, but an owner of
// generation 2 waits despite the update, because the generation is compared first. A time 60,001
// ms in the future does not count as recent.
test.each<Case>([
  ['challenge', {}],
  ['challenge', { lastBiometricAuthTime: 0 }],
  ['challenge', { lastBiometricAuthTime: now - 60_001 }],
  ['clear', { lastBiometricAuthTime: now - 60_000 }],
  ['challenge', { lastBiometricAuthTime: now + 60_001 }],
  ['clear', { biometricAuthEnabled: false }],
  ['wait', { biometricAuthEnabled: undefined }],
  ['wait', {}, warm, 'inactive'],
  ['wait', { reauth: { ...calm, phaseBlocked: true } }],
  ['challenge', { reauth: { ...calm, phaseBlocked: true }, phase: 'awaiting_biometric' }, cold],
  ['defer', { reauth: { ...calm, live: true } }, warm, 'background'],
  ['defer', { reauth: { ...calm, presentation: true } }],
  ['defer', { phase: 'loading_session' }],
  ['defer', { phase: 'biometric_failed' }, cold],
  ['challenge', { phase: 'biometric_failed' }, { ...cold, trigger: 'retry' }],
  ['clear', { credentialStatus: 'signedOut', phase: 'signed_out' }],
  ['wait', { credentialStatus: 'loading' }],
  ['defer', { credentialStatus: 'signedOut', forcedUpdateRequired: true }],
  ['wait', { forcedUpdateRequired: true, owner: { generation: 2, isCurrent: () => true } }],
  ['wait', {}, { ...warm, kind: 'failed', reason: 'verification' }],
])('%s for %j', (expected, changes, unlock = warm, appState = 'active') => {
  // The merge is shallow, so a row that changes `reauth` has to spread `calm` itself.
  const adapter = { readPolicy: () => ({ ...policy, ...changes }) }
  expect(evaluateUnlockPolicy(unlock, adapter, { appState })).toBe(expected)
})
