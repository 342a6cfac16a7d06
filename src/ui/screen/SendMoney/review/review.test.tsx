/*
 * Runs the review inside the app against faked server answers, and checks both what is on screen
 * and which requests went out. `openReview` starts at the review step, and `serve` swaps answers
 * later, which lets a test change the server between two taps. The rules at stake are that one
 * confirmation pays once, that no payment goes out at a rate the user hasn't seen, and that a
 * retry after a lost answer repeats the first request. Time is moved by hand with fake timers.
 */
import { act, fireEvent, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { AccessibilityInfo, Platform } from 'react-native'
import { router } from '@/navigation/router'
import { details, inEuros, openReview, payment, recipientFrom } from '@/testing/openPayoutReview'
import { loseConnection, refuse, type TestRequest } from '@wisp/data/testing'

/**
 * These names are used both to set an answer and to pick out the requests made.
 */
const create = 'v2CreateOutboundPayment'
const estimate = 'v2EstimateFees'
const rates = 'GET /ajax/get_v2_exchange_rates'

/**
 * Returns a function, so the answer is built when it is asked for. Null means that the pair is
 * listed without a rate.
 */
const rateOf = (rate: number | null) => () => ({
  rates: [{ source_currency: 'usd', destination_currency: 'eur', rate }],
  effective_at: 1,
})
/**
 * The recipient is in Germany and the rate is what the server gives on confirming. The draft in
 * `inEuros` was made at 0.9, so 0.9 here means no change and 0.8 a moved rate.
 */
const abroad = (rate: number | null) => ({
  answers: { v2RoutingRetrieveAccount: recipientFrom('DE'), [rates]: rateOf(rate) },
})

// This also puts back the platform replaced in the VoiceOver test.
afterEach(() => jest.restoreAllMocks())

const button = (name: string) => screen.findByRole('button', { name })
const press = async (name: string) => fireEventAsync.press(await button(name))
/**
 * Confirm is disabled until the total is known, and a press before that would do nothing, hence
 * the wait.
 */
const confirm = async () => {
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled())
  await press('Confirm')
}
const footer = () => screen.findByTestId('review-payout-footer')

test('shows what leaves the account, and sends it once through two taps', async () => {
  // Replaced by the real resolver once the payment request arrives, so the payment stays under way
  // until the test calls it.
  let answer = () => {}
  const answers = { [create]: () => new Promise((resolve) => (answer = () => resolve(payment))) }
  const app = await openReview(details, { answers })
  // $100.00, the fee, and its tax of 12.5 cents.
  await screen.findByText('$101.63')
  for (const text of ['Operating account', 'Stone Creek Mill LLC', 'Hudson Bank •••• 3321', 'Payout fee'])
    screen.getByText(text)
  screen.getByText('Send a payout confirmation to office@mill.example')
  await fireEventAsync(screen.getByLabelText('Mark as payroll expense'), 'valueChange', true)
  await fireEventAsync(screen.getByLabelText('Notify recipient'), 'valueChange', true)

  const tap = await button('Confirm')
  // Both presses share one `act`, so the second comes before the button can be redrawn as
  // disabled. Sending once therefore can't depend on the drawn state alone.
  await act(async () => {
    fireEvent.press(tap)
    fireEvent.press(tap)
  })
  await waitFor(() => expect(app.requests(create)).toHaveLength(1))
  expect(screen.getByLabelText('Mark as payroll expense')).toBeDisabled()
  // Going back is refused while the payment is under way.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/sendMoneyFlow/review')
  await act(async () => answer())
  await screen.findByText('$100.00 sent to Stone Creek Mill')
  expect(app.requests(create)).toMatchObject([
    {
      input: {
        from: { financial_account: 'fa_1', currency: 'usd' },
        to: { recipient: 'mill', payout_method: 'pm_1', currency: 'usd' },
        amount: { value: 100_00, currency: 'usd' },
        purpose: 'payroll',
        recipient_notification: { setting: 'configured' },
        delivery_options: { bank_account: 'local' },
      },
    },
  ])
  // Matching against a list of one also checks that each event was sent exactly once.
  for (const event of ['attempted', 'succeeded']) {
    expect(app.events(`money_management_common_send_money_flow_submit_payout_${event}`)).toMatchObject([
      { network: 'local', source_currency: 'usd', source_amount: '10000', fx_rate: null },
    ])
  }
  // Going back from the result leaves the flow and doesn't reopen a review that has been paid.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/home')
})

