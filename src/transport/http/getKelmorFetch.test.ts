import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { AppLogger } from '@/observability/AppLogger'
import { settings } from '@/platform/settings'
import type { KelmorFetchInit, KelmorFetchOptions } from './KelmorFetch'
import { getKelmorFetch } from './getKelmorFetch'
import { getMachineIdentifier, storeMachineIdentifiers } from './machineIdentifiers'

jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))
jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))

const signedIn: KelmorFetchOptions = {
  sessionApiKey: 'secret-key',
  sessionId: 'secret-session',
  sessionCookie: '__Host-session=secret-session',
  merchantId: 'acct_secret',
}

type Sent = RequestInit & { headers: Record<string, string> }
const network = jest.fn<Promise<Response>, [url: string, init: Sent]>()

function answer(status = 200, body: unknown = {}, headers: Record<string, string> = {}): void {
  const text = typeof body === 'string' ? body : JSON.stringify(body)
  const response = new Response(text, { status, headers: { 'content-type': 'application/json', ...headers } })
  network.mockResolvedValueOnce(response)
}

async function send(input: string | URL, init?: KelmorFetchInit, options: KelmorFetchOptions = signedIn) {
  if (!network.getMockImplementation()) answer()
  await getKelmorFetch(options)(input, init)
  const [url, sent] = network.mock.lastCall!
  return { ...sent, url }
}

beforeEach(() => {
  network.mockReset()
  Object.assign(globalThis, { fetch: network })
  jest.clearAllMocks()
  jest.spyOn(AppLogger, 'log').mockImplementation()
  jest.spyOn(AppLogger, 'warn').mockImplementation()
})

test('a REST request carries the credentials, account and mode', async () => {
  const { url, headers, credentials } = await send('/v1/balance', { headers: { 'X-Own': '1' } })
  expect(url).toBe(`${settings.tillbook}/v1/balance`)
  expect(credentials).toBe('omit')
  expect(headers).toMatchObject({
    authorization: 'Bearer secret-key',
    'zorvak-account': 'acct_secret',
    'zorvak-livemode': 'true',
    'zorvak-version': '2025-06-30.tamrin',
    'x-zorvak-csrf-token': 'mock-obsolete-csrfval',
    cookie: '__Host-session=secret-session',
    'x-own': '1',
  })
})

test('unknown values get no header, and the caller may override any header', async () => {
  const { headers } = await send(
    '/v1/balance',
    { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } },
    { sessionApiKey: '', testMode: true, merchantId: null },
  )
  expect(headers).not.toHaveProperty('cookie')
  expect(headers).not.toHaveProperty('zorvak-account')
  expect(headers).toMatchObject({
    'zorvak-livemode': 'false',
    'content-type': 'application/x-www-form-urlencoded',
  })
})

test.each([
  ['/graphql?name=GetBalance&x=1', {}, 'GetBalance'],
  ['/graphql/multiregion', {}, 'Query'],
  ['/graphql?name=GetBalance', { operationName: 'Other' }, 'Other'],
])('a request to the gateway names its operation: %s', async (path, init, operationName) => {
  const { url, method, headers, body } = await send(path, init)
  expect(url).toBe(settings.tillbook + path)
  expect(method).toBe('POST')
  expect(headers).toMatchObject({
    cookie: '__Host-session=secret-session',
    'content-type': 'application/json',
    'x-zorvak-graphql-operation': operationName,
  })
  expect(headers).not.toHaveProperty('authorization')
  expect(body).toBe(JSON.stringify({ operationName, variables: {}, query: '' }))
})

describe('a server that is not ours', () => {
  test('cannot trigger a prompt or the update screen, or set an identifier', async () => {
    const onUnauthorized = jest.fn()
    const fetch = getKelmorFetch({ ...signedIn, onUnauthorized })
    const setCookie = { 'set-cookie': 'machine_identifier=theirs' }
    answer(401, { error: { message_code: 'reauthentication_required' } }, setCookie)
    await fetch('https://example.com/v1/balance')
    answer(400, { error: { code: 'incompatible_app_version' } }, setCookie)
    await fetch('https://example.com/v1/balance')
    expect(onUnauthorized).not.toHaveBeenCalled()
    expect(routeToWithoutBackstack).not.toHaveBeenCalled()
    expect(await getMachineIdentifier()).toBeNull()
  })

  const ownHeaders = { Authorization: 'secret-key', 'X-Zorvak-Acf-Secret': 'secret-code', 'x-own': '1' }

  test.each([
    'https://files.example.com/v1/files',
    'https://tillbook.zorvak.com.example.com/ajax/sessions',
    'https://tillbook.zorvak.com@example.com/v1/balance',
    'https://tillbook.zorvak.com:8443/v1/balance',
    'https://example.com/graphql?name=GetBalance',
    'https://example.com/?next=/graphql/multiregion',
    new URL('https://example.com/graphql?name=GetBalance'),
  ])('gets no credential: %s', async (address) => {
    await storeMachineIdentifiers('secret-machine', 'secret-private')
    const { headers } = await send(address, { headers: ownHeaders })
    expect(headers['x-own']).toBe('1')
    expect(JSON.stringify(headers)).not.toMatch(/secret/)
    expect(Object.keys(headers)).not.toContainEqual(expect.stringMatching(/cookie|authorization|zorvak/i))
  })
})

