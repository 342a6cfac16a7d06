/*
 * Tests currency conversion through the rendered app, from typing an amount to the success or
 * failure screen, against canned server answers. `open` starts the flow with the shared `answers`,
 * which a test can override one by one, and `review` takes it as far as the Confirm button. The
 * quotes use a rate of 0.9 and the fee is $0.50, so paying $100.00 yields €90.00 throughout.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse, type TestAnswers } from '@wisp/data/testing'

const quotes = 'POST /v1/tillbook_currency_conversion_fx_quotes'
const conversions = 'POST /v1/tillbook_currency_conversions'
const fees = 'v2EstimateFees'
/**
 * A fee answer of 50 cents with the given taxes; an empty list means that no tax is due.
 */
const feeOf = (taxes: object[]) => ({
  product_feature_fees: [
    { product_feature: 'BALANCE_CURRENCY_CONVERSION', fee: { value: 50, currency: 'usd' }, taxes },
  ],
})

/**
 * Amounts are in cents here, so 30_000 is a balance of $300.00, while `tax_amount` is a decimal
 * string in dollars. Only usd to eur is offered.
 */
const answers: TestAnswers = {
  v2ListFinancialAccounts: { data: [] },
  v2ListPayoutMethods: { data: [] },
  'GET /v1/balance/summary': {
    data: [
      { currency: 'usd', available: 30_000 },
      { currency: 'eur', available: 500 },
    ],
  },
  'GET /ajax/external_accounts/bank_accounts': { external_bank_accounts: [] },
  'GET /ajax/settings/payouts': { on_manual_payouts: false },
  'GET /v1/available_balances_for_currency_conversion': {
    v1_enabled: true,
    v2_enabled: false,
    previously_used: true,
    balances: [
      {
        type: 'balance_type',
        balance_type: 'nil',
        source_currencies: ['usd'],
        destination_currencies: ['eur'],
        source_to_destination_currencies: { usd: ['eur'] },
        minimum_source_amounts: { usd: 100 },
        available_balances: { usd: 30_000 },
      },
    ],
  },
  [fees]: feeOf([{ tax_amount: '0.10', tax_currency: 'usd' }]),
  [conversions]: {
    id: 'cc_1',
    source_amount: 10_000,
    source_currency: 'usd',
    destination_amount: 9000,
    destination_currency: 'eur',
    destination_available_on: 1,
    state: 'succeeded',
  },
}

const permissions = [
  'Query_v2ListPayoutMethods',
  'Query_v2ListFinancialAccounts',
  'Query_v2ListUsBankAccounts',
  'Query_v1BalanceSummary',
  'Query_v2EstimateFees',
]

/**
 * `served` is spread last, so it wins over the default answers. `count` lives within one call:
 * each test starts at "quote_1", and a higher number proves that a new quote was fetched.
 */
async function open(served: TestAnswers = {}) {
  let count = 0
  const quote = () => ({
    id: `quote_${(count += 1)}`,
    base_rate: 0.9,
    fx_fee_bps: 50,
    from_currency: 'usd',
    to_currency: 'eur',
  })
  const app = await renderScreen('/transferFlow/input?flow=currency-conversion', {
    flags: ['ivro_mobile_transfer_convert_enabled'],
    permissions,
    user: { roles: ['urole_admin'] },
    answers: { ...answers, [quotes]: quote, ...served },
  })
  // The fields appear only after loading, and the helpers below read them without waiting.
  await screen.findAllByTestId('amount-input-pos')
  return { ...app, quote }
}

/**
 * Index 0 is the amount to pay and index 1 the amount to receive, as in `type`.
 */
const amounts = () => screen.getAllByTestId('amount-input-pos').map((field) => field.props.value as string)
const type = (side: 0 | 1, amount: string) =>
  fireEvent.changeText(screen.getAllByTestId('amount-input-pos')[side]!, amount)
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))
/**
 * Continue stays disabled until the fee of the typed amount has arrived, so tests wait here before
 * pressing it.
 */
const canContinue = () =>
  waitFor(() => expect(screen.getByRole('button', { name: 'Continue' })).toBeEnabled())
/**
 * Accepts several matches, since one text can stand in more than one place; `getByText` would
 * throw then.
 */
const isShown = (text: string) => screen.queryAllByText(text).length > 0

async function review(side: 0 | 1 = 0, amount = '100.00') {
  type(side, amount)
  await canContinue()
  await press('Continue')
  await screen.findByRole('button', { name: 'Confirm' })
}

