import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse, type TestAnswers } from '@wisp/data/testing'

const money = (amounts: Record<string, number>) =>
  Object.entries(amounts).map(([currency, value]) => ({ value: { currency, value } }))
const account = (id: string, displayName: string, amounts: Record<string, number>) => ({
  id,
  type: 'storage',
  status: 'open',
  display_name: displayName,
  balance: { available: money(amounts), outbound_pending: [] },
})

const accounts = 'v2ListFinancialAccounts'
const convertible = 'GET /v1/available_balances_for_currency_conversion'
const settings = 'GET /ajax/settings/payouts'
const answers: TestAnswers = {
  [accounts]: {
    data: [
      { ...account('fa_0', 'Payments account', { usd: 30_000 }), type: 'payments' },
      account('fa_1', 'Operating account', { usd: 50_000, eur: 700 }),
      account('fa_2', 'Taxes', { usd: 9_000 }),
    ],
  },
  v2ListPayoutMethods: {
    data: [
      {
        id: 'pm_1',
        type: 'bank_account',
        archived: false,
        bank_account: { bank_name: 'Hudson', last4: '6789', country: 'US', supported_currencies: ['usd'] },
      },
    ],
  },
  'GET /v1/balance/summary': {
    data: [
      { currency: 'usd', available: 30_000 },
      { currency: 'eur', available: -200 },
    ],
  },
  'GET /ajax/external_accounts/bank_accounts': {
    external_bank_accounts: [{ id: 'ba_1', bank_name: null, currency: 'usd', account_number: '••••6789' }],
  },
  [settings]: { on_manual_payouts: false },
  [convertible]: {
    v1_enabled: false,
    v2_enabled: false,
    previously_used: false,
    balances: [],
  },
}

const lists = [
  'Query_v2ListPayoutMethods',
  'Query_v2ListFinancialAccounts',
  'Query_v2ListUsBankAccounts',
  'Query_v1BalanceSummary',
]
const moves = ['Mutation_v2CreateOutboundTransfer', 'Mutation_v1Payouts', 'Mutation_v1Topups']

const open = (options: ScreenOptions = {}, path: `/${string}` = '/transferFlow/input') =>
  renderScreen(path, {
    flags: ['ivro_mobile_transfer_convert_enabled'],
    permissions: [...lists, ...moves],
    ...options,
    answers: { ...answers, ...options.answers },
  })

const press = async (name: string | RegExp) =>
  fireEvent.press((await screen.findAllByRole('button', { name })).at(-1)!)
const SHEET_CLOSES_MS = 1000

/** Opens the list of the card and presses the account with this text. */
async function choose(card: 'From' | 'To', account: string) {
  await press(card)
  fireEvent.press((await screen.findAllByText(account)).at(-1)!)
  await act(() => jest.advanceTimersByTimeAsync(SHEET_CLOSES_MS))
}
const expectChosen = async (card: 'From' | 'To', texts: string) =>
  expect(await screen.findByRole('button', { name: card })).toHaveAccessibilityValue({ text: texts })
const type = (amount: string) => fireEvent.changeText(screen.getByTestId('amount-input-pos'), amount)
const note = () => screen.getByLabelText('Internal note')

test('an amount is checked, and going back from the review finds everything as it was left', async () => {
  const app = await open()
  await expectChosen('From', 'Operating account USD • $500.00')
  await expectChosen('To', '— Select an account')
  expect(app.title()).toBe('Transfer')
  type('20.00')
  expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled()
  await choose('To', 'Hudson')
  fireEvent.changeText(note(), 'For flour')

  for (const [amount, problem] of [
    ['0.00', 'Enter an amount.'],
    ['0.49', "Amount can't be lower than $0.50."],
    ['500.01', "Amount can't be higher than your available balance."],
  ] as const) {
    type(amount)
    expect(screen.getByText(problem)).toBeOnTheScreen()
    await press('Continue')
    expect(app.pathname()).toBe('/transferFlow/input')
  }
  type('500.00')
  await press('Continue')
  expect(app.pathname()).toBe('/transferFlow/review')

  act(() => router.back())
  await expectChosen('To', 'Hudson •••• 6789')
  expect(screen.getByTestId('amount-input-pos')).toHaveProp('value', '500.00')
  expect(note()).toHaveProp('value', 'For flour')
})

