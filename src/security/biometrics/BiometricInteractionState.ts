import type { IntentKey, InteractionPurpose, UnlockRequest } from './contracts'

export type InteractionRequest = { id: string; generation: number; purpose: InteractionPurpose }

export type InteractionOperation =
  | { kind: 'idle' }
  | { kind: 'preparing'; request: InteractionRequest }
  /** `invalidated`: another login has begun since; the operation is cancelled at its next check. */
  | { kind: 'running'; request: InteractionRequest; invalidated: boolean }

export type UnlockFailure = 'verification' | 'preparation'

type Intent = IntentKey &
  Pick<UnlockRequest, 'origin' | 'trigger'> & { backdrop: UnlockRequest['backdrop'] | 'recovery' }

export type UnlockIntent =
  | (Intent & {
      /** Waiting blocks the app's input; a deferred intent is parked until the app is ready for it. */
      kind: 'waiting' | 'deferred'
    })
  | (Intent & { kind: 'failed'; reason: UnlockFailure })

export type BiometricInteractionState = {
  operation: InteractionOperation
  unlock: { kind: 'none' } | UnlockIntent
  /** Identifies the current login. */
  generation: number
  appState: string | null
  backgroundOccurredDuringOperation: boolean
  /** The overlay that covers the app during a biometric interaction. */
  host: { identity: string | null; ready: boolean }
}

export const createBiometricInteractionState = (appState: string | null): BiometricInteractionState => ({
  operation: { kind: 'idle' },
  unlock: { kind: 'none' },
  generation: 0,
  appState,
  backgroundOccurredDuringOperation: false,
  host: { identity: null, ready: false },
})

export const hasBiometricUnlockIntent = ({ unlock }: BiometricInteractionState) => unlock.kind !== 'none'

export const biometricBlocksInput = ({ operation, unlock }: BiometricInteractionState) =>
  operation.kind !== 'idle' || unlock.kind === 'waiting' || unlock.kind === 'failed'

export const biometricBlocksNewReauth = ({ operation, unlock }: BiometricInteractionState) =>
  operation.kind !== 'idle' || unlock.kind !== 'none'

export const biometricCanInteract = (state: BiometricInteractionState) => !biometricBlocksNewReauth(state)

export const isSameIntent = (unlock: BiometricInteractionState['unlock'], key: IntentKey) =>
  unlock.kind !== 'none' && unlock.intentId === key.intentId && unlock.generation === key.generation
