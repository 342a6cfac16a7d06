import { act, render, renderHook, waitFor } from '@testing-library/react-native'
import { useEffect } from 'react'
import { useLazyQuery } from '../classic/useLazyQuery'
import { gql } from '../documents'
import { createTestData } from '../testing'
import { testSchema } from '../testSchema'
import { useV1LazyQuery } from '../v1/useV1LazyQuery'
import { useV1Mutation } from '../v1/useV1Mutation'
import { useV1Query } from '../v1/useV1Query'
import type { V1QueryOptions } from '../v1/v1Types'
import { createApolloClient } from './createApolloClient'
import { announceChange } from './links/changes'

const payoutQuery = gql<{ v1PayoutsPayout: { id: string; amount: number } }, { input: { payout: string } }>`
  query PayoutQuery($input: Input!) {
    v1PayoutsPayout(input: $input) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      amount
    }
  }
`

const changePayoutMutation = gql<{ v1PayoutsPayout: { id: string } }, { input: { payout: string } }>`
  mutation ChangePayoutMutation($input: Input!) {
    v1PayoutsPayout(input: $input) @rest(method: "POST", runtimePath: "/v1/payouts/:payout") {
      id
      amount
    }
  }
`

const listQuery = gql<{ v1PayoutsPayout: { data: { id: string }[] } }, { input: { payout: string } }>`
  query ListQuery($input: Input!) {
    v1PayoutsPayout(input: $input) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      data {
        id
      }
    }
  }
`
const useListQuery = (options: V1QueryOptions<typeof listQuery>) => useV1Query(listQuery, options)

const variables = { input: { payout: 'po_1' } }
const payout = (amount: number) => ({ id: 'po_1', amount })

/** An endpoint whose responses stay pending until the test resolves them. */
function createSlowEndpoint() {
  const waiting: ((answer: object) => void)[] = []
  return {
    endpoint: () => new Promise<object>((resolve) => void waiting.push(resolve)),
    answer: (index: number, answer: object) => act(async () => waiting[index]?.(answer)),
    waiting,
  }
}

describe('emptying the caches', () => {
  test('restarts the pending query of a mounted screen, drops the old response and follows later changes', async () => {
    const slow = createSlowEndpoint()
    const data = createTestData(
      { 'GET /v1/payouts/:payout': slow.endpoint, 'POST /v1/payouts/:payout': payout(9) },
      { v1Schema: testSchema },
    )
    const { result } = renderHook(
      () => ({ read: useV1Query(payoutQuery, { variables }), change: useV1Mutation(changePayoutMutation) }),
      { wrapper: data.Provider },
    )
    await waitFor(() => expect(slow.waiting).toHaveLength(1))
    await act(async () => data.clear())
    await waitFor(() => expect(slow.waiting).toHaveLength(2))
    await slow.answer(0, payout(1))
    expect(result.current.read.data).toBeUndefined()
    await slow.answer(1, payout(2))
    await waitFor(() => expect(result.current.read.data?.v1PayoutsPayout.amount).toBe(2))
    await act(async () => {
      await result.current.change[0]({ variables })
    })
    await waitFor(() => expect(result.current.read.data?.v1PayoutsPayout.amount).toBe(9))
  })

  test.each(['refetch', 'renewal'] as const)(
    'does not repeat the %s of an unmounted screen, even after a change',
    async (name) => {
      const slow = createSlowEndpoint()
      const data = createTestData({ 'GET /v1/payouts/:payout': { data: [] } }, { v1Schema: testSchema })
      let reload: () => Promise<unknown> = async () => undefined
      function Screen() {
        const { refetch } = useListQuery({ variables })
        useEffect(() => {
          reload = name === 'refetch' ? refetch : async () => data.returnToScreen()
        }, [refetch])
        return null
      }
      const { rerender } = render(<Screen />, { wrapper: data.Provider })
      await waitFor(() => expect(data.requests).toHaveLength(1))
      await act(() => new Promise((resolve) => setTimeout(resolve, 5)))
      data.serve({ 'GET /v1/payouts/:payout': slow.endpoint })
      act(() => void reload().catch(() => undefined))
      await waitFor(() => expect(slow.waiting).toHaveLength(1))
      await act(() => new Promise((resolve) => setTimeout(resolve, 5)))
      announceChange()
      rerender(<></>)
      await act(async () => data.clear())
      await act(() => new Promise((resolve) => setTimeout(resolve, 10)))
      expect(slow.waiting).toHaveLength(1)
    },
  )

  test('rejects a lazy run, so that its caller can retry', async () => {
    const slow = createSlowEndpoint()
    const data = createTestData({ 'GET /v1/payouts/:payout': slow.endpoint }, { v1Schema: testSchema })
    const { result } = renderHook(() => useLazyQuery(payoutQuery), { wrapper: data.Provider })
    let run: Promise<unknown> = Promise.resolve()
    act(() => {
      run = result.current[0]({ variables })
      run.catch(() => {})
    })
    await waitFor(() => expect(slow.waiting).toHaveLength(1))
    await act(async () => data.clear())
    await expect(run).rejects.toThrow('Store reset while query was in flight')
  })

  test('lets a mutation return its result without caching it', async () => {
    const slow = createSlowEndpoint()
    const data = createTestData(
      { 'GET /v1/payouts/:payout': payout(1), 'POST /v1/payouts/:payout': slow.endpoint },
      { v1Schema: testSchema },
    )
    const { result } = renderHook(
      () => ({ read: useV1Query(payoutQuery, { variables }), change: useV1Mutation(changePayoutMutation) }),
      { wrapper: data.Provider },
    )
    await waitFor(() => expect(result.current.read.data).toBeDefined())
    let change: Promise<unknown> = Promise.resolve()
    act(() => void (change = result.current.change[0]({ variables })))
    await waitFor(() => expect(slow.waiting).toHaveLength(1))
    await act(async () => data.clear())
    await act(async () => {
      await result.current.read.refetch()
    })
    await slow.answer(0, payout(7))
    await expect(change).resolves.toMatchObject({ data: { v1PayoutsPayout: { amount: 7 } } })
    expect(result.current.read.data?.v1PayoutsPayout.amount).toBe(1)
  })

  test('does not refetch what a screen already shows, not even after another query', async () => {
    const data = createTestData({ 'GET /v1/payouts/:payout': payout(1) }, { v1Schema: testSchema })
    const { result } = renderHook(
      () => ({ read: useV1Query(payoutQuery, { variables }), lazy: useLazyQuery(payoutQuery) }),
      { wrapper: data.Provider },
    )
    await waitFor(() => expect(result.current.read.data).toBeDefined())
    await act(async () => data.clear())
    await act(async () => {
      await result.current.lazy[0]({ variables: { input: { payout: 'po_2' } } })
      await new Promise((resolve) => setTimeout(resolve, 10))
    })
    expect(result.current.read).toMatchObject({ loading: false, data: { v1PayoutsPayout: { amount: 1 } } })
    expect(data.requests).toHaveLength(2)
  })
})

