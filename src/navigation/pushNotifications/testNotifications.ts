/*
 * Schedules local notifications to try out how the app shows and opens them. Both exported
 * functions build the content and leave the permission check, the scheduling and the handling of
 * failures to `schedule`, whose result they pass on. Only the variant with a link may prompt the
 * user.
 */
import { AppLogger } from '@/observability/AppLogger'
import { notifications } from '@/platform/notifications'
import type { NotificationContent } from '@/platform/notifications.types'
import { getUrlDiagnostics } from '../deepLinks/urlDiagnostics'
import { getPermissionStatus, requestPermissions } from './pushPermissions'

export type ScheduleResult = 'scheduled' | 'permission_denied' | 'error'

const delaySeconds = 5

async function schedule(
  content: NotificationContent,
  { mayAsk }: { mayAsk: boolean },
): Promise<ScheduleResult> {
  try {
    let { status } = await getPermissionStatus()
    // Asks for the full permission, where `requestPermissions` would default to a provisional one.
    // The answer replaces `status`, so the next check judges the new value.
    if (status !== 'granted' && mayAsk) ({ status } = await requestPermissions({ provisional: false }))
    if (status !== 'granted') {
      AppLogger.debug('[PushNotifications] Cannot schedule test notification - permissions not granted')
      return 'permission_denied'
    }
    await notifications.schedule(content, delaySeconds)
    return 'scheduled'
  } catch (error) {
    // Failures to read or request the permission end here too, as `error` and not as
    // `permission_denied`.
    AppLogger.error('[PushNotifications] Failed to schedule test notification:', error)
    return 'error'
  }
}

/** Shows a local notification in five seconds, if the permission is already granted. Never rejects. */
export async function scheduleTestNotification(): Promise<ScheduleResult> {
  const content = {
    title: 'Test Notification',
    body: 'This is a test local notification from Zorvak Tillbook',
  }
  const result = await schedule(content, { mayAsk: false })
  if (result === 'scheduled') AppLogger.debug('[PushNotifications] Test notification scheduled for 5 seconds')
  return result
}

type LinkNotification = { title?: string; body: string; url: string; account?: string }

/** Asks for the permission if necessary. A tap on the notification is handled like one on a push. Never rejects. */
export async function scheduleTestNotificationWithDeepLink({
  title,
  body,
  url,
  account,
}: LinkNotification): Promise<ScheduleResult> {
  // Without an account the key is left out altogether, while an empty string is kept. An empty
  // title, by contrast, is dropped below.
  const data = { url, ...(account !== undefined && { account }) }
  const result = await schedule({ ...(title && { title }), body, data }, { mayAsk: true })
  if (result === 'scheduled') {
    AppLogger.debug('[PushNotifications] Test notification with deep link scheduled for 5 seconds', {
      url: getUrlDiagnostics(url).safeUrl,
      account,
    })
  }
  return result
}
