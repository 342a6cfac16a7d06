/*
 * Holds the texts of an invoice's payments screen: its title, the empty state and the load error.
 * Each pairs a message id with an English default, and `as const` makes the object's properties
 * readonly to the type checker.
 */
import { message } from '@wisp/intl'

export const invoicePaymentsMessages = {
  screenTitle: message({ id: 'tillbook_app.invoicePayments.screenTitle', defaultMessage: 'Payments' }),
  emptyStateHeading: message({
    id: 'tillbook_app.invoicePayments.emptyStateHeading',
    defaultMessage: 'No payments',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.invoicePayments.emptyStateMessage',
    defaultMessage: 'No payments have been made for this invoice yet.',
  }),
  errorTitle: message({
    id: 'tillbook_app.invoicePayments.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.invoicePayments.errorSubtitle',
    defaultMessage: 'There was a problem loading payments. Try again.',
  }),
} as const
