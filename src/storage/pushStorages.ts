import { z } from 'zod'
import { createDeviceStorage } from './createDeviceStorage'
import { createUserStorage } from './createUserStorage'

export const pushTokenStorage = createUserStorage('push_notification_token', z.string())

/** Set while the last user's pushes may still reach this phone. */
export const unregistrationDueStorage = createDeviceStorage(
  'push_notification_unregistration_due',
  z.boolean(),
)

/** When the permission dialog was shown, in milliseconds since 1970. Only its presence matters. */
export const permissionDialogShownStorage = createUserStorage(
  'push_notification_permission_dialog_shown',
  z.number(),
)

export const handledColdStartNotificationStorage = createUserStorage(
  'push_notification_handled_cold_start_id',
  z.string(),
)
