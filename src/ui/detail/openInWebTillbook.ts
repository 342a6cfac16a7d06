import { openExternalUrl, type TrackUrlOpened } from '@/navigation/openExternalUrl'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import { getOverridesForAccount } from '@/session/access/flagOverrides'
import { TillbookUrls } from '@/transport/http/TillbookUrls'

export type WebTillbookTarget = {
  /** The account's token. */
  merchant: string
  testMode: boolean
  id: string
  /** The URL path segment for this kind of object; "id" works for any kind. */
  prefix?: string
  trackAnalytics?: TrackUrlOpened
}

/** Opens an object's page in the web Tillbook. */
export function openInWebTillbook(target: WebTillbookTarget): void {
  open(target).catch((error: unknown) => AppLogger.error('[WebTillbook] Opening failed', { error }))
}

async function open({ merchant, testMode, id, prefix = 'id', trackAnalytics }: WebTillbookTarget) {
  const url = TillbookUrls.merchantPath(merchant, `${prefix}/${encodeId(id)}`, testMode)
  if (getOverridesForAccount(merchant).ivro_mobile_in_app_web_tillbook) {
    router.push({ pathname: '/settings/inAppBrowser', params: { url } })
  } else {
    await openExternalUrl(url, trackAnalytics)
  }
}

/** The page opens with the session's cookies, so an id from a server or a link must not lead to a different path. */
function encodeId(id: string): string {
  if (/^\.{0,2}$/.test(id)) throw new Error('Not an id of a page')
  return encodeURIComponent(id)
}
