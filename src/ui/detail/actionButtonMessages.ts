/*
 * Holds the translatable label for opening the web Tillbook.
 */
import { message } from '@wisp/intl'

export const actionButtonMessages = {
  openInWebTillbook: message({
    id: 'tillbook_app.open_in_web_tillbook',
    defaultMessage: 'Open in web Tillbook',
  }),
}
