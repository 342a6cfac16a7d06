import type { GraphQlErrorRecord } from '@wisp/data'
import type { ApiError } from '@wisp/data/operationContext'

/** The extensions of every GraphQL error that leaves the gateway's link chain. */
export type V2ErrorExtensions = NonNullable<GraphQlErrorRecord['extensions']> & {
  /** The user has already been prompted for this error's challenge. */
  reauthHandled?: true
}

/**
 * Adds the HTTP status and keeps the error's own as `endpointStatus`, which tells a rejection from a server failure.
 */
export function withHttpStatus(error: ApiError | undefined, response: Response | undefined): ApiError {
  const own = error?.status
  return { ...error, ...(typeof own === 'number' && { endpointStatus: own }), status: response?.status }
}