test('another account can change the step, and loses neither the note nor an amount in the same currency', async () => {
  await open()
  await choose('To', 'Hudson')
  type('100.00')
  fireEvent.changeText(note(), 'For flour')
  await choose('From', '$90.00')
  await expectChosen('To', '— Select an account')
  await choose('To', '$300.00')
  expect(screen.getByText("Amount can't be higher than your available balance.")).toBeOnTheScreen()
  expect(screen.queryByLabelText('Internal note')).toBeNull()
  await choose('To', 'Hudson')
  expect(note()).toHaveProp('value', 'For flour')
  expect(screen.getByTestId('amount-input-pos')).toHaveProp('value', '100.00')

  // Only the payments balance takes euros, and only to clear what it owes.
  await choose('From', '€7.00')
  await expectChosen('To', 'Payments balance EUR • -€2.00')
  expect(screen.getByTestId('amount-input-pos')).toHaveProp('value', '0.00')
  type('2.01')
  expect(screen.getByText('EUR transfers are limited to clearing a negative balance.')).toBeOnTheScreen()
  type('2.00')
  expect(screen.getByRole('button', { name: 'Continue' })).toBeEnabled()
})

test('the payments balance can go to the bank only with manual payouts', async () => {
  const onlyPayments = { [accounts]: { data: [] } }
  const app = await open({ answers: onlyPayments })
  await expectChosen('From', 'Select an account')
  await press('From')
  expect(screen.getByText('No source accounts available')).toBeOnTheScreen()
  expect(
    app.events('money_management_common_transfer_money_flow_source_availability_no_valid_sources'),
  ).toHaveLength(1)
  await screen.unmountAsync()

  await open({ answers: { ...onlyPayments, [settings]: { on_manual_payouts: true } } })
  await expectChosen('From', 'Payments balance USD • $300.00')
  await expectChosen('To', 'Bank account ••••6789 —')
})

test('"Convert" offers only conversions, also after a reload', async () => {
  const balance = {
    type: 'balance_type',
    balance_type: 'nil',
    source_currencies: ['usd'],
    destination_currencies: ['usd', 'eur'],
    source_to_destination_currencies: { usd: ['eur'] },
    minimum_source_amounts: {},
    available_balances: { usd: 20_000 },
  }
  const conversions = { v1_enabled: true, v2_enabled: true, previously_used: true, balances: [balance] }
  const options = { user: { roles: ['urole_admin'] }, answers: { [convertible]: conversions } }
  const input = '/transferFlow/input?flow=currency-conversion'
  await open(options, input)
  await expectChosen('From', 'Payments balance USD • $300.00')
  await expectChosen('To', 'Payments balance EUR • -€2.00')
  expect(screen.getByText('Only $200.00 of your $300.00 balance is available to convert.')).toBeOnTheScreen()
  await screen.unmountAsync()

  await open({ ...options, alsoMount: [input] }, '/home')
  act(() => router.push({ pathname: '/transferFlow/input', params: { flow: 'currency-conversion' } }))
  await expectChosen('From', 'Payments balance USD • $300.00')
})

test.each<[what: string, options: ScreenOptions]>([
  ['a right is missing', { permissions: [...lists.slice(1), ...moves] }],
  ['the business has no country', { account: { address: {} } }],
  ['the accounts cannot be loaded', { answers: { [accounts]: refuse(500, { code: 'api_error' }) } }],
])('if %s, the flow says so and can be closed', async (_what, options) => {
  const app = await open(options)
  await screen.findByText('Something went wrong')
  await press('Close')
  expect(app.pathname()).toBe('/home')
})

test('without its flag the flow leads to the balances, and a later step without a transfer to the first', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const app = await open({ flags: [] })
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
  expect(warn).toHaveBeenCalledTimes(1)
  await screen.unmountAsync()
  for (const step of ['review', 'success', 'failure'] as const) {
    const later = await open({}, `/transferFlow/${step}`)
    await waitFor(() => expect(later.pathname()).toBe('/transferFlow/input'))
    await screen.unmountAsync()
  }
})
