/*
 * Checks the review step from pressing submit to the request sent, the callbacks fired and the
 * context updated. A shared helper renders the step in a mocked flow context with default answers,
 * which a test can override per operation. The tests then cover the exact input for each flow,
 * repeated presses, failed payouts, step-up challenges and lost answers. Requests and metrics are
 * recorded by the test logic, so a test can count what left the client as well as what the user
 * sees.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import type { TransferFlowKind } from '../flows/TransferFlowDefinition'
import {
  makeFlowContext,
  makeTransferFlowProvider,
  MockFlowContextProvider,
  MockSource,
} from '../state/transferFlowSamples'
import type { TransferFlow } from '../state/TransferFlowContext'
import { getFinancialAccountTransferDescription } from './transferRequest'
import { TransferReviewHeadless, type TransferReviewResult } from './TransferReviewHeadless'

/**
 * These names serve both as keys for the served answers and as the recorded request names: the
 * mutation field for v2, method and path for v1.
 */
const transfer = 'v2CreateOutboundTransfer'
const payout = 'POST /v1/payouts'
const topup = 'POST /v1/topups'
const madeTransfer = {
  id: 'obt_1',
  cancelable: true,
  status: 'processing',
  created: '2026-01-01T00:00:00Z',
  expected_arrival_date: '2026-01-05T00:00:00Z',
  amount: { currency: 'usd', value: 1000 },
}
const answers = {
  [transfer]: madeTransfer,
  [payout]: { id: 'po_1', amount: 1000, currency: 'usd', status: 'pending', arrival_date: 1_800_000_000 },
  [topup]: { id: 'tu_1', amount: 1000, currency: 'usd' },
}

/**
 * The endpoint id and the account id differ on purpose, so a request carrying "fa_2-usd" would
 * fail the comparison. The ampersand exercises the character filter.
 */
const taxes = MockSource.financialAccount({
  id: 'fa_2-usd',
  financialAccount: { id: 'fa_2', displayName: 'Taxes & co' },
})

/**
 * Renders the review step for a flow. Values in overrides, served and tokens are spread after the
 * defaults and win over them. The returned submit reads result.current at each press, so it uses
 * the handler of the latest render.
 */
async function review(
  flow: TransferFlowKind,
  overrides: Partial<TransferFlow> = {},
  served: object = {},
  tokens: object = {},
) {
  const logic = createTestLogic({ ...answers, ...served })
  const context = makeFlowContext({
    activeFlow: makeTransferFlowProvider({ flow }),
    source: MockSource.financialAccount(),
    destination: MockSource.bankAccount(),
    amount: { value: 1000, currency: 'usd' },
    ...overrides,
  })
  // One token covers all three operations, so by default no flow is held back for lack of
  // permission.
  const token = tokenWith('Mutation_v2CreateOutboundTransfer', 'Mutation_v1Payouts', 'Mutation_v1Topups')
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() }
  // Resolves to a secret by default. The type also admits undefined, which stands for a challenge
  // the user gave up.
  const onChallengeRequired = jest.fn(async (): Promise<string | undefined> => 'secret')
  const Review = (props: { children: (result: TransferReviewResult) => null }) => (
    <MockFlowContextProvider value={context}>
      <TransferReviewHeadless
        v2TransferToken={token}
        v1V2BalanceTransferToken={token}
        v2V1BalanceTransferToken={token}
        v1PayoutToken={token}
        onChallengeRequired={onChallengeRequired}
        {...callbacks}
        {...tokens}
        {...props}
      />
    </MockFlowContextProvider>
  )
  const { result } = await logic.run(Review, {})
  const submit = () => act(async () => result.current?.onSubmit())
  return { ...logic, ...callbacks, onChallengeRequired, context, result, submit }
}

/** What the data library adds to a request. */
const isAdded = new Set(['context', 'include_only'])
const fromOperating = { financial_account: 'fa_1', currency: 'usd' }
const amount = { currency: 'usd', value: 1000 }

// Each row names the flow, the choices made, the request expected and its full input. In the first
// row the empty note yields to the generated description, and "Taxes & co" loses its ampersand but
// keeps both blanks.
test.each<[TransferFlowKind, Partial<TransferFlow>, string, Record<string, unknown>]>([
  [
    'v2.financial-account-transfer',
    { destination: taxes, internalNote: '' },
    transfer,
    {
      from: fromOperating,
      to: { payout_method: 'fa_2', currency: 'usd' },
      amount,
      description: 'Transfer to Taxes  co',
      statement_descriptor: 'Transfer from Operating',
    },
  ],
  [
    'v2.outbound-transfer',
    { internalNote: 'Rent' },
    transfer,
    { from: fromOperating, to: { payout_method: 'pm_1' }, amount, description: 'Rent' },
  ],
  [
    'v1v2.balance-transfer',
    { source: MockSource.v1Payments(), destination: taxes },
    payout,
    { amount: 1000, currency: 'usd', source_type: 'card', payout_method: 'fa_2' },
  ],
  [
    'v2v1.balance-transfer',
    { destination: MockSource.v1Payments() },
    topup,
    { amount: 1000, currency: 'usd', financial_account_source: 'fa_1' },
  ],
  [
    'v1.payout',
    { source: MockSource.v1Payments(), destination: MockSource.v1BankAccount(), internalNote: 'Rent' },
    payout,
    { amount: 1000, currency: 'usd', source_type: 'card', destination: 'ba_1', description: 'Rent' },
  ],
  [
    'v1.payout',
    { source: MockSource.v1Payments({ type: 'v1.refunds-and-disputes' }) },
    payout,
    { amount: 1000, currency: 'usd', source_type: 'refund_and_dispute_prefunding', payout_method: 'pm_1' },
  ],
])('%s sends exactly what was reviewed, once', async (flow, choice, name, input) => {
  const { submit, result, requests, onSuccess, metrics } = await review(flow, choice)
  // Both calls use the same rendered handler before any state update can show, so a guard that
  // relied on a re-render would let the second one through.
  await act(async () => {
    void result.current?.onSubmit()
    void result.current?.onSubmit()
  })
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1))
  // A third press, after success, must not send anything either.
  await submit()
  expect(requests).toHaveLength(1)
  // Drops empty values and the keys the data library adds, so what remains can be compared in
  // full: an unexpected extra key with a value fails the test.
  const sent = Object.entries(requests[0]?.input ?? {}).filter(([key, value]) => value && !isAdded.has(key))
  expect(requests[0]?.name).toBe(name)
  // The JSON round trip removes nested keys that are undefined, which are not part of what is
  // sent.
  expect(JSON.parse(JSON.stringify(Object.fromEntries(sent)))).toEqual(input)
  // Only the last word of each metric name is compared. Three presses still count as one attempt
  // and one success.
  expect(metrics.increment.mock.calls.map(([metric]) => String(metric).split('_').at(-1))).toEqual([
    'attempted',
    'succeeded',
  ])
})

