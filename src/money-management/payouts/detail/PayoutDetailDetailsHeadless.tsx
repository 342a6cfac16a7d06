import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { usePayoutDetail } from './readPayout'

export type TraceIdInfo = { status?: string | null; value?: string | null }

export type PayoutDetailsDisplay = {
  arrivalDate: string
  deliveryMethod: string | null
  fee: string
  payoutId: string
  /** Null for the kinds of payout that never have a trace id. */
  traceIdInfo: TraceIdInfo | null
}

export type PayoutDetailsResult =
  { status: 'loading'; payout: null } | { status: 'success'; payout: PayoutDetailsDisplay }

type Props = { payoutId: string; children: (result: PayoutDetailsResult) => ReactNode }

export function PayoutDetailDetailsHeadless({ payoutId, children }: Props) {
  const intl = useIntl()
  const payout = usePayoutDetail(payoutId, 'PayoutDetailDetailsHeadless')
  if (!payout) return children({ status: 'loading', payout: null })
  const { balanceTransaction, traceId, type } = payout
  const feeCurrency = balanceTransaction?.currency || payout.currency
  const hasTraceId = type !== 'payout_method' && type !== 'financial_account_balance'
  return children({
    status: 'success',
    payout: {
      arrivalDate: intl.formatDateTime(payout.arrivalDate * 1000, {
        style: 'medium-year-month-day-weekday',
        // A standard payout arrives on a calendar day, an instant one at a moment.
        ...(payout.method !== 'instant' && { timeZone: 'UTC' }),
      }),
      deliveryMethod: payout.method,
      // Null is no fee. An unreadable fee is NaN, and stays so.
      fee: feeCurrency ? intl.formatCurrency(balanceTransaction?.fee ?? 0, { currency: feeCurrency }) : '',
      payoutId: payout.id,
      traceIdInfo: hasTraceId ? { status: traceId?.status, value: traceId?.value } : null,
    },
  })
}
