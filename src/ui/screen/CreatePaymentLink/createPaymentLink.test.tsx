/*
 * Runs the whole payment link flow through its real routes, from picking products over the review
 * to the created link, with the server replaced by canned answers. openFlow renders the start
 * screen and merges a test's own answers over the defaults, and small helpers press rows and move
 * to the review. Tests then check what is on the screen, where the router stands and which
 * requests were sent. Picks sit in a store outside the components, so it is reset after each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { resetPaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { loseConnection, refuse } from '@wisp/data/testing'

/**
 * Method and path together form the key, both for giving an answer and for reading back the
 * requests that were sent.
 */
const products = 'GET /v1/products'
const prices = 'GET /v1/prices'
const create = 'POST /v1/payment_links'
const taxStatus = 'GET /ajax/tax_product/settings_status'
const taxSettings = 'GET /ajax/tax_product/settings'

/**
 * Builds a product with one price for each object passed in. sold('bread', 'Bread', {}, monthly)
 * gives bread_price_1 at 1200 and bread_price_2 at 1300 with a monthly interval, the first being
 * the default. A price's own fields are spread last, so they override the generated ones.
 */
const sold = (id: string, name: string, ...own: object[]) => {
  const product = { id, object: 'product', name, description: null, unit_label: null }
  const data = own.map((price, index) => ({
    id: `${id}_price_${index + 1}`,
    active: true,
    currency: 'usd',
    unit_amount: 1200 + index * 100,
    product,
    ...price,
  }))
  return { ...product, created: 1, prices: { data, has_more: false }, default_price: data[0] }
}
const monthly = { recurring: { interval: 'month', interval_count: 1, usage_type: 'licensed' } }
const mug = sold('mug', 'Mug', {})
const bread = sold('bread', 'Bread', {}, monthly)
const link = {
  id: 'plink_1',
  object: 'payment_link',
  currency: 'usd',
  url: 'https://buy.example/mug',
  automatic_tax: { enabled: false },
  tillbook_computed: { amount_total: 1200, has_one_time_price: true, interval: null, interval_count: null },
  line_items: { data: [{ id: 'li_1', quantity: 1, price: mug.prices.data[0] }] },
}

/**
 * The answers are taken out of the options first. If they were spread with the rest, a test that
 * changes one answer would lose all the others. By default automatic tax cannot be enabled, so
 * tests about taxes override taxStatus.
 */
const openFlow = ({ answers, ...options }: ScreenOptions = {}) =>
  renderScreen('/createPaymentLink', {
    rights: ['payment_links_write'],
    ...options,
    answers: {
      [products]: { data: [mug, bread], has_more: false },
      [taxStatus]: { can_enable_automatic_tax: false },
      [taxSettings]: { tillbook_default_automatic_tax_enabled: true, default_tax_behavior: 'exclusive' },
      [create]: link,
      ...answers,
    },
  })
const row = (name: RegExp) => screen.findByRole('button', { name })
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }))
/**
 * Waits for the review's heading, so that what follows does not query the product list.
 */
const review = async () => {
  await press(/^Continue/)
  await screen.findByText('Review')
}
/**
 * Looks the button up anew on each call and throws when it is absent, which lets waitFor poll its
 * current state.
 */
const createButton = () => screen.getByRole('button', { name: 'Create link' })

test('a link cannot be created without the right to', async () => {
  const app = await openFlow({ rights: [] })
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})

test.each([
  [['payment_links_write', 'product_write'], 1],
  [['payment_links_write'], 0],
])('with the rights %j, %d button creates a product', async (rights, count) => {
  await openFlow({ rights })
  // Waits for the list first. Otherwise a count of 0 could merely mean that the screen had not
  // loaded yet.
  await row(/^Mug/)
  expect(screen.queryAllByRole('button', { name: 'Add a product' })).toHaveLength(count)
})

