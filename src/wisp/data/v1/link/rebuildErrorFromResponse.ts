/*
 * Builds a GraphQL error for the field under key from a failed REST response. The message falls
 * back from the body's to the status text to the code: a null body with status 502 and no status
 * text gives "HTTP 502".
 */
import type { GraphQlErrorRecord } from '../../operationContext'
import type { ApiFailure } from './apiTables'

/** Converts a REST error response to a GraphQL error. */
export function rebuildErrorFromResponse(response: Response, body: unknown, key: string): GraphQlErrorRecord {
  const error = (body as ApiFailure | null)?.error ?? {}
  return {
    message: error.message ?? (response.statusText || `HTTP ${response.status}`),
    path: [key],
    extensions: {
      error: { ...error, status: response.status },
      actionId: response.headers.get('action-id'),
      traceId: response.headers.get('trace-id'),
      unstable_requestId: response.headers.get('request-id'),
    },
  }
}
