import type { ApolloCache, Reference } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'

type Modifier = (value: Reference, details: { INVALIDATE: unknown }) => unknown

/** Marks what the cache holds of these root fields as outdated. Mounted reads of them ask again. */
export function useUNSTABLE_InvalidateTopLevelFields(): (fields: readonly string[]) => Promise<void> {
  const client = useApolloClient()
  // Registries hand this function on, and screens list it in their effects.
  return useCallback(
    async (fields) => {
      const outdated: Modifier = (_value, { INVALIDATE }) => INVALIDATE
      const updateCache = (cache: ApolloCache) => {
        cache.modify({ fields: Object.fromEntries(fields.map((field) => [field, outdated])) as never })
      }
      // A failure shows in the reads themselves.
      await client.refetchQueries({ updateCache }).catch(() => {})
    },
    [client],
  )
}
