/*
 * Groups the account list and the flow search, which together feed the flows list, so that one
 * hook can refetch them both.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { listFinancialAccountsQuery } from './useListFinancialAccountsQuery'
import { searchFlowsQuery } from './useSearchFlowsQuery'

export const FlowsListQueries = {
  refetch: [listFinancialAccountsQuery, searchFlowsQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchFlowsListQueries = () => useRefetchRegistry(FlowsListQueries)
