import { act, renderHook, waitFor } from '@testing-library/react-native'
import { announceChange } from '../client/links/changes'
import { gql } from '../documents'
import { useRefetchQueries } from '../refetch/useRefetchQueries'
import { createTestData, loseConnection, refuse, type TestRequest } from '../testing'
import { testSchema } from '../testSchema'
import { useV1LazyQuery } from '../v1/useV1LazyQuery'
import { useV1Query } from '../v1/useV1Query'
import { disconnectedQueries } from './screenQueries'

type List = { v1Payouts: { data: { id: string; amount: number }[] } }
type Input = { input?: { limit?: number; cursor?: string } }

const listQuery = gql<List, Input>`
  query ListQuery($input: ListInput, $v1Context: V1ContextInput!) {
    v1Payouts(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
        amount
      }
      hasMore: has_more
    }
  }
`

const payouts = { data: [{ id: 'po_1', amount: 100 }], has_more: false }
const limited = (limit: number) => ({ variables: { input: { limit } } })

const create = (answer: unknown = payouts) =>
  createTestData({ 'GET /v1/payouts': answer }, { v1Schema: testSchema })

describe('a query', () => {
  test('fetches once, however often it re-renders with equal options', async () => {
    const data = create()
    const onCompleted = jest.fn()
    const { result, rerender } = renderHook(() => useV1Query(listQuery, { ...limited(3), onCompleted }), {
      wrapper: data.Provider,
    })
    expect(result.current).toMatchObject({ loading: true, data: undefined })
    await waitFor(() => expect(result.current.loading).toBe(false))
    expect(result.current.data?.v1Payouts).toMatchObject({ data: payouts.data, hasMore: false })
    const before = result.current
    rerender({})
    expect(result.current).toBe(before)
    expect(data.requests).toHaveLength(1)
    expect(onCompleted).toHaveBeenCalledTimes(1)
  })

  test('keeps its data beside the error of a failed refetch', async () => {
    const data = create()
    const { result } = renderHook(() => useV1Query(listQuery), { wrapper: data.Provider })
    await waitFor(() => expect(result.current.data).toBeDefined())
    data.serve({ 'GET /v1/payouts': refuse(404, { code: 'resource_missing', message: 'Gone' }) })
    await act(async () => {
      await expect(result.current.refetch()).rejects.toMatchObject({ name: 'ApolloError', message: 'Gone' })
    })
    expect(result.current.error?.graphQLErrors[0]?.extensions?.error?.code).toBe('resource_missing')
    expect(result.current.data?.v1Payouts.data).toHaveLength(1)
  })

  describe('renews itself', () => {
    const of = (amount: number) => ({ data: [{ id: 'po_1', amount }], has_more: false })
    const amountOf = ({ data }: { data?: List }) => data?.v1Payouts.data[0]?.amount

    function open(options: Parameters<typeof useV1Query<typeof listQuery>>[1] = {}) {
      const data = create()
      const seen: unknown[] = []
      const useList = () => {
        const query = useV1Query(listQuery, { notifyOnNetworkStatusChange: true, ...options })
        seen.push(query.error ? 'error' : query.loading ? 'loading' : amountOf(query))
        return query
      }
      const render = () => renderHook(useList, { wrapper: data.Provider })
      return { data, render, show: () => render().result, seen: () => [...new Set(seen)] }
    }

    afterEach(() => {
      jest.restoreAllMocks()
      jest.useRealTimers()
    })

    test('when it opens with cached data, unless that is recent', async () => {
      const { data, seen } = open()
      const { rerender, result } = renderHook(
        ({ isOpen }: { isOpen: boolean }) =>
          [useV1Query(listQuery), useV1Query(listQuery, { skip: !isOpen })].map(amountOf),
        { wrapper: data.Provider, initialProps: { isOpen: false } },
      )
      const reopen = () => {
        rerender({ isOpen: false })
        rerender({ isOpen: true })
      }
      await waitFor(() => expect(result.current[0]).toBe(100))
      reopen()
      expect(data.requests).toHaveLength(1)
      data.serve({ 'GET /v1/payouts': of(200) })
      announceChange()
      reopen()
      await waitFor(() => expect(result.current).toEqual([200, 200]))
      data.serve({ 'GET /v1/payouts': of(300) })
      // The clock is set back.
      const now = Date.now()
      jest.spyOn(Date, 'now').mockReturnValue(now - 3_600_000)
      reopen()
      await waitFor(() => expect(result.current).toEqual([300, 300]))
      expect(seen()).toEqual([])
    })

    test('when it opens soon after a renewal that failed', async () => {
      const { data } = open()
      const { rerender, result } = renderHook(
        ({ isOpen }: { isOpen: boolean }) => amountOf(useV1Query(listQuery, { skip: !isOpen })),
        { wrapper: data.Provider, initialProps: { isOpen: true } },
      )
      await waitFor(() => expect(result.current).toBe(100))
      const reopen = async (answer: unknown) => {
        data.serve({ 'GET /v1/payouts': answer })
        rerender({ isOpen: false })
        rerender({ isOpen: true })
        await act(() => new Promise((resolve) => setTimeout(resolve, 5)))
      }
      announceChange()
      await reopen(loseConnection)
      await reopen(of(200))
      expect(result.current).toBe(200)
    })

    test('when the user returns, and again if a change has overtaken it, without a sign of it', async () => {
      const { data, show, seen } = open()
      const result = show()
      await waitFor(() => expect(amountOf(result.current)).toBe(100))
      let answerLate: (answer: object) => void = () => {}
      data.serve({ 'GET /v1/payouts': () => new Promise((resolve) => void (answerLate = resolve)) })
      act(() => data.returnToScreen())
      await waitFor(() => expect(data.requests).toHaveLength(2))
      announceChange()
      data.serve({ 'GET /v1/payouts': of(300) })
      answerLate(of(200))
      await waitFor(() => expect(amountOf(result.current)).toBe(300))
      expect(seen()).toEqual(['loading', 100, 300])
    })

    test.each([
      ['its renewal', 100, ['loading', 100, 300]],
      ['its first request', undefined, ['loading', 'error', 300]],
    ])('when the connection is back after %s found none', async (_, first, expected) => {
      const { data, show, seen } = open()
      if (!first) data.serve({ 'GET /v1/payouts': loseConnection })
      const result = show()
      await waitFor(() => expect(result.current.loading).toBe(false))
      data.serve({ 'GET /v1/payouts': loseConnection })
      act(() => data.returnToScreen())
      await waitFor(() => expect(data.requests).toHaveLength(2))
      await act(() => new Promise((resolve) => setTimeout(resolve, 5)))
      data.serve({ 'GET /v1/payouts': of(300) })
      act(() => disconnectedQueries.renew())
      await waitFor(() => expect(amountOf(result.current)).toBe(300))
      expect(seen()).toEqual(expected)
      act(() => disconnectedQueries.renew())
      expect(data.requests).toHaveLength(3)
    })

    test.each([
      ['a renewal', payouts],
      ['its first request', loseConnection],
    ])('less and less often after %s found no connection, while in view', async (_, first) => {
      jest.useFakeTimers()
      const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
      const { data, render } = open()
      data.serve({ 'GET /v1/payouts': first })
      const { result, unmount } = render()
      await pass(100)
      data.serve({ 'GET /v1/payouts': loseConnection })
      if (first === payouts) act(() => data.returnToScreen())
      await pass(600_000)
      const { length } = data.requests
      expect(length).toBeGreaterThan(5)
      expect(length).toBeLessThan(10)
      data.serve({ 'GET /v1/payouts': of(300) })
      data.setInView(false)
      await pass(700_000)
      expect(data.requests).toHaveLength(length)
      data.setInView(true)
      await pass(300_000)
      expect(amountOf(result.current)).toBe(300)
      expect(data.requests).toHaveLength(length + 1)

      // The next outage is another one.
      data.serve({ 'GET /v1/payouts': loseConnection })
      await act(() => result.current.refetch().catch(() => {}))
      await pass(5100)
      expect(data.requests).toHaveLength(length + 3)
      unmount()
      await pass(600_000)
      expect(data.requests).toHaveLength(length + 3)
    })

    test('soon again after an outage that the user has ended with a refetch', async () => {
      jest.useFakeTimers()
      const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
      const { data, render } = open()
      const { result } = render()
      await pass(100)
      const refetch = () => act(() => result.current.refetch().catch(() => {}))
      data.serve({ 'GET /v1/payouts': loseConnection })
      await refetch()
      await pass(600_000)
      data.serve({ 'GET /v1/payouts': of(200) })
      await refetch()
      data.serve({ 'GET /v1/payouts': loseConnection })
      await refetch()
      data.serve({ 'GET /v1/payouts': of(300) })
      await pass(5100)
      expect(amountOf(result.current)).toBe(300)
    })

    test.each([undefined, 'cache-and-network'] as const)(
      'and drops the error of a failed refetch, even if nothing has changed (policy: %s)',
      async (fetchPolicy) => {
        const { data, show, seen } = open({ fetchPolicy })
        const result = show()
        await waitFor(() => expect(amountOf(result.current)).toBe(100))
        data.serve({ 'GET /v1/payouts': refuse(500, { message: 'Broken' }) })
        await act(() => result.current.refetch().catch(() => {}))
        expect(result.current.error).toBeDefined()
        data.serve({ 'GET /v1/payouts': payouts })
        act(() => data.returnToScreen())
        await waitFor(() => expect(result.current).toMatchObject({ data: {}, error: undefined }))
        expect(data.requests).toHaveLength(3)
        expect(seen()).toEqual(['loading', 100, 'error'])
      },
    )

    test.each(['cache-first', 'network-only', 'no-cache'] as const)(
      'but not with the policy "%s", which is named where a renewal would be wrong',
      async (fetchPolicy) => {
        const { data, show } = open({ fetchPolicy })
        const result = show()
        await waitFor(() => expect(amountOf(result.current)).toBe(100))
        act(() => data.returnToScreen())
        expect(data.requests).toHaveLength(1)
      },
    )

    test.each([
      [500, 100],
      // Only the user can sign in again.
      [401, undefined],
    ])(
      'with whatever is refetched next, if it has only an error: after a %i it shows %s',
      async (status, amount) => {
        const { data } = open()
        data.serve({ 'GET /v1/payouts': refuse(status, { message: 'Broken' }) })
        const { result } = renderHook(
          () => ({ list: useV1Query(listQuery, { fetchPolicy: 'no-cache' }), refetch: useRefetchQueries() }),
          { wrapper: data.Provider },
        )
        await waitFor(() => expect(result.current.list.error).toBeDefined())
        data.serve({ 'GET /v1/payouts': payouts })
        await act(() => result.current.refetch([]))
        await act(() => new Promise((resolve) => setTimeout(resolve, 5)))
        expect(amountOf(result.current.list)).toBe(amount)
      },
    )
  })

  test('polls as long as it is given an interval', async () => {
    const data = create()
    const { rerender } = renderHook(
      ({ pollInterval }: { pollInterval?: number }) => useV1Query(listQuery, { pollInterval }),
      { wrapper: data.Provider, initialProps: { pollInterval: 5 } },
    )
    await waitFor(() => expect(data.requests.length).toBeGreaterThan(2))
    rerender({})
    const { length } = data.requests
    await act(() => new Promise((resolve) => setTimeout(resolve, 30)))
    expect(data.requests).toHaveLength(length)
  })

  test('a failed network-only query does not fall back to cached data', async () => {
    const data = create()
    const { result, rerender } = renderHook(
      ({ skip }: { skip: boolean }) => ({
        old: useV1Query(listQuery),
        price: useV1Query(listQuery, { fetchPolicy: 'network-only', skip }),
        other: useV1LazyQuery(listQuery),
      }),
      { wrapper: data.Provider, initialProps: { skip: true } },
    )
    await waitFor(() => expect(result.current.old.data).toBeDefined())
    data.serve({ 'GET /v1/payouts': loseConnection })
    rerender({ skip: false })
    await waitFor(() => expect(result.current.price.error).toBeDefined())
    data.serve({ 'GET /v1/payouts': payouts })
    await act(async () => {
      await result.current.other[0](limited(9))
      await new Promise((resolve) => setTimeout(resolve, 10))
    })
    expect(result.current.price).toMatchObject({ data: undefined, error: {} })
    await act(() => result.current.price.refetch())
    await waitFor(() => expect(result.current.price).toMatchObject({ data: {}, error: undefined }))
  })

  test('reports loading during a refetch only with notifyOnNetworkStatusChange', async () => {
    const data = create()
    const { result } = renderHook(
      () => ({
        quiet: useV1Query(listQuery),
        open: useV1Query(listQuery, { ...limited(1), notifyOnNetworkStatusChange: true }),
      }),
      { wrapper: data.Provider },
    )
    await waitFor(() => expect(result.current.open.data && result.current.quiet.data).toBeDefined())
    const answers: ((answer: object) => void)[] = []
    data.serve({ 'GET /v1/payouts': () => new Promise((resolve) => void answers.push(resolve)) })
    act(() => {
      void result.current.quiet.refetch()
      void result.current.open.refetch()
    })
    await waitFor(() => expect(result.current.open).toMatchObject({ loading: true, data: {} }))
    expect(result.current.quiet.loading).toBe(false)
    await act(async () => answers.forEach((answer) => answer(payouts)))
    await waitFor(() => expect(result.current.open.loading).toBe(false))
  })

  test('sends no request while skipped, not even on a refetch', async () => {
    const data = create()
    const { result, rerender } = renderHook(
      ({ skip }: { skip: boolean }) => useV1Query(listQuery, { skip }),
      {
        wrapper: data.Provider,
        initialProps: { skip: true },
      },
    )
    await expect(result.current.refetch()).resolves.toMatchObject({ data: undefined })
    expect(data.requests).toHaveLength(0)
    rerender({ skip: false })
    await waitFor(() => expect(result.current.data).toBeDefined())
    rerender({ skip: true })
    expect(result.current).toMatchObject({ data: undefined, loading: false, error: undefined })
    await expect(result.current.refetch()).resolves.toMatchObject({
      data: { v1Payouts: { data: payouts.data } },
    })
    expect(data.requests).toHaveLength(1)
  })

  test('stops loading when skipped, and finishes after the skip even if the response is unchanged', async () => {
    const data = create()
    const { result, rerender } = renderHook(
      ({ skip }: { skip: boolean }) => useV1Query(listQuery, { skip, fetchPolicy: 'network-only' }),
      { wrapper: data.Provider, initialProps: { skip: false } },
    )
    await waitFor(() => expect(result.current.data).toBeDefined())
    rerender({ skip: true })
    rerender({ skip: false })
    expect(result.current.loading).toBe(true)
    rerender({ skip: true })
    expect(result.current.loading).toBe(false)
    rerender({ skip: false })
    await waitFor(() => expect(result.current.loading).toBe(false))
    expect(result.current.data).toBeDefined()
  })

  test('shows cached data while "cache-and-network" loads, and then sends no further request', async () => {
    const data = create()
    const { result, rerender } = renderHook(
      ({ fetchPolicy }: { fetchPolicy?: 'cache-and-network' }) => ({
        first: useV1Query(listQuery),
        second: useV1Query(listQuery, { fetchPolicy, skip: !fetchPolicy }),
      }),
      { wrapper: data.Provider, initialProps: {} },
    )
    await waitFor(() => expect(result.current.first.data).toBeDefined())
    data.serve({ 'GET /v1/payouts': { ...payouts, data: [{ id: 'po_1', amount: 5 }] } })
    rerender({ fetchPolicy: 'cache-and-network' })
    expect(result.current.second).toMatchObject({
      loading: true,
      data: { v1Payouts: { data: payouts.data } },
    })
    await waitFor(() => expect(result.current.first.data?.v1Payouts.data[0]?.amount).toBe(5))
    expect(data.requests).toHaveLength(2)
  })
})

