import { ApolloLink } from '@apollo/client'
import { catchError, map, throwError } from 'rxjs'
import { ApolloError, type GraphQlErrorRecord } from '@wisp/data'
import { isReauthHandled } from '../gateway/reauthHandled'
import { REAUTH_ABORT_MARKER } from '../http/transportFailures'
import type { LatestReauth } from '../http/useLatestReauth'
import { getErrorStatus, getHttpStatus } from './graphQLErrorKinds'

/**
 * Aborts a gateway operation whose session has expired, and starts a reauthentication unless the user was already
 * prompted for it. The operation's screen runs it again afterwards.
 */
export function createV2AuthErrorLink(latestReauth: LatestReauth): ApolloLink {
  function abandon<Failure extends object>(error: Failure, wasAsked: boolean): Failure {
    if (!wasAsked) latestReauth.current.startReauth({ kind: 'session' })
    return Object.assign(error, { [REAUTH_ABORT_MARKER]: true })
  }

  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      catchError((error: unknown) => {
        const refusal = [error, (error as Partial<ApolloError> | null)?.networkError].find(
          (candidate) => getHttpStatus(candidate) === 401,
        )
        if (refusal) abandon(error as object, isReauthHandled(refusal))
        return throwError(() => error)
      }),
      map((result) => {
        const errors = (result.errors ?? []) as readonly GraphQlErrorRecord[]
        const refusals = errors.filter(isRefusal)
        if (refusals.length === 0) return result
        // Throwing ends the operation, so later results are dropped.
        throw abandon(new ApolloError({ graphQLErrors: errors }), refusals.every(isReauthHandled))
      }),
    ),
  )
}

function isRefusal(error: GraphQlErrorRecord): boolean {
  return getErrorStatus(error) === 401 || error.extensions?.error?.code === 'reauthentication_required'
}
