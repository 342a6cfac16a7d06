/** "undetermined" until the user has been asked. */
export type NotificationPermission = 'granted' | 'undetermined' | 'denied'
export type GetNotificationPermission = () => Promise<NotificationPermission>
