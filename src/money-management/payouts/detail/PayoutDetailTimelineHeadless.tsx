/*
 * Reads one payout and passes its timeline, built by `getPayoutTimeline`, to a render function;
 * `items` is null until the payout has loaded.
 */
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { getPayoutTimeline, type PayoutTimelineEvent } from './payoutTimeline'
import { usePayoutDetail } from './readPayout'

export type PayoutTimelineResult = {
  status: 'loading' | 'success'
  items: PayoutTimelineEvent[] | null
  error: null
}

type Props = { payoutId: string; children: (result: PayoutTimelineResult) => ReactNode }

export function PayoutDetailTimelineHeadless({ payoutId, children }: Props) {
  const intl = useIntl()
  const payout = usePayoutDetail(payoutId, 'PayoutDetailTimelineHeadless')
  if (!payout) return children({ status: 'loading', items: null, error: null })
  // The array is built anew on each render, so its identity cannot serve as a memo key.
  return children({ status: 'success', items: getPayoutTimeline(payout, intl), error: null })
}
