/*
 * Checks how errors are recognized by their message, code and shape: expected network failures,
 * cancelled requests, mistakes the user can fix and aborts for reauthentication. Near misses are
 * included, because a pattern that is too broad would mislabel ordinary errors.
 */
import {
  classifyExpectedTransportFailure,
  isCancelledRequest,
  isReauthAbortError,
  isUserCausedError,
  REAUTH_ABORT_MARKER,
} from './transportFailures'

// The first and fourth rows also contain `fetch failed`, so they pass only while the specific
// patterns come before the general one.
test.each([
  ['fetch failed: java.net.UnknownHostException: Unable to resolve host "x"', 'host_unreachable'],
  [new TypeError('Network request failed'), 'connection_failed'],
  [Object.assign(new Error('connect'), { code: 'ENETUNREACH' }), 'offline'],
  [new Error('fetch failed', { cause: new Error('connect ECONNREFUSED') }), 'connection_refused'],
  ['The reader is offline', undefined],
  ['No such customer', undefined],
  [undefined, undefined],
])('the failure %s is %s', (failure, label) => {
  expect(classifyExpectedTransportFailure(failure)).toBe(label)
})

test('a dropped connection does not count as cancelled by the app', () => {
  expect(isCancelledRequest(new Error('Software caused connection abort'))).toBe(false)
  // Only a cancelled operation or request counts, not a cancelled payment.
  expect(isCancelledRequest(new Error('The payment was canceled'))).toBe(false)
})

// A message for the user counts only with a 4xx status, and a 400 without one does not count.
test.each([
  [{ error: { error_type: 'card_error' } }, true],
  [{ error: { status: 400, user_message: 'The e-mail is not valid.' } }, true],
  [{ error: { status: 500, user_message: 'Try again later.' } }, false],
  [{ error: { status: 400 } }, false],
  [undefined, false],
])('an error with %j is caused by the user: %s', (extensions, expected) => {
  expect(isUserCausedError(extensions)).toBe(expected)
})

test('the reauth abort marker is found inside a wrapping error', () => {
  const marked = { [REAUTH_ABORT_MARKER]: true }
  expect([marked, { networkError: marked }, { networkError: null }, null].map(isReauthAbortError)).toEqual([
    true,
    true,
    false,
    false,
  ])
})
