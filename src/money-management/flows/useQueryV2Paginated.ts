import {
  keepPages,
  type PagedOptions,
  type QueryHook,
  type RowOf,
  usePages,
} from '@wisp/data/paginated/usePages'
import { useState } from 'react'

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
  const getVariables = (last: RowOf<Data, Key>, latest: Data | undefined) =>
    paginator(options.variables as Variables | undefined, last, latest)
  const query = useQueryHook(keepPages(options, key, getVariables))
  const data = useLastRows(query.data, key, JSON.stringify([options.skip, query.variables]))
  const { loading, error, fetchMore, refetch, fetchingMore, refetching } = usePages(
    { ...query, data },
    key,
    options,
    {
      getVariables: (last) => getVariables(last, data),
      // Only a request in flight is a repeat: a page without new rows still brings a new token.
      isRepeated: () => true,
      isRemembered: false,
    },
  )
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

/** With the error policy "all", a failed refetch replaces the query's data. This keeps the rows of the same list. */
function useLastRows<Data>(data: Data | undefined, key: keyof Data, listKey: string): Data | undefined {
  const [last, setLast] = useState<{ listKey: string; data: Data }>()
  if (!data?.[key]) return last?.listKey === listKey ? last.data : data
  if (last?.data !== data || last.listKey !== listKey) setLast({ listKey, data })
  return data
}
