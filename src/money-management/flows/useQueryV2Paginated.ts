import { type PagedOptions, type QueryHook, type RowOf, usePages } from '@wisp/data/paginated/usePages'

type Variables = Record<string, unknown>

type Paging<Options, Data, Key extends keyof Data> = {
  hook: QueryHook<Options, Data>
  key: Key
  options: Options
  /** The variables of the next page. `data` has the latest page's tokens. */
  paginator: (variables: Variables | undefined, last: RowOf<Data, Key>, data: Data | undefined) => Variables
  hasMorePredicate: (data: Data | undefined) => boolean
}

/** Pagination by the gateway's page tokens. `data[key].data` holds the rows of every page so far, each once. */
export function useQueryV2Paginated<Options extends PagedOptions, Data, Key extends keyof Data & string>({
  hook: useQueryHook,
  key,
  options,
  paginator,
  hasMorePredicate,
}: Paging<Options, Data, Key>) {
  const query = useQueryHook(options)
  const { data } = query
  const { loading, error, fetchMore, refetch, fetchingMore, refetching } = usePages(query, key, options, {
    getVariables: (last) => paginator(options.variables as Variables | undefined, last, data),
    // Only a request in flight is a repeat: a page without new rows still brings a new token.
    isRepeated: () => true,
    isRemembered: false,
  })
  return {
    data,
    loading,
    error,
    fetchMore: hasMorePredicate(data) ? fetchMore : undefined,
    refetch,
    fetchingMore,
    refetching,
  }
}
