/*
 * Drives a ChallengeVisit without any web view: messages, errors and app state go in through its
 * methods, and the mocked needs show what comes out. Fake timers make the retry delays and the
 * reveal timeout exact to the millisecond. The logger is replaced at three levels, so the tests
 * can also check that tokens and secrets stay out of the log.
 */
import { AppLogger } from '@/observability/AppLogger'
import { ChallengeVisit } from './ChallengeVisit'

jest.useFakeTimers()
const log = jest.spyOn(AppLogger, 'debug').mockImplementation()
const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
const error = jest.spyOn(AppLogger, 'error').mockImplementation()

function open() {
  const needs = {
    context: { action: 'pay', acf_tok: 'token-1' },
    onComplete: jest.fn(),
    onCancel: jest.fn(),
    onDocumentInvalidated: jest.fn(),
    trackAcf: jest.fn(),
    // A fixed time and bucket keep the tracked fields predictable.
    elapsedMs: () => 5,
    timeBucket: () => 'soon',
    post: jest.fn(),
    showError: jest.fn(),
    onCover: jest.fn(),
    loadAfresh: jest.fn(),
  }
  const visit = new ChallengeVisit(needs)
  // Passing true means that the cookies are there, so the page is covered and the reveal timer is
  // running when a test starts.
  visit.begin(true)
  return {
    ...needs,
    visit,
    say: (name: string, message = '') => visit.receiveMessage({ name, message }),
    tracked: () => needs.trackAcf.mock.calls.map(([name]) => String(name).replace('acf.mobile.', '')),
  }
}

/**
 * Serialises every argument of each call, so a secret nested in a logged object would be found
 * too.
 */
const logged = () => [log, warn, error].flatMap(({ mock }) => mock.calls).map((call) => JSON.stringify(call))

beforeEach(() => jest.clearAllMocks())

test('a page that is ready gets the whole context; the log does not', () => {
  const { say, post, onCover, tracked } = open()
  say('acf_ready')
  say('acf_ready')
  // Each ready message is answered with the context, but the ready event is tracked once per
  // visit.
  expect(post.mock.calls).toEqual(Array(2).fill(['acf_context', { action: 'pay', acf_tok: 'token-1' }]))
  expect(onCover).toHaveBeenLastCalledWith(false)
  expect(tracked()).toEqual(['ready'])
  expect(logged().join()).not.toContain('token-1')
})

test('the secret reaches the host and no log, in whatever shape it comes', () => {
  const { say, onComplete, tracked } = open()
  // In turn: not JSON, not JSON, a secret outside `digest`, and a secret that is not a string.
  // None of them ends the visit, so the valid message after the loop still completes it.
  for (const wrong of ['', 'planted', '{"secret":"planted"}', '{"digest":{"secret":{"is":"planted"}}}']) {
    say('acf_complete', wrong)
  }
  expect(onComplete).not.toHaveBeenCalled()
  say('acf_complete', '{"digest":{"secret":"planted"},"metadata":{"factor":"sms"}}')
  expect(onComplete).toHaveBeenCalledWith({ secret: 'planted', metadata: { factor: 'sms' } })
  expect(tracked()).toEqual([...Array(4).fill('bridge_error'), 'completed'])
  expect(logged().join()).not.toContain('planted')
})

test('an unreachable page is retried three times with backoff', () => {
  const { visit, loadAfresh, trackAcf } = open()
  const fail = () => visit.receiveError({ code: -6, description: 'https://secret.example' })
  for (const delay of [1000, 2000, 4000]) {
    // The second failure arrives while a retry is already scheduled. It shares that retry, so it
    // neither uses up an attempt nor lengthens the delay.
    expect([fail(), fail()]).toEqual([true, true])
    loadAfresh.mockClear()
    jest.advanceTimersByTime(delay - 1)
    expect(loadAfresh).not.toHaveBeenCalled()
    jest.advanceTimersByTime(1)
    expect(loadAfresh).toHaveBeenCalledTimes(1)
  }
  // Three retries are used up and none is pending, so this failure is final.
  expect(fail()).toBe(false)
  expect(trackAcf).toHaveBeenLastCalledWith('acf.mobile.error', {
    error_type: 'webview_error',
    code: -6,
    error_category: 'connectivity',
    will_retry: false,
  })
  // The description may contain an address, so only its length is logged, here 22 characters.
  expect(error).toHaveBeenLastCalledWith('[acf] WebView error (code=-6)', {
    code: -6,
    category: 'connectivity',
    description_length: 22,
  })
})

test.each([
  ['after the page was ready', -6, ['acf_ready']],
  ['when the server is at fault', -11, []],
])('there is no retry %s', (_name, code, events) => {
  const { visit, say } = open()
  events.forEach((name) => say(name))
  expect(visit.receiveError({ code })).toBe(false)
})

test('a page that never says it is ready is shown after ten seconds', () => {
  const { onCover } = open()
  jest.advanceTimersByTime(9999)
  expect(onCover).toHaveBeenLastCalledWith(true)
  jest.advanceTimersByTime(1)
  expect(onCover).toHaveBeenLastCalledWith(false)
})

// The last column is the number of calls expected for both onCancel and showError. Without
// `recoverable`, or with text that isn't JSON, the visit is cancelled.
test.each([
  ['{"reason":"old","recoverable":true}', 'old', 0],
  ['{"reason":"old"}', 'old', 1],
  ['?', 'unknown_invalid_spec', 1],
])('handles acf_invalid_spec with payload %s', (message, reason, cancelled) => {
  const { say, onCancel, showError, trackAcf } = open()
  say('acf_invalid_spec', message)
  expect(trackAcf).toHaveBeenCalledWith('acf.mobile.bridge_error', { event: 'acf_invalid_spec', reason })
  expect([onCancel.mock.calls.length, showError.mock.calls.length]).toEqual([cancelled, cancelled])
})

test('messages are ignored after the page’s process has terminated', () => {
  const { visit, say, onComplete, onDocumentInvalidated, tracked } = open()
  visit.receiveProcessGone()
  // The second report returns early, hence one callback and one tracked error.
  visit.receiveProcessGone()
  say('acf_complete', '{"digest":{"secret":"s"}}')
  expect(onDocumentInvalidated).toHaveBeenCalledTimes(1)
  expect([onComplete.mock.calls, tracked()]).toEqual([[], ['error']])
})

test('an e-mail link is held until the page is ready and the app is in the foreground', () => {
  const { visit, say, post, showError } = open()
  const links = () => post.mock.calls.filter(([name]) => name === 'acf_email_link')
  // Two conditions are unmet here, foreground and readiness. acf_ready meets one of them, and the
  // link still waits for the other.
  visit.setActive(false)
  visit.deliverEmailLink('https://link')
  say('acf_ready')
  expect(links()).toEqual([])
  visit.setActive(true)
  // Posting empties the held link, so becoming active again doesn't send it twice.
  visit.setActive(true)
  expect(links()).toEqual([['acf_email_link', { url: 'https://link' }]])
  say('acf_email_link_delivery_failed')
  expect(showError.mock.calls).toEqual([['emailLinkDeliveryFailed']])
  // Ends the visit: from here a delivery failure shows no toast and a late link is dropped.
  say('acf_cancelled')
  say('acf_email_link_delivery_failed')
  visit.deliverEmailLink('https://late')
  expect([links().length, showError.mock.calls.length]).toEqual([1, 1])
})
