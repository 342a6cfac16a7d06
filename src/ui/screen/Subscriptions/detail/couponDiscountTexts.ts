import type { CouponFragment } from '@/ui/records/coupon/couponFragment.generated'
import {
  addCouponDuration,
  formatCouponDuration,
  formatPercent,
  getCurrencyOption,
} from '@/ui/records/coupon/couponTexts'
import type { IntlObject } from '@wisp/intl'
import { subscriptionDetailMessages as messages } from './subscriptionDetailMessages'

type Coupon = Pick<
  CouponFragment,
  'name' | 'percentOff' | 'currencyOptions' | 'duration' | 'durationInMonths'
>

/** Null when the coupon takes nothing off in that currency. */
function getAmountText(
  { percentOff, currencyOptions }: Coupon,
  currency: string,
  intl: IntlObject,
): string | null {
  if (percentOff !== null) return formatPercent(percentOff)
  const amount = getCurrencyOption(currencyOptions, currency)?.amount_off
  return amount ? intl.formatCurrency(amount, { currency: currency.toUpperCase(), style: 'symbol' }) : null
}

/** "20% off forever", or else the coupon's name. */
export function getCouponSubtitle(coupon: Coupon, currency: string, intl: IntlObject): string | null {
  const amount = getAmountText(coupon, currency, intl)
  if (amount === null) return coupon.name
  const duration = formatCouponDuration(coupon.duration, coupon.durationInMonths, intl)
  // Only its first letter: other languages write words like "Monate" with a capital.
  const inSentence = duration.charAt(0).toLowerCase() + duration.slice(1)
  return intl.formatMessage(messages.couponApplied, { amount, duration: inSentence })
}

/** The title that search gives a coupon: "20% off for 3 months". Empty without an amount. */
export function getCouponAmountWithDuration(coupon: Coupon, currency: string, intl: IntlObject): string {
  const amount = getAmountText(coupon, currency, intl)
  return amount === null ? '' : addCouponDuration(amount, coupon, intl)
}