// The last column is the typed side, which has to reach the server unchanged while the other side
// moves: 10000 × 0.8 is €80.00, and 9000 ÷ 0.8 is $112.50.
test.each([
  ['source', 'Recipient receives', '€90.00', '€80.00', { value: 100_00, currency: 'usd' }],
  ['destination', 'Payout amount', '$100.00', '$112.50', { value: 90_00, currency: 'eur' }],
] as const)(
  'with the %s typed, a moved rate is shown first, and sent with the next tap',
  async (lockedField, label, before, after, amount) => {
    const app = await openReview({ ...inEuros, lockedField }, abroad(0.8))
    await confirm()
    const banner = await screen.findByTestId('exchange-rate-update-banner')
    // The backslash before each amount keeps the dollar sign from acting as an end anchor, and
    // `\s` also accepts a non-breaking space after the currency code.
    expect(banner).toHaveTextContent(
      new RegExp(`EUR\\s0.90000${label}\\${before}.*EUR\\s0.80000${label}\\${after}`),
    )
    // The second half of a double tap.
    await press('Confirm')
    // Lets time pass, so that a payment merely delayed would show up. After this the button takes
    // a tap again.
    await act(async () => jest.advanceTimersByTimeAsync(600))
    expect(app.requests(create)).toHaveLength(0)

    await confirm()
    await screen.findByText(/ sent to /)
    expect(app.requests(create)).toMatchObject([{ input: { amount, to: { currency: 'eur' } } }])
  },
)

test('VoiceOver speaks a moved rate, and that the money may have moved', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  const app = await openReview(inEuros, abroad(0.8))
  // Set after the app has opened, so that the steps from here on run as on iOS.
  jest.replaceProperty(Platform, 'OS', 'ios')
  await confirm()
  await screen.findByTestId('exchange-rate-update-banner')
  expect(announce.mock.lastCall?.[0]).toMatch(/recently updated.*EUR\s0.80000.*€80.00/)
  // Without this pause the next Confirm would count as the second half of a double tap and send
  // nothing.
  await act(async () => jest.advanceTimersByTimeAsync(600))
  app.serve({ [create]: loseConnection })
  await confirm()
  await screen.findByText('This money may have moved')
  expect(announce.mock.lastCall?.[0]).toMatch(/^This money may have moved\. Trying again is safe/)
})

// A missing rate, a rate of 0 and a failed request are all treated alike: none of them can price a
// payout.
test.each([
  ['no rate', rateOf(null)],
  ['a rate of 0', rateOf(0)],
  ['a failure', refuse(500, {})],
])('%s sends nothing, and can be tried again', async (_case, answer) => {
  jest.spyOn(console, 'error').mockImplementation()
  // Opens with a good rate and swaps it before the tap, so the bad answer is met on confirming.
  const app = await openReview(inEuros, abroad(0.9))
  app.serve({ [rates]: answer })
  await confirm()
  await screen.findByText("We couldn't refresh the exchange rate. Please try again.")
  expect(app.requests(create)).toHaveLength(0)
  app.serve({ [rates]: rateOf(0.9) })
  await confirm()
  await screen.findByText(/ sent to /)
})

describe('after a lost answer', () => {
  const balances = 'GET /v1/balance'
  // Brings the app to the point where the payment request went out but no answer came back, so it
  // can't know whether the money moved.
  const lose = async () => {
    const app = await openReview(inEuros, abroad(0.9))
    app.serve({ [create]: loseConnection, [balances]: {} })
    await confirm()
    await screen.findByText('This money may have moved')
    return app
  }

  test('only Try again and Close are left, and Try again repeats the request without looking at the rate', async () => {
    const app = await lose()
    await act(async () => router.back())
    expect(app.pathname()).toBe('/sendMoneyFlow/review')
    expect(screen.getByLabelText('Notify recipient')).toBeDisabled()

    // Each answer would trip a retry that started afresh: the new rate would bring up the banner,
    // and the failed estimate would disable the button. The rate limit doesn't show that the first
    // request was refused, so the outcome must stay unknown.
    app.serve({
      [create]: refuse(429, { code: 'rate_limit' }),
      [rates]: rateOf(0.5),
      [estimate]: refuse(500, {}),
    })
    await press('Try again')
    await screen.findByText('This money may have moved')
    app.serve({ [create]: payment })
    await press('Try again')
    await screen.findByText('$100.00 sent to Stone Creek Mill')
    // Whole requests are compared, headers included, so each retry carries the idempotency key of
    // the first. That key is what marks them as one payment.
    const [first, ...retries] = app.requests(create)
    expect(JSON.stringify(first?.headers)).toMatch(/idempotency-key/i)
    expect(retries.length).toBeGreaterThan(0)
    for (const retry of retries) expect(retry).toEqual(first)
    // The single rate request belongs to the first Confirm.
    expect(app.requests(rates)).toHaveLength(1)
  })

  test('Close leaves without asking', async () => {
    const app = await lose()
    // More than one button is named Close, and the last one is meant here.
    await fireEventAsync.press((await screen.findAllByRole('button', { name: 'Close' })).at(-1)!)
    await waitFor(() => expect(app.pathname()).toBe('/balances'))
  })
})

