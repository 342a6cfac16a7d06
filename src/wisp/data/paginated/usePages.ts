import { useCallback, useEffect, useRef, useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { OperationOutcome, QueryResult, UpdateQuery } from '../classic/operationTypes'
import { type Item, joinPages, lastIdOf, renewFirstPage } from './joinPages'

type Variables = Record<string, unknown>

export type PagedOptions = { skip?: boolean; variables?: unknown }

type PagedQuery<Data> = Pick<QueryResult<Data, unknown>, 'data' | 'loading' | 'error' | 'variables'> & {
  refetch: () => Promise<unknown>
  fetchMore: (options: {
    variables?: never
    updateQuery?: UpdateQuery<Data>
  }) => Promise<OperationOutcome<Data>>
}

/** An operation's own hook. */
export type QueryHook<Options, Data> = (options: Options) => PagedQuery<Data>

export type PageOf<Data, Key extends keyof Data> = NonNullable<Data[Key]>
export type RowOf<Data, Key extends keyof Data> =
  PageOf<Data, Key> extends { data?: readonly (infer Row)[] | null } ? Row : never

type PageRequest = { listKey: string; lastId: string; length: number }

type NextPage = {
  getVariables: (last: never, length: number) => Variables
  /** Whether the page was asked for already, as far as `asked` is remembered. */
  isRepeated: (asked: PageRequest, now: PageRequest) => boolean
  /** Whether a page that came without anything new is remembered, and not asked for again. */
  isRemembered: boolean
}

/** What both ways of paging share: one list that grows in the cache, and what happens to it at the moment. */
export function usePages<Data, Key extends keyof Data & string>(
  query: PagedQuery<Data>,
  key: Key,
  { skip = false, variables = null }: PagedOptions,
  next: NextPage,
) {
  const page = query.data?.[key] as PageOf<Data, Key> | null | undefined
  const rows = (page as { data?: RowOf<Data, Key>[] | null } | null | undefined)?.data ?? undefined
  // Another account or mode makes another list too: it stands in the variables as sent.
  const listKey = JSON.stringify({ skip, variables, sent: query.variables })
  const [running, setRunning] = useState<{ kind: 'next' | 'again'; listKey: string }>()
  const isRunning = (kind: 'next' | 'again') => running?.kind === kind && running.listKey === listKey
  const asked = useRef<PageRequest | undefined>(undefined)
  const length = rows?.length
  // A change elsewhere may load the list anew, which leaves it with its first page.
  useEffect(
    () => () => {
      asked.current = undefined
    },
    [listKey, length],
  )
  const latest = useLatest({ query, rows, listKey, skip, next })

  /** Resolves with the page's error, if it did not come. */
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
        updateQuery: (previous, { fetchMoreResult }) => {
          const isSameList =
            latest.current.listKey === request.listKey && lastIdOf(previous as Variables, key) === last.id
          // By now the list may be another filter's or account's, or have been loaded anew.
          if (!isSameList) return previous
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
    // A failure shows in the query's error.
    await latest.current.query.refetch().catch(() => {})
    setRunning((current) => (current === mark ? undefined : current))
  }, [latest])

  /** Quietly: the rows stay until the new ones are there, also if those never come. */
  const renew = useCallback(async () => {
    const { query: now, rows: held, listKey: asked, skip: isOff } = latest.current
    if (isOff || now.loading || now.error || !held) return
    const request = now.fetchMore({
      updateQuery: (previous, { fetchMoreResult }) => {
        // By now a change may have loaded the list anew, later than this answer was made.
        const isSameList = latest.current.listKey === asked && latest.current.rows === held
        return isSameList
          ? (renewFirstPage(previous as Variables, fetchMoreResult as Variables, key) as Data)
          : previous
      },
    })
    await request.catch(() => {})
  }, [key, latest])

  const refetching = isRunning('again')
  return {
    page,
    data: rows,
    loading: query.loading,
    error: query.error,
    fetchMore,
    refetch,
    renew,
    refetching,
    fetchingMore: isRunning('next'),
    emptyState: rows?.length === 0 && !query.error,
    initialLoading: !rows && query.loading && !refetching,
  }
}
