/*
 * Rewrites the headers in an operation's Apollo context, so it has to run before the link that
 * sends the request.
 */
import type { ApolloLink } from '@apollo/client'
import { Headers } from '@wisp/data'
import { addContextHeaders, addHttpHeaders, type RequestContext } from './contextHeaders'

/** Adds the gateway headers to the operation's existing ones, which keep their order. */
export function putGatewayHeaders(
  operation: ApolloLink.Operation,
  context: RequestContext,
  schemaVersion: string,
): void {
  const headers = new Headers(operation.getContext()['headers'] as Record<string, string> | undefined)
  // An empty id, as getV2CallContext gives for a call without a token, becomes null; 'wksp_1'
  // passes unchanged.
  addContextHeaders(headers, { ...context, id: context.id || null })
  addHttpHeaders(headers, schemaVersion)
  if (operation.operationName) headers.set('X-Zorvak-Graphql-Operation', operation.operationName)
  operation.setContext({ headers: headers.getFetchHeaders() })
}
