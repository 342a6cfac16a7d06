import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { listFinancialAccountsQuery } from './useListFinancialAccountsQuery'
import { searchFlowsQuery } from './useSearchFlowsQuery'

export const FlowsListQueries = {
  refetch: [listFinancialAccountsQuery, searchFlowsQuery],
  prefetch: [],
} satisfies QueryRegistry

export function useRefetchFlowsListQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(FlowsListQueries.refetch), [refetchQueries])
}
