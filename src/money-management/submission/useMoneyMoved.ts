import { useCallback } from 'react'
import { announceChange } from '@wisp/data/client/links/changes'
import { useRefetchBalancesOverviewData } from '../balances/useRefetchBalancesOverviewData'

/**
 * Call the result when money has moved, or may have: an unclear outcome counts like a success. The screen in view and
 * the balances refetch immediately, all other screens when the user returns to them.
 */
export function useMoneyMoved(): () => void {
  const refetchBalances = useRefetchBalancesOverviewData()
  // Stable identity: callers may use it as an effect dependency.
  return useCallback(() => {
    announceChange()
    void refetchBalances()
  }, [refetchBalances])
}
