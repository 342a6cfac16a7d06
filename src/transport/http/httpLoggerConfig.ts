import { settings } from '@/platform/settings'
import { API_KEY_HEADER } from '../gateway/contextHeaders'

/** How much of each request the log shows. */
export const HttpLogLevel = { NONE: 'none', BASIC: 'basic', HEADERS: 'headers', BODY: 'body' } as const

export type HttpLogLevel = (typeof HttpLogLevel)[keyof typeof HttpLogLevel]

export type HttpLoggerConfig = {
  level: HttpLogLevel
  /** A request whose URL contains one of these is never logged. */
  ignoredUrls: readonly string[]
  redactHeaders: readonly string[]
}

const hostOf = (address: string) => new URL(address).host

/** The analytics and error report hosts. In a browser, analytics use the app's own host, which must stay logged. */
export const DEFAULT_IGNORED_URLS = [hostOf(settings.analytics), 'sentry.io', 'ingest.sentry.io'].filter(
  (host) => host !== hostOf(settings.tillbook),
)

export const DEFAULT_REDACTED_HEADERS = [
  'authorization',
  'cookie',
  'set-cookie',
  'x-zorvak-csrf-token',
  'x-zorvak-acf-secret',
  API_KEY_HEADER,
]

export function createDefaultHttpLoggerConfig(level: HttpLogLevel = HttpLogLevel.BASIC): HttpLoggerConfig {
  return { level, ignoredUrls: DEFAULT_IGNORED_URLS, redactHeaders: DEFAULT_REDACTED_HEADERS }
}
