import { useApolloClient } from '@apollo/client/react'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { type ReactNode, StrictMode, Suspense, useEffect } from 'react'
import { gql } from './documents'
import { createTestData } from './testing'
import { testSchema } from './testSchema'
import { useQueryPaginated } from './paginated/useQueryPaginated'
import { useV1Query } from './v1/useV1Query'
import { useV1LazyQuery } from './v1/useV1LazyQuery'
import { useUNSTABLE_V1Query } from './v1/useUNSTABLE_V1Query'
import { useV1JsonFetch } from './v1/v1FetchHooks'
import type { V1QueryOptions } from './v1/v1Types'

const listQuery = gql<{ v1Payouts: { data: { id: string }[]; hasMore: boolean } }, { input?: Record<string, unknown> }>`
  query ListQuery($input: ListInput, $v1Context: V1ContextInput) {
    v1Payouts(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
      }
      hasMore: has_more
    }
  }
`
const useListQuery = (options?: V1QueryOptions<typeof listQuery>) => useV1Query(listQuery, options)
const answers = { 'GET /v1/payouts': { data: [{ id: 'a' }], has_more: true } }

function slow() {
  const waiting: ((answer: unknown) => void)[] = []
  return { waiting, endpoint: () => new Promise((resolve) => void waiting.push(resolve)) }
}

const strict = (Provider: (props: { children?: ReactNode }) => ReactNode) =>
  function Wrapper({ children }: { children: ReactNode }) {
    return (
      <StrictMode>
        <Provider>
          <Suspense fallback={null}>{children}</Suspense>
        </Provider>
      </StrictMode>
    )
  }

test('A strict: one request', async () => {
  const data = createTestData({ ...answers, 'GET /v1/x': { a: 1 } }, { v1Schema: testSchema })
  const onCompleted = jest.fn()
  const { result } = renderHook(() => ({ q: useListQuery({ onCompleted, fetchPolicy: 'network-only' }), f: useV1JsonFetch('/v1/x') }), {
    wrapper: strict(data.Provider),
  })
  await waitFor(() => expect(result.current.q.data && result.current.f.data).toBeTruthy())
  await act(async () => new Promise((r) => setTimeout(r, 50)))
  console.log('A', data.requests.map((r) => r.name), onCompleted.mock.calls.length)
})

test('D strict lazy in effect', async () => {
  const data = createTestData(answers, { v1Schema: testSchema })
  const onCompleted = jest.fn()
  const { result, unmount } = renderHook(
    () => {
      const [run, state] = useV1LazyQuery(listQuery, { onCompleted, fetchPolicy: 'network-only' })
      useEffect(() => void run().then(() => {}), [run])
      return state
    },
    { wrapper: strict(data.Provider) },
  )
  await waitFor(() => expect(result.current.data).toBeTruthy())
  await act(async () => new Promise((r) => setTimeout(r, 50)))
  console.log('D', data.requests.map((r) => r.name), onCompleted.mock.calls.length, result.current.loading)
  unmount()
})

test('B abandoned suspended read', async () => {
  const s = slow()
  const data = createTestData({ 'GET /v1/payouts': s.endpoint }, { v1Schema: testSchema })
  let client: ReturnType<typeof useApolloClient> | undefined
  function Client() {
    client = useApolloClient()
    return null
  }
  const { unmount } = renderHook(() => useUNSTABLE_V1Query({ doc: listQuery }), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <data.Provider>
        <Client />
        <Suspense fallback={null}>{children}</Suspense>
      </data.Provider>
    ),
  })
  await waitFor(() => expect(s.waiting).toHaveLength(1))
  unmount()
  await act(async () => data.clear())
  await act(async () => new Promise((r) => setTimeout(r, 50)))
  console.log('B requests', s.waiting.length)
  await act(async () => s.waiting.forEach((answer) => answer(answers['GET /v1/payouts'])))
  await act(async () => new Promise((r) => setTimeout(r, 50)))
  console.log('B cache', JSON.stringify(client?.cache.extract()))
})

test('C late page', async () => {
  const s = slow()
  const data = createTestData({
    'GET /v1/payouts': ({ input }: { input: Record<string, unknown> }) => (input.starting_after ? s.endpoint() : answers['GET /v1/payouts']),
  }, { v1Schema: testSchema })
  const { result } = renderHook(
    () => useQueryPaginated(useListQuery, 'v1Payouts', { variables: { input: { a: 1 } }, notifyOnNetworkStatusChange: true }),
    { wrapper: data.Provider },
  )
  await waitFor(() => expect(result.current.data).toBeTruthy())
  act(() => result.current.fetchMore?.())
  await waitFor(() => expect(s.waiting).toHaveLength(1))
  await act(async () => data.clear())
  await waitFor(() => expect(s.waiting).toHaveLength(2))
  await act(async () => s.waiting[1]?.({ data: [{ id: 'b' }], has_more: false }))
  await act(async () => new Promise((r) => setTimeout(r, 50)))
  console.log('C', result.current.data, result.current.fetchingMore, result.current.loading, data.requests.length)
})
