export type PayoutBadgeType = 'positive' | 'negative' | 'neutral' | 'info'

type StatusInput = {
  status: string
  amount: number
  sentOutOfBand?: boolean | null
  delayReason?: string | null
}

const ordinaryDelays = ['no_delay', 'weekend', 'bank_holiday']

/** The API's status, except for "delayed", "withdrawn" and "out_of_band_transfer", which are derived here. */
export function getDisplayStatus({ status, amount, sentOutOfBand, delayReason }: StatusInput): string {
  if (status === 'pending' && delayReason && !ordinaryDelays.includes(delayReason)) return 'delayed'
  if (status === 'paid' && amount < 0) return sentOutOfBand ? 'out_of_band_transfer' : 'withdrawn'
  return status
}

/** For the payouts lists and a payout's page. Search results have their own colours: see `PayoutListItem`. */
export function getBadgeTypeForStatus(input: StatusInput): PayoutBadgeType {
  switch (getDisplayStatus(input)) {
    case 'paid':
      return 'positive'
    case 'failed':
      return 'negative'
    case 'in_transit':
      return 'info'
    default:
      return 'neutral'
  }
}
