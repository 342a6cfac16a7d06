/*
 * Shows a price under its formatted amount and opens its detail with that same text as the title.
 */
import { openDetail } from '@/navigation/openDetail'
import { ListItem } from '@/ui/kit/ListItem'
import { formatRecurringPrice } from '@/ui/records/price/priceTexts'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { type IntlObject, useIntl } from '@wisp/intl'
import type { HitOf } from '../SearchHit'

type Price = HitOf<'OpenapiPrice'>

export function SearchPriceItem({ item, beforeNavigate, ...look }: RecordRowProps<Price>) {
  // `||` rather than `??`, so that an empty nickname from `getTitle` also gives way to the id.
  const title = getTitle(useIntl(), item) || item.id
  return (
    <ListItem
      {...look}
      primaryText={title}
      secondaryText={item.nickname || item.product?.name}
      onPress={() => {
        beforeNavigate?.()
        openDetail('price', { priceId: item.id, priceTitle: title })
      }}
    />
  )
}

function getTitle(intl: IntlObject, { unitAmount, currency, recurring, nickname }: Price): string | null {
  // Tested against null, so a price of 0 is still formatted as an amount. Without an amount the
  // nickname is the title.
  if (unitAmount === null) return nickname
  const formattedPrice = intl.formatCurrency(unitAmount, {
    currency: currency.toUpperCase(),
    style: 'symbol',
  })
  return recurring ? formatRecurringPrice(intl, formattedPrice, recurring) : formattedPrice
}
