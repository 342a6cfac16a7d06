/*
 * Holds the texts of the payout details step: its labels, the loading failure, the objections to
 * an amount and the reasons why an account or a destination cannot be used. An entry pairs an id
 * for translation with the default text. Nothing is decided or formatted here: the code that shows
 * a text picks the key and supplies the values for its placeholders.
 */
import { message } from '@wisp/intl'

/**
 * The ids share one prefix, but their last part is not always the key in snake case: `from`, `to`
 * and `method` end in `from_label`, `to_label` and `method_label`. Look an id up instead of
 * deriving it from the key. Placeholders are filled by name: `exchangeRate` needs `rate`, and
 * `accountSubtitle` needs `currency` and `balance`, so renaming one here means renaming it where
 * the text is formatted.
 */
export const payoutDetailsMessages = {
  title: message({ id: 'tillbook_app.send_money_flow.payout_details.title', defaultMessage: 'Send' }),
  confirm: message({ id: 'tillbook_app.send_money_flow.payout_details.confirm', defaultMessage: 'Continue' }),
  error: message({
    id: 'tillbook_app.send_money_flow.payout_details.error',
    defaultMessage: 'Failed to load payout details. Please try again.',
  }),
  amountRequired: message({
    id: 'tillbook_app.send_money_flow.payout_details.amount_required',
    defaultMessage: 'Amount is required',
  }),
  amountBelowMinimum: message({
    id: 'tillbook_app.send_money_flow.payout_details.amount_below_minimum',
    defaultMessage: 'Amount is below the minimum limit',
  }),
  amountAboveMaximum: message({
    id: 'tillbook_app.send_money_flow.payout_details.amount_above_maximum',
    defaultMessage: 'Amount is above the maximum limit',
  }),
  amountExceedsBalance: message({
    id: 'tillbook_app.send_money_flow.payout_details.amount_exceeds_balance',
    defaultMessage: 'Amount exceeds available balance',
  }),
  amountInvalid: message({
    id: 'tillbook_app.send_money_flow.payout_details.amount_invalid',
    defaultMessage: 'Amount is invalid',
  }),
  exchangeRateUnavailable: message({
    id: 'tillbook_app.send_money_flow.payout_details.exchange_rate_unavailable',
    defaultMessage: 'The exchange rate is unavailable. Choose another source or destination.',
  }),
  exchangeRate: message({
    id: 'tillbook_app.send_money_flow.payout_details.exchange_rate',
    defaultMessage: 'Exchange rate: {rate}',
  }),
  from: message({ id: 'tillbook_app.send_money_flow.payout_details.from_label', defaultMessage: 'From' }),
  to: message({ id: 'tillbook_app.send_money_flow.payout_details.to_label', defaultMessage: 'To' }),
  method: message({
    id: 'tillbook_app.send_money_flow.payout_details.method_label',
    defaultMessage: 'Method',
  }),
  noAccounts: message({
    id: 'tillbook_app.send_money_flow.payout_details.no_accounts',
    defaultMessage: 'No accounts available to send from.',
  }),
  sourceCurrencyNotSupported: message({
    id: 'tillbook_app.send_money_flow.payout_details.source_currency_not_supported',
    defaultMessage: 'Not supported',
  }),
  currencyNotSupported: message({
    id: 'tillbook_app.send_money_flow.payout_details.currency_not_supported',
    defaultMessage: 'This destination can’t receive the selected currency.',
  }),
  noEligibleRails: message({
    id: 'tillbook_app.send_money_flow.payout_details.no_eligible_rails',
    defaultMessage:
      'This recipient’s configuration is unavailable for app payouts. Choose another destination or use the Zorvak Tillbook to perform the payout.',
  }),
  accountSubtitle: message({
    id: 'tillbook_app.send_money_flow.payout_details.account_subtitle',
    defaultMessage: '{currency} • {balance}',
  }),
  card: message({ id: 'tillbook_app.send_money_flow.payout_details.card', defaultMessage: 'Card' }),
}
