/*
 * Renders one payment link as a pressable list row. The name and price come from the shared text
 * helpers, and the badge depends only on whether the link is active.
 */
import { openDetail } from '@/navigation/openDetail'
import { ListItem } from '@/ui/kit/ListItem'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { useIntl } from '@wisp/intl'
import type { PaymentLinkFragment } from './paymentLinkFragment.generated'
import { paymentLinkMessages as messages } from './paymentLinkMessages'
import { getPaymentLinkDisplayName, getPaymentLinkDisplayPrice } from './paymentLinkTexts'

type PaymentLinkItemProps = Omit<RecordRowProps<PaymentLinkFragment>, 'truncateText'>

/**
 * `look` is spread first, so the props set here win over the caller's. The id stands in when the
 * link has no name to show.
 */
export function PaymentLinkItem({ item, beforeNavigate, ...look }: PaymentLinkItemProps) {
  const intl = useIntl()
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
      onPress={() => {
        // Runs before the navigation, so the caller can finish its own work while its screen is
        // still in front.
        beforeNavigate?.()
        openDetail('paymentLink', { paymentLinkId: item.id })
      }}
    />
  )
}
