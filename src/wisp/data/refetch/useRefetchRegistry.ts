import type { DocumentNode } from '@apollo/client'
import { useCallback } from 'react'
import { useRefetchQueries } from './useRefetchQueries'

/** Returns a function that refetches a view's queries. It is stable: screens use it as an effect dependency. */
export function useRefetchRegistry({ refetch }: { refetch: readonly DocumentNode[] }): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  return useCallback(() => refetchQueries(refetch), [refetchQueries, refetch])
}
