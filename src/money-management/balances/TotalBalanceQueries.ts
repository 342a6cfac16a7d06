import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { getCryptoInvestmentInfoQuery } from '../cryptoInvestment/useGetCryptoInvestmentInfoQuery'
import { moneyManagementAccountsSummaryQuery } from './useMoneyManagementAccountsSummaryQuery'
import {
  moneyManagementAggregatedBalanceQuery,
  useMoneyManagementAggregatedBalanceQueryPrefetch,
} from './useMoneyManagementAggregatedBalanceQuery'

export const TotalBalanceQueries = {
  refetch: [
    moneyManagementAggregatedBalanceQuery,
    moneyManagementAccountsSummaryQuery,
    getCryptoInvestmentInfoQuery,
  ],
  prefetch: [useMoneyManagementAggregatedBalanceQueryPrefetch],
} satisfies QueryRegistry

export function useRefetchTotalBalanceQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(TotalBalanceQueries.refetch), [refetchQueries])
}
