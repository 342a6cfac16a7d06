/*
 * Holds the text that the account details show in the app: the heading, the states of a request
 * for details, the labels of bank and wallet fields, and the notes beside them. Nothing is
 * formatted here; each entry pairs an id with an English default, and callers such as
 * getAddressRows pass it to intl.formatMessage with the values it needs. Some entries are picked
 * by name in code, others are looked up with a field name that arrives as data, so the spelling of
 * a key can matter at run time as well as to the compiler.
 */
import { message } from '@wisp/intl'

/**
 * The run of keys from account_holder_name to transit_number names bank fields, and getAddressRows
 * picks among them with messages[item.label]; a renamed key would leave that lookup without a
 * message. Names in braces have to be supplied when the text is formatted: label for copy, copied,
 * show and hide, currency for none, pending and bankTransfer, bankName for bankNameNote and
 * partnerBankNote. With the label IBAN, copy reads "Copy IBAN". holderNameNote takes no value. In
 * every entry the id ends with the key, so a new entry should keep the two in step.
 */
export const addressMessages = {
  title: message({ id: 'tillbook_app.balances.address.title', defaultMessage: 'Account details' }),
  none: message({
    id: 'tillbook_app.balances.address.none',
    defaultMessage: 'This account has no details for receiving {currency} yet.',
  }),
  request: message({
    id: 'tillbook_app.balances.address.request',
    defaultMessage: 'Request account details',
  }),
  pending: message({
    id: 'tillbook_app.balances.address.pending',
    defaultMessage: 'Your {currency} account details are being set up. They will appear here.',
  }),
  failed: message({
    id: 'tillbook_app.balances.address.failed',
    defaultMessage: 'The account details could not be loaded or set up.',
  }),
  slow: message({
    id: 'tillbook_app.balances.address.slow',
    defaultMessage: 'Setting up the account details is taking longer than usual.',
  }),
  bankTransfer: message({
    id: 'tillbook_app.balances.address.bankTransfer',
    defaultMessage: 'Bank transfer in {currency}',
  }),
  wallet: message({ id: 'tillbook_app.balances.address.wallet', defaultMessage: 'Crypto wallet' }),
  walletAddress: message({
    id: 'tillbook_app.balances.address.walletAddress',
    defaultMessage: 'Wallet address',
  }),
  network: message({ id: 'tillbook_app.balances.address.network', defaultMessage: 'Network' }),
  memo: message({ id: 'tillbook_app.balances.address.memo', defaultMessage: 'Memo' }),
  memoNote: message({
    id: 'tillbook_app.balances.address.memoNote',
    defaultMessage: 'Required on this network. Money that is sent without it may be lost.',
  }),
  withheld: message({ id: 'tillbook_app.balances.address.withheld', defaultMessage: 'Not available' }),
  copy: message({ id: 'tillbook_app.balances.address.copy', defaultMessage: 'Copy {label}' }),
  copied: message({ id: 'tillbook_app.balances.address.copied', defaultMessage: '{label} copied' }),
  show: message({ id: 'tillbook_app.balances.address.show', defaultMessage: 'Show {label}' }),
  hide: message({ id: 'tillbook_app.balances.address.hide', defaultMessage: 'Hide {label}' }),
  account_holder_name: message({
    id: 'tillbook_app.balances.address.account_holder_name',
    defaultMessage: 'Account holder',
  }),
  account_holder_address: message({
    id: 'tillbook_app.balances.address.account_holder_address',
    defaultMessage: "Account holder's address",
  }),
  account_number: message({
    id: 'tillbook_app.balances.address.account_number',
    defaultMessage: 'Account number',
  }),
  bank_name: message({ id: 'tillbook_app.balances.address.bank_name', defaultMessage: 'Bank' }),
  bic: message({ id: 'tillbook_app.balances.address.bic', defaultMessage: 'BIC' }),
  bsb: message({ id: 'tillbook_app.balances.address.bsb', defaultMessage: 'BSB' }),
  clabe: message({ id: 'tillbook_app.balances.address.clabe', defaultMessage: 'CLABE' }),
  institution_number: message({
    id: 'tillbook_app.balances.address.institution_number',
    defaultMessage: 'Institution number',
  }),
  iban: message({ id: 'tillbook_app.balances.address.iban', defaultMessage: 'IBAN' }),
  last4: message({ id: 'tillbook_app.balances.address.last4', defaultMessage: 'Last four digits' }),
  routing_number: message({
    id: 'tillbook_app.balances.address.routing_number',
    defaultMessage: 'Routing number',
  }),
  sort_code: message({ id: 'tillbook_app.balances.address.sort_code', defaultMessage: 'Sort code' }),
  transit_number: message({
    id: 'tillbook_app.balances.address.transit_number',
    defaultMessage: 'Transit number',
  }),
  bankNameNote: message({
    id: 'tillbook_app.balances.address.bankNameNote',
    defaultMessage: 'This account is owned by Zorvak. {bankName} is its partner for Holdra.',
  }),
  holderNameNote: message({
    id: 'tillbook_app.balances.address.holderNameNote',
    defaultMessage: "This account is owned by Zorvak. Payers must enter the account holder's full name.",
  }),
  partnerBankNote: message({
    id: 'tillbook_app.balances.address.partnerBankNote',
    defaultMessage: 'Zorvak is not a bank. Your money is held at its partner, {bankName}.',
  }),
}
