/*
 * Computes the next interaction state from the current one and a single action, without side
 * effects. The operation moves from idle through preparing to running and back to idle, while the
 * pending unlock and the host follow their own transitions beside it. Actions that advance or end
 * something must name it by request id, host identity or intent key, so a late message about an
 * earlier operation or host changes nothing.
 */
import {
  type BiometricInteractionState,
  type InteractionRequest,
  isSameIntent,
  type UnlockFailure,
} from './BiometricInteractionState'
import type { IntentKey, UnlockRequest } from './contracts'

/** The result of an operation for the unlock intent that it ran for. */
export type UnlockVerdict = IntentKey &
  ({ kind: 'accepted' | 'waiting' } | { kind: 'failed'; reason: UnlockFailure })

export type BiometricInteractionAction =
  | { type: 'admit'; request: InteractionRequest }
  | { type: 'start' | 'retire'; requestId: string }
  | { type: 'finish'; requestId: string; unlockOutcome?: UnlockVerdict | undefined }
  | { type: 'invalidate'; generation: number }
  | { type: 'app-state'; appState: string }
  | { type: 'host-attached' | 'host-ready' | 'host-detached'; identity: string }
  | { type: 'request-unlock'; metadata: UnlockRequest & IntentKey }
  | { type: 'defer-unlock' | 'retry-unlock' }
  | ({ type: 'clear-unlock' } & IntentKey)

type State = BiometricInteractionState

const noOperation = { operation: { kind: 'idle' }, backgroundOccurredDuringOperation: false } as const

/** Returns the same state object for an action that does not apply. */
export function biometricInteractionReducer(state: State, action: BiometricInteractionAction): State {
  const { operation, unlock, host } = state
  switch (action.type) {
    case 'admit':
      if (operation.kind !== 'idle') return state
      // The spread clears the background flag left by an earlier operation. The `operation` key
      // has to come after it, or the idle value would win.
      return { ...state, ...noOperation, operation: { kind: 'preparing', request: action.request } }
    case 'start':
      if (operation.kind !== 'preparing' || operation.request.id !== action.requestId) return state
      return { ...state, operation: { kind: 'running', request: operation.request, invalidated: false } }
    case 'retire':
      // Ends the operation but leaves the unlock as it is, whereas `finish` also applies a
      // verdict.
      return isLive(state, action.requestId) ? { ...state, ...noOperation } : state
    case 'finish':
      if (!isLive(state, action.requestId)) return state
      return { ...state, ...noOperation, unlock: settleUnlock(unlock, action.unlockOutcome) }
    case 'invalidate':
      return invalidate(state, action.generation)
    case 'app-state': {
      // Once set, the flag survives the return to the foreground; it is cleared when an operation
      // is admitted, retired or finished.
      const hasLeft = action.appState === 'background' && operation.kind !== 'idle'
      return {
        ...state,
        appState: action.appState,
        backgroundOccurredDuringOperation: hasLeft || state.backgroundOccurredDuringOperation,
      }
    }
    case 'host-attached':
      // A new host starts as not ready even if the one before it was ready, so it has to report
      // for itself.
      return { ...state, host: { identity: action.identity, ready: false } }
    case 'host-ready':
      return host.identity === action.identity ? { ...state, host: { ...host, ready: true } } : state
    case 'host-detached':
      return host.identity === action.identity ? { ...state, host: { identity: null, ready: false } } : state
    case 'request-unlock':
      // While an intent is pending, even a failed one, a further request keeps that intent and its
      // id.
      return unlock.kind === 'none' ? { ...state, unlock: { ...action.metadata, kind: 'waiting' } } : state
    case 'defer-unlock':
      return unlock.kind === 'waiting' ? { ...state, unlock: { ...unlock, kind: 'deferred' } } : state
    case 'retry-unlock': {
      if (unlock.kind !== 'failed') return state
      // Drops the reason but keeps the id and generation, so a caller holding the key can still
      // match the retried intent.
      const { reason: _reason, ...intent } = unlock
      return { ...state, unlock: { ...intent, kind: 'waiting', backdrop: 'recovery', trigger: 'retry' } }
    }
    case 'clear-unlock':
      return isSameIntent(unlock, action) ? { ...state, unlock: { kind: 'none' } } : state
    default:
      return state
  }
}

const isLive = ({ operation }: State, requestId: string) =>
  operation.kind !== 'idle' && operation.request.id === requestId

function settleUnlock(unlock: State['unlock'], outcome: UnlockVerdict | undefined): State['unlock'] {
  // A verdict for another intent, or no verdict at all, leaves the pending unlock untouched.
  if (unlock.kind === 'none' || !outcome || !isSameIntent(unlock, outcome)) return unlock
  if (outcome.kind === 'accepted') return { kind: 'none' }
  if (outcome.kind === 'failed') {
    return { ...unlock, kind: 'failed', backdrop: 'recovery', reason: outcome.reason }
  }
  return { ...unlock, kind: 'waiting' }
}

function invalidate(state: State, generation: number): State {
  const { operation, unlock } = state
  // With an operation of generation 0, invalidating to 1 sends it straight to idle if it is
  // preparing, but leaves it in place with the flag set if it is running, until `finish` arrives.
  const isForeign = operation.kind !== 'idle' && operation.request.generation !== generation
  return {
    ...state,
    generation,
    operation: !isForeign
      ? operation
      : operation.kind === 'preparing'
        ? { kind: 'idle' }
        : // Keeps blocking input until the runner notices the flag.
          { ...operation, invalidated: true },
    unlock: unlock.kind !== 'none' && unlock.generation !== generation ? { kind: 'none' } : unlock,
  }
}
