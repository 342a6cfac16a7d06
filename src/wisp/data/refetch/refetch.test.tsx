/*
 * Checks which requests a refetch sends, by mounting hooks against fake endpoints and counting the
 * recorded requests. The two queries share an operation name on purpose, so that matching by name
 * instead of by document would show up as an extra request. Each test waits for the initial loads
 * before it refetches, because the later counts build on them.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { gql } from '../documents'
import { createTestData } from '../testing'
import { testSchema } from '../testSchema'
import { useV1Query } from '../v1/useV1Query'
import {
  RefetchableQueryContextProvider,
  useRefetchableQueries,
  useRefetchRegisteredQueries,
  useRefetchTopLevelFieldQueries,
  useRegisterRefetchableQuery,
  useRegisterRefetchableTopLevelFieldQuery,
} from './RefetchableQueryContext'
import { useRefetchQueries } from './useRefetchQueries'

// Two features may use the same operation name.
const payoutQuery = gql`
  query SameNameQuery {
    v1PayoutsPayout(input: { payout: "po_1" }) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
    }
  }
`
const listQuery = gql`
  query SameNameQuery {
    v1Payouts @rest(method: "GET", runtimePath: "/v1/payouts") {
      hasMore: has_more
    }
  }
`

function setUp() {
  const data = createTestData(
    { 'GET /v1/payouts/:payout': { id: 'po_1' }, 'GET /v1/payouts': { has_more: false } },
    { v1Schema: testSchema },
  )
  // The second provider is nested deliberately: the tests also pass through the case where an
  // inner provider defers to the outer one.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <RefetchableQueryContextProvider>
        <RefetchableQueryContextProvider>{children}</RefetchableQueryContextProvider>
      </RefetchableQueryContextProvider>
    </data.Provider>
  )
  return { data, wrapper, names: () => data.requests.map(({ name }) => name) }
}

test('refetching matches by document, and skips what is not mounted', async () => {
  const { wrapper, names } = setUp()
  const { result, rerender } = renderHook(
    ({ skip }: { skip: boolean }) => {
      useV1Query(payoutQuery)
      useV1Query(listQuery, { skip })
      return useRefetchQueries()
    },
    { wrapper, initialProps: { skip: false } },
  )
  await waitFor(() => expect(names()).toHaveLength(2))
  // Two loads are already recorded, so the entry after them is the refetch. Matching by name would
  // have added the payout request as well.
  await act(() => result.current([listQuery]))
  expect(names().slice(2)).toEqual(['GET /v1/payouts'])
  // Once skipped, the list query is no longer mounted, so the same call leaves the count at 3.
  rerender({ skip: true })
  await act(() => result.current([listQuery]))
  expect(names()).toHaveLength(3)
})

test('a document stays registered until the last component that registered it unmounts', async () => {
  const { wrapper, names } = setUp()
  const { result, rerender } = renderHook(
    ({ count }: { count: number }) => {
      useV1Query(payoutQuery)
      useRegisterRefetchableQuery(payoutQuery)
      // With a count of 2 the payout document is registered twice but listed once. Going down to 1
      // swaps this registration for the list document, which removes one of the two payout entries
      // and leaves the other.
      useRegisterRefetchableQuery(count > 1 ? payoutQuery : listQuery)
      return { queries: useRefetchableQueries(), refetch: useRefetchRegisteredQueries() }
    },
    { wrapper, initialProps: { count: 2 } },
  )
  expect(result.current.queries).toEqual([payoutQuery])
  rerender({ count: 1 })
  expect(result.current.queries).toEqual([payoutQuery, listQuery])
  await waitFor(() => expect(names()).toHaveLength(1))
  // The list document is registered here but no component runs it, so only the payout query is
  // sent again and the total goes from 1 to 2.
  await act(() => result.current.refetch())
  expect(names()).toHaveLength(2)
})

test('a query registered under several root fields is refetched once', async () => {
  const { wrapper, names } = setUp()
  const { result } = renderHook(
    () => {
      useV1Query(listQuery)
      useRegisterRefetchableTopLevelFieldQuery(['v1Payouts', 'v1Balance'], listQuery)
      return useRefetchTopLevelFieldQueries(['v1Payouts', 'v1Balance'])
    },
    { wrapper },
  )
  await waitFor(() => expect(names()).toHaveLength(1))
  // Both fields lead to the same document, so one request is added, not two.
  await act(() => result.current())
  expect(names()).toHaveLength(2)
})
