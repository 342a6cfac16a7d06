/*
 * Exercises the activity screen, the account section and the flow detail by rendering them against
 * canned answers and reading the text on screen. `answersWith` supplies defaults that a test
 * overrides by key, and `open` mounts the screen together with a detail route. The first block
 * repeats its tests in both looks. The later ones check which list opens, how paging restarts
 * after a refetch, and what the detail makes of its URL parameters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { Text } from 'react-native'
import { conversionLeg, flowOf, pageOf, testAccounts, usd } from '@/money-management/flows/testFlows'
import { executeDataStory, reportOf, transactionRow } from '@/money-management/transactions/testReports'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import { ActivitySection, NewFinancialAccountActivitySection } from './ActivitySection'
import { ActivityWrapper } from './BalancesActivity'

/**
 * The default flow. Its row reads `+$12.00`, the text that many tests wait for as a sign that the
 * flows have loaded.
 */
const interest = flowOf('earned_credit')
/**
 * The amount is in cents, so 7700 is found on screen as `$77.00`.
 */
const payout = { id: 'po_1', amount: 7700, currency: 'usd', status: 'paid', arrival_date: 1_709_650_800 }
/**
 * Called without arguments it answers with an empty list. That is the default, so the tabs appear
 * only in tests that add a payout.
 */
const payouts = (...data: object[]) => ({ 'GET /v1/payouts': { data, has_more: false } })
/**
 * With this flag the lists are filled from the transactions report, whose default row reads
 * `+$12.50`, instead of from the flows search with `+$12.00`.
 */
const transactionsFlag = ['enable_money_management_transactions_search_list_view']

const permissions = [
  'v2SearchFlows',
  'v2ListFinancialAccounts',
  'v2ListTransactions',
  'v2RetrieveFinancialAccount',
  'v2RetrieveNetworkBusinessProfile',
  'v2SecondaryRoutingOfRetrieveAccount',
].map((field) => `Query_${field}`)

/**
 * `answers` is spread last, so a test replaces the whole answer under a key and keeps the other
 * defaults.
 */
const answersWith = (answers?: TestAnswers) => ({
  ...payouts(),
  'GET /v1/money_management/balance_summary': { data: { financial_accounts: testAccounts.data } },
  [executeDataStory]: reportOf([transactionRow()]),
  v2ListFinancialAccounts: testAccounts,
  v2SearchFlows: pageOf([interest]),
  ...answers,
})

/**
 * The clock is fixed so that dates do not depend on the day of the run. `options` may replace the
 * permissions, while `answers` is taken out first and merged with the defaults.
 */
const open = ({ answers, ...options }: ScreenOptions, query = '') =>
  renderScreen(`/balances/activity${query}`, {
    now: new Date('2024-03-10T12:00:00Z'),
    alsoMount: ['/balances/activity/flow_1'],
    answers: answersWith(answers),
    permissions,
    ...options,
  })

/** The screen's first search, for one flow, only asks whether there is any activity. */
const whenListing = (answer: (request: TestRequest) => unknown) => ({
  // A limit of 1 marks that first search. It must succeed here, or a failing `answer` would stop
  // the screen before its list appears.
  v2SearchFlows: (request: TestRequest) => (request.input.limit === 1 ? pageOf([interest]) : answer(request)),
})

