import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { searchFlowsQuery } from '../flows/useSearchFlowsQuery'
import { payoutsListQuery } from './usePayoutsListQuery'

export const ActivityTabsQueries = {
  refetch: [payoutsListQuery, searchFlowsQuery],
  prefetch: [],
} satisfies QueryRegistry

export function useRefetchActivityTabsQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(ActivityTabsQueries.refetch), [refetchQueries])
}
