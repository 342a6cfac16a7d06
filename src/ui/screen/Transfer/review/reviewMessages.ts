/*
 * Holds the texts of the transfer review as ids with English defaults. Components pass them to
 * formatMessage while rendering, so no language is fixed when the module loads; the two account
 * labels sit here as well.
 */
import { message } from '@wisp/intl'

export const reviewMessages = {
  transferLabel: message({
    id: 'tillbook_app.balances.transfer_flow.review.transfer_label',
    defaultMessage: 'Transfer',
  }),
  internalNoteLabel: message({
    id: 'tillbook_app.balances.transfer_flow.review.internal_note_label',
    defaultMessage: 'Internal note',
  }),
  confirm: message({
    id: 'tillbook_app.balances.transfer_flow.review.confirm_button',
    defaultMessage: 'Confirm',
  }),
  from: message({
    id: 'tillbook_app.balances.transfer_flow.review.from_to_card.from_label',
    defaultMessage: 'From',
  }),
  to: message({
    id: 'tillbook_app.balances.transfer_flow.review.from_to_card.to_label',
    defaultMessage: 'To',
  }),
}
