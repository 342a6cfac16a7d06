/*
 * Holds the text of the flow that adds a currency: the list, the summary, the toast on success and
 * the failure screen. Entries are formatted with intl.formatMessage in those places, and the title
 * is shared by all three screens.
 */
import { message } from '@wisp/intl'

/**
 * failed and unknown must stay apart: failed says that the currency was not added, while unknown
 * leaves it open, and unknownHint sends the user back to the list for the answer. question needs
 * currency and account; with EUR and Main it reads "Add EUR to Main?".
 */
export const addCurrencyMessages = {
  title: message({ id: 'tillbook_app.balances.addCurrency.title', defaultMessage: 'Add currency' }),
  choose: message({
    id: 'tillbook_app.balances.addCurrency.choose',
    defaultMessage: 'Choose a currency for this account to hold.',
  }),
  loadFailed: message({
    id: 'tillbook_app.balances.addCurrency.loadFailed',
    defaultMessage: 'The currencies could not be loaded.',
  }),
  none: message({
    id: 'tillbook_app.balances.addCurrency.none',
    defaultMessage: 'This account already holds every currency that is available to you.',
  }),
  question: message({
    id: 'tillbook_app.balances.addCurrency.question',
    defaultMessage: 'Add {currency} to {account}?',
  }),
  explanation: message({
    id: 'tillbook_app.balances.addCurrency.explanation',
    defaultMessage: 'The account gets a separate {currency} balance, starting at zero.',
  }),
  held: message({ id: 'tillbook_app.balances.addCurrency.held', defaultMessage: 'Already held' }),
  added: message({ id: 'tillbook_app.balances.addCurrency.added', defaultMessage: 'New currency' }),
  confirm: message({ id: 'tillbook_app.balances.addCurrency.confirm', defaultMessage: 'Add {currency}' }),
  succeeded: message({
    id: 'tillbook_app.balances.addCurrency.succeeded',
    defaultMessage: '{currency} was added',
  }),
  failed: message({
    id: 'tillbook_app.balances.addCurrency.failed',
    defaultMessage: 'The currency was not added',
  }),
  unknown: message({
    id: 'tillbook_app.balances.addCurrency.unknown',
    defaultMessage: 'The currency may not have been added',
  }),
  unknownHint: message({
    id: 'tillbook_app.balances.addCurrency.unknownHint',
    defaultMessage: 'The server did not answer. Try again to see which currencies can still be added.',
  }),
}
