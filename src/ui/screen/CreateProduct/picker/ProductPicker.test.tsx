/*
 * Tests the product picker through its rendered screen, with prepared answers for two endpoints:
 * the catalogue, and the search that serves typed text and the currency filter. The small builders
 * make records that count as on sale unless a test overrides them. The tests then check both the
 * rows on screen and the requests sent, since paging and delayed typing show only in the latter.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { ProductPicker, type ProductPickerProps } from './ProductPicker'

const catalogue = 'GET /v1/products'
const search = 'GET /v1/tillbook_search'

/**
 * The overrides are spread last, so they replace defaults such as active or product.
 */
const price = (id: string, product: string, more: object = {}) => ({
  id,
  object: 'price',
  active: true,
  currency: 'usd',
  unit_amount: 500,
  recurring: { interval: 'month', interval_count: 1 },
  product: { id: product, object: 'product', name: `Box ${product}` },
  ...more,
})
/**
 * By default a product has one active price and no more to load; has_more here concerns its
 * prices, not the page of products.
 */
const product = (id: string, prices: object[] = [price(`price_${id}`, id)], has_more = false) => ({
  id,
  object: 'product',
  name: `Box ${id}`,
  prices: { data: prices, has_more, total_count: prices.length },
})
const page = (data: object[], has_more = false) => ({ data, has_more })
/**
 * A count above the number of records tells the picker that more can be loaded.
 */
const hits = (data: object[], count = data.length) => ({ data, count })

const messages = {
  emptyStateHeading: 'Nothing here',
  emptyStateMessage: 'Add one',
  errorTitle: 'It broke',
  errorSubtitle: 'Sorry',
}
const open = (answers: TestAnswers, props: Partial<ProductPickerProps> = {}) =>
  renderScreen(<ProductPicker rowStyle="list" messages={messages} {...props} />, { answers })

/**
 * Replaces the whole text of the box; it does not append to it.
 */
const type = (text: string) => fireEvent.changeText(screen.getByTestId('search-input'), text)
/**
 * Moves the fake clock inside act, so that state updates set off by the timers are applied before
 * the test goes on.
 */
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

test('a search starts with the third letter, once the typing has paused', async () => {
  const app = await open({ [catalogue]: page([product('a')]), [search]: hits([product('b')]) })
  await screen.findByText('Box a')
  type('bo')
  // Two letters are too few, even after the full pause of 400 ms. Below, each 399 ms falls just
  // short, and typing "boxe" restarts the pause, so "box" is never searched.
  await wait(400)
  type('box')
  await wait(399)
  type('boxe')
  await wait(399)
  expect(app.requests(search)).toEqual([])
  await screen.findByText('Box b')
  expect(app.requests(search)).toMatchObject([{ input: { query: 'is:products boxe', count: '45' } }])
  type('')
  await screen.findByText('Box a')
})

test('a currency searches the prices, and folds them into their products', async () => {
  // The price keeps its unit_amount of 500, yet the row has to show $7.00, which comes from the
  // first tier.
  const tiers = { billing_scheme: 'tiered', tiers_mode: 'graduated', tiers: [{ unit_amount: 700 }] }
  // Prices 1 and 3 share product a, hence "2 prices" in one row. The product of price 4 is deleted
  // and must not appear.
  const found = [
    price('1', 'a'),
    price('2', 'b', tiers),
    price('3', 'a', { recurring: { interval: 'year', interval_count: 1 } }),
    price('4', 'gone', { product: { id: 'gone', object: 'product', deleted: true, name: 'Gone' } }),
  ]
  const onProductPress = jest.fn()
  const app = await open({ [search]: hits(found) }, { currencyFilter: 'usd', onProductPress })
  expect(await screen.findByText('2 prices')).toBeOnTheScreen()
  expect(screen.getByText(/\$7\.00/)).toBeOnTheScreen()
  expect(screen.queryByText('Gone')).toBeNull()
  fireEvent.press(screen.getByText('Box a'))
  expect(onProductPress).toHaveBeenLastCalledWith(
    expect.objectContaining({ id: 'a', mayHaveOtherPrices: false }),
  )

  // With a typed text the search may leave out prices of the same product, so mayHaveOtherPrices
  // turns true.
  type('box')
  await wait(400)
  fireEvent.press(await screen.findByText('Box b'))
  expect(onProductPress).toHaveBeenLastCalledWith(expect.objectContaining({ mayHaveOtherPrices: true }))
  expect(app.requests(search).map(({ input }) => input['query'])).toEqual([
    'is:prices currency:usd sort:-created',
    'is:prices currency:usd box',
  ])
  expect(app.requests(catalogue)).toEqual([])
})

test('only what is on sale is listed, and a page without any leads to the next one', async () => {
  const archived = (id: string) => price(id, id, { active: false })
  // Both products have only an archived price and nothing further to load, so this page yields no
  // row and the picker must go on after b, its last id.
  const first = [product('a', [archived('a')]), product('b', [archived('b')])]
  // Product c stays although its known price is archived, because has_more says that others exist.
  // With d that makes two rows.
  const second = [product('c', [archived('c')], true), product('d')]
  const app = await open({
    [catalogue]: ({ input }: TestRequest) => (input['starting_after'] ? page(second) : page(first, true)),
  })
  await screen.findByText('Box c')
  expect(screen.getAllByText(/^Box/)).toHaveLength(2)
  expect(app.requests(catalogue)[1]).toMatchObject({ input: { active: 'true', starting_after: 'b' } })
  expect(screen.queryByText('Nothing here')).toBeNull()
})

// The first case stops after the second request, which brings nothing new. In the second case the
// ids keep changing, so only a limit ends it, after 21 requests.
test.each([
  { finding: 'the same again', getId: () => '1', requests: 2 },
  { finding: 'only what is filtered out', getId: (offset: string) => `from ${offset}`, requests: 21 },
])('pages with $finding do not load for ever', async ({ getId, requests }) => {
  const answer = ({ input }: TestRequest) => hits([price(getId(String(input['offset'])), 'a')], 9999)
  const app = await open({ [search]: answer }, { currencyFilter: 'usd', shouldShowProduct: () => false })
  await waitFor(() => expect(app.requests(search)).toHaveLength(requests), { timeout: 10_000 })
  await screen.findByText('Nothing here')
  // Gives a further request time to appear before the number is checked again.
  await wait(5000)
  expect(app.requests(search)).toHaveLength(requests)
})

test('a failed load can be tried again, and an empty catalogue says so', async () => {
  const app = await open({ [catalogue]: refuse(500, { message: 'Down' }) })
  await screen.findByText('It broke')
  expect(screen.queryByText('Nothing here')).toBeNull()
  // Swaps the answer before the retry, so the same screen goes from the error to the empty state.
  app.serve({ [catalogue]: page([]) })
  fireEvent.press(screen.getByText('Try again'))
  await screen.findByText('Nothing here')
  await waitFor(() => expect(screen.queryByText('It broke')).toBeNull())
})
