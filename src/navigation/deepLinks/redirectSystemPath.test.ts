/*
 * Checks what `redirectSystemPath` does with each URL the system may deliver: the route it
 * returns, the analytics event it sends and the link it leaves pending in the store. Most URLs are
 * tried both at launch and while the app runs, since a running app must not be navigated by the
 * router. The last tests cover the app's own route form, the router's entry point and the privacy
 * of tokens.
 */
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { MERCHANT_HOME_PATH as home } from '../homeHref'
import { isLeaveGuardHolding } from '../useLeaveGuard'
import { clearPersistedIntent, getPersistedIntent } from './deepLinkIntentStore'
import { redirectSystemPath } from './redirectSystemPath'

// It has to return a promise, because the code under test attaches a `catch` to the result.
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))
jest.mock('../useLeaveGuard', () => ({ isLeaveGuardHolding: jest.fn() }))

const debug = jest.spyOn(console, 'debug').mockImplementation()
const events = () => jest.mocked(trackAnalyticsEvent).mock.calls.map(([, fields]) => fields)
// The pending link lives in module state and would otherwise leak into the next test. Clearing the
// mocks empties their calls but keeps their implementations.
beforeEach(() => {
  jest.clearAllMocks()
  clearPersistedIntent()
})

const challenge = 'auth_challenge/email_link/mobile?t=1'

describe.each([true, false])('at launch: %s', (initial) => {
  test.each([
    ['zorvak://payments/pi_1', home, 'recognized', 'link'],
    ['zorvak://home?source=today_widget', home, 'recognized', 'link'],
    ['zorvak://acct_A', home, 'recognized', 'link'],
    ['https://stranger.example/payments', home, 'unrecognized', 'link'],
    ['zorvak://widgets', '/', 'unrecognized', null],
    ['zorvak:///(signedIn)/settings', '/', 'unrecognized', null],
    [`https://tillbook.zorvak.com/${challenge}`, null, 'acf_email', 'acf_email'],
    [`zorvak://${challenge}`, null, 'acf_email', 'acf_email'],
    [`https://stranger.example/${challenge}&account=acct_A`, null, 'unrecognized', null],
    ['/', '/', undefined, null],
    ['zorvak://', '/', undefined, null],
    ['zorvak://#c2VjdXJpdHkga2V5', '/', undefined, null],
  ])('%s', (path, routeAtLaunch, classification, pending) => {
    // While the app runs, any route would close the open screens.
    expect(redirectSystemPath({ path, initial })).toBe(initial ? routeAtLaunch : null)
    // An ordinary start names no page and must not be counted as a link.
    expect(events()).toMatchObject(classification ? [{ classification, initial }] : [])
    const link = getPersistedIntent()
    expect(link && (link.kind ?? 'link')).toBe(pending)
  })
})

test("an address in the app's own form loses the reserved params, and does not interrupt a payment", () => {
  const path = `${home}?deepLinkModal=/refund&kept=1&screen=x`
  expect(redirectSystemPath({ path })).toBe(`${home}?kept=1`)
  // Holds for one call, so the same path that was let through above is now refused.
  jest.mocked(isLeaveGuardHolding).mockReturnValueOnce(true)
  expect(redirectSystemPath({ path })).toBeNull()
  // The app's own routes return before anything is reported or stored.
  expect([events(), getPersistedIntent()]).toEqual([[], null])
})

// Any app can name our activity and a path in an intent. Our own links, and those of the system, have a scheme.
test('the router refuses a bare path from the system, and passes on a link', () => {
  // Loads the entry module that the router itself uses, since the refusal of bare paths is tested
  // there.
  const router = jest.requireActual<{ redirectSystemPath: typeof redirectSystemPath }>(
    '../../../app/+native-intent',
  )
  // The last path has a scheme inside its query, which must not make it pass as a link.
  for (const path of [`${home}?title=Payment successful`, '/payments/pi_1', 'payments/pi_1?x=zorvak://']) {
    expect(router.redirectSystemPath({ path, initial: true })).toBe('/')
    expect(router.redirectSystemPath({ path, initial: false })).toBeNull()
  }
  expect(getPersistedIntent()).toBeNull()
  expect(router.redirectSystemPath({ path: 'zorvak://payments/pi_1', initial: true })).toBe(home)
  expect(getPersistedIntent()).not.toBeNull()
})

test("neither the event nor the log gets a link's token", () => {
  redirectSystemPath({ path: 'zorvak://confirm_email?t=secret' })
  expect(events()).toMatchObject([{ url: 'confirm_email', path: 'confirm_email' }])
  // Both the event and the log are searched as one text, so the token is found in whichever field
  // it might appear.
  expect(JSON.stringify([events(), debug.mock.calls])).not.toContain('secret')
})
