/*
 * Sends the order for a card and reports how it went. An order first passes a check of the
 * submission's status, then counts the attempt and hands over a function that gets any due terms
 * accepted before it yields the card input. The request itself is made in send, and its outcome
 * goes to onOutcome, which counts it and passes a created card to the caller. The progress of the
 * order lives in the Submission, while a failed terms update is kept apart in termsError.
 */
import { type ApolloError, isExpectedGraphQLError, useRefetchQueries } from '@wisp/data'
import { toApolloError } from '@wisp/data/errors'
import { useState } from 'react'
import type { OpenapiPostV1CardoraCardsInput } from '@contracts/v1.generated'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { nameMissingResult } from '../../core/missingResult'
import { useMetrics } from '../../core/scopedObservability'
import { Submission } from '../../submission/Submission'
import { useSubmission } from '../../submission/useSubmission'
import { buildTermsAcceptance } from '../cardholder/cardholderTerms'
import useUpdateCardholderMutation from '../cardholder/useUpdateCardholderMutation'
import { cardsSummaryQuery } from '../summary/useCardsSummaryQuery'
import type { BinSponsor, CreatedCard } from './cardFormRecords'
import { countryTags, createCardFlowMetricsEvents } from './createCardFlowEvents'
import useCreateCardMutation, { CREATE_CARD_EXPECTED_ERRORS } from './useCreateCardMutation'
import type { CreateCardMutation } from './useCreateCardMutation.generated'

const component = 'CreateCardHeadless'
const { events } = createCardFlowMetricsEvents.create_card

type Variables = { input: OpenapiPostV1CardoraCardsInput }

export type CardSubmission = Submission<CreateCardMutation, Variables>

type CardSubmissionOptions = {
  token: MaybeToken
  merchantCountry: string
  onCardCreated: (card: CreatedCard) => void
  submission: CardSubmission | undefined
  /**
   * Whether an abandoned submission is returned as an error, as refused and unknown ones are.
   */
  reportsAbandoned: boolean
}

type CardOrder = {
  input: OpenapiPostV1CardoraCardsInput
  /** The bank whose terms the cardholder accepts with this card, if any. */
  acceptedSponsor: BinSponsor | null
}

/** Records the cardholder's acceptance of the terms, if it is due, and then creates the card, at most once. */
export function useCardSubmission({
  token,
  merchantCountry,
  onCardCreated,
  submission: given,
  reportsAbandoned,
}: CardSubmissionOptions) {
  const metrics = useMetrics()
  const refetchQueries = useRefetchQueries()
  const [updateCardholder] = useUpdateCardholderMutation({ token, component })
  const [createCard] = useCreateCardMutation({ token, component })
  const [termsError, setTermsError] = useState<ApolloError | null>(null)
  // The initializer function makes one Submission for the life of the component, used only if the
  // caller gives none.
  const [own] = useState((): CardSubmission => new Submission())
  const submission = given ?? own

  const { state, isSubmitting, isLocked, submit } = useSubmission({
    submission,
    // The lists are also refetched when the outcome is unknown, since the card may exist by then.
    // The refetch isn't awaited, so a slow list doesn't hold up the outcome.
    send: async (variables: Variables) => {
      const outcome = nameMissingResult(
        await createCard({ variables }),
        'Card creation completed without a result.',
      )
      // Without the new card in their lists, people would make another.
      if (!outcome.error || isOutcomeUnknown(outcome.error)) void refetchQueries([cardsSummaryQuery])
      return outcome
    },
    onOutcome: (outcome) => {
      if (outcome.status !== 'succeeded') {
        // Checked against the short list, not the longer one of the mutation, so parameter_missing
        // isn't among the codes that make a failure expected here.
        const isExpected = isExpectedGraphQLError(toApolloError(outcome.error), CREATE_CARD_EXPECTED_ERRORS)
        return metrics.increment(events.failed, { expected_error: isExpected })
      }
      const card = outcome.data.v1CardoraCards
      if (!card) return undefined
      metrics.increment(events.succeeded, countryTags(merchantCountry))
      return onCardCreated({
        id: card.id,
        cardType: card.type,
        network: card.brand,
        status: card.status,
        cardholderName: card.cardholder.name,
        last4: card.last4,
      })
    },
  })

  // Resolves to false after a failed update, having stored the error and counted the failure, so
  // the caller only has to stop.
  async function acceptTerms(cardholder: string, sponsor: BinSponsor): Promise<boolean> {
    const input = { cardholder, individual: buildTermsAcceptance(sponsor) }
    const { error } = nameMissingResult(
      await updateCardholder({ variables: { input } }),
      'Cardholder terms update completed without a result.',
    )
    if (!error) return true
    setTermsError(error)
    metrics.increment(events.failed, { expected_error: false })
    return false
  }

  /** While the outcome of the last order is unknown, this repeats that order, whatever it is given. */
  async function order({ input, acceptedSponsor }: CardOrder): Promise<void> {
    // Read from the submission itself and not from the rendered state, so the check sees the
    // current status even if no render has happened since it changed.
    const { status } = submission.getState()
    if (status === 'submitting' || status === 'succeeded') return
    setTermsError(null)
    metrics.increment(events.attempted, countryTags(merchantCountry))
    // Yielding undefined means that there is no input to send: if the terms update fails, no card
    // is requested.
    await submit(async () => {
      const isAccepted = !acceptedSponsor || (await acceptTerms(input.cardholder, acceptedSponsor))
      return isAccepted ? { input } : undefined
    })
  }

  // A terms error comes first in the returned error. It is cleared when the next order starts, so
  // it can't hide the outcome of that one.
  const isFailed =
    state.status === 'refused' ||
    state.status === 'unknown' ||
    (state.status === 'abandoned' && reportsAbandoned)
  return {
    order,
    isSubmitting,
    isLocked,
    isOutcomeUnknown: state.status === 'unknown',
    termsError,
    error: termsError ?? (isFailed ? toApolloError(state.error) : null),
  }
}
