/*
 * Runs the reporting hooks and their pure helpers against a scripted server, with the network, the
 * analytics and the clock all faked. Each test maps request names such as `POST
 * /v1/reporting/report_runs` to answers, renders a hook inside the wrapper from `setUp`, moves the
 * clock and then checks the hook's state, the requests sent and the events logged. Pages of report
 * runs are cached in a module-level object that outlives a test, so the session is reset before
 * each one.
 */
import { act, renderHook, renderHookAsync, waitFor } from '@testing-library/react-native'
import {
  createTestData,
  loseConnection,
  refuse,
  type TestAnswers,
  type TestRequest,
} from '@wisp/data/testing'
import { type ReactNode, Suspense } from 'react'
import { type ObservabilityApi, ObservabilityApiContext } from '@/observability/ObservabilityApiContext'
import { resetSessionState } from '@/session/provider/sessionResets'
import type { QueryState } from './queryState'
import { cleanParams } from './storyVariables'
import { dataAvailabilityRange, useDataAvailability } from './useDataAvailability'
import { type DataStoryOptions, useDataStory } from './useDataStory'
import type { Extractor } from './useExtraction'
import { type StoryAnswer, useSynchronousDataStory } from './useSynchronousDataStory'
import useSynchronousDataStoryComposableFragment, {
  buildSynchronousDataStoryInput,
  useSynchronousDataStoryFragmentResult,
} from './useSynchronousDataStoryComposableFragment'

/**
 * Builds one isolated server and one set of spies per call. The returned object carries `wrapper`,
 * so a test can pass it whole as the options of `renderHook`.
 */
function setUp(answers: TestAnswers) {
  const data = createTestData(answers)
  const api = {
    analytics: { action: jest.fn(), track: jest.fn() },
    metrics: { increment: jest.fn(), gauge: jest.fn() },
    reports: { error: jest.fn(), warning: jest.fn() },
  }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <ObservabilityApiContext value={api as unknown as ObservabilityApi}>
        <Suspense fallback={null}>{children}</Suspense>
      </ObservabilityApiContext>
    </data.Provider>
  )
  // Filters at the time of the call, so requests sent after `setUp` are counted too.
  const sent = (name: string) => data.requests.filter((request) => request.name === name)
  const events = (name: string) => api.analytics.action.mock.calls.filter(([event]) => event === name)
  return { ...data, ...api, wrapper, sent, events }
}

