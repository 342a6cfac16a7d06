/*
 * Turns one invoice into a list row. The status is worked out from the invoice and the current
 * time and then mapped to a badge, and a press opens the invoice's detail.
 */
import { openDetail } from '@/navigation/openDetail'
import { useNow } from '@/platform/useNow'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import { type AnyCustomer, getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { useIntl } from '@wisp/intl'
import type { InvoiceRowFragment } from './invoiceRowFragment.generated'
import { getFullInvoiceStatus, getInvoiceBadge } from './invoiceStatus'

/**
 * The row fragment has no customer, so the query behind the list must select one. A null customer
 * gives an empty second text.
 */
export type InvoiceItemProps = RecordRowProps<InvoiceRowFragment & { customer: AnyCustomer | null }>

/** An invoice's list row: total, customer, number, date and status. */
export function InvoiceItem({ item, beforeNavigate, ...look }: InvoiceItemProps) {
  const intl = useIntl()
  // The status depends on the clock as well as on the data: a sent, open invoice turns past due
  // once its due date has gone by.
  const status = useNow((now) => getFullInvoiceStatus(item, new Date(now)))
  const { id, total, currency, number } = item
  const date = formatRowDate(intl, item.created)
  return (
    <ListItem
      {...look}
      primaryText={intl.formatCurrency(total, { currency })}
      secondaryText={getCustomerDisplayName(item.customer)}
      tertiaryText={number ? `${number} · ${date}` : date}
      badge={getInvoiceBadge(status, intl)}
      copyValue={id}
      onPress={() => {
        beforeNavigate?.()
        openDetail('invoice', { invoiceId: id, amount: total, currency })
      }}
    />
  )
}
