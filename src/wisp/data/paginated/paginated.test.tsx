import { act, renderHook, waitFor } from '@testing-library/react-native'
import { gql } from '../documents'
import { useRefetchQueries } from '../refetch/useRefetchQueries'
import { createTestData, loseConnection, refuse, type TestRequest } from '../testing'
import { testSchema } from '../testSchema'
import { useV1Query } from '../v1/useV1Query'
import type { V1QueryOptions } from '../v1/v1Types'
import { useTimestampPaginator } from './paginators'
import { useQueryOffsetPaginated } from './useQueryOffsetPaginated'
import { useQueryPaginated } from './useQueryPaginated'

type Page = { data: { id: string; createdTs: number }[]; hasMore: boolean; count: number | null }

const listQuery = gql<{ v1Payouts: Page }, { input?: Record<string, unknown> }>`
  query ListQuery($input: ListInput) {
    v1Payouts(input: $input) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
        createdTs: created
      }
      hasMore: has_more
      count
    }
  }
`
const useListQuery = (options: V1QueryOptions<typeof listQuery>) => useV1Query(listQuery, options)

const rows = (...ids: string[]) => ids.map((id) => ({ id, created: 7 }))
const page = (ids: string[], has_more = true, count?: number) => ({ data: rows(...ids), has_more, count })

type Answer = (request: TestRequest) => unknown

function render(answer: Answer, usePaged: typeof useQueryPaginated = useQueryPaginated, status = 'paid') {
  const data = createTestData({ 'GET /v1/payouts': answer }, { v1Schema: testSchema })
  const view = renderHook(
    (props: { status: string }) => ({
      refetchQueries: useRefetchQueries(),
      ...usePaged(useListQuery, 'v1Payouts', {
        variables: { input: props },
        notifyOnNetworkStatusChange: true,
      }),
    }),
    { wrapper: data.Provider, initialProps: { status } },
  )
  const ids = () => view.result.current.data?.map((row) => row.id).join(' ')
  return { ...view, data, ids, more: () => act(() => void view.result.current.fetchMore?.()) }
}

test('the next page begins after the last item; what both pages hold is listed once', async () => {
  const { result, ids, more, data } = render(({ input }) =>
    input.starting_after === 'b' ? page(['b', 'c'], false) : page(['a', 'b']),
  )
  expect(result.current.initialLoading).toBe(true)
  await waitFor(() => expect(ids()).toBe('a b'))
  more()
  more()
  expect(result.current.fetchingMore).toBe(true)
  await waitFor(() => expect(ids()).toBe('a b c'))
  expect(result.current).toMatchObject({ fetchingMore: false, fetchMore: undefined })
  expect(data.requests.map(({ input }) => [input.status, input.starting_after, input.limit])).toEqual([
    ['paid', undefined, undefined],
    ['paid', 'b', '20'],
  ])
})

test('a page without new rows is not requested again until a refetch', async () => {
  const { result, ids, more, data } = render(() => page(['a']))
  await waitFor(() => expect(ids()).toBe('a'))
  more()
  await waitFor(() => expect(result.current.fetchingMore).toBe(false))
  more()
  expect(data.requests).toHaveLength(2)
  await act(async () => {
    const done = result.current.refetch()
    await done
  })
  more()
  await waitFor(() => expect(data.requests).toHaveLength(4))
})

test('a list that was refetched from elsewhere continues after its first page', async () => {
  const { result, ids, more } = render(({ input }) =>
    input.starting_after ? page(['c', 'd']) : page(['a', 'b']),
  )
  const refetchQueries = result.current.refetchQueries
  await waitFor(() => expect(ids()).toBe('a b'))
  more()
  await waitFor(() => expect(ids()).toBe('a b c d'))
  await act(() => refetchQueries([listQuery]))
  expect(ids()).toBe('a b')
  more()
  await waitFor(() => expect(ids()).toBe('a b c d'))
})

