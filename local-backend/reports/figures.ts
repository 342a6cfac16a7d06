import type { Ledger, Payment } from '../ledger/ledger'
import { collectedFeeOf, connectedAccountsOf } from '../seed/connectedAccounts'
import type { Interval } from './calendar'

/** Something that charts count, at the moment at which it counts. */
type Event =
  | { kind: 'payment'; time: number; payment: Payment }
  | { kind: 'refund' | 'dispute'; time: number; amount: number }
  | { kind: 'customer' | 'connectedAccount'; time: number }

/** Everything of the range, whenever the payments that it goes back to were made. */
export function eventsIn(ledger: Ledger, { start, end }: Interval): Event[] {
  const events: Event[] = []
  const note = (event: Event) => event.time >= start && event.time < end && events.push(event)
  for (const payment of ledger.payments) {
    note({ kind: 'payment', time: payment.created, payment })
    for (const { created, amount, status } of payment.refunds) {
      if (status !== 'failed') note({ kind: 'refund', time: created, amount })
    }
    const { dispute } = payment
    if (dispute) {
      note({ kind: 'dispute', time: dispute.created, amount: dispute.status === 'won' ? 0 : dispute.amount })
    }
  }
  for (const { created } of ledger.customers) note({ kind: 'customer', time: created })
  for (const { created } of connectedAccountsOf(ledger)) note({ kind: 'connectedAccount', time: created })
  return events
}

const sum = <Item>(items: Item[], amountOf: (item: Item) => number) =>
  items.reduce((total, item) => total + amountOf(item), 0)

const allPayments = (events: Event[]) =>
  events.flatMap((event) => (event.kind === 'payment' ? [event.payment] : []))

/** Those that brought money, also where it was given back later. */
const paymentsOf = (events: Event[]) => allPayments(events).filter(({ status }) => status === 'succeeded')

const count = (events: Event[], kind: Event['kind']) => events.filter((event) => event.kind === kind).length

const grossOf = (events: Event[]) => sum(paymentsOf(events), ({ amount }) => amount)

export const isHighRisk = ({ risk }: Payment) => risk !== 'normal'

/** Minor units, counts or fractions of whatever time the events come from. */
export const figures = {
  gross_volume: grossOf,
  net_volume: (events: Event[]) =>
    sum(paymentsOf(events), ({ amount, fee }) => amount - fee) -
    sum(events, (event) => ('amount' in event ? event.amount : 0)),
  successful_charge_count: (events: Event[]) => paymentsOf(events).length,
  new_customer_count: (events: Event[]) => count(events, 'customer'),
  average_volume_per_user: (events: Event[]) => {
    const payers = new Set(paymentsOf(events).map(({ payer }) => payer.email)).size
    return payers && Math.round(grossOf(events) / payers)
  },
  default_rule_impact_count: (events: Event[]) => allPayments(events).filter(isHighRisk).length,
  dispute_activity: (events: Event[]) => {
    const paid = paymentsOf(events).length
    return paid && count(events, 'dispute') / paid
  },
  dispute_count: (events: Event[]) => count(events, 'dispute'),
  'applications/new_user_count': (events: Event[]) => count(events, 'connectedAccount'),
  'applications/gross_volume': grossOf,
  'applications/gross_earnings_volume': (events: Event[]) => sum(paymentsOf(events), collectedFeeOf),
} satisfies Record<string, (events: Event[]) => number>
