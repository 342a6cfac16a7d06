import type { PollTabuloPaginatedV2Query } from './queries/usePollTabuloPaginatedV2Query.generated'

/** `rows` comes from the server unchecked: it should be one list of cells per row, in the order of `columns`. */
export type ReportTable = { columns?: readonly { name: string }[] | null; rows: unknown }

export type ReportingQuery = {
  id: string
  object: 'query'
  sql: string
  status: 'completed'
  row_count: number
  result?: ReportTable | null
  created: number
  via: string
}

export type CompletedQueryState = { status: 'completed'; completedAt: number; value: ReportingQuery }
export type QueryState = CompletedQueryState | { status: 'pending' | 'failed' }

export const completedState = (completedAt: number, value: ReportingQuery): CompletedQueryState => ({
  status: 'completed',
  completedAt,
  value,
})

type ResultsPage = NonNullable<PollTabuloPaginatedV2Query['v1TabuloQueriesReportingQueryResults']>

/** Extractors read a whole query, of which a results page has only the table and the count. */
export function convertDataToCompletedTabuloQueryState({
  data,
  columns,
  total,
}: ResultsPage): CompletedQueryState {
  const now = Date.now()
  return completedState(now, {
    id: 'fake',
    object: 'query',
    sql: 'fake',
    status: 'completed',
    row_count: total,
    result: { rows: data.map(({ row }) => row), columns },
    created: now,
    via: 'fake',
  })
}
