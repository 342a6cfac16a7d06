import * as Expo from 'expo-notifications'
import { Platform } from 'react-native'
import type {
  NotificationResponse,
  Notifications,
  PermissionState,
  PhoneNotification,
} from './notifications.types'

/** Must match `defaultChannel` in app.json. */
const channelId = 'default'

function toState({ status, canAskAgain, ios }: Expo.NotificationPermissionsStatus): PermissionState {
  // Expo reports a provisional authorization as undetermined.
  const isQuiet = ios?.status === Expo.IosAuthorizationStatus.PROVISIONAL
  return isQuiet ? { status: 'granted', canAskAgain, isQuiet } : { status, canAskAgain }
}

function toNotification({ request: { identifier, content, trigger } }: Expo.Notification): PhoneNotification {
  const triggerPayload = trigger && 'type' in trigger && trigger.type === 'push' ? trigger.payload : undefined
  return { id: identifier, title: content.title, body: content.body, data: content.data, triggerPayload }
}

const toResponse = ({ notification, actionIdentifier }: Expo.NotificationResponse): NotificationResponse => ({
  notification: toNotification(notification),
  isPlainTap: actionIdentifier === Expo.DEFAULT_ACTION_IDENTIFIER,
})

let unregistration = Promise.resolve()

export const notifications: Notifications = {
  getPermission: async () => toState(await Expo.getPermissionsAsync()),
  requestPermission: async ({ provisional }) =>
    toState(
      await Expo.requestPermissionsAsync({
        ios: { allowAlert: true, allowBadge: true, allowSound: true, allowProvisional: provisional },
      }),
    ),
  async createChannel(name) {
    if (Platform.OS !== 'android') return
    await Expo.setNotificationChannelAsync(channelId, { name, importance: Expo.AndroidImportance.HIGH })
  },
  async getDeviceToken() {
    // One that ended later would invalidate the new token.
    await unregistration.catch(() => undefined)
    return String((await Expo.getDevicePushTokenAsync()).data)
  },
  async unregister() {
    unregistration = Expo.unregisterForNotificationsAsync()
    await Promise.all([unregistration, Expo.dismissAllNotificationsAsync()])
  },
  showInForeground: () =>
    Expo.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: false,
        shouldSetBadge: false,
      }),
    }),
  async schedule(content, seconds) {
    const type = Expo.SchedulableTriggerInputTypes.TIME_INTERVAL
    await Expo.scheduleNotificationAsync({ content, trigger: { type, seconds, channelId } })
  },
  onReceived(listener) {
    const subscription = Expo.addNotificationReceivedListener((each) => listener(toNotification(each)))
    return () => subscription.remove()
  },
  onResponse(listener) {
    const subscription = Expo.addNotificationResponseReceivedListener((each) => listener(toResponse(each)))
    return () => subscription.remove()
  },
  getLastResponse() {
    const response = Expo.getLastNotificationResponse()
    return response && toResponse(response)
  },
  clearLastResponse: () => Expo.clearLastNotificationResponse(),
}
