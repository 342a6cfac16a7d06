/*
 * Keeps the answer to the consent banner in a single cookie. Answers go through `cookieStore`, so
 * its listeners hear of them.
 */
import type { ReportsFns } from '@/observability/sinks'
import type { BrowserStorage } from './BrowserStorage'
import { cookieStore } from './adapters'

const COOKIE = 'cookie_permissions'
const YEAR = 365 * 24 * 60 * 60

const answer = (value: 'all' | 'none') => (storage: BrowserStorage, reports: ReportsFns) =>
  cookieStore.set(storage, COOKIE, value, reports, { maxAge: YEAR, path: '/', sameSite: 'lax' })

/** The user's cookie consent. The banner shows until they have chosen. */
export const consentStore = {
  allowAll: answer('all'),
  rejectAll: answer('none'),
  // Any stored value counts as a choice. A failed read also gives undefined, so the banner shows
  // then.
  shouldShowBanner: (storage: BrowserStorage, reports: ReportsFns) =>
    cookieStore.get(storage, COOKIE, reports) === undefined,
  // The listener is called after a write to any cookie, not just this one.
  watchPermissions: (storage: BrowserStorage, _reports: ReportsFns, listener: () => void) =>
    cookieStore.subscribe(storage, listener),
  unwatchPermissions: (storage: BrowserStorage, _reports: ReportsFns, listener: () => void) =>
    cookieStore.unsubscribe(storage, listener),
}
