/*
 * Computes the value of each chart for one interval. `activityIn` first gathers what was created
 * in the interval, and every function in `figures` works from that result alone, without going
 * back to the ledger. A refund or dispute therefore belongs to the interval in which it was
 * created, not to that of its payment.
 */
import type { Interval } from '../calendar'
import { netOf } from '../ledger/balances'
import { type Entry, type EntryType, receivedOf } from '../ledger/entries'
import { entriesBetween, type Ledger } from '../ledger/ledger'
import { isHighRisk } from '../ledger/payments'
import { collectedFeeOf, connectedAccountsOf } from '../seed/connectedAccounts'

/** What was created during one interval. */
type Activity = { entries: Entry[]; newCustomers: number; newConnectedAccounts: number }

export function activityIn(ledger: Ledger, { start, end }: Interval): Activity {
  // The start is included and the end is not, so a record on the border of two adjacent intervals
  // is counted once.
  const count = (records: { created: number }[]) =>
    records.filter(({ created }) => created >= start && created < end).length
  return {
    entries: entriesBetween(ledger, start, end),
    newCustomers: count(ledger.customers),
    newConnectedAccounts: count(connectedAccountsOf(ledger)),
  }
}

const sum = <Item>(items: Item[], amountOf: (item: Item) => number) =>
  items.reduce((total, item) => total + amountOf(item), 0)

const allPayments = ({ entries }: Activity) => entries.filter((entry) => entry.type === 'payment')

/** Includes payments that were refunded or disputed later. */
const successfulPayments = (activity: Activity) =>
  allPayments(activity).filter(({ status }) => status === 'succeeded')

/**
 * Later refunds and disputes are not taken off here; `net_volume` is the figure that includes
 * them.
 */
const grossVolume = (activity: Activity) =>
  sum(successfulPayments(activity), (payment) => receivedOf(payment).amount)

const disputeCount = ({ entries }: Activity) => entries.filter(({ type }) => type === 'dispute').length

/**
 * Entries of other types, such as payouts, move money without being sales and stay out of the net
 * volume.
 */
const salesTypes = new Set<EntryType>(['payment', 'refund', 'dispute', 'dispute_reversal'])

/** Each chart's value for one interval: minor units, a count or a fraction. */
export const figures = {
  gross_volume: grossVolume,
  net_volume: ({ entries }) => netOf(entries.filter(({ type }) => salesTypes.has(type))),
  successful_charge_count: (activity) => successfulPayments(activity).length,
  new_customer_count: ({ newCustomers }) => newCustomers,
  average_volume_per_user: (activity) => {
    // Payers are told apart by e-mail, so several payments with one address count as one payer. A
    // volume of 10000 from three payers gives 3333; without payers the result is 0 instead of a
    // division by zero.
    const payers = new Set(successfulPayments(activity).map(({ payer }) => payer.email)).size
    return payers && Math.round(grossVolume(activity) / payers)
  },
  default_rule_impact_count: (activity) => allPayments(activity).filter(isHighRisk).length,
  dispute_activity: (activity) => {
    const paid = successfulPayments(activity).length
    // Two disputes against 50 successful payments give 0.04. The disputes may concern payments
    // from earlier intervals. Without successful payments the result is 0.
    return paid && disputeCount(activity) / paid
  },
  dispute_count: disputeCount,
  'applications/new_user_count': ({ newConnectedAccounts }) => newConnectedAccounts,
  'applications/gross_volume': grossVolume,
  'applications/gross_earnings_volume': (activity) => sum(successfulPayments(activity), collectedFeeOf),
} satisfies Record<string, (activity: Activity) => number>
