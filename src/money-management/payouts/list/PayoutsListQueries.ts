/*
 * Gives two ways to refresh payout lists: the list of payouts is refetched by its query document,
 * the future payouts by invalidating their top-level field.
 */
import { useUNSTABLE_InvalidateTopLevelFields } from '@wisp/data'
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { useCallback } from 'react'
import { payoutsListQuery } from '../../activityTypes/usePayoutsListQuery'

export const PayoutsListQueries = { refetch: [payoutsListQuery], prefetch: [] } satisfies QueryRegistry

/**
 * Named by field rather than by document, so it concerns the full list query and the dates-only
 * one alike.
 */
export const FuturePayoutsListQueries = {
  topLevelFields: ['v1MoneyManagementFuturePayouts'],
} satisfies QueryRegistry

export const useRefetchPayoutsListQueries = () => useRefetchRegistry(PayoutsListQueries)

export function useRefetchFuturePayoutsListQueries(): () => Promise<void> {
  const invalidate = useUNSTABLE_InvalidateTopLevelFields()
  return useCallback(() => invalidate(FuturePayoutsListQueries.topLevelFields), [invalidate])
}
