import { notifications } from '@/platform/notifications'
import type { PermissionState } from '@/platform/notifications.types'
import { permissionDialogShownStorage } from '@/storage/pushStorages'

/** Reads the permission without asking the user. */
export const getPermissionStatus = (): Promise<PermissionState> => notifications.getPermission()

/** Shows the system's prompt, and resolves with the permission after it. */
export const requestPermissions = ({ provisional = true } = {}): Promise<PermissionState> =>
  notifications.requestPermission({ provisional })

export const hasSeenPermissionDialog = async (): Promise<boolean> =>
  !Number.isNaN(await permissionDialogShownStorage.read(Number.NaN))

export const markPermissionDialogSeen = (): Promise<void> => permissionDialogShownStorage.update(Date.now())