test('a product with one price is picked in its row, any other through its prices', async () => {
  await openFlow()
  expect(await row(/^Continue$/)).toBeDisabled()
  fireEvent.press(await row(/^Mug/))
  // Finds a single match because only Mug has a counter in its row: Bread has two prices and shows
  // an Edit button. Mug goes from 1 to 2.
  await press('Increase quantity')
  fireEvent.press(await row(/^Bread/))
  await screen.findByText('Pick a price')
  // Both of Bread's prices are listed, but only the first is its default_price.
  expect(screen.getAllByText('Default')).toHaveLength(1)
  fireEvent.press(await row(/month/))
  fireEvent.press(await row(/^Done/))
  await review()
  expect(screen.getByText('2')).toBeOnTheScreen()
  expect(screen.getByText(/month/)).toBeOnTheScreen()

  // What changes in the review also shows in the rows.
  fireEvent.press(screen.getAllByLabelText('Increase quantity').at(0)!)
  // Going back must show the quantity changed in the review: Mug's counter went from 2 to 3.
  await act(async () => router.back())
  await screen.findByText('Pick a product')
  expect(screen.getByText('3')).toBeOnTheScreen()
  // A press on a picked row removes it whatever its quantity, so Mug's 3 drops to 0 and Bread
  // alone is counted.
  fireEvent.press(await row(/^Mug/))
  expect(await row(/^Continue \(1 product\)$/)).toBeEnabled()
})

test('a product with further prices loads them all', async () => {
  const many = { ...bread, prices: { ...bread.prices, has_more: true } }
  // Exists only in the answer to the prices request, so finding $99.00 proves that the query's
  // list replaced the one in the product record.
  const rare = { ...bread.prices.data[0], id: 'bread_price_9', unit_amount: 9900 }
  const app = await openFlow({
    answers: {
      [products]: { data: [many], has_more: false },
      [prices]: { data: [...bread.prices.data, rare], has_more: false },
    },
  })
  fireEvent.press(await row(/^Bread/))
  fireEvent.press(await screen.findByText('$99.00'))
  expect(app.requests(prices)).toMatchObject([{ input: { product: 'bread', active: 'true' } }])
  expect(await row(/^Continue \(1 product\)$/)).toBeEnabled()
})