test('an invalid call throws synchronously, while missing credentials reject', async () => {
  const fetch = getKelmorFetch({ sessionApiKey: 'key' })
  expect(() => fetch('/graphql?name=GetBalance')).toThrow('V2 GraphQL configuration not provided')
  expect(() => fetch('http://example.com/x?token=1')).toThrow(
    'Unrecognized URL: {"scheme":"http","host":"example.com","path":"/x"}',
  )
  expect(() => fetch('/api/x')).toThrow(
    'Unrecognized URL: {"scheme":"unknown","host":"unknown","path":"unknown"}',
  )
  await expect(getKelmorFetch({})('/v1/customers/cus_1')).rejects.toThrow(
    '[KelmorFetch] Request rejected: no session credentials available (/v1/customers/:id)',
  )
  expect(network).not.toHaveBeenCalled()
})

describe('a 401', () => {
  const recognised = { message_code: 'reauthentication_required', sca_resource: 'x' }
  test.each([
    [recognised, false, { kind: 'session', scaResource: 'x' }],
    [recognised, true, undefined],
    [{ message_code: 'other', sca_resource: 'x' }, true, { kind: 'session' }],
    [undefined, true, { kind: 'session' }],
    [
      { message_code: 'auth_challenge_failed', extra_fields: { id: 1 } },
      false,
      { kind: 'acf', acfContext: { id: 1 } },
    ],
    [{ message_code: 'auth_challenge_failed', extra_fields: [] }, false, { kind: 'acf' }],
  ])('with %j, handled by the caller: %s', async (error, callerOwnsReauth, challenge) => {
    const onUnauthorized = jest.fn()
    answer(401, error ? { error } : 'no JSON')
    const response = await getKelmorFetch({ ...signedIn, onUnauthorized, callerOwnsReauth })('/v1/balance')
    expect(onUnauthorized.mock.calls).toEqual(challenge ? [['/v1/balance', challenge]] : [])
    expect(await response.text()).toBe(error ? JSON.stringify({ error }) : 'no JSON')
  })

  test.each([
    ['/ajax/sessions/ios', 0],
    ['/ajax/sessions/ios?x=1', 0],
    [`${settings.tillbook}/ajax/sessions/ios/extra?x=/y`, 0],
    ['/ajax/sessions/iosx', 1],
  ])('of %s prompts %i times', async (path, times) => {
    const onUnauthorized = jest.fn()
    answer(401)
    await getKelmorFetch({ ...signedIn, onUnauthorized })(path)
    expect(onUnauthorized).toHaveBeenCalledTimes(times)
  })
})

test('an HTML response is rejected, and is not tracked as a network failure', async () => {
  answer(200, '<html>', { 'content-type': 'text/html; charset=utf-8' })
  await expect(getKelmorFetch({ ...signedIn, sessionId: null })('/v1/charges/ch_1')).rejects.toThrow(
    '[KelmorFetch] Server returned HTML instead of JSON for /v1/charges/:id (status=200). ' +
      'Authentication may have failed. sessionApiKey=present, sessionId=null',
  )
  expect(trackAnalyticsEvent).not.toHaveBeenCalled()
})

test('failures are tracked and reach the caller unchanged', async () => {
  const failure = new TypeError('Network request failed')
  network.mockRejectedValueOnce(failure)
  await expect(getKelmorFetch(signedIn)('/v1/payouts')).rejects.toBe(failure)
  answer(503)
  await getKelmorFetch(signedIn)('/v1/payouts', { method: 'get' })
  expect(jest.mocked(trackAnalyticsEvent).mock.calls).toEqual([
    [
      'request_fetch_error',
      {
        transport: 'rest',
        route: '/v1/payouts',
        error_type: 'network_error',
        error_message: 'Network request failed',
        failure_source: 'network_error',
      },
    ],
    [
      'request_fetch_error',
      {
        transport: 'rest',
        route: '/v1/payouts',
        error_type: 'server_error',
        method: 'GET',
        http_status: 503,
        failure_source: 'backend_server',
      },
    ],
  ])
})

test.each([
  [20, 'GET', '/v1/balance'],
  [60, 'GET', '/v1/reporting/execute_data_story?report=1'],
  [60, 'POST', '/v1/payouts'],
  [60, 'POST', '/graphql?name=Balance'],
])('a request without a response fails after %i seconds: %s %s', async (seconds, method, path) => {
  jest.useFakeTimers()
  network.mockReturnValue(new Promise(() => undefined))
  const fail = jest.fn()
  getKelmorFetch(signedIn)(path, { method }).catch(fail)
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1)
  expect(fail).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(fail).toHaveBeenCalledWith(new Error('The request timed out'))
  jest.useRealTimers()
})

test('on demand about half of the requests to the API fail, others never', async () => {
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.49)
  const options = { ...signedIn, randomlyFailRequests: true }
  expect((await send('/v1/charges', {}, options)).url).toBe(
    `${settings.tillbook}/ajax/testing-errors-please-ignore/v1/charges`,
  )
  expect((await send(`${settings.api}/v1/charges`, {}, options)).url).toBe(`${settings.api}/v1/charges`)
  random.mockReturnValue(0.5)
  expect((await send('/v1/charges', {}, options)).url).toBe(`${settings.tillbook}/v1/charges`)
  random.mockRestore()
})

test('a rejected app version navigates to the update screen once, and the response is still readable', async () => {
  const body = { error: { error_type: 'incompatible_app_version', message: 'x' } }
  for (const path of ['/v1/balance', '/graphql?name=GetBalance']) {
    answer(400, body)
    const response = await getKelmorFetch(signedIn)(path)
    expect([response.status, await response.json()]).toEqual([400, body])
  }
  expect(routeToWithoutBackstack).toHaveBeenCalledTimes(1)
  expect(routeToWithoutBackstack).toHaveBeenCalledWith('/updateRequired')
})
