import { act, renderHook, waitFor } from '@testing-library/react-native'
import { announceChange } from '../client/links/changes'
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
  /** Of the list in each render; 0 while it reports loading. */
  const lengths: number[] = []
  const view = renderHook(
    (props: { status: string }) => {
      const list = usePaged(useListQuery, 'v1Payouts', {
        variables: { input: props },
        notifyOnNetworkStatusChange: true,
      })
      lengths.push(list.loading ? 0 : (list.data?.length ?? 0))
      return { refetchQueries: useRefetchQueries(), ...list }
    },
    { wrapper: data.Provider, initialProps: { status } },
  )
  const ids = () => view.result.current.data?.map((row) => row.id).join(' ')
  return { ...view, data, ids, lengths, more: () => act(() => void view.result.current.fetchMore?.()) }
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

describe('a page that is loading when another filter is chosen', () => {
  /** Neither the page nor the list of the new filter has arrived. */
  async function chooseAnother() {
    const answers: ((answer: object) => void)[] = []
    const view = render(({ input }) =>
      input.starting_after || input.status === 'failed'
        ? new Promise((resolve) => void answers.push(resolve))
        : page(['a']),
    )
    await waitFor(() => expect(view.ids()).toBe('a'))
    view.more()
    view.rerender({ status: 'failed' })
    await waitFor(() => expect(answers).toHaveLength(2))
    return { ...view, answers }
  }

  test('is dropped if it arrives before the new list', async () => {
    const { ids, answers } = await chooseAnother()
    await act(async () => answers[0]?.(page(['b'])))
    await act(async () => answers[1]?.(page(['x'])))
    await waitFor(() => expect(ids()).toBe('x'))
  })

  test('shows if the first filter is chosen again', async () => {
    const { result, ids, rerender, answers } = await chooseAnother()
    rerender({ status: 'paid' })
    await act(async () => answers.forEach((answer) => answer(page(['b']))))
    await waitFor(() => expect(ids()).toBe('a b'))
    expect(result.current.loading).toBe(false)
  })
})

test.each([
  ['joins the row that a new one has pushed off the end', useQueryPaginated, 'x a', 'c d', 'x a b c d'],
  ['does so in a list paged by offset', useQueryOffsetPaginated, 'x a', 'b c', 'x a b c'],
  ['is dropped if only new rows are left, or some would be missing', useQueryPaginated, 'x y', 'c d', 'x y'],
])('a page that arrives after a renewal %s', async (_, usePaged, renewed, late, expected) => {
  let first = 'a b'
  let answerLate = () => {}
  const serve = (list: string) => page(list.split(' '), true, 9)
  const { result, ids, more, data } = render(
    ({ input }) =>
      input.starting_after || input.offset
        ? new Promise((resolve) => void (answerLate = () => resolve(serve(late))))
        : serve(first),
    usePaged as never,
  )
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)))
  await waitFor(() => expect(ids()).toBe('a b'))
  more()
  first = renewed
  act(() => data.returnToScreen())
  await settle()
  answerLate()
  await settle()
  expect(result.current.fetchingMore).toBe(false)
  expect(ids()).toBe(expected)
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

