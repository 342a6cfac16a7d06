/*
 * Exercises the payout form from route to result, with server answers supplied per endpoint. Tests
 * open the route with a query and some replaced answers, act on the form by test id or role, and
 * then check the screen, the recorded requests or the path. A later app.serve changes what
 * following requests receive, so its place before or after a press is part of the scenario. Timers
 * are advanced by hand, and held answers keep a request pending for as long as a test needs.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'

const create = 'POST /v1/payouts'
const balance = 'GET /v1/balance'
const banks = 'GET /ajax/external_accounts/bank_accounts'
const merchant = 'GET /ajax/instant_payouts/merchant_data'
const accounts = 'GET /ajax/external_accounts'

/**
 * Amounts are in cents, and the total is the sum of both sources: funds(500_00, 80_00) gives
 * 58000, split into 50000 from cards and 8000 from bank transfers.
 */
const funds = (card: number, bank_account = 0) => [
  { currency: 'usd', amount: card + bank_account, source_types: { card, bank_account } },
]
const instant = { available_payout_methods: ['instant'] }
const empty = { available: funds(0), instant_available: funds(0) }

/**
 * The default case: $580.00 in standard funds, $560.00 in instant funds and two accounts that can
 * take an instant payout. Tests replace single endpoints and rely on the rest, so changing a
 * number here alters the expected texts below.
 */
const answers = {
  [balance]: { available: funds(500_00, 80_00), instant_available: funds(490_00, 70_00) },
  [banks]: { external_bank_accounts: [{ id: 'ba_1', currency: 'usd' }] },
  [merchant]: { fee_definition: { minimum: 50, variable_rate_bps: 150 }, has_coupon: false },
  [accounts]: {
    external_accounts: [
      {
        id: 'ba_1',
        object: 'bank_account',
        currency: 'usd',
        bank_name: 'Hudson',
        account_number: '**6789',
        ...instant,
      },
      { id: 'card_1', object: 'card', brand: 'visa', last4: '5556', ...instant },
    ],
  },
  'GET /ajax/payouts/manual_payout_flight_time': { flight_time_days: 2 },
  [create]: { id: 'po_1' },
}

/**
 * Replaced answers are spread last and win by endpoint as a whole; they are not merged into the
 * default answer.
 */
const open = (query = 'currency=usd', changed: TestAnswers = {}) =>
  renderScreen(`/createPayout?${query}`, { answers: { ...answers, ...changed } })

const type = async (text: string) => fireEvent.changeText(await screen.findByTestId('amount-input-pos'), text)
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }))
const choose = async (name: RegExp) => fireEvent.press(await screen.findByRole('radio', { name }))

/**
 * Gives an answer that stays pending until release is called. Resolving inside act lets React
 * process the resulting updates before the test goes on.
 */
function held<Value>() {
  let release!: (value: Value) => void
  const promise = new Promise<Value>((resolve) => (release = resolve))
  return { answer: () => promise, release: (value: Value) => act(async () => release(value)) }
}

test('a standard payout from bank transfers names no destination, and leads to its detail', async () => {
  const app = await open()
  expect(await screen.findByRole('radio', { name: /2–3 business days/ })).toBeChecked()
  expect(screen.getByText('$580.00 available')).toBeOnTheScreen()
  expect(screen.getByText('$500.00 from card payments')).toBeOnTheScreen()
  await press(/^From:/)
  await choose(/\$80.00 from bank transfers/)
  // One cent over the $80.00 of the chosen source, though well within the $580.00 total, so the
  // limit has to follow the source.
  await type('80.01')
  expect(screen.getByText('Amount exceeds maximum of $80.00')).toBeOnTheScreen()
  await press('Pay out $80.01')
  await type('0.99')
  await press('Pay out $0.99')
  await type('80.00')
  await press('Pay out $80.00')

  await screen.findByText('$80.00 was paid out')
  // The earlier presses, with $80.01 and $0.99, must have sent nothing: the one request is for
  // 8000 cents.
  const [request, ...others] = app.requests(create)
  expect(others).toEqual([])
  // toEqual ignores undefined properties, so this leaves include_only out of the comparison, while
  // a destination in the request would still fail it.
  expect({ ...request?.input, include_only: undefined }).toEqual({
    amount: 8000,
    currency: 'usd',
    method: 'standard',
    source_type: 'bank_account',
  })
  expect(app.events('create_payout.success')).toMatchObject([
    { amount: 8000, currency_code: 'USD', payout_type: 'standard', source_type: 'bankAccount' },
  ])
  await press('Go to payout')
  await waitFor(() => expect(app.pathname()).toBe('/home/payout/po_1'))
})

// Cards hold only 40 cents here, so the form has to start with bank transfers, whose $80.00 covers
// the typed amount exactly.
test('a source with less than the smallest payout is not the one chosen at first', async () => {
  await open('currency=usd', { [balance]: { available: funds(40, 80_00), instant_available: funds(0) } })
  await type('80')
  expect(await screen.findByRole('button', { name: /^From:.*bank transfers/ })).toBeOnTheScreen()
  expect(screen.queryByText(/^Amount exceeds/)).toBeNull()
})

