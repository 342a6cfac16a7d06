import { createContext, useContext } from 'react'
import { type BiometricInteractionState, createBiometricInteractionState } from './BiometricInteractionState'
import type {
  IntentKey,
  InteractionOwner,
  InteractionPurpose,
  NativeSteps,
  UnlockAdapter,
  UnlockRequest,
} from './contracts'

type OwnedIntent = IntentKey & { owner: InteractionOwner }

export type BiometricInteractionActions = {
  /** The only way to show a biometric prompt. Never queues: rejects at once if a prompt or an unlock is pending. */
  runVerification: <Result>(
    request: { owner: InteractionOwner; purpose: InteractionPurpose },
    operation: (steps: NativeSteps) => Promise<Result>,
  ) => Promise<Result>
  /** Returns false if the request is not for the current login; no unlock outcome is reported then. */
  requestUnlock: (request: UnlockRequest) => boolean
  retryUnlock: (intent: OwnedIntent) => Promise<boolean>
  /** Clears a pending unlock when the user has just verified their identity in another way. */
  reconcileSatisfiedWarmUnlock: (intent: OwnedIntent) => boolean
  bindUnlockAdapter: (adapter: UnlockAdapter | null) => void
  /** Call whenever an input of the unlock policy changes. */
  notifyUnlockEligibilityChanged: () => void
  /** Reads the live state, which may be newer than the rendered snapshot. */
  readAdmission: () => { operationActive: boolean; unlock: IntentKey | null }
  canInteract: () => boolean
  canStartReauth: () => boolean
  attachHost: (identity: string) => void
  reportHostReady: (identity: string) => void
  detachHost: (identity: string) => void
  /** Reports a new login. Operations and unlock intents of any other login are cancelled. */
  invalidateGeneration: (generation: number) => void
}

export type BiometricInteractionSnapshot = Pick<
  BiometricInteractionState,
  'operation' | 'unlock' | 'host'
> & {
  blocksInput: boolean
  blocksNewReauth: boolean
  hasUnlockIntent: boolean
}

export type BiometricInteraction = {
  snapshot: BiometricInteractionSnapshot
  /** Stable for the provider's lifetime: effects depend on its identity. */
  actions: BiometricInteractionActions
}

const { operation, unlock, host } = createBiometricInteractionState(null)
const nothing = () => undefined

/** Without a provider no prompt is ever shown, and verification always fails. */
export const BiometricInteractionContext = createContext<BiometricInteraction>({
  snapshot: { operation, unlock, host, blocksInput: false, blocksNewReauth: false, hasUnlockIntent: false },
  actions: {
    runVerification: () => Promise.reject(new Error('There is no BiometricInteractionProvider')),
    requestUnlock: () => false,
    retryUnlock: () => Promise.resolve(false),
    reconcileSatisfiedWarmUnlock: () => false,
    bindUnlockAdapter: nothing,
    notifyUnlockEligibilityChanged: nothing,
    readAdmission: () => ({ operationActive: false, unlock: null }),
    canInteract: () => true,
    canStartReauth: () => true,
    attachHost: nothing,
    reportHostReady: nothing,
    detachHost: nothing,
    invalidateGeneration: nothing,
  },
})

export const useBiometricInteractionActions = () => useContext(BiometricInteractionContext).actions
export const useBiometricInteractionSnapshot = () => useContext(BiometricInteractionContext).snapshot
