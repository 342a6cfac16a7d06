/*
 * Walks the store behind new payment links through one long scenario, in which each step builds on
 * the selection left by the step before. It covers the order of prices, the life of a custom
 * range, and the removal of empty products and of everything on an account switch.
 */
import { act, renderHook } from '@testing-library/react-native'
import { resetSessionState } from '@/session/provider/sessionResets'
import { usePaymentLinkCreateStore } from './paymentLinkCreateStore'

const pick = (priceId: string, quantity = 1, productName = 'Bread') => ({
  productId: 'prod_1',
  productName,
  priceId,
  quantity,
  formattedPrice: null,
  recurring: false,
})

test('prices keep their order and range, and a product leaves with its last price or its account', () => {
  const { result } = renderHook(usePaymentLinkCreateStore)
  const run = (change: (store: ReturnType<typeof usePaymentLinkCreateStore>) => void) =>
    act(() => change(result.current))
  const product = () => result.current.selection.products['prod_1']
  const range = { min: 1, max: 99 }
  const [a, b] = [
    { productId: 'prod_1', priceId: 'price_a' },
    { productId: 'prod_1', priceId: 'price_b' },
  ]

  // A range for a price that is not picked is dropped and creates no product entry.
  run((store) => store.setCustomQuantity({ ...a, customQuantity: range }))
  expect(product()).toBeUndefined()
  run((store) => store.selectPrice(pick('price_a', 3)))
  run((store) => store.selectPrice(pick('price_b', 5, 'Renamed')))
  run((store) => store.setCustomQuantity({ ...a, customQuantity: range }))
  // Picking `price_a` again overwrites its quantity, 3 becoming 4, but keeps its range, its place
  // before `price_b` and the product name from the first pick.
  run((store) => store.selectPrice(pick('price_a', 4)))
  expect(product()).toMatchObject({
    name: 'Bread',
    prices: { price_a: { quantity: 4, customQuantity: range } },
  })
  expect(result.current.quantityForProduct('prod_1')).toBe(4)

  run((store) => store.deselectPrice(a))
  expect(result.current.quantityForProduct('prod_1')).toBe(5)
  // Deselecting deleted the old entry together with its range, so this pick starts with null and
  // now stands after `price_b`.
  run((store) => store.selectPrice(pick('price_a')))
  expect(product()?.prices['price_a']?.customQuantity).toBeNull()
  run((store) => store.deselectPrice(a))
  run((store) => store.deselectPrice(b))
  expect(product()).toBeUndefined()

  run((store) => store.selectPrice(pick('price_a')))
  act(() => resetSessionState('accountSwitch'))
  expect(result.current.selection).toEqual({ products: {} })
})