// The fee is 1.5% of $100.34, which is $1.5051 and shows as $1.51, above the 50 cent minimum. The
// query asks for a standard payout too, but instant_only has to win.
test('an instant payout shows its fee, and is locked while it is sent', async () => {
  const response = held<object>()
  const app = await open('currency=usd&payoutType=standard&instant_only=true', { [create]: response.answer })
  expect(await screen.findByRole('radio', { name: /not available/ })).toBeDisabled()
  await type('100.34')
  expect(screen.getByTestId('payout-fee')).toHaveTextContent('Fee$1.511.5% + $0.50 min')
  await press('Add internal note')
  fireEvent.changeText(screen.getByLabelText('Internal note'), 'Rent')
  await press('Pay out $100.34')
  // The response is still held, so this edit must be ignored and the field must keep the amount
  // that was sent.
  await type('5.00')
  expect(screen.getByTestId('amount-input-pos')).toHaveDisplayValue(/100.34/)

  await response.release({ id: 'po_1' })
  await screen.findByText('Payout successful')
  expect(app.requests(create)).toMatchObject([
    { input: { amount: 10034, method: 'instant', destination: 'card_1', description: 'Rent' } },
  ])
})

test('after a lost response the same request is sent again, although the money is gone from the balance', async () => {
  const app = await open('currency=usd', { [create]: loseConnection })
  await type('500.00')
  // Served before the press, so the refetch after the lost response finds an empty balance. The
  // retry must still be possible, since the first request may have gone through.
  app.serve({ [balance]: empty })
  await press('Pay out $500.00')
  await screen.findByText(/may have moved/)
  await waitFor(() => expect(app.requests(balance)).toHaveLength(2))

  app.serve({ [create]: { id: 'po_1' } })
  await press('Try again')
  await screen.findByText('$500.00 was paid out')
  const [first, ...others] = app.requests(create)
  expect(JSON.stringify(first?.headers)).toMatch(/idempotency-key/i)
  // Comparing whole requests includes the headers, so the retry has to carry the same idempotency
  // key as the first attempt; a new key could pay out twice.
  expect(others.at(-1)).toEqual(first)
})

test('a refusal gives its reason and keeps the input; a source that has emptied is not replaced by another', async () => {
  const app = await open('currency=usd', { [create]: refuse(400, { message: 'Your balance is too low.' }) })
  await type('20.00')
  // Only the card funds vanish. The form must not move on to the $80.00 from bank transfers by
  // itself; it asks for a source again and blocks sending, with the typed amount kept.
  app.serve({ [balance]: { available: funds(0, 80_00) } })
  await press('Pay out $20.00')
  await screen.findByText(/Your balance is too low/)
  await press('Try again')
  await screen.findByRole('button', { name: 'From: Available Balances' })
  expect(screen.getByRole('button', { name: 'Pay out $20.00' })).toBeDisabled()
})

// Each row breaks one precondition of an instant payout. The first two differ in how the refusal
// is recognised, by a code or by a message, yet must lead to the same text.
test.each([
  [
    'instant payouts are not enabled',
    { [merchant]: refuse(400, { code: 'instant_payouts_not_enabled' }) },
    /not available/,
  ],
  [
    'the country has none',
    { [merchant]: refuse(400, { message: 'No country configuration for DE' }) },
    /not available/,
  ],
  [
    'no account can take it',
    { [accounts]: { external_accounts: [] } },
    /before submitting an Instant Payout/,
  ],
])('an instant payout cannot be sent when %s', async (_name, changed, text) => {
  await open('currency=usd&payoutType=instant', changed)
  await type('20.00')
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Pay out $20.00' })).toBeDisabled()
})

// The balance answers are the usual ones, so it is the empty rights that must make both payout
// options unavailable and hide the amounts.
test('a user who may not pay out is told of no available funds', async () => {
  await renderScreen('/createPayout?currency=usd', { answers, rights: [] })
  expect(await screen.findAllByText('This option is not available.')).toHaveLength(2)
  expect(screen.queryByText(/\d available/)).toBeNull()
})

describe('without a currency', () => {
  test('it waits for the bank accounts, and the success page outlasts the balance', async () => {
    const bankAccounts = held<object>()
    const app = await open('', { [balance]: { available: funds(500_00) }, [banks]: bankAccounts.answer })
    // The balance has had time to arrive, while the bank accounts are still held. Typing below
    // succeeds only once they are released.
    await act(() => jest.advanceTimersByTimeAsync(500))
    await bankAccounts.release(answers[banks])
    await type('500.00')
    app.serve({ [balance]: empty })
    await press('Pay out $500.00')
    // Leaves time for a refetch of the now empty balance, which must not take the success page
    // away.
    await act(() => jest.advanceTimersByTimeAsync(500))
    expect(screen.getByText('$500.00 was paid out')).toBeOnTheScreen()
  })

  // Covers both a refused request and an answer of null. The retry has to fetch again and reach
  // the usual form.
  test.each([
    ['failed', { [balance]: refuse(400, { message: 'No' }) }],
    ['empty', { [merchant]: null }],
  ])('a load that turns out %s can be tried again', async (_how, answer) => {
    const app = await open('', answer)
    await screen.findByText('An error occurred while loading payout data.')
    app.serve(answers)
    await press('Try again')
    expect(await screen.findByText('$580.00 available')).toBeOnTheScreen()
  })
})

