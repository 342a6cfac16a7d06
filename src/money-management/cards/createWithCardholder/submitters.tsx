/*
 * Turns the step that is due into a request. Each submit component renders nothing and calls its
 * mutation's onSubmit from an effect, so mounting one is what sends the request. They share
 * useSubmitOnce, which waits while a request is running and then uses a flag to let a single one
 * out. Failures travel the other way: MutationErrorTracker watches the errors of the three
 * mutations, lowers the shared submitting flag and passes the error to the matching callback.
 */
import type { ApolloError } from '@wisp/data'
import { useEffect, useRef } from 'react'
import type { CreateCardholderResult } from '../cardholder/CreateCardholderHeadless'
import type { UpdateCardholderResult } from '../cardholder/UpdateCardholderHeadless'
import {
  blankCardForm,
  type CardFormValues,
  type CardholderFormValues,
  type CardholderSummary,
} from '../createCard/cardFormRecords'
import type { CreateCardResult } from '../createCard/CreateCardHeadless'
import type { CardType, FlowPhase } from './cardholderAndCardFlow'

/**
 * Shaped like a React ref, so effects can read and change it without causing a render.
 */
export type Flag = { current: boolean }

/** The form of a card that is sent to its cardholder's address, if it is sent at all. */
export const cardValuesFrom = (
  cardholder: CardholderSummary,
  values: CardholderFormValues,
  cardType: CardType,
  financialAccountId: string,
  shouldActivateCard: boolean,
): CardFormValues => ({
  ...blankCardForm,
  cardholderId: cardholder.id,
  shipCard: cardType === 'physical',
  financialAccountId,
  shouldActivateCard,
  shippingAddress: values.billingAddress,
  shipmentPhoneNumber: values.cardholderPhone,
  acceptedTerms: values.acceptedTerms,
})

/** Submits as soon as the form can, and only once for each flag. */
export function useSubmitOnce(submittedRef: Flag, isSubmitting: boolean, submit: () => unknown) {
  // Without a dependency array the check runs after every render, so a submission held back by
  // isSubmitting goes out on the first render where that is false.
  useEffect(() => {
    if (isSubmitting || submittedRef.current) return
    // Raised before submit runs, because submit can cause another render while isSubmitting is
    // still false, and that render would send a second request.
    submittedRef.current = true
    submit()
  })
}

type SubmitCardProps = {
  cardProps: Pick<CreateCardResult, 'isSubmitting' | 'onSubmit'>
  cardholder: CardholderSummary
  values: CardholderFormValues
  cardType: CardType
  financialAccountId: string
  shouldActivateCard: boolean
  /** Shared with the retry, which submits the card itself. */
  hasSubmitted: Flag
}

export function SubmitCard({ cardProps, cardholder, values, hasSubmitted, ...card }: SubmitCardProps) {
  const { cardType, financialAccountId, shouldActivateCard } = card
  // The flag comes from outside, so mounting this again sends nothing if the card was already
  // asked for elsewhere.
  useSubmitOnce(hasSubmitted, cardProps.isSubmitting, () =>
    cardProps.onSubmit(
      cardValuesFrom(cardholder, values, cardType, financialAccountId, shouldActivateCard),
      cardholder,
    ),
  )
  return null
}

type SubmitCardholderProps = {
  cardholderProps: Pick<CreateCardholderResult, 'isSubmitting' | 'onSubmit'>
  values: CardholderFormValues
}

export function SubmitCardholder({ cardholderProps, values }: SubmitCardholderProps) {
  // The flag belongs to this mount: new values in a later render send nothing more, while a fresh
  // mount submits again.
  const hasSubmitted = useRef(false)
  useSubmitOnce(hasSubmitted, cardholderProps.isSubmitting, () => cardholderProps.onSubmit(values))
  return null
}

type SubmitCardholderUpdateProps = {
  updateCardholderProps: Pick<UpdateCardholderResult, 'isSubmitting' | 'onSubmit'>
  values: CardholderFormValues
  cardholder: CardholderSummary
}

export function SubmitCardholderUpdate({
  updateCardholderProps,
  values,
  cardholder,
}: SubmitCardholderUpdateProps) {
  // Held per mount as in SubmitCardholder, so another update needs a fresh mount.
  const hasSubmitted = useRef(false)
  useSubmitOnce(hasSubmitted, updateCardholderProps.isSubmitting, () =>
    updateCardholderProps.onSubmit(values, cardholder),
  )
  return null
}

type MutationErrorTrackerProps = {
  cardholderError: ApolloError | null
  cardholderUpdateError: ApolloError | null
  cardError: ApolloError | null
  /** No card has been tried yet. */
  canRetryCardSubmission: boolean
  failedPhase: FlowPhase | null
  submittingRef: Flag
  onCardholderError: (error: ApolloError) => void
  onCardholderUpdateError: (error: ApolloError) => void
  onCardError: (error: ApolloError, canRetryCardSubmission: boolean) => void
}

/** Reports each error of a request to the flow, once. */
export function MutationErrorTracker({
  cardholderError,
  cardholderUpdateError,
  cardError,
  canRetryCardSubmission,
  failedPhase,
  submittingRef,
  onCardholderError,
  onCardholderUpdateError,
  onCardError,
}: MutationErrorTrackerProps) {
  useEffect(() => {
    // While a failure is on record nothing is reported, even if the error prop is still set.
    if (!cardholderError || failedPhase) return
    // The flow refuses a retry while this flag is up, so it has to come down with the failure.
    submittingRef.current = false
    onCardholderError(cardholderError)
  }, [cardholderError, failedPhase, submittingRef, onCardholderError])

  useEffect(() => {
    if (!cardholderUpdateError || failedPhase) return
    submittingRef.current = false
    onCardholderUpdateError(cardholderUpdateError)
  }, [cardholderUpdateError, failedPhase, submittingRef, onCardholderUpdateError])

  useEffect(() => {
    if (!cardError || failedPhase) return
    submittingRef.current = false
    // The permission is passed along with the error, so the flow can store both in the same
    // failure.
    onCardError(cardError, canRetryCardSubmission)
  }, [cardError, canRetryCardSubmission, failedPhase, submittingRef, onCardError])

  return null
}
