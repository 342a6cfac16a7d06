/*
 * Holds the translatable texts of the invoices list: its titles, the labels and sheet titles of
 * its filters, the empty state and the load error. `InvoicesList` picks one of the two screen
 * titles and passes the whole object on to `useListViews`, so renaming a key can affect more than
 * the places that name it.
 */
import { message } from '@wisp/intl'

/**
 * The counted title formats `count` as a number: 12 gives "Invoices 12", and 1234 gives "Invoices
 * 1,234" in US English. Ids don't always mirror their keys, as `emptyStateHeading` has an id
 * ending in `empty_state.heading`, so an id can't be derived from its key.
 */
export const invoiceMessages = {
  invoicesScreenTitle: message({
    id: 'tillbook_app.invoices.invoicesScreenTitle',
    defaultMessage: 'Invoices',
  }),
  invoicesScreenTitleWithCount: message({
    id: 'tillbook_app.invoices.invoicesScreenTitleWithCount',
    defaultMessage: 'Invoices {count, number}',
  }),
  errorTitle: message({ id: 'tillbook_app.invoices.errorTitle', defaultMessage: 'Something went wrong' }),
  errorSubtitle: message({
    id: 'tillbook_app.invoices.errorSubtitle',
    defaultMessage: 'An error occurred while loading invoices.',
  }),
  createdFilterLabel: message({ id: 'tillbook_app.invoices.createdFilterLabel', defaultMessage: 'Created' }),
  createdFilterTitle: message({
    id: 'tillbook_app.invoices.createdFilterTitle',
    defaultMessage: 'Filter by created',
  }),
  overdueFilterLabel: message({ id: 'tillbook_app.invoices.overdueFilterLabel', defaultMessage: 'Past due' }),
  statusFilterLabel: message({ id: 'tillbook_app.invoices.statusFilterLabel', defaultMessage: 'Status' }),
  statusFilterTitle: message({
    id: 'tillbook_app.invoices.statusFilterTitle',
    defaultMessage: 'Filter by status',
  }),
  dueDateFilterLabel: message({ id: 'tillbook_app.invoices.dueDateFilterLabel', defaultMessage: 'Due date' }),
  dueDateFilterTitle: message({
    id: 'tillbook_app.invoices.dueDateFilterTitle',
    defaultMessage: 'Filter by due date',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.invoices.empty_state.heading',
    defaultMessage: 'No invoices found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.invoices.empty_state.message',
    defaultMessage: 'Try updating the selected filters.',
  }),
} as const
