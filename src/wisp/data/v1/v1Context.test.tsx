import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { gql } from '../documents'
import { Headers } from '../Headers'
import { createTestData, type TestRequest } from '../testing'
import { testSchema } from '../testSchema'
import { addContextHeaders } from './addContextHeaders'
import { useV1Query } from './useV1Query'
import type { V1ContextInput } from './V1Context'
import { V1Provider } from './V1Provider'
import { useV1LazyQuery } from './useV1LazyQuery'

test.each<[V1ContextInput, object]>([
  [{ accountId: null, id: null, apiKey: null }, {}],
  [
    { accountId: '', id: '', liveMode: 'FORCE_TEST' },
    { 'zorvak-account': '', 'zorvak-livemode': 'false' },
  ],
  [{ accountId: 'acct_2', id: 'acct_1' }, { 'zorvak-account': 'acct_2' }],
  [
    { apiKey: 'key', liveMode: 'FORCE_LIVE', betaHeaders: { a_beta: 'v1', b_beta: 'v2' } },
    { authorization: 'Bearer key', 'zorvak-livemode': 'true', 'zorvak-beta': 'a_beta=v1; b_beta=v2' },
  ],
])('the context %j is written as headers', (context, expected) => {
  const headers = new Headers()
  addContextHeaders(headers, context)
  expect(headers.getFetchHeaders()).toEqual(expected)
})

const listQuery = gql<object, { v1Context: V1ContextInput }>`
  query ListQuery($v1Context: V1ContextInput!) {
    v1Payouts(v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      hasMore: has_more
    }
  }
`

test('an operation overrides single fields of the provided context', async () => {
  const data = createTestData({ 'GET /v1/payouts': { has_more: false } }, { v1Schema: testSchema })
  renderHook(
    () => useV1Query(listQuery, { variables: { v1Context: { betaHeaders: { status_beta: 'v1' } } } }),
    { wrapper: data.Provider },
  )
  await waitFor(() => expect(data.requests).toHaveLength(1))
  expect(data.requests[0]?.headers).toMatchObject({
    'zorvak-account': 'acct_test',
    'zorvak-livemode': 'true',
    'zorvak-beta': 'status_beta=v1',
  })
})

test('each account has its own cached data, and a lazy run uses the account current at that time', async () => {
  const data = createTestData(
    {
      'GET /v1/payouts': ({ headers }: TestRequest) => ({ has_more: headers['zorvak-account'] === 'acct_2' }),
    },
    { v1Schema: testSchema },
  )
  let accountId = 'acct_1'
  const { result, rerender } = renderHook(
    () => ({ read: useV1Query(listQuery), run: useV1LazyQuery(listQuery)[0] }),
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <data.Provider>
          <V1Provider accountId={accountId}>{children}</V1Provider>
        </data.Provider>
      ),
    },
  )
  const { run } = result.current
  await waitFor(() => expect(result.current.read.data).toMatchObject({ v1Payouts: { hasMore: false } }))
  accountId = 'acct_2'
  rerender({})
  expect(result.current.read.data).toBeUndefined()
  await act(async () => expect(await run()).toMatchObject({ data: { v1Payouts: { hasMore: true } } }))
  await waitFor(() => expect(result.current.read.data).toMatchObject({ v1Payouts: { hasMore: true } }))
})
