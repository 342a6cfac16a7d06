/*
 * Builds the label and value rows that summarise a payment. getSummaryRows picks one record to
 * describe, lists the rows in display order and leaves a falsy entry wherever a row does not
 * apply; a last filter removes those gaps. Fees and the payer have helpers of their own, because
 * fees can fill several rows and the payer can come from three sources. Nothing is loaded or
 * stored here: callers pass in the payment and payer data.
 */
import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import { isGuestCustomerId } from '@/ui/records/customer/isGuestCustomerId'
import { getIntlSource } from '@/ui/records/payment/paymentMethodNames'
import type { PaymentCharge } from '@/ui/records/payment/queries/paymentTypes'
import { getPaymentStatus } from '@/ui/records/payment/status/getPaymentStatus'
import { getPaymentStatusLabel } from '@/ui/records/payment/status/usePaymentStatusLabel'
import type { IntlObject } from '@wisp/intl'
import { getCustomerValue } from './getCustomerValue'
import { getDeclinedMessage } from './getDeclinedMessage'
import { getFeeTypeMessage } from './paymentLabels'
import { paymentMessages as messages } from './paymentMessages'
import type { Payer } from './usePayer'
import type { Payment } from './usePayment'

type Summary = Pick<Payment, 'paymentIntent' | 'charge' | 'paymentRecord'> &
  Pick<Payer, 'customer' | 'guestCustomer'> &
  Partial<Pick<Payer, 'contact'>> & { id: string }

/** The rows of a payment's summary, from its status to its id. Rows that do not apply are omitted. */
export function getSummaryRows(intl: IntlObject, payment: Summary): DetailRowSpec[] {
  const { id, paymentIntent, charge, paymentRecord } = payment
  const text = (label: keyof typeof messages) => intl.formatMessage(messages[label])
  // The intent comes before its charge, and the charge before a payment record. Date and
  // description both come from this one record, so an intent without a description gets no
  // description row even if its charge has one.
  const record = paymentIntent ?? charge ?? paymentRecord
  const refunded = charge?.amountRefunded ?? 0
  const declined = charge && getDeclinedMessage(intl, charge)
  const source = charge?.paymentMethodDetails?.type
  // Conditions leave false, an empty string, null or undefined in the list instead of a row. The
  // created time is in seconds, so 1600000000 becomes 1600000000000 milliseconds for the
  // formatter.
  const rows: (DetailRowSpec | false | '' | null | undefined)[] = [
    {
      label: text('status'),
      value: getPaymentStatusLabel(intl, getPaymentStatus(payment)),
      ...(declined && { subvalue: declined }),
    },
    record &&
      record.created !== 0 && {
        label: text('date'),
        value: intl.formatDateTime(record.created * 1000, { style: 'medium-year?-month-day-time' }),
      },
    charge &&
      refunded !== 0 && {
        label: text('refunded'),
        value: intl.formatCurrency(refunded, { currency: charge.currency }),
      },
    ...(charge ? getFeeRows(intl, charge) : []),
    charge?.billingDetails?.name && { label: text('owner'), value: charge.billingDetails.name },
    getPayerRow(intl, payment),
    source && { label: text('source'), value: getIntlSource(intl, source) },
    record?.description && { label: text('description'), value: record.description },
    { label: text('id'), value: id },
  ]
  // The null check is needed as well as typeof, because typeof null is also 'object'.
  return rows.filter((row) => typeof row === 'object' && row !== null)
}

function getFeeRows(intl: IntlObject, { balanceTransaction }: PaymentCharge): DetailRowSpec[] {
  const { feeDetails, fee, currency } = balanceTransaction ?? {}
  const general = intl.formatMessage(messages.fee)
  if (feeDetails?.length) {
    // Itemised fees replace the total, so the two are never shown together. A label falls back
    // from the known fee type to the fee's own description, then to the general word; || also
    // passes over an empty description.
    return feeDetails.map(({ type, description, ...money }) => {
      const known = getFeeTypeMessage(type)
      return {
        label: known ? intl.formatMessage(known) : description || general,
        value: intl.formatCurrency(money.amount, { currency: money.currency }),
      }
    })
  }
  // Without items the total is shown, unless it is zero or missing or has no currency to format it
  // with.
  return fee !== 0 && fee != null && currency
    ? [{ label: general, value: intl.formatCurrency(fee, { currency }) }]
    : []
}

function getPayerRow(
  intl: IntlObject,
  { customer, guestCustomer, contact }: Pick<Summary, 'customer' | 'guestCustomer' | 'contact'>,
): DetailRowSpec | null {
  const label = intl.formatMessage(messages.customer)
  const guest = { badge: { type: 'neutral', label: intl.formatMessage(messages.guestCustomer) } } as const
  if (customer) {
    return { label, value: getCustomerValue(customer), ...(isGuestCustomerId(customer.id) && guest) }
  }
  // The loose contact counts only when there is neither a customer nor a guest. With no payer at
  // all, null drops the row.
  if (!guestCustomer) return contact ? { label, value: contact.email || contact.name || '' } : null
  const { id, contact: known } = guestCustomer
  return { label, value: known?.email || known?.name || id, ...guest }
}
