/*
 * Drives the refund provider through its hook, with canned server answers in place of the network.
 * `setUp` mounts the provider inside the data and approval providers, and the tests then submit,
 * retry or acknowledge and watch the operation, the unread charges, the requests sent and the
 * analytics calls. Tests that depend on the pauses between charge reads switch to fake timers
 * before `setUp`, so that the provider's timers are fake from the start, and restore real ones at
 * the end.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { ApprovalModalProvider } from '@/money-management/approvals/ApprovalModalProvider'
import { createTestData, loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import useChargeQuery from '../queries/useChargeQuery'
import type { RefundIntent } from './RefundIntent'
import { useRefundOperation } from './RefundOperationContext'
import { RefundOperationProvider } from './RefundOperationProvider'

/**
 * The `mock` prefix matters: Jest hoists `jest.mock` above the imports and lets its factory refer
 * to outer variables with such names.
 */
const mockTrack = jest.fn()
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))

const intent: RefundIntent = { chargeId: 'ch_1', amount: 400, amountRefunded: 0, currency: 'usd' }
const refund = { id: 're_1', object: 'refund', amount: 400, currency: 'usd', status: 'succeeded' }
const charge = { id: 'ch_1', object: 'charge', amount: 1000, amount_refunded: 400 }

/**
 * `answers` is spread last, so a test can replace the default charge. The tracker is shared by the
 * whole module and has to be cleared here, or calls from earlier tests would count.
 */
function setUp(answers: TestAnswers, { showsCharge = false } = {}) {
  mockTrack.mockClear()
  const data = createTestData({ 'GET /v1/charges/:charge': charge, ...answers })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <ApprovalModalProvider modal={null}>
        <RefundOperationProvider>{children}</RefundOperationProvider>
      </ApprovalModalProvider>
    </data.Provider>
  )
  // Joins the refund operation, the approval state and the charge in one result, so a test can
  // compare them after the same render. The charge query is skipped unless `showsCharge` is set,
  // which keeps its request out of the counts.
  const hook = renderHook(
    () => ({
      ...useRefundOperation(),
      approval: useApprovalModalState(),
      shown: useChargeQuery({ variables: { input: { charge: 'ch_1' } }, skip: !showsCharge }).data
        ?.v1ChargesCharge,
    }),
    { wrapper },
  )
  // Counts POSTs alone, so that charge refetches do not add entries. Equal keys mean that the
  // server sees the same refund request.
  const keys = () =>
    data.requests.filter(({ method }) => method === 'POST').map(({ headers }) => headers['idempotency-key'])
  const until = (kind: string) => waitFor(() => expect(hook.result.current.operation?.kind).toBe(kind))
  // Waits for `submitting` first: on a retry from `failed` to `failed`, the old state would
  // satisfy the second wait at once. `retry` ignores the intent passed to it.
  const run = async (action: 'submit' | 'retry', end: string) => {
    act(() => hook.result.current[action](intent))
    await until('submitting')
    await until(end)
  }
  return { ...data, ...hook, keys, until, run }
}

test('a double tap sends one refund, and its outcome stays until the user has seen it', async () => {
  const { result, keys, until } = setUp({ 'POST /v1/refunds': { ...refund, amount: 399 } })
  // All three calls run before the first refund can settle, so the second submit and the
  // acknowledgement must both be ignored.
  act(() => {
    result.current.submit(intent)
    result.current.submit({ ...intent, amount: 5 })
    result.current.acknowledge()
  })
  expect(result.current.operation).toEqual({ kind: 'submitting', intent })
  await until('succeeded')
  expect(keys()).toHaveLength(1)
  expect(result.current.operation).toMatchObject({ kind: 'succeeded', intent, amount: 399, currency: 'usd' })
  // The server's 399 differs from the 400 asked for, which shows that the success event takes its
  // amount from the response and the submitted event from the intent.
  expect(mockTrack.mock.calls).toEqual([
    ['refund.submitted', { object_id: 'ch_1', amount: 400 }],
    ['refund.success', { object_id: 'ch_1', amount: 399, refund_id: 're_1' }],
  ])
  // Retrying works from `failed` alone, so after a success it must send nothing.
  act(() => result.current.retry())
  act(() => result.current.acknowledge())
  expect(result.current.operation).toBeUndefined()
  expect(keys()).toHaveLength(1)
})

// The last two answers carry no server message, so the failure's message is empty, but they must
// keep the idempotency key just as a refusal does.
test.each<[string, unknown, string]>([
  ['a refusal', refuse(400, { message: 'Too much' }), 'Too much'],
  ['a response that is not a refund', { id: 'kr_1', object: 'kiosko_merchant_refund' }, ''],
  ['an empty response', null, ''],
])('a retry after %s is the same request; a new submit is not', async (_name, answer, message) => {
  const { result, serve, keys, run } = setUp({ 'POST /v1/refunds': answer })
  await run('submit', 'failed')
  expect(result.current.operation).toMatchObject({ kind: 'failed', intent, message })
  await run('retry', 'failed')
  await run('submit', 'failed')
  serve({ 'POST /v1/refunds': refund })
  await run('retry', 'succeeded')
  await run('submit', 'succeeded')
  // Five POSTs carry three distinct keys: submit A, retry A, submit B, retry B, submit C.
  const [first, retried, second, last, next] = keys()
  expect([retried, last]).toEqual([first, second])
  expect(new Set([first, second, next]).size).toBe(3)
})

