import { message } from '@wisp/intl'

export const invoiceStatusMessages = {
  statusDraft: message({ id: 'tillbook_app.invoices.statusDraft', defaultMessage: 'Draft' }),
  statusOpen: message({ id: 'tillbook_app.invoices.statusOpen', defaultMessage: 'Open' }),
  statusPaid: message({ id: 'tillbook_app.invoices.statusPaid', defaultMessage: 'Paid' }),
  statusPartiallyPaid: message({
    id: 'tillbook_app.invoices.statusPartiallyPaid',
    defaultMessage: 'Partially paid',
  }),
  statusVoid: message({ id: 'tillbook_app.invoices.statusVoid', defaultMessage: 'Void' }),
  statusScheduled: message({ id: 'tillbook_app.invoices.statusScheduled', defaultMessage: 'Scheduled' }),
  statusPastDue: message({ id: 'tillbook_app.invoices.statusPastDue', defaultMessage: 'Past due' }),
  statusPending: message({ id: 'tillbook_app.invoices.statusPending', defaultMessage: 'Payment pending' }),
  statusPaymentFailed: message({
    id: 'tillbook_app.invoices.statusPaymentFailed',
    defaultMessage: 'Payment failed',
  }),
  statusRetrying: message({ id: 'tillbook_app.invoices.statusRetrying', defaultMessage: 'Retrying' }),
  statusUncollectible: message({
    id: 'tillbook_app.invoices.statusUncollectible',
    defaultMessage: 'Uncollectible',
  }),
} as const