// The columns are the look, the test ID of its list, the label of its payouts tab and the screen
// title.
describe.each([
  ['classic', 'fa-activity-list-screen', 'Payouts to bank', 'Recent activity'],
  ['2026', 'new-fa-activity-list-screen', 'Payouts', 'All Activity'],
] as const)('in the %s look', (look, listID, payoutsTab, title) => {
  const isNew = look === '2026'

  test('rows show both sides, the signed amount, the fee and a status other than success', async () => {
    const network = { zorvak_network_transfer: { from: { network_business_profile: 'profile_1' } } }
    // The two conversion legs give `-$10.00` with a fee and `+€9.17`. Flow `b` has a negative
    // amount although it is a received credit, and the adjustment has an unreadable creation time.
    const flows = [
      conversionLeg('cnvrd_1'),
      conversionLeg('cnvrc_1'),
      flowOf('received_credit', { type: 'zorvak_network_transfer', status: 'pending', ...network }, 'a'),
      flowOf('received_credit', { type: 'crypto_wallet_transfer', amount: usd(-3400) }, 'b'),
      flowOf('adjustment', { created: 'soon', amount: usd(999) }),
    ]
    const v2RetrieveNetworkBusinessProfile = { id: 'profile_1', username: 'cafe' }
    const app = await open({
      look,
      answers: { v2SearchFlows: pageOf(flows), v2RetrieveNetworkBusinessProfile },
    })
    await screen.findByText(isNew ? '@cafe → Operating account' : 'Transfer from @cafe')
    // The wallet has no name, but its money arrived.
    const wallet = isNew ? '— → Operating account' : 'Transfer from —'
    // Flow `b` holds -3400 cents yet must read `+$34.00`: the sign shown follows the direction of
    // the flow, not the sign of the stored number.
    for (const text of [wallet, '+$34.00', '-$10.00', '-$1.20 fee', '+€9.17', 'Pending'])
      screen.getByText(text)
    // Both legs of the conversion carry the same label, hence two matches.
    expect(screen.getAllByText('USD to EUR')).toHaveLength(2)
    // The adjustment's 999 cents would read 9.99, which must not show, and a successful flow gets
    // no status text.
    expect(screen.queryByText(/Succeeded|9\.99/)).toBeNull()
    expect(app.title()).toBe(title)

    fireEvent.press(screen.getByText('-$10.00'))
    expect(app.pathname()).toBe('/balances/activity/cnvrd_1')
    // The flow's ID is already in the path, so it must not be repeated among the parameters.
    expect(app.params()).not.toHaveProperty('flowId')
    await screen.findByText('Operating account (EUR)')
    // The row's text is `-$1.20 fee`, so this exact match can only come from the detail.
    screen.getByText('-$1.20')
    expect(app.title()).toBe('Conversion')
  })

  test('the detail names a business on the network as its row does', async () => {
    const network = { zorvak_network_transfer: { from: { network_business_profile: 'profile_1' } } }
    const flow = flowOf('received_credit', { type: 'zorvak_network_transfer', ...network })
    const v2RetrieveNetworkBusinessProfile = { id: 'profile_1', username: 'cafe' }
    await open({ look, answers: { v2SearchFlows: pageOf([flow]), v2RetrieveNetworkBusinessProfile } })
    fireEvent.press(await screen.findByText(/@cafe/))
    // A plain string must match the whole text. The rows put other words around the name, so this
    // finds the detail's own field.
    expect(await screen.findByText('@cafe')).toBeTruthy()
  })

  test('in test mode one request finds the kinds of activity, where the test data lies', async () => {
    const app = await open({ look, testMode: true })
    await screen.findByText('+$12.00')
    // Only the lookups have a limit of 1. The list's own search is filtered out, and a second
    // lookup would make the count two.
    expect(app.requests('v2SearchFlows').filter(({ input }) => input.limit === 1)).toHaveLength(1)
  })

  test('rows stay when the next page fails', async () => {
    // The first page names `next` as its successor, so reaching the end sends a request with
    // `page` set, and that one loses the connection.
    const answers = whenListing(({ input }) => (input.page ? loseConnection() : pageOf([interest], 'next')))
    const app = await open({ look, answers })
    fireEvent(await screen.findByTestId(listID), 'endReached', { distanceFromEnd: 0 })
    await waitFor(() =>
      expect(app.requests('v2SearchFlows').at(-1)?.input).toMatchObject({ page: 'next', limit: 10 }),
    )
    // Waiting for the spinner to go makes sure that the failure has been handled before the row is
    // checked.
    await waitFor(() => expect(screen.queryByTestId(/footer-spinner/)).toBeNull())
    screen.getByText('+$12.00')
  })

  test('after a failed search the filters still work, and an empty result blames them', async () => {
    // The search fails until a status filter is set and then returns an empty page, so the final
    // text can only come from the filtered search.
    await open({
      look,
      answers: whenListing(({ input }) => (input.statuses ? pageOf([]) : loseConnection())),
    })
    await screen.findByText('Something went wrong')
    fireEvent.press(screen.getByText('Status'))
    fireEvent.press(await screen.findByText('Failed'))
    fireEvent.press(screen.getByText('Apply'))
    expect(await screen.findByText('No activity found')).toBeTruthy()
  })

  test('if the kinds of activity fail to load, they can be tried again', async () => {
    // Here the lookup fails as well, so the screen has no list to open and offers a retry instead.
    const app = await open({ look, answers: { v2SearchFlows: loseConnection } })
    const retry = await screen.findByText('Try again')
    // The working answers must be in place before the press, or the retry would fail again.
    app.serve(answersWith())
    fireEvent.press(retry)
    expect(await screen.findByText('+$12.00')).toBeTruthy()
  })

  test('with both kinds of activity, the link chooses the tab and the toggle changes it', async () => {
    const app = await open({ look, answers: payouts(payout) }, '?tab=financial_account')
    await screen.findByText('+$12.00')
    // Counted before the toggle is pressed: while the flows are showing, payouts may have been
    // requested only once.
    expect(app.requests('GET /v1/payouts')).toHaveLength(1)
    fireEvent.press(screen.getByRole('tab', { name: payoutsTab }))
    await screen.findByText(/\$77\.00/)
    expect(screen.queryByText('+$12.00')).toBeNull()
  })

  const Section = isNew ? NewFinancialAccountActivitySection : ActivitySection
  // Renders the section by itself rather than through a route. `WithMobileToken` hands its token
  // to a render function, and the account and currency are fixed to `fa_1` and `eur`.
  const openSection = ({ answers, ...options }: ScreenOptions = {}) =>
    renderScreen(
      <WithMobileToken>
        {(token) => <Section token={token} financialAccountId="fa_1" currency="eur" />}
      </WithMobileToken>,
      { at: '/balances', look, permissions, answers: answersWith(answers), ...options },
    )

  test('an account’s section shows only its flows in one currency, and leads to all activity', async () => {
    const app = await openSection()
    await screen.findByText('+$12.00')
    // Matching against an array also checks its length, so exactly one search is allowed and no
    // lookup precedes it. The account is selected by excluding the other ones.
    expect(app.requests('v2SearchFlows')).toMatchObject([
      {
        input: {
          limit: 5,
          amount: { currency: 'eur' },
          exclude_financial_account_ids: ['fa_payments', 'fa_savings'],
        },
      },
    ])
    fireEvent.press(screen.getByText(isNew ? 'View all' : 'Transactions'))
    // The `tab` parameter makes the activity screen open on the account's list rather than on
    // payouts.
    expect([app.pathname(), app.params()]).toEqual(['/balances/activity', { tab: 'financial_account' }])
  })

  test.each<[string, ScreenOptions]>([
    ['No recent activity', { answers: { v2SearchFlows: pageOf([]) } }],
    ['Something went wrong', { answers: { v2SearchFlows: loseConnection } }],
    ['+$12.50', { flags: transactionsFlag }],
  ])('the section can read "%s"', async (text, options) => {
    await openSection(options)
    expect(await screen.findByText(text)).toBeTruthy()
  })
})

