/*
 * Tests the balance components and query hooks against canned answers to a single REST call,
 * `summaryCall`. `showTotal` mounts the total inside an error boundary, so a test sees either the
 * amount or the thrown error. The cache test mounts three query hooks under one `Provider`, so
 * that they share a store, and then refetches. The last tests check how pending amounts become a
 * sorted list of incoming payments, and that a null payments balance gives an empty one.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { Component, type ReactNode } from 'react'
import { createTestLogic, tokenWith } from '../testing'
import { IncomingPaymentsHeadless } from './IncomingPaymentsHeadless'
import { balanceSummary, summaryCall, tomorrow } from './testSummary'
import { type BalanceMode, TotalBalanceHeadless } from './TotalBalanceHeadless'
import { useRefetchTotalBalanceQueries } from './TotalBalanceQueries'
import useIncomingPaymentsSummaryQuery from './useIncomingPaymentsSummaryQuery'
import useMoneyManagementAccountsSummaryQuery from './useMoneyManagementAccountsSummaryQuery'
import useMoneyManagementAggregatedBalanceQuery from './useMoneyManagementAggregatedBalanceQuery'

/**
 * The combined total expected below is 50,000 for payments plus 25,000 and 30,000 for the two
 * accounts, so 105,000.
 */
const summary = balanceSummary(
  { usd: { available: 40_000, pending: 10_000 }, eur: { available: 6_000, pending: 2_000, settlement: 50 } },
  [
    { id: 'fa_1', held: { usd: 25_000 } },
    { id: 'fa_2', held: { usd: 30_000 } },
  ],
)
const withoutPayments = { data: { ...summary.data, payments_balance_summary: null } }
/**
 * The amounts stay in place here. The missing currency alone must be enough to end in an error.
 */
const withoutCurrency = { data: { ...summary.data, target_currency: null } }

/** Stands in for the error boundary that `attach` adds. */
class ErrorView extends Component<{ children?: ReactNode; onError: (error: Error) => void }> {
  /**
   * Once this is set, `render` returns false and the failing child is not mounted again.
   */
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  override componentDidCatch = (error: Error) => this.props.onError(error)
  override render = () => !this.state.hasFailed && this.props.children
}

type Props = { mode: BalanceMode; financialAccountId?: string }

/**
 * Each call gets its own store and its own `thrown` spy, so the cases of a table cannot see each
 * other's errors.
 */
async function showTotal(answer: unknown, props: Props) {
  const thrown = jest.fn<void, [Error]>()
  const logic = createTestLogic({ [summaryCall]: answer })
  const Bound = (given: Parameters<typeof TotalBalanceHeadless>[0]) => (
    <ErrorView onError={thrown}>
      <TotalBalanceHeadless {...given} />
    </ErrorView>
  )
  return { ...(await logic.run(Bound, props)), thrown }
}

// React logs errors that a boundary catches through `console.error`, which would fill the output
// of the refusal cases.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation())

test.each<[Props, number]>([
  [{ mode: 'combined' }, 105_000],
  [{ mode: 'payments' }, 50_000],
  [{ mode: 'financial-account', financialAccountId: 'fa_2' }, 30_000],
])('%j shows its amount', async (props, value) => {
  const { result } = await showTotal(summary, props)
  const amount = { value, currency: 'usd' }
  await waitFor(() => expect(result.current).toEqual({ balance: { isLoading: false, amount } }))
})

// The first column only feeds the test title. `'cards'` needs the cast because `BalanceMode` does
// not contain it.
test.each<[string, unknown, Props, string]>([
  ['a business without payments', withoutPayments, { mode: 'payments' }, 'No balance data available'],
  [
    'an unknown account',
    summary,
    { mode: 'financial-account', financialAccountId: 'fa_9' },
    'No balance data available',
  ],
  ['no target currency', withoutCurrency, { mode: 'combined' }, 'No balance data available'],
  ['a mode of tomorrow', summary, { mode: 'cards' as BalanceMode }, 'Unhandled balance mode: cards'],
  ['a refusal', refuse(403, { code: 'forbidden', message: 'Not yours' }), { mode: 'combined' }, 'Not yours'],
])('%s reaches the error view', async (_what, answer, props, message) => {
  const { thrown } = await showTotal(answer, props)
  await waitFor(() => expect(thrown).toHaveBeenCalledWith(expect.objectContaining({ message })))
})