describe('a lazy query', () => {
  test('sends a request on each run, with only the variables of that run', async () => {
    const data = create()
    const onCompleted = jest.fn()
    const options = { fetchPolicy: 'network-only', onCompleted } as const
    const { result } = renderHook(() => useV1LazyQuery(listQuery, options), { wrapper: data.Provider })
    await act(async () => {
      await result.current[0]({ variables: { input: { limit: 3, cursor: 'a' } } })
    })
    await act(async () => {
      await result.current[0]({ variables: { input: { limit: 2 } } })
    })
    for (let times = 0; times < 2; times++) {
      await act(async () => {
        await result.current[0]()
      })
    }
    expect(data.requests.map(({ input }) => [input.limit, input.cursor])).toEqual([
      ['3', 'a'],
      ['2', undefined],
      [undefined, undefined],
      [undefined, undefined],
    ])
    expect(onCompleted).toHaveBeenCalledTimes(4)
    expect(result.current[1].data?.v1Payouts.data).toHaveLength(1)
  })

  test('gives overlapping runs their own responses, and shows the latest', async () => {
    const waiting = new Map<unknown, (answer: unknown) => void>()
    const data = create(
      ({ input }: TestRequest) => new Promise((resolve) => void waiting.set(input.limit, resolve)),
    )
    const { result } = renderHook(() => useV1LazyQuery(listQuery), { wrapper: data.Provider })
    let runs: Promise<{ data?: List }>[] = []
    act(() => void (runs = [result.current[0](limited(1)), result.current[0](limited(2))]))
    await waitFor(() => expect(waiting.size).toBe(2))
    await act(async () => waiting.get('2')?.({ data: [{ id: 'po_2', amount: 2 }] }))
    await act(async () => waiting.get('1')?.({ data: [{ id: 'po_1', amount: 1 }] }))
    const ids = (await Promise.all(runs)).map((outcome) => outcome.data?.v1Payouts.data[0]?.id)
    expect(ids).toEqual(['po_1', 'po_2'])
    expect(result.current[1].data?.v1Payouts.data[0]?.id).toBe('po_2')
  })

  test('resolves with its failure', async () => {
    const data = create(refuse(403, { code: 'forbidden', message: 'No' }))
    const { result } = renderHook(() => useV1LazyQuery(listQuery), { wrapper: data.Provider })
    let outcome: unknown
    await act(async () => {
      outcome = await result.current[0]()
    })
    expect(outcome).toMatchObject({ data: undefined, error: { message: 'No' } })
    expect(result.current[1]).toMatchObject({ loading: false, called: true, error: { message: 'No' } })
  })
})
