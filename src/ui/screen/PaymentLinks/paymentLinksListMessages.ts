/*
 * Holds the texts of the payment link list for its error, its empty state and its status filter,
 * with the filter's choices in a map of their own.
 */
import { message } from '@wisp/intl'

export const paymentLinksListMessages = {
  errorTitle: message({
    id: 'tillbook_app.paymentLinks.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.paymentLinks.errorSubtitle',
    defaultMessage: 'An error occurred while loading payment links.',
  }),
  statusFilterLabel: message({
    id: 'tillbook_app.paymentLinks.statusFilterLabel',
    defaultMessage: 'Status',
  }),
  statusFilterTitle: message({
    id: 'tillbook_app.paymentLinks.statusFilterTitle',
    defaultMessage: 'Filter by status',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.paymentLinks.empty_state.heading',
    defaultMessage: 'No payment links found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.paymentLinks.empty_state.message',
    defaultMessage: 'Try updating the selected filters.',
  }),
} as const

/**
 * These ids differ from those of a link's own status, so a filter choice can be translated
 * separately although the English words are the same.
 */
export const statusFilterOptions = {
  active: message({ id: 'tillbook_app.paymentLinks.filters.status.active', defaultMessage: 'Active' }),
  inactive: message({
    id: 'tillbook_app.paymentLinks.filters.status.inactive',
    defaultMessage: 'Deactivated',
  }),
} as const
