import { type ApolloCache, ApolloLink } from '@apollo/client'
import { finalize } from 'rxjs'
import { DataCache } from '../DataCache'

/**
 * While a query has a request in flight, the client ignores cache updates and relies on the response. If that request
 * fails or was for other variables, the screen would miss an update or load forever. So rebroadcast after each request.
 */
export function createCatchUpLink(cache: ApolloCache): ApolloLink {
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      finalize(() => {
        if (cache instanceof DataCache) cache.tellAgain()
      }),
    ),
  )
}
