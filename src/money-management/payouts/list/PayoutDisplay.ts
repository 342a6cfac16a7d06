import type { PayoutsListQuery } from '../../activityTypes/usePayoutsListQuery.generated'
import { getDestinationFromPayout, type PayoutDestinationSummary } from '../payoutDestination'
import { getBadgeTypeForStatus, getDisplayStatus, type PayoutBadgeType } from '../payoutStatus'

export type PayoutDisplay = {
  id: string
  amount: number
  currency: string
  /** The display status. */
  status: string
  badgeType: PayoutBadgeType
  destination: PayoutDestinationSummary | null
  /** Unix seconds. The key is always present: the payout row tells this record from a raw one by it. */
  arriveBy: number
  isInstant: boolean
}

type ListedPayout = NonNullable<PayoutsListQuery['v1Payouts']>['data'][number]

export const toPayoutDisplay = (payout: ListedPayout): PayoutDisplay => ({
  id: payout.id,
  amount: payout.amount,
  currency: payout.currency,
  status: getDisplayStatus(payout),
  badgeType: getBadgeTypeForStatus(payout),
  destination: getDestinationFromPayout(payout),
  arriveBy: payout.arrivalDate,
  isInstant: payout.method === 'instant',
})
