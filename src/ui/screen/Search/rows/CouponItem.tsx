import { ListItem } from '@/ui/kit/ListItem'
import type { CouponFragment } from '@/ui/screen/Coupons/couponFragment.generated'
import { formatPercent } from '@/ui/screen/Coupons/couponTexts'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { messages } from '../searchMessages'
import { type SearchRowProps, useOpenHit } from './openHit'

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

export function CouponItem({ item, beforeNavigate, ...look }: SearchRowProps<Coupon> & { testID?: string }) {
  const intl = useIntl()
  const open = useOpenHit(beforeNavigate)
  const { id, duration, durationInMonths, timesRedeemed, created } = item
  const amount = getAmountText(intl, item)
  const durationMessage = lookUp(messages.couponDuration, duration)
  const durationText =
    durationMessage && intl.formatMessage(durationMessage, { months: durationInMonths ?? 0 })
  const title = amount ? [amount, durationText].filter(Boolean).join(' ') : id
  return (
    <ListItem
      {...look}
      primaryText={title}
      secondaryText={intl.formatMessage(messages.couponRedeemed, { timesRedeemed })}
      tertiaryText={intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day' })}
      onPress={() => open('coupon', id, { couponTitle: title })}
    />
  )
}

type CurrencyOption = { amount_off?: number | null }

/** One currency's entry of a coupon's `currencyOptions`, whose keys keep their REST names. */
export const getCurrencyOption = (options: unknown, currency: string): CurrencyOption | null =>
  lookUp((options ?? {}) as Record<string, CurrencyOption>, currency) ?? null

function getAmountText(
  intl: IntlObject,
  { percentOff, amountOff, currency, currencyOptions }: Coupon,
): string {
  if (percentOff !== null) return formatPercent(percentOff)
  if (!currency) return ''
  const amount = amountOff ?? (getCurrencyOption(currencyOptions, currency)?.amount_off || null)
  return amount === null
    ? ''
    : intl.formatCurrency(amount, { currency: currency.toUpperCase(), style: 'symbol' })
}
