/*
 * Holds the text of the customers list. `CustomersList` reads the two filter entries itself but
 * passes the whole object to `useListViews`, so look at that hook too before renaming an error or
 * empty-state entry.
 */
import { message } from '@wisp/intl'

export const customersListMessages = {
  errorTitle: message({ id: 'tillbook_app.customers.errorTitle', defaultMessage: 'Something went wrong' }),
  errorSubtitle: message({
    id: 'tillbook_app.customers.errorSubtitle',
    defaultMessage: 'An error occurred while loading customers.',
  }),
  createdFilterLabel: message({ id: 'tillbook_app.customers.createdFilterLabel', defaultMessage: 'Created' }),
  createdFilterTitle: message({
    id: 'tillbook_app.customers.createdFilterTitle',
    defaultMessage: 'Filter by created',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.customers.empty_state.heading',
    defaultMessage: 'No customers found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.customers.empty_state.message',
    defaultMessage: 'Try updating the selected filters.',
  }),
} as const
