/*
 * Holds the texts of the subscription list screen as message descriptors, which become readable
 * text when a caller passes them to formatMessage. The first map covers the title, the error and
 * empty states and the names of the filters; the second gives a label to each status that can be
 * chosen. useSubscriptionFilters turns the keys of the second map into option ids, so a key there
 * is data and not just a name: picking the option labelled "Expired" yields incomplete_expired.
 */
import { message } from '@wisp/intl'

/**
 * The id identifies a message, not the property name: emptyStateHeading carries the id ending in
 * empty_state.heading. A property can therefore be renamed together with its callers while its id
 * stays as it is.
 */
export const subscriptionsListMessages = {
  subscriptionsScreenTitle: message({
    id: 'tillbook_app.subscriptions.subscriptionsScreenTitle',
    defaultMessage: 'Subscriptions',
  }),
  errorTitle: message({
    id: 'tillbook_app.subscriptions.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.subscriptions.errorSubtitle',
    defaultMessage: 'An error occurred while loading subscriptions.',
  }),
  createdFilterLabel: message({
    id: 'tillbook_app.subscriptions.createdFilterLabel',
    defaultMessage: 'Created',
  }),
  createdFilterTitle: message({
    id: 'tillbook_app.subscriptions.createdFilterTitle',
    defaultMessage: 'Filter by created',
  }),
  statusFilterLabel: message({
    id: 'tillbook_app.subscriptions.statusFilterLabel',
    defaultMessage: 'Status',
  }),
  statusFilterTitle: message({
    id: 'tillbook_app.subscriptions.statusFilterTitle',
    defaultMessage: 'Filter by status',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.subscriptions.empty_state.heading',
    defaultMessage: 'No subscriptions found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.subscriptions.empty_state.message',
    defaultMessage: 'Try updating the selected filters.',
  }),
} as const

/** Keyed by the values that the server accepts. */
export const statusFilterOptions = {
  active: message({ id: 'tillbook_app.subscriptions.statusFilterOptions.active', defaultMessage: 'Active' }),
  all: message({ id: 'tillbook_app.subscriptions.statusFilterOptions.all', defaultMessage: 'All' }),
  canceled: message({
    id: 'tillbook_app.subscriptions.statusFilterOptions.canceled',
    defaultMessage: 'Canceled',
  }),
  ended: message({ id: 'tillbook_app.subscriptions.statusFilterOptions.ended', defaultMessage: 'Ended' }),
  incomplete: message({
    id: 'tillbook_app.subscriptions.statusFilterOptions.incomplete',
    defaultMessage: 'Incomplete',
  }),
  incomplete_expired: message({
    id: 'tillbook_app.subscriptions.statusFilterOptions.incomplete_expired',
    defaultMessage: 'Expired',
  }),
  past_due: message({
    id: 'tillbook_app.subscriptions.statusFilterOptions.past_due',
    defaultMessage: 'Past due',
  }),
  paused: message({ id: 'tillbook_app.subscriptions.statusFilterOptions.paused', defaultMessage: 'Paused' }),
  trialing: message({
    id: 'tillbook_app.subscriptions.statusFilterOptions.trialing',
    defaultMessage: 'Trialing',
  }),
  unpaid: message({ id: 'tillbook_app.subscriptions.statusFilterOptions.unpaid', defaultMessage: 'Unpaid' }),
} as const
