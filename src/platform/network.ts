import type { NetworkFetch } from './network.types'

/** All of the app's requests go through here, so that the web version can rename the headers that browsers forbid. */
// oxlint-disable-next-line no-restricted-globals -- the one place that may
export const networkFetch: NetworkFetch = (input, init) => fetch(input, init)

/** Copies a response with a new, unread body. A null or empty text gives no body. */
export function withBody(response: Response, text: string | null): Response {
  const { status, statusText, headers } = response
  // 204, 205 and 304 responses must not have a body, not even an empty one.
  return new Response(text || null, { status, statusText, headers })
}
