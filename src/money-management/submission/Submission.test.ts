/*
 * Tests that a payment is not sent twice by accident: which taps send a request, when the
 * idempotency key is kept or replaced, and how each error ends an attempt. A scripted server
 * answers the requests in order and records their variables, so the tests can compare keys,
 * secrets and amounts. The main divide is between a refusal, after which input may change, and an
 * unknown outcome, after which only the same request may go out. Step-ups, closed screens and
 * session changes are tested as interruptions of that flow.
 */
import { resetSessionState } from '@/session/provider/sessionResets'
import { ApolloError, unstable_DataNetworkError } from '@wisp/data'
import type { ApiError } from '@wisp/data/operationContext'
import { Submission, type SubmissionHandlers } from './Submission'

type Variables = { amount: number; idempotencyKey?: string; challengeSecret?: string }
type Answer = 'paid' | 'failed' | ApolloError
/**
 * A promise lets a test decide when the answer arrives.
 */
type Reply = Answer | Promise<Answer>

const failure = (error: ApiError) =>
  new ApolloError({ graphQLErrors: [{ message: 'No', extensions: { error } }] })
const refusal = (status: number, code: string) => failure({ status, code })
/**
 * The request may have reached the server before the connection failed, so its outcome is unknown.
 */
const lost = new ApolloError({ networkError: new TypeError('Network request failed') })
const noFunds = refusal(400, 'insufficient_funds')
const challenge = refusal(403, 'auth_challenge_required')
const signInAgain = refusal(401, 'reauthentication_required')

function later<Value>() {
  let resolve = (_value: Value) => {}
  const promise = new Promise<Value>((given) => (resolve = given))
  return { promise, resolve }
}
/**
 * The timer fires after the promise callbacks already queued, so a running attempt gets as far as
 * it can.
 */
const flush = () => new Promise((resolve) => setTimeout(resolve))

/** The fake server returns `replies` in order. */
function setUp(replies: Reply[], more: Partial<SubmissionHandlers<string, Variables>> = {}) {
  const sent: Variables[] = []
  const submission = new Submission<string, Variables>()
  // The secret carries the number of requests sent so far, which shows later which step-up it came
  // from.
  const onChallenge = jest.fn<Promise<string | undefined>, []>(async () => `secret ${sent.length}`)
  const onAttempt = jest.fn()
  const send = async (variables: Variables) => {
    // push returns the new length, so one less is this request's index. The request is recorded
    // before its reply is awaited.
    const reply = await replies[sent.push(variables) - 1]
    if (!reply) throw new Error('One request too many')
    // "failed" arrives as data, not as an error: the request worked, but the money did not move.
    return typeof reply === 'string' ? { data: reply } : { data: undefined, error: reply, errors: reply }
  }
  const getMoneyStatus = (data: string) => data
  const handlers = { send, getMoneyStatus, onChallenge, onAttempt, ...more }
  // The handlers are passed inside an object with "current", as in a React ref.
  const disconnect = submission.connect({ current: handlers })
  const pay = async (amount = 1) => (await submission.submit({ amount }))?.status
  // Counts distinct keys, so 1 after several requests means that they all shared one.
  const keyCount = () => new Set(sent.map(({ idempotencyKey }) => idempotencyKey)).size
  return { submission, sent, pay, keyCount, disconnect, onChallenge, onAttempt }
}

test('a second tap does nothing, from the first step until after the success', async () => {
  const { submission, sent, pay, onAttempt } = setUp(['paid'])
  const rateCheck = later<Variables>()
  const first = submission.submit(() => rateCheck.promise)
  // The first submission still waits for its rate, yet it already blocks a second tap and
  // startOver.
  expect([await pay(2), submission.startOver()]).toEqual([undefined, false])
  rateCheck.resolve({ amount: 1 })
  expect(await first).toEqual({ status: 'succeeded', data: 'paid', variables: { amount: 1 } })
  // After the success neither a new submission nor a retry sends anything.
  expect([await pay(), await submission.retry()]).toEqual([undefined, undefined])
  expect(sent).toEqual([{ amount: 1, idempotencyKey: expect.any(String) }])
  expect(onAttempt).toHaveBeenCalledTimes(1)
})

