/*
 * Holds the texts shown after a send attempt, in two groups: the result itself, and the steps of
 * cancelling the payout. Each entry pairs an id with an English default, and whoever formats it
 * supplies a value for each placeholder. The id ties an entry to its translations, so changing one
 * loses them.
 */
import { message } from '@wisp/intl'

/**
 * Only successTitle and arrival take values. Their placeholders name no number or date format, so
 * amount and date have to come in as finished text, such as "$650.00".
 */
export const resultMessages = {
  successTitle: message({
    id: 'tillbook_app.send_money_flow.result.success_title',
    defaultMessage: '{amount} sent to {recipient}',
  }),
  arrival: message({
    id: 'tillbook_app.send_money_flow.result.arrival_subtitle',
    defaultMessage: 'Should arrive on {date}',
  }),
  done: message({ id: 'tillbook_app.send_money_flow.result.done', defaultMessage: 'Done' }),
  sendAnother: message({
    id: 'tillbook_app.send_money_flow.result.send_another',
    defaultMessage: 'Send another',
  }),
  cancelPayout: message({
    id: 'tillbook_app.send_money_flow.result.cancel_payout',
    defaultMessage: 'Cancel payout',
  }),
  failureTitle: message({
    id: 'tillbook_app.send_money_flow.result.failure_title',
    defaultMessage: 'Payment failed',
  }),
  close: message({ id: 'tillbook_app.send_money_flow.result.close', defaultMessage: 'Close' }),
}

/**
 * Four situations share this group: the question with its two answers, the payout canceled, the
 * payout no longer cancelable, and an error. "Done" and "Cancel payout" also occur in
 * resultMessages under other ids, so each place can be translated without changing the other.
 */
export const cancelMessages = {
  title: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.title',
    defaultMessage: 'Cancel this payout?',
  }),
  body: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.body',
    defaultMessage: 'The payout will not be sent to {recipient}.',
  }),
  continueSending: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.continue_sending',
    defaultMessage: 'Continue sending',
  }),
  confirm: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.confirm',
    defaultMessage: 'Cancel payout',
  }),
  canceledTitle: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.canceled_title',
    defaultMessage: 'Payout canceled',
  }),
  canceledText: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.canceled_description',
    defaultMessage: 'Your payout has been canceled.',
  }),
  notCancelableTitle: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.not_cancelable_title',
    defaultMessage: 'Payout cannot be canceled',
  }),
  notCancelableText: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.not_cancelable_description',
    defaultMessage: 'This payout is already on the way and cannot be canceled anymore.',
  }),
  done: message({ id: 'tillbook_app.send_money_flow.cancel_payout.done', defaultMessage: 'Done' }),
  errorTitle: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.error_title',
    defaultMessage: 'Something went wrong',
  }),
  errorText: message({
    id: 'tillbook_app.send_money_flow.cancel_payout.error_description',
    defaultMessage: 'Try again later or contact support.',
  }),
  back: message({ id: 'tillbook_app.send_money_flow.cancel_payout.back', defaultMessage: 'Back' }),
}
