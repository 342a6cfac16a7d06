import { useEffect, useState } from 'react'
import type { PagedRows } from '@/ui/kit/list/getListState'

type Pages<Row> = Omit<PagedRows<Row>, 'data' | 'fetchMore'> & {
  data?: Row[]
  fetchMore?: () => Promise<unknown>
}

type Search<Row> = {
  /** The number of matches when the user asked for more. */
  from: number
  /** The last page request and the rows before it. If these are still the rows, it added none. */
  last?: { rows: Row[]; error: unknown }
}

/** Filters a paginated list on the client. Loads page after page until one has a matching row. */
export function useFoundRows<Row>(list: Pages<Row>, isWanted: (row: Row) => boolean) {
  const { data: rows, fetchMore, refetch } = list
  const found = rows?.filter(isWanted)
  const count = found?.length ?? 0
  const [{ from, last }, search] = useState<Search<Row>>({ from: 0 })
  const ended = last?.rows === rows ? last : undefined
  const isSearching = rows !== undefined && fetchMore !== undefined && !list.error && !ended && count <= from
  const isBusy = list.loading || list.refetching || list.fetchingMore

  useEffect(() => {
    if (!isSearching || isBusy) return
    void fetchMore().then((error) => search((now) => ({ ...now, last: { rows, error } })))
  }, [isSearching, isBusy, rows, fetchMore])
  return {
    ...list,
    data: isSearching && count === 0 ? undefined : found,
    loading: list.loading || isSearching,
    // If a later page fails, the rows already found stay visible, as in any other list.
    error: list.error ?? (count === 0 ? ended?.error : undefined),
    fetchingMore: list.fetchingMore || isSearching,
    hasNextPageFailed: ended?.error !== undefined,
    fetchMore: fetchMore && (() => search({ from: count })),
    refetch: () => {
      search({ from: 0 })
      // Retrying a search goes on from the page that failed: there may be dozens before it.
      return ended?.error !== undefined && count === 0 ? undefined : refetch()
    },
  }
}
