/*
 * Runs the whole flow for creating a subscription, from choosing products to the review and the
 * result, on rendered screens with a table of fake server answers. Each test opens the flow
 * through renderScreen, with other answers where it needs them, presses what a user would press,
 * and then checks the path, the toasts, the events or the recorded requests. The fake preview
 * charges 1000 for each unit it is sent, so a total on the screen shows which quantities the app
 * asked about.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { onBackPress } from '@/platform/backButton'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'

// Keeps the registered handler within reach, so that a test can call it as a press of Back would.
jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }))

const search = 'GET /v1/tillbook_search'
const prices = 'GET /v1/prices'
const preview = 'POST /v1/invoices/create_preview'
const create = 'POST /v1/subscriptions'
const subscriptions = 'GET /v1/subscriptions'

/**
 * The product id comes from the name, so both Oat prices belong to one product. The extra fields
 * are spread last and replace the defaults, as yearly does with recurring.
 */
const price = (id: string, name: string, more: object = {}) => ({
  id,
  object: 'price',
  active: true,
  currency: 'usd',
  unit_amount: 1000,
  recurring: { interval: 'month', interval_count: 1 },
  product: { id: `of ${name}`, object: 'product', name },
  ...more,
})
const yearly = { recurring: { interval: 'year', interval_count: 1 } }
const rye = price('price_rye', 'Rye')
const spelt = price('price_spelt', 'Spelt')
const oat = [price('price_oat', 'Oat'), price('price_oat_yearly', 'Oat', yearly)]
/**
 * Rye and Spelt have one monthly price each, Oat a monthly and a yearly one, Cake a yearly one,
 * and Bag a price that does not recur and so must not be offered.
 */
const found = [
  rye,
  spelt,
  ...oat,
  price('price_cake', 'Cake', yearly),
  price('price_bag', 'Bag', { recurring: null }),
]

type Lines = { items: { quantity: number }[] }
const countOf = ({ items }: Lines) => items.reduce((sum, { quantity }) => sum + Number(quantity), 0)

const answers: TestAnswers = {
  [search]: { count: found.length, data: found },
  [prices]: { data: [...oat, price('price_once', 'Oat', { recurring: null })], has_more: false },
  // Computed from the request: quantities 1 and 1 give 2000, shown as $20.00.
  [preview]: ({ input }: TestRequest) => ({
    id: 'upcoming',
    amount_due: 1000 * countOf(input['subscription_details'] as Lines),
    currency: 'usd',
    next_payment_attempt: null,
  }),
  'GET /v1/customers/:customer': {
    id: 'cus_1',
    object: 'customer',
    name: 'Ida',
    email: 'ida@example.com',
    created: 1,
    invoice_settings: {
      default_payment_method: {
        id: 'pm_1',
        object: 'payment_method',
        type: 'card',
        card: { brand: 'visa', last4: '4242' },
      },
    },
  },
  'GET /v1/payment_methods': { data: [], has_more: false },
  [create]: { id: 'sub_1', object: 'subscription', created: 1, status: 'active' },
}

const open = (changed: TestAnswers = {}) =>
  renderScreen('/createSubscription?customerId=cus_1&customerCurrency=usd', {
    answers: { ...answers, ...changed },
  })
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }))
const confirm = () => screen.getByRole('button', { name: 'Confirm' })
const review = '/createSubscription/reviewSubscription'

/** Opens the review with one line. */
const openReview = async (changed?: TestAnswers) => {
  const app = await open(changed)
  // Rye has a single price, so the press leads to the review without a choice of plan. The total
  // shows that the preview has answered.
  fireEvent.press(await screen.findByText('Rye'))
  await screen.findByText('$10.00')
  return app
}

