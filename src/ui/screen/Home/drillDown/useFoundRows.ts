import { useEffect, useState } from 'react'
import type { PagedRows } from '@/ui/kit/list/getListFace'

type Pages<Row> = Omit<PagedRows<Row>, 'data' | 'fetchMore'> & {
  data?: Row[]
  fetchMore?: () => Promise<unknown>
}

/** Those rows of a paged list that are looked for. A page without any leads on to the next one. */
export function useFoundRows<Row>(list: Pages<Row>, isWanted: (row: Row) => boolean) {
  const { data: rows, fetchMore, refetch } = list
  const found = rows?.filter(isWanted)
  const count = found?.length ?? 0
  /** How many there were when more were asked for. */
  const [before, setBefore] = useState(0)
  /** The last page that was asked for. If these rows are still all there is, it did not come. */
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
    // Rows that were found stay, as in any list whose next page fails.
    error: list.error ?? (isOver && count === 0 ? asked.error : undefined),
    fetchingMore: list.fetchingMore || isSearching,
    fetchMore: fetchMore && (() => searchFrom(count)),
    refetch: () => {
      searchFrom(0)
      return refetch()
    },
  }
}
