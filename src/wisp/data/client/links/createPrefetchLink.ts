/*
 * Holds results of operations sent in prefetch mode and answers the next matching normal query
 * from memory. Both kinds of request compute the same key, which also depends on the resets, so a
 * result from before a reset is not found after it. Mutations bypass all of this.
 */
import { ApolloLink } from '@apollo/client'
import { canonicalStringify } from '@apollo/client/utilities'
import { OperationTypeNode } from 'graphql'
import { of, tap } from 'rxjs'
import { getOperationContext } from '../../operationContext'
import type { PrefetchConfig } from '../DataConfig'
import type { DataResets } from '../dataResets'
import { getOperationKey } from './operationKey'

export const defaultExpireAfterMs = 30_000
export const KEY_VARIABLES_SEPARATOR = ':'

/** The key for counting prefetches: the operation's name and variables. */
export const calculateOperationCacheKey = (operationName: string, variables: unknown) =>
  `${operationName}${KEY_VARIABLES_SEPARATOR}${canonicalStringify(variables ?? {})}`

/** Caches a prefetched result until the screen requests it or it expires. */
export function createPrefetchLink(config: PrefetchConfig, resets: DataResets): ApolloLink {
  const { expireAfterMs = defaultExpireAfterMs } = config
  const results = new Map<string, { result: ApolloLink.Result; expires: number }>()
  const removeExpired = (now: number) => {
    // An entry expires at exactly its limit: one stored at 0 ms with a limit of 1000 is gone at
    // 1000. Running this before each lookup means that `results.get` cannot return an expired
    // entry.
    for (const [key, { expires }] of results) if (expires <= now) results.delete(key)
  }
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.MUTATION) return forward(operation)
    const key = getOperationKey(operation, resets)
    removeExpired(Date.now())
    // A prefetch is forwarded even if a result is already stored, and its answer then replaces
    // that result and restarts the expiry.
    if (getOperationContext(operation).isPrefetchMode) {
      return forward(operation).pipe(
        tap((result) => {
          // A failed prefetch is not kept, so the screen sends its own request instead of showing
          // the stored error.
          const isFailure = 'errors' in result && result.errors?.length
          if (!isFailure) results.set(key, { result, expires: Date.now() + expireAfterMs })
        }),
      )
    }
    const prefetched = results.get(key)
    if (!prefetched) return forward(operation)
    // Use it only once: a later request wants fresh data.
    results.delete(key)
    operation.setContext({ isPrefetchHit: true })
    return of(prefetched.result)
  })
}
