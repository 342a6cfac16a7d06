/*
 * Groups the queries behind the total balance. A refetch covers the aggregated balance, the
 * accounts summary and the vault information, while a prefetch loads the aggregated balance alone.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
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

export const useRefetchTotalBalanceQueries = () => useRefetchRegistry(TotalBalanceQueries)
