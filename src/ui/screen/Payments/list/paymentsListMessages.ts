/*
 * Texts of the payments list: its title, its error and empty views, and its two filters.
 */
import { message } from '@wisp/intl'

/**
 * PaymentsList hands this whole object to useListViews, so the error and empty state keys are not
 * named there. The title is read by usePaymentScope and the filter texts by usePaymentFilters.
 */
export const paymentsListMessages = {
  paymentsScreenTitle: message({
    id: 'tillbook_app.payments.paymentsScreenTitle',
    defaultMessage: 'Payments',
  }),
  errorTitle: message({ id: 'tillbook_app.payments.errorTitle', defaultMessage: 'Something went wrong' }),
  errorSubtitle: message({
    id: 'tillbook_app.payments.errorSubtitle',
    defaultMessage: 'An error occurred while loading payments.',
  }),
  statusFilterTitle: message({
    id: 'tillbook_app.payments.statusFilterTitle',
    defaultMessage: 'Filter by status',
  }),
  statusFilterLabel: message({ id: 'tillbook_app.payments.statusFilterLabel', defaultMessage: 'Status' }),
  createdFilterLabel: message({ id: 'tillbook_app.payments.createdFilterLabel', defaultMessage: 'Created' }),
  createdFilterTitle: message({
    id: 'tillbook_app.payments.createdFilterTitle',
    defaultMessage: 'Filter by created',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.payments.empty_state.heading',
    defaultMessage: 'No payments found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.payments.empty_state.message',
    defaultMessage: 'Try updating the selected filters.',
  }),
} as const
