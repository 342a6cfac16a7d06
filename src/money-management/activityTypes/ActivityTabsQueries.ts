/*
 * Groups the payouts and flows list queries into one registry, so that a single hook can refetch
 * both after something changes them.
 */
import type { QueryRegistry } from '@wisp/data/refetch/QueryRegistry'
import { useRefetchRegistry } from '@wisp/data/refetch/useRefetchRegistry'
import { searchFlowsQuery } from '../flows/useSearchFlowsQuery'
import { payoutsListQuery } from './usePayoutsListQuery'

export const ActivityTabsQueries = {
  refetch: [payoutsListQuery, searchFlowsQuery],
  prefetch: [],
} satisfies QueryRegistry

export const useRefetchActivityTabsQueries = () => useRefetchRegistry(ActivityTabsQueries)
