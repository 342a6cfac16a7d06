/*
 * Holds the texts of the account page, its menu and the rename sheet, as descriptors that
 * components format through intl. The sheet for removing a currency borrows two of them, so a
 * change to "Remove currency" or "Close account" shows there too. The account tests look up
 * several of the English defaults word for word.
 */
import { message } from '@wisp/intl'

/**
 * Placeholders must match the values passed at the call: nameTooLong takes max, formatted as a
 * number, so 1000 would read 1,000 in English, and nameCharacters takes signs as ready text.
 */
export const accountMessages = {
  failed: message({
    id: 'tillbook_app.balances.account.failed',
    defaultMessage: 'This account could not be loaded.',
  }),
  notFound: message({
    id: 'tillbook_app.balances.account.notFound',
    defaultMessage: 'This account was not found.',
  }),
  notFoundHint: message({
    id: 'tillbook_app.balances.account.notFoundHint',
    defaultMessage: 'It may belong to another business or mode, or you may not have access to it.',
  }),
  closed: message({ id: 'tillbook_app.balances.account.closed', defaultMessage: 'This account is closed.' }),
  noCurrencies: message({
    id: 'tillbook_app.balances.account.noCurrencies',
    defaultMessage: 'This account holds no currency yet.',
  }),
  menu: message({ id: 'tillbook_app.balances.account.menu', defaultMessage: 'Account actions' }),
  addCurrency: message({ id: 'tillbook_app.balances.account.addCurrency', defaultMessage: 'Add currency' }),
  rename: message({ id: 'tillbook_app.balances.account.rename', defaultMessage: 'Rename' }),
  removeCurrency: message({
    id: 'tillbook_app.balances.account.removeCurrency',
    defaultMessage: 'Remove currency',
  }),
  closeAccount: message({
    id: 'tillbook_app.balances.account.closeAccount',
    defaultMessage: 'Close account',
  }),
  renameTitle: message({ id: 'tillbook_app.balances.account.renameTitle', defaultMessage: 'Rename account' }),
  name: message({ id: 'tillbook_app.balances.account.name', defaultMessage: 'Account name' }),
  save: message({ id: 'tillbook_app.balances.account.save', defaultMessage: 'Save' }),
  nameTooShort: message({
    id: 'tillbook_app.balances.account.nameTooShort',
    defaultMessage: 'Enter a name.',
  }),
  nameTooLong: message({
    id: 'tillbook_app.balances.account.nameTooLong',
    defaultMessage: 'Use at most {max, number} characters.',
  }),
  nameCharacters: message({
    id: 'tillbook_app.balances.account.nameCharacters',
    defaultMessage: 'Use only the letters A to Z, digits, spaces and these signs: {signs}',
  }),
}