test('a step before the request may stop or throw, and the next tap works', async () => {
  const { submission, sent, pay } = setUp(['paid'])
  expect(await submission.submit(() => undefined)).toBeUndefined()
  await expect(submission.submit(() => Promise.reject(new Error('No rate')))).rejects.toThrow('No rate')
  // Nothing was sent, so the state is back to idle and the next tap can succeed.
  expect([sent, submission.getState().status]).toEqual([[], 'idle'])
  expect(await pay()).toBe('succeeded')
})

test('after a refusal the same input keeps its key, and changed input gets a new one', async () => {
  const { sent, pay, keyCount } = setUp([noFunds, noFunds, 'paid'])
  expect([await pay(9), await pay(9), keyCount()]).toEqual(['refused', 'refused', 1])
  expect([await pay(1), keyCount(), sent[2]?.amount]).toEqual(['succeeded', 2, 1])
})

// The last column counts the taps that end as unknown before the one that is refused.
test.each<[string, Reply[], number]>([
  ['at once', ['failed', 'paid'], 0],
  ['after a step-up', [challenge, 'failed', 'paid'], 0],
  ['after a lost answer', [lost, 'failed', 'paid'], 1],
])(
  'money that failed to move is refused %s, and sent anew under another key',
  async (_name, replies, lostTaps) => {
    const { sent, pay, keyCount } = setUp(replies)
    for (let tap = 0; tap < lostTaps; tap++) expect(await pay()).toBe('unknown')
    // Still one key, even where the attempt took a second request; only the tap after the refusal
    // gets a new one.
    expect([await pay(), keyCount()]).toEqual(['refused', 1])
    expect([await pay(), keyCount(), sent.length]).toEqual(['succeeded', 2, replies.length])
  },
)

test('while the outcome is unknown only the identical request is sent', async () => {
  const { submission, sent, pay } = setUp([lost, lost, 'paid'])
  const rateCheck = jest.fn()
  expect([await pay(1), await pay(2)]).toEqual(['unknown', 'unknown'])
  // The second tap asked for 2 and this one passes a function, but both repeat the stored request
  // for 1, without running the function.
  expect(await submission.submit(rateCheck)).toMatchObject({ status: 'succeeded', variables: { amount: 1 } })
  expect(rateCheck).not.toHaveBeenCalled()
  expect(sent).toEqual([sent[0], sent[0], sent[0]])
})

// The last two columns are the status after a first attempt and after a retry of a lost one. A
// retry turns most errors into "unknown", because an error about the retry does not tell what
// became of the lost request.
test.each([
  ['a refusal by the endpoint', noFunds, 'refused', 'refused'],
  ['a required approval', refusal(403, 'approval_required'), 'held', 'held'],
  ['an open approval request', refusal(409, 'approvals_conflicting_approval_request_exists'), 'held', 'held'],
  [
    'an approval named in the message only',
    new ApolloError({ graphQLErrors: [{ message: 'approval_required' }] }),
    'held',
    'held',
  ],
  ['a blocking approval rule', refusal(403, 'action_blocked'), 'held', 'unknown'],
  [
    'a page of HTML in place of the response',
    new ApolloError({ networkError: new unstable_DataNetworkError('HTML', 403, null) }),
    'unknown',
    'unknown',
  ],
  ["a proxy's bare status", failure({ status: 400 }), 'refused', 'unknown'],
  [
    'a refused app version',
    failure({ status: 400, code: 'too_old', error_type: 'incompatible_app_version' }),
    'refused',
    'unknown',
  ],
  ['a rate limit', refusal(429, 'rate_limit'), 'refused', 'unknown'],
  ['a lost permission', refusal(403, 'forbidden'), 'refused', 'unknown'],
  ['a new sign-in', signInAgain, 'abandoned', 'unknown'],
  ['a challenge that the transport showed', refusal(401, 'auth_challenge_failed'), 'abandoned', 'unknown'],
  ['a cancelled step-up', challenge, 'abandoned', 'unknown'],
])('%s ends a first attempt and a retry of a lost one differently', async (_name, error, first, retried) => {
  // Resolving to undefined stands for a cancelled step-up.
  const onChallenge = jest.fn(async () => undefined)
  expect(await setUp([error], { onChallenge }).pay()).toBe(first)
  const { pay } = setUp([lost, error], { onChallenge })
  expect([await pay(), await pay()]).toEqual(['unknown', retried])
  // One call for each of the two submissions. The other errors must not start a step-up, not even
  // the failed challenge.
  expect(onChallenge).toHaveBeenCalledTimes(error === challenge ? 2 : 0)
})

