import type { ReauthChallenge, ReauthResult } from '@/security/reauth/ReauthContext'
import { getDebugSettings, setDebugSettings } from '@/session/access/debugSettings'
import { resetSessionState } from '@/session/provider/sessionResets'
import { isReauthHandled } from '../gateway/reauthHandled'
import type { KelmorFetch } from '../http/KelmorFetch'
import { navigateToUpdateRequired } from '../http/updateRequired'
import { createReauthFetch } from './createReauthFetch'

jest.mock('../http/updateRequired', () => ({ navigateToUpdateRequired: jest.fn() }))

const network = jest.fn<ReturnType<KelmorFetch>, Parameters<KelmorFetch>>()

const answer = (status: number, body: unknown) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status, headers: { 'x-own': '1' } })

const session = { error: { message_code: 'reauthentication_required', sca_resource: 'x' } }
const acf = { error: { message_code: 'auth_challenge_failed', extra_fields: { id: 1 } } }

/** One flow at a time, which ends when the test says so. */
function startPerson() {
  let finish: (result: ReauthResult) => void = () => undefined
  let flow: Promise<ReauthResult> | undefined
  const startReauth = jest.fn((_challenge: ReauthChallenge) => {
    if (flow) return false
    flow = new Promise((resolve) => (finish = resolve))
    return true
  })
  const waitForReauth = () => flow ?? Promise.resolve({ success: false })
  const fetch = createReauthFetch(network, { current: { startReauth, waitForReauth } })
  return { fetch, startReauth, finish: (result: ReauthResult) => finish(result) }
}

const settle = () => new Promise((resolve) => setImmediate(resolve))

beforeEach(() => {
  jest.clearAllMocks()
  network.mockReset()
  jest.spyOn(console, 'log').mockImplementation()
})

test('all who wait for a new session are sent again, once', async () => {
  const { fetch, startReauth, finish } = startPerson()
  network.mockImplementation(async () => answer(401, session))
  const responses = Promise.all([fetch('/v1/a', { method: 'POST', body: 'a' }), fetch('/v1/b')])
  await settle()
  finish({ success: true, secret: undefined })
  const [first] = await responses
  expect(startReauth).toHaveBeenCalledWith({ kind: 'session', scaResource: 'x' })
  // A second refusal reaches the caller, marked, so that nobody asks again.
  expect([first.status, isReauthHandled(first)]).toEqual([401, true])
  expect(network.mock.calls.slice(2)).toEqual([
    ['/v1/a', { method: 'POST', body: 'a' }],
    ['/v1/b', undefined],
  ])
  expect(startReauth).toHaveBeenCalledTimes(2)
})

test.each([
  ['asks for nothing more', 200, 1],
  ['asks only if the new session is refused, too', 401, 2],
])('a refusal that comes after the person has signed in again %s', async (_case, status, questions) => {
  const { fetch, startReauth, finish } = startPerson()
  let refuseLate: (response: Response) => void = () => undefined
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
  refuseLate(answer(401, session))
  expect((await late).status).toBe(status)
  expect(startReauth).toHaveBeenCalledTimes(questions)
})

test('what one person asked for is neither asked of the next one nor sent in their name', async () => {
  const { fetch, startReauth } = startPerson()
  network.mockImplementationOnce(async () => {
    resetSessionState('signOut')
    return answer(401, session)
  })
  expect((await fetch('/v1/pay', { method: 'POST' })).status).toBe(401)
  expect(startReauth).not.toHaveBeenCalled()
  expect(network).toHaveBeenCalledTimes(1)
})

test('only the request that asked for a proof is sent again with its secret', async () => {
  const { fetch, finish } = startPerson()
  network.mockImplementation(async (_input, init) => answer(init?.headers ? 200 : 401, acf))
  const responses = Promise.all([fetch('/v1/pay', { method: 'POST' }), fetch('/v1/other')])
  await settle()
  finish({ success: true, secret: 'proof' })
  const [paid, other] = await responses
  expect([paid.status, other.status]).toEqual([200, 401])
  expect([await other.json(), other.headers.get('x-own'), isReauthHandled(other)]).toEqual([acf, '1', true])
  expect(network.mock.calls.slice(2)).toEqual([
    ['/v1/pay', { method: 'POST', headers: { 'x-zorvak-acf-secret': 'proof' } }],
  ])
})

test('without a proof the caller gets the refusal', async () => {
  const { fetch, finish } = startPerson()
  network.mockResolvedValue(answer(401, session))
  const response = fetch('/v1/a')
  await settle()
  finish({ success: false })
  expect(await (await response).json()).toEqual(session)
  expect(network).toHaveBeenCalledTimes(1)
})

test.each([
  ['/v1/a', 401, { error: { message_code: 'other' } }],
  ['/v1/a', 401, { error: { message_code: 'auth_challenge_failed', extra_fields: [] } }],
  ['/v1/a', 401, [session]],
  ['/v1/a', 200, session],
  // Part of a reauthentication: waiting for it would never end.
  ['/ajax/sessions/send_phone_code', 401, session],
  ['https://tillbook.zorvak.com/ajax/sessions/webauthn_challenge/ios_token', 401, session],
  ['https://example.com/v1/a', 401, session],
  ['https://example.com/v1/a', 400, { error: { message: 'x', error_type: 'incompatible_app_version' } }],
])('%s with status %i and %j asks for nothing', async (path, status, body) => {
  const { fetch, startReauth } = startPerson()
  network.mockResolvedValueOnce(answer(status, body))
  const response = await fetch(path)
  expect([response.status, await response.json(), isReauthHandled(response)]).toEqual([status, body, false])
  expect(startReauth).not.toHaveBeenCalled()
  expect(navigateToUpdateRequired).not.toHaveBeenCalled()
})

test('a refused app version leads to the update screen', async () => {
  const body = { error: { message: 'x', error_type: 'incompatible_app_version' } }
  network.mockResolvedValueOnce(answer(400, body))
  expect(await (await startPerson().fetch('/v1/a')).json()).toEqual(body)
  expect(navigateToUpdateRequired).toHaveBeenCalledWith('rest_response')
  network.mockResolvedValueOnce(answer(400, 'no JSON'))
  expect(await (await startPerson().fetch('/v1/a')).text()).toBe('')
  expect(navigateToUpdateRequired).toHaveBeenCalledTimes(1)
})

test('on demand one answer counts as such a refusal', async () => {
  const { fetch } = startPerson()
  await setDebugSettings({ failMinimumVersionValidation: true })
  const response = answer(200, {})
  network.mockResolvedValueOnce(response).mockResolvedValueOnce(answer(200, {}))
  expect(await fetch('/v1/a')).toBe(response)
  await fetch('/v1/a')
  expect(navigateToUpdateRequired).toHaveBeenCalledTimes(1)
  expect(getDebugSettings().failMinimumVersionValidation).toBe(false)
})
