/*
 * Renders a subscription as a tappable list row, taking its badge from the status helpers and its
 * look from the props passed through. The customer is joined to the row fragment's type here
 * because that fragment does not select it.
 */
import { openDetail } from '@/navigation/openDetail'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import { type AnyCustomer, getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { useIntl } from '@wisp/intl'
import type { SubscriptionRowFragment } from './subscriptionRowFragment.generated'
import { getStatusBadgeLabel, getStatusBadgeType } from './subscriptionStatus'

export type SubscriptionItemProps = RecordRowProps<SubscriptionRowFragment & { customer: AnyCustomer | null }>

/** A subscription's list row: customer, plan, date and status. */
export function SubscriptionItem({ item, beforeNavigate, ...look }: SubscriptionItemProps) {
  const intl = useIntl()
  // Null for an empty status, in which case the row has no badge at all.
  const label = getStatusBadgeLabel(item, intl)
  // The subscription's own e-mail is preferred to the customer's name, and an empty e-mail also
  // falls back, because || is used.
  return (
    <ListItem
      {...look}
      primaryText={item.customerEmail || getCustomerDisplayName(item.customer, '-')}
      secondaryText={item.plan?.name}
      tertiaryText={formatRowDate(intl, item.created)}
      badge={label ? { type: getStatusBadgeType(item), label } : null}
      copyValue={item.id}
      onPress={() => {
        beforeNavigate?.()
        openDetail('subscription', { subscriptionId: item.id })
      }}
    />
  )
}
