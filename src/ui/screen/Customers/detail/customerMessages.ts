/*
 * Holds the ids and default texts of the customer detail screen as message descriptors, which
 * become strings when a component passes them to `intl.formatMessage`. The section components take
 * their titles and empty texts from here, the row builder its labels, and the action hooks their
 * button labels, alerts and toasts. Nothing here depends on a particular customer: what varies is
 * handed in as a value at the formatting call. The object is shared, so a changed text shows
 * wherever its key is used: `errorLoading`, for one, is also the toast for a subscription attempt
 * whose cards failed to load.
 */
import { message } from '@wisp/intl'

/**
 * The keys are used as a type as well: `useCustomerActions` accepts a label as `keyof typeof` this
 * object, so a renamed or removed key fails to compile there. An id cannot be derived from its
 * key, because some differ: `customerDeleted` ends in `deleted` and `cardExpires` in
 * `card_expires`. A name in braces has to match the values given at the call: `CardRow` passes `{
 * expiry }`, so an expiry formatted as 04/27 reads "Expires 04/27". `as const` makes the
 * properties readonly to the type checker but does not freeze the object at run time.
 */
export const customerMessages = {
  id: message({ id: 'tillbook_app.customer.id', defaultMessage: 'ID' }),
  customerDeleted: message({
    id: 'tillbook_app.customer.deleted',
    defaultMessage: 'This customer has been deleted.',
  }),
  created: message({ id: 'tillbook_app.customer.created', defaultMessage: 'Created' }),
  balance: message({ id: 'tillbook_app.customer.balance', defaultMessage: 'Balance' }),
  description: message({ id: 'tillbook_app.customer.description', defaultMessage: 'Description' }),
  email: message({ id: 'tillbook_app.customer.email', defaultMessage: 'Email' }),
  totalSpend: message({ id: 'tillbook_app.customer.totalSpend', defaultMessage: 'Total spend' }),
  type: message({ id: 'tillbook_app.customer.type', defaultMessage: 'Type' }),
  guest: message({ id: 'tillbook_app.customer.guest', defaultMessage: 'Guest' }),
  name: message({ id: 'tillbook_app.customer.name', defaultMessage: 'Name' }),
  cards: message({ id: 'tillbook_app.customer.cards', defaultMessage: 'Cards' }),
  noCards: message({ id: 'tillbook_app.customer.noCards', defaultMessage: 'No cards' }),
  cardExpires: message({ id: 'tillbook_app.customer.card_expires', defaultMessage: 'Expires {expiry}' }),
  cardExpired: message({ id: 'tillbook_app.customer.card_expired', defaultMessage: 'Expired' }),
  createPayment: message({ id: 'tillbook_app.customer.createPayment', defaultMessage: 'Create payment' }),
  emailCustomer: message({ id: 'tillbook_app.customer.emailCustomer', defaultMessage: 'Email customer' }),
  editCustomer: message({ id: 'tillbook_app.customer.editCustomer', defaultMessage: 'Edit customer' }),
  createSubscription: message({
    id: 'tillbook_app.customer.createSubscription',
    defaultMessage: 'Create subscription',
  }),
  addCard: message({ id: 'tillbook_app.customer.addCard', defaultMessage: 'Add card' }),
  payments: message({ id: 'tillbook_app.customer.payments', defaultMessage: 'Payments' }),
  noPayments: message({ id: 'tillbook_app.customer.noPayments', defaultMessage: 'No payments' }),
  invoices: message({ id: 'tillbook_app.customer.invoices', defaultMessage: 'Invoices' }),
  noInvoices: message({ id: 'tillbook_app.customer.noInvoices', defaultMessage: 'No invoices' }),
  subscriptions: message({ id: 'tillbook_app.customer.subscriptions', defaultMessage: 'Subscriptions' }),
  noSubscriptions: message({
    id: 'tillbook_app.customer.noSubscriptions',
    defaultMessage: 'No subscriptions',
  }),
  errorLoading: message({
    id: 'tillbook_app.customer.errorLoading',
    defaultMessage: 'Failed to load customer data. Please, pull to refresh.',
  }),
  noEmailTitle: message({ id: 'tillbook_app.customer.noEmailTitle', defaultMessage: 'No email address' }),
  noEmailMessage: message({
    id: 'tillbook_app.customer.noEmailMessage',
    defaultMessage: 'This customer does not have an email address associated with them.',
  }),
  addEmail: message({ id: 'tillbook_app.customer.addEmail', defaultMessage: 'Add email address' }),
  cancel: message({ id: 'tillbook_app.customer.cancel', defaultMessage: 'Cancel' }),
  composeEmailErrorTitle: message({
    id: 'tillbook_app.customer.composeEmailErrorTitle',
    defaultMessage: 'Error opening email client',
  }),
  composeEmailErrorMessage: message({
    id: 'tillbook_app.customer.composeEmailErrorMessage',
    defaultMessage: 'There was an error opening your email client. Please open it manually.',
  }),
  noCardOnFileTitle: message({
    id: 'tillbook_app.customer.noCardOnFileTitle',
    defaultMessage: 'No card on file',
  }),
  noCardOnFileSubscriptionDescription: message({
    id: 'tillbook_app.customer.noCardOnFileSubscriptionDescription',
    defaultMessage: 'The customer {customerName} needs a card on file to create a subscription.',
  }),
  addCardOnFile: message({ id: 'tillbook_app.customer.addCardOnFile', defaultMessage: 'Add card on file' }),
  failedToAddCard: message({
    id: 'tillbook_app.customer.failedToAddCard',
    defaultMessage: 'Failed to add card',
  }),
  unnamedAccount: message({ id: 'tillbook_app.customer.unnamedAccount', defaultMessage: 'Unnamed account' }),
} as const