// The last column is the number of tabs. It is 2 only where payouts and account activity are both
// offered; a single kind, a payments account or a failed lookup shows no toggle.
test.each<[string, ScreenOptions, RegExp, number]>([
  ['only flows', {}, /\+\$12\.00/, 0],
  ['only payouts', { answers: { ...payouts(payout), v2SearchFlows: pageOf([]) } }, /\$77\.00/, 0],
  ['both', { answers: payouts(payout) }, /\$77\.00/, 2],
  ['transactions and payouts', { answers: payouts(payout), flags: transactionsFlag }, /\$77\.00/, 2],
  [
    'transactions and no activity',
    { answers: { v2SearchFlows: pageOf([]) }, flags: transactionsFlag },
    /\+\$12\.50/,
    0,
  ],
  [
    'the transactions of a payments account',
    { answers: payouts(payout), flags: [...transactionsFlag, 'vellast_fa_enable_private_preview'] },
    /\+\$12\.50/,
    0,
  ],
  [
    'a failed lookup',
    { answers: { v2SearchFlows: refuse(500, { code: 'down' }) } },
    /Something went wrong/,
    0,
  ],
])('with %s the screen opens on the right list', async (_, options, text, tabs) => {
  await open(options)
  await screen.findByText(text)
  expect(screen.queryAllByRole('tab')).toHaveLength(tabs)
})

