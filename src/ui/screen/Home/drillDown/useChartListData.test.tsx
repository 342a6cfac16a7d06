/*
 * Runs the list hook against scripted server answers and checks both what it returns and which
 * requests it sends. Each test names a chart type and its answers, waits for loading to end, then
 * compares items, error state and recorded requests. The dispute tests cover client-side
 * filtering, the search across pages and resuming after a failure; the others cover query inputs
 * and the test mode block.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { createTestData, loseConnection, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { ZonedDate } from '@wisp/intl'
import { useChartListData } from './useChartListData'

/**
 * Jest hoists the mock calls above this declaration and lets their factories refer to outer
 * variables only if the name starts with "mock". The inner function reads the value on each call,
 * so a test can change it, and the value carries over to later tests.
 */
let mockTestMode = false
jest.mock('@/session/records/useSession', () => ({ useSession: () => ({ testMode: mockTestMode }) }))
jest.mock('@/session/environments/EnvironmentProvider', () => ({ useIsSandbox: () => false }))

/**
 * Given in milliseconds: 1000_000 becomes the 1000 seconds expected in created[gte] below.
 */
const range = { start: new ZonedDate(1000_000, 'UTC'), end: new ZonedDate(2000_000, 'UTC') }

function load(chartType: ChartTypeId, answers: TestAnswers) {
  const data = createTestData(answers)
  const { result, rerender } = renderHook(
    ({ refreshToken }: { refreshToken: number }) => useChartListData(chartType, range, refreshToken),
    { wrapper: data.Provider, initialProps: { refreshToken: 0 } },
  )
  // Refreshing works by changing the token from 0 to 1, so a second call would pass the same token
  // and refetch nothing.
  return { data, result, refresh: () => rerender({ refreshToken: 1 }) }
}

const path = 'GET /v1/disputes'
/**
 * Uses the server's snake_case field names, since the query does the renaming. The created time of
 * 1500 lies inside the range of 1000 to 2000.
 */
const dispute = (id: string, status: string) => ({
  id,
  status,
  amount: 100,
  currency: 'usd',
  created: 1500,
  reason: 'duplicate',
  evidence_details: null,
})

test('lists only the period’s open disputes, and refetches on refresh', async () => {
  const statuses = ['won', 'needs_response', 'warning_closed', 'under_review']
  const disputes = statuses.map((status) => dispute(status, status))
  const { data, result, refresh } = load('dispute_count', { [path]: { data: disputes, has_more: false } })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current.items.map(({ id }) => id)).toEqual(['needs_response', 'under_review'])
  // A single recorded request also proves that the queries for the other lists were skipped.
  expect(data.requests.map(({ name }) => name)).toEqual([path])
  expect(data.requests[0]?.input).toMatchObject({
    'created[gte]': '1000',
    'created[lte]': '2000',
    limit: '100',
  })
  refresh()
  await waitFor(() => expect(data.requests).toHaveLength(2))
})

test('pages without an open dispute load the next page, and a failed page is an error, repeated on its own', async () => {
  // Each key after "first" is the id of the last row on the page before it, which is the cursor
  // the hook sends. The search therefore goes first, lost, prevented, and only the third page
  // holds an open dispute.
  const pages = { first: ['won', 'lost'], lost: ['prevented'], prevented: ['under_review', 'protected'] }
  let isOffline = true
  const { data, result, refresh } = load('dispute_count', {
    [path]: ({ input }: TestRequest) => {
      const after = (input['starting_after'] ?? 'first') as keyof typeof pages
      if (after === 'prevented' && isOffline) return loseConnection()
      return { data: pages[after].map((status) => dispute(status, status)), has_more: true }
    },
  })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current).toMatchObject({ items: [], hasError: true })
  // The pages after "first" and "lost" were requested without any user action; the third request
  // is the one that failed.
  expect(data.requests).toHaveLength(3)
  isOffline = false
  refresh()
  await waitFor(() => expect(result.current.items.map(({ id }) => id)).toEqual(['under_review']))
  expect(result.current).toMatchObject({ loading: false, hasError: false })
  // The cursor "prevented" appears twice and the earlier ones once, so the refresh repeated only
  // the failed page.
  const asked = data.requests.map(({ input }) => [input['starting_after'], input['limit']])
  expect(asked).toEqual([undefined, 'lost', 'prevented', 'prevented'].map((after) => [after, '100']))
})

test('a list that fails to load reports an error', async () => {
  const { result } = load('dispute_count', { [path]: loseConnection })
  await waitFor(() => expect(result.current).toMatchObject({ items: [], loading: false, hasError: true }))
})

test.each<[ChartTypeId, object]>([
  ['successful_charge_count', { status: ['successful'] }],
  ['default_rule_impact_count', { risk: 'elevated' }],
])('the list under %s has the payments that the chart counts', async (chartType, input) => {
  const payments = { 'GET /ajax/payment_intents_with_legacy_charges': { data: [], has_more: false } }
  const { data, result } = load(chartType, payments)
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(data.requests[0]?.input).toMatchObject(input)
})

// No waiting is needed: with every query skipped, the first render is already idle and empty.
test('the customer ranking is not requested in test mode', () => {
  mockTestMode = true
  const { data, result } = load('gross_volume', {})
  expect(result.current).toMatchObject({ items: [], loading: false, hasError: false })
  expect(data.requests).toHaveLength(0)
})
