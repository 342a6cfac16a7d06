/*
 * Connects the platform's notification events to the debug log, analytics and the pending deep
 * link. An arrival in the foreground is only recorded, while a tap is claimed, recorded and then
 * turned into a link. The claim is shared with the cold-start check, so whichever sees a tap first
 * handles it.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { notifications } from '@/platform/notifications'
import type { NotificationResponse } from '@/platform/notifications.types'
import { getUrlDiagnostics } from '../deepLinks/urlDiagnostics'
import {
  claimNotificationResponse,
  extractNotificationData,
  navigateFromNotification,
  type NotificationData,
} from './notificationLinks'
import { appendNotificationLogEntry, buildLogPayload } from './notificationLog'

type Track = Analytics['track']

function report(line: string, event: string, { url, account }: NotificationData, track: Track): void {
  const { safeUrl, resourcePath } = getUrlDiagnostics(url)
  AppLogger.debug(line, { url_path: safeUrl, has_account: Boolean(account), path: resourcePath })
  // Tracking is not awaited, so it cannot delay the opening of the link.
  void track(event, { url: safeUrl, path: resourcePath })
}

export const configureForegroundHandler = (): void => notifications.showInForeground()

/** Records the notifications that arrive in the foreground. Returns a function that unsubscribes. */
export function setupNotificationReceivedListener(track: Track): () => void {
  return notifications.onReceived((notification) => {
    const line = '[PushNotifications] Notification received in foreground:'
    report(line, 'push_notification.receive', extractNotificationData(notification), track)
    void appendNotificationLogEntry('received', buildLogPayload(notification))
  })
}

/** Opens tapped notifications, starting with one tapped while nobody was signed in. Returns a function that stops. */
export function setupNotificationTapListener(track: Track): () => void {
  const handle = (response: NotificationResponse | null) => {
    // The tap type is tested first, so a response that is not a plain tap does not use up the
    // claim. A response without an id is dropped too, since it cannot be claimed.
    if (!response?.isPlainTap || !claimNotificationResponse(response.notification.id)) return
    const data = extractNotificationData(response.notification)
    report('[PushNotifications] Notification tapped:', 'push_notification.open', data, track)
    void appendNotificationLogEntry('tapped', buildLogPayload(response.notification))
    navigateFromNotification(data)
    // A claim remembers just the latest id, so the stored response is cleared to keep a later
    // setup from picking it up again.
    notifications.clearLastResponse()
  }
  // If the subscription delivers this same response again, its id is already claimed and `handle`
  // ignores it.
  handle(notifications.getLastResponse())
  return notifications.onResponse(handle)
}
