/*
 * Holds the texts of the transfer input in two maps: one for labels and prompts, and one for
 * amount errors, which is keyed by error code so that a code leads straight to its message. Two of
 * the errors use a `select` on their limit. With a `minAmount` of "$1.00" the text is "Amount
 * can't be lower than $1.00.", and with undefined it is "Amount is too low." The formatted limit
 * must therefore be passed as text, and a new error code needs an entry under the same name.
 */
import { message } from '@wisp/intl'

/**
 * Some entries serve in several places, so a new wording must fit them all. `from` and `to` are
 * card labels and sheet titles, and `selectAccount` appears on both cards and in the destination
 * sheet while there is no source. `accountSubtitle` joins a currency code and a formatted balance,
 * as in "USD • $5.00". The limit in `internalNoteTooLong` is part of the text and does not follow
 * `INTERNAL_NOTE_MAX_LENGTH`.
 */
export const transferInputMessages = {
  title: message({
    id: 'tillbook_app.balances.transfer_flow.input.title',
    defaultMessage: 'Transfer',
  }),
  continue: message({
    id: 'tillbook_app.balances.transfer_flow.input.continue_button',
    defaultMessage: 'Continue',
  }),
  internalNote: message({
    id: 'tillbook_app.balances.transfer_flow.input.internal_note_label',
    defaultMessage: 'Internal note',
  }),
  optional: message({
    id: 'tillbook_app.balances.transfer_flow.input.internal_note_optional',
    defaultMessage: 'Optional',
  }),
  internalNotePlaceholder: message({
    id: 'tillbook_app.balances.transfer_flow.input.internal_note_placeholder',
    defaultMessage: 'This is only visible to you.',
  }),
  internalNoteTooLong: message({
    id: 'tillbook_app.balances.transfer_flow.input.internal_note_too_long',
    defaultMessage: 'Internal note cannot be more than 100 characters.',
  }),
  from: message({
    id: 'tillbook_app.balances.transfer_flow.input.from_label',
    defaultMessage: 'From',
  }),
  to: message({
    id: 'tillbook_app.balances.transfer_flow.input.to_label',
    defaultMessage: 'To',
  }),
  accountSubtitle: message({
    id: 'tillbook_app.balances.transfer_flow.input.account_subtitle',
    defaultMessage: '{currency} • {balance}',
  }),
  selectAccount: message({
    id: 'tillbook_app.balances.transfer_flow.selector.selectAccount',
    defaultMessage: 'Select an account',
  }),
  noSources: message({
    id: 'tillbook_app.balances.transfer_flow.selector.no_source_accounts',
    defaultMessage: 'No source accounts available',
  }),
  noDestinations: message({
    id: 'tillbook_app.balances.transfer_flow.selector.no_destination_accounts',
    defaultMessage: 'No destination accounts available',
  }),
}

/** By error code. */
export const amountErrorMessages = {
  amount_required: message({
    id: 'tillbook_app.balances.transfer_flow.input.amount_error_required',
    defaultMessage: 'Enter an amount.',
  }),
  amount_too_low: message({
    id: 'tillbook_app.balances.transfer_flow.input.amount_error_too_low',
    defaultMessage:
      "{minAmount, select, undefined {Amount is too low.} other {Amount can't be lower than {minAmount}.}}",
  }),
  amount_too_high: message({
    id: 'tillbook_app.balances.transfer_flow.input.amount_error_too_high',
    defaultMessage:
      "{maxAmount, select, undefined {Amount is too high.} other {Amount can't be higher than {maxAmount}.}}",
  }),
  amount_exceeds_balance: message({
    id: 'tillbook_app.balances.transfer_flow.input.amount_error_exceeds_balance',
    defaultMessage: "Amount can't be higher than your available balance.",
  }),
  amount_with_fee_exceeds_balance: message({
    id: 'tillbook_app.balances.transfer_flow.input.amount_error_with_fee_exceeds_balance',
    defaultMessage: "Total amount (including fees) can't be higher than your available balance.",
  }),
  non_default_currency_transfer_amount_too_high: message({
    id: 'tillbook_app.balances.transfer_flow.input.amount_error_non_default_currency_transfer_amount_too_high',
    defaultMessage: '{currency} transfers are limited to clearing a negative balance.',
  }),
}
