/*
 * Holds the texts of the notification screens as descriptors, each an id with an English default.
 * Components hand a descriptor to intl.formatMessage while rendering, so nothing here is a
 * finished string. One group serves the notification centre, the other the push settings and
 * preferences.
 */
import { message } from '@wisp/intl'

/**
 * The text for due has a placeholder, so its caller must pass a value named dueDate: with 'May 3'
 * the default reads 'Due May 3'. Renaming the placeholder means changing that caller too.
 */
export const centreMessages = {
  all: message({ id: 'tillbook_app.notifications.tabs.all', defaultMessage: 'All' }),
  needsAttention: message({
    id: 'tillbook_app.notifications.tabs.needsAttention',
    defaultMessage: 'Needs attention',
  }),
  due: message({ id: 'tillbook_app.notifications.badge.due', defaultMessage: 'Due {dueDate}' }),
  actionRequired: message({
    id: 'tillbook_app.notifications.badge.actionRequired',
    defaultMessage: 'Action required',
  }),
  empty: message({ id: 'tillbook_app.notifications.empty', defaultMessage: 'No notifications yet' }),
  failed: message({
    id: 'tillbook_app.notifications.failed',
    defaultMessage: 'Unable to load notifications',
  }),
}

/**
 * The undetermined state has two wordings, one about payments and customers and one about card
 * activity, and the caller has to choose. A preferences page without sections uses errorTitle and
 * tryAgain after a failed load.
 */
export const notificationSettingsMessages = {
  undeterminedTitle: message({
    id: 'tillbook_app.settings.notificationSettings.undeterminedTitle',
    defaultMessage: 'Receive updates on payments, customers, and more by enabling push notifications',
  }),
  cardholderUndeterminedTitle: message({
    id: 'tillbook_app.settings.notificationSettings.cardholderUndeterminedTitle',
    defaultMessage: 'Receive updates on your card activity by enabling push notifications',
  }),
  enableNotifications: message({
    id: 'tillbook_app.settings.notificationSettings.enableNotifications',
    defaultMessage: 'Enable Notifications',
  }),
  deniedTitle: message({
    id: 'tillbook_app.settings.notificationSettings.deniedTitle',
    defaultMessage:
      'Push notifications are turned off. To receive alerts, enable notifications for Zorvak Tillbook in your device settings.',
  }),
  openSettings: message({
    id: 'tillbook_app.settings.notificationSettings.openSettings',
    defaultMessage: 'Open Settings',
  }),
  errorTitle: message({
    id: 'tillbook_app.settings.notificationSettings.errorTitle',
    defaultMessage: 'Unable to load notification preferences',
  }),
  tryAgain: message({
    id: 'tillbook_app.settings.notificationSettings.tryAgain',
    defaultMessage: 'Try again',
  }),
}
