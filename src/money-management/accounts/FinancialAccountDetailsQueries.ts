/*
 * Groups the list query and the single-account query in one registry, so that the hook can refetch
 * both together after a change. Nothing is registered for prefetching.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { listFinancialAccountsWithBalanceQuery } from './useListFinancialAccountsWithBalanceQuery'
import { retrieveFinancialAccountWithBalanceQuery } from './useRetrieveFinancialAccountWithBalanceQuery'

export const FinancialAccountDetailsQueries = {
  refetch: [listFinancialAccountsWithBalanceQuery, retrieveFinancialAccountWithBalanceQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchFinancialAccountDetailsQueries = () =>
  useRefetchRegistry(FinancialAccountDetailsQueries)
