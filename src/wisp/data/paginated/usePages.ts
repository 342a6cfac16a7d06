import { useCallback, useEffect, useRef, useState } from 'react'
import { isEqualByValue } from '@/utils/isEqualByValue'
import { useLatest } from '@/utils/useLatest'
import type { LaterPage, OperationOutcome, QueryResult, UpdateQuery } from '../classic/operationTypes'
import { type Item, joinPages, lastIdOf, renewFirstPage, renewLaterPage, rowsOf } from './joinPages'

type Variables = Record<string, unknown>

export type PagedOptions = { skip?: boolean; variables?: unknown }

type PagedQuery<Data> = Pick<QueryResult<Data, unknown>, 'data' | 'loading' | 'error' | 'variables'> & {
  refetch: () => Promise<unknown>
  fetchMore: (options: {
    variables?: never
    updateQuery?: UpdateQuery<Data>
  }) => Promise<OperationOutcome<Data>>
}

/** The query hook of one operation. */
export type QueryHook<Options, Data> = (options: Options) => PagedQuery<Data>

export type PageOf<Data, Key extends keyof Data> = NonNullable<Data[Key]>
export type RowOf<Data, Key extends keyof Data> =
  PageOf<Data, Key> extends { data?: readonly (infer Row)[] | null } ? Row : never

/**
 * Makes a renewal replace only the rows of the page that it has read, so that the list stays as long as the user has
 * scrolled it. Without `getNext`, the later pages are never renewed.
 */
export const keepPages = <Options extends PagedOptions>(
  options: Options,
  key: string,
  getNext?: (last: never, fresh: never) => Variables,
): Options => ({
  ...options,
  mergeRenewed: (list: Variables, fresh: Variables, page?: LaterPage, isLoadingMore = false) => {
    const data = page
      ? renewLaterPage(list, fresh, key, page.after, isLoadingMore)
      : renewFirstPage(list, fresh, key, isLoadingMore)
    const rows = rowsOf(data, key)
    const indexOf = (id: string | undefined) => rows.findIndex((row) => row.id === id)
    const last = rows[Math.max(indexOf(lastIdOf(fresh, key)), indexOf(page?.after))]
    if (!getNext || !last || last === rows.at(-1)) return { data }
    const variables = getNext(last as never, fresh as never)
    // Otherwise the server would repeat the page for ever.
    return isEqualByValue(variables, page?.variables)
      ? { data }
      : { data, next: { variables, after: last.id } }
  },
})

type PageRequest = { listKey: string; lastId: string; length: number }

type NextPage = {
  getVariables: (last: never, length: number) => Variables
  /** Whether `now` repeats the remembered request `asked`, and should not be sent. */
  isRepeated: (asked: PageRequest, now: PageRequest) => boolean
  /** Whether a request that returned no new rows is remembered, so that it is not sent again. */
  isRemembered: boolean
}

/** The shared core of cursor and offset pagination: one list that grows in the cache, and its loading state. */
export function usePages<Data, Key extends keyof Data & string>(
  query: PagedQuery<Data>,
  key: Key,
  { skip = false, variables = null }: PagedOptions,
  next: NextPage,
) {
  const page = query.data?.[key] as PageOf<Data, Key> | null | undefined
  const rows = (page as { data?: RowOf<Data, Key>[] | null } | null | undefined)?.data ?? undefined
  // The sent variables include the account and mode, so switching either also counts as a different list.
  const listKey = JSON.stringify({ skip, variables, sent: query.variables })
  const [running, setRunning] = useState<{ kind: 'next' | 'again'; listKey: string }>()
  const isRunning = (kind: 'next' | 'again') => running?.kind === kind && running.listKey === listKey
  const asked = useRef<PageRequest | undefined>(undefined)
  const length = rows?.length
  // Forget the last request when the list changes: a refetch from elsewhere resets it to its first page.
  useEffect(
    () => () => {
      asked.current = undefined
    },
    [listKey, length],
  )
  const latest = useLatest({ query, rows, listKey, skip, next })

  /** Loads the next page. Resolves with the error if the request fails. */
  const fetchMore = useCallback(async (): Promise<unknown> => {
    const { query: now, rows: held, next: rule, ...at } = latest.current
    const last = held?.at(-1) as Item | undefined
    if (at.skip || now.loading || !held || !last) return undefined
    const request = { listKey: at.listKey, lastId: last.id, length: held.length }
    if (asked.current && rule.isRepeated(asked.current, request)) return undefined
    asked.current = request
    const mark = { kind: 'next' as const, listKey: at.listKey }
    setRunning(mark)
    const forget = () => {
      if (asked.current === request) asked.current = undefined
    }
    let isWithoutNews = false
    return now
      .fetchMore({
        variables: rule.getVariables(last as never, held.length) as never,
        updateQuery: (cached, { fetchMoreResult }) => {
          // With the error policy "all", a failed refetch leaves null in the cache while the rows are still shown.
          const previous = cached?.[key] ? cached : latest.current.query.data
          const end = lastIdOf(previous as Variables, key)
          // If a renewal has moved the list's end in the meantime, the page holds it.
          const isContinued =
            end === last.id || rowsOf(fetchMoreResult as Variables, key).some(({ id }) => id === end)
          // The filter or account may have changed, or the list may have been refetched.
          if (latest.current.listKey !== request.listKey || !isContinued) return cached
          const joined = joinPages(previous as Variables, fetchMoreResult as Variables, key)
          isWithoutNews = lastIdOf(joined, key) === last.id
          return joined as Data
        },
      })
      .then(
        ({ error }) => {
          if (error || !isWithoutNews || !rule.isRemembered) forget()
          return error
        },
        (error: unknown) => {
          forget()
          return error
        },
      )
      .finally(() => setRunning((current) => (current === mark ? undefined : current)))
  }, [key, latest])

  const refetch = useCallback(async () => {
    asked.current = undefined
    const mark = { kind: 'again' as const, listKey: latest.current.listKey }
    setRunning(mark)
    // A failure is exposed through the query's `error`.
    await latest.current.query.refetch().catch(() => {})
    setRunning((current) => (current === mark ? undefined : current))
  }, [latest])

  const refetching = isRunning('again')
  return {
    page,
    data: rows,
    loading: query.loading,
    error: query.error,
    fetchMore,
    refetch,
    refetching,
    fetchingMore: isRunning('next'),
    emptyState: rows?.length === 0 && !query.error,
    initialLoading: !rows && query.loading && !refetching,
  }
}
