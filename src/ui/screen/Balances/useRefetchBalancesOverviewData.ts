import { useRefetchQueries } from '@wisp/data'
import { useCallback } from 'react'
import { ActivityTabsQueries } from '@/money-management/activityTypes/ActivityTabsQueries'
import { AccountSummarySectionQueries } from '@/money-management/balances/AccountSummarySectionQueries'
import { TotalBalanceQueries } from '@/money-management/balances/TotalBalanceQueries'

// One list, so that a document that is in several registries is requested once.
const documents = [
  ...TotalBalanceQueries.refetch,
  ...AccountSummarySectionQueries.refetch,
  ...ActivityTabsQueries.refetch,
]

/** Call the result after money has moved. It resolves when every refetch has settled, and never rejects. */
export function useRefetchBalancesOverviewData(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: callers may use it as an effect dependency.
  return useCallback(() => refetchQueries(documents), [refetchQueries])
}
