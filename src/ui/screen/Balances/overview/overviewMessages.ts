/*
 * Holds the texts of the overview as message descriptors with an id and an English default.
 * Components import the whole object, usually as messages, and turn an entry into text with
 * formatMessage, passing a value for each placeholder in braces. Values go in already formatted: a
 * payments breakdown for "usd" receives "USD" and reads "Payments balance in USD", and the next
 * date is a finished date string.
 */
import { message } from '@wisp/intl'

/**
 * Each id is the shared prefix followed by the key, so a renamed key needs its id changed too if
 * the two are to keep matching. Ids must stay unique: the payments breakdown also uses them as
 * React keys for its rows. The screen tests look for several defaults word for word, among them
 * "Send", "Upcoming" and the failure texts, so a new wording has to be carried over there. The
 * placeholder names are part of the contract with the callers, which pass values under exactly
 * those names.
 */
export const overviewMessages = {
  total: message({ id: 'tillbook_app.balances.total', defaultMessage: 'Total balance' }),
  totalFailed: message({
    id: 'tillbook_app.balances.totalFailed',
    defaultMessage: 'Your total could not be loaded.',
  }),
  payments: message({ id: 'tillbook_app.balances.payments', defaultMessage: 'Payments' }),
  onTheWay: message({ id: 'tillbook_app.balances.onTheWay', defaultMessage: '{amount} on the way' }),
  reserved: message({ id: 'tillbook_app.balances.reserved', defaultMessage: 'Reserved funds' }),
  vault: message({ id: 'tillbook_app.balances.vault', defaultMessage: 'Vault' }),
  interest: message({ id: 'tillbook_app.balances.interest', defaultMessage: '{rate} a year' }),
  accountPending: message({ id: 'tillbook_app.balances.accountPending', defaultMessage: 'Being opened' }),
  failed: message({
    id: 'tillbook_app.balances.failed',
    defaultMessage: 'Your balances could not be loaded.',
  }),
  paymentsBreakdown: message({
    id: 'tillbook_app.balances.paymentsBreakdown',
    defaultMessage: 'Payments balance in {currency}',
  }),
  paymentProcessing: message({
    id: 'tillbook_app.balances.paymentProcessing',
    defaultMessage: 'From payments',
  }),
  storedValue: message({ id: 'tillbook_app.balances.storedValue', defaultMessage: 'Stored value' }),
  forCards: message({ id: 'tillbook_app.balances.forCards', defaultMessage: 'Set aside for cards' }),
  forRefunds: message({
    id: 'tillbook_app.balances.forRefunds',
    defaultMessage: 'Set aside for refunds and disputes',
  }),
  upcoming: message({ id: 'tillbook_app.balances.upcoming', defaultMessage: 'Upcoming' }),
  incomingPayments: message({
    id: 'tillbook_app.balances.incomingPayments',
    defaultMessage: 'Incoming payments',
  }),
  next: message({ id: 'tillbook_app.balances.next', defaultMessage: 'Next on {date}' }),
  incomingPaymentsNote: message({
    id: 'tillbook_app.balances.incomingPaymentsNote',
    defaultMessage: 'Payments become available in your balance on these days.',
  }),
  incomingPaymentsFailed: message({
    id: 'tillbook_app.balances.incomingPaymentsFailed',
    defaultMessage: 'Incoming payments could not be loaded.',
  }),
  futurePayouts: message({ id: 'tillbook_app.balances.futurePayouts', defaultMessage: 'Future payouts' }),
  futurePayoutsNote: message({
    id: 'tillbook_app.balances.futurePayoutsNote',
    defaultMessage: 'Estimated amounts, and the days on which they are expected to be paid out.',
  }),
  futurePayoutsFailed: message({
    id: 'tillbook_app.balances.futurePayoutsFailed',
    defaultMessage: 'Future payouts could not be loaded.',
  }),
  upcomingTotal: message({ id: 'tillbook_app.balances.upcomingTotal', defaultMessage: 'Total' }),
  activityEmpty: message({ id: 'tillbook_app.balances.activityEmpty', defaultMessage: 'No recent activity' }),
  activityFailed: message({
    id: 'tillbook_app.balances.activityFailed',
    defaultMessage: 'Your recent activity could not be loaded.',
  }),
  payOut: message({ id: 'tillbook_app.balances.payOut', defaultMessage: 'Pay out' }),
  instantPayout: message({ id: 'tillbook_app.balances.instantPayout', defaultMessage: 'Instant payout' }),
  send: message({ id: 'tillbook_app.balances.send', defaultMessage: 'Send' }),
  transfer: message({ id: 'tillbook_app.balances.transfer', defaultMessage: 'Transfer' }),
  convert: message({ id: 'tillbook_app.balances.convert', defaultMessage: 'Convert' }),
}
