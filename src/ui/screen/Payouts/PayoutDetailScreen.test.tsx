import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { refuse, type TestRequest } from '@wisp/data/testing'
import { PayoutDetailLegacy } from './olderDetail/PayoutDetailLegacy'

const detail = 'GET /v1/payouts/:payout'
const list = 'GET /v1/balance_transactions'
const path = '/balances/payout/po_1'
const now = Date.UTC(2026, 5, 15, 18)
const created = Date.UTC(2026, 5, 9) / 1000

const payout = {
  id: 'po_1',
  amount: 2500,
  currency: 'usd',
  status: 'paid',
  type: 'bank_account',
  method: 'standard',
  automatic: true,
  created,
  arrival_date: created + 86_400,
  reconciliation_status: 'completed',
  metadata: { zeta: 1, éclair: 'yes' },
  trace_id: { status: 'supported', value: 'TRACE1' },
  balance_transaction: { id: 'txn_own', currency: 'eur', fee: 35 },
  bank_account: {
    id: 'ba_1',
    bank_name: 'Hudson',
    last4: '6789',
    routing_number: '021000021',
    country: 'US',
  },
}

const transaction = (id: string, type: string, amount: number, source: object | null) => ({
  id,
  type,
  amount,
  currency: 'usd',
  created,
  source: source && { created, ...source },
})
const charge = transaction('txn_1', 'charge', 1200, { id: 'ch_1', object: 'charge' })
const refund = transaction('txn_2', 'refund', -300, { id: 're_1', object: 'refund', charge: { id: 'ch_2' } })
const own = transaction('txn_3', 'payout', -2500, { id: 'po_1', object: 'payout' })
const otherPayout = transaction('txn_4', 'payout', -700, { id: 'po_0', object: 'payout' })
const sourceless = transaction('txn_5', 'adjustment', -900, null)

const answers = { [detail]: payout, [list]: { data: [own, charge, refund, sourceless], has_more: true } }
const revealed = () => waitFor(() => expect(screen.queryByTestId('payout-detail-loading')).toBeNull())
const pass = () => act(() => jest.advanceTimersByTimeAsync(500))

test('the sections appear together once the last has loaded', async () => {
  let respond!: (page: object) => void
  const app = await renderScreen(`${path}?amount=-2500&currency=usd`, {
    now,
    answers: { ...answers, [list]: () => new Promise((resolve) => (respond = resolve)) },
  })
  await pass()
  expect(app.title()).toBe('$25.00 payout')
  expect(screen.queryByText('$25.00')).toBeNull()

  await act(async () => respond(answers[list]))
  await revealed()
  expect(screen.getByTestId('payout-header-status-badge')).toHaveTextContent('Paid')
  expect(screen.getByTestId('payout-details-section')).toHaveTextContent(
    /Jun 10, 2026.*Standard.*€0.35.*po_1.*TRACE1/,
  )
  expect(screen.getByTestId('payout-metadata-section')).toHaveTextContent('Metadataéclairyeszeta1')
  expect(screen.getAllByTestId(/^payout-balance-transaction-row/)).toHaveLength(2)
  expect(
    within(screen.getByTestId('payout-balance-transaction-row-txn_2')).queryByTestId('chevron'),
  ).toBeNull()
  expect(app.requests(list)).toMatchObject([{ input: { payout: 'po_1', limit: '5' } }])

  expect(screen.queryByText('021000021')).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'Hudson •••• 6789' }))
  expect(screen.getByTestId('payout-account-details-section')).toHaveTextContent(
    /TypeBank accountOriginUnited StatesRouting number021000021IDba_1$/,
  )

  fireEvent.press(screen.getByText('$12.00'))
  expect(app.params()).toMatchObject({ paymentId: 'ch_1', formattedAmount: '$12.00' })
})

test('a status without a label has no badge, and a trace id without a value shows its status', async () => {
  const changed = { amount: -2500, sent_out_of_band: true, trace_id: { status: 'pending' } }
  const app = await renderScreen(path, { answers: { ...answers, [detail]: { ...payout, ...changed } } })
  await screen.findByText('-$25.00')
  expect(app.title()).toBe('Payout details')
  expect(screen.queryByTestId('payout-header-status-badge')).toBeNull()
  fireEvent.press(screen.getByTestId('traceIDStatusBadge'))
  expect(await screen.findByText(/for up to 10 days/)).toBeOnTheScreen()
})

