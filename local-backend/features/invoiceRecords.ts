/*
 * Decides when an invoice is past due and builds the API records for invoice payments and invoice
 * items. The functions work on their arguments alone and change nothing.
 */
import type {
  OpenapiInvoice,
  OpenapiInvoiceItem,
  OpenapiInvoicesInvoicePayment,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import type { Payment } from '../ledger/entries'
import type { InvoiceItem } from '../seed/invoices'
import { customerOrDeletedRecord } from './customerRecords'
import { paymentIntentRecord } from './paymentRecords'

/** By the rules with which the app calls an invoice past due. */
export function isPastDue(invoice: OpenapiInvoice, now: number): boolean {
  const { status, due_date: dueDate, amounts_due: instalments } = invoice
  if (status !== 'open' || invoice.collection_method !== 'send_invoice') return false
  // A payment that is under way or planned keeps an open invoice from counting as late.
  if (invoice.payment_pending || invoice.scheduled_payment) return false
  // With instalments, the invoice's own due date is ignored and one late part is enough: parts due
  // at 100 (paid) and 200 (open) make it past due at 201, but not at 200.
  return Array.isArray(instalments) && instalments.length > 0
    ? instalments.some((part) => part.status !== 'paid' && (part.due_date ?? 0) < now)
    : (dueDate ?? 0) < now
}

export const invoicePaymentRecord = (caller: Caller, payment: Payment): OpenapiInvoicesInvoicePayment => ({
  __typename: 'OpenapiInvoicesInvoicePayment',
  id: invoicePaymentIdOf(payment),
  object: 'invoice_payment',
  amount_requested: payment.amount,
  created: payment.created,
  currency: payment.currency,
  payment: {
    __typename: 'OpenapiInvoicesPaymentsInvoicePaymentAssociatedPayment',
    payment_intent: paymentIntentRecord(caller, payment),
    payment_record: null,
  },
})

/**
 * `pi_12` becomes `inpay_12`. The payment list pages by this id too, so both must come from here.
 */
export const invoicePaymentIdOf = ({ id }: Payment) => id.replace('pi_', 'inpay_')

export const invoiceItemRecord = ({ ledger }: Caller, item: InvoiceItem): OpenapiInvoiceItem => ({
  __typename: 'OpenapiInvoiceItem',
  id: item.id,
  object: 'invoiceitem',
  amount: item.amount,
  currency: ledger.currency,
  // A function, so the customer's record is built when the field is asked for and not with the
  // item.
  customer: () => customerOrDeletedRecord(ledger, item.customerId),
  date: item.created,
  description: item.description,
})