// Two ways to end up at home: a deep link as the source, and an instant-only flow whose balance
// has no instant funds.
test.each([
  ['source=deep_link&currency=usd', {}],
  ['instant_only=true', { [balance]: { available: funds(500_00) } }],
])('%s closes the flow', async (query, changed) => {
  const app = await open(query, changed)
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})

test('a second visit does not offer the cached balance', async () => {
  const app = await open()
  await screen.findByText('$580.00 available')
  // Holding the second balance request opens a gap in which a cached $580.00 would show up if the
  // form offered it.
  const fresh = held<object>()
  app.serve({ [balance]: fresh.answer })
  act(() => router.replace('/home'))
  act(() => router.push({ pathname: '/createPayout', params: { currency: 'usd' } }))
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(screen.queryByText('$580.00 available')).toBeNull()
  await fresh.release({ available: funds(30_00) })
  expect(await screen.findByText('$30.00 available')).toBeOnTheScreen()
})

describe('after an hour in another app', () => {
  let follow: jest.SpiedFunction<typeof AppState.addEventListener>
  // The spy has to be in place before the app is rendered, since switchTo finds the app's
  // listeners in its recorded calls.
  beforeEach(() => (follow = jest.spyOn(AppState, 'addEventListener')))

  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  // Calls the recorded change listeners directly, in place of a real switch between apps.
  const switchTo = (state: AppStateStatus) =>
    act(async () => follow.mock.calls.forEach(([event, tell]) => event === 'change' && tell(state)))
  async function visitOtherApp() {
    await switchTo('background')
    // Moves the clock by an hour without running the timers due in between, much like an app that
    // is suspended. The 500 ms afterwards do run timers.
    jest.setSystemTime(Date.now() + 3_600_000)
    await switchTo('active')
    await wait(500)
  }

  test('the form has the new balance and fee, also if the connection comes back later', async () => {
    const app = await open('currency=usd&payoutType=instant')
    await type('900.00')
    expect(screen.getByText('Amount exceeds maximum of $490.00')).toBeOnTheScreen()
    // Both refetches fail on return, so the old $560.00, from $490.00 and $70.00, must stay on the
    // form until a later attempt succeeds.
    app.serve({ [balance]: loseConnection, [merchant]: loseConnection })
    await visitOtherApp()
    expect(screen.getByText('$560.00 available instantly')).toBeOnTheScreen()

    app.serve({
      [balance]: { instant_available: funds(950_00) },
      [merchant]: { fee_definition: { minimum: 50, variable_rate_bps: 200 } },
    })
    // Gives the failed loads time to be retried. The new rate of 200 basis points on $900.00 then
    // makes a fee of $18.00, and the amount fits the new balance.
    await wait(10_000)
    expect(screen.getByText('$950.00 available instantly')).toBeOnTheScreen()
    expect(screen.getByTestId('payout-fee-value')).toHaveTextContent('$18.00')
    expect(screen.getByRole('button', { name: 'Pay out $900.00' })).toBeEnabled()
  })

  test('so has a business without instant payouts, whose form stays meanwhile', async () => {
    const app = await open('currency=usd', {
      [merchant]: refuse(400, { code: 'instant_payouts_not_enabled' }),
    })
    await type('900.00')
    // The merchant request is never released, so the new balance must reach the form without
    // waiting for it.
    app.serve({ [balance]: { available: funds(950_00) }, [merchant]: held().answer })
    await visitOtherApp()
    expect(screen.getByText('$950.00 available')).toBeOnTheScreen()
    expect(screen.getByRole('button', { name: 'Pay out $900.00' })).toBeEnabled()
  })

  test('a payout that is being sent keeps the balance that it was confirmed with', async () => {
    const [late, sent] = [held<object>(), held<object>()]
    const app = await open()
    await type('500.00')
    app.serve({ [balance]: late.answer, [create]: sent.answer })
    await visitOtherApp()
    await press('Pay out $500.00')
    // This balance was requested before the payout was sent but arrives during sending. Its zero
    // must not replace the $580.00 on screen.
    await late.release(empty)
    await visitOtherApp()
    expect(screen.getByText('$580.00 available')).toBeOnTheScreen()
    // One request comes from opening the form and one from the first return; the second return,
    // while the payout is pending, must not add a third.
    expect(app.requests(balance)).toHaveLength(2)
    await sent.release({ id: 'po_1' })
    expect(await screen.findByText('$500.00 was paid out')).toBeOnTheScreen()
  })
})