describe('the review', () => {
  test('sends a one-time link once, holds the screen meanwhile, and Back finds no form', async () => {
    // A placeholder until the request arrives. The promise's executor then swaps in its resolve
    // function, so the test decides when the server answers.
    let answer = (_link: object) => {}
    const app = await openFlow({
      answers: {
        [taxStatus]: { can_enable_automatic_tax: true },
        [create]: () => new Promise((resolve) => (answer = resolve)),
      },
    })
    fireEvent.press(await row(/^Mug/))
    await review()
    fireEvent(screen.getByLabelText('Let customers adjust quantity'), 'valueChange', true)
    await waitFor(() => expect(createButton()).toBeEnabled())
    const button = createButton()
    // Both presses hit the same element inside one act, before a new render could disable it. One
    // request must still be the result.
    await act(async () => [fireEvent.press(button), fireEvent.press(button)])
    await waitFor(() => expect(app.requests(create)).toHaveLength(1))
    // While the request is pending the selection is frozen: neither a counter nor Back has an
    // effect.
    fireEvent.press(screen.getByLabelText('Increase quantity'))
    expect(screen.queryByText('2')).toBeNull()
    await act(async () => router.back())
    expect(app.pathname()).toBe('/createPaymentLink/reviewPaymentLink')
    await act(async () => answer(link))

    await screen.findByText('Your link is ready')
    expect(app.params()).toMatchObject({ displayName: 'Mug', formattedPrice: '$12.00', url: link.url })
    // Matching against an array also checks its length, so this proves again that one link was
    // created. The range 1 to 99 is what the switch sets when it is turned on.
    expect(app.requests(create)).toMatchObject([
      {
        input: {
          automatic_tax: { enabled: true },
          billing_address_collection: 'auto',
          customer_creation: 'always',
          submit_type: 'pay',
          line_items: [
            { price: 'mug_price_1', quantity: 1, adjustable_quantity: { minimum: 1, maximum: 99 } },
          ],
        },
      },
    ])
    // The review is gone from the history, so Back leaves the flow instead of returning to a form
    // that was already sent.
    await act(async () => router.back())
    expect(app.pathname()).toBe('/home')
  })

  test('waits for the tax answers, and never overwrites a tap', async () => {
    let answerSettings = (_settings: object) => {}
    const app = await openFlow({
      answers: {
        [taxStatus]: { can_enable_automatic_tax: true },
        [taxSettings]: () => new Promise((resolve) => (answerSettings = resolve)),
      },
    })
    fireEvent.press(await row(/^Mug/))
    await review()
    // The settings have not been answered yet, so it is unknown whether taxes should be collected,
    // and the link has to wait.
    expect(createButton()).toBeDisabled()
    await press('Advanced options')
    const taxes = await screen.findByLabelText('Collect taxes')
    fireEvent(taxes, 'valueChange', true)
    // The late answer says that taxes are off by default, but the switch was already turned on by
    // hand. The request must carry the tapped value.
    await act(async () =>
      answerSettings({ tillbook_default_automatic_tax_enabled: false, default_tax_behavior: 'exclusive' }),
    )
    await waitFor(() => expect(createButton()).toBeEnabled())
    fireEvent.press(createButton())
    await screen.findByText('Your link is ready')
    expect(app.requests(create)).toMatchObject([{ input: { automatic_tax: { enabled: true } } }])
  })

  test('collects taxes that were set up since the last link, however late the answer', async () => {
    const app = await openFlow()
    fireEvent.press(await row(/^Mug/))
    await review()
    await waitFor(() => expect(createButton()).toBeEnabled())
    await act(async () => router.back())
    let answerStatus = (_status: object) => {}
    // Replaces the status answer with one that stays open, so the test can look at the review
    // while the new status is unknown.
    app.serve({ [taxStatus]: () => new Promise((resolve) => (answerStatus = resolve)) })
    // Moves the clock an hour ahead, so the tax status from the first visit is old by the time the
    // review opens again.
    jest.setSystemTime(Date.now() + 3_600_000)
    await review()
    expect(createButton()).toBeDisabled()
    await act(async () => answerStatus({ can_enable_automatic_tax: true }))
    await waitFor(() => expect(createButton()).toBeEnabled())
    fireEvent.press(createButton())
    await screen.findByText('Your link is ready')
    expect(app.requests(create)).toMatchObject([{ input: { automatic_tax: { enabled: true } } }])
  })

  test.each([taxStatus, taxSettings])(
    'without %s it creates no link, and offers to load it again',
    async (lost) => {
      const answers = {
        [taxStatus]: { can_enable_automatic_tax: true },
        [taxSettings]: { tillbook_default_automatic_tax_enabled: true, default_tax_behavior: 'exclusive' },
      }
      // The failing key is spread last and overrides its good answer, so each run loses exactly
      // one of the two requests.
      const app = await openFlow({ answers: { ...answers, [lost]: refuse(500, {}) } })
      fireEvent.press(await row(/^Mug/))
      await review()
      const retry = await screen.findByRole('button', { name: 'Try again' })
      expect(screen.queryByRole('button', { name: 'Create link' })).toBeNull()
      // The good answers must be in place before the retry is pressed, or it would fail again.
      app.serve(answers)
      fireEvent.press(retry)
      fireEvent.press(await screen.findByRole('button', { name: 'Create link', disabled: false }))
      await screen.findByText('Your link is ready')
      expect(app.requests(create)).toMatchObject([{ input: { automatic_tax: { enabled: true } } }])
    },
  )

  test('creates a link for someone who may not read the tax settings', async () => {
    // A 403 is treated differently from the 500 above: it does not block the link, and the tax
    // field is left out of the request.
    const denied = refuse(403, { code: 'forbidden' })
    const app = await openFlow({ answers: { [taxStatus]: denied, [taxSettings]: denied } })
    fireEvent.press(await row(/^Mug/))
    await review()
    fireEvent.press(await screen.findByRole('button', { name: 'Create link', disabled: false }))
    await screen.findByText('Your link is ready')
    expect(app.requests(create)[0]?.input).not.toHaveProperty('automatic_tax')
  })

  test('keeps its options while one goes back to change a quantity', async () => {
    const app = await openFlow({ answers: { [taxStatus]: { can_enable_automatic_tax: true } } })
    fireEvent.press(await row(/^Mug/))
    await review()
    await press('Advanced options')
    // Sets both switches away from what the other tests send by default, so the request shows
    // whether they survived the way back. False has to arrive as an explicit value, not as a
    // missing field.
    fireEvent(await screen.findByLabelText('Collect taxes'), 'valueChange', false)
    fireEvent(screen.getByLabelText('Collect addresses'), 'valueChange', true)
    await act(async () => router.back())
    await press('Increase quantity')
    await review()
    await waitFor(() => expect(createButton()).toBeEnabled())
    fireEvent.press(createButton())
    await screen.findByText('Your link is ready')
    expect(app.requests(create)).toMatchObject([
      { input: { automatic_tax: { enabled: false }, billing_address_collection: 'required' } },
    ])
  })

  test('a subscription has no options for single payments', async () => {
    // The only price is monthly, and one recurring price is enough to make the link a
    // subscription.
    const app = await openFlow({ answers: { [products]: { data: [sold('box', 'Box', monthly)] } } })
    fireEvent.press(await row(/^Box/))
    await review()
    await press('Advanced options')
    await screen.findByText('Allow promo codes')
    expect(screen.queryByText('Call to action')).toBeNull()
    fireEvent.press(createButton())
    await screen.findByText('Your link is ready')
    const input = app.requests(create)[0]?.input
    for (const field of ['automatic_tax', 'submit_type', 'customer_creation']) {
      expect(input).not.toHaveProperty(field)
    }
  })

  test('a lost response keeps the form, and a second try repeats its key', async () => {
    // The settings fail as well, yet the button becomes enabled: the default status says automatic
    // tax cannot be used, so their answer is not needed.
    const app = await openFlow({ answers: { [create]: loseConnection, [taxSettings]: refuse(500, {}) } })
    fireEvent.press(await row(/^Mug/))
    await review()
    await waitFor(() => expect(createButton()).toBeEnabled())
    fireEvent.press(createButton())
    await waitFor(() => expect(app.toasts()).toHaveLength(1))
    app.serve({ [create]: link })
    await waitFor(() => expect(createButton()).toBeEnabled())
    fireEvent.press(createButton())
    await screen.findByText('Your link is ready')
    const [first, second] = app.requests(create)
    // After a lost response the client cannot know whether the link was created. Equal headers on
    // both requests show that the retry is sent as the same attempt.
    expect(second?.headers).toEqual(first?.headers)
  })

  test('an invalid range blocks the link; the last line leaves a way back to the products', async () => {
    const app = await openFlow()
    fireEvent.press(await row(/^Mug/))
    await review()
    fireEvent(screen.getByLabelText('Let customers adjust quantity'), 'valueChange', true)
    const maximum = await screen.findByLabelText('Maximum quantity')
    // An Arabic-Indic nine, which the field must store and show as a Latin 9. The "9." after it
    // parses to 9 again, and the empty text becomes 0, below the minimum of 1.
    fireEvent.changeText(maximum, '٩')
    expect(maximum).toHaveDisplayValue('9')
    fireEvent.changeText(maximum, '9.')
    fireEvent.changeText(maximum, '')
    expect(maximum).toHaveDisplayValue('0')
    await screen.findByText('The minimum quantity must be less than the maximum quantity.')
    expect(createButton()).toBeDisabled()

    // Takes away the only line, after which the empty review offers the button back to the
    // products.
    await press('Remove')
    await press('Add product')
    await waitFor(() => expect(app.pathname()).toBe('/createPaymentLink'))
  })
})

test('the flow starts with nothing picked, however it is opened', async () => {
  const app = await openFlow()
  fireEvent.press(await row(/^Mug/))
  await row(/^Continue \(1/)
  // Leaves the flow and enters it again within one app session, without the reset that runs
  // between tests. The pick from the first visit must be gone.
  await act(async () => router.replace('/home'))
  await act(async () => router.push('/createPaymentLink'))
  expect(await row(/^Continue$/)).toBeDisabled()
  expect(app.pathname()).toBe('/createPaymentLink')
})

// Registered at the top level, so it also covers the tests inside the describe block. Without it,
// a product picked in one test would still be picked in the next.
afterEach(resetPaymentLinkCreateStore)
