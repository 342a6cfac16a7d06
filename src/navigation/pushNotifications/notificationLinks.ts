import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import type { PhoneNotification } from '@/platform/notifications.types'
import { dispatch } from '../deepLinks/deepLinkIntentStore'
import type { ParsedDeepLink } from '../deepLinks/ParsedDeepLink'
import { parseDeepLink } from '../deepLinks/parseDeepLink'
import { getUrlDiagnostics } from '../deepLinks/urlDiagnostics'

const NotificationDataSchema = z.object({ url: z.string().optional(), account: z.string().optional() })

/** The screen that a notification is about, and the token of its account. */
export type NotificationData = z.infer<typeof NotificationDataSchema>

export function extractNotificationData({ triggerPayload, data }: PhoneNotification): NotificationData {
  const pushed = NotificationDataSchema.safeParse(triggerPayload).data
  return pushed?.url || pushed?.account ? pushed : (NotificationDataSchema.safeParse(data).data ?? {})
}

/** The notification's account wins over one that the URL names. */
export function toDeepLink(url: string, account: string | undefined): ParsedDeepLink {
  const link = parseDeepLink(url)
  return { ...link, kind: 'notification', targetAccountToken: account || link.targetAccountToken }
}

/** Never throws. */
export function navigateFromNotification({ url, account }: NotificationData): void {
  AppLogger.info('[PushNotifications] navigateFromNotification called', {
    url_path: getUrlDiagnostics(url).safeUrl,
    has_account: Boolean(account),
  })
  if (!url) return AppLogger.debug('[PushNotifications] No URL in notification data')
  try {
    const link = toDeepLink(url, account)
    AppLogger.info('[PushNotifications] Setting pending deep link from notification', {
      targetAccountToken: link.targetAccountToken,
      targetPath: link.targetPath.listPath,
    })
    dispatch({ type: 'DEEP_LINK_RECEIVED', link })
  } catch (error) {
    AppLogger.error('[PushNotifications] Failed to navigate from notification:', error)
  }
}

let lastClaimedId: string | undefined

/** The cold-start check and the tap handler may both see a tap. True only for the first that asks. */
export function claimNotificationResponse(id: string | undefined): boolean {
  if (!id || id === lastClaimedId) return false
  lastClaimedId = id
  return true
}
