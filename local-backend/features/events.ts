import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { pageAfter } from '../api/lists'
import type { Payout } from '../ledger/entries'
import { payoutAccount } from '../seed/payouts'
import { type HistoryEvent, recentEventsOf } from '../reports/events'
import { customerRecord } from './customerRecords'
import { chargeRecord, disputeRecord } from './paymentRecords'
import { subscriptionRecord } from './subscriptionRecords'

/** The event feed, derived from the ledger. */
export const events: Feature = {
  rest: [
    get('/v1/events', (input, caller) => {
      const { types } = input
      const known = recentEventsOf(caller.ledger, Date.now() / 1000)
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
  switch (event.type) {
    case 'charge.succeeded':
    case 'charge.failed':
      return { object: chargeRecord(caller, event.payment), email: event.payment.payer.email }
    case 'charge.refunded':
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
      return { object: payoutSnapshot(event.payout, event.type === 'payout.paid' ? 'paid' : 'failed') }
    default: {
      const object = subscriptionRecord(caller.ledger, event.subscription)
      return { object, email: object.customer_email as string | null }
    }
  }
}

const payoutSnapshot = ({ id, amount, currency, availableOn }: Payout, status: 'paid' | 'failed') => ({
  id,
  object: 'payout',
  amount,
  currency,
  arrival_date: availableOn,
  status,
  failure_message: status === 'failed' ? 'The bank account has been closed.' : null,
  destination: { object: 'bank_account', ...payoutAccount },
})
