/*
 * Supplies the wording of the search filters as message descriptors, each an id with an English
 * default text. Nothing is translated at this point: `getFiltersForTab` passes the headings and
 * option labels to `intl.formatMessage` when it builds a tab's filters, so the labels follow the
 * language of the `intl` it is given. Names in braces are placeholders that the formatting call
 * has to fill under exactly the same name, in the default text and in each translation.
 */
import { message } from '@wisp/intl'

/**
 * Two entries may share a default text and still need their own ids, as with `statusPaid` and
 * `statusPaidPayout`, because a translation may have to tell them apart. The wording has no effect
 * on the search: `getFiltersForTab` pairs each label with a separate option id and query term, so
 * "Succeeded" belongs to the option `successful` with the term `status:succeeded`, and "Paid" on
 * an invoice to `is:paid`.
 */
export const searchFilterMessages = {
  filterButton: message({ id: 'tillbook_app.search.filter_button', defaultMessage: 'Filters' }),
  filterTitle: message({ id: 'tillbook_app.search.filters.title', defaultMessage: 'Filter {category}' }),
  clearAll: message({ id: 'tillbook_app.search.filters.clear_all', defaultMessage: 'Clear all' }),
  clear: message({ id: 'tillbook_app.search.filters.clear', defaultMessage: 'Clear' }),
  apply: message({ id: 'tillbook_app.search.filters.apply', defaultMessage: 'Apply' }),
  close: message({ id: 'tillbook_app.search.filters.close', defaultMessage: 'Close filters' }),
  statusHeading: message({ id: 'tillbook_app.search.filters.status_heading', defaultMessage: 'Status' }),
  createdHeading: message({ id: 'tillbook_app.search.filters.created_heading', defaultMessage: 'Created' }),
  currencyHeading: message({
    id: 'tillbook_app.search.filters.currency_heading',
    defaultMessage: 'Currency',
  }),
  statusSucceeded: message({
    id: 'tillbook_app.search.filters.status.succeeded',
    defaultMessage: 'Succeeded',
  }),
  statusFailed: message({ id: 'tillbook_app.search.filters.status.failed', defaultMessage: 'Failed' }),
  statusCanceled: message({ id: 'tillbook_app.search.filters.status.canceled', defaultMessage: 'Canceled' }),
  // Most languages have another word for a canceled subscription than for a canceled payment.
  statusCanceledSubscription: message({
    id: 'tillbook_app.search.filters.status.canceled_subscription',
    defaultMessage: 'Canceled',
  }),
  statusProcessing: message({
    id: 'tillbook_app.search.filters.status.processing',
    defaultMessage: 'Processing',
  }),
  statusRequiresAction: message({
    id: 'tillbook_app.search.filters.status.requires_action',
    defaultMessage: 'Requires action',
  }),
  statusDraft: message({ id: 'tillbook_app.search.filters.status.draft', defaultMessage: 'Draft' }),
  statusOpen: message({ id: 'tillbook_app.search.filters.status.open', defaultMessage: 'Open' }),
  statusPaid: message({ id: 'tillbook_app.search.filters.status.paid', defaultMessage: 'Paid' }),
  statusVoid: message({ id: 'tillbook_app.search.filters.status.void', defaultMessage: 'Void' }),
  statusUncollectible: message({
    id: 'tillbook_app.search.filters.status.uncollectible',
    defaultMessage: 'Uncollectible',
  }),
  dueDateHeading: message({ id: 'tillbook_app.search.filters.due_date_heading', defaultMessage: 'Due date' }),
  statusActive: message({ id: 'tillbook_app.search.filters.status.active', defaultMessage: 'Active' }),
  statusPastDue: message({ id: 'tillbook_app.search.filters.status.past_due', defaultMessage: 'Past due' }),
  statusUnpaid: message({ id: 'tillbook_app.search.filters.status.unpaid', defaultMessage: 'Unpaid' }),
  statusIncomplete: message({
    id: 'tillbook_app.search.filters.status.incomplete',
    defaultMessage: 'Incomplete',
  }),
  statusIncompleteExpired: message({
    id: 'tillbook_app.search.filters.status.incomplete_expired',
    defaultMessage: 'Incomplete expired',
  }),
  statusPaused: message({ id: 'tillbook_app.search.filters.status.paused', defaultMessage: 'Paused' }),
  statusPaidPayout: message({ id: 'tillbook_app.search.filters.status.paid_payout', defaultMessage: 'Paid' }),
  statusPending: message({ id: 'tillbook_app.search.filters.status.pending', defaultMessage: 'Pending' }),
  statusInTransit: message({
    id: 'tillbook_app.search.filters.status.in_transit',
    defaultMessage: 'In transit',
  }),
}

/**
 * `multiChoice` names one option and counts the others, so three ticked options read correctly
 * with a `count` of 2. `relativeDate` first selects by `unit` and then by the plural form of
 * `amount`: `days` with 1 gives "In the last 1 day", `hours` with 24 gives "In the last 24 hours".
 * A unit other than `hours` or `days` gets the month wording, so a new unit needs its own branch.
 * The joined pieces form one message, and their braces must balance across the pieces.
 */
export const searchPillMessages = {
  singleChoice: message({
    id: 'tillbook_app.search.filters.pill.single_choice',
    defaultMessage: '{label}: {option}',
  }),
  multiChoice: message({
    id: 'tillbook_app.search.filters.pill.multi_choice',
    defaultMessage: '{label}: {firstOption} and {count} more',
  }),
  date: message({ id: 'tillbook_app.search.filters.pill.date', defaultMessage: '{label}: {value}' }),
  relativeDate: message({
    id: 'tillbook_app.search.filters.pill.relative_date',
    defaultMessage:
      '{unit, select, hours {{amount, plural, one {In the last {amount} hour} other {In the last {amount} hours}}} ' +
      'days {{amount, plural, one {In the last {amount} day} other {In the last {amount} days}}} ' +
      'other {{amount, plural, one {In the last {amount} month} other {In the last {amount} months}}}}',
  }),
}
