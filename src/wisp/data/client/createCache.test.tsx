/*
 * Tests how cached records are merged, using two queries that read the same payout but different
 * fields of its card, which has no id. A private query then shows the opposite case, where nothing
 * may be kept between mounts.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { gql } from '../documents'
import { createTestData } from '../testing'
import { testSchema } from '../testSchema'
import { useV1Query } from '../v1/useV1Query'

const brandQuery = gql<{ v1PayoutsPayout: { card: Record<string, unknown> } }>`
  query CardQuery {
    v1PayoutsPayout(input: { payout: "po_1" }) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      metadata
      card {
        brand
      }
    }
  }
`
const monthQuery = gql<{ v1PayoutsPayout: { card: Record<string, unknown> } }>`
  query CardQuery {
    v1PayoutsPayout(input: { payout: "po_1" }) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      metadata
      card {
        expMonth: exp_month
      }
    }
  }
`
const numberQuery = gql`
  query CardNumberQuery @private {
    v1PayoutsPayout(input: { payout: "po_1" }) @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
    }
  }
`

test('operations that select different fields of a record without an id do not overwrite each other', async () => {
  // Gives each response a different metadata key, `order_0` and then `order_1`, so the test can
  // tell replacing from merging.
  let orders = 0
  const answer = () => ({
    id: 'po_1',
    metadata: { [`order_${orders++}`]: 1 },
    card: { brand: 'Card', exp_month: 5 },
  })
  const data = createTestData({ 'GET /v1/payouts/:payout': answer }, { v1Schema: testSchema })
  // The second query starts skipped, so that its response arrives when the cache already holds a
  // card with only a brand.
  const { result, rerender } = renderHook(
    ({ skip }: { skip: boolean }) => [useV1Query(brandQuery), useV1Query(monthQuery, { skip })],
    { wrapper: data.Provider, initialProps: { skip: true } },
  )
  await waitFor(() => expect(result.current[0]?.data).toBeDefined())
  rerender({ skip: false })
  // The new card has to join the cached one: the month appears here, and the brand must still be
  // there for the first query below.
  await waitFor(() => expect(result.current[1]?.data?.v1PayoutsPayout.card).toMatchObject({ expMonth: 5 }))
  // Free-form JSON is replaced, not merged.
  expect(result.current[0]?.data?.v1PayoutsPayout).toMatchObject({
    card: { brand: 'Card' },
    metadata: { order_1: 1 },
  })
  // One request per query. Had the second response dropped the brand, the first query would have
  // missing data and could fetch again.
  expect(data.requests).toHaveLength(2)
})

test('a private operation is not cached', async () => {
  const data = createTestData({ 'GET /v1/payouts/:payout': { id: 'po_1' } }, { v1Schema: testSchema })
  // Each round mounts the query afresh with the same client. A cached result would leave the count
  // at 1 in the second round, where 2 is expected.
  for (let times = 1; times <= 2; times++) {
    const { result, unmount } = renderHook(() => useV1Query(numberQuery), { wrapper: data.Provider })
    await waitFor(() => expect(result.current.data).toBeDefined())
    expect(data.requests).toHaveLength(times)
    // Ends the round's query, so the next mount cannot get its data from a screen that is still
    // showing it.
    unmount()
  }
})
