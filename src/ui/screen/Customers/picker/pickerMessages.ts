/*
 * Holds the customer picker's texts as message descriptors, each pairing a translation id with an
 * English default, for components to format with useIntl while rendering.
 */
import { message } from '@wisp/intl'

/**
 * addCustomer and assignmentTitle share a default wording but have separate ids, so their
 * translations can differ. emptyStateMessage speaks of a button above, which ties it to the add
 * row's place over the list. assignmentFailed is the fallback for errors that bring no message.
 */
export const pickerMessages = {
  emptyStateHeading: message({
    id: 'tillbook_app.payment_create.choose_customer.empty_state_heading',
    defaultMessage: 'No customers found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.payment_create.choose_customer.empty_state_message',
    defaultMessage: 'You can add new customers with the button above.',
  }),
  errorTitle: message({
    id: 'tillbook_app.payment_create.choose_customer.error_title',
    defaultMessage: 'Something went wrong',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.payment_create.choose_customer.error_subtitle',
    defaultMessage: 'Please try again later.',
  }),
  addCustomer: message({
    id: 'tillbook_app.payment_create.choose_customer.add_customer',
    defaultMessage: 'Add customer',
  }),
  searchPlaceholder: message({
    id: 'tillbook_app.payment_create.choose_customer.search_placeholder',
    defaultMessage: 'Search customers',
  }),
  guestCustomer: message({
    id: 'tillbook_app.payment_create.choose_customer.guest_customer',
    defaultMessage: 'Guest',
  }),
  assignmentTitle: message({
    id: 'tillbook_app.payment.customer_assignment.title',
    defaultMessage: 'Add customer',
  }),
  assignmentFailed: message({
    id: 'tillbook_app.payment.customer_assignment.failed',
    defaultMessage: 'Unable to add customer. Please try again.',
  }),
} as const
