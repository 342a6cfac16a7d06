import type { DocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { findActiveQueries } from './activeQueries'

/** Runs every mounted query of these documents again. Settles when all have, whatever their outcome. */
export function useRefetchQueries(): (documents: readonly DocumentNode[]) => Promise<void> {
  const client = useApolloClient()
  // Registries hand this function on, and screens list it in their effects.
  return useCallback(
    async (documents) => {
      await Promise.allSettled(findActiveQueries(client, documents).map((query) => query.refetch()))
    },
    [client],
  )
}
