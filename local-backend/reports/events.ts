import { type Customer, day, type Dispute, type Ledger, type Payment, type Payout } from '../ledger/ledger'
import { type Subscription, subscriptionsOf } from '../seed/subscriptions'

/** Something that happened, with whom or what it happened to. */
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

/** Like the real API, the backend remembers events for a month. */
const memory = 30 * day

type News = HistoryEvent extends infer Event ? (Event extends unknown ? Omit<Event, 'id'> : never) : never

/** What happened lately, newest first. */
export function recentEventsOf(ledger: Ledger, now: number): HistoryEvent[] {
  const events: HistoryEvent[] = []
  const note = (subject: string, news: News) => {
    if (news.created <= now && news.created > now - memory) {
      events.push({ ...news, id: `evt_${subject}_${news.type.replaceAll('.', '_')}` } as HistoryEvent)
    }
  }
  for (const payment of ledger.payments) notePayment(note, payment)
  for (const customer of ledger.customers) {
    note(customer.id, { type: 'customer.created', created: customer.created, customer })
  }
  for (const subscription of subscriptionsOf(ledger)) noteSubscription(note, subscription)
  for (const payout of ledger.payouts) {
    if (payout.status === 'paid' || payout.status === 'failed') {
      note(payout.id, { type: `payout.${payout.status}`, created: payout.arrival, payout })
    }
  }
  return events.sort((one, other) => other.created - one.created || (one.id < other.id ? -1 : 1))
}

type Note = (subject: string, news: News) => void

function notePayment(note: Note, payment: Payment): void {
  const { id, created, status, dispute } = payment
  if (status === 'succeeded' || status === 'failed') {
    note(id, { type: `charge.${status}`, created, payment })
  }
  let refunded = 0
  for (const refund of payment.refunds) {
    if (refund.status === 'failed') continue
    refunded += refund.amount
    note(refund.id, { type: 'charge.refunded', created: refund.created, payment, refunded })
  }
  if (!dispute) return
  const opened = { ...dispute, status: 'needs_response' as const }
  note(dispute.id, { type: 'charge.dispute.created', created: dispute.created, payment, dispute: opened })
  if (dispute.status === 'won' || dispute.status === 'lost') {
    note(dispute.id, { type: 'charge.dispute.closed', created: dispute.respondBy, payment, dispute })
  }
}

function noteSubscription(note: Note, subscription: Subscription): void {
  const { id, created, trialEnd, canceledAt } = subscription
  note(id, { type: 'customer.subscription.created', created, subscription })
  const reminder = trialEnd && trialEnd - 3 * day
  if (reminder && (canceledAt ?? Infinity) > reminder) {
    note(id, { type: 'customer.subscription.trial_will_end', created: reminder, subscription })
  }
  if (canceledAt) note(id, { type: 'customer.subscription.deleted', created: canceledAt, subscription })
}
