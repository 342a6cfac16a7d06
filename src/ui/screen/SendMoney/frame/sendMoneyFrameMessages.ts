/*
 * Holds the texts of the dialog that asks before the flow is closed half-way: `discard` labels the
 * button that lets the held-back navigation go on, `continueSending` the one that drops it.
 */
import { message } from '@wisp/intl'

export const sendMoneyFrameMessages = {
  discardTitle: message({
    id: 'tillbook_app.send_money_flow.close_confirmation.title',
    defaultMessage: 'Discard changes?',
  }),
  discardText: message({
    id: 'tillbook_app.send_money_flow.close_confirmation.description',
    defaultMessage: 'If you leave now, your progress will be lost and you will need to start over.',
  }),
  discard: message({
    id: 'tillbook_app.send_money_flow.close_confirmation.discard',
    defaultMessage: 'Discard',
  }),
  continueSending: message({
    id: 'tillbook_app.send_money_flow.close_confirmation.continue_sending',
    defaultMessage: 'Continue sending',
  }),
}
