/*
 * Implements the app's notification interface on Expo's module, converting Expo's permission,
 * notification and response objects into the app's own shapes on the way out. Requests for a
 * device token and for unregistering run under a time limit, so the caller gets a rejection
 * instead of waiting forever. Scheduled notifications use the same channel id that `createChannel`
 * registers on Android.
 */
import { requireNativeModule } from 'expo'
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
  // A provisional grant becomes `granted` with `isQuiet: true`. Without `ios` details the
  // comparison is false, so the status passes unchanged and `isQuiet` is left out.
  return isQuiet ? { status: 'granted', canAskAgain, isQuiet } : { status, canAskAgain }
}

function toNotification({ request: { identifier, content, trigger } }: Expo.Notification): PhoneNotification {
  // The trigger may be null or belong to a local notification; only a push trigger has its payload
  // handed on.
  const triggerPayload = trigger && 'type' in trigger && trigger.type === 'push' ? trigger.payload : undefined
  return { id: identifier, title: content.title, body: content.body, data: content.data, triggerPayload }
}

const toResponse = ({ notification, actionIdentifier }: Expo.NotificationResponse): NotificationResponse => ({
  notification: toNotification(notification),
  isPlainTap: actionIdentifier === Expo.DEFAULT_ACTION_IDENTIFIER,
})

type PushTokenModule = { getDevicePushTokenAsync: () => Promise<string> }

/** An iPhone does not answer while it cannot reach the push service. A later call asks anew. */
const answerTimeLimit = 60_000

/**
 * Losing the race does not cancel the native request; its late result is simply ignored.
 */
async function withTimeLimit<Result>(answer: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The push service did not answer')), answerTimeLimit)
  })
  // Clears the timer on success and failure alike, or it would keep running for up to a minute
  // after the answer.
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer))
}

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
    // Calling this again with the same id can update the visible name, but Android does not let an
    // app raise an existing channel's importance.
    await Expo.setNotificationChannelAsync(channelId, { name, importance: Expo.AndroidImportance.HIGH })
  },
  // Not through Expo's function: once a request has failed, that returns the same failure until the app ends.
  getDeviceToken: () =>
    withTimeLimit(requireNativeModule<PushTokenModule>('ExpoPushTokenManager').getDevicePushTokenAsync()),
  async unregister() {
    // Dismissal runs alongside unregistering, and its failure is swallowed, so a notification that
    // cannot be removed does not make the whole call reject.
    const dismissal = Expo.dismissAllNotificationsAsync().catch(() => undefined)
    await withTimeLimit(Promise.all([Expo.unregisterForNotificationsAsync(), dismissal]))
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
    // No `repeats` is given, so the notification fires once.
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
    // Null, meaning no response is held, passes straight through.
    return response && toResponse(response)
  },
  clearLastResponse: () => Expo.clearLastNotificationResponse(),
}
