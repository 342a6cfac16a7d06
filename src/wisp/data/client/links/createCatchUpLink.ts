import { type ApolloCache, ApolloLink } from '@apollo/client'
import { finalize } from 'rxjs'
import { DataCache } from '../DataCache'

/**
 * While a query has a request out, the client ignores what the cache tells it, and trusts the request to bring it. One
 * that fails, or was for another filter, brings nothing: the screen would miss a change, or wait for ever.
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
