/*
 * Prepares a request for the GraphQL gateway by filling in the method, headers and body that the
 * caller left out, then sends it. It needs the session cookie and sends nothing without it.
 */
import type { KelmorFetchInit, KelmorFetchOptions } from './KelmorFetch'
import { normalizeHeaders } from './normalizeHeaders'
import { getGatewayHeaders } from './requestHeaders'
import { acceptResponse, sendRequest } from './sendRequest'
import { TillbookUrls } from './TillbookUrls'

export const isGatewayAddress = (address: string) => /\/graphql(\/multiregion|\?name=)/.test(address)

/** The GraphQL client's links handle the responses, so failures are not tracked here and trigger no prompt. */
export function fetchFromGateway(
  address: string,
  { variables = {}, operationName, ...init }: KelmorFetchInit,
  { sessionCookie }: KelmorFetchOptions,
): Promise<Response> {
  if (!sessionCookie) throw new Error('V2 GraphQL configuration not provided')
  const target = address.startsWith('/') ? TillbookUrls.path(address) : address
  // Without an operation name, "/graphql?name=Foo&x=1" gives "Foo", and an address without "name="
  // gives "Query".
  const name = operationName || address.split('name=')[1]?.split('&')[0] || 'Query'
  const headers = normalizeHeaders(getGatewayHeaders(name, sessionCookie), init.headers)
  // The defaults come after the spread, so an undefined method or body in `init` cannot override
  // them.
  const request = {
    ...init,
    method: init.method ?? 'POST',
    headers: { ...headers, 'content-type': headers['content-type'] ?? 'application/json' },
    body: init.body ?? JSON.stringify({ operationName: name, variables, query: '' }),
  }
  return sendRequest(target, request).then((response) => acceptResponse(target, response))
}