test.each([
  ['a mutation', (mutate: () => Promise<unknown>) => mutate()],
  ['a change made without the client', async () => announceChange()],
])(
  'equal queries share one request; one that starts after %s does not join an older one',
  async (_, change) => {
    const slow = createSlowEndpoint()
    const data = createTestData(
      { 'GET /v1/payouts/:payout': slow.endpoint, 'POST /v1/payouts/:payout': payout(9) },
      { v1Schema: testSchema },
    )
    const { result } = renderHook(
      () => ({
        one: useV1Query(payoutQuery, { variables }),
        other: useV1Query(payoutQuery, { variables }),
        lazy: useV1LazyQuery(payoutQuery, { fetchPolicy: 'network-only' }),
        change: useV1Mutation(changePayoutMutation),
      }),
      { wrapper: data.Provider },
    )
    await waitFor(() => expect(slow.waiting).toHaveLength(1))
    await act(async () => {
      await change(() => result.current.change[0]({ variables }))
    })
    act(() => void result.current.lazy[0]({ variables: { ...variables } }))
    await waitFor(() => expect(slow.waiting).toHaveLength(2))
  },
)

test('a mutation result shows even if it arrived during a refetch that then failed', async () => {
  const data = createTestData(
    { 'GET /v1/payouts/:payout': payout(1), 'POST /v1/payouts/:payout': payout(9) },
    { v1Schema: testSchema },
  )
  const { result } = renderHook(
    () => ({ read: useV1Query(payoutQuery, { variables }), change: useV1Mutation(changePayoutMutation) }),
    { wrapper: data.Provider },
  )
  await waitFor(() => expect(result.current.read.data).toBeDefined())
  let lose = () => {}
  data.serve({
    'GET /v1/payouts/:payout': () =>
      new Promise((_, reject) => void (lose = () => reject(new TypeError('Network request failed')))),
  })
  act(() => void result.current.read.refetch())
  await act(async () => {
    await result.current.change[0]({ variables })
  })
  await act(async () => lose())
  await waitFor(() => expect(result.current.read.data?.v1PayoutsPayout.amount).toBe(9))
})

test('a truncated response is a network error', async () => {
  const broken = Object.assign(new Response(), { text: () => Promise.reject(new Error('Cut off')) })
  const client = createApolloClient({ schemas: { gql: testSchema } })
  const context = { fetch: async () => broken }
  await expect(client.query({ query: payoutQuery, variables, context })).rejects.toMatchObject({
    name: 'DataNetworkError',
    message: 'Cut off',
  })
})

test('clients with one cache id share a cache, and cannot also pass their own', () => {
  const schemas = { gql: testSchema }
  const sharedCacheId = Symbol('test')
  const first = createApolloClient({ schemas, sharedCacheId })
  expect(createApolloClient({ schemas, sharedCacheId }).cache).toBe(first.cache)
  expect(createApolloClient({ schemas }).cache).not.toBe(first.cache)
  expect(() => createApolloClient({ schemas, sharedCacheId, sharedCache: first.cache })).toThrow(
    'Cannot specify both sharedCache and sharedCacheId',
  )
})
