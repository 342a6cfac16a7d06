/*
 * Exercises the whole balances screen against prepared server answers: the rows and their sheets,
 * the cover, failures and retries, refreshing, the available actions and deep links. Each test
 * calls open, which renders the route with a full set of default answers that a test can override
 * one by one. Later answers are swapped in through app.serve and take effect with a retry or a
 * pull. Amounts in the fixtures are in cents, so 4321 is expected as $43.21.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { balanceSummary, summaryCall, tomorrow } from '@/money-management/balances/testSummary'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'

const futureCall = 'GET /v1/money_management/future_payouts'
const payoutsCall = 'GET /v1/payouts'
const payout = {
  id: 'po_1',
  amount: 4321,
  currency: 'usd',
  status: 'paid',
  created: 1,
  arrival_date: tomorrow,
}
/**
 * The status belongs to the only financial account, so a value other than "open" leaves the
 * business without an open one while its money still shows.
 */
const summaryWith = (status: string) =>
  balanceSummary({ usd: { available: 50_000, pending: 12_000, reserves: 700 } }, [
    { id: 'fa_1', status, held: { usd: 100, eur: 250 } },
  ])
const fail = refuse(500, { message: 'Down' })

/**
 * The answers of a test are spread last and replace a default for the same call. The other options
 * replace theirs whole: a test that passes permissions loses the two listed here.
 */
const open = ({ answers, ...options }: ScreenOptions = {}, query = '') =>
  renderScreen(`/balances${query}`, {
    permissions: ['Query_v2SearchFlows', 'Query_v2ListFinancialAccounts'],
    answers: {
      [summaryCall]: summaryWith('open'),
      [futureCall]: { count: 0, total: 0, target_currency: 'usd', data: [] },
      [payoutsCall]: { data: [payout], has_more: false },
      'GET /v1/balance': { available: [], pending: [] },
      'GET /v1/cardora/cards': { data: [], has_more: false },
      v2SearchFlows: { data: [] },
      v2ListFinancialAccounts: { data: [] },
      ...answers,
    },
    ...options,
  })
/**
 * Waits for the button first, since most of them appear only after their data has loaded.
 */
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))

test.each(['classic', '2026'] as const)(
  '%s: the rows open a breakdown, the days, and an account’s currency',
  async (look) => {
    const app = await open({ look })
    await screen.findByText('$1,050.00')
    await screen.findByText('$43.21')
    // The default answer for future payouts has no data, so that row must be missing although its
    // neighbor shows.
    expect(screen.queryByText('Future payouts')).not.toBeOnTheScreen()

    // From the summary fixture: 50,000 available reads $500.00 and 12,000 pending reads $120.00.
    await press(/^Payments, US Dollar, \$500.00, \$120.00 on the way/)
    await screen.findByLabelText('Reserved funds, $7.00')
    await press(/^Incoming payments, \$120.00/)
    // One day carries $60.00, half of the $120.00 that the row shows as its total.
    await screen.findByLabelText(/^Jan 3.*\$60.00$/)
    await press(/Euro, €2.50/)
    expect([app.pathname(), app.params()['selectedCurrency']]).toEqual([
      '/balances/financial-account/fa_1',
      'eur',
    ])
  },
)

// The payouts are awaited first so that the section has loaded before its requests are counted. A
// second request for the kinds of activity would break the expected length of 1.
test('in test mode one request finds the kinds of activity, where the test data lies', async () => {
  const app = await open({ testMode: true })
  await screen.findByText('$43.21')
  expect(app.requests('v2SearchFlows')).toHaveLength(1)
})

/**
 * The timer sits inside a returned function, so it does not start when the module loads. The extra
 * argument of setTimeout is handed to resolve as the answer.
 */
const late = (answer: object) => () => new Promise((resolve) => setTimeout(resolve, 3000, answer))
const lateActivity = { [payoutsCall]: late({ data: [payout], has_more: false }) }
const lateFuture = { [futureCall]: late({ count: 0, total: 0, target_currency: 'usd', data: [] }) }

test.each([
  ['waits for the activity', lateActivity, false],
  ['does not wait for future payouts', lateFuture, true],
  ['waits without a render loop while both are suspended', { ...lateActivity, ...lateFuture }, false],
])('the cover %s', async (_, answers, isShownEarly) => {
  await open({ answers })
  // Stops at 2 seconds, before the late answers come at 3. What is visible now shows whether the
  // cover waited for them.
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(screen.queryByText('$1,050.00') !== null).toBe(isShownEarly)
  // The longer timeout leaves room for the remaining second, so even a covered page must show the
  // total in the end.
  await screen.findByText('$1,050.00', {}, { timeout: 5000 })
  expect(screen.getByText('$43.21')).toBeTruthy()
})

