import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Component, type ReactNode, Suspense } from 'react'
import { gql } from '../documents'
import { createTestData, loseConnection, refuse, type TestAnswers } from '../testing'
import { testSchema } from '../testSchema'
import { useUNSTABLE_V1Query } from '../v1/useUNSTABLE_V1Query'
import { useV1Mutation } from '../v1/useV1Mutation'
import { useV1Query } from '../v1/useV1Query'
import { skip } from './skip'
import { useUNSTABLE_Mutation } from './useUNSTABLE_Mutation'

type Payout = { id: string; amount: number }

const payoutQuery = gql<{ v1PayoutsPayout: Payout }, { input: { payout: string } }>`
  query PayoutQuery($input: Input!, $v1Context: V1ContextInput) {
    v1PayoutsPayout(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      amount
    }
  }
`
const numberQuery = gql<{ v1PayoutsPayout: { id: string } }, { input: { payout: string } }>`
  query NumberQuery($input: Input!) @private {
    v1PayoutsPayout(input: $input) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
    }
  }
`
const changeMutation = gql<{ v1PayoutsPayout: Payout }, { input: { payout: string } }>`
  mutation ChangeMutation($input: Input!) {
    v1PayoutsPayout(input: $input) @rest(method: "POST", runtimePath: "/v1/payouts/:payout") {
      id
      amount
    }
  }
`

const listQuery = gql<{ v1Payouts: { data: Payout[] } }, Record<string, unknown>>`
  query ListQuery {
    v1Payouts @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
      }
    }
  }
`

const GET = 'GET /v1/payouts/:payout'
const POST = 'POST /v1/payouts/:payout'
const variables = { input: { payout: 'po_1' } }
const read = { doc: payoutQuery, variables }
const payout = (amount: number) => ({ id: 'po_1', amount })
const refusal = refuse(403, { code: 'forbidden', message: 'Not yours' })

/** An error boundary that records the error, renders nothing, and resets through `tryAgain`. */
class Boundary extends Component<{ children: ReactNode; onReset: (reset: () => void) => void }> {
  override state: { error?: Error } = {}
  static getDerivedStateFromError = (error: Error) => ({ error })
  override componentDidCatch(error: Error) {
    raised.push(error.message)
    this.props.onReset(() => this.setState({ error: undefined }))
  }
  override render = () => (this.state.error ? null : this.props.children)
}

const raised: string[] = []
let tryAgain = () => {}

function setUp(answers: TestAnswers) {
  const data = createTestData(answers, { v1Schema: testSchema })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <Boundary onReset={(reset) => (tryAgain = reset)}>
        <Suspense fallback={null}>{children}</Suspense>
      </Boundary>
    </data.Provider>
  )
  const render = <Result, Props>(hook: (props: Props) => Result, initialProps?: Props) =>
    renderHook(hook, { wrapper, initialProps })
  return { ...data, render }
}

const useRead = ({ isOpen }: { isOpen: boolean }) => useUNSTABLE_V1Query(isOpen ? read : skip)

/** Advances time in steps, because React only renders at the end of each `act`. */
async function pass(time: number) {
  for (let step = 0; step < time; step += 100) await act(() => jest.advanceTimersByTimeAsync(100))
}

beforeEach(() => {
  raised.length = 0
  jest.spyOn(console, 'error').mockImplementation()
})

test('a query suspends until its response arrives, and shares it with identical queries', async () => {
  const { render, requests } = setUp({ [GET]: payout(1) })
  const { result, rerender } = render(() => [
    useUNSTABLE_V1Query(read),
    useUNSTABLE_V1Query({ ...read, variables: { input: { ...variables.input } } }),
    useUNSTABLE_V1Query(skip),
  ])
  expect(result.current).toBeNull()
  await waitFor(() => expect(result.current?.[0]?.data?.v1PayoutsPayout.amount).toBe(1))
  const [first, second, skipped] = result.current
  expect(second?.data).toBe(first?.data)
  expect(skipped).toMatchObject({ data: null, errors: null, isRefetching: false })
  rerender({})
  expect(result.current[0]).toBe(first)
  act(() => skipped?.refetch())
  expect(requests).toHaveLength(1)
})

