/*
 * Checks when a 401 leads to a prompt, which requests are sent again afterwards, and which
 * response the caller ends up with. Requests go through the real `createReauthFetch` into the
 * `network` mock, while `startPerson` plays the user who completes or fails the reauthentication.
 * Most tests send requests, let them reach the prompt with `settle`, call `finish`, and then
 * compare network calls and prompts. Further tests cover the rejected app version, which leads to
 * the update screen instead.
 */
import type { ReauthChallenge, ReauthResult } from '@/security/reauth/ReauthContext'
import { getDebugSettings, setDebugSettings } from '@/session/access/debugSettings'
import { resetSessionState } from '@/session/provider/sessionResets'
import { isReauthHandled } from '../gateway/reauthHandled'
import type { KelmorFetch } from '../http/KelmorFetch'
import { navigateToUpdateRequired } from '../http/updateRequired'
import { createReauthFetch } from './createReauthFetch'

jest.mock('../http/updateRequired', () => ({ navigateToUpdateRequired: jest.fn() }))

const network = jest.fn<ReturnType<KelmorFetch>, Parameters<KelmorFetch>>()

/**
 * A string body is sent as it stands, so a test can also serve text that is not JSON. The `x-own`
 * header shows whether a rebuilt response keeps its headers.
 */
const answer = (status: number, body: unknown) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status, headers: { 'x-own': '1' } })

const session = { error: { message_code: 'reauthentication_required', sca_resource: 'x' } }
const acf = { error: { message_code: 'auth_challenge_failed', extra_fields: { id: 1 } } }

/** Fakes the reauthentication: one flow at a time, which the test completes with `finish`. */
function startPerson() {
  // Does nothing until a flow starts, then becomes the resolver of that flow's promise.
  let finish: (result: ReauthResult) => void = () => undefined
  let flow: Promise<ReauthResult> | undefined
  // Returns true just for the call that opens the flow. The flow is not cleared once completed, so
  // a later call returns false and its wait resolves at once with the earlier result.
  const startReauth = jest.fn((_challenge: ReauthChallenge) => {
    if (flow) return false
    flow = new Promise((resolve) => (finish = resolve))
    return true
  })
  // Without a flow there is nothing to wait for, which counts as a failed reauthentication.
  const waitForReauth = () => flow ?? Promise.resolve({ success: false })
  const fetch = createReauthFetch(network, { current: { startReauth, waitForReauth } })
  // The wrapper looks up `finish` when it is called. Returning the variable itself would hand out
  // the initial function that does nothing.
  return { fetch, startReauth, finish: (result: ReauthResult) => finish(result) }
}

