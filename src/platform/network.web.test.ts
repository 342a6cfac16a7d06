/*
 * Puts a mock in place of the global `fetch`, so a test can inspect the `Headers` object passed to
 * it and choose the response that comes back. The last test makes no request and only rebuilds
 * empty responses.
 */
import { networkFetch, withBody } from './network.web'
import { settings } from './settings'

const network = jest.fn<Promise<Response>, [url: string, init: { headers: Headers }]>()

beforeEach(() => {
  Object.assign(globalThis, { fetch: network })
})

test('headers that a page may not use are exchanged with the backend under other names', async () => {
  network.mockResolvedValueOnce(new Response('{}', { headers: { 'x-browser-set-cookie': 'a=1' } }))
  const headers = { Cookie: 'session=1', 'user-agent': 'Tillbook', accept: '*/*' }
  const response = await networkFetch(`${settings.tillbook}/v1/balance`, { headers })
  // `Headers` lower-cases its names, so `Cookie` is matched whatever its case.
  expect(Object.fromEntries(network.mock.lastCall![1].headers)).toEqual({
    accept: '*/*',
    'x-browser-cookie': 'session=1',
    'x-browser-user-agent': 'Tillbook',
  })
  expect(response.headers.get('set-cookie')).toBe('a=1')
  expect(withBody(response, '{"b":2}').headers.get('set-cookie')).toBe('a=1')
})

test('no other server gets them under any name', async () => {
  network.mockResolvedValueOnce(new Response())
  await networkFetch('https://example.com', { headers: { cookie: 'session=1', 'user-agent': 'Tillbook' } })
  expect([...network.mock.lastCall![1].headers]).toEqual([])
})

// With 204 or 304, `new Response('', { status })` would throw; 200 covers a status that may have a
// body.
test.each([200, 204, 304])('an empty response with status %i can be rebuilt', async (status) => {
  expect(await withBody(new Response(null, { status }), '').text()).toBe('')
})
