import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { AppLogger } from '@/observability/AppLogger'
import { notifications } from '@/platform/notifications'
import type { PhoneNotification } from '@/platform/notifications.types'
import { handledColdStartNotificationStorage } from '@/storage/pushStorages'
import { dispatch } from '../deepLinks/deepLinkIntentStore'
import { getUrlDiagnostics } from '../deepLinks/urlDiagnostics'
import { claimNotificationResponse, extractNotificationData, toDeepLink } from './notificationLinks'
import { appendNotificationLogEntry, buildLogPayload } from './notificationLog'

let isHandled = false

export const wasColdStartNotificationHandled = (): boolean => isHandled

/** Makes the notification that launched the app the pending link, before any signed-in screen shows. Never rejects. */
export async function checkColdStartNotification(): Promise<void> {
  if (isHandled) return
  try {
    const response = notifications.getLastResponse()
    if (!response || !(await takeNotification(response.notification))) return
    notifications.clearLastResponse()
    isHandled = true
  } catch (error) {
    AppLogger.warn('[ColdStartNotification] Failed to check cold-start notification:', error)
  }
}

/** False for a notification without a link, which is left to the tap handler. */
async function takeNotification(notification: PhoneNotification): Promise<boolean> {
  const { id } = notification
  // Android reports the launching tap again when it restarts the app from the recent apps.
  if (id && id === (await handledColdStartNotificationStorage.read(''))) {
    AppLogger.debug('[ColdStartNotification] Skipping already-handled notification:', { responseId: id })
    claimNotificationResponse(id)
    return true
  }

  const { url, account } = extractNotificationData(notification)
  const { safeUrl, resourcePath } = getUrlDiagnostics(url)
  AppLogger.debug('[ColdStartNotification] App opened via notification (cold start):', {
    url_path: safeUrl,
    path: resourcePath,
  })
  if (!url) return false
  if (id && !claimNotificationResponse(id)) return true

  trackAnalyticsEvent('push_notification.open', { url: safeUrl, path: resourcePath }).catch(() =>
    AppLogger.warn('[ColdStartNotification] Failed to track open event'),
  )
  void appendNotificationLogEntry('tapped', buildLogPayload(notification))
  dispatch({ type: 'DEEP_LINK_RECEIVED', link: toDeepLink(url, account) })
  if (id) await handledColdStartNotificationStorage.update(id)
  return true
}
