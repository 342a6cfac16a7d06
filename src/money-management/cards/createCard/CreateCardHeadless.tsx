import type { ApolloError } from '@wisp/data'
import { type ReactNode, useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import {
  getProgramTermsDisclosure,
  hasAcceptedTerms,
  noTermsAccepted,
  type TermsDisclosure,
  toBinSponsor,
} from '../cardholder/cardholderTerms'
import type { CardFormValues, CardholderSummary, CardSourceAccount, CreatedCard } from './cardFormRecords'
import { getDirectCardShippingService, type ShippingService } from './cardRules'
import { getCardSources } from './cardSources'
import { convertFormToCardCreateInput } from './convertFormToCardCreateInput'
import { useCreateCardFlowContext } from './CreateCardFlowContext'
import { latestData, useCardholderLookup } from './useCardholderLookup'
import { useCardoraProgram } from './useCardoraProgram'
import { type CardSubmission, useCardSubmission } from './useCardSubmission'
import useFinancialAccountsForCardQuery from './useFinancialAccountsForCardQuery'
import useProgramsListQuery, { type CardoraProgram } from './useProgramsListQuery'

type Props = {
  token: MaybeToken
  /** In upper case, or empty. */
  merchantCountry: string
  /** In which the card should be backed. */
  preferredBalanceCurrency: string
  cardCurrency: string
  onCardCreated: (card: CreatedCard) => void
  eligibleFinancialAccountStatuses?: readonly string[]
  restrictedToFinancialAccountIds?: readonly string[]
  /** Tells a failure to record the accepted terms, after which no card was tried, from a failed card. */
  surfaceCardholderTermsUpdateErrors?: boolean
  /** Pass one owned by the flow if this component may remount before the card is known to exist. */
  submission?: CardSubmission
  /** For a flow without a button, which would otherwise wait for a request that a new sign-in has stopped. */
  reportsAbandoned?: boolean
  children: (result: CreateCardResult) => ReactNode
}

export type CreateCardResult = {
  /** "loading" only until everything has been read once. */
  status: 'loading' | 'ready' | 'submitting' | 'error'
  errorSource?: 'resources' | 'submission'
  submissionErrorSource?: 'cardholder_terms_update'
  submitError: ApolloError | null
  /** Reads again what the form needs, after a failure. */
  reload: () => void
  isSubmitting: boolean
  /** The form must not change: a card is being made, has been made, or may have been. */
  isLocked: boolean
  /** The card may exist. `onSubmit` then repeats the same request, whatever the form holds. */
  isOutcomeUnknown: boolean
  financialAccounts: CardSourceAccount[]
  cardholders: CardholderSummary[]
  cardholderSearch: ReturnType<typeof useCardholderLookup>['cardholderSearch']
  /** Rejects if the list could not be read. */
  refetchCardholders: () => Promise<CardholderSummary[]>
  /** The program of the new card, or null if none fits the chosen account. */
  cardoraProgram: CardoraProgram | null
  shippingService: ShippingService
  /** Whether the cardholder still has to accept the terms of the program's bank. */
  getTermsDisclosure: (cardholder: CardholderSummary | null) => TermsDisclosure
  onSubmit: (values: CardFormValues, cardholder: CardholderSummary | null) => Promise<void>
}

const component = 'CreateCardHeadless'
const openAccounts = ['open']

/** Everything for a form that creates a card. It works within `CreateCardFlowProvider`. */
export function CreateCardHeadless({
  token,
  merchantCountry,
  preferredBalanceCurrency,
  cardCurrency,
  onCardCreated,
  eligibleFinancialAccountStatuses: eligibleStatuses = openAccounts,
  restrictedToFinancialAccountIds: onlyIds,
  surfaceCardholderTermsUpdateErrors = false,
  submission: givenSubmission,
  reportsAbandoned = false,
  children,
}: Props) {
  const { financialAccountId, setup } = useCreateCardFlowContext('create-card')
  const options = { token, component, notifyOnNetworkStatusChange: true }
  const accountsRead = useFinancialAccountsForCardQuery(options)
  const programsRead = useProgramsListQuery(options)
  const lookup = useCardholderLookup(token)
  const { cardholders, cardholderSearch, refetchCardholders } = lookup

  const accounts = latestData(accountsRead)
  const listed = accounts?.v2ListFinancialAccounts?.data
  const financialAccounts = useMemo(
    () => getCardSources(listed ?? [], { preferredBalanceCurrency, eligibleStatuses, onlyIds }),
    [listed, preferredBalanceCurrency, eligibleStatuses, onlyIds],
  )
  const programs = latestData(programsRead)
  const cardoraProgram = useCardoraProgram({
    programs: programs?.v1CardoraProgramsList?.data,
    financialAccountType: financialAccounts.find(({ id }) => id === financialAccountId)?.type,
    preferredNetworkForSfaCards: setup?.preferredNetworkForSfaCards,
  })
  const shippingService = getDirectCardShippingService(merchantCountry, false)

  const getTermsDisclosure = (cardholder: CardholderSummary | null): TermsDisclosure => {
    const binSponsor = toBinSponsor(cardoraProgram?.binSponsor)
    const { shouldDisplay } = getProgramTermsDisclosure(binSponsor, merchantCountry)
    const isAccepted = hasAcceptedTerms(cardholder?.termsAcceptance ?? noTermsAccepted, binSponsor)
    // Only a person accepts terms.
    const isCompany = cardholder?.cardholderType === 'company'
    return { binSponsor, shouldDisplay: shouldDisplay && !isAccepted && !isCompany }
  }

  const submission = useCardSubmission({
    token,
    merchantCountry,
    onCardCreated,
    submission: givenSubmission,
    reportsAbandoned,
  })
  const onSubmit = (formValues: CardFormValues, cardholder: CardholderSummary | null) => {
    const known = [...cardholders, ...(cardholderSearch.results ?? [])]
    const recipient = cardholder ?? known.find(({ id }) => id === formValues.cardholderId)
    const terms = getTermsDisclosure(cardholder)
    return submission.order({
      input: convertFormToCardCreateInput({
        formValues,
        cardCurrency,
        program: cardoraProgram?.id ?? '',
        shippingRecipientName: recipient?.name ?? '',
        shippingService,
      }),
      acceptedSponsor: terms.shouldDisplay && formValues.acceptedTerms ? terms.binSponsor : null,
    })
  }

  // A failed reload counts only if there is nothing to go on with.
  const loadError =
    (!accounts && accountsRead.error) ||
    (!programs && programsRead.error) ||
    (!lookup.hasLoaded && lookup.error) ||
    null
  const hasLoaded = accounts && programs && lookup.hasLoaded

  return children({
    ...getStatus(),
    reload: () =>
      void Promise.allSettled([accountsRead.refetch(), programsRead.refetch(), refetchCardholders()]),
    isSubmitting: submission.isSubmitting,
    isLocked: submission.isLocked,
    isOutcomeUnknown: submission.isOutcomeUnknown,
    financialAccounts,
    cardholders,
    cardholderSearch,
    refetchCardholders,
    cardoraProgram,
    shippingService,
    getTermsDisclosure,
    onSubmit,
  })

  function getStatus(): Pick<
    CreateCardResult,
    'status' | 'errorSource' | 'submissionErrorSource' | 'submitError'
  > {
    if (loadError) return { status: 'error', errorSource: 'resources', submitError: loadError }
    if (!hasLoaded) return { status: 'loading', submitError: null }
    if (submission.isSubmitting) return { status: 'submitting', submitError: null }
    if (!submission.error) return { status: 'ready', submitError: null }
    const isAboutTerms = surfaceCardholderTermsUpdateErrors && submission.termsError
    return {
      status: 'error',
      errorSource: 'submission',
      ...(isAboutTerms && { submissionErrorSource: 'cardholder_terms_update' }),
      submitError: submission.error,
    }
  }
}
