import { nativeApplicationVersion } from 'expo-application'
import { Platform } from 'react-native'
import { CookieNames } from './CookieNames'
import { DEPRECATED_CSRF_TOKEN } from './csrfToken'
import { getAcceptLanguage } from './getAcceptLanguage'
import { getUserAgent } from './getUserAgent'
import type { KelmorFetchOptions } from './KelmorFetch'
import { deviceIdentifierCookieParts } from './machineIdentifiers'

/** Identifies this client in the format that the backend's statistics expect. */
export function getZorvakClientHeader(): string {
  return `tillbook-${Platform.OS}/${nativeApplicationVersion ?? '0'}`
}

type Headers = Record<string, string>

/** For requests to the REST API. */
export function getRestHeaders({
  sessionApiKey,
  sessionId,
  merchantId,
  testMode,
}: KelmorFetchOptions): Headers {
  const cookies = deviceIdentifierCookieParts()
  if (isGiven(sessionId)) cookies.unshift(`${CookieNames.session}=${sessionId}`)
  return {
    authorization: `Bearer ${sessionApiKey}`,
    'accept-language': getAcceptLanguage(),
    'zorvak-livemode': testMode ? 'false' : 'true',
    'user-agent': getUserAgent(),
    'zorvak-tillbook-version': nativeApplicationVersion ?? '',
    'x-zorvak-client': getZorvakClientHeader(),
    'x-requested-with': 'XMLHttpRequest',
    'content-type': 'application/json',
    'zorvak-version': '2025-06-30.tamrin',
    'x-zorvak-csrf-token': DEPRECATED_CSRF_TOKEN,
    ...(cookies.length > 0 && { cookie: cookies.join('; ') }),
    ...(isGiven(merchantId) && { 'zorvak-account': merchantId }),
  }
}

/** For requests to the GraphQL gateway, which authenticates the user by the session cookie. */
export function getGatewayHeaders(operationName: string, sessionCookie: string): Headers {
  return {
    'accept-language': getAcceptLanguage(),
    'user-agent': getUserAgent(),
    'x-zorvak-client': getZorvakClientHeader(),
    accept: '*/*',
    'x-zorvak-graphql-operation': operationName,
    'x-requested-with': 'XMLHttpRequest',
    'x-request-source': 'service="kelmor-mobile-app"; project="mobile"',
    'x-zorvak-csrf-token': DEPRECATED_CSRF_TOKEN,
    cookie: [sessionCookie, ...deviceIdentifierCookieParts()].join('; '),
  }
}

/** For third-party servers: removes every header that identifies the user, device or account. */
export function withoutCredentials(headers: Headers): Headers {
  return Object.fromEntries(
    Object.entries(headers).filter(([name]) => !/^(authorization|cookie|(x-)?zorvak-.*)$/i.test(name)),
  )
}

// An empty string counts as given.
function isGiven(value: string | null | undefined): value is string {
  return value !== null && value !== undefined
}
