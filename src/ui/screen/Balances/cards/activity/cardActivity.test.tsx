/*
 * Tests a card's transactions and disputes from the outside. `open` renders an address with canned
 * answers, and the tests then wait for texts, press, and check the path, the parameters or the
 * requests. All but one of them run in both looks, because rows, texts and routes differ between
 * the two. `serve` changes an answer midway, which is how the retries are tested.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { refuse, type TestRequest } from '@wisp/data/testing'
import { testCard } from '@/money-management/cards/testCard'
import { flowOf, pageOf, testAccounts, usd } from '@/money-management/flows/testFlows'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'

const cardPath = 'GET /v1/cardora/cards/:card'
const authorizationPath = 'GET /v1/cardora/authorizations/:authorization'
const disputesPath = 'GET /v1/cardora/disputes'
/**
 * Without the first of these the transactions screen renders nothing.
 */
const permissions = ['Query_v2SearchFlows', 'Query_v2ListFinancialAccounts']
/**
 * Months count from 0, so 5 is June. A fixed present matters because dates of the current year are
 * shown without it: `created` below falls in this year, `submit_before` in the one before.
 */
const now = Date.UTC(2024, 5, 1)

/**
 * The purchase points to iauth_1, and the answer for that authorization supplies the merchant's
 * name that the tests look for.
 */
const purchase = (id: string) =>
  flowOf(
    'received_debit',
    { type: 'card_spend', card_spend: { authorization: { cardora_authorization_v1: 'iauth_1' } } },
    id,
  )
/**
 * The transaction named here has no answer in these tests, so the merchant stays unknown; the
 * amount of 500 still reads "$5.00".
 */
const refund = flowOf('received_credit', {
  type: 'card_spend',
  amount: usd(500),
  card_spend: { refund: { cardora_transaction_v1: 'ipi_gone' } },
})
const authorization = {
  id: 'iauth_1',
  card: { id: 'ic_1', last4: '4242', nickname: 'Flour', cardholder: { id: 'ich_1', name: 'Ada' } },
  merchant_data: { name: 'Mill & Co' },
  amount: 1200,
  currency: 'usd',
  created: 1,
}

/**
 * A test's own answers are spread last, so they can replace the defaults.
 */
const open = (address: `/${string}`, look: 'classic' | '2026', answers: ScreenOptions['answers']) =>
  renderScreen(address, {
    look,
    now,
    permissions,
    answers: { v2ListFinancialAccounts: testAccounts, [authorizationPath]: authorization, ...answers },
  })

/**
 * Waits for the button to appear, so it can be called while a section is still loading.
 */
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))

test.each([
  ['classic', '/balances/cards/ic_1/transactions', '/balances/activity/flow_1'],
  ['2026', '/cards/ic_1/transactions', '/cards/activity/flow_1'],
] as const)('%s: a card’s transactions come page by page and open in their tab', async (look, at, detail) => {
  // The first request has no page and is answered with flow_1 and the token "page_2"; a request
  // with a page gets flow_2 and the refund.
  const app = await open(at, look, {
    v2SearchFlows: ({ input }: TestRequest) =>
      input.page ? pageOf([purchase('flow_2'), refund]) : pageOf([purchase('flow_1')], 'page_2'),
  })
  await screen.findByText('Mill & Co')
  // Nothing scrolls in a test, so the end of the list is reported by hand.
  await act(async () => screen.getByTestId('transactions-list-screen').props.onEndReached())
  // The refund's own merchant cannot be found.
  await screen.findByText('—')
  screen.getByText('$5.00')
  // One purchase from each page, at 1200 cents apiece.
  expect(screen.getAllByText('-$12.00')).toHaveLength(2)
  const selection = {
    card: 'ic_1',
    types: ['received_credit', 'received_debit', 'cardora_authorization'],
    type_fields: { values: ['CARD_SPEND'] },
    limit: 20,
  }
  // toMatchObject allows extra fields but compares the length of the array, so a third request
  // would fail here. The second request must repeat the whole selection and add the page.
  expect(app.requests('v2SearchFlows').map(({ input }) => input)).toMatchObject([
    selection,
    { ...selection, page: 'page_2' },
  ])
  await fireEventAsync.press(screen.getAllByText('Mill & Co')[0]!)
  expect(app.pathname()).toBe(detail)
  // Route parameters are strings, and money spent is negative: 1200 becomes "-1200".
  expect(app.params()).toMatchObject({ to: 'Mill & Co', from: 'Flour •• 4242', amountValue: '-1200' })
})

test.each(['classic', '2026'] as const)(
  '%s: a declined purchase, whose flow has neither amount nor time, opens with both',
  async (look) => {
    // With no amount or time on the flow, both must come from the authorization: 1200 turns into
    // "-1200", and second 1 into the time one second after the epoch.
    const declined = { id: 'flow_1', type: 'cardora_authorization', cardora_authorization: 'iauth_1' }
    const app = await open('/cards/ic_1/transactions', look, { v2SearchFlows: pageOf([declined]) })
    await fireEventAsync.press(await screen.findByText('Mill & Co'))
    expect(app.params()).toMatchObject({
      status: 'failed',
      amountValue: '-1200',
      amountCurrency: 'usd',
      created: '1970-01-01T00:00:01.000Z',
    })
  },
)

