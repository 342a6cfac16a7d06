/*
 * Turns the outcome of sending into one result for `children`: failure, loading, or success with
 * the recipient. A payment that can still be canceled is polled, so a success on screen can later
 * become canceled or turn into a failure. An error from sending takes precedence and switches off
 * both the account query and the polling.
 */
import { checkPermissions } from '@wisp/data'
import { type ReactNode, useEffect } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { getRecipientFromAccountOrId } from '../../recipients/recipientFromAccount'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import { findMoneyRefusal } from '../../submission/findMoneyRefusal'
import { useMoneyMoved } from '../../submission/useMoneyMoved'
import type { PayoutDetails } from '../flow/PayoutDetails'
import useRetrieveAccountQuery from '../networks/useRetrieveAccountQuery'
import type { OutboundMoneyResult } from '../OutboundMoneyResult'
import useRetrieveOutboundPaymentQuery from './useRetrieveOutboundPaymentQuery'

type Outcome = { payoutDetails: PayoutDetails }

export type PayoutResult =
  | { status: 'loading'; error: null }
  /** Nothing was sent, or it came back. */
  | (Outcome & { status: 'failure'; error: unknown; expectedArrivalDate: null })
  | (Outcome & {
      status: 'success'
      error: null
      recipient: RecipientSummary
      /** A time in ISO 8601. */
      expectedArrivalDate: string | null
      /**
       * Follows the latest status that was fetched, and so can change while the result is on
       * screen.
       */
      cancelable: boolean
      /** Canceled after it was sent, perhaps on another device. */
      isCanceled: boolean
    })

type Props = {
  /** With the right to read the recipient. */
  token: CapabilityToken
  /**
   * Either this or `error` has to be given. With neither, the component throws.
   */
  outboundPaymentResult: OutboundMoneyResult | null
  error: unknown
  payoutDetails: PayoutDetails
  recipientId: string
  children: (result: PayoutResult) => ReactNode
}

const component = 'PayoutResultHeadless'
const pollInterval = 3000

/** What came of a payout. Follows it for as long as it can be canceled. */
export function PayoutResultHeadless({
  token,
  outboundPaymentResult: payment,
  error,
  payoutDetails,
  recipientId,
  children,
}: Props) {
  const account = useRetrieveAccountQuery({
    token,
    variables: { account_id: recipientId },
    component,
    skip: Boolean(error) || !payment,
  })
  // With an error the payment is passed as `null`, so nothing is polled. `refusal` is taken out
  // here because the rest is spread into the success result.
  const { refusal, ...latest } = useLatestPayment(token, error ? null : payment)

  if (error || refusal) {
    return children({
      status: 'failure',
      expectedArrivalDate: null,
      payoutDetails,
      error: error || refusal,
    })
  }
  if (!payment) {
    throw new Error(
      '[PayoutResultHeadless] Both outboundPaymentResult and error are null. One must be provided.',
    )
  }
  // Waits for the first answer only. A refetch over cached data does not bring back the loading
  // state, and a failed account query still shows the success, with the recipient's id alone.
  if (account.loading && !account.data && !account.error) return children({ status: 'loading', error: null })
  return children({
    status: 'success',
    expectedArrivalDate: payment.expectedArrivalDate,
    payoutDetails,
    recipient: getRecipientFromAccountOrId(account.data?.v2RetrieveAccount, recipientId),
    error: null,
    ...latest,
  })
}

function useLatestPayment(token: CapabilityToken, payment: OutboundMoneyResult | null) {
  // Without the right to read the payment, the query is skipped and `cancelable` stays as it was
  // when the payment was sent.
  const statusToken = checkPermissions(token, { Query_v2RetrieveOutboundPayment: true })
  const { data, previousData, startPolling, stopPolling } = useRetrieveOutboundPaymentQuery(
    statusToken && payment?.cancelable
      ? {
          token: statusToken,
          variables: { id: payment.id },
          component,
          fetchPolicy: 'network-only',
          errorPolicy: 'all',
        }
      : { skip: true, component },
  )
  // The previous answer bridges a moment without data, so the result does not jump back to its
  // first state.
  const found = (data ?? previousData)?.v2RetrieveOutboundPayment
  // That previous answer may belong to another payment, so a record with a different id is
  // ignored.
  const record = found?.id === payment?.id ? found : undefined
  const isCanceled = record?.status === 'canceled'
  // A canceled payment is not treated as refused. It stays a success with `isCanceled` set.
  const refusal = isCanceled ? undefined : findMoneyRefusal(record?.status)
  const hasFailed = refusal !== undefined
  // Until a record arrives, the payment's own value holds. If it was sent as cancelable and a
  // later record says `cancelable: false`, this becomes false and polling stops.
  const cancelable = payment?.cancelable === true && !hasFailed && (record?.cancelable ?? true)

  const isPolling = Boolean(statusToken) && cancelable
  // The cleanup stops the polling when the payment can no longer be canceled and when the
  // component unmounts.
  useEffect(() => {
    if (!isPolling) return undefined
    startPolling(pollInterval)
    return stopPolling
  }, [isPolling, startPolling, stopPolling])

  const moneyMoved = useMoneyMoved()
  // Depends on the boolean and not on `refusal`, so a new refusal value from a later render does
  // not report the same failure again.
  useEffect(() => {
    if (hasFailed) moneyMoved()
  }, [hasFailed, moneyMoved])
  return { cancelable, isCanceled, refusal }
}
