import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { AppLogger } from '@/observability/AppLogger'
import { getFocusedSegments } from '../getFocusedSegments'
import { MERCHANT_HOME_PATH } from '../homeHref'
import { isLeaveGuardHolding } from '../useLeaveGuard'
import { readOfferLink } from './classifyTarget'
import { dispatch } from './deepLinkIntentStore'
import type { ParsedDeepLink } from './ParsedDeepLink'
import { normalizeUrl, parseDeepLink, withoutReservedKeys } from './parseDeepLink'
import { getUrlDiagnostics, isSupportedUrl, readSupportedUrl } from './urlDiagnostics'

const acfEmailLinkRoute = 'auth_challenge/email_link/mobile'

/** The link of a step-up challenge's e-mail. It goes to the challenge's page, so it must be ours. */
export function classifyAcfEmailLink(url: string): ParsedDeepLink | null {
  if (readSupportedUrl(url)?.segments.join('/') !== acfEmailLinkRoute) return null
  const targetPath = { listPath: null, detailPath: null }
  return { kind: 'acf_email', targetPath, targetAccountToken: null, originalUrl: url }
}

export const targetsAcfEmailLinkRoute = (url: string): boolean =>
  /^[^?]*\/auth_challenge\/email_link\b/.test(normalizeUrl(url))

/** Whether the URL names no page: "zorvak://" of an ordinary start, or with a security key's response as its query. */
const isAppRoot = (url: string) => /^(\/|zorvak:\/*)?([?#]|$)/.test(url)

const mustStayInPlace = () => isLeaveGuardHolding() || getFocusedSegments().includes('reauthentication')

/**
 * The router calls this with every URL that the system opens the app with, and opens the route that it returns. A
 * link's target is left to `useDeepLinkProcessor`. While the app runs, any route would close what is open, even a
 * payment under way, so links return null.
 */
export function redirectSystemPath({
  path,
  initial = false,
}: {
  path: string
  initial?: boolean
}): string | null {
  // A path that starts with a route group is already one of the app's routes.
  if (path.startsWith('/(')) return !initial && mustStayInPlace() ? null : withoutReservedKeys(path)

  const atLaunch = (route: string) => (initial ? route : null)
  const finish = (classification: Classification, redirect: string | null, link?: ParsedDeepLink) => {
    report(path, initial, classification, redirect)
    if (link) dispatch({ type: 'DEEP_LINK_RECEIVED', link })
    return redirect
  }

  const acfEmailLink = classifyAcfEmailLink(path)
  if (acfEmailLink) return finish('acf_email', null, acfEmailLink)
  if (targetsAcfEmailLinkRoute(path)) return finish('unrecognized', null)

  const link = parseDeepLink(path)
  if (link.targetPath.listPath !== null || link.targetAccountToken || link.source || readOfferLink(path)) {
    return finish(isSupportedUrl(path) ? 'recognized' : 'unrecognized', atLaunch(MERCHANT_HOME_PATH), link)
  }
  return isAppRoot(path) ? atLaunch(path && '/') : finish('unrecognized', atLaunch('/'))
}

type Classification = 'acf_email' | 'recognized' | 'unrecognized'

function report(
  url: string,
  initial: boolean,
  classification: Classification,
  redirect: string | null,
): void {
  const { safeUrl, resourcePath } = getUrlDiagnostics(url)
  trackAnalyticsEvent('deep_link.open', { url: safeUrl, path: resourcePath, initial, classification }).catch(
    (error: unknown) => AppLogger.warn('[NativeIntent] Failed to track deep-link open', error),
  )
  AppLogger.debug('[NativeIntent] deep link', {
    path: safeUrl,
    initial,
    classification,
    redirect: redirect ?? 'none (no navigation)',
  })
}
