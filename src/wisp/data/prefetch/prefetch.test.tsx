import { act, renderHook, waitFor } from '@testing-library/react-native'
import { type ReactNode, use } from 'react'
import * as observability from '@/observability/useObservabilityFns'
import { DataProvider } from '../client/DataProvider'
import { gql } from '../documents'
import { createTestData, refuse } from '../testing'
import { testSchema } from '../testSchema'
import type { V1QueryOptions } from '../v1/v1Types'
import { useV1Query } from '../v1/useV1Query'
import { type AppendHooks, PrefetchHooksContext } from './PrefetchHooksContext'
import { PrefetchInjector } from './PrefetchInjector'
import { resetPrefetchMismatchMetrics } from './prefetchCounter'
import { useInstrumentUnderPrefetchedQueries } from './useInstrumentUnderPrefetchedQueries'

const listQuery = gql<{ v1Payouts: object }, { input?: { limit: number } }>`
  query ListQuery($input: Input) {
    v1Payouts(input: $input) @rest(method: "GET", runtimePath: "/v1/payouts") {
      hasMore: has_more
    }
  }
`
const oneQuery = gql<{ v1PayoutsPayout: object }, Record<string, unknown>>`
  query OneQuery {
    v1PayoutsPayout(input: { payout: "po_1" }) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
    }
  }
`

type Options = V1QueryOptions<typeof listQuery>
const useListQuery = (options?: Options) => useV1Query(listQuery, options)
const useOneQuery = () => useV1Query(oneQuery)
const useBroken = () => {
  throw new Error('Broken')
}

const increment = jest.fn()
const fns = { metrics: { increment }, analytics: { track: () => {} }, errors: { error: () => {} } }

/** The names of the mismatch metrics reported so far. */
const mismatches = () =>
  increment.mock.calls.flatMap(([name]: string[]) => /frontend.data.(\w+prefetch)/.exec(name!)?.[1] ?? [])

function open<Result, Props>(hook: (props: Props) => Result, initialProps?: Props, isCounted = true) {
  const data = createTestData(
    {
      'GET /v1/payouts': { has_more: false },
      'GET /v1/payouts/:payout': refuse(404, { code: 'resource_missing', message: 'Gone' }),
    },
    { v1Schema: testSchema },
  )
  const prefetch = { enableMismatchMetrics: isCounted, expireAfterMs: 5_000 }
  const config = { ...data.config, graphql: { schemas: {}, ...data.config.graphql, prefetch } }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <DataProvider config={config}>
      <PrefetchInjector>{children}</PrefetchInjector>
    </DataProvider>
  )
  const view = renderHook(
    (props: Props) => ({ append: use(PrefetchHooksContext) as AppendHooks, own: hook(props) }),
    { wrapper, initialProps },
  )
  return { ...data, ...view }
}

const nothing = () => {}
const fulfilled = { status: 'fulfilled', value: undefined }
const rejected = (message: string) => ({
  status: 'rejected',
  reason: expect.objectContaining({ message }),
})

beforeEach(() => {
  jest.spyOn(observability, 'default').mockReturnValue(fns as never)
  jest.spyOn(console, 'error').mockImplementation()
  increment.mockClear()
  resetPrefetchMismatchMetrics()
})

test('every hook of a batch runs and settles independently', async () => {
  const { result, requests } = open(nothing)
  const hooks = { a: [useListQuery, useOneQuery, useListQuery], b: [useBroken], c: [] }
  const settled = jest.fn()
  act(() => void result.current.append(hooks as never, { tokens: {} }).then(settled))
  await waitFor(() =>
    expect(settled).toHaveBeenCalledWith({
      a: [fulfilled, rejected('Gone'), fulfilled],
      b: [rejected('Broken')],
      c: [],
    }),
  )
  expect(requests).toHaveLength(2)
  expect(() => result.current.append({}, {} as never)).toThrow('Tokens are required to prefetch queries')
})

test('an abort rejects the pending hooks, and mounts no more', async () => {
  const { result, serve, requests } = open(nothing)
  const aborter = new AbortController()
  const options = { tokens: {}, signal: aborter.signal }
  const reason = new Error('Gone elsewhere')
  serve({ 'GET /v1/payouts': () => new Promise(() => {}) })
  let outcome: Promise<unknown> = Promise.resolve()
  act(() => void (outcome = result.current.append({ a: [useOneQuery, useListQuery] }, options)))
  await waitFor(() => expect(requests).toHaveLength(2))
  await act(async () => aborter.abort(reason))
  await expect(outcome).resolves.toMatchObject({ a: [rejected('Gone'), { status: 'rejected', reason }] })
  await expect(result.current.append({ a: [useListQuery] }, options)).resolves.toMatchObject({
    a: [{ status: 'rejected', reason }],
  })
  expect(requests).toHaveLength(2)
})

describe('what is prefetched', () => {
  const useScreen = ({ isOpen }: { isOpen: boolean }) => ({
    list: useListQuery({ fetchPolicy: 'cache-and-network', skip: !isOpen }),
    report: useInstrumentUnderPrefetchedQueries(),
  })

  test.each([
    ['and shown in time counts as used', true, true, true, []],
    ['and not shown is reported once it has expired', true, true, false, ['overprefetch']],
    ['too late is reported as missing, once', true, false, true, ['underprefetch']],
    ['is not counted unless the metrics are enabled', false, false, true, []],
  ])('%s', async (_what, isCounted, isPrefetched, isShown, told) => {
    jest.useFakeTimers()
    const { result, rerender, requests } = open(useScreen, { isOpen: false }, isCounted)
    const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
    if (isPrefetched) act(() => void result.current.append({ a: [useListQuery] }, { tokens: {} }))
    await pass(100)
    rerender({ isOpen: isShown })
    await pass(100)
    expect(Boolean(result.current.own.list.data)).toBe(isShown)
    expect(requests).toHaveLength(1)
    await pass(6_000)
    result.current.own.report()
    result.current.own.report()
    expect(mismatches()).toEqual(told)
    jest.useRealTimers()
  })
})
