/*
 * Checks which failed requests become analytics events and what those events contain. The first
 * tests call the metadata builder directly, where a null result means that nothing is tracked. The
 * later ones go through the tracking functions and inspect the calls to the mocked event sender.
 * Those calls are cleared before each test, but the tracker's memory of recent GraphQL failures
 * lasts for the whole file.
 */
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { AppLogger } from '@/observability/AppLogger'
import { buildRequestFetchErrorMetadata, type RequestFetchError } from './buildRequestFetchErrorMetadata'
import { trackJsonParseFailure, trackRequestFetchThrownError } from './trackRequestFetchError'

// Must return a promise, because the tracker calls `catch` on the result.
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))
const track = jest.mocked(trackAnalyticsEvent)
// Forgets the recorded calls but keeps the implementation, so the mock still returns a promise.
beforeEach(() => track.mockClear())

const build = (failure: Partial<RequestFetchError>) =>
  buildRequestFetchErrorMetadata({ transport: 'rest', input: '/v1/x', ...failure })

// The last row shows that a known error code decides the failure source even when the caller gives
// `network_error` as the type.
test.each<[Partial<RequestFetchError>, object]>([
  [{ errorCode: 'rate_limited' }, { error_type: 'rate_limited', failure_source: 'backend_response' }],
  [{ errorCode: 'session_expired' }, { error_type: 'unauthorized', error_code: 'session_expired' }],
  [{ httpStatus: 429 }, { error_type: 'rate_limited' }],
  [{ httpStatus: 500 }, { error_type: 'server_error', failure_source: 'backend_server' }],
  [{ httpStatus: 404 }, { error_type: 'unknown', failure_source: 'unknown' }],
  [{ errorMessage: 'Card of Zoe: request failed' }, { error_message: 'Request failed' }],
  [{ errorCode: 'livemode_mismatch', errorType: 'network_error' }, { failure_source: 'auth_context' }],
])('a failure with %j is tracked as %j', (failure, metadata) => {
  expect(build(failure)).toMatchObject(metadata)
})

test.each<Partial<RequestFetchError>>([
  { errorMessage: 'The Internet connection appears to be offline.' },
  { errorMessage: 'Unable to resolve host "tillbook.zorvak.com"' },
  { input: '/ajax/tillbook/account', httpStatus: 500 },
])('a failure with %j is not tracked', (failure) => {
  expect(build(failure)).toBeNull()
})

test('the event omits empty fields and keeps a fixed order', () => {
  // Besides the empty name and the zero count, the code `some_code` and the message `Zoe` must be
  // left out too.
  const metadata = buildRequestFetchErrorMetadata({
    transport: 'graphql',
    input: '/graphql/multiregion',
    operationName: '',
    errorCode: 'some_code',
    errorType: 'network_error',
    errorMessage: 'Zoe',
    errorCount: 0,
  })
  // Compares the list of keys because `toEqual` on the object itself would ignore their order.
  expect(Object.keys(metadata!)).toEqual(['transport', 'route', 'error_type', 'failure_source'])
})

test('a response that fails validation is tracked with its issue codes', () => {
  // Unsorted and with a duplicate on purpose: the message must name each code once, in
  // alphabetical order.
  const issues = [{ code: 'too_small' }, { code: 'invalid_type' }, { code: 'too_small' }]
  trackJsonParseFailure('/ajax/sessions/ios', { issues })
  expect(track.mock.lastCall?.[1]).toMatchObject({
    error_type: 'validation_error',
    error_message: 'Response validation failed: invalid_type, too_small',
    failure_source: 'response_contract',
  })
})

test('a lost connection is tracked once per operation in ten seconds, and an aborted request never', () => {
  const now = jest.spyOn(Date, 'now')
  const failAt = (time: number, error: unknown, operationName = 'Q') => {
    now.mockReturnValue(time)
    trackRequestFetchThrownError({
      transport: 'graphql',
      input: '/graphql/multiregion',
      operationName,
      error,
    })
  }
  const lost = new TypeError('Network request failed')
  failAt(0, lost)
  failAt(3000, lost)
  failAt(9999, lost)
  // The failures at 3000 and 9999 fall within ten seconds of the one at 0, so only that one is
  // tracked.
  expect(track).toHaveBeenCalledTimes(1)
  failAt(10_000, lost)
  failAt(10_000, lost, 'Other')
  // At 10,000 the window has just ended, which gives the second event. The operation `Other` has a
  // window of its own and gives the third.
  expect(track).toHaveBeenCalledTimes(3)
  // By 50,000 every window has passed, so only the check for cancelled requests can keep the count
  // at three.
  failAt(50_000, Object.assign(new Error('x'), { name: 'AbortError' }))
  failAt(50_000, new Error('fetch failed: The operation was aborted.'))
  expect(track).toHaveBeenCalledTimes(3)
  now.mockRestore()
})

test('a failure to track only logs a warning', async () => {
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  const failure = new Error('full')
  track.mockRejectedValueOnce(failure)
  // REST failures are not deduplicated, so this one is certain to reach the rejecting mock.
  trackRequestFetchThrownError({ transport: 'rest', input: '/v1/x', error: new Error('x') })
  // Gives the `catch` handler of the rejected promise a turn to run before the check.
  await Promise.resolve()
  expect(warn).toHaveBeenCalledWith('[Analytics] Failed to track request_fetch_error', failure)
})