/**
 * Advances the fake clock inside `act`, so that promises settle and React applies their updates
 * before the next assertion.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const buildParams = (currency: string) => ({ report_type: 'fees', parameters: { currency } })

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-10T15:00:00Z') })
  // Empties the shared page cache, which registers its reset with the session. Without this, rows
  // cached by one test could answer the next.
  resetSessionState('signOut')
})
afterEach(() => jest.useRealTimers())

// `toStrictEqual` tells an absent key from an undefined one, so `d`, `e` and `f` have to be gone,
// not merely empty. The null `notify_when_ready` must leave no key either.
it('drops only the parameters that have no value', () => {
  const parameters = { a: false, b: 0, c: '', d: null, e: undefined, f: NaN }
  expect(cleanParams({ report_type: 'fees', parameters, notify_when_ready: null })).toStrictEqual({
    reportType: 'fees',
    parameters: { a: false, b: 0, c: '' },
  })
})

describe('a report run', () => {
  const create = 'POST /v1/reporting/report_runs'
  const poll = 'GET /v1/reporting/report_runs/:report_run'
  const results = 'GET /v1/tabulo/queries/:reporting_query/results'
  // `more` is spread last, so a case can add fields or replace the defaults.
  const run = (status: string, more?: object) => ({
    id: 'frr_1',
    status,
    reporting_query: { id: 'q_1' },
    ...more,
  })
  // Echoes the requested offset in its single row, which shows which page a hook holds. The total
  // of 7 differs from the row count on purpose: it must be taken from the answer.
  const page = ({ input }: TestRequest) => ({
    columns: [],
    data: [{ row: `at ${String(input.offset)}` }],
    total: 7,
  })
  const readRows: Extractor<QueryState, string> = (state) =>
    state.status === 'completed' ? (state.value.result?.rows as string[]) : []

  // The hook's options are the render props, so `rerender` replaces them as a whole: an option
  // left out is dropped. The extractor stays the same for the life of the hook.
  function render(
    server: ReturnType<typeof setUp>,
    initialProps: DataStoryOptions = {},
    extractor = readRows,
  ) {
    return renderHook(
      (options: DataStoryOptions) => useDataStory('fees', 'tests', extractor, buildParams, 'usd', options),
      {
        wrapper: server.wrapper,
        initialProps,
      },
    )
  }

  it('is polled ever more slowly, up to 15 seconds, until it succeeds', async () => {
    const times: number[] = []
    const server = setUp({
      [create]: run('pending'),
      // `push` returns the new length, so polls 1 to 11 answer pending and the 12th succeeds.
      // Twelve polls give the eleven waits compared below.
      [poll]: () => run(times.push(Date.now()) < 12 ? 'pending' : 'succeeded', { progress_percentage: 40 }),
      [results]: page,
    })
    const { result } = render(server)
    // Takes twenty short steps instead of one of a second, because React's updates are flushed as
    // each `act` ends and a timer started by an effect would otherwise start late.
    for (let step = 0; step < 20; step++) await wait(50)
    expect(result.current).toMatchObject({ loading: true, progressPercentage: 40, result: null })
    // The expected waits add up to about 67 seconds of fake time, hence the long timeout.
    await waitFor(() => expect(result.current.result).toEqual(['at 0']), { timeout: 90_000, interval: 50 })
    const waits = times.slice(1).map((time, index) => time - (times[index] ?? NaN))
    // Each wait is 1.5 times the one before: 500, 750, 1125 and so on. After 12,814 the next would
    // be about 19,222, so the cap of 15,000 applies.
    const expected = [500, 750, 1125, 1688, 2531, 3797, 5695, 8543, 12_814, 15_000, 15_000]
    // Allows 150 ms of drift, since the clock moves in steps of 50. Comparing whole lists also
    // checks the number of polls, and a missing time becomes NaN, which fails the comparison.
    expect(waits.map((time, index) => Math.abs(time - (expected[index] ?? NaN)) <= 150)).toEqual(
      expected.map(() => true),
    )
    expect(result.current).toMatchObject({
      loading: false,
      totalResultCount: 7,
      metadata: { queryId: 'q_1' },
    })
    expect(server.events('report_run_created_from_tillbook')).toHaveLength(1)
  })

  it('caches each page apart, until the session changes', async () => {
    const server = setUp({ [create]: run('succeeded'), [results]: page })
    const fetchPolicy = 'cache-first'
    const first = render(server, { fetchPolicy })
    await waitFor(() => expect(first.result.current.result).toEqual(['at 0']))
    first.rerender({ fetchPolicy, offset: 5 })
    await waitFor(() => expect(first.result.current.result).toEqual(['at 5']))
    // A newly mounted hook has the first page at once, without waiting for a request.
    expect(render(server, { fetchPolicy }).result.current).toMatchObject({ result: ['at 0'], loading: false })
    await wait(1000)
    // One creation serves both pages: the new offset fetched results from the same run. The second
    // hook sent nothing, even after the extra second.
    expect(server.requests.map(({ name }) => name)).toEqual([create, results, results])

    resetSessionState('accountSwitch')
    // With `skip` no request is made, so rows here could come only from the cache.
    expect(render(server, { fetchPolicy, skip: true }).result.current.result).toBeNull()
  })

  it('never returns the rows of the previous account', async () => {
    const server = setUp({ [create]: run('succeeded'), [results]: page })
    const { result, rerender } = render(server)
    await waitFor(() => expect(result.current.result).not.toBeNull())
    // The second creation never settles, so any rows shown after the switch would have to be those
    // of the first account.
    server.serve({ [create]: () => new Promise(() => {}) })
    rerender({ zorvakAccountHeaderOverride: 'acct_other' })
    await wait(100)
    expect(result.current).toMatchObject({ result: null, loading: true })
    expect(server.sent(create)[1]?.headers).toMatchObject({ 'zorvak-account': 'acct_other' })
  })

  // The last column is the expected error text. It is empty for a lost connection, so
  // `apolloError` is what marks such a failure.
  it.each<[string, TestAnswers, string]>([
    [
      'a refused creation',
      { [create]: refuse(400, { code: 'resource_missing', message: 'No such type' }) },
      'No such type',
    ],
    ['a lost connection', { [create]: loseConnection }, ''],
    ['a failed run', { [poll]: run('failed', { error: 'Too large' }) }, 'Too large'],
    [
      'a failed poll',
      { [poll]: jest.fn(loseConnection as () => unknown).mockImplementationOnce(() => run('pending')) },
      '',
    ],
  ])('ends with an error after %s', async (_, answers, error) => {
    // The case's answers override the pending creation. Cases that script only the poll therefore
    // get past creation first.
    const { result } = render(setUp({ [create]: run('pending'), ...answers }))
    await waitFor(() => expect(result.current.loading).toBe(false), { timeout: 3000 })
    expect(result.current).toMatchObject({ error, apolloError: expect.any(Error), result: null })
  })

  it('stops at a status that it does not know, and warns', async () => {
    const server = setUp({ [create]: run('pending'), [poll]: run('paused') })
    const { result } = render(server)
    await waitFor(() => expect(result.current.loading).toBe(false))
    // Five seconds exceed the first few polling waits, so continued polling would show up as a
    // third request.
    await wait(5000)
    expect(server.requests).toHaveLength(2)
    expect(server.reports.warning.mock.calls).toMatchObject([
      [expect.any(Error), { extras: { status: 'paused' } }],
    ])
  })

  it('does not cache a page that the extractor refused', async () => {
    const server = setUp({ [create]: run('succeeded'), [results]: page })
    const { result } = render(server, { fetchPolicy: 'cache-first' }, (_, reporter) => {
      reporter.error('Unreadable')
      return []
    })
    await waitFor(() => expect(result.current.error).toBe('Unreadable'))
    // Reads with the working extractor and `skip`, so null means that the refused page was never
    // stored.
    expect(render(server, { fetchPolicy: 'cache-first', skip: true }).result.current.result).toBeNull()
  })
})

describe('a synchronous story', () => {
  const execute = 'GET /v1/reporting/execute_data_story'
  const answer = {
    columns: [],
    rows: ['a', 'b'],
    results_metadata: { next_search_after: [12, 'b'], previous_search_after: [] },
  }
  const readRows: Extractor<StoryAnswer, string> = ({ rows }) => rows as string[]
  // The answer has no total, so the count of 2 has to come from its rows. An empty cursor list
  // reads as null, meaning there is no previous page.
  const expected = {
    result: ['a', 'b'],
    totalResultCount: 2,
    resultsMetadata: { nextSearchAfter: [12, 'b'], previousSearchAfter: null },
    loading: false,
    error: null,
  }

  it('returns rows and cursors, and refetches new input for the same account and mode', async () => {
    const server = setUp({ [execute]: answer })
    const { result } = renderHook(
      () =>
        useSynchronousDataStory('fees', 'tests', readRows, buildParams, 'usd' as string, {
          zorvakLivemodeHeaderOverride: false,
        }),
      server,
    )
    await waitFor(() => expect(result.current).toMatchObject(expected))
    expect(server.events('execute_data_story_completed')).toMatchObject([
      [expect.anything(), { report_params: { currency: 'usd' }, duration: expect.any(Number) }],
    ])
    // `void` keeps `act` from waiting for the refetch's own promise; the wait below lets the
    // request go out.
    await act(async () => void result.current.refetch('eur'))
    await wait(100)
    expect(server.requests[1]).toMatchObject({
      input: { 'parameters[currency]': 'eur' },
      headers: { 'zorvak-livemode': 'false', 'zorvak-account': 'acct_test' },
    })
  })

  it("fails with the extractor's error, which is reported once", async () => {
    const server = setUp({ [execute]: answer })
    const { result, rerender } = renderHook(
      () =>
        useSynchronousDataStory('fees', 'tests', (_, { error }) => [error('Unreadable')], buildParams, 'usd'),
      server,
    )
    await waitFor(() => expect(result.current.error).toBe('Unreadable'))
    // The inline extractor is a new function on each render, which must not lead to a second
    // report of the same error.
    rerender({})
    expect(server.reports.error).toHaveBeenCalledTimes(1)
  })

  // The first case reuses `expected` from the hook's test, which holds both ways of reading a
  // story to one shape.
  it.each([
    [answer, expected],
    [
      refuse(404, { code: 'resource_missing', message: 'Gone' }),
      { result: undefined, error: 'Gone', loading: false },
    ],
  ])('reads the same as a fragment (%#)', async (given, outcome) => {
    const story = { id: 'fees', project: 'tests', synchronousExtractor: readRows, refetch: async () => {} }
    const input = buildSynchronousDataStoryInput(
      {
        buildParams: (search_after: number[]) => ({
          report_type: 'fees',
          parameters: { search_after, limit: null },
        }),
      },
      [12, 34],
    )
    // The numeric cursor is turned into text, and the null `limit` is dropped.
    expect(input.parameters).toStrictEqual({ search_after: ['12', '34'] })
    const { result } = await renderHookAsync(
      () =>
        useSynchronousDataStoryFragmentResult(useSynchronousDataStoryComposableFragment({ input }), story),
      setUp({ [execute]: given }),
    )
    await waitFor(() => expect(result.current).toMatchObject(outcome))
  })
})

describe('data availability', () => {
  const windows = [
    { id: 'a', dataAvailableStart: 100, dataAvailableEnd: 500, updated: 1 },
    { id: 'b', dataAvailableStart: 200, dataAvailableEnd: 400, updated: 2 },
    { id: 'c', dataAvailableStart: null, dataAvailableEnd: 600, updated: null },
  ]

  // The strict merge takes the latest start and earliest end of the listed types: `a` and `b` give
  // 200 to 400, and the unknown id is ignored. The least restrictive one spans all windows, even
  // those not listed, so `a` alone gives 100 to 600. There the null start of `c` is skipped, while
  // `c` by itself reads it as 0.
  it.each([
    [['a', 'b', 'unknown'], false, [200, 400, 2]],
    [['a'], true, [100, 600, 2]],
    [['c'], false, [0, 600, 0]],
  ])('merges %j (least restrictive: %s)', (ids, leastRestrictive, seconds) => {
    const range = dataAvailabilityRange(windows, ids, leastRestrictive)
    // Relies on the range's members being in the order start, end, updated.
    expect(Object.values(range).map((date) => date.getTime() / 1000)).toEqual(seconds)
  })

  // An end at midnight moves back to 23:59:00 of the day before. One at 23:59:30 on that day
  // stays, so the cut is not a plain cap at 23:59:00.
  it.each([
    ['2026-03-10T00:00:00.000Z', '2026-03-09T23:59:00.000Z'],
    ['2026-03-09T23:59:30.000Z', '2026-03-09T23:59:30.000Z'],
  ])('without the last day, ends %s at %s, and sends its event once', async (end, cut) => {
    const server = setUp({
      'GET /v1/reporting/report_types': { data: [{ id: 'a', data_available_end: Date.parse(end) / 1000 }] },
    })
    const { result, rerender } = renderHook(
      () => useDataAvailability(['a'], { excludeLastDay: true }),
      server,
    )
    await waitFor(() => expect(result.current.result?.dataAvailableEnd.toISOString()).toBe(cut))
    rerender({})
    expect(server.events('use_data_availability_invoked')).toHaveLength(1)
  })
})
