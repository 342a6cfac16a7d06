import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createTestData } from '@wisp/data/testing'
import type { RefundParams } from './refundParams'
import { useRefundAmount } from './useRefundAmount'

const params: RefundParams = { chargeId: 'ch_1', amount: 4250, amountRefunded: 1000, currency: 'usd' }

const setUp = (charge: unknown) =>
  renderHook(() => useRefundAmount(params), {
    wrapper: createTestData({ 'GET /v1/charges/:charge': charge }).Provider,
  })

test.each<[typed: number, amount: number, isValid: boolean, isTooHigh: boolean]>([
  [3249, 3249, true, false],
  [325, 325, true, false],
  [0, 0, false, false],
  [3251, 3251, false, true],
  [Number.NaN, Number.NaN, false, false],
])('%d can be refunded of 32.50: %d, %s', (typed, amount, isValid, isTooHigh) => {
  const { result } = setUp(() => new Promise(() => {}))
  expect(result.current).toMatchObject({ amount: 3250, isValid: true })
  act(() => result.current.setAmount(typed))
  expect(result.current).toMatchObject({ amount, isValid, isTooHigh })
})

test('an amount refunded in the meantime is no longer offered', async () => {
  const { result } = setUp({ id: 'ch_1', object: 'charge', amount: 4250, amount_refunded: 4000 })
  act(() => result.current.setAmount(3000))
  await waitFor(() => expect(result.current).toMatchObject({ remaining: 250, refunded: 4000 }))
  expect(result.current).toMatchObject({ amount: 3000, isTooHigh: true, isValid: false })
})
