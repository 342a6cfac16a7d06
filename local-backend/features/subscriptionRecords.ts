/*
 * Turns a stored subscription into the record that the API answers with. Status and current period
 * are worked out from the stored dates and the time at hand, so a record can change although
 * nothing was written. subscriptionRecord reads the clock once and hands that moment on, which
 * keeps the fields of one record consistent with each other. The two functions that do the working
 * out take the time as an argument, so other features can ask them about a moment too.
 */
import type { OpenapiSubscription, OpenapiSubscriptionItem } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { currentTime } from '../calendar'
import type { PricedItem } from '../ledger/prices'
import { periodOfItems, type Subscription } from '../seed/subscriptions'
import { couponRecord, priceRecord } from './catalogueRecords'
import { customerOrDeletedRecord } from './customerRecords'

/**
 * The order decides: a cancellation whose time has come beats any trouble, and trouble beats a
 * running trial. A cancellation still ahead changes nothing here.
 */
export function statusOf({ canceledAt, trialEnd, trouble }: Subscription, now: number): string {
  if (canceledAt !== null && canceledAt <= now) return 'canceled'
  return trouble ?? (trialEnd !== null && trialEnd > now ? 'trialing' : 'active')
}

/** A trial is a period of its own. */
export function currentPeriodOf({ created, trialEnd, items }: Subscription, now: number) {
  if (trialEnd !== null && trialEnd > now) return { start: created, end: trialEnd }
  const [paidFrom, length] = [trialEnd ?? created, periodOfItems(items)]
  // Whole periods that have passed since payment began are skipped. With paidFrom 1000, length 300
  // and now 1750, two have passed, so the period runs from 1600 to 1900. At exactly 1900 the next
  // one begins.
  const start = paidFrom + Math.floor((now - paidFrom) / length) * length
  return { start, end: start + length }
}

export function subscriptionRecord(caller: Caller, subscription: Subscription): OpenapiSubscription {
  const { id, created, trialEnd, plan, items, customerId, canceledAt, coupon } = subscription
  const { ledger } = caller
  const now = currentTime()
  const customer = ledger.customers.find((known) => known.id === customerId)
  // A cancellation in the past stops the clock, or the periods of an ended subscription would keep
  // rolling on.
  const period = currentPeriodOf(subscription, Math.min(now, canceledAt ?? now))
  const cancelAt = canceledAt !== null && canceledAt > now ? canceledAt : null
  return {
    __typename: 'OpenapiSubscription',
    id,
    object: 'subscription',
    created,
    status: statusOf(subscription, now),
    cancel_at: cancelAt,
    cancel_at_period_end: cancelAt === period.end,
    collection_method: 'charge_automatically',
    currency: items[0]?.price.currency ?? ledger.currency,
    current_period_start: period.start,
    current_period_end: period.end,
    description: null,
    discounts: coupon
      ? [
          {
            __typename: 'OpenapiDiscount',
            id: id.replace('sub_', 'di_'),
            object: 'discount',
            coupon: couponRecord(caller, coupon),
          },
        ]
      : [],
    items: {
      __typename: 'OpenapiSubscriptionItemsList',
      data: items.map((item) => itemRecord(caller, item)),
      has_more: false,
      total_count: items.length,
    },
    metadata: {},
    start_date: created,
    trial_end: trialEnd,
    customer_email: customer?.email ?? null,
    customer_name: customer?.name ?? null,
    // A function, so the customer's record is built only when something calls for it.
    customer: () => customerOrDeletedRecord(ledger, customerId),
    plan: items.length === 1 ? { __typename: 'OpenapiPlan', id: items[0]?.price.id ?? '', name: plan } : null,
  }
}

const itemRecord = (caller: Caller, { id, price, quantity }: PricedItem): OpenapiSubscriptionItem => ({
  __typename: 'OpenapiSubscriptionItem',
  id,
  object: 'subscription_item',
  plan: { __typename: 'OpenapiPlan', id: price.id, name: price.product.name },
  price: priceRecord(caller, price),
  quantity,
})