const reason = 'This payout takes $101.50 with its fees, and the account has $80.00.'

// The first case is an error whose own message must be shown. In the other two the request itself
// succeeds, so the failure can be seen only in the payment's status.
test.each([
  [
    'a refusal gives its reason',
    refuse(400, { code: 'outbound_payment_insufficient_funds', message: reason }),
    reason,
  ],
  [
    'a payment that failed is not told as sent',
    { ...payment, status: 'failed' },
    'Something went wrong. Please try again.',
  ],
  [
    'nor is one that was returned',
    { ...payment, status: 'returned' },
    'Something went wrong. Please try again.',
  ],
])('%s, and closes the flow', async (_name, answer, message) => {
  const app = await openReview(details, { answers: { [create]: answer } })
  await confirm()
  await screen.findByText('Payment failed')
  screen.getByText(message)
  await fireEventAsync.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)
  expect(app.pathname()).toBe('/balances')
})

test('fees that cannot be estimated hold the payout back until they can', async () => {
  const app = await openReview(details, { answers: { [estimate]: refuse(500, { code: 'api_error' }) } })
  await screen.findByText(/We couldn't estimate fees/)
  expect(await button('Confirm')).toBeDisabled()
  // An estimate without fees is still an estimate: the payout is released and the total is the
  // plain $100.00.
  app.serve({ [estimate]: { product_feature_fees: [] } })
  await press('Refresh fees.')
  await waitFor(async () => expect(await button('Confirm')).toBeEnabled())
  expect(await footer()).toHaveTextContent(/\$100.00/)
})

test('without the right to see fees, the payout can be sent', async () => {
  // Exactly the two rights that the step requires, which leaves both fees and recipient notices
  // off.
  const permissions = ['Query_v2RoutingRetrieveAccount', 'Mutation_v2CreateOutboundPayment']
  const app = await openReview(details, { permissions })
  expect(await footer()).toHaveTextContent(/\$100.00/)
  expect(screen.queryByText('Fees')).toBeNull()
  await confirm()
  await screen.findByText(/ sent to /)
  expect(app.requests(create)).toMatchObject([{ input: { recipient_notification: { setting: 'none' } } }])
  expect(screen.queryByText('Cancel payout')).toBeNull()
})

test('a payout abroad asks for the price of crossing the border and of the conversion', async () => {
  const app = await openReview({ ...inEuros, network: 'wire' }, abroad(0.9))
  await footer()
  const features = ({ input }: TestRequest) => input['product_features']
  // Looks at the last estimate, since earlier ones may have gone out before everything was known.
  // The recipient abroad accounts for the border feature and the euros for the conversion.
  await waitFor(() =>
    expect(app.requests(estimate).map(features).at(-1)).toEqual([
      'VNEXT_OUTBOUND_PAYMENT',
      'VNEXT_OUTBOUND_PAYMENT_CROSS_BORDER',
      'VNEXT_OUTBOUND_PAYMENT_FX',
    ]),
  )
})

test('a recipient who cannot be loaded cannot be paid until they are', async () => {
  const app = await openReview(details, { answers: { v2RoutingRetrieveAccount: refuse(500, {}) } })
  await screen.findByText('Failed to load review details. Please try again.')
  // With no recipient loaded there must be no button at all, not just a disabled one.
  expect(screen.queryByText('Confirm')).toBeNull()
  app.serve({ v2RoutingRetrieveAccount: recipientFrom('US') })
  await press('Try again')
  await button('Confirm')
})
