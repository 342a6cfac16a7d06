/** The result of a paged query, as the data library's hooks return it. */
export type PagedRows<Row> = {
  data?: readonly Row[] | null
  loading: boolean
  /** The error view replaces rows that are already loaded. Omit it to keep showing them. */
  error?: unknown
  refetch: () => unknown
  refetching: boolean
  /** Undefined after the last page. Resolves to the error if the page failed. */
  fetchMore?: () => unknown
  fetchingMore: boolean
  /** For a list whose `fetchMore` does not resolve to the error. */
  hasNextPageFailed?: boolean
}

export type ListState = 'loading' | 'failed' | 'empty' | 'rows'

/** Which state the list should show; undefined when its query has not started. */
export function getListState(list: Omit<PagedRows<unknown>, 'refetch'>): ListState | undefined {
  const { data, error, loading, refetching } = list
  const isBusy = loading || refetching
  if (error && !isBusy) return 'failed'
  if (data?.length) return 'rows'
  if (data && !error) return 'empty'
  return isBusy ? 'loading' : undefined
}
