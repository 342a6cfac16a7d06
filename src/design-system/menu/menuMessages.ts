import { message } from '@wisp/intl'

export const menuMessages = {
  name: message({ id: 'tillbook_app.menu.accessibilityLabel', defaultMessage: 'Menu' }),
}
