/*
 * Wraps three query hooks with a default fetch policy that uses the cache but still sends a
 * request. Options are spread last, so a caller's own `fetchPolicy` replaces the default.
 */
import useListPayoutMethodsQuery from '../settings/useListPayoutMethodsQuery'
import usePayoutSettingsQuery from '../settings/usePayoutSettingsQuery'
import useMoneyManagementRetrieveActionsQuery from './useMoneyManagementRetrieveActionsQuery'

// For the prefetch list of a screen that leads to a payout.

const fetchPolicy = 'cache-and-network'

export function useListPayoutMethodsQueryPrefetch(options: Parameters<typeof useListPayoutMethodsQuery>[0]) {
  return useListPayoutMethodsQuery({ fetchPolicy, ...options })
}

export function useMoneyManagementRetrieveActionsQueryPrefetch(
  options?: Parameters<typeof useMoneyManagementRetrieveActionsQuery>[0],
) {
  return useMoneyManagementRetrieveActionsQuery({ fetchPolicy, ...options })
}

export function usePayoutSettingsQueryPrefetch(options?: Parameters<typeof usePayoutSettingsQuery>[0]) {
  return usePayoutSettingsQuery({ fetchPolicy, ...options })
}
