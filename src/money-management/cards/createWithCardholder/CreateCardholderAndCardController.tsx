/*
 * Sits between the flow, which holds the state, and the cardholder and card components, whose
 * props arrive from above. On every commit it hands the flow fresh functions through refs, so that
 * the flow can search, refetch or resubmit with the props of the latest render. It then mounts the
 * one submitter that suits the current phase, while MutationErrorTracker reports the errors those
 * props carry back to the flow. The form gets a merged view in which a failed load of resources
 * hides the flow's own failure. No state is kept here, so a remount loses nothing as long as the
 * flow lives above it.
 */
import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import type { CreateCardholderResult, DateFieldOrder } from '../cardholder/CreateCardholderHeadless'
import type { TermsDisclosure } from '../cardholder/cardholderTerms'
import type { UpdateCardholderResult } from '../cardholder/UpdateCardholderHeadless'
import type { CardholderSummary } from '../createCard/cardFormRecords'
import type { ShippingService } from '../createCard/cardRules'
import type { CreateCardResult } from '../createCard/CreateCardHeadless'
import type { FlowPhase } from './cardholderAndCardFlow'
import {
  cardValuesFrom,
  MutationErrorTracker,
  SubmitCard,
  SubmitCardholder,
  SubmitCardholderUpdate,
} from './submitters'
import type { CreateCardholderAndCardFlow } from './useCreateCardholderAndCardFlow'

/**
 * The id of the edited cardholder is part of the key that the headless component gives its inner
 * part, so a switch to another cardholder starts a new flow.
 */
export type CardholderAndCardMode = { type: 'create' } | { type: 'edit'; cardholder: CardholderSummary }

export type CreateCardholderAndCardResult = {
  mode: CardholderAndCardMode
  /**
   * Stays at the step that failed, so read it together with failedPhase. A refused card gives
   * 'creating_card' in both.
   */
  phase: FlowPhase
  /** "initializing" if what the form needs could not be loaded. */
  failedPhase: FlowPhase | 'initializing' | null
  /**
   * Can be null although failedPhase is set, since a failure may carry no error. Test failedPhase
   * to learn whether something failed.
   */
  error: Error | null
  isReady: boolean
  /**
   * Stays true in the 'success' phase, so a form that is done can't be sent again. False once a
   * failure is shown.
   */
  isSubmitting: boolean
  canSubmit: boolean
  termsDisclosure: TermsDisclosure
  dateFieldOrder: DateFieldOrder
  billingAddressCountryAllowlist: string[]
  /** Null while a cardholder is only edited. */
  shippingService: ShippingService | null
  /** Those to pick from. */
  cardholders: readonly CardholderSummary[]
  onSubmit: CreateCardholderAndCardFlow['onSubmit']
  /**
   * Loads the resources again if they failed to load, and otherwise retries the failed phase of
   * the flow.
   */
  onRetry: () => void
}

type Props = {
  flow: CreateCardholderAndCardFlow
  /** Null while a cardholder is only edited. */
  cardProps: CreateCardResult | null
  cardholderProps: CreateCardholderResult
  updateCardholderProps: UpdateCardholderResult
  financialAccountId: string
  shouldActivateCard: boolean
  mode?: CardholderAndCardMode
  children: (result: CreateCardholderAndCardResult) => ReactNode
}

/**
 * One shared object, so that the default mode keeps its identity from render to render.
 */
export const createMode: CardholderAndCardMode = { type: 'create' }
/**
 * Kept outside the component so that a form without a list gets the same array on each render. A
 * new array each time would look like a change to memoized children.
 */
const noCardholders: readonly CardholderSummary[] = []