test('the balance summary queries merge into one cache record instead of overwriting each other', async () => {
  const { Provider, requests, serve } = createTestLogic({ [summaryCall]: summary })
  const { result } = renderHook(
    () => ({
      total: useMoneyManagementAggregatedBalanceQuery(),
      accounts: useMoneyManagementAccountsSummaryQuery(),
      incoming: useIncomingPaymentsSummaryQuery({ token: tokenWith() }),
      refetch: useRefetchTotalBalanceQueries(),
    }),
    { wrapper: Provider },
  )
  // Reads `result.current` at each call, so a call after the refetch sees the new render. Missing
  // data becomes an empty list.
  const balances = () => {
    const { total, accounts, incoming } = result.current
    const [all, parts, later] = [total, accounts, incoming].map(
      ({ data }) => data?.v1MoneyManagementBalanceSummary?.data?.paymentsBalanceSummary?.byCurrency ?? [],
    )
    return { all, parts, later }
  }
  // `result.current` is null until the first render commits, hence the optional chaining.
  await waitFor(() =>
    expect([result.current?.total.loading, result.current?.accounts.loading]).toEqual([false, false]),
  )
  // Each of the three checks reads a field that only its own query selects: `availableInstant`,
  // `riskReserves` and `settlementReservedPending`. If one answer replaced the shared record, the
  // fields of the others would be gone.
  expect(balances().all).toMatchObject([{ availableInstant: { amount: 40_000 } }, { currency: 'eur' }])
  expect(balances().parts).toMatchObject([
    { reserves: { breakdown: { riskReserves: 0 } } },
    { currency: 'eur' },
  ])
  const { later } = balances()
  // The empty object matches whatever stands for usd. The 50 is the eur `settlement` from
  // `summary`.
  expect(later).toMatchObject([{}, { reserves: { breakdown: { settlementReservedPending: 50 } } }])
  expect(requests).toHaveLength(3)

  serve({ [summaryCall]: balanceSummary({ usd: { available: 7 } }) })
  // Waiting inside `act` also flushes the renders that the refetch causes, so the checks below
  // need no `waitFor`.
  await act(() => result.current.refetch())
  // `toMatchObject` compares array lengths, so one entry per list also proves that eur has
  // disappeared from all three.
  expect(balances()).toMatchObject({
    all: [{ available: { amount: 7 } }],
    parts: [{ available: { amount: 7 } }],
    later: [{ reserves: { breakdown: { settlementReservedPending: 0 } } }],
  })
  // The refetch adds two requests to the first three, not one for each mounted hook.
  expect(requests).toHaveLength(5)
})

test.each([true, false])(
  'incoming payments are sorted by day, then by currency (capabilities: %s)',
  async (isAsked) => {
    const { run, requests } = createTestLogic({ [summaryCall]: summary })
    const { result } = await run(IncomingPaymentsHeadless, {
      token: tokenWith(),
      fetchPaymentsBalanceCapabilities: isAsked,
    })
    // On each day eur comes before usd, although usd comes first in the summary, while the
    // reserve's `byCurrency` keeps usd first. The 2,000 pending in eur puts 1,000 on the first
    // day; 86,400 seconds later is the next.
    expect(result.current).toMatchObject({
      incomingPayments: [
        { date: tomorrow, amount: 1_000, currency: 'eur' },
        { date: tomorrow, amount: 5_000, currency: 'usd' },
        { date: tomorrow + 86_400, currency: 'eur' },
        { date: tomorrow + 86_400, currency: 'usd' },
      ],
      settlementReserve: {
        active: isAsked,
        amount: 500,
        byCurrency: [
          { currency: 'usd', amount: 0 },
          { currency: 'eur', amount: 100 },
        ],
      },
      currency: 'usd',
    })
    // The flag travels as the string `'true'` and is left out when false, rather than sent as
    // `'false'`.
    expect(requests[0]?.input['fetch_payments_balance_capabilities']).toBe(isAsked ? 'true' : undefined)
  },
)

test('a business without a payments balance has no incoming payments', async () => {
  const { run } = createTestLogic({ [summaryCall]: withoutPayments })
  const { result } = await run(IncomingPaymentsHeadless, { token: tokenWith() })
  // Unlike the `payments` mode of the total, this case is not an error.
  expect(result.current).toMatchObject({ incomingPayments: [], aggregatedPending: 0, currency: 'usd' })
})