describe('with later pages', () => {
  const start = Date.now()
  let now = start
  beforeEach(() => {
    // Long after the changes of earlier tests.
    now += 3_600_000
    jest.spyOn(Date, 'now').mockImplementation(() => now)
  })
  afterEach(() => jest.restoreAllMocks())

  /** A server that lists these rows in pages of two. "b*" is row b after a change. */
  const serve = (list: string): Answer => {
    const all = list.split(' ').map((row) => ({ id: row[0], created: row.length }))
    return ({ input }) => {
      const from = all.findIndex(({ id }) => id === input.starting_after) + 1
      return { data: all.slice(from, from + 2), has_more: from + 2 < all.length }
    }
  }

  /** The list a–h, of which the user has seen a–f. */
  async function scroll() {
    let answer = serve('a b c d e f g h')
    const view = render(async (request) => {
      // Lets each page render before the next one.
      await new Promise((resolve) => setTimeout(resolve))
      return answer(request)
    })
    const { result, data, lengths } = view
    const rowsNow = () => result.current.data?.map((row) => row.id + '*'.repeat(row.createdTs - 1)).join(' ')
    await waitFor(() => expect(rowsNow()).toBe('a b'))
    view.more()
    await waitFor(() => expect(rowsNow()).toBe('a b c d'))
    view.more()
    await waitFor(() => expect(rowsNow()).toBe('a b c d e f'))
    data.requests.length = 0
    lengths.length = 0
    const asked = () => data.requests.map(({ input }) => input.starting_after ?? 'start')
    /** Waits until nothing is requested or rendered any more. */
    const settle = async () => {
      const count = () => data.requests.length + lengths.length
      for (let before = -1; before !== count();) {
        before = count()
        await act(() => new Promise((resolve) => setTimeout(resolve, 20)))
      }
    }
    return {
      ...view,
      rows: rowsNow,
      shortest: () => Math.min(...lengths),
      answer: (next: Answer) => void (answer = next),
      /** As this server, but the page after one row waits for the returned function. */
      answerLate: (server: Answer, after: string | undefined) => {
        let respond = () => {}
        answer = (request) =>
          request.input.starting_after === after
            ? new Promise((resolve) => void (respond = () => resolve(server(request))))
            : server(request)
        return async () => {
          respond()
          await settle()
        }
      },
      asked,
      settle,
      /** Resolves to the rows after which pages were requested. */
      returnAfter: async (minutes: number) => {
        now += minutes * 60_000
        data.requests.length = 0
        act(() => data.returnToScreen())
        await settle()
        return asked()
      },
    }
  }

  test.each([
    ['a row has changed', 'a b c d e* f g h', 'a b c d e* f', 'start b d', 6],
    ['a row has left', 'a b c e* f g h', 'a b c e* f g', 'start b e', 5],
    ['a row has come in at the end of a page', 'a b c x d e* f g h', 'a b c x d e* f g', 'start b x e', 6],
    ['all later rows are others', 'a b u v w x y z', 'a b u v w x', 'start b v', 6],
    ['the list ends sooner', 'a b c*', 'a b c*', 'start b', 3],
  ])('after a change, every page is read again: %s', async (_, server, expected, asked, shortest) => {
    const list = await scroll()
    list.answer(serve(server))
    announceChange()
    expect(await list.returnAfter(0)).toEqual(asked.split(' '))
    expect(list.rows()).toBe(expected)
    expect(list.result.current.fetchMore !== undefined).toBe(expected !== server)
    expect(list.shortest()).toBeGreaterThanOrEqual(shortest)
  })

  test('that happens after five minutes away too, and again when the server has caught up with a change', async () => {
    const { returnAfter } = await scroll()
    const all = ['start', 'b', 'd']
    expect([await returnAfter(4), await returnAfter(4)]).toEqual([['start'], ['start']])
    expect([await returnAfter(5), await returnAfter(4)]).toEqual([all, ['start']])
    announceChange()
    expect([await returnAfter(0), await returnAfter(0.1)]).toEqual([all, all])
    expect(await returnAfter(0)).toEqual(['start'])
  })

  test('new rows in front do not make the list grow with each renewal', async () => {
    const all = 'c d e f g h i j k l m n'.split(' ')
    const { ids, more, data } = render(({ input }) => {
      const from = all.indexOf(String(input.starting_after)) + 1
      return page(all.slice(from, from + 4))
    })
    const add = async (row: string) => {
      all.unshift(row)
      now += 5 * 60_000
      act(() => data.returnToScreen())
      await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
    }
    await waitFor(() => expect(ids()).toBe('c d e f'))
    await add('b')
    expect(ids()).toBe('b c d e')
    more()
    await waitFor(() => expect(ids()).toBe('b c d e f g h i'))
    await add('a')
    expect(ids()).toBe('a b c d e f g h')
    expect(data.requests).toHaveLength(5)
  })

  test('scrolling on after a change does not make the earlier pages current', async () => {
    const list = await scroll()
    announceChange()
    now += 60_000
    list.more()
    await list.settle()
    expect(await list.returnAfter(0)).toEqual(['start', 'b', 'd', 'f'])
  })

  test.each([
    ['is lost', loseConnection],
    ['is refused', refuse(500, { message: 'Broken' })],
  ])('when one of them %s, its rows stay until the next return', async (_, fail) => {
    const list = await scroll()
    const server = serve('a b c* d e* f g h')
    list.answer((request) => (request.input.starting_after === 'd' ? fail() : server(request)))
    announceChange()
    await list.returnAfter(1)
    expect(list.rows()).toBe('a b c* d e f')
    expect(list.result.current).toMatchObject({ error: undefined, loading: false })
    list.answer(server)
    await list.returnAfter(0)
    expect(list.rows()).toBe('a b c* d e* f')
  })

  test('the page that the user scrolls to meanwhile joins the list, even if its end has moved', async () => {
    const list = await scroll()
    const respond = list.answerLate(serve('a b c e f g h'), 'f')
    list.more()
    announceChange()
    await list.returnAfter(0)
    await respond()
    expect(list.rows()).toBe('a b c e f g h')
  })

  test('a server that repeats a page is not asked for it again', async () => {
    const list = await scroll()
    list.answer(() => page(['a', 'b']))
    announceChange()
    expect(await list.returnAfter(0)).toEqual(['start', 'b'])
    expect(list.ids()).toBe('a b c d e f')
  })

  test('a further renewal takes over from one that is still reading', async () => {
    const list = await scroll()
    const server = serve('a b c* d e* f g h')
    const respond = list.answerLate(server, 'b')
    announceChange()
    expect(await list.returnAfter(0)).toEqual(['start', 'b'])
    const respondAgain = list.answerLate(server, undefined)
    expect(await list.returnAfter(0)).toEqual(['start'])
    await respond()
    expect(list.asked()).toEqual(['start'])
    await respondAgain()
    expect(list.asked()).toEqual(['start', 'b', 'd'])
    expect(list.rows()).toBe('a b c* d e* f')
  })

  test.each<[string, string, (list: Awaited<ReturnType<typeof scroll>>) => unknown]>([
    ['another filter is chosen', 'a b', ({ rerender }) => rerender({ status: 'failed' })],
    ['the user pulls to refresh', 'a b', ({ result }) => result.current.refetch()],
    ['the list closes', 'a b c d e f', ({ unmount }) => unmount()],
    ['the account is switched', 'a b c d e f', ({ data }) => data.clear()],
  ])('no more of them are read once %s', async (_, expected, interrupt) => {
    const list = await scroll()
    const respond = list.answerLate(serve('a b c* d* e* f* g h'), 'b')
    announceChange()
    await list.returnAfter(0)
    await act(async () => void interrupt(list))
    await list.settle()
    list.data.requests.length = 0
    await respond()
    expect(list.rows()).toBe(expected)
    expect(list.asked()).toEqual([])
  })

  test('a filter that is left meanwhile and soon chosen again is read to its end', async () => {
    const list = await scroll()
    const respond = list.answerLate(serve('a b c d e* f g h'), 'b')
    announceChange()
    await list.returnAfter(0)
    list.rerender({ status: 'failed' })
    await respond()
    list.answer(serve('a b c d e* f g h'))
    list.rerender({ status: 'paid' })
    await list.settle()
    expect(list.rows()).toBe('a b c d e* f')
  })
})

test('timestamp paging sends the timestamp of the last item, if it has one', () => {
  const { result } = renderHook(useTimestampPaginator)
  const next = (last: object) => result.current({ other: 1, input: { a: 1 } }, last)
  expect(next({ createdTs: 5 })).toEqual({ other: 1, input: { a: 1, starting_after_ts: '5', limit: 20 } })
  expect(next({}).input.starting_after_ts).toBeUndefined()
})
