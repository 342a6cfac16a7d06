/*
 * Holds the text of the create and edit customer screens as message descriptors, which components
 * turn into strings with `intl.formatMessage`. `CustomerForm` takes its labels from here, while
 * the titles and `loadFailed` are read by the components around it.
 */
import { message } from '@wisp/intl'

/**
 * An id cannot be derived from its key: `createTitle` has the id
 * `tillbook_app.createCustomer.index.title`, while `name` sits under `customerEdit`. `as const`
 * makes the entries read-only for the type checker, not at run time.
 */
export const customerFormMessages = {
  createTitle: message({ id: 'tillbook_app.createCustomer.index.title', defaultMessage: 'Create customer' }),
  editTitle: message({ id: 'tillbook_app.customer.edit.title', defaultMessage: 'Edit customer' }),
  name: message({ id: 'tillbook_app.customerEdit.name', defaultMessage: 'Name' }),
  namePlaceholder: message({ id: 'tillbook_app.customerEdit.namePlaceholder', defaultMessage: 'Jane Doe' }),
  accountEmail: message({ id: 'tillbook_app.customerEdit.accountEmail', defaultMessage: 'Account email' }),
  description: message({ id: 'tillbook_app.customerEdit.description', defaultMessage: 'Description' }),
  optional: message({ id: 'tillbook_app.customerEdit.optional', defaultMessage: 'Optional' }),
  save: message({ id: 'tillbook_app.customerEdit.save', defaultMessage: 'Save' }),
  customerCreatedSuccess: message({
    id: 'tillbook_app.customerEdit.customerCreatedSuccess',
    defaultMessage: 'Customer created',
  }),
  goToCustomer: message({ id: 'tillbook_app.customerEdit.goToCustomer', defaultMessage: 'Go to customer' }),
  done: message({ id: 'tillbook_app.customerEdit.done', defaultMessage: 'Done' }),
  invalidEmail: message({
    id: 'tillbook_app.customerEdit.invalidEmail',
    defaultMessage: 'Please enter a valid email address',
  }),
  loadFailed: message({
    id: 'tillbook_app.customerEdit.loadFailed',
    defaultMessage: 'The customer could not be loaded',
  }),
} as const
