import type { ApolloCache, Reference } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback, useContext } from 'react'
import { DataCache } from '../client/DataCache'
import { DataRevampContext } from './DataRevampContext'

export type InvalidationOptions = {
  /** False skips refetching mounted queries, for a caller that refetches them itself. */
  refetchMounted?: boolean
}

type Invalidate = (fields: readonly string[], options?: InvalidationOptions) => Promise<void>

/** Returns a function that invalidates root fields. Mounted queries refetch immediately, others when they mount. */
export function useUNSTABLE_InvalidateTopLevelFields(): Invalidate {
  const client = useApolloClient()
  const resultStore = useContext(DataRevampContext)?.client.resultStore
  // Must be stable: registries pass it on, and screens use it as an effect dependency.
  return useCallback<Invalidate>(
    async (fields, { refetchMounted = true } = {}) => {
      resultStore?.forget(fields)
      const updateCache = (cache: ApolloCache) => outdate(cache, fields)
      if (!refetchMounted) return updateCache(client.cache)
      // Failures are exposed through the queries' own errors.
      await Promise.allSettled([client.refetchQueries({ updateCache }), resultStore?.refetchFields(fields)])
    },
    [client, resultStore],
  )
}

type Modifier = (
  value: Reference,
  details: { storeFieldName: string; INVALIDATE: unknown; DELETE: unknown },
) => unknown

/** Deletes unwatched fields. Watched ones are only invalidated, so they stay on screen until the refetch completes. */
function outdate(cache: ApolloCache, fields: readonly string[]): void {
  const watched = cache instanceof DataCache ? cache.getWatchedRootFields() : undefined
  const change: Modifier = (_value, { storeFieldName, INVALIDATE, DELETE }) =>
    !watched || watched.has(storeFieldName) ? INVALIDATE : DELETE
  cache.modify({ fields: Object.fromEntries(fields.map((field) => [field, change])) as never })
}
