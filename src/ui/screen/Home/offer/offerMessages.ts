/*
 * Declares the translatable texts of the financing offer, each with an id and an English default.
 */
import { message } from '@wisp/intl'

/**
 * Formatting titleWithAmount needs a value named `amount` for its placeholder. The other messages
 * take no values, so title works when there is no amount to show.
 */
export const offerMessages = {
  title: message({
    id: 'tillbook_app.fundry.offer_sheet.title',
    defaultMessage: "You're eligible for financing",
  }),
  titleWithAmount: message({
    id: 'tillbook_app.fundry.offer_sheet.title_with_amount',
    defaultMessage: "You're eligible for up to {amount} in financing",
  }),
  body: message({
    id: 'tillbook_app.fundry.offer_sheet.body',
    defaultMessage:
      'Get flexible payment terms and one flat fee. If approved, receive funds in as little as 1–2 business days.',
  }),
  accept: message({ id: 'tillbook_app.fundry.offer_sheet.accept_button', defaultMessage: 'View offer' }),
  close: message({ id: 'tillbook_app.fundry.offer_sheet.close_button', defaultMessage: 'Close' }),
  webviewTitle: message({
    id: 'tillbook_app.fundry.offer_sheet.webview_title',
    defaultMessage: 'Fundry offer',
  }),
}
