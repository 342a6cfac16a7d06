/*
 * Groups the queries behind the account summary so that a screen can refetch them together or
 * prefetch the balances. Only the balance summary is prefetched; the v2 accounts and the charge
 * card are refetched but not prefetched.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { v2BalanceBreakdownQuery } from '../accounts/useV2BalanceBreakdownQuery'
import { managedChargeCardSummaryQuery } from './useManagedChargeCardSummaryQuery'
import useMoneyManagementAccountsSummaryQuery, {
  moneyManagementAccountsSummaryQuery,
} from './useMoneyManagementAccountsSummaryQuery'

/**
 * The options are spread last, so a caller's own `skip` overrides the default of false.
 */
const useMoneyManagementAccountsSummaryQueryPrefetch = (
  options: V1QueryOptions<typeof moneyManagementAccountsSummaryQuery> = {},
) => useMoneyManagementAccountsSummaryQuery({ skip: false, ...options })

export const AccountSummarySectionQueries = {
  refetch: [moneyManagementAccountsSummaryQuery, v2BalanceBreakdownQuery, managedChargeCardSummaryQuery],
  prefetch: [useMoneyManagementAccountsSummaryQueryPrefetch],
} satisfies QueryRegistry

export const useRefetchAccountSummarySectionQueries = () => useRefetchRegistry(AccountSummarySectionQueries)
