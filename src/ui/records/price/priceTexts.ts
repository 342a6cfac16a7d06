/*
 * Turns prices and products into the short texts that screens show for them. formattedPriceAmount
 * is the core: line items, product descriptions and display names start from its result and add
 * tax wording, a count or a fallback. Tiered prices branch off to localizedPriceLabel, while flat
 * recurring ones go through formatRecurringPrice. Billing periods for tiers and for summaries
 * share one lookup over two sets of messages. Nothing here keeps state; null or an empty string
 * means that there is nothing to show, and callers must handle both.
 */
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import type { PriceFragment } from './priceFragment.generated'
import { intervalMessages, priceIntervalMessages, priceMessages as messages } from './priceMessages'

type Maybe<Value> = Value | null | undefined

/** "$5.00", "$5.00 per seat / month", or a summary of the tiers. Null when the price has no amount to show. */
export function formattedPriceAmount(intl: IntlObject, price: Maybe<PriceFragment>): string | null {
  // The unit label comes from the product, so a price without one gives null even if it has an
  // amount.
  if (!price?.product) return null
  const { tiers, tiersMode, recurring, unitAmount, currency } = price
  const unitLabel = price.product.unitLabel ?? intl.formatMessage(messages.unit)
  const format = (amount: number) => intl.formatCurrency(amount, { currency })

  // This comes before the other checks because a tiered price is described by its first tier; its
  // own unitAmount isn't read.
  if (tiers && tiersMode) {
    const [first] = tiers
    if (!recurring || !first || first.unitAmount === null) return null
    // Null and 0 differ: null leaves the flat part out, while 0 becomes "$0.00", a non-empty
    // string that is shown as "per unit + $0.00".
    const flatAmount = first.flatAmount === null ? null : format(first.flatAmount)
    const { intervalCount, interval } = recurring
    return localizedPriceLabel(
      intl,
      tiersMode,
      tiers.length,
      format(first.unitAmount),
      flatAmount,
      intervalCount,
      interval,
      1,
      unitLabel,
    )
  }

  if (price.customUnitAmount) return intl.formatMessage(messages.customUnitAmount)
  // Compared with null so that a price of 0 still gets formatted.
  if (unitAmount === null) return null
  const formattedPrice = format(unitAmount)
  if (!recurring) return formattedPrice
  // A divideBy of 10 on 1500 cents a month gives "$15.00 per 10 × unit / month"; without
  // transformQuantity the quantity is 1.
  const perUnit = intl.formatMessage(messages.bucketPriceDesc, {
    formattedPrice,
    unitLabel,
    bucketQuantity: price.transformQuantity?.divideBy ?? 1,
  })
  return formatRecurringPrice(intl, perUnit, recurring)
}

/** "$5.00 / month" or "$5.00 every 3 months". Empty for an unknown interval. */
export function formatRecurringPrice(
  intl: IntlObject,
  formattedPrice: string,
  { interval, intervalCount }: { interval: string; intervalCount: number },
): string {
  return intl.formatMessage(messages.planPriceDesc, {
    formattedPrice,
    intervalCount,
    intervalUnit: interval,
    formattedIntervalCount: intl.formatNumber(intervalCount),
  })
}

/** Describes a tiered price by its first tier, whose amounts come formatted. */
export function localizedPriceLabel(
  intl: IntlObject,
  tiersMode: string,
  tierCount: number,
  minimumAmount: string,
  flatAmount: string | null,
  intervalCount: number,
  interval: string,
  bucketQuantity: number,
  unitLabel: string,
): string {
  const period = formatPriceInterval(interval, intervalCount, intl)
  // Dropping false and empty parts before joining avoids doubled or trailing spaces, for instance
  // when the period is empty for an unknown interval.
  const joined = (...parts: (string | false)[]) => parts.filter(Boolean).join(' ')
  if (tiersMode === 'graduated') {
    return joined(
      intl.formatMessage(messages.graduatedDescriptionPrefix, { tierCount, minimumAmount }),
      !!flatAmount && intl.formatMessage(messages.graduatedDescriptionPerUnit, { unitLabel, flatAmount }),
      period,
    )
  }
  if (tiersMode === 'volume') {
    // A bucket above 1 names its quantity and unit even with no flat amount; a bucket of 1 names
    // the unit only beside a flat amount.
    return joined(
      intl.formatMessage(messages.volumeDescriptionPrefix, { tierCount, minimumAmount }),
      bucketQuantity > 1
        ? intl.formatMessage(messages.volumeUnitLabelMultiple, { bucketQuantity, unitLabel })
        : !!flatAmount && intl.formatMessage(messages.volumeUnitLabelSingle, { unitLabel }),
      !!flatAmount && intl.formatMessage(messages.volumeDescriptionFlatAmount, { flatAmount }),
      period,
    )
  }
  return tiersMode
}

