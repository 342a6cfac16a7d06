/*
 * Holds the texts for emailing a receipt, from the form and its errors to the confirmation, as
 * messages that are formatted where they are shown.
 */
import { message } from '@wisp/intl'

/**
 * `{amount}` and `{email}` have to be supplied when their messages are formatted, and a
 * translation must keep these names. `sendButtonFallback` needs no value, so it fits where there
 * is no amount to name.
 */
export const sendReceiptMessages = {
  title: message({ id: 'tillbook_app.send_receipt.title', defaultMessage: 'Send receipt' }),
  emailLabel: message({ id: 'tillbook_app.send_receipt.email_label', defaultMessage: 'Email' }),
  emailPlaceholder: message({
    id: 'tillbook_app.send_receipt.email_placeholder',
    defaultMessage: 'jane@example.com',
  }),
  sendButtonWithAmount: message({
    id: 'tillbook_app.send_receipt.send_button_with_amount',
    defaultMessage: 'Send receipt for {amount}',
  }),
  sendButtonFallback: message({
    id: 'tillbook_app.send_receipt.send_button_fallback',
    defaultMessage: 'Send receipt',
  }),
  errorToast: message({ id: 'tillbook_app.send_receipt.error', defaultMessage: 'Failed to send receipt' }),
  invalidEmail: message({
    id: 'tillbook_app.send_receipt.invalid_email',
    defaultMessage: 'Please enter a valid email address',
  }),
  successTitle: message({ id: 'tillbook_app.send_receipt.success_title', defaultMessage: 'Receipt sent' }),
  successSubtitle: message({
    id: 'tillbook_app.send_receipt.success_subtitle',
    defaultMessage: 'A receipt was sent to {email}',
  }),
  doneButton: message({ id: 'tillbook_app.send_receipt.done_button', defaultMessage: 'Done' }),
}
