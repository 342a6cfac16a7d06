import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { type ReactNode, useMemo } from 'react'
import usePayoutsListQuery from '../../activityTypes/usePayoutsListQuery'
import { type PayoutDisplay, toPayoutDisplay } from './PayoutDisplay'

export type PayoutsListResult = {
  /** True only while the first page loads and nothing is cached. */
  isLoading: boolean
  /** Null while loading and after an error. */
  payouts: PayoutDisplay[] | null
  error: Error | null
  refetch: () => Promise<void>
  /** Null after the last page. Resolves at once: `isFetchingMore` tells when the page has loaded. */
  fetchMore: (() => Promise<unknown>) | null
  hasMore: boolean
  isFetchingMore: boolean
  isRefreshing: boolean
}

type Props = { currency?: string; limit?: number; children: (result: PayoutsListResult) => ReactNode }

/** The business's payouts, newest first, in pages of `limit`. */
export function PayoutsListHeadless({ currency, limit = 5, children }: Props) {
  const input = { ...(currency && { currency }), limit }
  const { data, loading, error, refetch, refetching, fetchMore, fetchingMore } = useQueryPaginated(
    usePayoutsListQuery,
    'v1Payouts',
    { variables: { input }, notifyOnNetworkStatusChange: true },
    // The default paginator would change the page size to 20.
    (variables, last) => ({ ...variables, input: { ...input, starting_after: last.id } }),
  )
  // Memoized: a new array would re-render every row.
  const payouts = useMemo(() => data?.map(toPayoutDisplay) ?? [], [data])

  const withoutRows = {
    payouts: null,
    refetch,
    fetchMore: null,
    hasMore: false,
    isFetchingMore: false,
    isRefreshing: false,
  }
  if (loading && !data) return children({ ...withoutRows, isLoading: true, error: null })
  if (error) return children({ ...withoutRows, isLoading: false, error })
  return children({
    isLoading: false,
    payouts,
    error: null,
    refetch,
    fetchMore: fetchMore ?? null,
    hasMore: fetchMore !== undefined,
    isFetchingMore: fetchingMore,
    isRefreshing: refetching,
  })
}
