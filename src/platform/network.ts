import type { NetworkFetch } from './network.types'

/** Every request of the app leaves through here: a browser needs some headers under other names. */
// oxlint-disable-next-line no-restricted-globals -- the one place that may
export const networkFetch: NetworkFetch = (input, init) => fetch(input, init)

/** The same answer with a body that can be read again. Without a text the body is empty. */
export function withBody(response: Response, text: string | null): Response {
  const { status, statusText, headers } = response
  // 204, 205 and 304 answers may not have a body, not even an empty one.
  return new Response(text || null, { status, statusText, headers })
}