test('a failed list of transactions can be loaded again', async () => {
  const app = await open('/cards/ic_1/transactions', '2026', { v2SearchFlows: refuse(500, { code: 'down' }) })
  await screen.findByText('Something went wrong')
  // The answer is swapped before the press, so the retry is the request that meets it.
  app.serve({ v2SearchFlows: pageOf([]) })
  await press('Try again')
  expect(await screen.findByText('No transactions yet')).toBeOnTheScreen()
})

/**
 * Times are divided by 1000 because the server counts in seconds. Overrides are spread last and
 * replace whole fields, `evidence` included.
 */
const dispute = (id: string, fields: object = {}) => ({
  id,
  created: Date.UTC(2024, 2, 5, 15) / 1000,
  amount: 2500,
  currency: 'usd',
  status: 'won',
  submit_before: Date.UTC(2023, 3, 9, 15) / 1000,
  evidence: { reason: 'fraudulent' },
  transaction: { id: `ipi_${id}`, merchant_data: { name: 'Fuel stop' } },
  ...fields,
})
/**
 * The second dispute tests a deadline and a zero amount, the third a reason without a text.
 */
const disputes = {
  data: [
    dispute('a'),
    dispute('b', { status: 'unsubmitted', amount: 0 }),
    dispute('c', { status: 'appealed', evidence: { reason: 'unheard_of' }, amount: 100 }),
  ],
  has_more: false,
}

// The hidden texts guard the differences: a classic row shows no reason and no "-$0.00", a 2026
// row shows neither the merchant nor a raw reason code. The hour is left open in the patterns.
test.each([
  [
    'classic',
    ['Fuel stop', '-$25.00', '$0.00', '-$1.00', 'Won', 'Unsubmitted', 'Appealed', /^Mar 5, \d+:00/],
    ['Fraudulent', '-$0.00'],
  ],
  [
    '2026',
    [
      'Fraudulent',
      '$25.00',
      '$0.00',
      '$1.00',
      'Won',
      'Appealed',
      /^Created Mar 5, \d/,
      'Submit by Apr 9, 2023',
    ],
    ['unheard_of', 'Fuel stop'],
  ],
] as const)('%s: a dispute has the texts and the sign of its look', async (look, shown, hidden) => {
  await open('/cards/ic_1/disputes', look, { [disputesPath]: disputes })
  await screen.findByText('Won')
  // A text may occur several times, as "Fuel stop" does in all three classic rows, so the query
  // must accept many matches.
  for (const text of shown) expect(screen.queryAllByText(text)).not.toHaveLength(0)
  for (const text of hidden) expect(screen.queryByText(text)).not.toBeOnTheScreen()
})

// Each page is opened under the other look's address on purpose: the classic one at /cards/ic_1
// must link to /balances/cards/ic_1. This proves that the look, not the current tab, decides where
// the links lead.
describe.each([
  ['classic', '/cards/ic_1', '/balances/cards/ic_1', 'Transactions', 'Disputes'],
  ['2026', '/balances/cards/ic_1', '/cards/ic_1', 'View all Transactions', 'View all Disputes'],
] as const)('on a card’s page in the %s look', (look, at, lists, transactions, disputesLink) => {
  const page = (more: object) => open(at, look, { [cardPath]: testCard(), ...more })

  test.each([
    [transactions, `${lists}/transactions`],
    [disputesLink, `${lists}/disputes`],
  ])('"%s" leads to %s', async (link, path) => {
    // Both sections need to know of more before they show a link: a next page for the
    // transactions, has_more for the disputes.
    const app = await page({
      v2SearchFlows: pageOf([purchase('flow_1')], 'page_2'),
      [disputesPath]: { data: [dispute('a')], has_more: true },
    })
    await press(link)
    expect(app.pathname()).toBe(path)
  })

  test('without more there are no links', async () => {
    const app = await page({
      v2SearchFlows: pageOf([purchase('flow_1')]),
      [disputesPath]: { data: [], has_more: false },
    })
    await screen.findByText('Mill & Co')
    for (const name of [transactions, disputesLink])
      expect(screen.queryByRole('button', { name })).not.toBeOnTheScreen()
    // An empty list keeps its titled section in the classic look, while the 2026 look drops the
    // section.
    expect(screen.queryByText('Disputes') === null).toBe(look === '2026')
    await fireEventAsync.press(screen.getByText('Mill & Co'))
    // Both looks end in the balances tab: the classic row has a fixed route, and the 2026 page was
    // opened under /balances.
    expect(app.pathname()).toBe('/balances/activity/flow_1')
  })

  test('each section fails and recovers on its own', async () => {
    // The transactions answer with an empty page, which must read as empty while the disputes
    // beside them fail.
    const app = await page({
      v2SearchFlows: pageOf([]),
      [disputesPath]: refuse(500, { code: 'down' }),
    })
    await screen.findByText('No transactions yet')
    await screen.findByText('Something went wrong.')
    // Only the answer for disputes changes, so the retry has to reach that request for "Won" to
    // appear.
    app.serve({ [disputesPath]: { data: [dispute('a')], has_more: false } })
    await press('Try again')
    await waitFor(() => expect(screen.getByText('Won')).toBeOnTheScreen())
  })
})