test('a refetch keeps showing the previous data, also after a network failure', async () => {
  const { render, serve } = setUp({ [GET]: payout(1) })
  const { result } = render(() => useUNSTABLE_V1Query(read))
  await waitFor(() => expect(result.current).toMatchObject({ data: {}, isRefetching: false }))
  let answer = (_payout: object) => {}
  serve({ [GET]: () => new Promise((resolve) => void (answer = resolve)) })
  act(() => result.current.refetch())
  expect(result.current).toMatchObject({ isRefetching: true, data: { v1PayoutsPayout: { amount: 1 } } })
  await act(async () => answer(payout(2)))
  expect(result.current).toMatchObject({ isRefetching: false, data: { v1PayoutsPayout: { amount: 2 } } })
  serve({ [GET]: loseConnection })
  await act(async () => result.current.refetch())
  expect(result.current).toMatchObject({ errors: null, data: { v1PayoutsPayout: { amount: 2 } } })
})

test('an expected error is returned; any other is thrown until the boundary retries', async () => {
  const { render, serve, requests } = setUp({ [GET]: refusal })
  const expecting = render(() => useUNSTABLE_V1Query({ ...read, expectedErrors: ['forbidden'] }))
  await waitFor(() =>
    expect(expecting.result.current).toMatchObject({
      data: null,
      errors: { graphQlErrors: [{ message: 'Not yours' }] },
    }),
  )
  expecting.unmount()
  jest.useFakeTimers()
  const { result } = render(() => useUNSTABLE_V1Query(read))
  await pass(10)
  expect(raised).toEqual(['Not yours'])
  serve({ [GET]: payout(1) })
  await pass(1_000)
  await act(async () => tryAgain())
  await pass(10)
  expect(result.current.data?.v1PayoutsPayout.amount).toBe(1)
  expect(requests).toHaveLength(3)
  jest.useRealTimers()
})

test('a query with retries stays suspended, then throws the last error', async () => {
  jest.useFakeTimers()
  const { render, requests } = setUp({ [GET]: refuse(500, { message: 'Broken' }) })
  render(() => useUNSTABLE_V1Query({ ...read, retry: 1 }))
  await pass(900)
  expect([requests.length, raised]).toEqual([1, []])
  await pass(200)
  expect([requests.length, raised]).toEqual([2, ['Broken']])
  jest.useRealTimers()
})

test('a query polls as long as it is mounted', async () => {
  jest.useFakeTimers()
  const { render, requests } = setUp({ [GET]: payout(1) })
  const { unmount } = render(() => useUNSTABLE_V1Query({ ...read, pollInterval: 'frequent' }))
  await pass(10_500)
  expect(requests).toHaveLength(3)
  unmount()
  await pass(10_000)
  expect(requests).toHaveLength(3)
  jest.useRealTimers()
})

test('a reopened screen shows cached data, and refetches once it is stale', async () => {
  jest.useFakeTimers()
  const { render, requests } = setUp({ [GET]: () => payout(requests.length) })
  const { result, rerender } = render(useRead, { isOpen: false })
  const open = async () => {
    rerender({ isOpen: true })
    const first = result.current.data?.v1PayoutsPayout.amount
    await pass(100)
    const last = result.current.data?.v1PayoutsPayout.amount
    rerender({ isOpen: false })
    return [first, last]
  }
  expect(await open()).toEqual([undefined, 1])
  expect(await open()).toEqual([1, 1])
  await pass(31_000)
  expect(await open()).toEqual([1, 2])
  jest.useRealTimers()
})

test('a private result is evicted shortly after its screen stops reading it', async () => {
  jest.useFakeTimers()
  const { render, requests } = setUp({ [GET]: payout(1) })
  const secret = { doc: numberQuery, variables }
  const { result, rerender } = render(({ isOpen }) => useUNSTABLE_V1Query(isOpen ? secret : skip), {
    isOpen: true,
  })
  await pass(100)
  expect(result.current.data).toMatchObject({ v1PayoutsPayout: { id: 'po_1' } })
  rerender({ isOpen: false })
  await pass(1_100)
  rerender({ isOpen: true })
  expect(result.current.data).toBeNull()
  await pass(100)
  expect(requests).toHaveLength(2)
  jest.useRealTimers()
})