/**
 * `setImmediate` fires after the pending promise callbacks have run, so by then the requests have
 * read their 401 and wait for the user.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve))

beforeEach(() => {
  jest.clearAllMocks()
  // Also drops queued one-time answers and implementations, which `clearAllMocks` leaves in place.
  network.mockReset()
  jest.spyOn(console, 'log').mockImplementation()
})

test('all requests that wait for a new session are retried once', async () => {
  const { fetch, startReauth, finish } = startPerson()
  // Creates a new response for each call, because a body can be read just once.
  network.mockImplementation(async () => answer(401, session))
  const responses = Promise.all([fetch('/v1/a', { method: 'POST', body: 'a' }), fetch('/v1/b')])
  await settle()
  finish({ success: true, secret: undefined })
  const [first] = await responses
  expect(startReauth).toHaveBeenCalledWith({ kind: 'session', scaResource: 'x' })
  // A second 401 reaches the caller, marked as handled so that no other layer prompts again.
  expect([first.status, isReauthHandled(first)]).toEqual([401, true])
  // The first two calls are the original requests, so the rest are the retries. With no secret to
  // add, `init` is passed on unchanged, even when undefined.
  expect(network.mock.calls.slice(2)).toEqual([
    ['/v1/a', { method: 'POST', body: 'a' }],
    ['/v1/b', undefined],
  ])
  // Both requests ask, but the second is told that a flow is already open and joins it. The
  // refused retries ask no more.
  expect(startReauth).toHaveBeenCalledTimes(2)
})

test.each([
  ['asks for nothing more', 200, 1],
  ['asks only if the new session is refused, too', 401, 2],
])('a 401 that arrives after the user has signed in again %s', async (_case, status, questions) => {
  const { fetch, startReauth, finish } = startPerson()
  let refuseLate: (response: Response) => void = () => undefined
  // The answers are used in the order of the calls: the slow request, the 401 for `/v1/a`, its
  // successful retry, then whatever the late request gets when it is sent again.
  network
    .mockReturnValueOnce(new Promise((resolve) => (refuseLate = resolve)))
    .mockResolvedValueOnce(answer(401, session))
    .mockResolvedValueOnce(answer(200, {}))
    .mockImplementation(async () => answer(status, session))
  const late = fetch('/v1/slow')
  const first = fetch('/v1/a')
  await settle()
  finish({ success: true })
  await first
  // The late request was sent at 0 renewals and now finds 1, so it is sent again without a prompt.
  // If that attempt gets a 401 too, the count has not moved since, and the second question
  // follows.
  refuseLate(answer(401, session))
  expect((await late).status).toBe(status)
  expect(startReauth).toHaveBeenCalledTimes(questions)
})

test('a request sent before sign-out neither prompts the next user nor is retried with their session', async () => {
  const { fetch, startReauth } = startPerson()
  network.mockImplementationOnce(async () => {
    // Signs out while the request is under way, so the number of sign-outs differs from the one
    // noted before sending.
    resetSessionState('signOut')
    return answer(401, session)
  })
  expect((await fetch('/v1/pay', { method: 'POST' })).status).toBe(401)
  expect(startReauth).not.toHaveBeenCalled()
  expect(network).toHaveBeenCalledTimes(1)
})

test('only the request that opened the step-up is retried with its secret', async () => {
  const { fetch, finish } = startPerson()
  // Accepts a request as soon as it has headers, which here just the retry with the secret does.
  network.mockImplementation(async (_input, init) => answer(init?.headers ? 200 : 401, acf))
  const responses = Promise.all([fetch('/v1/pay', { method: 'POST' }), fetch('/v1/other')])
  await settle()
  finish({ success: true, secret: 'proof' })
  const [paid, other] = await responses
  expect([paid.status, other.status]).toEqual([200, 401])
  // The request that joined the flow gets its own 401 back, with body and headers restored after
  // the body was read to find the challenge.
  expect([await other.json(), other.headers.get('x-own'), isReauthHandled(other)]).toEqual([acf, '1', true])
  expect(network.mock.calls.slice(2)).toEqual([
    ['/v1/pay', { method: 'POST', headers: { 'x-zorvak-acf-secret': 'proof' } }],
  ])
})

test('if reauthentication fails, the caller gets the 401', async () => {
  const { fetch, finish } = startPerson()
  network.mockResolvedValue(answer(401, session))
  const response = fetch('/v1/a')
  await settle()
  finish({ success: false })
  expect(await (await response).json()).toEqual(session)
  expect(network).toHaveBeenCalledTimes(1)
})

// The rows stop at different checks: no usable challenge in the body, a status other than 401, a
// path that handles its own 401, or a host that is not trusted. The last row shows that such a
// host cannot open the update screen either.
test.each([
  ['/v1/a', 401, { error: { message_code: 'other' } }],
  ['/v1/a', 401, { error: { message_code: 'auth_challenge_failed', extra_fields: [] } }],
  ['/v1/a', 401, [session]],
  ['/v1/a', 200, session],
  ['/ajax/sessions', 401, session],
  // These requests are part of a reauthentication: waiting for it would deadlock.
  ['/ajax/sessions/send_phone_code', 401, session],
  ['https://tillbook.zorvak.com/ajax/sessions/webauthn_challenge/ios_token', 401, session],
  ['https://example.com/v1/a', 401, session],
  ['https://example.com/v1/a', 400, { error: { message: 'x', error_type: 'incompatible_app_version' } }],
])('%s with status %i and %j starts no reauthentication', async (path, status, body) => {
  const { fetch, startReauth } = startPerson()
  network.mockResolvedValueOnce(answer(status, body))
  const response = await fetch(path)
  // The body must still be readable, and the handled mark must be absent because no prompt was
  // involved.
  expect([response.status, await response.json(), isReauthHandled(response)]).toEqual([status, body, false])
  expect(startReauth).not.toHaveBeenCalled()
  expect(navigateToUpdateRequired).not.toHaveBeenCalled()
})

test('a rejected app version navigates to the update screen', async () => {
  const body = { error: { message: 'x', error_type: 'incompatible_app_version' } }
  network.mockResolvedValueOnce(answer(400, body))
  expect(await (await startPerson().fetch('/v1/a')).json()).toEqual(body)
  expect(navigateToUpdateRequired).toHaveBeenCalledWith('rest_response')
  // Text that cannot be parsed is dropped when the response is rebuilt, so the caller reads an
  // empty body, and the count of navigations stays at 1.
  network.mockResolvedValueOnce(answer(400, 'no JSON'))
  expect(await (await startPerson().fetch('/v1/a')).text()).toBe('')
  expect(navigateToUpdateRequired).toHaveBeenCalledTimes(1)
})

test('the debug setting treats one response as a version rejection', async () => {
  const { fetch } = startPerson()
  await setDebugSettings({ failMinimumVersionValidation: true })
  const response = answer(200, {})
  network.mockResolvedValueOnce(response).mockResolvedValueOnce(answer(200, {}))
  // The very same object comes back, since this path returns before any body is read.
  expect(await fetch('/v1/a')).toBe(response)
  await fetch('/v1/a')
  expect(navigateToUpdateRequired).toHaveBeenCalledTimes(1)
  // The setting switches itself off on first use, which is why the second request did not navigate
  // again.
  expect(getDebugSettings().failMinimumVersionValidation).toBe(false)
})
