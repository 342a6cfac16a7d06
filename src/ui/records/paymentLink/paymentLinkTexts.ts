/*
 * Builds the texts that describe a payment link: its name, its total with the billing interval,
 * and the full price line. The price line starts from the formatted total, returns early for an
 * amount the customer chooses, and otherwise adds tax wording first and trial wording around that.
 */
import { formatRecurringPrice, taxMessages } from '@/ui/records/price/priceTexts'
import { lookUp } from '@/utils/lookUp'
import { notNullish } from '@/utils/withoutNulls'
import type { IntlObject } from '@wisp/intl'
import type { PaymentLinkFragment } from './paymentLinkFragment.generated'
import { paymentLinkMessages as messages } from './paymentLinkMessages'

/**
 * Lets each helper ask only for the fields it reads, so callers and tests can pass partial links.
 */
type Link<Field extends keyof PaymentLinkFragment> = Pick<PaymentLinkFragment, Field>

/**
 * Looks at the interval alone, so a link that also has a one-time price still counts.
 */
export const isSubscription = (link: Link<'tillbookComputed'>): boolean =>
  link.tillbookComputed.interval !== null

/** The business's own label, or else what the link sells. Null when it has neither. */
export function getPaymentLinkDisplayName(
  intl: IntlObject,
  link: Link<'merchantInternalLabel' | 'lineItems'>,
): string | null {
  if (link.merchantInternalLabel) return link.merchantInternalLabel
  // Only the first item can give the name; if it has none, later items are not tried.
  const [first, ...others] = link.lineItems?.data ?? []
  const product = first?.price?.product
  const firstItem = product?.name ?? product?.description
  if (!firstItem) return null
  if (others.length === 0) return firstItem
  // `count` leaves out the first item: a T-shirt and a mug give 'T-shirt and 1 more'.
  return intl.formatMessage(messages.multipleNames, { firstItem, count: others.length })
}

/** The total, with its interval when every item is recurring. Empty for an unknown interval. */
export function getPaymentLinkFormattedPrice(
  intl: IntlObject,
  { tillbookComputed, currency }: Link<'tillbookComputed' | 'currency'>,
): string {
  const { amountTotal, hasOneTimePrice, interval, intervalCount } = tillbookComputed
  const formattedPrice = intl.formatCurrency(amountTotal, { currency })
  // One interval cannot describe a total that includes a one-time price, so the bare amount is
  // returned.
  if (hasOneTimePrice || !interval || !intervalCount) return formattedPrice
  return formatRecurringPrice(intl, formattedPrice, { interval, intervalCount })
}

/** The price in one line, with its wording for a chosen amount, tax and a trial. */
export function getPaymentLinkDisplayPrice(
  intl: IntlObject,
  link: Link<'tillbookComputed' | 'currency' | 'lineItems' | 'automaticTax' | 'trialPeriodDays'>,
): string | null {
  const amount = getPaymentLinkFormattedPrice(intl, link)
  const prices = (link.lineItems?.data ?? []).map(({ price }) => price).filter(notNullish)
  // Returns before the tax and trial steps, so neither wording is added to a chosen amount. The
  // preset text shows the link's total, not the `preset` value.
  if (prices.some(({ customUnitAmount }) => customUnitAmount)) {
    return prices.some(({ customUnitAmount }) => customUnitAmount?.preset)
      ? intl.formatMessage(messages.presetPrice, { price: amount })
      : intl.formatMessage(messages.customerChoosesPrice)
  }

  // The set removes duplicates, so `others` is empty when the prices that state a behavior all
  // agree.
  const [behavior, ...others] = new Set(prices.map(({ taxBehavior }) => taxBehavior).filter(notNullish))
  const taxMessage = link.automaticTax.enabled && others.length === 0 && lookUp(taxMessages, behavior)
  // An empty amount stays empty instead of becoming a tax note without a price.
  const price = amount && taxMessage ? intl.formatMessage(taxMessage, { price: amount }) : amount

  const days = link.trialPeriodDays
  // Null and 0 days both mean no trial. The empty text of an unknown interval becomes null here.
  if (!days) return price || null
  return link.tillbookComputed.hasOneTimePrice
    ? intl.formatMessage(messages.trialNoPrice, { days })
    : intl.formatMessage(messages.trial, { days, price })
}
