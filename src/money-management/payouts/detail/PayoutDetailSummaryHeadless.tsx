/*
 * Reads one payout and reduces it to a formatted amount and a status badge for a render function.
 * Until the payout is there, the function gets the loading result, so `payout` is non-null exactly
 * when the status is 'success'.
 */
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { getBadgeTypeForStatus, getDisplayStatus, type PayoutBadgeType } from '../payoutStatus'
import { usePayoutDetail } from './readPayout'

export type PayoutSummaryDisplay = { amount: string; badge: { type: PayoutBadgeType; status: string } }

export type PayoutSummaryResult =
  { status: 'loading'; payout: null } | { status: 'success'; payout: PayoutSummaryDisplay }

type Props = { payoutId: string; children: (result: PayoutSummaryResult) => ReactNode }

export function PayoutDetailSummaryHeadless({ payoutId, children }: Props) {
  const intl = useIntl()
  const payout = usePayoutDetail(payoutId, 'PayoutDetailSummaryHeadless')
  if (!payout) return children({ status: 'loading', payout: null })
  // A withdrawal has a negative amount, which goes to the formatter with its sign.
  return children({
    status: 'success',
    payout: {
      amount: intl.formatCurrency(payout.amount, { currency: payout.currency }),
      badge: { type: getBadgeTypeForStatus(payout), status: getDisplayStatus(payout) },
    },
  })
}
