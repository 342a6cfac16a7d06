/*
 * Draws a payment intent or a charge from the search results as one list row and opens the payment
 * on a tap. The outcome sits on the charge itself or on the intent's latest charge, so it is read
 * by kind. The status derived from it picks both the badge type and its label.
 */
import { pathToDetail } from '@/navigation/pathToDetail'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { ListItem } from '@/ui/kit/ListItem'
import { getCustomerValue } from '@/ui/screen/payments/detail/getCustomerValue'
import { lookUp } from '@/ui/screen/payments/lookUp'
import { usePaymentStatusLabel } from '@/ui/screen/payments/status/usePaymentStatusLabel'
import { useIntl } from '@wisp/intl'
import type { SearchHit } from './data/SearchHit'
import type { SearchRowProps } from './SearchRowProps'

type PaymentHit = Extract<SearchHit, { __typename: 'OpenapiPaymentIntent' | 'OpenapiCharge' }>

/**
 * A status without an entry here gets a neutral badge.
 */
const badgeTypes: Readonly<Record<string, BadgeSpec['type']>> = {
  succeeded: 'positive',
  failed: 'negative',
  blocked: 'negative',
  canceled: 'negative',
  rerouted: 'negative',
  disputed: 'warning',
}

export function SearchPaymentItem({ item, beforeNavigate, ...look }: SearchRowProps<PaymentHit>) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const { id, paymentAmount: amount, currency, customer, description, created } = item
  const outcome = item.__typename === 'OpenapiCharge' ? item.outcome : item.latestCharge?.outcome
  // A rerouted outcome wins over the display status: a hit displayed as `succeeded` with the
  // outcome `rerouted` gets the negative badge.
  const status = outcome?.type === 'rerouted' ? 'rerouted' : item.displayStatus
  const label = usePaymentStatusLabel(status)
  const date = formatRowDate(intl, created)
  return (
    <ListItem
      {...look}
      primaryText={intl.formatCurrency(amount, { currency })}
      secondaryText={customer ? getCustomerValue(customer) : id}
      tertiaryText={description ? `${description} · ${date}` : date}
      badge={{ type: lookUp(badgeTypes, status) ?? 'neutral', label }}
      onPress={() => {
        // Runs first, so the caller can act before the route changes.
        beforeNavigate?.()
        router.push({
          pathname: pathToDetail(owner, 'payment'),
          params: { paymentId: id, amount, currency },
        })
      }}
    />
  )
}