test('a cache reset leaves nothing for the next screen, and restarts pending queries', async () => {
  const { render, requests, clear, serve } = setUp({ [GET]: payout(1) })
  const { result, rerender } = render(useRead, { isOpen: true })
  await waitFor(() => expect(result.current).toMatchObject({ data: {} }))
  await act(async () => clear())
  expect(result.current.data?.v1PayoutsPayout.amount).toBe(1)
  expect(requests).toHaveLength(1)
  rerender({ isOpen: false })

  const answers: ((payout: object) => void)[] = []
  serve({ [GET]: () => new Promise((resolve) => void answers.push(resolve)) })
  rerender({ isOpen: true })
  await waitFor(() => expect(answers).toHaveLength(1))
  await act(async () => clear())
  await waitFor(() => expect(answers).toHaveLength(2))
  await act(async () => answers[0]?.(payout(8)))
  expect(result.current.data).toBeNull()
  await act(async () => answers[1]?.(payout(9)))
  expect(result.current.data?.v1PayoutsPayout.amount).toBe(9)

  // The query of a closed screen is not restarted.
  act(() => result.current.refetch())
  await waitFor(() => expect(answers).toHaveLength(3))
  rerender({ isOpen: false })
  await act(async () => clear())
  expect(answers).toHaveLength(3)
})

describe('a mutation', () => {
  const setUpChange = async () => {
    const list = { data: [payout(1)], has_more: false }
    const { render, ...data } = setUp({ [GET]: payout(1), [POST]: payout(5), 'GET /v1/payouts': list })
    const { result, rerender } = render(
      ({ isListOpen }) => ({
        suspending: useUNSTABLE_V1Query(read),
        classic: useV1Query(listQuery, { skip: !isListOpen }),
        change: useUNSTABLE_Mutation({ doc: changeMutation, invalidateTopLevelFields: ['v1Payouts'] }),
      }),
      { isListOpen: true },
    )
    await waitFor(() => expect(result.current?.classic.data).toBeDefined())
    const names = () => data.requests.map(({ name }) => name)
    return { ...data, result, rerender, names }
  }

  test('updates every reader of its records, and refetches what it invalidates', async () => {
    const { result, rerender, names } = await setUpChange()
    expect(names()).toEqual([GET, 'GET /v1/payouts'])
    await act(async () => {
      expect(await result.current.change({ variables })).toMatchObject({ errors: null })
    })
    expect(result.current.suspending.data?.v1PayoutsPayout.amount).toBe(5)
    await waitFor(() => expect(names().slice(2)).toEqual([POST, 'GET /v1/payouts']))
    rerender({ isListOpen: false })
    await act(async () => {
      await result.current.change({ variables })
    })
    expect(names().slice(4)).toEqual([POST])
    rerender({ isListOpen: true })
    await waitFor(() => expect(names().slice(5)).toEqual(['GET /v1/payouts']))
  })

  test('refetches the Suspense queries that it names by document', async () => {
    const { render, requests } = setUp({ [GET]: () => payout(requests.length), [POST]: { id: 'po_1' } })
    const options = { refetchQueries: [payoutQuery], awaitRefetchQueries: true }
    const { result } = render(() => ({
      read: useUNSTABLE_V1Query(read),
      change: useV1Mutation(changeMutation, options)[0],
    }))
    await waitFor(() => expect(result.current?.read.data).toBeTruthy())
    await act(async () => {
      await result.current.change({ variables })
    })
    expect(result.current.read.data?.v1PayoutsPayout.amount).toBe(3)
  })

  test.each([
    ['is refused', refusal, { graphQlErrors: [{ message: 'Not yours' }] }],
    ['gets no response', loseConnection, { networkErrors: [{ message: 'Network request failed' }] }],
    [
      'gets an empty response',
      null,
      { clientErrors: [{ message: 'The server did not say whether this worked.' }] },
    ],
  ])('that %s resolves with its errors', async (_what, answer, errors) => {
    const { result, serve } = await setUpChange()
    serve({ [POST]: answer })
    await act(async () => {
      expect(await result.current.change({ variables })).toMatchObject({ errors })
    })
  })
})