/** Sends the request that the flow's phase calls for, and tells the flow and the form how things stand. */
export function CreateCardholderAndCardController({
  flow,
  cardProps,
  cardholderProps,
  updateCardholderProps,
  financialAccountId,
  shouldActivateCard,
  mode = createMode,
  children,
}: Props) {
  const { phase, submission, isRetrying, onRetry } = flow
  const { searchCardholdersRef, refetchCardholdersRef, cardSubmitRef, cardSubmittedRef, submittingRef } = flow
  const isEditing = mode.type === 'edit'

  // Has no dependency array on purpose: the refs must follow every render, or a later retry would
  // call functions with old props. A layout effect also runs before the passive effect below, so a
  // retry started there already finds the refs filled.
  useLayoutEffect(() => {
    searchCardholdersRef.current = cardProps?.cardholderSearch.search ?? null
    refetchCardholdersRef.current = cardProps?.refetchCardholders ?? null
    const { createdCardholder, values, cardType } = submission ?? {}
    // Null unless the card component, the cardholder and the submitted values are all there. In
    // edit mode cardProps is null, so no card can be submitted through this ref.
    cardSubmitRef.current =
      cardProps && createdCardholder && values && cardType
        ? () => {
            // SubmitCard gets this same ref as hasSubmitted. It is set before the request starts,
            // so both ways of sending a card leave their mark in one place.
            cardSubmittedRef.current = true
            const card = cardValuesFrom(
              createdCardholder,
              values,
              cardType,
              financialAccountId,
              shouldActivateCard,
            )
            // The promise is dropped because the outcome comes back another way: a new card
            // through the flow's handleCardCreated, an error through the props that
            // MutationErrorTracker reads.
            void cardProps.onSubmit(card, createdCardholder)
          }
        : null
  })

  // An error with the source 'submission' is about the card itself and is treated apart, as
  // hasCardFailure.
  const hasResourceFailure = cardProps?.status === 'error' && cardProps.errorSource === 'resources'
  // A failed card submission still counts as loaded, because its resources are there. Without
  // cardProps this is false, so the effect below does nothing during an edit.
  const hasLoaded = cardProps !== null && cardProps.status !== 'loading' && !hasResourceFailure
  // A retry that had to load the resources first. One that is running already ignores this.
  useEffect(() => {
    if (isRetrying && hasLoaded) onRetry()
  }, [isRetrying, hasLoaded, onRetry])

  const isSending =
    cardProps?.isSubmitting || cardholderProps.isSubmitting || updateCardholderProps.isSubmitting
  // Held back while a request is being sent, so that the form doesn't show a loading problem in
  // the middle of a submission.
  const resourceError = !isEditing && hasResourceFailure && !isSending ? cardProps.submitError : null
  // During a retry the flow keeps its failure with the error cleared. Hiding the phase here makes
  // the form show a running submission instead of a failure without a message.
  const flowFailure = isRetrying ? null : flow.failedPhase
  const failedPhase = resourceError ? 'initializing' : flowFailure
  // An edit has no card resources to wait for, so only the two cardholder components decide. When
  // creating, the card component must be 'ready' too.
  const isReady =
    (isEditing || cardProps?.status === 'ready') &&
    cardholderProps.status === 'idle' &&
    !updateCardholderProps.isSubmitting
  // The list stays while the card is being submitted, so the picked cardholder doesn't vanish from
  // the form halfway.
  const isListed = !isEditing && (cardProps?.status === 'ready' || cardProps?.status === 'submitting')
  const hasCardFailure = cardProps?.status === 'error' && cardProps.errorSource === 'submission'

  /** The one for this phase. After a failure the flow's retry decides what is sent. */
  function renderSubmitter() {
    // Reads the flow's failedPhase and not the local one, which is null during a retry. Otherwise
    // a submitter would mount and send while the retry is still looking for what already exists.
    if (!submission || flow.failedPhase) return null
    const { values, cardType, createdCardholder, existingCardholder } = submission
    if (phase === 'creating_card' && createdCardholder) {
      // 'submitting' is included so that SubmitCard stays mounted when its own request changes the
      // status. After an error it goes away.
      const isOpen = cardProps?.status === 'ready' || cardProps?.status === 'submitting'
      return isOpen ? (
        <SubmitCard
          cardProps={cardProps}
          cardholder={createdCardholder}
          values={values}
          cardType={cardType}
          financialAccountId={financialAccountId}
          shouldActivateCard={shouldActivateCard}
          hasSubmitted={cardSubmittedRef}
        />
      ) : null
    }
    // The error shows up in the props before the flow has recorded it. Checking it here takes the
    // submitter away in that render already. The key gives each attempt a fresh submitter.
    if (phase === 'updating_cardholder' && existingCardholder && !updateCardholderProps.submitError) {
      return (
        <SubmitCardholderUpdate
          key={flow.cardholderUpdateAttempt}
          updateCardholderProps={updateCardholderProps}
          values={values}
          cardholder={existingCardholder}
        />
      )
    }
    // Follows the same rule as the update above: an error removes the submitter, and a raised
    // cardholderAttempt brings a new one together with a new CreateCardholderHeadless.
    if (phase === 'creating_cardholder' && !cardholderProps.submitError) {
      return (
        <SubmitCardholder key={flow.cardholderAttempt} cardholderProps={cardholderProps} values={values} />
      )
    }
    // The remaining phases, such as 'resolving_cardholder' and 'refreshing_completion', have no
    // submitter, because the flow does their work through the refs and callbacks.
    return null
  }

  return (
    <>
      <MutationErrorTracker
        cardholderError={phase === 'creating_cardholder' ? cardholderProps.submitError : null}
        cardholderUpdateError={phase === 'updating_cardholder' ? updateCardholderProps.submitError : null}
        cardError={phase === 'creating_card' && hasCardFailure ? cardProps.submitError : null}
        canRetryCardSubmission={
          cardProps?.status === 'error' && cardProps.submissionErrorSource === 'cardholder_terms_update'
        }
        failedPhase={flow.failedPhase}
        submittingRef={submittingRef}
        onCardholderError={flow.handleCardholderError}
        onCardholderUpdateError={flow.handleCardholderUpdateError}
        onCardError={flow.handleCardError}
      />
      {children({
        mode,
        phase,
        failedPhase,
        error: resourceError ?? flow.error,
        isReady,
        isSubmitting: !failedPhase && (isRetrying || phase !== 'editing'),
        canSubmit: isReady && phase === 'editing',
        termsDisclosure: cardholderProps.termsDisclosure,
        dateFieldOrder: cardholderProps.dateFieldOrder,
        billingAddressCountryAllowlist: cardholderProps.billingAddressCountryAllowlist,
        shippingService: cardProps?.shippingService ?? null,
        cardholders: isListed && cardProps ? cardProps.cardholders : noCardholders,
        onSubmit: flow.onSubmit,
        onRetry: resourceError ? flow.retryInitialization : onRetry,
      })}
      {renderSubmitter()}
    </>
  )
}
