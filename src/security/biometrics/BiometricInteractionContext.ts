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
  /** The only way to a biometric prompt. Never queues: it fails at once while something else comes first. */
  runVerification: <Result>(
    request: { owner: InteractionOwner; purpose: InteractionPurpose },
    operation: (steps: NativeSteps) => Promise<Result>,
  ) => Promise<Result>
  /** False when another login is served: then no lock will ever answer. */
  requestUnlock: (request: UnlockRequest) => boolean
  retryUnlock: (intent: OwnedIntent) => Promise<boolean>
  /** Ends a lock that waits while the person has just proved who they are by other means. */
  reconcileSatisfiedWarmUnlock: (intent: OwnedIntent) => boolean
  bindUnlockAdapter: (adapter: UnlockAdapter | null) => void
  /** To be called whenever something changes that the unlock policy reads. */
  notifyUnlockEligibilityChanged: () => void
  /** Of this moment; what is drawn may lag behind. */
  readAdmission: () => { operationActive: boolean; unlock: IntentKey | null }
  canInteract: () => boolean
  canStartReauth: () => boolean
  attachHost: (identity: string) => void
  reportHostReady: (identity: string) => void
  detachHost: (identity: string) => void
  /** Tells of a new login. Whatever belongs to another one ends. */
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
  /** The same record for the provider's whole life: effects hang on it. */
  actions: BiometricInteractionActions
}

const { operation, unlock, host } = createBiometricInteractionState(null)
const nothing = () => undefined

/** Without a provider nothing is ever asked, and nobody is let in either. */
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
