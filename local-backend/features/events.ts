import { type Asker, type Feature, get } from '../api/answers'
import { pageAfter } from '../api/pageAfter'
import { type HistoryEvent, recentEventsOf } from '../ledger/events'
import type { Payout } from '../ledger/ledger'
import { payoutAccount } from '../ledger/payoutAccount'
import { customerRecord } from './customerRecords'
import { chargeRecord, disputeRecord } from './paymentRecords'
import { subscriptionRecord } from './subscriptionRecords'

/** What happened in the business: the same payments, customers and payouts that the lists show. */
export const events: Feature = {
  rest: [
    get('/v1/events', 'v1Events', (input, asker) => {
      const types = Array.isArray(input['types']) ? input['types'] : null
      const known = recentEventsOf(asker.ledger, Date.now() / 1000)
      const asked = types ? known.filter(({ type }) => types.includes(type)) : known
      const { page, has_more } = pageAfter(asked, input)
      return {
        __typename: 'OpenapiGetV1Events',
        data: page.map((event) => {
          const { object, email } = tell(asker, event)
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

/** What the event is about, as it was then, and whose doing it was. */
function tell(asker: Asker, event: HistoryEvent): { object: unknown; email?: string | null } {
  switch (event.type) {
    case 'charge.succeeded':
    case 'charge.failed':
      return { object: chargeRecord(asker, event.payment), email: event.payment.payer.email }
    case 'charge.refunded':
      return {
        object: { ...chargeRecord(asker, event.payment), amount_refunded: event.refunded },
        email: event.payment.payer.email,
      }
    case 'charge.dispute.created':
    case 'charge.dispute.closed':
      return {
        object: disputeRecord(asker, event.payment, event.dispute),
        email: event.payment.payer.email,
      }
    case 'customer.created':
      return { object: customerRecord(asker.ledger, event.customer), email: event.customer.email }
    case 'payout.paid':
    case 'payout.failed':
      return { object: payoutThen(event.payout) }
    default: {
      const object = subscriptionRecord(asker.ledger, event.subscription)
      return { object, email: object.customer_email as string | null }
    }
  }
}

const payoutThen = ({ id, amount, currency, arrival, status }: Payout) => ({
  id,
  object: 'payout',
  amount,
  currency,
  arrival_date: arrival,
  status,
  failure_message: status === 'failed' ? 'The bank account has been closed.' : null,
  destination: { object: 'bank_account', ...payoutAccount },
})
