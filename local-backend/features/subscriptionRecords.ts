import type { OpenapiSubscription } from '@contracts/v1.generated'
import { day } from '../calendar'
import type { Ledger } from '../ledger/ledger'
import type { Subscription } from '../seed/subscriptions'
import { customerRecord } from './customerRecords'

export function statusOf({ canceledAt, trialEnd }: Subscription, now: number): string {
  if (canceledAt !== null && canceledAt <= now) return 'canceled'
  return trialEnd !== null && trialEnd > now ? 'trialing' : 'active'
}

export function subscriptionRecord(ledger: Ledger, subscription: Subscription): OpenapiSubscription {
  const { id, created, trialEnd, plan, priceId, customerId } = subscription
  const now = Date.now() / 1000
  const customer = ledger.customers.find((known) => known.id === customerId)
  const month = 30 * day
  const paidFrom = trialEnd ?? created
  return {
    __typename: 'OpenapiSubscription',
    id,
    object: 'subscription',
    created,
    status: statusOf(subscription, now),
    cancel_at: null,
    cancel_at_period_end: false,
    collection_method: 'charge_automatically',
    currency: ledger.currency,
    current_period_start: created,
    description: null,
    discounts: [],
    items: null,
    metadata: {},
    start_date: created,
    current_period_end: paidFrom + Math.max(0, Math.ceil((now - paidFrom) / month)) * month,
    trial_end: trialEnd,
    customer_email: customer?.email ?? null,
    customer_name: customer?.name ?? null,
    customer: customer ? () => customerRecord(ledger, customer) : null,
    plan: { __typename: 'OpenapiPlan', id: priceId, name: plan },
  }
}
