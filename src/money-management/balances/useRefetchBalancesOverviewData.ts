import { useRefetchQueries, useUNSTABLE_InvalidateTopLevelFields } from '@wisp/data'
import { useCallback } from 'react'
import { ActivityTabsQueries } from '@/money-management/activityTypes/ActivityTabsQueries'
import { activityTypesFlowsComposableFragmentQuery } from '@/money-management/activityTypes/useActivityTypesFlowsComposableFragment'
import { activityTypesPayoutsListComposableFragmentQuery } from '@/money-management/activityTypes/useActivityTypesPayoutsListComposableFragment'
import { AccountSummarySectionQueries } from '@/money-management/balances/AccountSummarySectionQueries'
import { TotalBalanceQueries } from '@/money-management/balances/TotalBalanceQueries'
import { incomingPaymentsSummaryQuery } from '@/money-management/balances/useIncomingPaymentsSummaryQuery'
import { FlowsListQueries } from '@/money-management/flows/FlowsListQueries'
import { retrieveAvailableBalancesForCurrencyConversionQuery } from '@/money-management/currencyConversion/availability/useRetrieveAvailableBalancesForCurrencyConversionQuery'
import { balanceQuery } from '@/money-management/payouts/create/useBalanceQuery'
import {
  FuturePayoutsListQueries,
  PayoutsListQueries,
} from '@/money-management/payouts/list/PayoutsListQueries'
import { v1ReportingExecuteDataStoryQuery } from '@/money-management/reporting/queries/useV1ReportingExecuteDataStoryQuery'
import { restartPagedStories } from '@/money-management/reporting/useDataStoryPaginated'

/**
 * One list, so that a document that is in several registries is requested once. A function, because the provider of
 * refunds calls the hook below at every start, which must not load the balances.
 */
const getDocuments = () => [
  ...TotalBalanceQueries.refetch,
  ...AccountSummarySectionQueries.refetch,
  ...ActivityTabsQueries.refetch,
  ...PayoutsListQueries.refetch,
  ...FlowsListQueries.refetch,
  // A first payout or a first flow adds a tab.
  activityTypesFlowsComposableFragmentQuery,
  activityTypesPayoutsListComposableFragmentQuery,
  incomingPaymentsSummaryQuery,
  // These decide whether a payout and a conversion are offered. Otherwise they are not read again while the tab is open.
  balanceQuery,
  retrieveAvailableBalancesForCurrencyConversionQuery,
  v1ReportingExecuteDataStoryQuery,
]

/** Call the result after money has moved. It resolves when every refetch has settled, and never rejects. */
export function useRefetchBalancesOverviewData(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  const invalidateTopLevelFields = useUNSTABLE_InvalidateTopLevelFields()
  // Stable identity: callers may use it as an effect dependency.
  return useCallback(async () => {
    restartPagedStories()
    await Promise.allSettled([
      refetchQueries(getDocuments()),
      invalidateTopLevelFields(FuturePayoutsListQueries.topLevelFields),
    ])
  }, [refetchQueries, invalidateTopLevelFields])
}
