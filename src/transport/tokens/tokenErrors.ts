import type { ApolloError } from '@wisp/data'

type MaybeError = ApolloError | null | undefined

/** Matches by HTTP status or by error code, because the gateway may use either. */
function says(error: MaybeError, status: number, codes: readonly string[]): boolean {
  if (!error) return false
  if ((error.networkError as { statusCode?: number } | null)?.statusCode === status) return true
  return error.graphQLErrors.some(({ extensions }) => {
    const { code, status: received } = extensions?.error ?? {}
    return received === status || (code !== undefined && codes.includes(code))
  })
}

/** The user may not read the compartment. This is a valid result, not a failure. */
export const isPermissionDeniedError = (error: MaybeError) =>
  says(error, 403, ['permission_denied', 'forbidden'])

/** The user has to reauthenticate. Do not retry automatically: that would prompt twice. */
export const isReauthenticationError = (error: MaybeError) =>
  says(error, 401, ['reauthentication_required', 'session_expired', 'unauthorized'])

/** No usable response arrived, so a retry may succeed. */
export const isNetworkFailure = (error: MaybeError) =>
  Boolean(error?.networkError) && !isPermissionDeniedError(error) && !isReauthenticationError(error)
