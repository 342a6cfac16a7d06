import { useRefetchQueries, useUNSTABLE_InvalidateTopLevelFields } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useCallback } from 'react'
import { payoutsListQuery } from '../../activityTypes/usePayoutsListQuery'

export const PayoutsListQueries = { refetch: [payoutsListQuery], prefetch: [] } satisfies QueryRegistry

export const FuturePayoutsListQueries = {
  topLevelFields: ['v1MoneyManagementFuturePayouts'],
} satisfies QueryRegistry

export function useRefetchPayoutsListQueries(): () => Promise<void> {
  const refetchQueries = useRefetchQueries()
  // Stable identity: screens use it as an effect dependency.
  return useCallback(() => refetchQueries(PayoutsListQueries.refetch), [refetchQueries])
}

export function useRefetchFuturePayoutsListQueries(): () => Promise<void> {
  const invalidate = useUNSTABLE_InvalidateTopLevelFields()
  return useCallback(() => invalidate(FuturePayoutsListQueries.topLevelFields), [invalidate])
}
