import type { GraphQlErrorRecord } from '@wisp/data'
import type { ApiError } from '@wisp/data/operationContext'

/** What every GraphQL error that leaves the gateway's chain says about itself. */
export type V2ErrorExtensions = NonNullable<GraphQlErrorRecord['extensions']> & {
  /** The user has met this error's challenge already. */
  reauthHandled?: true
}

/** Keeps the error's own status beside the response's: only it tells a refusal from a failure inside the server. */
export function withHttpStatus(error: ApiError | undefined, response: Response | undefined): ApiError {
  const own = error?.status
  return { ...error, ...(typeof own === 'number' && { endpointStatus: own }), status: response?.status }
}
