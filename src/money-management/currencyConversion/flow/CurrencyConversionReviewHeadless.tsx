/*
 * Runs the review step of a conversion without any markup of its own: `children` gets the state
 * and draws it. The reviewed amounts and the quote come from the transfer flow context, and
 * `useSubmission` sends the mutation and tracks its outcome. A success is stored in the context,
 * recorded and passed to `onSuccess`; a refusal becomes either an error text for `children` or a
 * thrown error. The request names only the amount the user typed.
 */
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { useAnalytics, useMetrics } from '../../core/scopedObservability'
import { type SubmissionApprovalModal, useSubmission } from '../../submission/useSubmission'
import {
  transferMoneyFlowAnalyticsEvents,
  transferMoneyFlowMetricsEvents,
} from '../../transfer/state/transferEvents'
import type { CurrencyConversionResult } from '../../transfer/state/TransferFlowContext'
import { useTransferFlowContext } from '../../transfer/state/useTransferFlowContext'
import {
  classifyCurrencyConversionError,
  conversionErrorMessages,
  type CurrencyConversionErrorClass,
  isCurrencyConversionErrorRetryable,
} from './currencyConversionErrors'
import useCreateCurrencyConversionV1Mutation from './useCreateCurrencyConversionV1Mutation'
import type { CreateCurrencyConversionV1MutationVariables } from './useCreateCurrencyConversionV1Mutation.generated'
import { useIsFeeInclusive } from './useIsFeeInclusive'

export type ConversionErrorInfo = {
  code: CurrencyConversionErrorClass
  title: string
  description: string
  /** Whether going back to the input, for a new exchange rate, can help. */
  isRetryable: boolean
}

type Review = ReturnType<typeof useTransferFlowContext<'review:currency-conversion'>>

/**
 * The fee's fields are merged in at the top level, not nested, to match the spread in the call to
 * `children`.
 */
export type CurrencyConversionReviewResult = Pick<
  Review,
  'source' | 'destination' | 'amount' | 'destinationAmount' | 'fxQuote'
> &
  Review['currencyConversionFee'] & {
    isFeeInclusive: boolean
    isSubmitting: boolean
    /** The step must not be left: the money is moving, or may have moved. */
    isLocked: boolean
    /** The answer was lost. Say so, and offer only `onSubmit`, which repeats the same request, and closing. */
    isOutcomeUnknown: boolean
    onSubmit: () => void
    /**
     * Set only after a refusal that could be classified. A lost answer shows up in
     * `isOutcomeUnknown` instead.
     */
    errorInfo: ConversionErrorInfo | undefined
  }

type Props = {
  /**
   * Called last, once the result is in the flow context.
   */
  onSuccess: (result: CurrencyConversionResult) => void
  approvalModal?: SubmissionApprovalModal
  children: (result: CurrencyConversionReviewResult) => ReactNode
}

const { attempted, succeeded } = transferMoneyFlowAnalyticsEvents.convert_currency.events
const metricNames = transferMoneyFlowMetricsEvents.convert_currency.events

/**
 * Leaves just the input for a submission to supply; the other variables of the mutation are not
 * set here.
 */
type Variables = Pick<CreateCurrencyConversionV1MutationVariables, 'input'>

/** Converts the reviewed amount. Refusals without a text of their own go to the nearest error boundary. */
export function CurrencyConversionReviewHeadless({ onSuccess, approvalModal, children }: Props) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const review = useTransferFlowContext('review:currency-conversion')
  const { source, destination, amount, destinationAmount, fxQuote, currencyConversionFee } = review
  const isFeeInclusive = useIsFeeInclusive(source)
  const [createConversion] = useCreateCurrencyConversionV1Mutation({
    component: 'CurrencyConversionReviewHeadless',
  })

  const { flow } = review.activeFlow
  const country = review.merchantCountry?.toUpperCase()
  // The country is left out when it is not known, since spreading undefined adds no key.
  const measure = (name: string) => metrics.increment(name, { flow, ...(country && { country }) })

  // The other amount follows the exchange rate.
  const typed = review.lastEditedField === 'source' ? amount : destinationAmount
  // The payment is described by the typed side: if the user entered 9000 eur as the destination,
  // it is 9000 eur, whatever the source amount comes to.
  const { state, isSubmitting, isLocked, submit } = useSubmission({
    approvalModal,
    send: (variables: Variables) => createConversion({ variables }),
    payment: { kind: 'conversion', amount: typed.value, currency: typed.currency },
    // The amount reported here is the source amount even when the destination was typed, so that
    // it fits `source_currency`.
    onAttempt: () => {
      measure(metricNames.attempted)
      analytics.action(attempted, {
        flow,
        source_currency: amount.currency,
        destination_currency: destination.currency,
        submitted_amount: String(amount.value),
      })
    },
    onOutcome: (outcome) => {
      // False for an outcome other than success, and empty if the answer holds no conversion; in
      // both cases nothing is stored or reported.
      const result = outcome.status === 'succeeded' && outcome.data.v1TillbookCurrencyConversions
      if (!result) return
      // Stored before `onSuccess` runs, so that a step opened by it can find the result in the
      // context.
      review.setCurrencyConversionResult(result)
      measure(metricNames.succeeded)
      // These amounts come from the server's result, not from the review, as the server works out
      // the side that was not typed.
      analytics.action(succeeded, {
        flow,
        source_currency: result.sourceCurrency,
        destination_currency: result.destinationCurrency,
        source_amount: String(result.sourceAmount),
        destination_amount: String(result.destinationAmount),
      })
      onSuccess(result)
    },
  })

  const errorClass = state.status === 'refused' ? classifyCurrencyConversionError(state.error) : undefined
  // Thrown while rendering, because an error boundary does not catch what is thrown in an event
  // handler or a promise. It comes after the hooks, and before `children` could show a refusal
  // without a text.
  if (state.status === 'refused' && !errorClass) throw state.error

  return children({
    source,
    destination,
    amount,
    destinationAmount,
    fxQuote,
    ...currencyConversionFee,
    isFeeInclusive,
    isSubmitting,
    isLocked,
    isOutcomeUnknown: state.status === 'unknown',
    // The input is built on submit from the review of the latest render. For 10000 typed as source
    // it has `from_amount: 10000` and no `destination_amount`, next to the quote's id;
    // `financial_account` is added only if the source is one.
    onSubmit: () => void submit({ input: getInput(review) }),
    errorInfo: errorClass && {
      code: errorClass,
      title: intl.formatMessage(conversionErrorMessages[errorClass].title),
      description: intl.formatMessage(conversionErrorMessages[errorClass].description),
      isRetryable: isCurrencyConversionErrorRetryable(errorClass),
    },
  })
}

/** Sends the side that was typed: the server works out the other one. */
const getInput = ({
  source,
  destination,
  amount,
  destinationAmount,
  lastEditedField,
  fxQuote,
}: Review): Variables['input'] => ({
  source_currency: amount.currency,
  destination_currency: destination.currency,
  ...(lastEditedField === 'source'
    ? { from_amount: amount.value }
    : { destination_amount: destinationAmount.value }),
  fx_quote: fxQuote.id,
  ...(source.type === 'financial-account' && { financial_account: source.financialAccount.id }),
})
