/*
 * Runs the logging wrapper around a fake fetch and compares the lines that reach `AppLogger.log`
 * with the expected ones. The cases cover the log levels, the masking of secrets, bodies that are
 * withheld or unreadable, and failing requests. Several also check that the caller gets the same
 * response or error, or can still read the body. The log spy is shared by the whole suite, so its
 * calls are cleared after each test.
 */
import { AppLogger } from '@/observability/AppLogger'
import { createLoggingFetch } from './createLoggingFetch'
import { createDefaultHttpLoggerConfig, type HttpLogLevel } from './httpLoggerConfig'
import type { KelmorFetchInit } from './KelmorFetch'

const origin = 'https://tillbook.zorvak.com'
const log = jest.spyOn(AppLogger, 'log').mockImplementation()
/**
 * Durations differ from run to run, so each is replaced by a fixed "5ms" before lines are
 * compared.
 */
const lines = () => log.mock.calls.map(([line]) => line.replace(/\d+ms/, '5ms'))
// Clearing drops the recorded calls but keeps the silent implementation.
afterEach(() => log.mockClear())

/**
 * Sends one request through a new logger whose fake fetch answers with `response`. A path that
 * begins with a slash is put on `origin`, anything else is used as a full address.
 */
function exchange(level: HttpLogLevel, path: string, init: KelmorFetchInit, response: Response) {
  const fetch = createLoggingFetch(
    () => Promise.resolve(response),
    () => createDefaultHttpLoggerConfig(level),
  )
  return fetch(path.startsWith('/') ? origin + path : path, init)
}

test('by default each request and each response is one line, and the response is untouched', async () => {
  const response = new Response(null, { status: 204 })
  const received = await exchange('basic', '/v1/x', { method: 'post', body: '0123456789' }, response)
  expect(received).toBe(response)
  expect(lines()).toEqual([
    `--> POST ${origin}/v1/x (10-byte body)`,
    `<-- 204 No Content ${origin}/v1/x (5ms, unknown-length body)`,
  ])
})

test('headers are shown on demand, secrets never', async () => {
  const headers = {
    authorization: 'Bearer secret',
    Cookie: 'secret',
    'zorvak-context-api-key': 'secret',
    accept: '*/*',
  }
  // The string body gives the response a content type besides `x-own`. The order of the two is
  // left open, so both expected lines accept either name.
  await exchange('headers', '/v1/x', { headers }, new Response('{}', { headers: { 'x-own': '1' } }))
  expect(lines()).toEqual([
    `--> GET ${origin}/v1/x`,
    'authorization: ██████',
    'Cookie: ██████',
    'zorvak-context-api-key: ██████',
    'accept: */*',
    '--> END GET',
    `<-- 200 ${origin}/v1/x (5ms)`,
    expect.stringMatching(/^(content-type|x-own): /),
    expect.stringMatching(/^(content-type|x-own): /),
    '<-- END HTTP',
  ])
})

test('bodies are shown on demand with their secrets masked, and the caller can still read them', async () => {
  // The key contains quotes, which are escaped in JSON. Masking has to continue past them, or the
  // rest of the key would show up in the log.
  const body = JSON.stringify({ variables: { v2Context: { apiKey: 'a "secret"', id: 'acct_1' } } })
  const answer = '{"session_api_key": "secret","name":"Zoe","client_secret":"secret"}'
  const response = await exchange('body', '/graphql?name=Q', { method: 'POST', body }, new Response(answer))
  expect(await response.text()).toBe(answer)
  expect(lines()).toContain('{"variables":{"v2Context":{"apiKey":"██████","id":"acct_1"}}}')
  expect(lines()).toContain('{"session_api_key": "██████","name":"Zoe","client_secret":"██████"}')
  // The size is that of the body as received, not of the masked text, which has another length.
  expect(lines().at(-1)).toBe(`<-- END HTTP (5ms, ${answer.length}-byte body)`)
})

test('full bank account numbers are masked, and the other bank details are not', async () => {
  const answer =
    '{"account_number":"123456789","iban":{"iban":"IE29123456789","bic":"AIBK"},"clabe":{"clabe":"0123456789"}}'
  await exchange('body', '/graphql?name=ListFinancialAddressesV2Query', {}, new Response(answer))
  expect(lines()).toContain(
    '{"account_number":"██████","iban":{"iban":"██████","bic":"AIBK"},"clabe":{"clabe":"██████"}}',
  )
})

test.each([
  '/ajax/sessions/ios?x=1',
  '/ajax/testing-errors-please-ignore/ajax/sessions/ios',
  '/v1/cardora/cards/ic_1/push_provisioning_details',
])('a sign-in and a card for a wallet are logged without their bodies: %s', async (path) => {
  // Encoded as "password=secret", which is 8 + 1 + 6 = 15 characters. The size is still logged
  // although the body is not.
  const body = new URLSearchParams({ password: 'secret' })
  await exchange('body', path, { method: 'POST', body }, new Response('{"key":"secret"}'))
  expect(lines().join()).not.toContain('secret')
  expect(lines()).toContain('--> END POST (15-byte body)')
})

test('a private request that fails does not log its query string through the error', async () => {
  const fetch = createLoggingFetch(
    (url) => Promise.reject(new TypeError(`Cannot reach ${String(url)}`)),
    () => createDefaultHttpLoggerConfig(),
  )
  await expect(fetch(`${origin}/v1/x?t=secret`, { isPrivate: true })).rejects.toThrow('Cannot reach')
  // The address appears twice: once inside the error's own text, where the cleaned URL has
  // replaced the full one, and once added by the logger.
  expect(lines().at(-1)).toBe(`<-- HTTP FAILED: TypeError: Cannot reach ${origin}/v1/x ${origin}/v1/x (5ms)`)
})

test('the push token in a path is not logged', async () => {
  await exchange('basic', '/ajax/user_devices/secret', { isPrivate: true }, new Response('{}'))
  expect(lines().join()).toContain('/ajax/user_devices/')
  expect(lines().join()).not.toContain('secret')
})

test('an empty response and an unreadable one pass through the body log', async () => {
  const empty = await exchange('body', '/v1/x', {}, new Response(null, { status: 304 }))
  expect([empty.status, await empty.text()]).toEqual([304, ''])
  const used = new Response('{}')
  // A body can be read only once. After this the logger's own attempt fails, and it has to hand
  // back the very same response.
  await used.text()
  expect(await exchange('body', '/v1/x', {}, used)).toBe(used)
  expect(lines().at(-1)).toBe('<-- END HTTP (5ms, unreadable body)')
})

test('nothing is logged at level "none" or for analytics requests', async () => {
  await exchange('none', '/v1/x', {}, new Response())
  // The level is "body" here, so the silence comes from the ignored URLs and not from the level.
  await exchange('body', 'https://events.zorvak.com/0', {}, new Response())
  expect(log).not.toHaveBeenCalled()
})

test('a failed request is logged and rejects with the same error', async () => {
  const failure = new TypeError('Network request failed')
  const fetch = createLoggingFetch(
    () => Promise.reject(failure),
    () => createDefaultHttpLoggerConfig(),
  )
  // `toBe` demands the same error object, so wrapping or copying it in the logger would fail the
  // test.
  await expect(fetch(`${origin}/v1/x`)).rejects.toBe(failure)
  expect(lines().at(-1)).toBe(`<-- HTTP FAILED: TypeError: Network request failed ${origin}/v1/x (5ms)`)
})
