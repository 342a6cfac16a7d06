/*
 * Drives the headless credit simulator against canned API answers and a fake clock, checking when
 * a credit may be submitted, how the search for it ends, and what callers are told. A test opens
 * the simulator with openSimulator, enters an amount, submits, and then moves time forward with
 * pass. Requests are recorded, so the tests can also prove that polling has stopped or that
 * nothing was sent.
 */
import { act } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { FinancialAddressCreditSimulatorHeadless } from './FinancialAddressCreditSimulatorHeadless'
import type { NormalizedFinancialAddress } from './NormalizedFinancialAddress'

const address = (more: Partial<NormalizedFinancialAddress> = {}): NormalizedFinancialAddress => ({
  id: 'finaddr_1',
  status: 'active',
  currency: 'usd',
  settlement_currency: 'usd',
  credentials: null,
  ...more,
})
/**
 * By default the credit succeeds but the search stays empty, so a submitted credit keeps polling
 * until a test serves a result or lets time run out.
 */
const accepted: TestAnswers = { v2CreditFinancialAddress: { id: 'rc_1' }, v2SearchFlows: { data: [] } }

// This instant is 2026-01-02T00:00:00.000Z, which the polling test expects back as the created_gte
// bound.
beforeEach(() => jest.useFakeTimers({ now: 1_767_312_000_000 }))
afterEach(() => jest.useRealTimers())

/**
 * Moves the clock in steps of 100 ms, each in its own act, so React applies state changes and
 * effects before the next timers run. Durations round up to a whole step.
 */
async function pass(milliseconds: number) {
  for (let step = 0; step < milliseconds; step += 100) await act(() => jest.advanceTimersByTimeAsync(100))
}

async function openSimulator(financialAddress: NormalizedFinancialAddress | null, answers: TestAnswers = {}) {
  const [onComplete, onError] = [jest.fn(), jest.fn()]
  const logic = createTestLogic({ ...accepted, ...answers })
  const { result, unmount } = await logic.run(FinancialAddressCreditSimulatorHeadless, {
    token: tokenWith(),
    financialAddress,
    fallbackCurrency: 'eur',
    onComplete,
    onError,
  })
  // Reads result.current at call time, so each call uses the callbacks of the newest render.
  const enter = (amount: number | null) => act(async () => result.current?.onAmountChange(amount))
  const submit = () => act(async () => result.current?.onSubmit())
  const searches = () => logic.requests.filter(({ name }) => name === 'v2SearchFlows')
  return { ...logic, result, unmount, enter, submit, searches, onComplete, onError }
}

// The limit is inclusive: 50,000,000,000 passes and one more fails, while usdc accepts the larger
// amount. Without an address, the currency falls back to eur.
test.each<[string, NormalizedFinancialAddress | null, number | null, boolean]>([
  ['nothing entered', address(), null, false],
  ['no amount', address(), 0, false],
  ['the highest amount', address(), 50_000_000_000, true],
  ['more than that', address(), 50_000_000_001, false],
  ['a currency without a highest amount', address({ currency: 'usdc' }), 50_000_000_001, true],
  ['an address that is not open yet', address({ status: 'pending' }), 5, false],
  ['no address', null, 5, false],
])('with %s', async (_what, given, amount, canSubmit) => {
  const { result, enter, submit, requests } = await openSimulator(given)
  await enter(amount)
  expect(result.current).toMatchObject({ canSubmit, currency: given?.currency ?? 'eur', status: 'idle' })
  // The refused cases go on to submit anyway: onSubmit must reject by itself and send no request,
  // not rely on a disabled button.
  if (canSubmit) return
  expect(await submit()).toEqual({ success: false, error: 'credit_unavailable' })
  expect(requests).toEqual([])
})

