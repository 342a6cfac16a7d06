/*
 * Declares the texts of the payout review and of the notice about a changed rate. Each entry is a
 * descriptor that pairs an id with an English default, and nothing is formatted here: a component
 * passes the descriptor to the intl formatter together with the values its placeholders need. The
 * two groups keep separate id prefixes, `review` and `exchange_rate_update`, so a text that occurs
 * in both, such as "Payout amount", has two ids and can be translated differently in each place.
 */
import { message } from '@wisp/intl'

/**
 * Most entries are plain labels, but two need values when they are formatted. `feeEstimateError`
 * wraps its last sentence in a `retry` tag, so the caller must supply a renderer under exactly
 * that name, and `notifyRecipientDescription` needs `email`. Renaming a placeholder here means
 * changing the caller and the translations as well. In the second group only `rate` takes values:
 * with `initialAmount` "1 USD" and `convertedAmount` "0.92 EUR" it reads "1 USD = 0.92 EUR", so
 * both sides must arrive already formatted, currency included.
 */
export const reviewMessages = {
  title: message({ id: 'tillbook_app.send_money_flow.review.title', defaultMessage: 'Send' }),
  confirm: message({
    id: 'tillbook_app.send_money_flow.review.confirm_button_label',
    defaultMessage: 'Confirm',
  }),
  youWillPay: message({
    id: 'tillbook_app.send_money_flow.review.you_will_pay_label',
    defaultMessage: 'Pay',
  }),
  feeEstimateError: message({
    id: 'tillbook_app.send_money_flow.review.fee_estimate_error',
    defaultMessage: "We couldn't estimate fees for this payout. <retry>Refresh fees.</retry>",
  }),
  payrollLabel: message({
    id: 'tillbook_app.send_money_flow.review.payroll_label',
    defaultMessage: 'Mark as payroll expense',
  }),
  payrollDescription: message({
    id: 'tillbook_app.send_money_flow.review.payroll_description',
    defaultMessage: 'Payouts for wages or salaries must be noted to meet network requirements.',
  }),
  from: message({ id: 'tillbook_app.send_money_flow.review.from_card_label', defaultMessage: 'From' }),
  to: message({ id: 'tillbook_app.send_money_flow.review.to_card_label', defaultMessage: 'To' }),
  fees: message({ id: 'tillbook_app.send_money_flow.review.fees_card_label', defaultMessage: 'Fees' }),
  recipient: message({
    id: 'tillbook_app.send_money_flow.review.recipient_row_label',
    defaultMessage: 'Recipient',
  }),
  account: message({ id: 'tillbook_app.send_money_flow.review.account_label', defaultMessage: 'Account' }),
  currency: message({ id: 'tillbook_app.send_money_flow.review.currency_label', defaultMessage: 'Currency' }),
  method: message({ id: 'tillbook_app.send_money_flow.review.method_label', defaultMessage: 'Method' }),
  initiatedOn: message({
    id: 'tillbook_app.send_money_flow.review.initiated_on_label',
    defaultMessage: 'Initiated on',
  }),
  payFrom: message({ id: 'tillbook_app.send_money_flow.review.pay_from_label', defaultMessage: 'Pay from' }),
  payoutAmount: message({
    id: 'tillbook_app.send_money_flow.review.payout_amount_label',
    defaultMessage: 'Payout amount',
  }),
  unnamedAccount: message({
    id: 'tillbook_app.send_money_flow.review.no_accounts_available',
    defaultMessage: 'Financial account',
  }),
  exchangeRate: message({
    id: 'tillbook_app.send_money_flow.review.exchange_rate_label',
    defaultMessage: 'Exchange rate',
  }),
  error: message({
    id: 'tillbook_app.send_money_flow.review.error',
    defaultMessage: 'Failed to load review details. Please try again.',
  }),
  rateValidationError: message({
    id: 'tillbook_app.send_money_flow.review.rate_validation_error',
    defaultMessage: "We couldn't refresh the exchange rate. Please try again.",
  }),
  notifyRecipient: message({
    id: 'tillbook_app.send_money_flow.review.notify_recipient_label',
    defaultMessage: 'Notify recipient',
  }),
  notifyRecipientDescription: message({
    id: 'tillbook_app.send_money_flow.review.notify_recipient_description',
    defaultMessage: 'Send a payout confirmation to {email}',
  }),
}

/** The notice that the exchange rate has moved. */
export const rateUpdateMessages = {
  description: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.description',
    defaultMessage: 'The exchange rate for this payout was recently updated.',
  }),
  original: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.original',
    defaultMessage: 'Original',
  }),
  updated: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.updated',
    defaultMessage: 'Updated',
  }),
  rateLabel: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.rate_label',
    defaultMessage: 'Rate',
  }),
  recipientReceives: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.recipient_receives',
    defaultMessage: 'Recipient receives',
  }),
  payoutAmount: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.payout_amount',
    defaultMessage: 'Payout amount',
  }),
  rate: message({
    id: 'tillbook_app.send_money_flow.exchange_rate_update.rate',
    defaultMessage: '{initialAmount} = {convertedAmount}',
  }),
}
