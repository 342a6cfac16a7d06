import { mustPerformBiometricAuth } from '../reauth/biometricRules'
import type { BiometricInteractionState, UnlockIntent } from './BiometricInteractionState'
import type { UnlockAdapter, UnlockPolicyInput } from './contracts'

/** Wait for a change, defer the intent, unlock without a prompt (`clear`), or show the prompt (`challenge`). */
export type UnlockDecision = 'wait' | 'defer' | 'clear' | 'challenge'

/** Order matters: the first rule that applies decides. */
export function evaluateUnlockPolicy(
  unlock: BiometricInteractionState['unlock'],
  adapter: Pick<UnlockAdapter, 'readPolicy'>,
  { appState }: Pick<BiometricInteractionState, 'appState'>,
): UnlockDecision {
  if (unlock.kind === 'none' || unlock.kind === 'failed') return 'wait'
  const policy = adapter.readPolicy()
  const { credentialStatus, reauth, biometricAuthEnabled } = policy

  if (policy.owner.generation !== unlock.generation) return 'wait'
  if (policy.forcedUpdateRequired) return 'defer'
  if (credentialStatus === 'loading') return 'wait'
  if (credentialStatus === 'signedOut') return 'clear'
  if (!isPhaseEligible(unlock, policy.phase)) return 'defer'
  if (reauth.live || reauth.presentation) return 'defer'
  if (unlock.origin === 'warm' && reauth.phaseBlocked) return 'wait'
  if (appState !== 'active') return 'wait'
  // The preference has not loaded yet, so the app stays locked.
  if (biometricAuthEnabled === undefined) return 'wait'
  if (!biometricAuthEnabled) return 'clear'
  return mustPerformBiometricAuth(policy.lastBiometricAuthTime) ? 'challenge' : 'clear'
}

function isPhaseEligible({ origin, trigger }: UnlockIntent, phase: UnlockPolicyInput['phase']): boolean {
  if (origin === 'warm') return phase === 'signed_in' || phase === 'transitioning'
  return phase === 'awaiting_biometric' || (trigger === 'retry' && phase === 'biometric_failed')
}
