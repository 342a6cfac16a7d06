/** What a paged query tells of its list, as the data library's hooks return it. */
export type PagedRows<Row> = {
  data?: readonly Row[] | null
  loading: boolean
  /** Takes the place of rows that are held already. A list that would rather keep them leaves it out. */
  error?: unknown
  refetch: () => unknown
  refetching: boolean
  /** Absent after the last page. */
  fetchMore?: () => unknown
  fetchingMore: boolean
}

export type ListFace = 'loading' | 'failed' | 'empty' | 'rows'

/** Undefined for a list that nobody has asked for yet. */
export function getListFace(list: Omit<PagedRows<unknown>, 'refetch'>): ListFace | undefined {
  const { data, error, loading, refetching } = list
  const isBusy = loading || refetching
  if (error && !isBusy) return 'failed'
  if (data?.length) return 'rows'
  if (data && !error) return 'empty'
  return isBusy ? 'loading' : undefined
}
