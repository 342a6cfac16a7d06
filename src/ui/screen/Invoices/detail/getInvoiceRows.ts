import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import type { IntlObject } from '@wisp/intl'
import { getLocalizedInvoiceStatus } from '../invoiceStatus'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'
import type { InvoiceQuery } from './useInvoiceQuery.generated'

export type Invoice = NonNullable<InvoiceQuery['v1InvoicesInvoice']>

/** Null for a deleted customer, and for one without an address. */
export const getBilledEmail = ({ customer }: Invoice): string | null =>
  (customer?.__typename === 'OpenapiCustomer' && customer.email) || null

/** The rows of the details block. Before the invoice has loaded, its id is all that is known. */
export function getInvoiceRows(intl: IntlObject, id: string, invoice?: Invoice | null): DetailRowSpec[] {
  const formatTime = (seconds: number) =>
    intl.formatDateTime(seconds * 1000, { style: 'medium-year?-month-day-time' })
  const rows: [keyof typeof messages, string | null][] = [['id', id]]
  if (invoice) {
    const { finalizedAt } = invoice
    rows.push(
      ['number', invoice.number],
      ['status', getLocalizedInvoiceStatus(invoice, intl)],
      ['billedTo', getBilledEmail(invoice)],
      ['memo', invoice.description],
      ['created', formatTime(invoice.created)],
      ['finalised', finalizedAt ? formatTime(finalizedAt) : '-'],
      ['currency', invoice.currency.toUpperCase()],
    )
  }
  return rows.flatMap(([label, value]) =>
    value ? [{ label: intl.formatMessage(messages[label]), value }] : [],
  )
}
