/*
 * Drives the store through its hook, from picks and removals to a sign-out, and checks the order
 * of the items, the lifetime of the constraints and the fresh run after a session reset.
 */
import { act, renderHook } from '@testing-library/react-native'
import { resetSessionState } from '@/session/provider/sessionResets'
import { useSubscriptionCreateStore } from './subscriptionCreateStore'

const price = (priceId: string, quantity = 1) => ({
  priceId,
  productId: 'prod_1',
  productName: 'Bread',
  formattedPrice: null,
  currency: 'usd',
  unitAmount: 500,
  quantity,
  interval: 'month',
  intervalCount: 1,
})

test('the first pick sets the terms for all, and they last until the last one is gone', () => {
  const { result } = renderHook(useSubscriptionCreateStore)
  // Reads `result.current` at each call, so a change works on the latest render, and `act` applies
  // it before the next expectation.
  const run = (change: (store: ReturnType<typeof useSubscriptionCreateStore>) => void) =>
    act(() => change(result.current))
  const terms = { interval: 'month', intervalCount: 1, currency: 'usd' }

  run((store) => store.selectPrice(price('price_a')))
  run((store) => store.selectPrice(price('price_b')))
  // Picking the same price again replaces its item but keeps its first place, as assigning to an
  // existing key does not move it.
  run((store) => store.selectPrice(price('price_a', 3)))
  expect(
    Object.values(result.current.selection.items).map(({ priceId, quantity }) => [priceId, quantity]),
  ).toEqual([
    ['price_a', 3],
    ['price_b', 1],
  ])
  run((store) => store.deselectPrice({ priceId: 'price_a' }))
  expect(result.current.selection.constraints).toEqual(terms)
  run((store) => store.deselectPrice({ priceId: 'price_b' }))
  expect(result.current.selection.constraints).toBeNull()

  // Fills the emptied store again, so that the empty items after the sign-out prove a reset.
  run((store) => store.selectPrice(price('price_a')))
  const { flowId } = result.current.selection
  act(() => resetSessionState('signOut'))
  expect(result.current.selection).toMatchObject({ items: {}, constraints: null })
  expect(result.current.selection.flowId).not.toBe(flowId)
})
