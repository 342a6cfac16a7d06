import type { ReactElement } from 'react'

/** Placeholder: registers the phone for notifications, and explains why it asks. */
export const usePushNotifications = (): { PermissionDialog: ReactElement | null } => ({
  PermissionDialog: null,
})
