/*
 * Tests the customer detail screen through its route, with server answers keyed by method and
 * path. `open` renders the screen with empty lists as defaults, which a test overrides through
 * `answers` or later through `app.serve`, and `choose` runs an entry of the actions menu. The
 * tests then look at visible texts, the current route, toasts and recorded requests. The last
 * group replaces the payment sheet with a fake, so that saving a card can be followed from the
 * menu to the refreshed list.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { RefreshControl } from 'react-native'
import { router } from '@/navigation/router'
import { alerts } from '@/platform/alerts'
import { links } from '@/platform/links'
import { useZorvak as getPaymentSheet } from '@/platform/paymentSheet'
import type { IntentCreationResult, PaymentSheetResult } from '@/platform/paymentSheet.types'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { announceChange } from '@wisp/data/client/links/changes'
import { loseConnection, refuse } from '@wisp/data/testing'

/**
 * These keys serve twice: to set the answer for a request and to look up the requests that were
 * made.
 */
const read = 'GET /v1/customers/:customer'
const payments = 'GET /ajax/payment_intents_with_legacy_charges'
const invoices = 'GET /v1/invoices'
const cards = 'GET /v1/payment_methods'
const setup = 'POST /v1/setup_intents'

/**
 * Has no currency, which is why the first test expects no balance row.
 */
const ida = { id: 'cus_1', object: 'customer', created: 1, name: 'Ida', email: 'ida@example.com', balance: 0 }
const page = (...data: object[]) => ({ data, has_more: false })
/**
 * The expiry lies in the past, so the card shows both "Expires 01/20" and "Expired".
 */
const card = { id: 'pm_1', card: { brand: 'visa', last4: '1881', exp_month: 1, exp_year: 2020 } }
const money = { currency: 'usd', created: 1 }

/**
 * The test's own answers are spread last and so win over the defaults. `id` goes into the path as
 * it is and may carry a query string.
 */
function open({ answers, ...options }: ScreenOptions = {}, id = 'cus_1') {
  const empty = { [payments]: page(), [invoices]: page(), [cards]: page(), 'GET /v1/subscriptions': page() }
  return renderScreen(`/payments/customer/${id}`, {
    ...options,
    answers: { [read]: ida, ...empty, ...answers },
  })
}

/**
 * Both steps wait for their element, so this can be called before the screen has finished loading.
 */
async function choose(action: string) {
  fireEvent.press(await screen.findByLabelText('More actions'))
  fireEvent.press(await screen.findByText(action))
}

// The spies sit on shared modules such as `links` and `alerts` and would otherwise leak into the
// next test.
afterEach(() => jest.restoreAllMocks())

test.each(['classic', '2026'] as const)(
  'in the %s look, each section loads and fails on its own',
  async (look) => {
    // Amounts are in minor units: 900 is shown as $9.00.
    const invoice = { ...money, id: 'in_1', total: 900, paid: true, number: 'INV-1', customer: ida }
    const app = await open({
      look,
      answers: {
        [payments]: refuse(500, { message: 'Down' }),
        [invoices]: { data: [invoice], has_more: true, total_count: 7 },
        [cards]: page(card),
      },
    })
    await screen.findByText('Failed to load data. Please, pull to refresh.')
    for (const text of ['$9.00', 'Paid', 'No subscriptions', 'Visa •••• 1881', 'Expires 01/20', 'Expired']) {
      expect(screen.getByText(text)).toBeOnTheScreen()
    }
    // The customer has no currency yet.
    expect(screen.queryByText('Balance')).toBeNull()

    // The link shows the server's `total_count` of 7, not the single row that was loaded, and
    // hands it on as text.
    fireEvent.press(screen.getByText('7 total'))
    expect(app.pathname()).toBe('/payments/invoices')
    expect(app.params()).toMatchObject({ customerId: 'cus_1', totalCount: '7' })
  },
)

// A guest is read from its own endpoint, and its card comes inside that record.
test('a guest has its payments and card, and can only be e-mailed', async () => {
  const compose = jest.spyOn(links, 'open').mockRejectedValue(new Error('No app'))
  const alert = jest.spyOn(alerts, 'show')
  const guest = { id: 'gcus_1', created: 1, contact: { email: 'eve@example.com' }, payment_method: card }
  const app = await open(
    { look: '2026', answers: { 'GET /v1/guest_customers/:guest_customer': guest } },
    'gcus_1',
  )
  await screen.findByText('Visa •••• 1881')
  await app.pullToRefresh()
  // Checked after a pull, so neither the first load nor a refresh may ask for what a guest does
  // not have.
  expect([read, invoices, cards].flatMap(app.requests)).toEqual([])
  expect(app.requests(payments).at(-1)?.input).toMatchObject({ guest_customer: 'gcus_1', limit: '3' })
  expect(screen.queryByLabelText('More actions')).toBeNull()

  fireEvent.press(screen.getByText('Email customer'))
  // `links.open` is made to reject, as when no mail app is installed, and the screen must answer
  // with an alert.
  await waitFor(() => expect(alert).toHaveBeenCalledWith('Error opening email client', expect.any(String)))
  expect(compose).toHaveBeenCalledWith(expect.stringMatching(/^mailto:eve/))
})

