/*
 * Grows one list by item offset. The query runs with options that keep later pages through a
 * renewal, and the result feeds the shared paging core. `fetchMore` is withheld once the loaded
 * rows reach the server's count.
 */
import { offsetPaginator, pageSize } from './paginators'
import { type PagedOptions, type QueryHook, keepPages, usePages } from './usePages'

type Variables = Record<string, unknown>

/** Offset pagination: the next page starts at the number of items already loaded. */
export function useQueryOffsetPaginated<Options extends PagedOptions, Data, Key extends keyof Data & string>(
  useQueryHook: QueryHook<Options, Data>,
  dataKey: Key,
  options: Options,
  paginator: (variables: Variables | undefined, offset: number, count: number) => Variables = offsetPaginator,
) {
  const variables = options.variables as Variables | undefined
  const { page, fetchMore, ...list } = usePages(useQueryHook(keepPages(options, dataKey)), dataKey, options, {
    // With 40 rows loaded and no `input.count`, the next request has offset 40 and count 20.
    getVariables: (_last, length) => paginator(variables, length, pageSize(variables)),
    // A remembered request blocks another until it settles, so two quick calls load one page.
    isRepeated: () => true,
    isRemembered: false,
  })
  // Without a count from the server this is 0, so `fetchMore` is undefined.
  const count = (page as { count?: number | null } | null | undefined)?.count ?? 0
  const hasMore = (list.data?.length ?? 0) < count
  return { ...list, response: page ?? undefined, fetchMore: hasMore ? fetchMore : undefined }
}
