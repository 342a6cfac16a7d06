/*
 * Runs the hooks and the headless component for delayed availability, savings rate and page title
 * against canned responses. Each test builds its own logic and provider, so no response carries
 * over to another. The tables cover the cases where no request may be made or where the response
 * lacks a part, and the values expected in those cases.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { createTestLogic, tokenWith } from '../testing'
import { DelayedAvailabilityHeadless } from './DelayedAvailabilityHeadless'
import { balanceSummary, summaryCall } from './testSummary'
import { useBalancesPageTitle } from './useBalancesPageTitle'
import { useSavingsProgramDetails } from './useSavingsProgramDetails'

const token = tokenWith('Query_v2ListTransactions')
const transaction = (id: string, ...times: string[]) => ({
  id,
  schedule_funds_availability: times.map((effective_at) => ({ effective_at })),
})
const march = '2026-03-01T00:00:00.000Z'
/**
 * The latest date comes first and the last transaction has no schedule, so neither the order of
 * the response nor a null can produce the right answer by chance.
 */
const transactions = {
  v2ListTransactions: {
    data: [
      transaction('txn_1', march),
      transaction('txn_2', '2026-02-01T00:00:00.000Z'),
      { id: 'txn_3', schedule_funds_availability: null },
    ],
  },
}

test('funds that arrive in instalments are available on the last date', async () => {
  const { run } = createTestLogic(transactions)
  const { result } = await run(DelayedAvailabilityHeadless, {
    token,
    flowId: 'ic_1',
    flowType: 'received_credit',
  })
  await waitFor(() => expect(result.current).toEqual({ estimatedAvailabilityDate: march }))
})

// The response does hold dates, so a null date together with an empty request list shows that the
// call was never made.
test.each([
  ['another kind of flow', { flowId: 'ob_1', flowType: 'outbound_payment', token }],
  ['a flow without an id', { flowId: '', flowType: 'received_credit', token }],
  ['a user without the right', { flowId: 'ic_1', flowType: 'received_credit', token: tokenWith() }],
])('%s makes no request and has no date', async (_what, props) => {
  const { run, requests } = createTestLogic(transactions)
  const { result } = await run(DelayedAvailabilityHeadless, props)
  expect([result.current, requests]).toEqual([{ estimatedAvailabilityDate: null }, []])
})

// A skipped call, or one without a token, still ends in 'success' but with a null rate, even
// though the response has one. A program without a rate gives null too.
test.each([
  [{ token, component: 'Test' }, { rate: { percentage: 3.2 }, next_disbursement_date: '2026-02-01' }, 3.2],
  [{ token, component: 'Test' }, { rate: null }, null],
  [{ skip: true, component: 'Test' }, { rate: { percentage: 3.2 } }, null],
  [{ skip: false, component: 'Test' }, { rate: { percentage: 3.2 } }, null],
])('the savings rate for arguments %j comes from the response %j', async (args, program, ratePercentage) => {
  const { Provider } = createTestLogic({ v2GetProgramDetails: program })
  const { result } = renderHook(() => useSavingsProgramDetails(args), { wrapper: Provider })
  await waitFor(() => expect(result.current).toMatchObject({ status: 'success', ratePercentage }))
})

/**
 * A closed account still counts as having financial accounts. A null list, unlike an empty one,
 * says nothing about them.
 */
const closed = balanceSummary({}, [{ id: 'fa_1', status: 'closed' }])
const withoutList = { data: { ...closed.data, financial_accounts: null } }
// Columns are the hint, the response, the title before and after it arrives, and the final
// `hasFinancialAccounts`. The response overrides a wrong hint, as in the second row; with a null
// list the title stays as hinted.
test.each([
  [undefined, closed, undefined, 'Holdra', true],
  [true, balanceSummary({}), 'Holdra', 'Balances', false],
  [false, withoutList, 'Balances', 'Balances', undefined],
  [true, withoutList, 'Holdra', 'Holdra', undefined],
])('the page title for the hint %s is updated from the response', async (hint, answer, first, then, has) => {
  const { Provider } = createTestLogic({ [summaryCall]: answer })
  const { result } = renderHook(
    () => useBalancesPageTitle({ component: 'Test', hasFinancialAccountsHint: hint }),
    { wrapper: Provider },
  )
  // Before the response, only the title follows the hint; `hasFinancialAccounts` stays undefined.
  expect(result.current).toEqual({ title: first, hasFinancialAccounts: undefined })
  await waitFor(() => expect(result.current).toEqual({ title: then, hasFinancialAccounts: has }))
})