test.each([
  ['flows', []],
  ['transactions', transactionsFlag],
])('after money has moved, %s that were paged start again from the newest', async (_, flags) => {
  // The answers read this variable when a request arrives, so changing it later alters both the ID
  // and the amount of the first row: 11 gives `+$11.00`, 22 gives `+$22.00`.
  let newest = 11
  const answers = answersWith({
    ...whenListing(({ input }) =>
      input.page
        ? pageOf([flowOf('earned_credit', { amount: usd(500) }, 'old')])
        : pageOf([flowOf('earned_credit', { amount: usd(newest * 100) }, `flow_${newest}`)], 'next'),
    ),
    // The report pages by `search_after` and states amounts in whole dollars as text, so `'5'`
    // reads `+$5.00`, where the flow above needs 500 cents for the same.
    [executeDataStory]: ({ input }: TestRequest) =>
      input['parameters[search_after]']
        ? reportOf([transactionRow({ id: 'old', amount: '5' })])
        : reportOf([transactionRow({ id: `trxn_${newest}`, amount: String(newest) })], ['next']),
  })
  // Puts the refetch hook beside the real list, so that pressing the text plays the part of a
  // money movement.
  function Screen() {
    const refetch = useRefetchBalancesOverviewData()
    return (
      <>
        <Text onPress={() => void refetch()}>Moved</Text>
        <ActivityWrapper />
      </>
    )
  }
  await renderScreen(<Screen />, { at: '/balances/activity', answers, permissions, flags })
  // An older page has to be loaded first, since the test is about a list that has already been
  // paged.
  fireEvent(await screen.findByText('+$11.00'), 'endReached', { distanceFromEnd: 0 })
  await screen.findByText('+$5.00')
  // Set before the press, so that the refetch sees the new first row.
  newest = 22
  await act(async () => fireEvent.press(screen.getByText('Moved')))
  expect(await screen.findByText('+$22.00')).toBeTruthy()
})

test('a card flow has a row before its merchant can be named, and a failed profile lookup keeps the plain label', async () => {
  const card_spend = { authorization: { cardora_authorization_v1: 'iauth_1' } }
  const network = { zorvak_network_transfer: { from: { network_business_profile: 'profile_1' } } }
  const flows = [
    flowOf('received_debit', { type: 'card_spend', card_spend }),
    flowOf('received_credit', { type: 'zorvak_network_transfer', ...network }),
  ]
  // No answer is given for the business profile, so the network flow has to keep its general
  // label.
  const app = await open({ look: '2026', answers: { v2SearchFlows: pageOf(flows) } })
  await screen.findByText('External account → Operating account')
  fireEvent.press(screen.getByText('-$12.00'))
  // The parameters carry the raw amount in cents as text: the row reads `-$12.00`, but `-1200` is
  // passed on.
  expect(app.params()).toMatchObject({ simplifiedType: 'Card spend', amountValue: '-1200' })
})

describe('the detail', () => {
  // The detail is opened straight from URL parameters, without a list before it. The shared
  // default answers are not used, so a test names each answer it needs.
  const openDetail = (params: Record<string, string>, answers?: TestAnswers) =>
    renderScreen(`/balances/activity/flow_1?${new URLSearchParams(params).toString()}`, {
      answers,
      permissions,
    })

  test('a credit has no plus sign, and shows when it becomes available', async () => {
    const schedule_funds_availability = [{ effective_at: '2024-03-12T12:00:00Z' }]
    await openDetail(
      { flowType: 'received_credit', amountValue: '1200', amountCurrency: 'usd', status: 'pending' },
      { v2ListTransactions: { data: [{ id: 'trxn_1', schedule_funds_availability }] } },
    )
    await screen.findByText('Mar 12, 2024')
    screen.getByText('$12.00')
    // The status appears twice, in the badge above the amount and in its own row.
    expect(screen.getAllByText('Pending')).toHaveLength(2)
  })

  // The second case has an empty amount, an unreadable date and a status named like a property
  // that plain objects inherit, which must not pass as a known status.
  test.each<Record<string, string>>([
    { amountValue: '1200' },
    { amountValue: '', amountCurrency: 'usd', created: 'soon', status: 'constructor' },
  ])('what %j does not say reads as a dash', async (params) => {
    const app = await openDetail(params)
    // The five dashes are the amount, both sides, the type and the creation time. Status, fee and
    // availability are left out instead.
    expect(await screen.findAllByText('—')).toHaveLength(5)
    expect(screen.queryByText('Status')).toBeNull()
    expect(app.title()).toBe('Activity details')
  })

  // When the account cannot be retrieved, the name falls back to a label for its type, here
  // `payments`.
  test.each([
    ['Taxes', { id: 'fa_1', type: 'storage', status: 'open', display_name: 'Taxes' }],
    ['Payments balance', refuse(403, { code: 'forbidden' })],
  ])('a transaction names its account "%s"', async (name, v2RetrieveFinancialAccount) => {
    const params = { detailKind: 'transaction', financialAccountId: 'fa_1', financialAccountType: 'payments' }
    await openDetail(params, { v2RetrieveFinancialAccount })
    expect(await screen.findByText(name)).toBeTruthy()
  })
})
