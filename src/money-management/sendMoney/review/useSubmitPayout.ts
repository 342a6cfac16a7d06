/*
 * Runs one payout from the tap on send to its reported outcome. `submit` receives a callback that
 * first compares the current exchange rate with the one in the details and then builds the
 * request; a changed or unobtainable rate yields no request. What is built goes through
 * `createPayment`, and `onOutcome` turns the result into metrics, analytics and the owner's
 * callbacks. The payout details belong to the owner: a new rate is handed over through
 * `onPayoutDetailsChange` and has to come back as a prop before the next attempt can pass the
 * check.
 */
import { isExpectedGraphQLError } from '@wisp/data'
import { toApolloError } from '@wisp/data/errors'
import { useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import { isMissingResult } from '../../core/missingResult'
import { useFlag } from '../../core/flags'
import { useAnalytics, useMetrics, useReports } from '../../core/scopedObservability'
import { type SubmissionApprovalModal, useSubmission } from '../../submission/useSubmission'
import type { PayoutDetails } from '../flow/PayoutDetails'
import type { OutboundMoneyResult } from '../OutboundMoneyResult'
import type { FetchRates } from '../payoutDetails/InternationalSendConfig'
import { shouldPerformFX } from '../payoutDetails/payoutAmounts'
import {
  sendMoneyFlowAnalyticsEvents,
  sendMoneyFlowMetricsEvents,
} from '../selectRecipient/sendMoneyFlowEvents'
import {
  applyExchangeRate,
  getDestinationAmount,
  getPayoutRequest,
  type PayoutRequest,
  type Purpose,
} from './payoutRequest'
import useCreateOutboundPaymentMutation, {
  SUBMIT_PAYOUT_EXPECTED_ERRORS,
} from './useCreateOutboundPaymentMutation'

/** What a new exchange rate changed. The amounts are those of the side that the user did not type. */
export type RateUpdate = {
  expiredRate: number
  newRate: number
  expiredAmount: MoneyAmount
  newAmount: MoneyAmount
}

export type SubmitPayoutOptions = {
  /** With the right to create a payment. */
  token: CapabilityToken
  recipientId: string
  payoutDetails: PayoutDetails
  merchantCountry: string | null
  onSuccess: (result: OutboundMoneyResult) => void
  /** Nothing was sent. */
  onError: (error: unknown) => void
  approvalModal?: SubmissionApprovalModal
  /** Resolves with the secret of a passed step-up. Without it a request for one is a refusal. */
  onChallengeRequired?: (action: string, metadata: unknown) => Promise<string | null | undefined>
  /** Without it the exchange rate is not checked before sending. */
  onPayoutDetailsChange?: (details: PayoutDetails) => void
  /**
   * Called with the cache only when the mutation's answer contains a payment.
   */
  onUpdate?: (cache: unknown) => void
}

type InternationalSend = { enabled: boolean; fetchRates?: FetchRates }

const analyticsEvents = sendMoneyFlowAnalyticsEvents.submit_payout.events
const metricsEvents = sendMoneyFlowMetricsEvents.submit_payout.events

/** Keeps the second tap of a double tap from accepting figures that nobody has read. */
const timeToNotice = 700

/** Sends the reviewed payout at most once, and only at the exchange rate that the user has seen. */
export function useSubmitPayout({
  token,
  recipientId,
  payoutDetails,
  merchantCountry,
  internationalSend,
  onSuccess,
  onError,
  approvalModal,
  onChallengeRequired,
  onPayoutDetailsChange,
  onUpdate,
}: SubmitPayoutOptions & { internationalSend: InternationalSend | undefined }) {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const reports = useReports()
  const hasNetworkParams = useFlag('mmc_outbound_flows_network_params')
  const [rateUpdate, setRateUpdate] = useState<RateUpdate | null>(null)
  const [rateValidationError, setRateValidationError] = useState(false)
  // Without `onUpdate` the options are undefined and the mutation runs with its defaults.
  const [createPayment] = useCreateOutboundPaymentMutation(
    onUpdate && {
      update: (cache, { data }) => {
        if (data?.v2CreateOutboundPayment) onUpdate(cache)
      },
    },
  )

  const { amount, destinationAmount, estimatedRate, network } = payoutDetails
  const received = getDestinationAmount(payoutDetails)
  // The other amount follows the exchange rate.
  const typed = payoutDetails.lockedField === 'destination' ? received : amount
  // Left empty when the country is unknown, so the metrics carry no country tag instead of a null
  // one.
  const countryTag = merchantCountry ? { country: merchantCountry.toUpperCase() } : {}
  // Amounts are reported as strings in the unit they are held in, so 100.00 dollars is '10000'.
  const track = (name: string) =>
    analytics.action(name, {
      network,
      source_currency: amount.currency,
      source_amount: String(amount.value),
      destination_currency: received.currency,
      destination_amount: String(received.value),
      fx_rate: estimatedRate === undefined ? null : String(estimatedRate),
    })

  // `typed` describes the payment because it is the side that a new rate leaves alone: if 15,000
  // yen was typed, that figure holds while the dollars move from 100.00 to 93.75.
  const { state, isSubmitting, isLocked, submit } = useSubmission({
    approvalModal,
    send: (variables: PayoutRequest) => createPayment({ token, variables }),
    getMoneyStatus: ({ v2CreateOutboundPayment: payment }) => payment?.status,
    payment: {
      kind: 'outbound_payment',
      amount: typed.value,
      currency: typed.currency,
      partyId: recipientId,
    },
    ...(onChallengeRequired && {
      onChallenge: (metadata: unknown) => onChallengeRequired('outbound_payment_create', metadata),
    }),
    // Attempts are counted here and not in `submitPayout`, which also runs when the rate check
    // ends in no request.
    onAttempt: () => {
      track(analyticsEvents.attempted)
      metrics.increment(metricsEvents.attempted, countryTag)
    },
    onOutcome: (outcome) => {
      // An abandoned submission is neither a success nor a failure, so it reaches no metric and no
      // callback.
      if (outcome.status === 'abandoned') return
      const payment = outcome.status === 'succeeded' && outcome.data.v2CreateOutboundPayment
      if (payment) {
        track(analyticsEvents.succeeded)
        metrics.increment(metricsEvents.succeeded, { network, ...countryTag })
        const { id, status, cancelable, expected_arrival_date: expectedArrivalDate } = payment
        // A missing `cancelable` is passed on as false, so that cancelling is not offered on a
        // guess.
        onSuccess({ id, status, cancelable: cancelable ?? false, expectedArrivalDate })
      }
      if (outcome.status === 'succeeded') return
      const error = toApolloError(outcome.error)
      // Counts every outcome that is left, refused or not. `expected_error` separates refusals
      // about the payout, such as insufficient funds, from other failures.
      metrics.increment(metricsEvents.failed, {
        network,
        ...countryTag,
        expected_error: isExpectedGraphQLError(error, SUBMIT_PAYOUT_EXPECTED_ERRORS),
      })
      if (isMissingResult(error)) reports.error('Outbound payment mutation succeeded but returned no payment')
      // `onError` promises that nothing was sent, so it is called for a refusal only; an unknown
      // outcome shows through `isOutcomeUnknown` instead.
      if (outcome.status === 'refused') onError(outcome.error)
    },
  })

  /** Shows a changed rate in place of sending. */
  async function isRateUnchanged(): Promise<boolean> {
    const fetchRates = internationalSend?.enabled ? internationalSend.fetchRates : undefined
    // All four parts are needed: a source of rates, an owner that can take new details, a second
    // amount, and a rate to compare with. If one is missing, or the currencies need no exchange,
    // the payout goes on unchecked.
    const canCheck = fetchRates && onPayoutDetailsChange && destinationAmount && estimatedRate
    if (!canCheck || !shouldPerformFX(amount.currency, destinationAmount.currency)) return true

    // Reports the problem, raises `rateValidationError` and returns false, so a rate that cannot
    // be confirmed blocks the payout.
    const stop = (message: string, more?: object) => {
      const currencies = {
        source_currency: amount.currency,
        destination_currency: destinationAmount.currency,
      }
      reports.error(message, { extras: { ...currencies, ...more } })
      setRateValidationError(true)
      return false
    }
    let rate
    // A rejected fetch is caught here, so that it ends as a rate error and not as an exception
    // inside the submission.
    try {
      rate = (await fetchRates(amount.currency, destinationAmount.currency)).rate
    } catch (error) {
      return stop('[ReviewPayoutHeadless] Failed to refresh FX rate', {
        error_message: error instanceof Error ? error.message : String(error),
      })
    }
    // `!rate` covers null, undefined, zero and NaN; the second test covers negative rates.
    if (!rate || rate < 0) return stop('[ReviewPayoutHeadless] FX rate refresh returned no valid rate')
    // There is no tolerance: at a reviewed 150, even 150.01 counts as a change and stops the send.
    if (rate === estimatedRate) return true

    const updated = applyExchangeRate(payoutDetails, rate)
    // With the destination typed, it is the source that moves. Going from 150 to 160 with 15,000
    // yen typed shows 100.00 dollars as expired and 93.75 as new; with 100.00 dollars typed,
    // 15,000 yen gives way to 16,000.
    const isSourceChanged = payoutDetails.lockedField === 'destination'
    setRateUpdate({
      expiredRate: estimatedRate,
      newRate: rate,
      expiredAmount: isSourceChanged ? amount : destinationAmount,
      newAmount: isSourceChanged ? updated.amount : getDestinationAmount(updated),
    })
    // The next attempt compares against the rate in these details, so an owner that ignored them
    // would be stopped by the same change again.
    onPayoutDetailsChange(updated)
    // Holds back the answer, so the callback given to `submit` stays pending for 700 ms after the
    // new figures are handed over.
    await new Promise((resolve) => setTimeout(resolve, timeToNotice))
    return false
  }

  type Choices = { description: string; purpose: Purpose | undefined; notifiesRecipient: boolean }
  return {
    /** While the outcome is unknown, this repeats the same request, whatever it is given. */
    submitPayout: async (choices: Choices) => {
      await submit(async () => {
        // Clears the error of an earlier attempt before checking anew.
        setRateValidationError(false)
        // Undefined means that there is nothing to send. The check must come before the request is
        // built, since the request takes its amounts from the details just confirmed.
        if (!(await isRateUnchanged())) return undefined
        return getPayoutRequest(payoutDetails, {
          ...choices,
          recipientId,
          isInternationalSendEnabled: internationalSend?.enabled ?? false,
          hasNetworkParams,
        })
      })
    },
    /** Also until the result shows. */
    isSubmitting: isSubmitting || state.status === 'succeeded',
    isLocked,
    isOutcomeUnknown: state.status === 'unknown',
    rateUpdate,
    rateValidationError,
  }
}
