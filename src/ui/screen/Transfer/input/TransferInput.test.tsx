/*
 * Runs the input step of the transfer flow as a user would, with prepared server answers. The
 * tests cover amount limits, the choice of accounts, payouts, conversions, and the ways the flow
 * refuses to open. Some open the app several times and unmount it in between, so that queries find
 * only the current screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { clearAllOverrides, setFlagOverride } from '@/session/access/flagOverrides'
import type { ScreenOptions } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'
import {
  accounts,
  choose,
  convertible,
  lists,
  moves,
  open,
  press,
  settings,
  type,
} from '@/testing/transferSteps'

/**
 * Waits for the card to appear, then checks its text once. Later changes to the card aren't waited
 * for.
 */
const expectChosen = async (card: 'From' | 'To', texts: string) =>
  expect(await screen.findByRole('button', { name: card })).toHaveAccessibilityValue({ text: texts })
/**
 * A function, so that each call looks at the current screen. It throws if the field is absent,
 * which is why absence is tested with `queryByLabelText`.
 */
const note = () => screen.getByLabelText('Internal note')

test('an amount is checked, and going back from the review finds everything as it was left', async () => {
  const app = await open()
  await expectChosen('From', 'Operating account USD • $500.00')
  await expectChosen('To', '— Select an account')
  expect(app.title()).toBe('Transfer')
  type('20.00')
  // 20.00 is within the balance, so the button is disabled only because no destination has been
  // chosen.
  expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled()
  await choose('To', 'Hudson')
  fireEvent.changeText(note(), 'For flour')

  // The last two amounts are one cent outside the limits of $0.50 and $500.00. Pressing Continue
  // must leave the path unchanged each time.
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
  // Exactly the whole balance is accepted, so the upper limit is inclusive.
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
  // A new source clears the destination, even though the same bank can be chosen again below.
  await expectChosen('To', '— Select an account')
  await choose('To', '$300.00')
  // The 100.00 typed earlier is kept and checked against the new balance of $90.00.
  expect(screen.getByText("Amount can't be higher than your available balance.")).toBeOnTheScreen()
  // A transfer to this balance has no note field, but the typed note survives and returns with the
  // bank as destination.
  expect(screen.queryByLabelText('Internal note')).toBeNull()
  await choose('To', 'Hudson')
  expect(note()).toHaveProp('value', 'For flour')
  expect(screen.getByTestId('amount-input-pos')).toHaveProp('value', '100.00')
  expect(screen.getByText("Amount can't be higher than your available balance.")).toBeOnTheScreen()

  // Only the payments balance takes euros, and only to clear what it owes.
  await choose('From', '€7.00')
  // The new currency resets the amount to 0.00. The balance owes €2.00, so 2.01 is refused and
  // 2.00 allowed.
  await expectChosen('To', 'Payments balance EUR • -€2.00')
  expect(screen.getByTestId('amount-input-pos')).toHaveProp('value', '0.00')
  type('2.01')
  expect(screen.getByText('EUR transfers are limited to clearing a negative balance.')).toBeOnTheScreen()
  type('2.00')
  expect(screen.getByRole('button', { name: 'Continue' })).toBeEnabled()
})

test('the payments balance can go to the bank only with manual payouts', async () => {
  const onlyPayments = { [accounts]: { data: [] } }
  // The settings aren't overridden here. The payments balance then has nowhere to go and isn't
  // offered as a source.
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
  await screen.unmountAsync()

  // When the settings can't be loaded, the flow must report a failure and not claim that there are
  // no accounts. Trying again asks anew and gets the answer served in the meantime.
  const unsure = await open({ answers: { ...onlyPayments, [settings]: refuse(500, {}) } })
  await screen.findByText('Something went wrong')
  unsure.serve({ [settings]: { on_manual_payouts: true } })
  await press('Try again')
  await expectChosen('From', 'Payments balance USD • $300.00')
})

test('a payments balance with money from banks says that only card payments count', async () => {
  // In cents: $750.00 are available, of which $200.00 came from cards. The card must show the
  // smaller sum.
  const summary = { currency: 'usd', available: 75_000, available_by_source_type: { card: 20_000 } }
  await open({
    answers: {
      [accounts]: { data: [] },
      [settings]: { on_manual_payouts: true },
      'GET /v1/balance/summary': { data: [summary] },
    },
  })
  await expectChosen('From', 'Payments balance USD • $200.00 from card payments')
  await press('From')
  expect(screen.getByText('$200.00 from card payments')).toBeOnTheScreen()
})

test('"Convert" offers only conversions, also after a reload', async () => {
  // 20,000 cents can be converted, while the payments balance holds $300.00. The difference
  // produces the message about $200.00 checked below.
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
  // Opening the address directly stands for the reload: the choice of flow has to come from the
  // parameter alone.
  await open(options, input)
  await expectChosen('From', 'Payments balance USD • $300.00')
  await expectChosen('To', 'Payments balance EUR • -€2.00')
  expect(screen.getByText('Only $200.00 of your $300.00 balance is available to convert.')).toBeOnTheScreen()
  await screen.unmountAsync()

  // Here the flow is entered from inside the app, with the parameter passed by the router.
  await open({ ...options, alsoMount: [input] }, '/home')
  act(() => router.push({ pathname: '/transferFlow/input', params: { flow: 'currency-conversion' } }))
  await expectChosen('From', 'Payments balance USD • $300.00')
})

// The two cases fail at different points: the first before any list is requested, the second
// because one list fails. The first entry only fills the `%s` in the title.
test.each<[what: string, options: ScreenOptions]>([
  ['the business has no country', { account: { address: {} } }],
  ['the accounts cannot be loaded', { answers: { [accounts]: refuse(500, { code: 'api_error' }) } }],
])('if %s, the flow says so and can be closed', async (_what, options) => {
  const app = await open(options)
  await screen.findByText('Something went wrong')
  await press('Close')
  expect(app.pathname()).toBe('/home')
})

test('without a right the flow says so, and stays open when it is switched off meanwhile', async () => {
  // Leaves out the first of the list permissions but keeps the ones for moving money, so one
  // missing reading right is enough to be refused.
  await open({ permissions: [...lists.slice(1), ...moves] })
  await screen.findByText("You don't have permission to do this")
  await screen.unmountAsync()

  const app = await open()
  // The flag changes while the flow is open, and the path must stay the same.
  await act(() => setFlagOverride('acct_test', 'ivro_mobile_transfer_convert_enabled', false))
  expect(app.pathname()).toBe('/transferFlow/input')
  // Removes the override so that it can't reach the next test.
  await act(() => clearAllOverrides('acct_test'))
})

test('without its flag the flow leads to the balances, and a later step without a transfer to the first', async () => {
  // Keeps the expected warning out of the output and counts it.
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const app = await open({ flags: [] })
  await waitFor(() => expect(app.pathname()).toBe('/balances'))
  expect(warn).toHaveBeenCalledTimes(1)
  await screen.unmountAsync()
  // Each step is opened in a fresh app whose flow state is empty, as after a reload.
  for (const step of ['review', 'success', 'failure'] as const) {
    const later = await open({}, `/transferFlow/${step}`)
    await waitFor(() => expect(later.pathname()).toBe('/transferFlow/input'))
    await screen.unmountAsync()
  }
})
