import type { ReactElement } from 'react'

/** Placeholder: registers the phone for notifications, with a dialog that explains the permission request. */
export const usePushNotifications = (): { PermissionDialog: ReactElement | null } => ({
  PermissionDialog: null,
})
