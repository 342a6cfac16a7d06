import { lookUp } from '@/utils/lookUp'
import { type IntlObject, UNKNOWN_VALUE } from '@wisp/intl'
import type { CouponFragment } from './couponFragment.generated'
import { couponDetailMessages, couponMessages } from './couponMessages'

/** A coupon's percentage as it was entered: 12.5 reads "12.5%" in every locale. `intl.formatPercent` takes a ratio. */
export const formatPercent = (percent: number): string =>
  Number.isFinite(percent) ? `${percent}%` : UNKNOWN_VALUE

/** "Forever", "Once" or "3 months". Empty for an unknown duration. */
export function formatCouponDuration(
  duration: string | null,
  durationInMonths: number | null,
  intl: IntlObject,
): string {
  const { forever, once, months } = couponMessages.duration
  if (duration === 'repeating') return intl.formatMessage(months, { months: durationInMonths ?? 1 })
  if (duration === 'forever') return intl.formatMessage(forever)
  return duration === 'once' ? intl.formatMessage(once) : ''
}

type Coupon<Field extends keyof CouponFragment> = Pick<CouponFragment, Field>

/** The percentage, or else the amount. Empty when the coupon has neither. */
export function formatCouponAmount(
  { percentOff, amountOff, currency }: Coupon<'percentOff' | 'amountOff' | 'currency'>,
  intl: IntlObject,
): string {
  if (percentOff) return formatPercent(percentOff)
  return amountOff && currency ? intl.formatCurrency(amountOff, { currency }) : ''
}

export function formatRedemptions(
  { timesRedeemed, maxRedemptions }: Coupon<'timesRedeemed' | 'maxRedemptions'>,
  intl: IntlObject,
): string {
  if (!maxRedemptions) return intl.formatMessage(couponDetailMessages.redemptionsUnlimited)
  const [current, max] = [intl.formatNumber(timesRedeemed), intl.formatNumber(maxRedemptions)]
  return intl.formatMessage(couponDetailMessages.redemptionsCount, { current, max })
}

/** Null when the server does not say. */
export const getCouponRedeemedDescription = (
  { timesRedeemed }: Coupon<'timesRedeemed'>,
  intl: IntlObject,
): string | null =>
  timesRedeemed === null ? null : intl.formatMessage(couponMessages.redeemed, { timesRedeemed })

type CurrencyOption = { amount_off?: number | null }

/** One currency's entry of a coupon's `currencyOptions`, whose keys keep their REST names. */
export const getCurrencyOption = (options: unknown, currency: string): CurrencyOption | null =>
  lookUp((options ?? {}) as Record<string, CurrencyOption>, currency) ?? null

/** "20% off for 3 months". Unlike above, an unknown number of months counts as 0. */
export function addCouponDuration(
  amount: string,
  { duration, durationInMonths }: Coupon<'duration' | 'durationInMonths'>,
  intl: IntlObject,
): string {
  const known = lookUp(couponMessages.amountWithDuration, duration)
  return known ? intl.formatMessage(known, { amount, months: durationInMonths ?? 0 }) : amount
}

/** The amount with its duration, or else the coupon's name or id. */
export function getCouponDisplayName(
  coupon: Coupon<'id' | 'name' | 'percentOff' | 'amountOff' | 'currency' | 'duration' | 'durationInMonths'>,
  intl: IntlObject,
): string {
  const amount = formatCouponAmount(coupon, intl)
  return amount ? addCouponDuration(amount, coupon, intl) : coupon.name || coupon.id
}