/** By a price's `taxBehavior`. */
export const taxMessages = {
  exclusive: messages.plusTax,
  inclusive: messages.taxIncluded,
  unspecified: messages.taxUnspecified,
}

/** The price of a payment link's line, with its tax wording. Null when there is nothing to show. */
export function formattedLineItemAmount(
  intl: IntlObject,
  lineItem: { price: PriceFragment | null },
  isAutomaticTaxEnabled: boolean,
): string | null {
  const price = formattedPriceAmount(intl, lineItem.price)
  if (!price || !isAutomaticTaxEnabled) return price || null
  // A price with no tax behavior gives null here, so the amount is not shown either while
  // automatic tax is on.
  const behavior = lineItem.price?.taxBehavior ?? null
  const taxMessage = lookUp(taxMessages, behavior)
  return taxMessage ? intl.formatMessage(taxMessage, { price }) : behavior
}

export const getActivePrices = (product: Pick<ProductFragment, 'prices'>): PriceFragment[] =>
  (product.prices?.data ?? []).filter(({ active }) => active)

/** The product's one price, or how many it has. */
export function formattedProductDescription(
  intl: IntlObject,
  product: Pick<ProductFragment, 'prices'>,
): string | null {
  // Checked before counting, since the loaded page could give too low a number; one loaded price
  // with more to come is still "Multiple prices".
  if (product.prices?.hasMore) return intl.formatMessage(messages.multiplePrices)
  const prices = getActivePrices(product)
  // Inactive prices don't count: one active among two shows its own amount, and none at all reads
  // "No prices".
  return prices.length === 1
    ? formattedPriceAmount(intl, prices[0])
    : intl.formatMessage(messages.pricesCount, { count: prices.length })
}

/** "Monthly", "Every 3 months" or "One-time". */
export function getIntervalSummary(price: Maybe<Pick<PriceFragment, 'recurring'>>, intl: IntlObject): string {
  const recurring = price?.recurring
  return recurring
    ? formatInterval(recurring.interval, recurring.intervalCount, intl)
    : intl.formatMessage(intervalMessages.oneTime)
}

export function getTrialSummary(price: Maybe<Pick<PriceFragment, 'recurring'>>, intl: IntlObject): string {
  const count = price?.recurring?.trialPeriodDays
  // Covers a missing price, a one-time price, null and 0 days alike.
  if (!count) return intl.formatMessage(messages.noTrial)
  if (count === 1) return intl.formatMessage(messages.trialDay)
  return intl.formatMessage(messages.trialDays, { count })
}

/** The amount, or else the nickname, or else the id. */
export const getPriceDisplayName = (
  price: Maybe<PriceFragment & { nickname?: string | null }>,
  intl: IntlObject,
): string => formattedPriceAmount(intl, price) || (price?.nickname ?? price?.id ?? '')

/** "Weekly" or "Every 2 weeks". Empty for an unknown interval. */
export const formatInterval = (interval: string, count: number, intl: IntlObject): string =>
  formatPeriod(intervalMessages, interval, count, intl)

/** The period that follows an amount: "/ week" or "every 2 weeks". Empty for an unknown interval. */
export const formatPriceInterval = (interval: string, count: number, intl: IntlObject): string =>
  formatPeriod(priceIntervalMessages, interval, count, intl)

function formatPeriod(
  periods: typeof priceIntervalMessages | typeof intervalMessages,
  interval: string,
  count: number,
  intl: IntlObject,
): string {
  const { day, days, week, weeks, month, months, year, years } = periods
  // Pairs hold the singular and the plural message, so week with 2 picks the second and gives
  // "Every 2 weeks" or "every 2 weeks", depending on the set passed in.
  const known = lookUp(
    { day: [day, days], week: [week, weeks], month: [month, months], year: [year, years] } as const,
    interval,
  )
  if (!known) return ''
  const [single, several] = known
  return count === 1 ? intl.formatMessage(single) : intl.formatMessage(several, { count })
}
