/*
 * Turns the ledger's recent history into a paged feed of events. The handler narrows the events by
 * type, cuts a page, and only then has subjectOf build the record that each remaining event is
 * about. The event's type decides which of its fields is read: a payment, a dispute, a customer, a
 * payout or, for the remaining types, a subscription.
 */
import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { pageAfter } from '../api/lists'
import type { Payout } from '../ledger/entries'
import { type HistoryEvent, recentEventsOf } from '../reports/events'
import { customerRecord } from './customerRecords'
import { chargeRecord, disputeRecord } from './paymentRecords'
import { payoutDestinationRecord, payoutRecord } from './payoutRecords'
import { subscriptionRecord } from './subscriptionRecords'

/** The event feed, derived from the ledger. */
export const events: Feature = {
  rest: [
    get('/v1/events', (input, caller) => {
      // An absent list of types means no narrowing, whereas an empty list matches no event.
      const { types } = input
      const known = recentEventsOf(caller.ledger, Date.now() / 1000)
      // Narrowing comes before paging, so limit and has_more count only events of the types asked
      // for.
      const asked = types ? known.filter(({ type }) => types.includes(type)) : known
      const { page, has_more } = pageAfter(asked, input)
      return {
        __typename: 'OpenapiGetV1Events',
        data: page.map((event) => {
          const { object, email } = subjectOf(caller, event)
          return {
            __typename: 'OpenapiNotificationEvent',
            id: event.id,
            type: event.type,
            created: event.created,
            customer_email: email ?? null,
            data: { __typename: 'OpenapiNotificationEventData', object },
          }
        }),
        has_more,
      }
    }),
  ],
}

/** The event's object as it was at the time, and the customer's e-mail address. */
function subjectOf(caller: Caller, event: HistoryEvent): { object: unknown; email?: string | null } {
  // Each case narrows the union to the events that carry the field it reads. A new type without a
  // case of its own lands in default and is treated as a subscription event.
  switch (event.type) {
    case 'charge.succeeded':
    case 'charge.failed':
      return { object: chargeRecord(caller, event.payment), email: event.payment.payer.email }
    case 'charge.refunded':
      // amount_refunded has to follow the spread to take effect: it puts the event's own sum in
      // place of the one in the charge's record.
      return {
        object: { ...chargeRecord(caller, event.payment), amount_refunded: event.refunded },
        email: event.payment.payer.email,
      }
    case 'charge.dispute.created':
    case 'charge.dispute.closed':
      return {
        object: disputeRecord(caller, event.dispute),
        email: event.payment.payer.email,
      }
    case 'customer.created':
      return { object: customerRecord(caller.ledger, event.customer), email: event.customer.email }
    case 'payout.paid':
    case 'payout.failed':
      // Payout events name no customer, so email stays undefined and the feed reports null.
      return { object: payoutSnapshot(caller, event.payout) }
    default: {
      const object = subscriptionRecord(caller, event.subscription)
      return { object, email: object.customer_email as string | null }
    }
  }
}

/** An event carries the payout with its destination expanded. */
function payoutSnapshot(caller: Caller, payout: Payout) {
  const record = payoutRecord(caller, payout)
  // The spread comes first so that the expanded destination replaces any in the payout's plain
  // record.
  return { ...record, destination: payoutDestinationRecord(caller, payout) }
}
