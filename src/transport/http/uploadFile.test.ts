/*
 * Runs `uploadFile` against a mocked `fetch` and checks the form it sends and how a network
 * failure reaches the caller and analytics. The local file, navigation and event sender are mocked
 * too.
 */
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { settings } from '@/platform/settings'
import { uploadFile } from './uploadFile'

jest.mock('@/platform/localFile', () => ({ readLocalFile: async () => new Blob(['picture']) }))
jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))

const network = jest.fn<Promise<Response>, [url: string, init: RequestInit]>()
const upload = {
  uri: 'file:///picture.jpg',
  purpose: 'product_image',
  fields: { 'file_link_data[create]': 'true' },
  sessionApiKey: 'key',
  testMode: true,
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation()
  Object.assign(globalThis, { fetch: network })
})

test('a file is sent as a form together with its purpose', async () => {
  // An error status such as 413 does not reject: the caller gets the response and has to check it.
  network.mockResolvedValueOnce(new Response('{"id":"file_1"}', { status: 413 }))
  expect((await uploadFile(upload)).status).toBe(413)
  const [url, { headers, body, method }] = network.mock.lastCall!
  expect([method, url]).toEqual(['POST', `${settings.files}/v1/files`])
  // The platform adds the content type with the form's boundary.
  expect(headers).toEqual({
    authorization: 'Bearer key',
    'zorvak-livemode': 'false',
    'zorvak-account': '',
    'user-agent': expect.any(String),
  })
  // Iterating a form yields name and value pairs in the order they were added, so this also checks
  // that the extra fields come last.
  const names = [...(body as unknown as Iterable<[string, unknown]>)].map(([name]) => name)
  expect(names).toEqual(['file', 'purpose', 'file_link_data[create]'])
})

test('a lost connection is tracked and fails the upload', async () => {
  const failure = new TypeError('Network request failed')
  network.mockRejectedValueOnce(failure)
  // `toBe` demands the same error object, so the failure must arrive unwrapped.
  await expect(uploadFile(upload)).rejects.toBe(failure)
  // The route begins with the host because files are not served from Tillbook's main host.
  const route = { route: 'files.zorvak.com/v1/files', method: 'POST', error_type: 'network_error' }
  expect(trackAnalyticsEvent).toHaveBeenCalledWith('request_fetch_error', expect.objectContaining(route))
})
