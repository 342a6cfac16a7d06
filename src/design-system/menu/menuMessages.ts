/*
 * Translatable wording for a menu's name and for opening it.
 */
import { message } from '@wisp/intl'

export const menuMessages = {
  name: message({ id: 'tillbook_app.menu.accessibilityLabel', defaultMessage: 'Menu' }),
  open: message({ id: 'tillbook_app.menu.open', defaultMessage: 'Open menu' }),
}