test('the amount to receive is typed, priced, reviewed and converted', async () => {
  const app = await open()
  expect(app.title()).toBe('Convert')
  await waitFor(() => expect(isShown('Fees and FX')).toBe(true))
  // Typing the receiving side computes the other: 90.00 / 0.9 = 100.00.
  type(1, '90.00')
  expect(amounts()).toEqual(['100.00', '90.00'])
  // The fee of this amount is not known yet.
  expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled()
  await canContinue()
  // The total adds fee and tax to the amount paid: 100.00 + 0.50 + 0.10 = 100.60.
  const price = ['Foreign exchange fee', '$0.50', 'Tax on fee', '$0.10', 'Total amount', '$100.60']
  // Comparing pairs puts the missing text into the failure message, where a bare boolean would not
  // name it.
  for (const text of [...price, '$1.00 = €0.90']) expect([text, isShown(text)]).toEqual([text, true])

  await press('Continue')
  await screen.findByText('You will receive')
  for (const text of ['$100.00', ...price, '$1.00 = €0.90', '€90.00']) {
    expect([text, isShown(text)]).toEqual([text, true])
  }
  await press('Confirm')
  await waitFor(() => expect(app.pathname()).toBe('/transferFlow/success'))
  // The side that was typed is the one sent: `destination_amount` of 9000 cents, not a source
  // amount.
  expect(app.requests(conversions)).toMatchObject([
    { input: { destination_amount: 9000, fx_quote: 'quote_1', source_currency: 'usd' } },
  ])
})

test('without a tax its row is missing, and an emptied field clears the other', async () => {
  await open({ [fees]: feeOf([]) })
  await waitFor(() => expect(isShown('Fees and FX')).toBe(true))
  type(0, '100.00')
  await canContinue()
  // Without tax the total is 100.00 + 0.50.
  expect(isShown('$100.50')).toBe(true)
  expect(isShown('Tax on fee')).toBe(false)
  // A zero on the receiving side must also reset the paying side and ask for an amount.
  type(1, '0.00')
  expect(amounts()).toEqual(['0.00', '0.00'])
  expect(isShown('Enter an amount.')).toBe(true)
})

test('an expired exchange rate leads back to a new one', async () => {
  const app = await open({
    [conversions]: refuse(400, { code: 'currency_conversion_invalid_fx_quote_expired', message: 'x' }),
  })
  await review()
  await press('Confirm')
  await screen.findByText('Exchange rate expired')
  await press('Try again')
  await waitFor(() => expect(app.pathname()).toBe('/transferFlow/input'))
  // Going back keeps what was typed, so only the rate has to be renewed.
  expect(amounts()).toEqual(['100.00', '90.00'])
  // The refusal is replaced before the second attempt, which would otherwise fail in the same way.
  app.serve({ [conversions]: answers[conversions] })
  await canContinue()
  await press('Continue')
  await press('Confirm')
  await waitFor(() => expect(app.pathname()).toBe('/transferFlow/success'))
  // The second request must carry a new quote, as repeating "quote_1" would send the expired one
  // again.
  expect(app.requests(conversions).map(({ input }) => input)).toMatchObject([
    { fx_quote: 'quote_1' },
    { fx_quote: 'quote_2' },
  ])
})

// The first code has a title and reason of its own, which replace the server's message. The second
// gets the general title, and its reason is the server's message.
test.each([
  [
    'currency_conversion_volume_limit',
    'Limit reached',
    'You have reached your daily conversion limit. You can try again tomorrow.',
  ],
  ['currency_conversion_insufficient_balance', 'Something went wrong', 'You have only $5.00.'],
])('after a refusal with %s the flow can only be closed', async (code, title, reason) => {
  // Silences `console.error` for this test; it is restored at the end so that later tests log as
  // usual.
  const logged = jest.spyOn(console, 'error').mockImplementation()
  const app = await open({ [conversions]: refuse(400, { code, message: 'You have only $5.00.' }) })
  await review()
  await press('Confirm')
  await screen.findByText(title)
  screen.getByText(reason)
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull()
  // The header's button, which the request had locked.
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)
  // Leaving by the header ends the whole flow instead of going back to the input.
  expect(app.pathname()).toBe('/home')
  logged.mockRestore()
})

test('a failed exchange rate can be loaded again', async () => {
  const app = await open({ [quotes]: refuse(500, { code: 'api_error' }) })
  await screen.findByText('The exchange rate could not be loaded.')
  expect(screen.queryByTestId('exchange-rate-pill')).toBeNull()
  // `app.quote` is the generator that `open` made, put in place of the refusal so that the retry
  // gets a rate.
  app.serve({ [quotes]: app.quote })
  await press('Try again')
  await waitFor(() => expect(isShown('Fees and FX')).toBe(true))
  // The error text must go once the rate is there, not stay beside the fees.
  expect(isShown('The exchange rate could not be loaded.')).toBe(false)
})
