import { pathToDetail } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem, type ListItemProps } from '@/ui/kit/ListItem'
import { type AnyCustomer, getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import { useIntl } from '@wisp/intl'
import type { SubscriptionFragment } from './subscriptionFragment.generated'
import { getStatusBadgeLabel, getStatusBadgeType } from './subscriptionStatus'

export type SubscriptionItemProps = Pick<ListItemProps, 'variant' | 'truncateText' | 'testID'> & {
  item: Pick<SubscriptionFragment, 'id' | 'created' | 'status' | 'cancelAt' | 'customerEmail' | 'plan'> & {
    customer: AnyCustomer | null
  }
  /** Runs on a tap, before the subscription opens. */
  beforeNavigate?: () => void
}

/** A subscription's list row: customer, plan, date and status. */
export function SubscriptionItem({ item, beforeNavigate, ...look }: SubscriptionItemProps) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const label = getStatusBadgeLabel(item, intl)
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
        router.push({ pathname: pathToDetail(owner, 'subscription'), params: { subscriptionId: item.id } })
      }}
    />
  )
}
