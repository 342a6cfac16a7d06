/*
 * Shows a coupon as a row titled by its discount, or by its id when no discount text can be
 * formed, and opens its detail screen on a tap.
 */
import { openDetail } from '@/navigation/openDetail'
import { ListItem } from '@/ui/kit/ListItem'
import type { CouponFragment } from '@/ui/records/coupon/couponFragment.generated'
import {
  addCouponDuration,
  formatPercent,
  getCouponRedeemedDescription,
  getCurrencyOption,
} from '@/ui/records/coupon/couponTexts'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { type IntlObject, useIntl } from '@wisp/intl'

type Coupon = Pick<
  CouponFragment,
  | 'id'
  | 'percentOff'
  | 'amountOff'
  | 'currency'
  | 'currencyOptions'
  | 'duration'
  | 'durationInMonths'
  | 'timesRedeemed'
  | 'created'
>

export function CouponItem({ item, beforeNavigate, ...look }: RecordRowProps<Coupon>) {
  const intl = useIntl()
  // `created` is in seconds, hence the factor of 1000 where the date is formatted.
  const { id, created } = item
  const amount = getAmountText(intl, item)
  const title = amount ? addCouponDuration(amount, item, intl) : id
  return (
    <ListItem
      {...look}
      primaryText={title}
      secondaryText={getCouponRedeemedDescription(item, intl)}
      tertiaryText={intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day' })}
      onPress={() => {
        beforeNavigate?.()
        openDetail('coupon', { couponId: id, couponTitle: title })
      }}
    />
  )
}

function getAmountText(
  intl: IntlObject,
  { percentOff, amountOff, currency, currencyOptions }: Coupon,
): string {
  // A percentage wins over an amount. Only null means that there is none, so 0 is still formatted.
  if (percentOff !== null) return formatPercent(percentOff)
  if (!currency) return ''
  // Falls back to the option for the coupon's own currency, where 0 counts as none. With no
  // top-level amount and a 'usd' option of 250, the text is $2.50.
  const amount = amountOff ?? (getCurrencyOption(currencyOptions, currency)?.amount_off || null)
  return amount === null
    ? ''
    : intl.formatCurrency(amount, { currency: currency.toUpperCase(), style: 'symbol' })
}