test('two products that share a period make one subscription, for the total shown', async () => {
  const app = await open()
  // Without this wait the next check would pass on a list that has not loaded.
  await screen.findByText('Cake')
  expect(screen.queryByText('Bag')).toBeNull()
  fireEvent.press(screen.getByText('Rye'))
  await screen.findByText('$10.00')
  expect(
    screen.getByText('Will be automatically charged to ida@example.com, Visa ••••\u00A04242.'),
  ).toBeOnTheScreen()

  // What has another period or is added already is not offered any more.
  await press('Add another product')
  const offered = await screen.findByText('Oat')
  expect(screen.queryByText('Cake')).toBeNull()
  expect(screen.queryAllByText('Rye')).toEqual([])
  fireEvent.press(offered)
  await screen.findByText(/matching currency and interval: USD, billed every month$/)
  // Three Oat prices are answered, but one is yearly and one does not recur, which leaves the
  // monthly one.
  const [only, ...others] = screen.getAllByText('Oat')
  expect(others).toEqual([])
  fireEvent.press(only!)
  await screen.findByText('$20.00')
  expect(app.pathname()).toBe(review)

  const button = confirm()
  // Both presses happen in one act, on the same button element, so the second arrives before the
  // screen has been redrawn; one request must result.
  await act(async () => [fireEvent.press(button), fireEvent.press(button)])
  await waitFor(() => expect(app.pathname()).toBe('/home'))
  const sent = app.requests(create)
  expect(sent).toHaveLength(1)
  const items = [
    { price: 'price_rye', quantity: 1 },
    { price: 'price_oat', quantity: 1 },
  ]
  expect(sent[0]?.input).toMatchObject({ customer: 'cus_1', items })
  // The last preview must have priced the very lines that were sent.
  expect(app.requests(preview).at(-1)?.input).toMatchObject({
    customer: 'cus_1',
    subscription_details: { items },
  })
  expect(app.toasts()).toEqual(['Subscription created'])
  const [started] = app.events('create_subscription.flow_started')
  expect(started).toMatchObject({ source: 'detail', customer_id: 'cus_1', currency_code: 'USD' })
  expect(app.events('create_subscription.success')).toMatchObject([
    { flow_id: started?.['flow_id'], amount: 2000, product_count: 2, subscription_object_id: 'sub_1' },
  ])
})

test('"Confirm" waits for the total of the lines shown; quick changes ask for it once', async () => {
  const app = await openReview()
  // The count so far is the baseline for the single request that three presses may add.
  const asked = app.requests(preview).length
  for (let press = 0; press < 3; press += 1) fireEvent.press(screen.getByLabelText('Increase quantity'))
  // The quantity is now 4 while the total is still that of 1.
  expect(confirm()).toBeDisabled()
  await screen.findByText('$40.00')
  expect(confirm()).toBeEnabled()
  expect(app.requests(preview)).toHaveLength(asked + 1)

  app.serve({ [preview]: refuse(400, { message: 'No such price' }) })
  fireEvent.press(screen.getByLabelText('Increase quantity'))
  await screen.findByText('No such price')
  expect(confirm()).toBeDisabled()
  app.serve({ [preview]: answers[preview]! })
  await press('Try again')
  await screen.findByText('$50.00')

  // Five presses take the quantity from 5 to 0, which leaves no lines to price.
  for (let press = 0; press < 5; press += 1) fireEvent.press(screen.getByTestId('counter-decrement'))
  await screen.findByText('Add products to generate an invoice preview.')
  expect(confirm()).toBeDisabled()
})

