import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { listFinancialAccountsWithBalanceQuery } from './useListFinancialAccountsWithBalanceQuery'

export const FinancialAccountDetailsQueries = {
  refetch: [listFinancialAccountsWithBalanceQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchFinancialAccountDetailsQueries = () =>
  useRefetchRegistry(FinancialAccountDetailsQueries)
