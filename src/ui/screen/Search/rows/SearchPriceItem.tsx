import { ListItem } from '@/ui/kit/ListItem'
import { formatRecurringPrice } from '@/ui/screen/PaymentLinks/paymentLinkTexts'
import { type IntlObject, useIntl } from '@wisp/intl'
import type { HitOf } from '../data/SearchHit'
import { type SearchRowProps, useOpenHit } from './openHit'

type Price = HitOf<'OpenapiPrice'>

export function SearchPriceItem({ item, beforeNavigate, ...look }: SearchRowProps<Price>) {
  const title = getTitle(useIntl(), item) || item.id
  const open = useOpenHit(beforeNavigate)
  return (
    <ListItem
      {...look}
      primaryText={title}
      secondaryText={item.nickname || item.product?.name}
      onPress={() => open('price', item.id, { priceTitle: title })}
    />
  )
}

function getTitle(intl: IntlObject, { unitAmount, currency, recurring, nickname }: Price): string | null {
  if (unitAmount === null) return nickname
  const formattedPrice = intl.formatCurrency(unitAmount, {
    currency: currency.toUpperCase(),
    style: 'symbol',
  })
  return recurring ? formatRecurringPrice(intl, formattedPrice, recurring) : formattedPrice
}
