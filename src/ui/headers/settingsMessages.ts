/*
 * Holds the translatable account texts; the settings header button takes its label and the name of
 * its long press action here.
 */
import { message } from '@wisp/intl'

export const settingsMessages = {
  accountAndSettings: message({
    id: 'tillbook_app.settings.accountAndSettings',
    defaultMessage: 'Account and settings',
  }),
  switchAccount: message({ id: 'tillbook_app.settings.switchAccount', defaultMessage: 'Switch account' }),
  unnamedAccount: message({
    id: 'tillbook_app.settings.merchantItem.unnamedAccount',
    defaultMessage: 'Unnamed account',
  }),
}
