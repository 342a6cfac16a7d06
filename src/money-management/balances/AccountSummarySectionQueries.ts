import { useRefetchQueries } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { useCallback } from 'react'
import { v2BalanceBreakdownQuery } from '../accounts/useV2BalanceBreakdownQuery'
import { managedChargeCardSummaryQuery } from './useManagedChargeCardSummaryQuery'
import useMoneyManagementAccountsSummaryQuery, {
  moneyManagementAccountsSummaryQuery,
} from './useMoneyManagementAccountsSummaryQuery'

const useMoneyManagementAccountsSummaryQueryPrefetch = (
  options: V1QueryOptions<typeof moneyManagementAccountsSummaryQuery> = {},
) => useMoneyManagementAccountsSummaryQuery({ skip: false, ...options })

export const AccountSummarySectionQueries = {
  refetch: [moneyManagementAccountsSummaryQuery, v2BalanceBreakdownQuery, managedChargeCardSummaryQuery],
  prefetch: [useMoneyManagementAccountsSummaryQueryPrefetch],
} satisfies QueryRegistry

export function useRefetchAccountSummarySectionQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(AccountSummarySectionQueries.refetch), [refetchQueries])
}
