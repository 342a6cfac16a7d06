import type { OpenapiInvoice, OpenapiInvoiceItem } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { amountPaidOf, type Invoice, type InvoiceItem, totalOf } from '../seed/invoices'
import { customerOrDeletedRecord } from './customerRecords'
import { paymentIntentRecord } from './paymentRecords'

export function invoiceRecord(caller: Caller, invoice: Invoice): OpenapiInvoice {
  const { id, created, number, status, payments } = invoice
  const [total, amountPaid] = [totalOf(invoice), amountPaidOf(invoice)]
  const [payment] = payments
  return {
    __typename: 'OpenapiInvoice',
    id,
    object: 'invoice',
    amount_due: total,
    amount_paid: amountPaid,
    amount_remaining: total - amountPaid,
    amounts_due: null,
    applied_balance: 0,
    attempted: payment !== undefined,
    auto_advance: false,
    collection_method: 'send_invoice',
    created,
    currency: caller.ledger.currency,
    customer: () => customerOrDeletedRecord(caller.ledger, invoice.customerId),
    deleted: null,
    description: null,
    due_date: invoice.dueDate,
    finalized_at: status === 'draft' ? null : created,
    finalized_payment_method_types: status === 'draft' ? null : ['card'],
    has_partial_payments: amountPaid > 0 && amountPaid < total,
    hosted_invoice_url: null,
    lines: { __typename: 'OpenapiInvoiceLinesList', data: [], has_more: false },
    metadata: {},
    next_payment_attempt: null,
    number,
    paid: status === 'paid',
    payment_intent: payment ? () => paymentIntentRecord(caller, payment) : null,
    payment_pending: false,
    post_payment_credit_notes_amount: 0,
    scheduled_payment: null,
    send_next_confirmation_reminder_at: null,
    status,
    subscription: null,
    subscription_status: null,
    tax: null,
    total,
    total_excluding_tax: null,
  }
}

export const invoiceItemRecord = ({ ledger }: Caller, item: InvoiceItem): OpenapiInvoiceItem => ({
  __typename: 'OpenapiInvoiceItem',
  id: item.id,
  object: 'invoiceitem',
  amount: item.amount,
  currency: ledger.currency,
  customer: () => customerOrDeletedRecord(ledger, item.customerId),
  date: item.created,
  description: item.description,
})
