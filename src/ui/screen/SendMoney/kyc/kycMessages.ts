/*
 * Texts of the recipient details form: its title, and the two lines shown when it cannot be
 * opened, each with an id and an English default.
 */
import { message } from '@wisp/intl'

export const kycMessages = {
  title: message({
    id: 'tillbook_app.send_money_flow.kyc_collection.title',
    defaultMessage: 'Recipient details',
  }),
  loadError: message({
    id: 'tillbook_app.send_money_flow.kyc_collection.load_error',
    defaultMessage: "The form for the recipient's details could not be opened",
  }),
  loadErrorHint: message({
    id: 'tillbook_app.send_money_flow.kyc_collection.load_error_hint',
    defaultMessage: 'Choose the recipient from the list to try again.',
  }),
}
