/*
 * Cancels a payout and hands the state of that attempt to `children`, together with the recipient.
 * The recipient is loaded from the start, while the payment is canceled when `children` calls the
 * function it is given. The answer of the mutation then decides what is rendered: canceled, too
 * late, or an error. Each attempt is also counted in analytics and metrics.
 */
import { getGraphQLErrorCode, isExpectedGraphQLError } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useBusy } from '@/utils/useBusy'
import { useAnalytics, useMetrics } from '../../core/scopedObservability'
import { getRecipientFromAccountOrId } from '../../recipients/recipientFromAccount'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import useRetrieveAccountQuery from '../networks/useRetrieveAccountQuery'
import type { OutboundMoneyResult } from '../OutboundMoneyResult'
import {
  sendMoneyFlowAnalyticsEvents,
  sendMoneyFlowMetricsEvents,
} from '../selectRecipient/sendMoneyFlowEvents'
import useCancelOutboundPaymentMutation, {
  CANCEL_PAYOUT_EXPECTED_ERRORS,
} from './useCancelOutboundPaymentMutation'

export type CancelPayoutResult =
  | { status: 'loading' }
  | { status: 'error'; error: unknown }
  | {
      status: 'success'
      recipient: RecipientSummary
      /**
       * Undefined until an attempt has been decided. `not_cancelable` is a final answer, so it
       * arrives with the status `success` and not as an error.
       */
      canceledStatus: 'canceled' | 'not_cancelable' | undefined
      /** Only while nothing is decided. */
      cancelPayout: (() => Promise<void>) | undefined
    }

type Props = {
  /** With the rights to cancel a payment and to read the recipient. */
  token: CapabilityToken
  recipientId: string
  merchantCountry: string | null
  outboundPaymentResult: Pick<OutboundMoneyResult, 'id'>
  /** After every attempt: a failed one may have taken effect. The place to refresh the balances. */
  onAttempted?: () => void
  children: (result: CancelPayoutResult) => ReactNode
}

const analyticsEvents = sendMoneyFlowAnalyticsEvents.cancel_payout.events
const metricsEvents = sendMoneyFlowMetricsEvents.cancel_payout.events
const component = 'CancelPayoutHeadless'

export function CancelPayoutHeadless({
  token,
  recipientId,
  merchantCountry,
  outboundPaymentResult: { id },
  onAttempted,
  children,
}: Props) {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const account = useRetrieveAccountQuery({ token, variables: { account_id: recipientId }, component })
  const [cancelPayment, { data, error, loading }] = useCancelOutboundPaymentMutation({ component })
  const { run } = useBusy()

  async function cancelPayout() {
    // An unknown merchant country is left out of the tags. A known one is put in upper case, so
    // `us` and `US` count as the same country.
    const tags = merchantCountry ? { country: merchantCountry.toUpperCase() } : {}
    analytics.action(analyticsEvents.attempted)
    metrics.increment(metricsEvents.attempted, tags)
    const outcome = await cancelPayment({ token, variables: { id } })
    onAttempted?.()
    // Anything but the status `canceled` counts as failed, including a reply without data.
    // `expected_error` keeps the foreseen refusals apart from real faults in the metrics.
    if (outcome.data?.v2CancelOutboundPayment?.status === 'canceled') {
      analytics.action(analyticsEvents.succeeded)
      metrics.increment(metricsEvents.succeeded, tags)
    } else {
      metrics.increment(metricsEvents.failed, {
        ...tags,
        expected_error: isExpectedGraphQLError(outcome.error, CANCEL_PAYOUT_EXPECTED_ERRORS),
      })
    }
  }

  // This error code is an outcome for the user: it sets `canceledStatus` to `not_cancelable` and
  // is exempt from the error branch below, which takes every other error.
  const isTooLate = getGraphQLErrorCode(error) === 'outbound_payment_not_cancelable'
  const isCanceled = data?.v2CancelOutboundPayment?.status === 'canceled'
  const canceledStatus = isTooLate ? 'not_cancelable' : isCanceled ? 'canceled' : undefined
  // Once something is decided, the recipient does not matter.
  if (account.loading && !account.data && !account.error && !canceledStatus)
    return children({ status: 'loading' })
  if (error && !isTooLate) return children({ status: 'error', error })
  // While the mutation runs, `children` gets no `cancelPayout`, so a second attempt cannot be
  // started from this result.
  if (loading) return children({ status: 'loading' })
  // A recipient that failed to load does not block canceling: the summary then has the id without
  // a name.
  return children({
    status: 'success',
    canceledStatus,
    cancelPayout: canceledStatus ? undefined : () => run(cancelPayout),
    recipient: getRecipientFromAccountOrId(account.data?.v2RetrieveAccount, recipientId),
  })
}
