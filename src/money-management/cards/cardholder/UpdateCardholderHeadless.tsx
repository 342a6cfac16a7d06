/*
 * Sends the values of an edited cardholder form as an update, then builds the new record from the
 * form and the old record, not from the response. Each submit clears the last error, decides
 * whether terms are newly accepted and sends the request. It then either stores an error for the
 * children or hands the new record to onCardholderUpdated.
 */
import { ApolloError } from '@wisp/data'
import { type ReactNode, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { nameMissingResult } from '../../core/missingResult'
import type { CardholderFormValues, CardholderSummary } from '../createCard/cardFormRecords'
import { toAddressInput } from '../createCard/convertFormToCardCreateInput'
import { cardholdersListQuery } from '../createCard/useCardholdersListQuery'
import { cardholdersSearchLazyQuery } from '../createCard/useCardholdersSearchLazyQuery'
import { parseDateOfBirth } from './cardholderDraft'
import { toIndividualInput } from './cardholderInput'
import { addTermsAcceptance, hasAcceptedTerms, toBinSponsor } from './cardholderTerms'
import useUpdateCardholderMutation from './useUpdateCardholderMutation'

type Props = {
  token: MaybeToken
  /** Of the card program that the cardholder is for. */
  binSponsor?: string | null | undefined
  /** Gets the record with the new values. */
  onCardholderUpdated: (cardholder: CardholderSummary) => void
  children: (result: UpdateCardholderResult) => ReactNode
}

export type UpdateCardholderResult = {
  isSubmitting: boolean
  submitError: ApolloError | null
  onSubmit: (values: CardholderFormValues, cardholder: CardholderSummary) => Promise<void>
}

/** Writes the values of the cardholder form onto someone who is a cardholder already. */
export function UpdateCardholderHeadless({ token, binSponsor, onCardholderUpdated, children }: Props) {
  const [updateCardholder, { loading: isSubmitting }] = useUpdateCardholderMutation({
    token,
    component: 'UpdateCardholderHeadless',
    refetchQueries: [cardholdersListQuery, cardholdersSearchLazyQuery],
  })
  // Held here and not read from the mutation, because an answer without a result also counts as an
  // error.
  const [submitError, setSubmitError] = useState<ApolloError | null>(null)

  const onSubmit = async (values: CardholderFormValues, cardholder: CardholderSummary) => {
    // Otherwise the error of the last attempt would stay visible while this one runs.
    setSubmitError(null)
    const sponsor = toBinSponsor(binSponsor)
    // Acceptance goes out only if the record does not show it yet. Someone who accepted these
    // terms before is sent with a null sponsor, so no second acceptance is written.
    const isAccepting = values.acceptedTerms && !hasAcceptedTerms(cardholder.termsAcceptance, sponsor)
    // Used for both the request and the new record, so that values filled in by the conversion
    // reach both. An empty postal code in Qatar becomes "00000" in each.
    const address = toAddressInput(values.billingAddress)
    const { error } = nameMissingResult(
      await updateCardholder({
        variables: {
          input: {
            cardholder: cardholder.id,
            email: values.cardholderEmail,
            phone_number: values.cardholderPhone,
            billing: { address },
            individual: toIndividualInput(values, isAccepting ? sponsor : null),
          },
        },
      }),
      'Cardholder update completed without a result.',
    )
    // On failure the callback is not reached, and the caller keeps the old record.
    if (error) return setSubmitError(error)
    const { billingAddress: before } = cardholder
    // The spread comes first, so the id and the type survive and the form's values win. An empty
    // second line or state keeps the old text, such as "Flat 2", while an empty city does not. An
    // empty phone is sent as "" but recorded as null.
    return onCardholderUpdated({
      ...cardholder,
      name: values.cardholderName,
      email: values.cardholderEmail,
      phoneNumber: values.cardholderPhone || null,
      firstName: values.cardholderFirstName,
      lastName: values.cardholderLastName,
      dateOfBirth: parseDateOfBirth(values.cardholderDateOfBirth),
      billingAddress: {
        line1: address.line1,
        line2: address.line2 || before?.line2 || '',
        city: address.city ?? '',
        state: address.state || before?.state || '',
        postalCode: address.postal_code ?? '',
        country: address.country,
      },
      termsAcceptance: addTermsAcceptance(cardholder.termsAcceptance, sponsor, values.acceptedTerms),
    })
  }

  return children({ isSubmitting, submitError, onSubmit })
}
