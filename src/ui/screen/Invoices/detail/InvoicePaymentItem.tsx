/*
 * Renders a payment as a list row with its amount and time, and opens the payment's detail screen
 * when pressed.
 */
import { openDetail } from '@/navigation/openDetail'
import { ListItem } from '@/ui/kit/ListItem'
import { useIntl } from '@wisp/intl'
import type { InvoicePaymentsQuery } from './useInvoicePaymentsQuery.generated'

export type InvoicePayment = NonNullable<InvoicePaymentsQuery['v1InvoicesInvoicePayments']>['data'][number]

/** One payment towards an invoice; it opens the payment that brought the money. */
export function InvoicePaymentItem({ item }: { item: InvoicePayment }) {
  const intl = useIntl()
  const { amountRequested: amount, currency, created, payment } = item
  // The payment intent comes first, then the payment record. Without either, the row falls back to
  // the invoice payment's own id, so there is still something to copy and open.
  const paymentId = payment?.paymentIntent?.id || payment?.paymentRecord?.id || item.id
  return (
    <ListItem
      primaryText={intl.formatCurrency(amount, { currency })}
      tertiaryText={intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day-time' })}
      copyValue={paymentId}
      onPress={() => openDetail('payment', { paymentId, amount, currency })}
    />
  )
}
