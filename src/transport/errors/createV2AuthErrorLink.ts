import { ApolloLink } from '@apollo/client'
import { catchError, map, throwError } from 'rxjs'
import { ApolloError, type GraphQlErrorRecord } from '@wisp/data'
import { isReauthHandled } from '../gateway/reauthHandled'
import { REAUTH_ABORT_MARKER } from '../http/transportFailures'
import type { LatestReauth } from '../http/useLatestReauth'
import { getErrorStatus, getHttpStatus } from './graphQLErrorKinds'

/**
 * Gives up an operation of the gateway whose session has run out, and asks the person to sign in again unless they
 * were asked already. The operation's screen runs it again afterwards.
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
        // Ends the operation: what arrives later is dropped.
        throw abandon(new ApolloError({ graphQLErrors: errors }), refusals.every(isReauthHandled))
      }),
    ),
  )
}

function isRefusal(error: GraphQlErrorRecord): boolean {
  return getErrorStatus(error) === 401 || error.extensions?.error?.code === 'reauthentication_required'
}
