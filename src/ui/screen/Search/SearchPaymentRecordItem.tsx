/*
 * Draws a payment record from the search results as one list row and opens it on the payment
 * detail route. Shared helpers work out the amount, currency and status from the hit, and the same
 * amount and currency go to both the row and the route.
 */
import { pathToDetail } from '@/navigation/pathToDetail'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { ListItem } from '@/ui/kit/ListItem'
import { lookUp } from '@/ui/screen/payments/lookUp'
import { getPaymentRecordStatus } from '@/ui/screen/payments/status/getPaymentRecordStatus'
import {
  getPaymentRecordAmount,
  getPaymentRecordCurrency,
} from '@/ui/screen/payments/status/paymentRecordAmount'
import { usePaymentStatusLabel } from '@/ui/screen/payments/status/usePaymentStatusLabel'
import { useIntl } from '@wisp/intl'
import type { SearchHit } from './data/SearchHit'
import type { SearchRowProps } from './SearchRowProps'

type RecordHit = Extract<SearchHit, { __typename: 'OpenapiPaymentRecord' }>

/**
 * Keys are statuses from `getPaymentRecordStatus`; one without an entry shows a neutral badge.
 */
const badgeTypes: Readonly<Record<string, BadgeSpec['type']>> = {
  succeeded: 'positive',
  failed: 'negative',
  canceled: 'negative',
  lost: 'negative',
  partially_refunded: 'warning',
  partially_captured: 'warning',
}

export function SearchPaymentRecordItem({ item, beforeNavigate, ...look }: SearchRowProps<RecordHit>) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const { id, customerDetails, description, created } = item
  // Zero and `usd` fill in when a helper finds nothing, because the formatter and the route params
  // need definite values.
  const amount = getPaymentRecordAmount(item) ?? 0
  const currency = getPaymentRecordCurrency(item) ?? 'usd'
  const status = getPaymentRecordStatus(item)
  const label = usePaymentStatusLabel(status)
  const date = formatRowDate(intl, created)
  // The second line uses `||`, so an empty email gives way to the name, and an empty name to the
  // id.
  return (
    <ListItem
      {...look}
      primaryText={intl.formatCurrency(amount, { currency })}
      secondaryText={customerDetails?.email || customerDetails?.name || id}
      tertiaryText={description ? `${description} · ${date}` : date}
      badge={{ type: lookUp(badgeTypes, status) ?? 'neutral', label }}
      onPress={() => {
        beforeNavigate?.()
        router.push({
          pathname: pathToDetail(owner, 'payment'),
          params: { paymentId: id, amount, currency },
        })
      }}
    />
  )
}
