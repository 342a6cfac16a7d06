/*
 * Holds the text for taking a currency out of an account, which ends in one of two ways: the
 * account keeps its other currencies, or it closes because the currency was its last. The entries
 * follow that split, with titles and texts for removing and for closing, and further texts for
 * what stands in the way: money still held, a negative balance, money in transit, or a currency
 * that cannot be removed. They are plain pairs of id and default text without logic, so the code
 * that formats them chooses the entry and supplies the values in braces.
 */
import { message } from '@wisp/intl'

/**
 * The values differ from entry to entry, so swapping one text for another can call for other
 * arguments. removeTitle needs currency and account, closeTitle needs account alone, and
 * transferToRemove and transferToClose need account and amount. With currency EUR and account
 * Main, removeTitle reads "Remove EUR from Main?". Four keys are in snake_case
 * (unsupported_financial_account, primary_currency, dda_currency_locked, currency_not_held), and
 * their texts give the reason why a removal cannot go ahead. Each id ends in its key, so the two
 * are best renamed together.
 */
export const deletionMessages = {
  removeTitle: message({
    id: 'tillbook_app.balances.deletion.removeTitle',
    defaultMessage: 'Remove {currency} from {account}?',
  }),
  removeText: message({
    id: 'tillbook_app.balances.deletion.removeText',
    defaultMessage:
      'The account will no longer hold or receive {currency}. Its other currencies stay as they are.',
  }),
  remove: message({ id: 'tillbook_app.balances.deletion.remove', defaultMessage: 'Remove {currency}' }),
  closeTitle: message({
    id: 'tillbook_app.balances.deletion.closeTitle',
    defaultMessage: 'Close {account}?',
  }),
  closeText: message({
    id: 'tillbook_app.balances.deletion.closeText',
    defaultMessage:
      '{currency} is its only currency. A closed account cannot receive money, and cannot be opened again.',
  }),
  cancel: message({ id: 'tillbook_app.balances.deletion.cancel', defaultMessage: 'Cancel' }),
  done: message({ id: 'tillbook_app.balances.deletion.done', defaultMessage: 'Done' }),
  transferTitle: message({
    id: 'tillbook_app.balances.deletion.transferTitle',
    defaultMessage: 'Move your {currency} first',
  }),
  transferToRemove: message({
    id: 'tillbook_app.balances.deletion.transferToRemove',
    defaultMessage: '{account} still holds {amount}. Move it out before you remove this currency.',
  }),
  transferToClose: message({
    id: 'tillbook_app.balances.deletion.transferToClose',
    defaultMessage: '{account} still holds {amount}. Move it out before you close the account.',
  }),
  negativeTitle: message({
    id: 'tillbook_app.balances.deletion.negativeTitle',
    defaultMessage: 'Settle your {currency} balance first',
  }),
  negativeText: message({
    id: 'tillbook_app.balances.deletion.negativeText',
    defaultMessage: 'The balance of {account} is {amount}. Bring it back to zero first.',
  }),
  pendingTitle: message({
    id: 'tillbook_app.balances.deletion.pendingTitle',
    defaultMessage: 'Money is still on its way',
  }),
  pendingText: message({
    id: 'tillbook_app.balances.deletion.pendingText',
    defaultMessage:
      '{currency} is on its way into or out of {account}. Wait until it has arrived, and move out what remains.',
  }),
  unavailableTitle: message({
    id: 'tillbook_app.balances.deletion.unavailableTitle',
    defaultMessage: '{currency} cannot be removed',
  }),
  unsupported_financial_account: message({
    id: 'tillbook_app.balances.deletion.unsupported_financial_account',
    defaultMessage: 'The currencies of this kind of account cannot be changed.',
  }),
  primary_currency: message({
    id: 'tillbook_app.balances.deletion.primary_currency',
    defaultMessage:
      "{currency} is your business's default currency. It can be removed only when it is the account's last one.",
  }),
  dda_currency_locked: message({
    id: 'tillbook_app.balances.deletion.dda_currency_locked',
    defaultMessage: 'The currencies of a checking account cannot be changed.',
  }),
  goneTitle: message({
    id: 'tillbook_app.balances.deletion.goneTitle',
    defaultMessage: 'Nothing left to remove',
  }),
  currency_not_held: message({
    id: 'tillbook_app.balances.deletion.currency_not_held',
    defaultMessage: 'This account no longer holds {currency}.',
  }),
  removed: message({
    id: 'tillbook_app.balances.deletion.removed',
    defaultMessage: '{currency} was removed',
  }),
  removedText: message({
    id: 'tillbook_app.balances.deletion.removedText',
    defaultMessage: '{account} no longer holds {currency}.',
  }),
  closed: message({ id: 'tillbook_app.balances.deletion.closed', defaultMessage: '{account} was closed' }),
  closedText: message({
    id: 'tillbook_app.balances.deletion.closedText',
    defaultMessage: 'It no longer appears among your balances.',
  }),
  tryAgainHint: message({
    id: 'tillbook_app.balances.deletion.tryAgainHint',
    defaultMessage: 'Try again to see the account as it is now.',
  }),
}
