/*
 * Grows one list by cursor, taking the next request's variables from the last loaded row. The same
 * `getVariables` serves both scrolling and the renewal of later pages, so both ask for a page in
 * the same way.
 */
import { startingAfterPaginator } from './paginators'
import { type PagedOptions, type QueryHook, type RowOf, keepPages, usePages } from './usePages'

type Variables = Record<string, unknown>

/** Cursor pagination, after the last item: `useQueryPaginated(usePayoutsListQuery, 'v1Payouts', options)`. */
export function useQueryPaginated<Options extends PagedOptions, Data, Key extends keyof Data & string>(
  useQueryHook: QueryHook<Options, Data>,
  dataKey: Key,
  options: Options,
  paginator: (
    variables: Variables | undefined,
    last: RowOf<Data, Key>,
  ) => Variables = startingAfterPaginator as never,
) {
  const getVariables = (last: RowOf<Data, Key>) => paginator(options.variables as Variables | undefined, last)
  const query = useQueryHook(keepPages(options, dataKey, getVariables))
  const { page, fetchMore, ...list } = usePages(query, dataKey, options, {
    getVariables,
    // If 20 rows ending in the same id brought nothing new, asking again at 20 is a repeat. A
    // longer list with that ending may ask again.
    isRepeated: (asked, now) => asked.lastId === now.lastId && now.length <= asked.length,
    isRemembered: true,
  })
  const { hasMore, count } = (page ?? {}) as { hasMore?: boolean | null; count?: number | null }
  return { ...list, fetchMore: hasMore ? fetchMore : undefined, count: count ?? undefined }
}
