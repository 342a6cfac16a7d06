/*
 * Asks Expo for the current status without prompting, dropping its other details.
 */
import { getPermissionsAsync } from 'expo-notifications'
import type { GetNotificationPermission } from './notificationPermission.types'

export const getNotificationPermission: GetNotificationPermission = async () =>
  (await getPermissionsAsync()).status