test('a failed load is recovered by a pull; a deleted customer has no action', async () => {
  const app = await open({ answers: { [read]: refuse(500, { message: 'Down' }) } })
  await screen.findByText('Failed to load customer data. Please, pull to refresh.')
  // The second answer is a deleted customer, so one pull covers both the recovery and the deleted
  // state.
  app.serve({ [read]: { id: 'cus_1', object: 'customer', deleted: true } })
  await app.pullToRefresh()
  await screen.findByText('This customer has been deleted.')
  expect(screen.queryByTestId('action-button-bar')).toBeNull()
})

test('actions that write need their permissions', async () => {
  const app = await open({ rights: [] })
  // toMatchObject compares the length of arrays too, so an extra action would fail the test.
  const actions = ['CreatePayment', 'EmailCustomer', 'OpenInWebTillbook']
  await waitFor(() => expect(app.events('contextual_actions.viewed')).toMatchObject([{ actions }]))
})

test('"Create payment" hands the customer to the flow, which returns to the customers tab', async () => {
  const app = await open()
  fireEvent.press(await screen.findByText('Create payment'))
  expect(app.params()).toMatchObject({ source: 'detail', sourceId: 'cus_1' })
  expect(createPaymentStore.getCustomer()).toEqual({ id: 'cus_1', name: 'Ida', email: 'ida@example.com' })
  expect(createPaymentStore.getOriginRoute()).toMatchObject({
    pathname: expect.stringContaining('/customers/customer/'),
  })
})

test('without an address, "Email customer" leads to the form', async () => {
  const alert = jest.spyOn(alerts, 'show')
  const app = await open({ look: '2026', answers: { [read]: { ...ida, email: '' } } })
  await choose('Email customer')
  await waitFor(() => expect(alert.mock.calls[0]?.[0]).toBe('No email address'))
  // The alert is inspected through its spy, so its first button is pressed by calling the handler
  // from the recorded arguments.
  await act(async () => alert.mock.calls[0]?.[2]?.[0]?.onPress?.())
  expect([app.pathname(), app.params()['customerId']]).toEqual(['/customerForm', 'cus_1'])
})

// One case gets the name from the route and the other from the loaded customer alone. A rename
// must replace it in both.
test.each(['cus_1', 'cus_1?name=Ida'])(
  'opened as %s, the title is the name, and follows a rename',
  async (id) => {
    const app = await open({}, id)
    await screen.findByText('No cards')
    expect(app.title()).toBe('Ida')
    app.serve({ [read]: { ...ida, name: 'Ida Weber' } })
    await app.pullToRefresh()
    await screen.findByText('Ida Weber')
    expect(app.title()).toBe('Ida Weber')
  },
)

test('what was paid elsewhere shows on return, and stays when a later return finds no connection', async () => {
  const app = await open()
  await screen.findByText('No payments')
  const leave = () => act(async () => router.push('/createPayment'))
  const comeBack = async () => {
    await act(async () => router.back())
    // The refetch on return must not show the pull-to-refresh spinner.
    expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(false)
  }
  await leave()
  announceChange()
  // The change is announced while another screen is on top, so the count stays at one until the
  // user comes back.
  expect(app.requests(payments)).toHaveLength(1)
  // 1250 and 777 minor units give $12.50 and $7.77, which tell the new payment and the new
  // lifetime value apart.
  const payment = { ...money, id: 'pi_1', amount: 1250, display_status: 'succeeded' }
  const spent = { ...ida, lifetime_value: { amount: 777, currency: 'usd' } }
  app.serve({ [payments]: page(payment), [read]: spent })
  await comeBack()
  await screen.findByText('$12.50')
  await screen.findByText('$7.77')
  expect(app.requests(payments)).toHaveLength(2)

  app.serve({ [payments]: loseConnection, [read]: loseConnection })
  await leave()
  announceChange()
  await comeBack()
  // The third request shows that a refetch was tried. Its failure leaves the old amount in place,
  // without a toast or an error text.
  await waitFor(() => expect(app.requests(payments)).toHaveLength(3))
  expect(screen.getByText('$12.50')).toBeOnTheScreen()
  expect([app.toasts(), screen.queryByText(/^Failed/)]).toEqual([[], null])
})

// A failed card query leaves it unknown whether there is a card, so the action ends in an error
// toast, not in the dialog that asks for one.
test('cards that failed to load are not taken for no cards', async () => {
  const app = await open({ look: '2026', answers: { [cards]: refuse(500, { message: 'Down' }) } })
  await screen.findByText('Failed to load data. Please, pull to refresh.')
  await choose('Create subscription')
  await waitFor(() =>
    expect(app.toasts()).toEqual(['Failed to load customer data. Please, pull to refresh.']),
  )
  expect(screen.queryByText('No card on file')).toBeNull()
})

