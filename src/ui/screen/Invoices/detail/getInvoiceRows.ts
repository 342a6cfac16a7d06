import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import { toDetailRows } from '@/ui/detail/toDetailRows'
import type { IntlObject } from '@wisp/intl'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'
import type { InvoiceQuery } from './useInvoiceQuery.generated'

export type Invoice = NonNullable<InvoiceQuery['v1InvoicesInvoice']>

/** Null for a deleted customer, and for one without an address. */
export const getBilledEmail = ({ customer }: Invoice): string | null =>
  (customer?.__typename === 'OpenapiCustomer' && customer.email) || null

/** The rows of the details block. Before the invoice has loaded, its id is all that is known. */
export function getInvoiceRows(
  intl: IntlObject,
  id: string,
  invoice: Invoice | null | undefined,
  status: string | null,
): DetailRowSpec[] {
  const formatTime = (seconds: number) =>
    intl.formatDateTime(seconds * 1000, { style: 'medium-year?-month-day-time' })
  if (!invoice) return toDetailRows(intl, [[messages.id, id]])
  return toDetailRows(intl, [
    [messages.id, id],
    [messages.number, invoice.number],
    [messages.status, status],
    [messages.billedTo, getBilledEmail(invoice)],
    [messages.memo, invoice.description],
    [messages.created, formatTime(invoice.created)],
    [messages.finalised, invoice.finalizedAt ? formatTime(invoice.finalizedAt) : '-'],
    [messages.currency, invoice.currency.toUpperCase()],
  ])
}
