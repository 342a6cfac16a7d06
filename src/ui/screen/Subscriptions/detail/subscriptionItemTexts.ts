/*
 * Works out what a subscription's items cost in one currency, and how its plans are named. A
 * charge takes its amounts from the price or from one of its currency options, goes through the
 * arithmetic of the billing scheme, and is formatted last. NaN stands for "no known amount" on the
 * whole way and turns into the placeholder only at formatting. Amounts stay in the unit that the
 * prices store, in which 1000 is $10.00.
 */
import type { PriceFragment } from '@/ui/records/price/priceFragment.generated'
import { intervalMessages } from '@/ui/records/price/priceMessages'
import { formatPriceInterval } from '@/ui/records/price/priceTexts'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, UNKNOWN_VALUE } from '@wisp/intl'
import { subscriptionDetailMessages as messages } from './subscriptionDetailMessages'
import type { SubscriptionDetailQuery } from './useSubscriptionDetailQuery.generated'

export type Subscription = NonNullable<SubscriptionDetailQuery['v1SubscriptionsSubscriptionExposedId']>
export type SubscriptionItem = NonNullable<Subscription['items']>['data'][number]

/**
 * Lists just the fields that the calculation reads, so a caller can pass an item without a
 * complete price.
 */
type ChargedItem = Pick<SubscriptionItem, 'quantity'> & {
  price: Pick<
    PriceFragment,
    | 'billingScheme'
    | 'currency'
    | 'currencyOptions'
    | 'recurring'
    | 'tiers'
    | 'tiersMode'
    | 'transformQuantity'
    | 'unitAmount'
  > | null
}
type Price = NonNullable<ChargedItem['price']>
type Tier = NonNullable<PriceFragment['tiers']>[number]

/** "$30.00 / month": what the item costs each period. */
export function calculatePriceChargeSummary(item: ChargedItem, currency: string, intl: IntlObject): string {
  const { price, quantity } = item
  if (!price) return UNKNOWN_VALUE
  const charge = getCharge(price, quantity ?? 0, currency)
  // Only the amount is replaced when the charge is NaN; the interval is still shown, as in "— /
  // month".
  const amount = Number.isFinite(charge) ? intl.formatCurrency(charge, { currency }) : UNKNOWN_VALUE
  const { recurring } = price
  const interval = recurring
    ? formatPriceInterval(recurring.interval, recurring.intervalCount, intl)
    : intl.formatMessage(intervalMessages.oneTime)
  return `${amount} ${interval}`
}

/** NaN when the price has no amount in that currency. */
function getCharge(price: Price, quantity: number, currency: string): number {
  const { unitAmount, tiers } = getAmounts(price, currency)
  if (price.billingScheme === 'per_unit') {
    // A bucket that has been started is charged in full.
    const buckets = Math.ceil(quantity / (price.transformQuantity?.divideBy ?? 1))
    // A missing amount gives NaN even for zero buckets, since NaN × 0 is NaN. With `divideBy` 100,
    // 101 units make 2 buckets.
    return (unitAmount ?? NaN) * buckets
  }
  // An unknown scheme or an empty tier list gives NaN, not a charge of zero.
  if (price.billingScheme !== 'tiered' || !tiers?.length) return NaN
  if (price.tiersMode === 'graduated') return getGraduatedCharge(tiers, quantity)
  return price.tiersMode === 'volume' ? getVolumeCharge(tiers, quantity) : NaN
}

/**
 * The options keep the snake case keys of the API, so `getAmounts` has to map them to the names in
 * `Tier`.
 */
type CurrencyOption = {
  unit_amount?: number | null
  tiers?: { up_to?: number | null; unit_amount?: number | null; flat_amount?: number | null }[] | null
}

/** The options need not repeat the price's own currency. */
function getAmounts(
  price: Price,
  currency: string,
): { unitAmount?: number | null; tiers?: readonly Tier[] | null } {
  if (price.currency === currency) return price
  // Without an option for the currency both fields stay undefined, which `getCharge` turns into
  // NaN.
  const option = lookUp((price.currencyOptions ?? {}) as Record<string, CurrencyOption>, currency)
  return {
    unitAmount: option?.unit_amount,
    tiers: option?.tiers?.map((tier) => ({
      upTo: tier.up_to ?? null,
      unitAmount: tier.unit_amount ?? null,
      flatAmount: tier.flat_amount ?? null,
    })),
  }
}

/**
 * The flat amount is added once per tier, whatever the number of units; a null amount counts as
 * zero.
 */
const chargeInTier = ({ unitAmount, flatAmount }: Tier, units: number) =>
  (unitAmount ?? 0) * units + (flatAmount ?? 0)

/** Each unit costs what its own tier says. */
function getGraduatedCharge(tiers: readonly Tier[], quantity: number): number {
  // With bounds 5, 10 and null, 12 units split into 5, 5 and 2, while `previousBound` goes from 0
  // to 5 to 10.
  let [total, remaining, previousBound] = [0, quantity, 0]
  for (const tier of tiers) {
    // Tiers that no unit reaches add nothing, not even their flat amount.
    if (remaining <= 0) break
    // `upTo` is a running bound, not a size, so the tier's width is its distance from the previous
    // bound. That needs tiers in ascending order.
    const units = tier.upTo === null ? remaining : Math.min(remaining, tier.upTo - previousBound)
    total += chargeInTier(tier, units)
    remaining -= units
    previousBound = tier.upTo ?? previousBound
  }
  return total
}

/** All units cost what the tier of the whole quantity says. */
function getVolumeCharge(tiers: readonly Tier[], quantity: number): number {
  // Takes the first match, so this too relies on ascending tiers. The bound is inclusive: 5 units
  // still belong to a tier up to 5.
  const tier = tiers.find(({ upTo }) => upTo === null || upTo >= quantity)
  return tier ? chargeInTier(tier, quantity) : NaN
}

export function calculatePriceRowSubtitle(
  item: ChargedItem,
  { currency, startDate }: Pick<Subscription, 'currency' | 'startDate'>,
  intl: IntlObject,
): string {
  const chargeSummary = calculatePriceChargeSummary(item, currency, intl)
  if (startDate === null) return chargeSummary
  return intl.formatMessage(messages.chargeSince, {
    chargeSummary,
    startDate: intl.formatDateTime(startDate * 1000, { style: 'short-year-month-day' }),
  })
}

/** "Bread every morning", or "3 × Bread every morning". */
export function getSubscriptionItemDisplayName(
  { quantity, plan }: Pick<SubscriptionItem, 'quantity' | 'plan'>,
  intl: IntlObject,
): string {
  const name = plan?.name ?? plan?.id ?? ''
  return quantity === 1 ? name : `${intl.formatNumber(quantity ?? 0)} × ${name}`
}

/** Names the plans; from the third on they are only counted. Undefined without any. */
export function getSubscriptionTitle(items: Subscription['items'], intl: IntlObject): string | undefined {
  const [plan1, plan2] = (items?.data ?? []).map((item) => getSubscriptionItemDisplayName(item, intl))
  // The total is preferred because `data` may hold only part of the items.
  const count = items?.totalCount ?? items?.data.length ?? 0
  if (!plan1 || !plan2) return plan1
  if (count === 2) return intl.formatMessage(messages.twoItemsTitle, { plan1, plan2 })
  // The second plan joins the count here, so 4 plans read as the first name and "3 more".
  const planN = intl.formatMessage(messages.morePlans, { count: count - 1 })
  return intl.formatMessage(messages.multipleItemsTitle, { plan1, planN })
}
