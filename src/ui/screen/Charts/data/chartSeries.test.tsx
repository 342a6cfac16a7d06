/*
 * Tests the hooks that load a chart and its comparison, from the request that is sent to the
 * figures a screen receives. `load` mounts them with a fake server and a session in Madrid, whose
 * account currency is the euro. `metric` and `story` build the answers of the two kinds of source:
 * endpoints with ready points, and data stories with a table of rows. Later answers are swapped in
 * with `data.serve`, which affects only requests made after it.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { DateRange } from '@/charts/time/chartTime'
import { on } from '@/charts/time/testDates'
import { AppLogger } from '@/observability/AppLogger'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import { SessionDataContext } from '@/session/records/sessionContexts'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createTestData, loseConnection, type TestAnswers } from '@wisp/data/testing'
import { useChartSeries } from './useChartSeries'
import { useRefetchCharts } from './useRefetchCharts'

/**
 * Holds only the account fields these tests rely on, hence the cast.
 */
const session = {
  account: { token: 'acct_1', timezone: 'Europe/Madrid', default_currency: 'eur' },
} as unknown as SessionInfo

/**
 * The range ends at noon on the Sunday on which Madrid's clocks go forward. It thus covers both a
 * day of 23 hours and a last day that is not over.
 */
const range = { start: on('2026-03-28 00:00'), end: on('2026-03-29 12:00') }
/**
 * Seconds as strings, the form in which the recorded requests carry them.
 */
const rangeSeconds = [range.start, range.end].map((date) => String(Number(date) / 1000))

/**
 * Mounts the hooks for one chart type; `answers` maps a method and path to what the server
 * returns. Without `hasComparison` only the main range is requested.
 */
function load(chartType: ChartTypeId, answers: TestAnswers, hasComparison = false) {
  const data = createTestData(answers)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <SessionDataContext value={{ sessionInfo: session }}>
        <CurrentSessionProvider session={session}>{children}</CurrentSessionProvider>
      </SessionDataContext>
    </data.Provider>
  )
  const asked = {
    chartType,
    primaryDates: range,
    comparisonDates: hasComparison ? { start: on('2026-03-26 00:00'), end: on('2026-03-27 12:00') } : null,
    unit: 'day',
    period: 'one_week',
  } as const
  // Both hooks run in one component, so `refetchAll` acts on the same mounted charts. Props given
  // to `rerender` override those in `asked`.
  const { result, rerender } = renderHook(
    (changes: { comparisonDates?: DateRange }) => ({
      ...useChartSeries({ ...asked, ...changes }),
      refetchAll: useRefetchCharts(),
    }),
    { wrapper, initialProps: {} },
  )
  return { data, result, rerender }
}

/**
 * The total of 999 matches no sum of the values used here, and the currency is not the account's.
 * A test can therefore tell whether a figure was taken from the answer or worked out by the app.
 */
const metric = (values: [startTime: number, value: number][], more: object = {}) => ({
  average: null,
  currency: 'usd',
  data: values.map(([start_time, value]) => ({ start_time, end_time: start_time + 100, value })),
  estimated: null,
  last_job_date: null,
  percent_change: 0.5,
  show_delayed_data_warning: null,
  total: 999,
  unit: 'day',
  ...more,
})

// The exact duplicate at 1000 is dropped, but the point with the same time and another value
// stays. The point at 1100 starts after `last_job_date` and is left out. That makes 100 + 200 + 50
// = 350, in place of the answer's 999.
test('an endpoint’s chart includes only fully counted intervals, in the account’s currency', async () => {
  const { data, result } = load('gross_volume', {
    'GET /ajax/charts/gross_volume': metric(
      [
        [900, 100],
        [1000, 200],
        [1000, 200],
        [1000, 50],
        [1100, 400],
      ],
      { last_job_date: 1000 },
    ),
  })
  expect(result.current.loading).toBe(true)
  await waitFor(() => expect(result.current.chart).not.toBeNull())
  expect(result.current.chart).toMatchObject({
    data: [{ value: 100 }, { value: 200 }, { value: 50 }],
    total: 350,
    average: 350 / 3,
    currency: 'eur',
    isPercentage: false,
    percentChange: 0.5,
  })
  const [start_time, end_time] = rangeSeconds
  expect(data.requests.map(({ input }) => input)).toEqual([
    expect.objectContaining({ start_time, end_time, unit: 'day' }),
  ])
  // The identity contains the type, both ends of the range and the unit, so a change to one of
  // them changes it.
  expect(result.current.requestIdentity).toBe(`gross_volume:${start_time}:${end_time}:day:legacy`)
})

// The point starts a day early and has its start moved to that of the range; its end stays where
// it was.
test('a point that begins before the range starts with it', async () => {
  const [start, end] = rangeSeconds.map(Number) as [number, number]
  const week = { start_time: start - 86_400, end_time: end, value: 5 }
  const { result } = load('gross_volume', {
    'GET /ajax/charts/gross_volume': { ...metric([]), data: [week] },
  })
  await waitFor(() => expect(result.current.chart?.data).toMatchObject([{ startTime: start, endTime: end }]))
})