test('the result and the arrival date are kept for the next step', async () => {
  const [bank, manual] = [await review('v2.outbound-transfer'), await review('v1.payout')]
  await bank.submit()
  const expectedArrivalDate = '2026-01-05T00:00:00Z'
  const result = { id: 'obt_1', cancelable: true, status: 'processing', expectedArrivalDate }
  await waitFor(() => expect(bank.onSuccess).toHaveBeenCalledWith(result))
  expect(bank.context.setOutboundTransferResult).toHaveBeenLastCalledWith(result)
  expect(bank.context.setExpectedArrivalDate).toHaveBeenLastCalledWith(expectedArrivalDate)
  await manual.submit()
  await waitFor(() => expect(manual.onSuccess).toHaveBeenCalled())
  // The payout answers in Unix seconds: 1_800_000_000 becomes 2027-01-15T08:00:00.000Z. The
  // outbound transfer's date is already a string and is kept as it came.
  expect(manual.context.setExpectedArrivalDate).toHaveBeenLastCalledWith('2027-01-15T08:00:00.000Z')
})

test('a transfer that the server makes as a payout can have failed, too', async () => {
  const { submit, onSuccess, onError } = await review(
    'v1v2.balance-transfer',
    { source: MockSource.v1Payments(), destination: taxes },
    { [payout]: { ...answers[payout], status: 'failed' } },
  )
  // The request itself succeeds; it is the failed status in the answer that must lead to onError.
  await submit()
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1))
  expect(onSuccess).not.toHaveBeenCalled()
})

test('a step-up is asked once; cancelled it is no failure, refused again it is one', async () => {
  const asks = refuse(403, { code: 'auth_challenge_required' })
  const { submit, requests, result, onError, onChallengeRequired } = await review(
    'v2.outbound-transfer',
    {},
    { [transfer]: asks },
  )
  // Only the first challenge is given up; the next one falls back to the default and returns the
  // secret.
  onChallengeRequired.mockResolvedValueOnce(undefined)
  await submit()
  await waitFor(() => expect(result.current).toMatchObject({ isSubmitting: false, submitError: null }))
  // Giving up leaves the one refused request, with no retry and no error reported.
  expect([requests.length, onError.mock.calls.length]).toEqual([1, 0])
  await submit()
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1))
  // One challenge per submit: the refusal of the request that carried the secret does not ask
  // again.
  expect(onChallengeRequired).toHaveBeenCalledTimes(2)
  expect(onChallengeRequired).toHaveBeenLastCalledWith('outbound_transfer_create', undefined)
  // The first submit sends one request without a secret. The second sends one without, then
  // repeats it with the secret, which makes three.
  expect(requests.map(({ input }) => input['challenge_secret'])).toEqual([undefined, undefined, 'secret'])
})

// An answer without a transfer is treated like a lost one, since neither tells whether money
// moved.
test.each<[string, unknown]>([
  ['the answer is lost', loseConnection],
  ['the answer names no transfer', () => null],
])('if %s, only the same request can be sent again', async (_case, answer) => {
  const { submit, serve, requests, result, onSuccess, onError, metrics } = await review(
    'v2.outbound-transfer',
    {},
    { [transfer]: answer },
  )
  await submit()
  await waitFor(() => expect(result.current).toMatchObject({ isOutcomeUnknown: true, isSubmitting: false }))
  // An unknown outcome is not reported as a failure, because the transfer may have been made.
  expect(onError).not.toHaveBeenCalled()
  serve({ [transfer]: madeTransfer })
  await submit()
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1))
  const keys = requests.map(({ headers }) => new Headers(headers as HeadersInit).get('idempotency-key'))
  // The repeat must carry the first request's idempotency key, by which a server can recognize it
  // and avoid moving the money twice. The comparison also fixes the number of requests at two.
  expect(keys).toEqual([keys[0], keys[0]])
  // Needed because two missing keys would also be equal.
  expect(keys[0]).toBeTruthy()
  // Two attempts and a success.
  expect(metrics.increment).toHaveBeenCalledTimes(3)
})

// The first two names end up empty, one from the start and one after filtering. In the third, the
// ampersand and both parentheses go, leaving two blanks in a row.
test.each([
  ['', 'Transfer to Financial Account'],
  ['日本', 'Transfer to Financial Account'],
  ['Ops & Payroll (EUR)', 'Transfer to Ops  Payroll EUR'],
])('an account named "%s" is described with the characters that banks allow', (name, description) => {
  expect(getFinancialAccountTransferDescription({ direction: 'to', financialAccountDisplayName: name })).toBe(
    description,
  )
})
