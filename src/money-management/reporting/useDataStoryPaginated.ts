import { useV1Context } from '@wisp/data/v1/V1Context'
import { useEffect, useMemo, useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { Cursor, StoryOptions, StoryResult } from './useSynchronousDataStory'

export type PageParams = { searchAfter?: Cursor; paginationDirection?: string }
export type StoryHook<Input, Row> = (input: Input, options?: StoryOptions) => StoryResult<Row, Input>

/** "page" shows the one page at the caller's cursor; "append" grows one list with `fetchMore`. */
export type PaginationMode = 'page' | 'append'

type Options<Input, StoryRow, Row> = {
  useDataStory: StoryHook<Input, StoryRow>
  baseParams: Input
  querySettings: StoryOptions
  paginationMode: PaginationMode
  searchAfterProp?: Cursor
  paginationDirectionProp?: string
  /** A new key starts over. */
  queryKey: string
  transform: (page: StoryRow[]) => Row[]
}

/** What the page that the story asks for does to the rows. */
type Place<Row> =
  | { kind: 'first' }
  | { kind: 'further'; cursor: Cursor; earlier: Row[] }
  /** The first page, loading again: what was shown stays until it has arrived, also if it fails. */
  | { kind: 'restart'; shown: Row[]; next: Cursor | null }

type Position<Row> = {
  listKey: string
  place: Place<Row>
  /** The end was reached while the first page was being refetched. A list reports its end only once. */
  wantsMore?: boolean
  /** A refetch in flight, during which the story does not report `loading`. */
  request?: Promise<unknown>
}

const restarts = new Set<() => void>()

/** Refreshes every list that is past its first page. Refetching the story's document reaches only its latest page. */
export function restartPagedStories(): void {
  for (const restart of restarts) restart()
}

/**
 * Pages through a data story with its cursors. The story only ever holds the latest page and the earlier ones are
 * copies, so a response to an older query, account or mode has nowhere to land.
 */
export function useDataStoryPaginated<Input extends PageParams, StoryRow, Row>(
  options: Options<Input, StoryRow, Row>,
) {
  // The compiler cannot follow a hook that is passed as a value.
  'use no memo'
  const { useDataStory, baseParams, querySettings, paginationMode, transform } = options
  const { accountId, liveMode } = useV1Context()
  const listKey = JSON.stringify([options.queryKey, paginationMode, accountId, liveMode, querySettings.skip])
  const start: Position<Row> = { listKey, place: { kind: 'first' } }
  const [stored, setPosition] = useState(start)
  const position = stored.listKey === listKey ? stored : start
  const { place, request, wantsMore } = position
  const cursor = place.kind === 'further' ? place.cursor : undefined

  const paging =
    paginationMode === 'append'
      ? { searchAfter: cursor }
      : { searchAfter: options.searchAfterProp, paginationDirection: options.paginationDirectionProp }
  const story = useDataStory({ ...baseParams, ...paging }, querySettings)
  const { result, loading, error } = story

  // A new array would re-render the whole list.
  const rows = useMemo(() => {
    if (place.kind === 'restart') return place.shown
    const page = transform(result ?? [])
    return place.kind === 'further' ? [...place.earlier, ...page] : page
  }, [place, result, transform])
  const isBusy = loading || request !== undefined
  // A further page that is loading or has failed is still the next one.
  const afterPage = cursor && (error || !result) ? cursor : story.resultsMetadata.nextSearchAfter
  const nextSearchAfter = place.kind === 'restart' ? place.next : afterPage
  const nextPage: Position<Row> | null = nextSearchAfter && {
    listKey,
    place: { kind: 'further', cursor: nextSearchAfter, earlier: rows },
  }

  if (position !== stored) setPosition(position)
  else if (place.kind === 'restart' && !loading && !error) setPosition({ ...position, place: start.place })
  else if (wantsMore && !isBusy) setPosition(nextPage ?? { ...position, wantsMore: false })

  async function refetchPage() {
    // A failure is exposed through the story's `error`.
    const refetching = story.refetch().catch(() => {})
    setPosition({ ...position, request: refetching })
    await refetching
    setPosition((current) => (current.request === refetching ? { ...current, request: undefined } : current))
  }

  function fetchMore(): void {
    if (paginationMode !== 'append' || !nextPage) return
    if (isBusy) {
      if (place.kind === 'first') setPosition({ ...position, wantsMore: true })
    } else if (nextSearchAfter === cursor) void refetchPage()
    else setPosition(nextPage)
  }

  function refetch(): void {
    if (!cursor) return void refetchPage()
    // A page that failed can still show its cached rows, which must not be appended a second time.
    const next = result ? story.resultsMetadata.nextSearchAfter : cursor
    setPosition({ listKey, place: { kind: 'restart', shown: rows, next } })
  }

  const latest = useLatest({ cursor, refetch })
  useEffect(() => {
    const restart = () => latest.current.cursor && latest.current.refetch()
    restarts.add(restart)
    return () => void restarts.delete(restart)
  }, [latest])

  return {
    rows,
    error: error ?? undefined,
    isFirstLoad: place.kind === 'first' && loading && !result,
    isFetchingMore: cursor !== undefined && isBusy,
    hasNextPageFailed: cursor !== undefined && !isBusy && Boolean(error),
    isRefreshing: !cursor && (request !== undefined || (place.kind === 'restart' && loading)),
    nextSearchAfter,
    previousSearchAfter: story.resultsMetadata.previousSearchAfter,
    fetchMore,
    refetch,
  }
}