// A rate or an average over the whole range does not follow from its points, so the answer's own
// figure is kept: 0.0123 becomes 123 hundredths of a percent, and the average of 7 stays. The
// count in the last row has the total of its single value, 0.05, and no currency.
test.each([
  ['dispute_activity', 'dispute_activity', { total: 0.0123 }, { total: 123, average: 0, isPercentage: true }],
  ['average_volume_per_user', 'average_volume_per_user', { average: 7 }, { total: 999, average: 7 }],
  ['applications_new_user_count', 'applications/new_user_count', {}, { total: 0.05, currency: null }],
] as const)('%s keeps the aggregates that cannot be added up', async (chartType, path, answer, expected) => {
  const { result } = load(chartType, { [`GET /ajax/charts/${path}`]: metric([[900, 0.05]], answer) })
  await waitFor(() => expect(result.current.chart).toMatchObject(expected))
})

/**
 * Each row lists its cells in the order of `columns`, so by default the value comes before the
 * time.
 */
const story = (rows: unknown[][], columns = ['arr', 'interval_start']) => ({
  id: null,
  query_id: null,
  columns: columns.map((name) => ({ name })),
  rows,
})

// The rows arrive with the later day first and one value as a string. They must come out sorted
// and numeric: 100 * 12 = 1200 and 300 * 12 = 3600, together 4800.
test('a data story is requested for whole days, and annual figures are multiplied by 12', async () => {
  const [saturday = 0, sunday = 0] = ['2026-03-28', '2026-03-29'].map(
    (day) => Number(on(`${day} 00:00`)) / 1000,
  )
  const { data, result } = load('annual_recurring_revenue', {
    'GET /ajax/execute_data_story': story([
      [300, sunday],
      ['100', saturday],
    ]),
  })
  await waitFor(() => expect(result.current.chart).not.toBeNull())
  // The night in which the clocks go forward: Sunday has 23 hours.
  expect(result.current.chart).toMatchObject({
    data: [
      { startTime: saturday, endTime: sunday, value: 1200 },
      { startTime: sunday, endTime: sunday + 23 * 3600, value: 3600 },
    ],
    total: 4800,
    currency: 'eur',
  })
  // The recorded address may be relative, and `URL` accepts that only with a base.
  const url = new URL(data.requests[0]?.url ?? '', 'http://test')
  // The range ends at noon on Sunday, but the request runs to the midnight after it, 23 hours
  // after Sunday began.
  expect(Object.fromEntries(url.searchParams)).toMatchObject({
    report_type: 'billing_analytics.streaming_analytics_mrr.1',
    'parameters[interval_end]': String(sunday + 23 * 3600),
    'parameters[timezone]': 'Europe/Madrid',
    'parameters[livemode]': 'true',
    'parameters[currency]': 'eur',
    'parameters[first_day_of_week_offset]': '0',
  })
})

// The request covers all of Sunday, so the answer may hold hours past noon. The row at 11:00 is
// kept and the one at 13:00 is dropped, from the total as well.
test('a data story counts no hours after the requested end, which it is compared up to', async () => {
  const [before, after] = [11, 13].map((hour) => Number(on(`2026-03-29 ${hour}:00`)) / 1000)
  const { result } = load('mrr_growth', {
    'GET /ajax/execute_data_story': story([
      [300, before],
      [500, after],
    ]),
  })
  await waitFor(() => expect(result.current.chart).toMatchObject({ data: [{ value: 300 }], total: 300 }))
})

// The first table lacks the `interval_start` column; the second has a word where a number belongs.
// Both make the transformation throw, and the hook has to turn that into an `error`.
test.each([
  ['no time', story([[1, 2]], ['arr', 'mrr'])],
  ['no numbers', story([['many', 1]])],
])('a data story with %s is a failure, not an empty chart', async (_, answer) => {
  // Keeps the expected error out of the test output and records the call for the check below.
  jest.spyOn(AppLogger, 'error').mockImplementation()
  const { result } = load('mrr_growth', { 'GET /ajax/execute_data_story': answer })
  await waitFor(() => expect(result.current.error).toBeInstanceOf(Error))
  expect(result.current).toMatchObject({ chart: null, loading: false })
  expect(AppLogger.error).toHaveBeenCalledWith('Failed to transform data story response:', expect.any(Error))
})

test('refetches all mounted charts and their comparisons, bypassing the cache', async () => {
  const path = 'GET /ajax/charts/dispute_count'
  const { data, result } = load('dispute_count', { [path]: metric([[900, 1]]) }, true)
  await waitFor(() => expect(result.current.comparisonChart).toMatchObject({ total: 1 }))
  data.serve({ [path]: metric([[900, 2]]) })
  await act(() => result.current.refetchAll())
  // Two requests from mounting, for the chart and its comparison, and two more from the refetch. A
  // refetch answered by the cache would leave the count at 2.
  expect(data.requests).toHaveLength(4)
  await waitFor(() => expect(result.current.chart).toMatchObject({ total: 2 }))
  // `refetchAll` must resolve even when the connection is lost; a rejection would fail the test
  // here.
  data.serve({ [path]: loseConnection })
  await act(() => result.current.refetchAll())
})

test('the figures of one comparison do not stand in for those of another', async () => {
  const volume = 'GET /ajax/charts/gross_volume'
  const { data, result, rerender } = load('gross_volume', { [volume]: metric([[900, 100]]) }, true)
  await waitFor(() => expect(result.current.comparisonChart).not.toBeNull())
  data.serve({ [volume]: loseConnection })
  // Only the comparison moves, to a year earlier, while the main range and the period stay the
  // same. With the connection lost no new figures can arrive, so the old ones would show if they
  // were wrongly kept.
  rerender({ comparisonDates: { start: on('2025-03-28 00:00'), end: on('2025-03-29 12:00') } })
  expect(result.current.comparisonChart).toBeNull()
})
