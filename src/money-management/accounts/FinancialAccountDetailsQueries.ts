import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { listFinancialAccountsWithBalanceQuery } from './useListFinancialAccountsWithBalanceQuery'

export const FinancialAccountDetailsQueries = {
  refetch: [listFinancialAccountsWithBalanceQuery],
  prefetch: [],
} satisfies QueryRegistry

export function useRefetchFinancialAccountDetailsQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(FinancialAccountDetailsQueries.refetch), [refetchQueries])
}
