import { message } from '@wisp/intl'

/** Each is a screen's title and the label of the row that opens it. */
export const settingsTitles = {
  appearance: message({ id: 'tillbook_app.settings.appearance', defaultMessage: 'Appearance' }),
  notificationSettings: message({
    id: 'tillbook_app.settings.notificationSettings',
    defaultMessage: 'Notification settings',
  }),
  getHelp: message({ id: 'tillbook_app.settings.getHelp', defaultMessage: 'Get help' }),
  tapToPay: message({ id: 'tillbook_app.settings.tapToPay', defaultMessage: 'Tap to Pay' }),
  openSourceLibraries: message({
    id: 'tillbook_app.settings.openSourceLibraries.title',
    defaultMessage: 'Open Source Libraries',
  }),
}
