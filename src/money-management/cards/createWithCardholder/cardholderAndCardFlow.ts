import type { CardholderFormValues, CardholderSummary } from '../createCard/cardFormRecords'

/** What comes next, or has failed. A failure leaves the phase as it is. */
export type FlowPhase =
  | 'editing'
  | 'resolving_cardholder'
  | 'creating_cardholder'
  | 'updating_cardholder'
  | 'creating_card'
  /** The card exists; the caller's lists don't show it yet. */
  | 'refreshing_completion'
  | 'success'

export type CardType = 'physical' | 'virtual'

/** What the user has submitted, and who the card is for. */
export type FlowSubmission = {
  values: CardholderFormValues
  cardType: CardType
  /** Picked in the form or found by the search. */
  existingCardholder: CardholderSummary | null
  /** Who gets the card; null until they exist with the submitted details. */
  createdCardholder: CardholderSummary | null
  hasEditedCardholder: boolean
}

export type FlowFailure = {
  phase: FlowPhase
  /** Null if the server gave neither a result nor an error, and while a retry runs. */
  error: Error | null
  /** A retry that doesn't find the cardholder may create them. */
  canRetryCardholderCreation: boolean
  /** A retry that doesn't find the card may create it. */
  canRetryCardCreation: boolean
}

export type FlowState = {
  step: { phase: FlowPhase; submission: FlowSubmission | null }
  failure: FlowFailure | null
  /** A retry has started and has not yet moved the flow on. */
  isRetrying: boolean
  // Each value of a counter stands for a fresh component, which submits or loads once.
  cardholderAttempt: number
  cardholderUpdateAttempt: number
  initializationAttempt: number
}

export type FlowAction =
  | { type: 'submit'; phase: FlowPhase; submission: FlowSubmission }
  | { type: 'create_cardholder' }
  | { type: 'update_cardholder'; cardholder: CardholderSummary }
  | { type: 'create_card'; cardholder: CardholderSummary }
  | { type: 'refresh_completion' }
  | { type: 'success' }
  | ({ type: 'fail' } & Pick<FlowFailure, 'phase' | 'error'> & Partial<FlowFailure>)
  | { type: 'retry_pending' }
  | { type: 'clear_failure' }
  | { type: 'retry_initialization' }
  | { type: 'retry_cardholder_update' }

export const initialFlowState: FlowState = {
  step: { phase: 'editing', submission: null },
  failure: null,
  isRetrying: false,
  cardholderAttempt: 0,
  cardholderUpdateAttempt: 0,
  initializationAttempt: 0,
}

const noFailure = { failure: null, isRetrying: false }

/** Moves on with the submission, or stays without one. */
export function withSubmission(
  state: FlowState,
  phase: FlowPhase,
  changes?: Partial<FlowSubmission>,
): FlowState {
  const { submission } = state.step
  if (!submission) return state
  return { ...state, step: { phase, submission: { ...submission, ...changes } }, ...noFailure }
}

export function reducer(state: FlowState, action: FlowAction): FlowState {
  switch (action.type) {
    case 'submit':
      return { ...state, step: { phase: action.phase, submission: action.submission }, ...noFailure }
    case 'create_cardholder':
      return {
        ...withSubmission(state, 'creating_cardholder'),
        cardholderAttempt: state.cardholderAttempt + 1,
      }
    case 'update_cardholder':
      return withSubmission(state, 'updating_cardholder', { existingCardholder: action.cardholder })
    case 'create_card':
      return withSubmission(state, 'creating_card', { createdCardholder: action.cardholder })
    case 'refresh_completion':
      return withSubmission(state, 'refreshing_completion')
    case 'success':
      return { ...state, step: { phase: 'success', submission: null }, ...noFailure }
    case 'fail': {
      const { phase, error, canRetryCardholderCreation = false, canRetryCardCreation = false } = action
      const failure = { phase, error, canRetryCardholderCreation, canRetryCardCreation }
      return { ...state, failure, isRetrying: false }
    }
    case 'retry_pending':
      return state.failure
        ? { ...state, failure: { ...state.failure, error: null }, isRetrying: true }
        : state
    case 'clear_failure':
      return { ...state, ...noFailure }
    case 'retry_initialization':
      return reloadResources(state)
    case 'retry_cardholder_update':
      return {
        ...withSubmission(state, 'updating_cardholder'),
        cardholderUpdateAttempt: state.cardholderUpdateAttempt + 1,
      }
    default:
      return state
  }
}

/**
 * Whoever was only being looked up is dropped, and the user submits again. A later phase that has failed keeps its
 * failure: once the resources are there, its retry goes on, which looks before it creates anything.
 */
function reloadResources(state: FlowState): FlowState {
  const { step, failure } = state
  const next = { ...state, initializationAttempt: state.initializationAttempt + 1 }
  if (step.phase === 'resolving_cardholder') return { ...next, step: initialFlowState.step, ...noFailure }
  if (step.phase === 'editing' || !failure) return { ...next, ...noFailure }
  return { ...next, failure: { ...failure, error: null }, isRetrying: true }
}

/** One record for each id. The search gives the order, but the list is the more recent. */
export function mergeCardholdersWithListedPrecedence(
  listed: readonly CardholderSummary[],
  searched: readonly CardholderSummary[],
): CardholderSummary[] {
  // A map keeps the position of a key that is set again.
  return [...new Map([...searched, ...listed].map((cardholder) => [cardholder.id, cardholder])).values()]
}

export const errorFrom = (thrown: unknown, fallback: string): Error =>
  thrown instanceof Error ? thrown : new Error(fallback)
