/*
 * Holds the English text and the ids for the step where a payout's recipient is picked: its title,
 * the search field, the list heading, and what to say when there is nothing to list or a recipient
 * can't be used. Nothing is formatted here. The entries are descriptors made by `message`, to be
 * turned into text where they are drawn, so the wording can be changed without touching any
 * component.
 */
import { message } from '@wisp/intl'

/**
 * A key and the end of its id often differ: `loadError` has an id ending in `error`, and
 * `keepTyping` one ending in `inadequate_search_results`. Search for both when tracing a text. The
 * 3 in `keepTypingHint` is plain text and not a placeholder, so it doesn't follow the limit that
 * the search applies and has to be edited together with it. None of these messages takes a value.
 */
export const selectRecipientMessages = {
  title: message({ id: 'tillbook_app.send_money_flow.select_recipient.title', defaultMessage: 'Send' }),
  searchPlaceholder: message({
    id: 'tillbook_app.send_money_flow.select_recipient.search_placeholder',
    defaultMessage: 'Search by name or email',
  }),
  searchLabel: message({
    id: 'tillbook_app.send_money_flow.select_recipient.search_label',
    defaultMessage: 'Search recipients',
  }),
  searchError: message({
    id: 'tillbook_app.send_money_flow.select_recipient.search_error',
    defaultMessage: 'Search failed. Please try again.',
  }),
  createNew: message({
    id: 'tillbook_app.send_money_flow.select_recipient.create_new',
    defaultMessage: 'Create new recipient',
  }),
  loadError: message({
    id: 'tillbook_app.send_money_flow.select_recipient.error',
    defaultMessage: 'Failed to load recipients. Please try again.',
  }),
  keepTyping: message({
    id: 'tillbook_app.send_money_flow.select_recipient.inadequate_search_results',
    defaultMessage: 'Keep typing to search',
  }),
  keepTypingHint: message({
    id: 'tillbook_app.send_money_flow.select_recipient.inadequate_search_results_description',
    defaultMessage: 'Enter at least 3 characters',
  }),
  noRecipients: message({
    id: 'tillbook_app.send_money_flow.select_recipient.no_recipients_with_creation_disabled',
    defaultMessage: 'You don’t have any recipients. Create one in the Zorvak Tillbook to send money.',
  }),
  noResults: message({
    id: 'tillbook_app.send_money_flow.select_recipient.no_search_results',
    defaultMessage: 'No recipients found for this search.',
  }),
  notEligible: message({
    id: 'tillbook_app.send_money_flow.select_recipient.no_cross_border_payouts',
    defaultMessage: 'Some recipients are not eligible for cross-border payouts at the moment.',
  }),
  recent: message({
    id: 'tillbook_app.send_money_flow.select_recipient.recent_section',
    defaultMessage: 'Recent',
  }),
  unsupportedNetwork: message({
    id: 'tillbook_app.send_money_flow.select_recipient.unsupported_network_error',
    defaultMessage:
      "This recipient doesn't have a supported destination. You can add one using the Zorvak Tillbook.",
  }),
  unknownStatus: message({
    id: 'tillbook_app.send_money_flow.select_recipient.unknown_status_error',
    defaultMessage: 'Something went wrong checking this recipient. Please try again.',
  }),
}