test('a subscription waits until it is known whether there is a card', async () => {
  // Starts as a no-op and becomes the resolver once the card request is made, which lets the test
  // decide when the answer arrives.
  let answer = (_page: object) => {}
  const slow = () => new Promise<object>((resolve) => (answer = resolve))
  const app = await open({ look: '2026', answers: { [cards]: slow } })
  await choose('Create subscription')
  // With the request still pending, the missing-card dialog must not appear. The flow opens once
  // the card is known.
  expect(screen.queryByText('No card on file')).toBeNull()
  answer(page(card))
  await waitFor(() => expect(app.pathname()).toBe('/createSubscription'))
})

describe('saving a card', () => {
  /** A sheet in which the user submits a card `submits` times, and which then closes with `result`. */
  function fakeSheet(submits: number, result: PaymentSheetResult) {
    const sheet = getPaymentSheet()
    const init = jest.spyOn(sheet, 'initPaymentSheet').mockResolvedValue({})
    const intents: IntentCreationResult[] = []
    const present = jest.spyOn(sheet, 'presentPaymentSheet').mockImplementation(async () => {
      // The handler is taken from the latest init call, so the sheet must have been initialised
      // before it is presented.
      const { confirmHandler } = init.mock.lastCall![0].intentConfiguration
      for (let count = 0; count < submits; count++) {
        // Each submit waits for the handler's answer before the next begins, and the answers are
        // kept in order for the test to check.
        intents.push(await new Promise((resolve) => confirmHandler({ id: 'pm_1' }, false, resolve)))
      }
      return result
    })
    return { intents, init, present }
  }

  test('a subscription asks for a card first; both submits of one sheet share a key', async () => {
    const { intents } = fakeSheet(2, {})
    const secret = jest.fn(() => ({ id: 'seti_1', client_secret: 'secret' }))
    // Applies to the first call alone: the first submit is refused and the second gets the secret.
    secret.mockImplementationOnce(refuse(400, { message: 'Not now' }))
    const app = await open({ look: '2026', answers: { [setup]: secret } })
    await choose('Create subscription')
    await screen.findByText('The customer Ida needs a card on file to create a subscription.')
    // Served before the sheet opens, so that the refetch after it closes finds the new card.
    app.serve({ [cards]: page(card) })
    fireEvent.press(screen.getByText('Add card'))
    await screen.findByText('Visa •••• 1881')

    expect(intents).toMatchObject([
      { error: { code: 'Failed', message: 'Not now' } },
      { clientSecret: 'secret' },
    ])
    const [first, second] = app.requests(setup)
    expect(first?.input).toMatchObject({ customer: 'cus_1', usage: 'off_session' })
    expect(JSON.stringify(first?.headers)).toMatch(/idempotency-key/i)
    // Equal headers include the idempotency key, so the server can recognise the second submit as
    // a repeat of the first.
    expect(second?.headers).toEqual(first?.headers)
    await choose('Create subscription')
    await waitFor(() => expect(app.pathname()).toBe('/createSubscription'))
  })

  test('a cancelled sheet is silent and refetches nothing', async () => {
    const { present } = fakeSheet(0, { error: { code: 'Canceled', message: 'Closed' } })
    const app = await open({ look: '2026' })
    await choose('Add card')
    await waitFor(() => expect(present).toHaveBeenCalled())
    // Leaves time for a stray refetch to show up. The single card request is the one from the
    // first load.
    await act(async () => jest.advanceTimersByTime(100))
    expect([app.toasts(), app.requests(cards).length]).toEqual([[], 1])
  })

  test('a sheet that is ready after the customer has been left does not open over another', async () => {
    const { init, present } = fakeSheet(0, {})
    // Holds back the first init alone, so the later attempt for the second customer runs normally.
    let ready: (result: PaymentSheetResult) => void = () => {}
    init.mockReturnValueOnce(new Promise((resolve) => void (ready = resolve)))
    await open({ look: '2026' })
    await choose('Add card')
    await waitFor(() => expect(init).toHaveBeenCalled())
    await act(async () =>
      router.replace({ pathname: '/payments/customer/[customerId]', params: { customerId: 'cus_2' } }),
    )
    // The first customer's sheet becomes ready while the second customer is shown. It must stay
    // closed, yet adding a card there must still work.
    await act(async () => ready({}))
    expect(present).not.toHaveBeenCalled()
    await choose('Add card')
    await waitFor(() => expect(present).toHaveBeenCalledTimes(1))
  })

  test('a build without the SDK says that the card was not added', async () => {
    // No fake sheet is installed here, so the app's own one has to report that it is unavailable.
    const app = await open({ look: '2026' })
    await choose('Add card')
    await waitFor(() => expect(app.toasts()).toEqual(["This version of the app can't take card details."]))
  })

  test('a sheet that throws says so, and can be opened again', async () => {
    const { present } = fakeSheet(0, {})
    // Fails once. The second call to `present` proves that the busy state was released after the
    // error.
    present.mockRejectedValueOnce(new Error('Crashed'))
    const app = await open({ look: '2026' })
    await choose('Add card')
    await waitFor(() => expect(app.toasts()).toEqual(['Failed to add card']))
    await choose('Add card')
    await waitFor(() => expect(present).toHaveBeenCalledTimes(2))
  })
})
