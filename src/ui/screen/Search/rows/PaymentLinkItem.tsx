/*
 * Shows a payment link as a row with its name, price and a badge for active or deactivated, and
 * opens it on a tap.
 */
import { ListItem } from '@/ui/kit/ListItem'
import type { PaymentLinkFragment } from '@/ui/screen/PaymentLinks/paymentLinkFragment.generated'
import { paymentLinkMessages as messages } from '@/ui/screen/PaymentLinks/paymentLinkMessages'
import {
  getPaymentLinkDisplayName,
  getPaymentLinkDisplayPrice,
} from '@/ui/screen/PaymentLinks/paymentLinkTexts'
import { useIntl } from '@wisp/intl'
import { type SearchRowProps, useOpenHit } from './openHit'

/**
 * Leaves out `truncateText`, since the remaining props are spread into `ListItem`.
 */
type PaymentLinkItemProps = Omit<SearchRowProps<PaymentLinkFragment>, 'truncateText'>

export function PaymentLinkItem({ item, beforeNavigate, ...look }: PaymentLinkItemProps) {
  const intl = useIntl()
  // `beforeNavigate` is taken out of the props to be handed over here, so it does not reach
  // `ListItem` with the rest.
  const open = useOpenHit(beforeNavigate)
  return (
    <ListItem
      {...look}
      primaryText={getPaymentLinkDisplayName(intl, item) ?? item.id}
      secondaryText={getPaymentLinkDisplayPrice(intl, item)}
      badge={
        item.active
          ? { type: 'positive', label: intl.formatMessage(messages.active) }
          : { type: 'neutral', label: intl.formatMessage(messages.deactivated) }
      }
      onPress={() => open('paymentLink', item.id, {})}
    />
  )
}
