import { useEffect, useState } from 'react'
import type { PagedRows } from '@/ui/kit/list/getListFace'

type Pages<Row> = Omit<PagedRows<Row>, 'data' | 'fetchMore'> & {
  data?: Row[]
  fetchMore?: () => Promise<unknown>
}

/** Filters a paginated list on the client. If a page has no matching row, the next page is fetched. */
export function useFoundRows<Row>(list: Pages<Row>, isWanted: (row: Row) => boolean) {
  const { data: rows, fetchMore, refetch } = list
  const found = rows?.filter(isWanted)
  const count = found?.length ?? 0
  /** The number of matches when more were last requested. */
  const [before, setBefore] = useState(0)
  /** The rows before the last page request, and its error. If the rows are unchanged, that request added nothing. */
  const [asked, setAsked] = useState<{ behind?: Row[]; error?: unknown }>({})
  const isBusy = list.loading || list.refetching || list.fetchingMore
  const isOver = asked.behind === rows
  const isSearching =
    rows !== undefined && fetchMore !== undefined && count <= before && !isOver && !list.error

  useEffect(() => {
    if (isSearching && !isBusy) void fetchMore?.().then((error) => setAsked({ behind: rows, error }))
  }, [isSearching, isBusy, rows, fetchMore])

  const searchFrom = (start: number) => {
    setBefore(start)
    setAsked({})
  }
  return {
    ...list,
    data: isSearching && count === 0 ? undefined : found,
    loading: list.loading || isSearching,
    // If the next page fails, rows already found stay visible, as in any other list.
    error: list.error ?? (isOver && count === 0 ? asked.error : undefined),
    fetchingMore: list.fetchingMore || isSearching,
    fetchMore: fetchMore && (() => searchFrom(count)),
    refetch: () => {
      searchFrom(0)
      return refetch()
    },
  }
}
