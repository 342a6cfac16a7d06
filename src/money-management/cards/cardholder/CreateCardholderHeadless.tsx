import { type ApolloError, isExpectedGraphQLError } from '@wisp/data'
import { toApolloError } from '@wisp/data/errors'
import { type ReactNode, useState } from 'react'
import type { OpenapiPostV1CardoraCardholdersInput } from '@contracts/v1.generated'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { isMissingResult } from '../../core/missingResult'
import { useMetrics } from '../../core/scopedObservability'
import type { Submission } from '../../submission/Submission'
import { useSubmission } from '../../submission/useSubmission'
import type { BinSponsor, CardholderFormValues, CardholderSummary } from '../createCard/cardFormRecords'
import { reducedShippableCountriesForMerchant } from '../createCard/cardRules'
import { toAddressInput } from '../createCard/convertFormToCardCreateInput'
import { countryTags, createCardFlowMetricsEvents } from '../createCard/createCardFlowEvents'
import { cardholdersListQuery } from '../createCard/useCardholdersListQuery'
import { cardholdersSearchLazyQuery } from '../createCard/useCardholdersSearchLazyQuery'
import { toIndividualInput } from './cardholderInput'
import {
  addTermsAcceptance,
  getProgramTermsDisclosure,
  noTermsAccepted,
  type TermsDisclosure,
} from './cardholderTerms'
import useCreateCardholderMutation, { CREATE_CARDHOLDER_EXPECTED_ERRORS } from './useCreateCardholderMutation'
import type { CreateCardholderMutation } from './useCreateCardholderMutation.generated'

const { events } = createCardFlowMetricsEvents.create_cardholder

type Variables = {
  input: OpenapiPostV1CardoraCardholdersInput
  /** The bank whose terms the cardholder accepts, if any. */
  acceptedSponsor: BinSponsor | null
}

export type CardholderSubmission = Submission<CreateCardholderMutation, Variables>

export type DateFieldOrder = 'MDY' | 'YMD' | 'DMY'

export function getDateFieldOrder(country: string | null | undefined): DateFieldOrder {
  if (country === 'US' || country === 'CA') return 'MDY'
  return country === 'JP' ? 'YMD' : 'DMY'
}

type Props = {
  token: MaybeToken
  /** In upper case, or empty. */
  merchantCountry?: string
  /** Of the card program that the cardholder is for. */
  binSponsor?: string | null | undefined
  onCardholderCreated: (cardholder: CardholderSummary) => void
  /** The server has answered, but with neither a cardholder nor an error. */
  onCardholderCreationMissingResult?: () => void
  cryptoEnabled?: boolean
  extendedCryptoCountriesEnabled?: boolean
  /** Pass one owned by the flow if this component may remount before the cardholder is known to exist. */
  submission?: CardholderSubmission
  children: (result: CreateCardholderResult) => ReactNode
}

export type CreateCardholderResult = {
  status: 'idle' | 'submitting'
  isSubmitting: boolean
  submitError: ApolloError | null
  termsDisclosure: TermsDisclosure
  dateFieldOrder: DateFieldOrder
  billingAddressCountryAllowlist: string[]
  /**
   * The form validates the values first. Nothing more is sent after a success. While the outcome of a request is
   * unknown, this repeats that request, whatever it is given.
   */
  onSubmit: (values: CardholderFormValues) => Promise<void>
}

/** The logic of a form that creates a cardholder. */
export function CreateCardholderHeadless({
  token,
  merchantCountry = '',
  binSponsor,
  onCardholderCreated,
  onCardholderCreationMissingResult,
  cryptoEnabled = false,
  extendedCryptoCountriesEnabled = false,
  submission,
  children,
}: Props) {
  const metrics = useMetrics()
  const [createCardholder] = useCreateCardholderMutation({
    token,
    component: 'CreateCardholderHeadless',
    refetchQueries: [cardholdersListQuery, cardholdersSearchLazyQuery],
  })
  // Whoever mounts this afresh for another attempt has dealt with the error of the one before.
  const [hasSubmitted, setHasSubmitted] = useState(false)
  const termsDisclosure = getProgramTermsDisclosure(binSponsor, merchantCountry)

  const { state, isSubmitting, submit } = useSubmission<CreateCardholderMutation, Variables>({
    ...(submission && { submission }),
    send: (request) => {
      const { acceptedSponsor: _sponsor, ...variables } = request
      return createCardholder({ variables })
    },
    onAttempt: () => metrics.increment(events.attempted, countryTags(merchantCountry)),
    onOutcome: (outcome) => {
      const created = outcome.status === 'succeeded' && outcome.data.v1CardoraCardholders
      if (created) {
        metrics.increment(events.succeeded, countryTags(merchantCountry))
        return onCardholderCreated({
          id: created.id,
          name: created.name,
          email: created.email ?? '',
          phoneNumber: created.phoneNumber,
          billingAddress: null,
          termsAcceptance: addTermsAcceptance(noTermsAccepted, outcome.variables.acceptedSponsor, true),
        })
      }
      const error = getError(outcome)
      if (!error) onCardholderCreationMissingResult?.()
      return metrics.increment(events.failed, {
        expected_error: isExpectedGraphQLError(error, CREATE_CARDHOLDER_EXPECTED_ERRORS),
      })
    },
  })

  const onSubmit = async (values: CardholderFormValues) => {
    setHasSubmitted(true)
    const acceptedSponsor = values.acceptedTerms ? termsDisclosure.binSponsor : null
    const input: OpenapiPostV1CardoraCardholdersInput = {
      name: values.cardholderName,
      email: values.cardholderEmail,
      ...(values.cardholderPhone && { phone_number: values.cardholderPhone }),
      billing: { address: toAddressInput(values.billingAddress) },
      individual: toIndividualInput(values, acceptedSponsor),
      type: 'individual',
    }
    await submit({ input, acceptedSponsor })
  }

  return children({
    status: isSubmitting ? 'submitting' : 'idle',
    isSubmitting,
    submitError: hasSubmitted ? getError(state) : null,
    termsDisclosure,
    dateFieldOrder: getDateFieldOrder(merchantCountry),
    billingAddressCountryAllowlist: reducedShippableCountriesForMerchant(
      merchantCountry,
      cryptoEnabled,
      extendedCryptoCountriesEnabled,
    ),
    onSubmit,
  })
}

/** Null also for a missing result, which has its own callback. */
function getError(state: { status: string; error?: unknown }): ApolloError | null {
  const error = state.error ? toApolloError(state.error) : null
  return error && !isMissingResult(error) ? error : null
}
