/*
 * Runs the search hook against a fake `GET /v1/tillbook_search` and checks both directions: the
 * hits it hands back, and the input it sends, which `data.requests` records.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { createTestData } from '@wisp/data/testing'
import useTillbookSearchQuery from './useTillbookSearchQuery'

test('a hit of an unknown type does not break the other hits', async () => {
  const hits = [
    { id: 'new_1', object: 'brand_new' },
    { id: 'pi_1', object: 'payment_intent' },
  ]
  const data = createTestData({ 'GET /v1/tillbook_search': { count: 2, data: hits } })
  const { result } = renderHook(() => useTillbookSearchQuery(), { wrapper: data.Provider })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current.data?.v1TillbookSearch?.data).toMatchObject(hits)
})

// The first query has no letter outside a to z, so its digits are read: the thousands mark goes
// and the decimal mark becomes a point. The second has Arabic letters, so `readQuery` leaves its
// digit alone.
test.each([
  ['١٬٢٥٠٫٥٠ is:payments', '1250.50 is:payments'],
  ['متجر ٧', 'متجر ٧'],
])('"%s" is searched as "%s"', async (query, sent) => {
  const data = createTestData({ 'GET /v1/tillbook_search': { count: 0, data: [] } })
  renderHook(() => useTillbookSearchQuery({ variables: { input: { query } } }), { wrapper: data.Provider })
  await waitFor(() => expect(data.requests).toMatchObject([{ input: { query: sent } }]))
})

test("the request's URL leaves room for a text within the 8 KB that servers accept", async () => {
  const data = createTestData({ 'GET /v1/tillbook_search': { count: 0, data: [] } })
  renderHook(() => useTillbookSearchQuery(), { wrapper: data.Provider })
  await waitFor(() => expect(data.requests).toHaveLength(1))
  // `flat` lets a single value and an array take the same path: one `name[]` pair for each value.
  const pairs = Object.entries(data.requests[0]!.input).flatMap(([name, values]) =>
    [values].flat().map((value) => [`${name}[]`, String(value)]),
  )
  // The length is taken after percent-encoding, and without a query, so about 1000 characters
  // remain for the text.
  expect(String(new URLSearchParams(pairs)).length).toBeLessThan(7000)
})