test('after a lost answer only the same request can be sent, and closing says what may have happened', async () => {
  // The connection is lost after Confirm, so the app cannot know whether the subscription exists.
  const app = await openReview({ [create]: loseConnection, [subscriptions]: { data: [], has_more: false } })
  fireEvent.press(confirm())
  await screen.findByText(/^This subscription may have been created\. Confirming/)
  // Both attempts to change the lines must have no effect; the comparison of the two requests
  // below proves it.
  fireEvent.press(screen.getByLabelText('Increase quantity'))
  await press('Add another product')
  await act(async () => router.back())
  expect(app.pathname()).toBe(review)
  await screen.findByText(/If you close, check the customer's subscriptions/)
  await press('Cancel')

  fireEvent.press(confirm())
  await waitFor(() => expect(app.requests(create)).toHaveLength(2))
  const [first, second] = app.requests(create)
  // Compares the requests as a whole, so a difference outside the input would fail too.
  expect(second).toEqual(first)
  await waitFor(() => expect(confirm()).toBeEnabled())
  await act(async () => router.back())
  await screen.findByText(/If you close, check/)
  fireEvent.press(screen.getByText('Close'))
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})

test('a declined card says so and keeps the lines', async () => {
  const app = await openReview({
    [create]: refuse(402, { code: 'card_declined', message: 'Your card was declined.' }),
  })
  fireEvent.press(confirm())
  await waitFor(() => expect(app.toasts()).toEqual(['Your card was declined.']))
  expect(app.events('create_subscription.failure')).toMatchObject([{ product_count: 1, amount: 1000 }])
  // Unlike a lost answer, a decline is a definite no, so the lines can still be changed.
  fireEvent.press(screen.getByLabelText('Increase quantity'))
  await screen.findByText('$20.00')
  await press('Close')
  await press('Discard this subscription')
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})

test('a subscription whose first payment failed says so and opens', async () => {
  const app = await openReview({ [create]: { id: 'sub_1', object: 'subscription', status: 'incomplete' } })
  fireEvent.press(confirm())
  await waitFor(() => expect(app.pathname()).toBe('/home/subscription/sub_1'))
  expect(app.toasts()).toEqual(['Subscription created. Its first payment is outstanding.'])
})

test('a subscription whose first payment failed opens only once the password form has closed', async () => {
  let answer: (subscription: object) => void = () => {}
  // The answer is held back until the test resolves it, which leaves time to open another screen
  // over the review.
  const app = await openReview({ [create]: () => new Promise((resolve) => void (answer = resolve)) })
  fireEvent.press(confirm())
  // answer gets its real function once the request has been made, so it must not be called before
  // this.
  await waitFor(() => expect(app.requests(create)).toHaveLength(1))
  await act(async () => router.push('/reauthentication'))
  await act(async () => answer({ id: 'sub_1', object: 'subscription', status: 'incomplete' }))
  await waitFor(() => expect(app.toasts()).toHaveLength(1))
  // The toast is there, yet the path must wait for the form to close.
  expect(app.pathname()).toBe('/reauthentication')
  await act(async () => router.back())
  await waitFor(() => expect(app.pathname()).toBe('/home/subscription/sub_1'))
})

test('without a default payment method, the first saved one that can be named is charged', async () => {
  // The link method carries no card details to name it by, so the second entry must be charged.
  const link = { id: 'pm_1', object: 'payment_method', type: 'link' }
  const card = { id: 'pm_2', object: 'payment_method', type: 'card', card: { brand: 'visa', last4: '1881' } }
  const app = await openReview({
    'GET /v1/customers/:customer': { id: 'cus_1', object: 'customer', email: 'ida@example.com', created: 1 },
    'GET /v1/payment_methods': { data: [link, card], has_more: false },
  })
  await screen.findByText(/Visa •••• 1881/)
  fireEvent.press(confirm())
  await waitFor(() => expect(app.requests(create)).toHaveLength(1))
  expect(app.requests(create)[0]?.input).toMatchObject({ default_payment_method: 'pm_2' })
})

test('going back from the review to the first step loses nothing', async () => {
  const app = await open()
  fireEvent.press(await screen.findByText('Oat'))
  // Both Oat prices are offered here, since nothing has been added yet, and each gives the same
  // total.
  fireEvent.press((await screen.findAllByText('Oat')).at(-1)!)
  await screen.findByText(/^\$10\.00$/)
  // One step back reaches the first step and not the list of plans.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/createSubscription')
  await press('Review subscription')
  await screen.findByText(/^\$10\.00$/)
  expect(app.pathname()).toBe(review)
})

test('a required approval is asked for inside the flow', async () => {
  const app = await openReview({
    [create]: refuse(403, { code: 'approval_required', message: 'Approval needed' }),
  })
  fireEvent.press(confirm())
  await waitFor(() => expect(app.pathname()).toBe('/createSubscription/approvalConfirmation'))
})

test('Back asks before it closes the flow with the lines', async () => {
  const app = await openReview()
  // lastCall holds the handler registered most recently. If there were none, nothing would be
  // called and the question below would not appear.
  act(() => void jest.mocked(onBackPress).mock.lastCall?.[0]())
  await press('Continue editing')
  expect(app.pathname()).toBe(review)
})

test('the first step can be closed', async () => {
  const app = await open()
  await screen.findByText('Rye')
  await press('Close')
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})

test('a card that was removed since the customer was last read is not charged', async () => {
  const app = await renderScreen('/payments/customer/cus_1', {
    alsoMount: ['/createSubscription'],
    answers,
  })
  // The customer has now been read with pm_1 as the default method; the answers change after this
  // point.
  await screen.findByText('ida@example.com')
  const customer = {
    id: 'cus_1',
    object: 'customer',
    email: 'ida@example.com',
    created: 1,
    invoice_settings: { default_payment_method: null },
  }
  const left = { id: 'pm_2', type: 'card', card: { brand: 'visa', last4: '1881' } }
  app.serve({
    'GET /v1/customers/:customer': customer,
    'GET /v1/payment_methods': { data: [left], has_more: false },
  })
  const params = { customerId: 'cus_1', customerCurrency: 'usd' }
  await act(async () => router.push({ pathname: '/createSubscription', params }))
  fireEvent.press(await screen.findByText('Rye'))
  await screen.findByText(/1881/)
  fireEvent.press(confirm())
  await waitFor(() =>
    expect(app.requests(create)).toMatchObject([{ input: { default_payment_method: 'pm_2' } }]),
  )
})

test('nothing is charged until it is known what', async () => {
  const customer = 'GET /v1/customers/:customer'
  const app = await open({ [customer]: refuse(500, {}) })
  fireEvent.press(await screen.findByText('Rye'))
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // With the customer unread, the payment method is unknown, and that must keep Confirm disabled.
  expect(confirm()).toBeDisabled()
  app.serve({ [customer]: answers[customer]! })
  fireEvent.press(retry)
  await screen.findByText(/Visa •••• 4242/)
  await waitFor(() => expect(confirm()).toBeEnabled())
})
