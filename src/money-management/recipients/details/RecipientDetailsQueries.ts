import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { getV2AccountQuery } from '../documents/useGetV2AccountQuery'
import { listV2PayoutMethodsQuery } from './useListV2PayoutMethodsQuery'

export const RecipientDetailsQueries = {
  refetch: [getV2AccountQuery, listV2PayoutMethodsQuery],
  prefetch: [],
} satisfies QueryRegistry

export function useRefetchRecipientDetailsQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(RecipientDetailsQueries.refetch), [refetchQueries])
}
