import type { NetworkFetch } from './network.types'
import { settings } from './settings'

// A page may not set these headers. The local backend accepts them under other names.
const carriedNames = { cookie: 'x-browser-cookie', 'user-agent': 'x-browser-user-agent' }
const carriedSetCookie = 'x-browser-set-cookie'

const backends = new Set(
  [settings.tillbook, settings.api, settings.files].map((address) => new URL(address).origin),
)

/** All of the app's requests go through here. Renames the headers that a browser forbids. */
export const networkFetch: NetworkFetch = async (input, init) => {
  const headers = new Headers(init?.headers)
  const { origin } = new URL(input)
  for (const [name, carriedName] of Object.entries(carriedNames)) {
    const value = headers.get(name)
    headers.delete(name)
    if (value !== null && backends.has(origin)) headers.set(carriedName, value)
  }
  // oxlint-disable-next-line no-restricted-globals -- the one place that may
  return withPhoneHeaders(await fetch(input, { ...init, headers }))
}

/** Copies a response with a new, unread body. A null or empty text gives no body. */
export function withBody(response: Response, text: string | null): Response {
  const { status, statusText, headers } = response
  // 204, 205 and 304 responses must not have a body, not even an empty one.
  const rebuilt = new Response(text || null, { status, statusText, headers })
  // A browser's `Response` drops "set-cookie"; a standalone `Headers` object keeps it.
  Object.defineProperty(rebuilt, 'headers', { value: headers })
  return rebuilt
}

function withPhoneHeaders(response: Response): Response {
  const cookies = response.headers.get(carriedSetCookie)
  if (cookies === null) return response
  const headers = new Headers(response.headers)
  headers.delete(carriedSetCookie)
  headers.set('set-cookie', cookies)
  Object.defineProperty(response, 'headers', { value: headers })
  return response
}
