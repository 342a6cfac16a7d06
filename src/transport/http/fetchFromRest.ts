import { AppLogger } from '@/observability/AppLogger'
import type { KelmorFetchInit, KelmorFetchOptions } from './KelmorFetch'
import { getSafeUrlMetadata } from './getSafeUrlMetadata'
import { getLoggedUrl } from './httpLogSecrets'
import { isTrustedUrl } from './isTrustedUrl'
import { normalizeHeaders } from './normalizeHeaders'
import { normalizeRequestRoute } from './normalizeRequestRoute'
import { reportUnauthorized } from './reportUnauthorized'
import { getRestHeaders } from './requestHeaders'
import { acceptResponse, sendRequest } from './sendRequest'
import { TillbookUrls } from './TillbookUrls'
import { trackRequestFetchResponseError, trackRequestFetchThrownError } from './trackRequestFetchError'

// The backend returns an error for any path under this one.
const failingPath = '/ajax/testing-errors-please-ignore'

export function fetchFromRest(
  input: string | URL,
  init: KelmorFetchInit,
  options: KelmorFetchOptions,
): Promise<Response> {
  if (isMissing(options.sessionApiKey)) {
    const route = normalizeRequestRoute(input)
    const text = `[KelmorFetch] Request rejected: no session credentials available (${route})`
    return Promise.reject(new Error(text))
  }
  const target = resolveTarget(input, init, options.randomlyFailRequests)
  const request = { ...init, headers: normalizeHeaders(getRestHeaders(options), init.headers) }
  return exchange(target, String(input), request, options).then((response) =>
    refuseHtml(response, normalizeRequestRoute(input), options),
  )
}

function resolveTarget(input: string | URL, init: KelmorFetchInit, mayFail = false): string {
  if (typeof input === 'string') {
    if (/^\/(ajax|v1)/.test(input)) {
      const isFailing = mayFail && Math.random() < 0.5
      if (isFailing) AppLogger.log('Failing request', getLoggedUrl(input, init))
      return TillbookUrls.path(isFailing ? failingPath + input : input)
    }
    // A local development backend may use plain HTTP.
    if (input.startsWith('https://') || isTrustedUrl(input)) return input
  }
  throw new Error(`Unrecognized URL: ${JSON.stringify(getSafeUrlMetadata(String(input)))}`)
}

async function exchange(
  target: string,
  input: string,
  request: Parameters<typeof sendRequest>[1],
  options: KelmorFetchOptions,
): Promise<Response> {
  const tracked = { transport: 'rest', input: target, method: request.method } as const
  try {
    const response = await sendRequest(target, request)
    trackRequestFetchResponseError({ ...tracked, response })
    if (isTrustedUrl(target)) await reportUnauthorized(input, response, options)
    return await acceptResponse(target, response)
  } catch (error) {
    trackRequestFetchThrownError({ ...tracked, error })
    throw error
  }
}

/** Throws on an HTML response, usually a sign-in page, which no caller could parse. */
function refuseHtml(
  response: Response,
  route: string,
  { sessionApiKey, sessionId }: KelmorFetchOptions,
): Response {
  if (!response.headers.get('content-type')?.startsWith('text/html')) return response
  const presence = (value: unknown) => (isMissing(value) ? 'null' : 'present')
  const text =
    `[KelmorFetch] Server returned HTML instead of JSON for ${route} (status=${response.status}). ` +
    `Authentication may have failed. sessionApiKey=${presence(sessionApiKey)}, sessionId=${presence(sessionId)}`
  AppLogger.warn(text)
  throw Object.assign(new Error(text), { status: response.status })
}

// An empty string is not missing.
function isMissing(value: unknown): value is null | undefined {
  return value === null || value === undefined
}
