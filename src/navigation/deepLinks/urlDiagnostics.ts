import { TillbookUrls } from '@/transport/http/TillbookUrls'

/** The form in which a link may reach logs and analytics: no query, no account, ids replaced by ":id". */
export type UrlDiagnostics = { safeUrl: string; resourcePath?: string }

const resourceWords = [
  'balance',
  'balances',
  'charges',
  'confirm_email',
  'confirm_email_mobile',
  'customers',
  'disputes',
  'invoices',
  'payment-links',
  'payments',
  'payouts',
  'plexa',
  'search',
  'settings',
  'subscriptions',
  'transfers',
]
const keptWords = [...resourceWords, 'auth_challenge', 'create', 'email_link', 'mobile', 'overview', 'test']
const maxSegments = 32

/** "//host/…" names another host, so it is no path. */
export const isBarePath = (url: string): boolean => url.startsWith('/') && !url.startsWith('//')

/** Completes a bare path to a URL of the web Tillbook. Anything else is returned as it is. */
export const toFullUrl = (url: string): string => (isBarePath(url) ? TillbookUrls.path(url) : url)

/** A URL's path segments. In an app link the host is the first. */
export function segmentsOf({ protocol, host, pathname }: URL): string[] {
  return [protocol === 'zorvak:' ? host : '', ...pathname.split('/')].filter(Boolean)
}

/** Reads a bare path, a web link of ours or an app link. Null for anything else. */
export function readSupportedUrl(url: unknown): { isAppLink: boolean; segments: string[] } | null {
  if (typeof url !== 'string' || !URL.canParse(toFullUrl(url))) return null
  const parsed = new URL(toFullUrl(url))
  if (parsed.username || parsed.password) return null
  const isAppLink = /^zorvak:\/\//i.test(url) && !parsed.port
  return isAppLink || TillbookUrls.isTillbookOrigin(parsed)
    ? { isAppLink, segments: segmentsOf(parsed) }
    : null
}

export const isSupportedUrl = (url: string): boolean => readSupportedUrl(url) !== null

export const sanitizeResourcePath = (value: unknown): string | undefined =>
  resourceWords.find((word) => word === value)

function decode(segment: string): string {
  try {
    return decodeURIComponent(segment)
  } catch {
    return ':id'
  }
}

export function getUrlDiagnostics(url: unknown): UrlDiagnostics {
  const link = readSupportedUrl(url)
  if (!link || link.segments.length > maxSegments) return { safeUrl: 'unknown' }
  const words = link.segments
    .map(decode)
    .filter((segment) => !/^acct_/i.test(segment))
    .map((segment) => (keptWords.includes(segment) ? segment : ':id'))
  if (link.isAppLink && words.length === 0) return { safeUrl: 'unknown' }
  return {
    safeUrl: `${link.isAppLink ? '' : '/'}${words.join('/')}`,
    resourcePath: words.find(sanitizeResourcePath),
  }
}
