/*
 * Drives a real SessionLoader with fake dependencies and decides by hand when, and in which order,
 * the account requests end. `setUp` collects the requests in the order they are made and writes
 * session events, sign-outs and toasts into one `events` list, so a test can compare their
 * sequence. Most of the cases concern overlapping loads, the retries, and which errors end a
 * session.
 */
import { createStore } from '@/storage/createStore'
import { ApolloError } from '@wisp/data/errors'
import { setDebugSettings } from '../access/debugSettings'
import { APIError } from '../records/APIError'
import { SessionLoader, type SessionLoaderNeeds } from './SessionLoader'

const user = {
  name: 'Ada',
  email_confirmed: true,
  permissions: 'member',
  token: 'usr_1',
  two_factor_enabled: true,
}
const answerOf = (token: string) =>
  ({ activated: true, created: 1, token, timezone: 'UTC', user }) as unknown as Awaited<
    ReturnType<SessionLoaderNeeds['fetchTillbookAccount']>
  >

/** Each account request stays pending until the test resolves it. */
function setUp(changes: Partial<SessionLoaderNeeds> = {}) {
  const requests: { merchant: unknown; answer: (token: string) => void; fail: (error: unknown) => void }[] =
    []
  const events: string[] = []
  const headers = createStore<{ merchantId?: string | null }>({})
  const needs: SessionLoaderNeeds = {
    fetchTillbookAccount: (merchant) =>
      new Promise((resolve, reject) => {
        requests.push({ merchant, answer: (token) => resolve(answerOf(token)), fail: reject })
      }),
    // Never settles, so the list of other accounts stays pending and adds no second refresh event
    // to `events`.
    fetchOtherAccounts: () => new Promise(() => undefined),
    isLoggedIn: true,
    isLoadingCredentials: false,
    sessionIdState: 'present',
    accountHeadersRef: {
      // A getter, because the loader must see the headers as they are at each read, including
      // those that it has set itself.
      get current() {
        return headers.getState()
      },
    },
    setAccountHeaders: headers.set,
    clearAccountHeaders: () => headers.set({}),
    onUnauthorized: () => events.push('unauthorized'),
    // A loaded session is noted by its account token, a failure by its error type.
    onSessionEvent: (event) =>
      events.push('session' in event ? event.session.account.token : event.error.error_type),
    forgetAccount: () => undefined,
    prepareAccount: () => Promise.resolve(),
    initAccountPreferences: () => undefined,
    readLastBusiness: () => Promise.resolve(null),
    storeLastBusiness: () => undefined,
    showError: () => events.push('toast'),
    trackError: () => undefined,
    ...changes,
  }
  const loader = new SessionLoader(needs)
  // A load first awaits the last business, so its request appears some microtasks after the call.
  // Waiting is limited to 20 turns, so that a request that never comes fails with a clear message
  // instead of a timeout.
  const request = async (index: number) => {
    for (let turn = 0; !requests[index] && turn < 20; turn++) await Promise.resolve()
    const found = requests[index]
    if (!found) throw new Error(`Request ${index} was never made`)
    return found
  }
  /** Completes a successful initial load. */
  const begin = async () => {
    const load = loader.loadAccount('initial_load')
    ;(await request(0)).answer('a')
    await load
    // Emptying both lists makes `request(0)` mean the first request after the initial load, and
    // keeps that load's event out of the expectations.
    events.length = requests.length = 0
  }
  return { loader, events, request, begin, token: () => loader.store.getState().sessionInfo?.account.token }
}

// The debug settings live outside the loader and outlast a test; the one about test-only accounts
// switches test mode on.
beforeEach(() => setDebugSettings({ testMode: false, failNextFetchAccount: false }))

test('a response older than the current session is dropped', async () => {
  const { loader, request, token } = setUp()
  // The loads get the ids 1 and 2. Once 2 has been applied, the answer to 1 is too old.
  const loads = [loader.loadAccount('foreground_refresh'), loader.loadAccount('manual_refresh')]
  ;(await request(1)).answer('newer')
  await loads[1]
  ;(await request(0)).answer('older')
  expect(await loads[0]).toBeUndefined()
  expect(token()).toBe('newer')
})

