/*
 * Decides which prices may join a subscription, by comparing their currency and billing interval
 * with the terms already set.
 */
import type { PriceFragment } from '@/ui/records/price/priceFragment.generated'
import type { SubscriptionBillingConstraints } from './subscriptionCreateStore'

type Constraints = SubscriptionBillingConstraints | null
type BilledPrice = Pick<PriceFragment, 'currency'> & {
  recurring: Pick<NonNullable<PriceFragment['recurring']>, 'interval' | 'intervalCount'> | null
}

/**
 * Null constraints accept every price, even one that does not recur. Against usd, month and 1, a
 * usd price billed every 3 months fails on the count, and a non-recurring one on its undefined
 * interval.
 */
export const priceMatchesBillingConstraints = (price: BilledPrice, constraints: Constraints): boolean =>
  !constraints ||
  (price.currency === constraints.currency &&
    price.recurring?.interval === constraints.interval &&
    price.recurring.intervalCount === constraints.intervalCount)

export const filterPricesByBillingConstraints = <Price extends BilledPrice>(
  prices: readonly Price[],
  constraints: Constraints,
): Price[] => prices.filter((price) => priceMatchesBillingConstraints(price, constraints))