test.each([
  [list, ['transactions']],
  [detail, ['payout', 'account details', 'details', 'timeline', 'transactions']],
])(
  'a failure of %s replaces only the sections that need it, until "Try again"',
  async (endpoint, sections) => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    const app = await renderScreen(path, {
      answers: { ...answers, [endpoint]: refuse(400, { message: 'No' }) },
    })
    await revealed()
    expect(screen.getAllByText(/^Unable to load/).map(({ children }) => children[0])).toEqual(
      sections.map((name) => `Unable to load ${name}`),
    )
    app.serve(answers)
    fireEvent.press(screen.getAllByText('Try again')[0]!)
    await pass()
    screen.getByText('$12.00')
    expect(screen.queryByText(/^Unable to load/)).toBeNull()
  },
)

test('the account section retrieves a payout method with the token', async () => {
  const toMethod = {
    payout_method: 'usba_1',
    payout_method_details: { type: 'bank_account', bank_account: { last4: '6789' } },
  }
  await renderScreen(path, {
    testMode: true,
    permissions: ['Query_v2RetrievePayoutMethod'],
    answers: {
      ...answers,
      [detail]: { ...payout, ...toMethod },
      'GET /v1/account': { id: 'acct_test' },
      v2RetrievePayoutMethod: {
        id: 'usba_1',
        type: 'bank_account',
        created: '2026-01-01T00:00:00Z',
        bank_account: { bank_name: 'Gateway Bank', last4: '6789' },
      },
    },
  })
  expect(await screen.findByText('Gateway Bank •••• 6789')).toBeOnTheScreen()
})

test('the full list starts while the cached payout is refetched, and pages after the last transaction received', async () => {
  const app = await renderScreen(path, { answers, alsoMount: [`${path}/transactions`] })
  await revealed()
  app.serve({
    [detail]: () => new Promise(() => {}),
    [list]: ({ input }: TestRequest) =>
      input.starting_after ? { data: [otherPayout], has_more: false } : answers[list],
  })
  fireEvent.press(screen.getByTestId('payout-transactions-header'))
  const rows = await screen.findByTestId('balance-transactions-list')
  expect(within(rows).getByText('$12.00')).toBeOnTheScreen()

  fireEvent(rows, 'endReached')
  fireEvent.press(await screen.findByText('-$7.00'))
  const { input } = app.requests(list).findLast((request) => request.input.starting_after) ?? {}
  expect([input?.starting_after, input?.limit]).toEqual(['txn_5', undefined])
  expect(app.params()).toMatchObject({ payoutId: 'po_0', formattedAmount: '$7.00' })
})

test('an amount that is no number leads home, an unknown one does not', async () => {
  const app = await renderScreen(`${path}?amount=NaN&currency=usd`, { answers })
  await revealed()
  expect(app.title()).toBe('Payout details')
  act(() =>
    router.push({ pathname: '/balances/payout/[payoutId]', params: { payoutId: 'po_1', amount: 'abc' } }),
  )
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})

describe('the older detail', () => {
  test('lists only what leads to a payment, and a refund opens its charge', async () => {
    const at = `${path}?amount=-2500&currency=usd` as const
    const app = await renderScreen(<PayoutDetailLegacy />, {
      at,
      now,
      answers: { ...answers, [detail]: { ...payout, status: 'in_transit' } },
    })
    await screen.findByText('-$3.00')
    expect(app.title()).toBe('-$25.00 payout')
    expect(screen.getByTestId('payout-detail-legacy')).toHaveTextContent(
      /^IDpo_1StatusExpected by Jun\s10Bank AccountHudson •••• 6789Metadata.*Payments\$12.00[^$]*-\$3.00[^$]*Open in web TillbookLearn about payouts$/,
    )
    fireEvent.press(screen.getByText('-$3.00'))
    expect(app.params()).toMatchObject({ paymentId: 'ch_2', amount: '-300' })
  })

  test('says when the payments are missing, and loads them on a pull', async () => {
    const app = await renderScreen(<PayoutDetailLegacy />, {
      at: path,
      answers: { ...answers, [list]: refuse(400, { message: 'No' }) },
    })
    await screen.findByText('Failed to load data. Please, pull to refresh.')
    app.serve(answers)
    await app.pullToRefresh()
    await screen.findByText('$12.00')
    expect(screen.queryByText(/^Failed to load/)).toBeNull()
  })

  test('asks for no payments of a manual payout', async () => {
    const app = await renderScreen(<PayoutDetailLegacy />, {
      at: path,
      answers: { [detail]: { ...payout, automatic: false } },
    })
    await screen.findByText('Completed')
    await pass()
    expect([app.title(), app.requests(list)]).toEqual(['po_1', []])
  })

  test('leads home when `automatic` is neither true nor false', async () => {
    const app = await renderScreen(<PayoutDetailLegacy />, { at: `${path}?automatic=undefined`, answers })
    await waitFor(() => expect(app.pathname()).toBe('/home'))
  })
})
