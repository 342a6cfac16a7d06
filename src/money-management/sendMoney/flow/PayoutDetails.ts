import type { OutboundDestination } from '../../recipients/OutboundDestination'

/** In minor units, with the currency in lower case. */
type Amount = { value: number; currency: string }

/** What the user entered on the payout-details step. */
export type PayoutDetails = {
  /** What leaves the source account. */
  amount: Amount
  /** Only when the money arrives in another currency. */
  destinationAmount?: Amount
  /** Only when the money arrives in another currency and a rate is known. */
  estimatedRate?: number
  /** The side that the user typed. Only when the money arrives in another currency. */
  lockedField?: 'source' | 'destination'
  financialAccountId: string
  financialAccountDisplayName?: string
  payoutMethodId: string
  payoutMethod: OutboundDestination | null
  network: string
}