test('a renewal updates a list in place: new rows come first, later pages stay, and a failure changes nothing', async () => {
  let first = ['b', 'c']
  const { result, ids, more, data } = render(({ input }) =>
    first.length === 0 ? loseConnection() : page(input.starting_after ? ['d', 'e'] : first),
  )
  const renewTo = async (expected: string) => {
    await waitFor(() => expect(result.current.loading).toBe(false))
    act(() => data.returnToScreen())
    await waitFor(() => expect(ids()).toBe(expected))
  }
  await waitFor(() => expect(ids()).toBe('b c'))
  more()
  await waitFor(() => expect(ids()).toBe('b c d e'))
  first = ['a', 'b']
  await renewTo('a b c d e')
  first = []
  await renewTo('a b c d e')
  expect(result.current.error).toBeUndefined()
  // No overlap with the old rows, so there may be a gap between them.
  first = ['y', 'z']
  await renewTo('y z')
  expect(data.requests).toHaveLength(5)
})

test('a failed page keeps the list and can be requested again', async () => {
  const { result, ids, more, data } = render(({ input }) =>
    input.starting_after ? refuse(500, { message: 'Broken' })() : page(['a']),
  )
  await waitFor(() => expect(ids()).toBe('a'))
  more()
  await waitFor(() => expect(result.current.fetchingMore).toBe(false))
  expect(ids()).toBe('a')
  more()
  await waitFor(() => expect(data.requests).toHaveLength(3))
})

test("a late page of another filter's list is dropped", async () => {
  let answerLate: (answer: object) => void = () => {}
  const { ids, more, rerender, result } = render(({ input }) =>
    input.starting_after
      ? new Promise((resolve) => void (answerLate = resolve))
      : page(input.status === 'paid' ? ['a'] : ['x', 'a']),
  )
  await waitFor(() => expect(ids()).toBe('a'))
  more()
  rerender({ status: 'failed' })
  await waitFor(() => expect(ids()).toBe('x a'))
  expect(result.current.fetchingMore).toBe(false)
  await act(async () => answerLate(page(['b'])))
  expect(ids()).toBe('x a')
  rerender({ status: 'paid' })
  await waitFor(() => expect(ids()).toBe('a'))
})

test('a page shows even if it arrives after switching to another, still loading filter and back', async () => {
  const answers: ((answer: object) => void)[] = []
  const { result, ids, more, rerender } = render(({ input }) =>
    input.starting_after || input.status === 'failed'
      ? new Promise((resolve) => void answers.push(resolve))
      : page(['a']),
  )
  await waitFor(() => expect(ids()).toBe('a'))
  more()
  rerender({ status: 'failed' })
  await waitFor(() => expect(answers).toHaveLength(2))
  rerender({ status: 'paid' })
  await act(async () => answers.forEach((answer) => answer(page(['b']))))
  await waitFor(() => expect(ids()).toBe('a b'))
  expect(result.current.loading).toBe(false)
})

test('offset paging continues at the number of loaded items, while the count says there are more', async () => {
  const { result, ids, more, data } = render(
    ({ input }) => (input.offset ? page(['c'], false, 3) : page(['a', 'b'], false, 3)),
    useQueryOffsetPaginated as never,
  )
  await waitFor(() => expect(ids()).toBe('a b'))
  more()
  more()
  await waitFor(() => expect(ids()).toBe('a b c'))
  expect(result.current.fetchMore).toBeUndefined()
  expect(data.requests.map(({ input }) => [input.offset, input.count])).toEqual([
    [undefined, undefined],
    ['2', '20'],
  ])
})

test('a renewal keeps the later pages of a list paged by offset', async () => {
  let answer = { data: rows('a', 'b'), has_more: null, count: 4 }
  const { result, ids, more, data } = render(
    ({ input }) => (input.offset ? { ...answer, data: rows('c', 'd') } : answer),
    useQueryOffsetPaginated as never,
  )
  await waitFor(() => expect(ids()).toBe('a b'))
  more()
  await waitFor(() => expect(ids()).toBe('a b c d'))
  answer = { data: rows('new', 'a'), has_more: null, count: 5 }
  act(() => data.returnToScreen())
  await waitFor(() => expect(ids()).toBe('new a b c d'))
  expect(result.current.fetchMore).toBeUndefined()
})

test('timestamp paging sends the timestamp of the last item, if it has one', () => {
  const { result } = renderHook(useTimestampPaginator)
  const next = (last: object) => result.current({ other: 1, input: { a: 1 } }, last)
  expect(next({ createdTs: 5 })).toEqual({ other: 1, input: { a: 1, starting_after_ts: '5', limit: 20 } })
  expect(next({}).input.starting_after_ts).toBeUndefined()
})