test('one attempt runs at most one step-up, and the next does not reuse the refused secret', async () => {
  const { sent, pay, onChallenge } = setUp([challenge, challenge, 'paid'])
  expect(await pay()).toBe('refused')
  expect(onChallenge).toHaveBeenCalledTimes(1)
  await pay()
  // The first tap sends twice, without a secret and then with it; the second tap starts without
  // one.
  expect(sent.map(({ challengeSecret }) => challengeSecret)).toEqual([undefined, 'secret 1', undefined])
})

// An explicit undefined replaces the default handler, because the overrides are spread last.
test.each([
  ['nobody can run it', undefined, challenge],
  ['it breaks', () => Promise.reject(lost), lost],
])('a step-up is a refusal when %s', async (_name, onChallenge, error) => {
  const { submission } = setUp([challenge], { onChallenge })
  // The second row fails with a network error too, but in the step-up and not in the payment
  // request, so the outcome is known.
  expect(await submission.submit({ amount: 1 })).toMatchObject({ status: 'refused', error })
})

// Four requests in two taps: the retry first repeats "secret 1", is challenged again, and then
// passes with "secret 3", named after the three requests sent by then.
test('a retry whose secret is spent passes a new step-up under the same key', async () => {
  const { sent, pay, keyCount } = setUp([challenge, lost, challenge, 'paid'])
  expect([await pay(), await pay(), keyCount()]).toEqual(['unknown', 'succeeded', 1])
  expect(sent.map(({ challengeSecret }) => challengeSecret)).toEqual([
    undefined,
    'secret 1',
    'secret 1',
    'secret 3',
  ])
})

describe.each(['the screen closes', 'the account changes'])('when %s', (event) => {
  const interrupt = (disconnect: () => void) =>
    event === 'the screen closes' ? disconnect() : resetSessionState('accountSwitch')

  test('during the steps before the request, nothing is sent', async () => {
    const { submission, sent, disconnect } = setUp(['paid'])
    const done = submission.submit(async () => ({ amount: 1 }))
    // Runs before the awaited step can hand over its variables.
    interrupt(disconnect)
    expect([await done, sent]).toEqual([undefined, []])
  })

  test('during a step-up, its secret is not sent', async () => {
    const secret = later<string>()
    const { sent, pay, disconnect } = setUp([challenge, 'paid'], { onChallenge: () => secret.promise })
    const done = pay()
    // Lets the first request be challenged and the step-up open, so that the interruption falls in
    // between.
    await flush()
    interrupt(disconnect)
    secret.resolve('secret')
    // Only the request that was challenged went out.
    expect([await done, sent.length]).toEqual([undefined, 1])
  })
})

test.each(['signOut', 'accountSwitch', 'modeSwitch'] as const)(
  'after a %s an unknown request cannot be retried, and a late response is dropped',
  async (change) => {
    const response = later<'paid'>()
    // One submission already has an unknown outcome, and the other still waits for its response
    // when the session changes.
    const [unknown, running] = [setUp([lost]), setUp([response.promise])]
    await unknown.pay()
    const done = running.pay()
    resetSessionState(change)
    await unknown.submission.retry()
    response.resolve('paid')
    // The retry added no request.
    expect(unknown.sent).toHaveLength(1)
    // The payment's late success is neither returned to the caller nor kept as an outcome to take.
    expect([await done, running.submission.takeOutcome()]).toEqual([undefined, undefined])
    expect(running.submission.getState()).toEqual({ status: 'idle' })
  },
)
