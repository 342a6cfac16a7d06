import { pathToDetail } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem, type ListItemProps } from '@/ui/kit/ListItem'
import { type AnyCustomer, getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import { useIntl } from '@wisp/intl'
import type { InvoiceFragment } from './invoiceFragment.generated'
import { getInvoiceBadge, type InvoiceState } from './invoiceStatus'

export type InvoiceItemProps = Pick<ListItemProps, 'variant' | 'truncateText' | 'testID'> & {
  item: InvoiceState &
    Pick<InvoiceFragment, 'id' | 'total' | 'currency' | 'created' | 'number'> & {
      customer: AnyCustomer | null
    }
  /** Runs on a tap, before the invoice opens. */
  beforeNavigate?: () => void
}

/** An invoice's list row: total, customer, number, date and status. */
export function InvoiceItem({ item, beforeNavigate, ...look }: InvoiceItemProps) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const { id, total, currency, number } = item
  const date = formatRowDate(intl, item.created)
  return (
    <ListItem
      {...look}
      primaryText={intl.formatCurrency(total, { currency })}
      secondaryText={getCustomerDisplayName(item.customer)}
      tertiaryText={number ? `${number} · ${date}` : date}
      badge={getInvoiceBadge(item, intl)}
      copyValue={id}
      onPress={() => {
        beforeNavigate?.()
        router.push({
          pathname: pathToDetail(owner, 'invoice'),
          params: { invoiceId: id, amount: total, currency },
        })
      }}
    />
  )
}
