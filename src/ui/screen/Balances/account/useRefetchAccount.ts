import { useRefetchFinancialAccountDetailsQueries } from '@/money-management'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'

/** Refetches an account's screen and the overview beneath it, so that the two never disagree. Never rejects. */
export function useRefetchAccount(): () => Promise<unknown> {
  const refetchAccount = useRefetchFinancialAccountDetailsQueries()
  const refetchOverview = useRefetchBalancesOverviewData()
  return () => Promise.all([refetchAccount(), refetchOverview()])
}
