import type { ApolloError } from '@wisp/data'

type MaybeError = ApolloError | null | undefined

/** The HTTP status or code says so: at the gateway either may carry the news. */
function says(error: MaybeError, status: number, codes: readonly string[]): boolean {
  if (!error) return false
  if ((error.networkError as { statusCode?: number } | null)?.statusCode === status) return true
  return error.graphQLErrors.some(({ extensions }) => {
    const { code, status: received } = extensions?.error ?? {}
    return received === status || (code !== undefined && codes.includes(code))
  })
}

/** The user may not read the compartment: an answer, not a failure. */
export const isPermissionDeniedError = (error: MaybeError) =>
  says(error, 403, ['permission_denied', 'forbidden'])

/** The user has to prove who they are. Asking again by ourselves would only put the question twice. */
export const isReauthenticationError = (error: MaybeError) =>
  says(error, 401, ['reauthentication_required', 'session_expired', 'unauthorized'])

/** No usable answer arrived, so that the same request may succeed a moment later. */
export const isNetworkFailure = (error: MaybeError) =>
  Boolean(error?.networkError) && !isPermissionDeniedError(error) && !isReauthenticationError(error)
