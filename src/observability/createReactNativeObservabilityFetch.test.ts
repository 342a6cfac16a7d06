/*
 * Checks the fetch wrapper against a mocked network that answers the first call and rejects the
 * second, so the order of the two requests matters.
 */
import { networkFetch } from '@/platform/network'
import { createReactNativeObservabilityFetch } from './createReactNativeObservabilityFetch'

jest.mock('@/platform/network')

test('a request always carries the app’s Origin and User-Agent, and a failure does not throw', async () => {
  const request = createReactNativeObservabilityFetch(() => 'Tillbook/1')
  const answer = new Response('{}')
  jest.mocked(networkFetch).mockResolvedValueOnce(answer).mockRejectedValueOnce(new TypeError('offline'))
  const options = { method: 'POST', headers: { 'User-Agent': 'other', Accept: 'text/plain' } }
  expect(await request('https://o.example', options)).toBe(answer)
  const [, sent] = jest.mocked(networkFetch).mock.calls[0] ?? []
  expect(sent?.method).toBe('POST')
  // `Headers` lowercases names, and setting one replaces the caller's value: "other" becomes
  // "Tillbook/1", while Accept passes through.
  expect(Object.fromEntries(new Headers(sent?.headers))).toEqual({
    accept: 'text/plain',
    origin: 'zorvak-tillbook-android',
    'user-agent': 'Tillbook/1',
  })
  // Uses up the queued rejection, and also covers a call without options.
  expect(await request('https://o.example')).toBeUndefined()
})