test.each([
  [payoutsCall, 'Your recent activity could not be loaded.', '$1,050.00'],
  [futureCall, 'Future payouts could not be loaded.', '$43.21'],
])('when %s fails, the rest shows, and a retry brings the section back', async (call, failure, rest) => {
  // React logs errors caught by a boundary, which would clutter the output of a failure caused on
  // purpose.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const app = await open({ answers: { [call]: fail } })
  // So that a screen reader speaks it.
  expect(await screen.findByText(failure)).toHaveProp('accessibilityLiveRegion', 'polite')
  await screen.findByText(rest)
  // Both calls now succeed whichever one failed. When only the payouts had failed, the future
  // payouts had loaded empty, so the $9.00 awaited below also shows that a retry renews the other
  // sections.
  app.serve({
    [payoutsCall]: { data: [payout], has_more: false },
    [futureCall]: {
      count: 1,
      total: 900,
      target_currency: 'usd',
      data: [{ currency: 'usd', date: tomorrow, amount: 900 }],
    },
  })
  await press('Try again')
  // A section is reset only once its cached failure has expired.
  await act(() => jest.advanceTimersByTimeAsync(1000))
  await screen.findByText('$43.21')
  await screen.findByText('$9.00')
  expect(screen.queryByText(failure)).not.toBeOnTheScreen()
})

test('a pull updates the incoming payments and the kinds of activity too', async () => {
  const app = await open()
  await screen.findByRole('button', { name: /^Incoming payments/ })
  // The empty summary takes away the incoming payments, and with no future payouts either, the
  // count of rows drops to zero and hides the heading. The new flow makes a further kind of
  // activity appear.
  app.serve({
    [summaryCall]: balanceSummary({}),
    v2SearchFlows: { data: [{ id: 'flow_1', type: 'outbound_payment' }] },
  })
  await app.pullToRefresh()
  await waitFor(() => expect(screen.queryByText('Upcoming')).not.toBeOnTheScreen())
  await screen.findByText('Payouts to bank')
})

const lookAtRecipients = [
  'Query_v2SearchRecipientsInternal',
  'Query_v2ListFinancialAccounts',
  'Query_v2RetrieveRecipientConfigurationSupportableCapabilities',
]
const send = [...lookAtRecipients, 'Mutation_v2CreateOutboundPayment']
const both = ['ivro_mobile_holdra_send_enabled', 'ivro_mobile_transfer_convert_enabled']

// The columns are the case, the account status, the flags, the permissions, the role and the
// expected labels. Transfer survives the loss of the right to send, while a pending account or the
// view-only role removes everything.
test.each([
  ['everything', 'open', both, send, 'urole_admin', ['Send', 'Transfer']],
  ['no open account', 'pending', both, send, 'urole_admin', []],
  ['only the gate', 'open', ['ivro_mobile_transfer_convert_cohort'], send, 'urole_admin', ['Transfer']],
  ['no right to the recipients', 'open', both, [], 'urole_admin', ['Transfer']],
  ['no right to send', 'open', both, lookAtRecipients, 'urole_admin', ['Transfer']],
  ['a role that may only look', 'open', both, send, 'urole_view_only', []],
])('with %s, the actions are as expected', async (_, status, flags, permissions, role, expected) => {
  await open({ flags, permissions, user: { roles: [role] }, answers: { [summaryCall]: summaryWith(status) } })
  // Waits for an amount from the summary before checking. On a page still loading, the cases that
  // expect no actions would pass without proving anything.
  await screen.findByText('€2.50')
  expect(['Send', 'Transfer', 'Convert'].filter((name) => screen.queryByText(name))).toEqual(expected)
})

test('a business without accounts can convert as soon as its payments balance holds money', async () => {
  const pairs = { usd: ['eur'], eur: ['usd'] }
  // Reads balance, which is declared below it. That works because the function is first called
  // inside open, after the declaration has run.
  const convertible = (usd: number) => ({
    'GET /v1/available_balances_for_currency_conversion': {
      v1_enabled: true,
      v2_enabled: false,
      previously_used: false,
      balances: [{ ...balance, available_balances: { usd } }],
    },
  })
  const balance = {
    type: 'balance_type',
    balance_type: 'nil',
    financial_account: null,
    source_currencies: Object.keys(pairs),
    destination_currencies: Object.keys(pairs),
    source_to_destination_currencies: pairs,
    minimum_source_amounts: {},
    remaining_trade_limit: null,
    remaining_destination_volume_limit: null,
  }
  const app = await open({
    flags: both,
    permissions: ['Query_v2ListFinancialAccounts', 'Query_v2ListPayoutMethods', 'Query_v2ListUsBankAccounts'],
    rights: ['chart_read', 'currency_conversion_write'],
    user: { roles: ['urole_admin'] },
    answers: { [summaryCall]: summaryWith('pending'), ...convertible(0) },
  })
  await screen.findByText('€2.50')
  // With 0 available there is nothing to convert. The same screen then gets 500 and a pull, which
  // must bring the action without a new visit.
  expect(screen.queryByText('Convert')).toBeNull()
  app.serve(convertible(500))
  await app.pullToRefresh()
  await press('Convert')
  expect([app.pathname(), app.params()['flow']]).toEqual(['/transferFlow/input', 'currency-conversion'])
})

test('an action is tracked and opens its flow', async () => {
  const app = await open({ flags: both, permissions: send, user: { roles: ['urole_admin'] } })
  await press('Send')
  // Arrays must match in length here, so the tap has to be tracked exactly once.
  expect([app.pathname(), app.events('balances.action.tapped')]).toMatchObject([
    '/sendMoneyFlow/selectRecipient',
    [{ action: 'send' }],
  ])
})

test('a link opens its detail', async () => {
  const app = await open({}, '?deepLinkDetail=payout/po_1')
  // The detail is reached by a navigation after the first render, so the path is polled until it
  // changes.
  await waitFor(() => expect(app.pathname()).toBe('/balances/payout/po_1'))
})
