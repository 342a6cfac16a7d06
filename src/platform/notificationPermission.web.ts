/*
 * Reads the browser's permission without prompting; only `default` needs another name.
 */
import type { GetNotificationPermission } from './notificationPermission.types'

export const getNotificationPermission: GetNotificationPermission = async () =>
  Notification.permission === 'default' ? 'undetermined' : Notification.permission
