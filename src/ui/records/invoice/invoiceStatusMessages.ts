/*
 * Holds the invoice status labels as message descriptors, which are formatted only when a badge is
 * built.
 */
import { message } from '@wisp/intl'

/**
 * There are fewer labels than statuses: both draft statuses share `draft`, `payment_scheduled`
 * reads the same as `open`, and `partially_paid_with_forgiveness` has none because it gets no
 * badge. Changing a shared text therefore changes every status that uses it.
 */
export const invoiceStatusMessages = {
  draft: message({ id: 'tillbook_app.invoices.statusDraft', defaultMessage: 'Draft' }),
  open: message({ id: 'tillbook_app.invoices.statusOpen', defaultMessage: 'Open' }),
  paid: message({ id: 'tillbook_app.invoices.statusPaid', defaultMessage: 'Paid' }),
  partiallyPaid: message({
    id: 'tillbook_app.invoices.statusPartiallyPaid',
    defaultMessage: 'Partially paid',
  }),
  void: message({ id: 'tillbook_app.invoices.statusVoid', defaultMessage: 'Void' }),
  scheduled: message({ id: 'tillbook_app.invoices.statusScheduled', defaultMessage: 'Scheduled' }),
  pastDue: message({ id: 'tillbook_app.invoices.statusPastDue', defaultMessage: 'Past due' }),
  pending: message({ id: 'tillbook_app.invoices.statusPending', defaultMessage: 'Payment pending' }),
  paymentFailed: message({
    id: 'tillbook_app.invoices.statusPaymentFailed',
    defaultMessage: 'Payment failed',
  }),
  retrying: message({ id: 'tillbook_app.invoices.statusRetrying', defaultMessage: 'Retrying' }),
  uncollectible: message({
    id: 'tillbook_app.invoices.statusUncollectible',
    defaultMessage: 'Uncollectible',
  }),
} as const
