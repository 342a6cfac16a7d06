import { type IntlObject, UNKNOWN_VALUE } from '@wisp/intl'
import { couponMessages } from './couponMessages'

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