test('a switch abandons the previous load, and the app keeps loading until the switch has ended', async () => {
  const { loader, request, token } = setUp()
  const first = loader.loadAccount('initial_load')
  const { answer } = await request(0)
  const second = loader.loadAccount('account_switch', 'b')
  // The first request still gets its answer after the switch began. It must neither set a session
  // nor end the loading state, which now belongs to the switch.
  answer('a')
  await first
  expect([token(), loader.store.getState().isLoadingAccount]).toEqual([undefined, true])
  ;(await request(1)).answer('b')
  await second
  expect([token(), loader.store.getState().isLoadingAccount]).toEqual(['b', false])
})

test('publishes a loaded session together with the end of its loading, and nothing without a change', async () => {
  const { loader, begin } = setUp()
  const publish = jest.spyOn(loader.store, 'set')
  // Sets only values that the fresh store already has, so it must not publish. The same goes for
  // the start of the load, as `isLoadingAccount` is true from the outset.
  loader.forgetSession()
  await begin()
  expect(publish.mock.calls).toEqual([
    [expect.objectContaining({ isLoadingAccount: false, sessionInfo: expect.anything() as unknown })],
  ])
})

test('after a sign-out no load brings the session back, however many were under way', async () => {
  const { loader, request, token } = setUp()
  const loads = [loader.loadAccount('manual_refresh'), loader.loadAccount('manual_refresh')]
  // Abandoning doesn't stop the loads: both still make their requests, and only the answers are
  // ignored.
  loader.cancelInflight()
  ;(await request(0)).answer('a')
  ;(await request(1)).answer('a')
  expect(await Promise.all(loads)).toEqual([undefined, undefined])
  expect(token()).toBeUndefined()
})

test('a live request for a test-only account turns test mode on and retries once', async () => {
  const { loader, events, request } = setUp()
  const refusal = new Error('Livemode request made from a test merchant')
  const load = loader.loadAccount('manual_refresh')
  ;(await request(0)).fail(refusal)
  ;(await request(1)).fail(refusal)
  await load
  // The first refusal leaves no event, because it leads to the retry. The second finds that retry
  // used up and is reported like any other error.
  expect(events).toEqual(['unknown', 'toast'])
})

test('an initial load interrupted by a cache reset is retried once, then reported', async () => {
  const { loader, events, request } = setUp()
  const reset = new Error('Store reset while query was in flight')
  const load = loader.loadAccount('initial_load')
  ;(await request(0)).fail(reset)
  ;(await request(1)).fail(reset)
  await load
  // Outside an initial load this error would be ignored without an event.
  expect(events[0]).toBe('unknown')
})

// The first expected entry is the error type of the event, the second what follows it. A 401 ends
// even a loaded session, a 403 only if there is none to fall back on, and a 503 just shows a
// toast.
test.each([
  ['manual_refresh', 401, ['unauthorized', 'unauthorized']],
  ['manual_refresh', 403, ['unauthorized', 'toast']],
  ['initial_load', 403, ['unauthorized', 'unauthorized']],
  ['manual_refresh', 503, ['server_error', 'toast']],
] as const)('a %s refused with %s ends the session only when it must', async (phase, status, expected) => {
  const { loader, events, request, begin } = setUp()
  // For the other phases a session is loaded first, so that there is one to keep.
  if (phase !== 'initial_load') await begin()
  const load = loader.loadAccount(phase)
  ;(await request(0)).fail(new APIError(status, 'some_code', 'No'))
  await load
  expect(events).toEqual(expected)
})

test.each([
  ['initial_load', false, ['unauthorized', 'unauthorized']],
  // A retry after a failed initial load.
  ['manual_refresh', false, ['unauthorized', 'unauthorized']],
  ['foreground_refresh', true, ['unauthorized', 'toast']],
] as const)(
  'a %s that requires reauthentication signs out only if no session has loaded yet',
  async (phase, hasSession, expected) => {
    const { loader, events, request, begin } = setUp()
    if (hasSession) await begin()
    const load = loader.loadAccount(phase)
    const error = { message_code: 'reauthentication_required' }
    ;(await request(0)).fail(new ApolloError({ graphQLErrors: [{ message: 'No', extensions: { error } }] }))
    await load
    expect(events).toEqual(expected)
  },
)