test('polls until the credit appears, and completes once', async () => {
  const { result, enter, submit, serve, requests, searches, onComplete } = await openSimulator(address())
  await enter(500)
  expect(await submit()).toEqual({ success: true })
  expect(requests[0]?.input).toMatchObject({
    id: 'finaddr_1',
    network: 'ach',
    amount: { value: 500, currency: 'usd' },
  })
  // 1,200 ms leaves room for several searches but stays well short of the five seconds after which
  // the money counts as arrived.
  await pass(1_200)
  expect(result.current).toMatchObject({ status: 'polling', canSubmit: false })
  expect(searches()).toHaveLength(3)
  expect(searches()[0]?.input).toMatchObject({
    amount: { amount: '500', currency: 'usd' },
    created: { created_gte: '2026-01-02T00:00:00.000Z' },
    limit: 5,
    statuses: ['succeeded'],
    types: ['received_credit'],
  })
  expect(await submit()).toEqual({ success: false, error: 'credit_already_in_progress' })

  // The id must equal that of the accepted credit, rc_1, for this to stand for the same payment.
  serve({ v2SearchFlows: { data: [{ id: 'rc_1' }] } })
  await pass(600)
  expect(result.current?.status).toBe('idle')
  const count = searches().length
  // Six seconds outlasts the five-second limit, so a leftover deadline timer would show up as a
  // second onComplete call.
  await pass(6_000)
  expect(searches()).toHaveLength(count)
  expect(onComplete.mock.calls).toEqual([[{ value: 500, currency: 'usd' }]])
})

test.each([
  ['finds nothing', { data: [] }],
  ['fails', loseConnection],
])('when the search %s, the money counts as arrived after five seconds', async (_what, v2SearchFlows) => {
  const { result, enter, submit, searches, onComplete } = await openSimulator(address(), { v2SearchFlows })
  await enter(500)
  await submit()
  // 4,900 ms and then 200 more bracket the limit: still polling at 4.9 seconds, completed by 5.1.
  await pass(4_900)
  expect([result.current?.status, onComplete.mock.calls.length]).toEqual(['polling', 0])
  await pass(200)
  expect([result.current?.status, onComplete.mock.calls.length]).toEqual(['idle', 1])
  const count = searches().length
  await pass(2_000)
  expect(searches()).toHaveLength(count)
})

// A null answer without any error counts as a failure too. The amount stays submittable
// afterwards, and entering a new one clears the error.
test.each([
  ['refused', refuse(400, { message: 'Not here' })],
  ['not answered', loseConnection],
  ['answered with nothing', () => null],
])('a credit that is %s can be tried again', async (_what, v2CreditFinancialAddress) => {
  const { result, enter, submit, onError } = await openSimulator(address(), { v2CreditFinancialAddress })
  await enter(500)
  expect(await submit()).toEqual({ success: false, error: 'credit_failed' })
  expect(result.current).toMatchObject({ status: 'error', error: 'credit_failed', canSubmit: true })
  expect(onError.mock.calls).toEqual([['credit_failed']])
  await enter(400)
  expect(result.current).toMatchObject({ status: 'idle', error: null })
})

test('no callback fires after the screen unmounts', async () => {
  let answer = (_credit: object) => {}
  // Hands the promise's resolver to answer, so the test decides when the credit request finishes.
  const slow = () => new Promise((resolve) => void (answer = resolve))
  const { result, enter, unmount, searches, onComplete } = await openSimulator(address(), {
    v2CreditFinancialAddress: slow,
  })
  await enter(500)
  let outcome: Promise<unknown> | undefined
  // The promise is stored, not awaited: it cannot settle before answer is called, so awaiting it
  // here would hang.
  await act(async () => void (outcome = result.current?.onSubmit()))
  await unmount()
  answer({ id: 'rc_1' })
  await jest.advanceTimersByTimeAsync(6_000)
  // The pending submit still resolves, with its own error, and no search starts after the late
  // answer.
  expect(await outcome).toEqual({ success: false, error: 'credit_no_longer_in_progress' })
  expect([searches(), onComplete.mock.calls]).toEqual([[], []])
})
