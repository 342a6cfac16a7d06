/*
 * Derives the event feed from the ledger's records on each call; no events are stored.
 * `recentEventsOf` goes through payments, customers, subscriptions and payouts, and passes what
 * happened to each of them to `add`. The helpers get the same `add`, so one place applies the time
 * window and makes the ids. They can therefore offer events that are still to come or long past.
 */
import { day } from '../calendar'
import type { Customer } from '../ledger/customers'
import {
  countsInBalances,
  type Dispute,
  type Payment,
  type Payout,
  payoutStatusOf,
  receivedOf,
} from '../ledger/entries'
import { entriesOf, type Ledger } from '../ledger/ledger'
import { disputeOf, refundsOf } from '../ledger/payments'
import { type Subscription, subscriptionsOf } from '../seed/subscriptions'

/** An event of the feed, with the records that it is about. */
export type HistoryEvent = { id: string; created: number } & (
  | { type: 'charge.succeeded' | 'charge.failed'; payment: Payment }
  | { type: 'charge.refunded'; payment: Payment; refunded: number }
  | { type: 'charge.dispute.created' | 'charge.dispute.closed'; payment: Payment; dispute: Dispute }
  | { type: 'customer.created'; customer: Customer }
  | {
      type:
        | 'customer.subscription.created'
        | 'customer.subscription.deleted'
        | 'customer.subscription.trial_will_end'
      subscription: Subscription
    }
  | { type: 'payout.paid' | 'payout.failed'; payout: Payout }
)

/** Like the real API, the backend keeps events for a month. */
const retention = 30 * day

/**
 * The conditional type applies `Omit` to each member of the union in turn, which keeps every
 * `type` tied to its own records. `Omit` on the whole union would keep only the keys that all
 * members share.
 */
type EventData = HistoryEvent extends infer Event
  ? Event extends unknown
    ? Omit<Event, 'id'>
    : never
  : never

/** Newest first. */
export function recentEventsOf(ledger: Ledger, now: number): HistoryEvent[] {
  const events: HistoryEvent[] = []
  const add = (subject: string, data: EventData) => {
    // An event at exactly `now` is kept, and one that is exactly 30 days old is dropped. The id is
    // built from subject and type, so it is the same on every call, and one record can have
    // several events.
    if (data.created <= now && data.created > now - retention) {
      events.push({ ...data, id: `evt_${subject}_${data.type.replaceAll('.', '_')}` } as HistoryEvent)
    }
  }
  for (const payment of entriesOf(ledger, 'payment')) addPaymentEvents(add, payment)
  for (const customer of ledger.customers) {
    add(customer.id, { type: 'customer.created', created: customer.created, customer })
  }
  for (const subscription of subscriptionsOf(ledger)) addSubscriptionEvents(add, subscription)
  for (const payout of entriesOf(ledger, 'payout')) {
    const status = payoutStatusOf(payout, now)
    if (status === 'paid' || status === 'failed') {
      add(payout.id, { type: `payout.${status}`, created: payout.availableOn, payout })
    }
  }
  // Events of the same second are ordered by id, which keeps the order the same between calls.
  return events.sort((one, other) => other.created - one.created || (one.id < other.id ? -1 : 1))
}

type AddEvent = (subject: string, data: EventData) => void

function addPaymentEvents(add: AddEvent, payment: Payment): void {
  const { id, created, status } = payment
  const dispute = disputeOf(payment)
  if (status === 'succeeded' || status === 'failed') {
    add(id, { type: `charge.${status}`, created, payment })
  }
  // A running total: refunds that count 300 and then 200 give events with `refunded` 300 and 500.
  // Those that do not count in balances get no event and add nothing.
  let refunded = 0
  for (const refund of refundsOf(payment).reverse()) {
    if (!countsInBalances(refund)) continue
    refunded += receivedOf(refund).amount
    add(refund.id, { type: 'charge.refunded', created: refund.created, payment, refunded })
  }
  if (!dispute) return
  // A copy, so that the opening event shows the dispute as unanswered even after it is won or
  // lost, without changing the ledger's record.
  const opened = { ...dispute, disputeStatus: 'needs_response' as const }
  add(dispute.id, { type: 'charge.dispute.created', created: dispute.created, payment, dispute: opened })
  if (dispute.disputeStatus === 'won' || dispute.disputeStatus === 'lost') {
    // The response deadline serves as the closing time, so a dispute already marked won or lost
    // has no closing event until then.
    add(dispute.id, { type: 'charge.dispute.closed', created: dispute.respondBy, payment, dispute })
  }
}

function addSubscriptionEvents(add: AddEvent, subscription: Subscription): void {
  const { id, created, trialEnd, canceledAt } = subscription
  add(id, { type: 'customer.subscription.created', created, subscription })
  // Without a trial there is no reminder. If a trial ends on day 14, the reminder falls on day 11:
  // a cancellation on day 10 prevents it, one on day 12 does not.
  const reminder = trialEnd && trialEnd - 3 * day
  if (reminder && (canceledAt ?? Infinity) > reminder) {
    add(id, { type: 'customer.subscription.trial_will_end', created: reminder, subscription })
  }
  if (canceledAt) add(id, { type: 'customer.subscription.deleted', created: canceledAt, subscription })
}
