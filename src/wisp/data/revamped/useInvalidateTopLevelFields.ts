import type { ApolloCache, Reference } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback, useContext } from 'react'
import { DataCache } from '../client/DataCache'
import { DataRevampContext } from './DataRevampContext'

export type InvalidationOptions = {
  /** False leaves alone what is on screen, for a caller that reloads it anyhow. */
  refetchMounted?: boolean
}

type Invalidate = (fields: readonly string[], options?: InvalidationOptions) => Promise<void>

/** Outdates what was read of these root fields. Mounted reads ask again at once, others when they mount. */
export function useUNSTABLE_InvalidateTopLevelFields(): Invalidate {
  const client = useApolloClient()
  const resultStore = useContext(DataRevampContext)?.client.resultStore
  // Registries hand this function on, and screens list it in their effects.
  return useCallback<Invalidate>(
    async (fields, { refetchMounted = true } = {}) => {
      resultStore?.forget(fields)
      const updateCache = (cache: ApolloCache) => outdate(cache, fields)
      if (!refetchMounted) return updateCache(client.cache)
      // A failure shows in the reads themselves.
      await Promise.allSettled([client.refetchQueries({ updateCache }), resultStore?.refetchFields(fields)])
    },
    [client, resultStore],
  )
}

type Modifier = (
  value: Reference,
  details: { storeFieldName: string; INVALIDATE: unknown; DELETE: unknown },
) => unknown

/** What is on screen stays until its new answer comes. */
function outdate(cache: ApolloCache, fields: readonly string[]): void {
  const watched = cache instanceof DataCache ? cache.getWatchedRootFields() : undefined
  const change: Modifier = (_value, { storeFieldName, INVALIDATE, DELETE }) =>
    !watched || watched.has(storeFieldName) ? INVALIDATE : DELETE
  cache.modify({ fields: Object.fromEntries(fields.map((field) => [field, change])) as never })
}