test('after an unknown outcome the charge is refetched until the server responds, but not after a refusal', async () => {
  jest.useFakeTimers()
  const answers = { 'POST /v1/refunds': loseConnection, 'GET /v1/charges/:charge': loseConnection }
  const { result, serve, requests, run } = setUp(answers)
  await run('submit', 'failed')
  expect(result.current.unreadCharges).toEqual(['ch_1'])
  // Long enough for one retry of the failed charge read, which comes after 3000 ms and fails too.
  await act(() => jest.advanceTimersByTimeAsync(4000))
  expect(result.current.unreadCharges).toEqual(['ch_1'])
  serve({ 'GET /v1/charges/:charge': charge })
  // Two steps are needed: the first covers the next retry, which now succeeds, and the second
  // covers the 4000 ms pause before the confirming read.
  await act(() => jest.advanceTimersByTimeAsync(4000))
  await act(() => jest.advanceTimersByTimeAsync(4000))
  await waitFor(() => expect(result.current.unreadCharges).toEqual([]))

  const before = requests.length
  serve({ 'POST /v1/refunds': refuse(400, { message: 'No' }) })
  await run('submit', 'failed')
  expect(result.current.unreadCharges).toEqual([])
  // The one extra request is the refund itself; a refusal triggers no charge read.
  expect(requests).toHaveLength(before + 1)
  jest.useRealTimers()
})

test('a refund that lands after a gateway timeout shows, and no other is offered until then', async () => {
  jest.useFakeTimers()
  const { result, serve, run } = setUp(
    {
      'POST /v1/refunds': refuse(504, { message: 'Timeout' }),
      'GET /v1/charges/:charge': { ...charge, amount_refunded: 0 },
    },
    { showsCharge: true },
  )
  await run('submit', 'failed')
  // The first read has already answered with 0 refunded, yet the charge stays unread because the
  // second read is still to come.
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(result.current.shown?.amountRefunded).toBe(0)
  expect(result.current.unreadCharges).toEqual(['ch_1'])

  serve({ 'GET /v1/charges/:charge': charge })
  await act(() => jest.advanceTimersByTimeAsync(4000))
  await waitFor(() => expect(result.current.unreadCharges).toEqual([]))
  await waitFor(() => expect(result.current.shown?.amountRefunded).toBe(400))
  jest.useRealTimers()
})

test('another unknown outcome makes a reading under way stale', async () => {
  jest.useFakeTimers()
  const { result, run } = setUp({ 'POST /v1/refunds': loseConnection })
  await run('submit', 'failed')
  await act(() => jest.advanceTimersByTimeAsync(3000))
  await run('submit', 'failed')
  // About 5000 ms after the first failure but 2000 ms after the second. Had the first reading
  // carried on, its 4000 ms pause would be over and the charge marked as read.
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(result.current.unreadCharges).toEqual(['ch_1'])
  await act(() => jest.advanceTimersByTimeAsync(3000))
  expect(result.current.unreadCharges).toEqual([])
  jest.useRealTimers()
})

test.each<[string, boolean, unknown]>([
  ['the server fails', true, refuse(500, { message: 'Oh' })],
  ['the first request is still running', true, refuse(409, { message: 'Wait' })],
  ['the response has no refund', true, null],
  ['the server refuses', false, refuse(402, { message: 'No' })],
])('when %s, the charge must be refetched: %s', async (_name, isUnread, answer) => {
  // The charge request never settles, so a finished read cannot empty the list before the
  // assertion looks at it.
  const { result, run } = setUp({
    'POST /v1/refunds': answer,
    'GET /v1/charges/:charge': () => new Promise(() => {}),
  })
  await run('submit', 'failed')
  expect(result.current.unreadCharges).toEqual(isUnread ? ['ch_1'] : [])
})

test('a refund that needs approval leaves no operation behind', async () => {
  const refusal = refuse(400, { code: 'approval_required', message: 'Ask first' })
  const { result } = setUp({ 'POST /v1/refunds': refusal })
  act(() => result.current.submit(intent))
  // Waits for the approval instead of an operation kind, since a held submission is shown as no
  // operation at all.
  await waitFor(() => expect(result.current.approval?.errorCode).toBe('approval_required'))
  expect(result.current.operation).toBeUndefined()
  expect(mockTrack).toHaveBeenLastCalledWith('refund.failure', {
    object_id: 'ch_1',
    amount: 400,
    error_message: 'Ask first',
  })
})

test.each([
  ['a refund', refund],
  ['an unknown outcome', refuse(504, { message: 'Timeout' })],
])(
  '%s that arrives after the provider has unmounted is neither reported nor read again',
  async (_name, end) => {
    // Replaced by the promise's `resolve` once the POST is handled, which is why the test waits
    // for that request before it unmounts.
    let answer = (_end: unknown) => {}
    const { result, requests, unmount } = setUp({
      'POST /v1/refunds': () => new Promise((resolve) => (answer = resolve)),
    })
    act(() => result.current.submit(intent))
    await waitFor(() => expect(requests).toHaveLength(1))
    unmount()
    await act(async () => answer(end))
    // The single event is `refund.submitted`, sent before the unmount.
    expect(mockTrack).toHaveBeenCalledTimes(1)
    expect(requests).toHaveLength(1)
  },
)
