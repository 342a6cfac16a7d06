/*
 * Checks that a filter which was shown before is fetched again when it is chosen a second time.
 * One hook instance goes from no filter to a status filter and back, and the served answer changes
 * before each rerender.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { createTestData } from '@wisp/data/testing'
import { usePaymentData } from './usePaymentData'

const path = 'GET /ajax/payment_intents_with_legacy_charges'
const page = (display_status: string) => ({ data: [{ id: 'pi_1', display_status }], has_more: false })

test('selecting a filter again refetches its payments', async () => {
  const data = createTestData({ [path]: page('succeeded') })
  const { result, rerender } = renderHook(({ status }: { status?: string[] }) => usePaymentData({ status }), {
    wrapper: data.Provider,
    initialProps: {},
  })
  const until = (status: string | undefined) =>
    waitFor(() => expect(result.current.data?.[0]?.displayStatus).toBe(status))
  await until('succeeded')
  data.serve({ [path]: { data: [], has_more: false } })
  rerender({ status: ['successful'] })
  await until(undefined)
  data.serve({ [path]: page('refunded') })
  rerender({})
  // The first unfiltered answer, 'succeeded', is cached by now, so reading only the cache would
  // never reach 'refunded'.
  await until('refunded')
})
