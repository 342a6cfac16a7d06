// The link processor together with the real phase machine, and a session that switches as the real one does.
import { act, render } from '@testing-library/react-native'
import { useContext, useEffect } from 'react'
import { TestPhone } from '@/design-system/testing'
import showToast from '@/design-system/toast/showToast'
import { clearPersistedIntent, getPersistedIntent } from '@/navigation/deepLinks/deepLinkIntentStore'
import { closeFlows, navigateFromDeepLink } from '@/navigation/deepLinks/navigateFromDeepLink'
import { linkRoutes } from '@/navigation/deepLinks/parseDeepLink'
import { redirectSystemPath } from '@/navigation/deepLinks/redirectSystemPath'
import { useDeepLinkProcessor } from '@/navigation/deepLinks/useDeepLinkProcessor'
import { ReauthContext } from '@/security/reauth/ReauthContext'
import { registerAcfEmailLinkHandler } from '@/security/stepUp/acfEmailLinks'
import { FeatureFlagV2Context } from '@/session/access/useFeatureFlagV2'
import type { AppAction, AppDispatch } from '@/session/phase/AppAction'
import type { AppPhaseKind } from '@/session/phase/AppPhase'
import { useAppState } from '@/session/phase/AppStateContext'
import {
  AuthActionsContext,
  SessionDataContext,
  SessionLoadingContext,
} from '@/session/records/sessionContexts'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createStore } from '@/storage/createStore'
import { createTestData, loseConnection, refuse } from '@wisp/data/testing'
import { AppStateProvider } from './AppStateProvider'

/**
 * Only `acct_sandbox` is limited to test mode, which one of the mode cases below depends on.
 */
const sessionOf = (token: string) =>
  ({
    account: { token, test_mode_only: token === 'acct_sandbox' },
    user: { roles: [] },
  }) as unknown as SessionInfo

/**
 * Holds what the mocks and Shell read. It is a store so that a change during a test renders Shell
 * again. The `mock` prefix is required: Jest hoists `jest.mock` calls and lets their factories
 * refer only to outside variables named that way.
 */
const mockWorld = createStore({
  startsIn: 'signed_in' as AppPhaseKind,
  session: sessionOf('acct_A'),
  testMode: false,
  flags: { enabledFlags: [] as string[], enabledGates: [], hasLoaded: true, hasError: false },
  isGuarded: false,
  reauthenticating: false,
})
type World = ReturnType<typeof mockWorld.getState>

// Automatic mocks record calls and return undefined, so closeFlows finishes at once unless a test
// gives it another implementation.
jest.mock('@/navigation/deepLinks/navigateFromDeepLink')
jest.mock('@/design-system/toast/showToast')
jest.mock('@/navigation/useLeaveGuard', () => ({
  isLeaveGuardHolding: () => mockWorld.getState().isGuarded,
  useIsLeaveGuardHolding: () => mockWorld.useSelector(({ isGuarded }) => isGuarded),
}))
/** The screens open above the tabs, and who hears of a change. */
const mockNavigation = { routes: [{ name: '(root)' }], hear: () => {} }
// Nests the screens as deep as the signed-in stack. addListener keeps just the latest listener,
// which a test calls through `hear`.
jest.mock('@/navigation/getNavigationContainer', () => ({
  getNavigationContainer: () => ({
    getRootState: () => ({
      routes: [{ name: '(signedIn)', state: { routes: [{ name: '(merchant_root)', state: mockStack() }] } }],
    }),
    addListener: (_event: 'state', hear: () => void) => void Object.assign(mockNavigation, { hear }),
  }),
}))
/**
 * A function, so that each read sees the routes a test has set by then.
 */
const mockStack = () => ({ key: 'merchant', routes: mockNavigation.routes })
// Lets a test begin in any phase. The provider reads this once, on its first render, so the world
// must be set before that.
jest.mock('./createInitialPhase', () => ({
  createInitialPhase: () => ({
    kind: mockWorld.getState().startsIn,
    session: mockWorld.getState().session,
  }),
}))

const confirm = 'POST /ajax/confirm_email'
const payment = (id: string) => ({
  pathname: linkRoutes.payments,
  params: { deepLinkDetail: `payment/${id}` },
})
/**
 * Flattens the arguments of the calls, so the list shows the routes in the order they were opened.
 */
const opened = () => jest.mocked(navigateFromDeepLink).mock.calls.flat()
const toasts = () => jest.mocked(showToast).mock.calls.map(([, text]) => text)
/**
 * Under fake timers this resolves only when a test advances the clock, which settle does.
 */
const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))
const change = (changes: Partial<World>) => mockWorld.set({ ...mockWorld.getState(), ...changes })

/** In small steps, so that React renders in between. */
async function settle(action?: () => unknown) {
  // The action's promise is not awaited, since it may depend on timers that only the loop below
  // moves.
  act(() => void action?.())
  // Adds up to 20 × 10 = 200 ms. Work that takes 300 ms is therefore still under way after one
  // call and done after a second, which several tests use.
  for (let step = 0; step < 20; step += 1) await act(() => jest.advanceTimersByTimeAsync(10))
}
/**
 * Several paths given together arrive in the same tick, before React renders.
 */
const receive = (...paths: string[]) => settle(() => paths.forEach((path) => redirectSystemPath({ path })))

/**
 * A component of its own, so that Shell can remount the hook by changing its key.
 */
function Processor() {
  useDeepLinkProcessor()
  return null
}

/**
 * Sets the world before rendering, because the first phase is read from it, and returns the
 * recorded steps, the requests and a way to dispatch.
 */
function start(world: Partial<World> = {}, confirmAnswer: unknown = {}) {
  change(world)
  const data = createTestData({ [confirm]: confirmAnswer })
  const steps: string[] = []
  // The dispatch does nothing until Shell's effect puts the provider's in its place, so callers
  // must use `app.dispatch` rather than a copy taken early.
  const app = { steps, requests: data.requests, dispatch: (() => undefined) as AppDispatch }

  // Plays the part of the animation, which ends the `transitioning` phase 20 ms after the switch
  // succeeds.
  const finishTransition = () =>
    setTimeout(() => app.dispatch({ type: 'TRANSITION_ANIMATION_PHASE', phase: 'done' }), 20)
  // Two tokens are special: `acct_foreign` is refused, and `acct_alias` succeeds but lands in
  // `acct_B`. Any other token gives a session of that name.
  async function switchAccount(token: string) {
    steps.push(token)
    app.dispatch({ type: 'SWITCH_ACCOUNT_START', targetAccount: null })
    await wait(20)
    if (token === 'acct_foreign') {
      // The phase returns to `signed_in` before the caller sees the rejection.
      app.dispatch({ type: 'SWITCH_ACCOUNT_FAILED', error: null })
      throw new Error('Refused')
    }
    const session = sessionOf(token === 'acct_alias' ? 'acct_B' : token)
    // Changes the processor's key, so the instance that asked for the switch is unmounted before
    // the phase has finished its transition.
    change({ session })
    app.dispatch({ type: 'SWITCH_ACCOUNT_COMPLETE', session })
    finishTransition()
    return session
  }
  async function setTestMode(testMode: boolean) {
    steps.push(`test mode ${testMode}`)
    // The mode changes before the phase does.
    change({ testMode })
    // For these 20 ms the processor is already remounted for the new mode while the phase is still
    // the old one.
    await wait(20)
    app.dispatch({ type: 'TEST_MODE_TOGGLE_START' })
    await wait(20)
    const { session } = mockWorld.getState()
    app.dispatch({ type: 'TEST_MODE_TOGGLE_COMPLETE', session })
    finishTransition()
    return session
  }
  const refreshAccount = async () => void steps.push('refresh')

  // Feeds the world into the contexts that the processor reads. The key joins account and mode,
  // for example `acct_A:false`, so either switch remounts the processor, and `signed_out` removes
  // it.
  function Shell() {
    const { session, testMode, flags, reauthenticating } = mockWorld.useSelector((all) => all)
    const { phase, dispatch } = useAppState()
    useEffect(() => void Object.assign(app, { dispatch }), [dispatch])
    return (
      <SessionDataContext value={{ sessionInfo: session }}>
        <AuthActionsContext value={{ ...useContext(AuthActionsContext), switchAccount, refreshAccount }}>
          <SessionLoadingContext value={{ ...useContext(SessionLoadingContext), testMode, setTestMode }}>
            <FeatureFlagV2Context value={flags}>
              <ReauthContext value={{ ...useContext(ReauthContext), reauthenticating }}>
                {phase.kind !== 'signed_out' && <Processor key={`${session.account.token}:${testMode}`} />}
              </ReauthContext>
            </FeatureFlagV2Context>
          </SessionLoadingContext>
        </AuthActionsContext>
      </SessionDataContext>
    )
  }
  render(
    <TestPhone>
      <data.Provider>
        <AppStateProvider>
          <Shell />
        </AppStateProvider>
      </data.Provider>
    </TestPhone>,
  )
  return app
}

/**
 * Silences the console but keeps the spies, so that a test can search everything logged for a
 * token.
 */
const logs = (['log', 'info', 'debug', 'warn'] as const).map((level) =>
  jest.spyOn(console, level).mockImplementation(),
)
/**
 * Read before any test changes the world, so it is the loaded state that cases vary.
 */
const loaded = mockWorld.getState().flags
beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mockWorld.reset()
  mockNavigation.routes = [{ name: '(root)' }]
  // The pending link is kept outside the mock world, so the reset does not reach it and it could
  // leak into the next test.
  clearPersistedIntent()
})
afterEach(() => jest.useRealTimers())

test('a link switches the account, then the mode, and opens once, although each switch remounts the processor', async () => {
  const app = start()
  await receive('zorvak://acct_B/test/payments/pi_1')
  await settle()
  expect(app.steps).toEqual(['acct_B', 'test mode true'])
  // Home opens once for each of the two switches, and the target only after both.
  expect(opened()).toEqual([linkRoutes.home, linkRoutes.home, payment('pi_1')])
  expect(getPersistedIntent()).toBeNull()
})

// The same link turns test mode off in `acct_A` but not in `acct_sandbox`, which has no other
// mode. A bare path asks for no mode and leaves it alone.
test.each([
  ['zorvak://payments/pi_1', 'acct_A', ['test mode false']],
  ['zorvak://payments/pi_1', 'acct_sandbox', []],
  ['/payments/pi_1', 'acct_A', []],
])('in test mode, %s in %s takes the steps %j', async (path, account, steps) => {
  const app = start({ testMode: true, session: sessionOf(account) })
  await receive(path)
  // Looks at the last route only, because a mode switch opens home first.
  expect([app.steps, opened().at(-1)]).toEqual([steps, payment('pi_1')])
})

// The refused switch opens nothing. The one to `acct_alias` goes through and opens home, but the
// session is then `acct_B`, so the target stays closed.
test.each([
  ['is refused', 'acct_foreign', []],
  ['arrives elsewhere', 'acct_alias', [linkRoutes.home]],
])('a switch that %s is tried once, says so and does not open the target', async (_name, account, routes) => {
  const app = start()
  await receive(`zorvak://${account}/payments/pi_1`)
  await settle()
  // The cleared intent matters as much as the single step: a link left behind would start the same
  // switch again.
  expect([app.steps, opened(), getPersistedIntent()]).toEqual([[account], routes, null])
  expect(toasts()).toEqual(['Unable to switch to the account that this link is for.'])
})

// Each row pairs a state that holds links with one that releases them. In the last, a failed load
// of the flags releases them as well, so links cannot wait for ever.
test.each<[string, Partial<World>, Partial<World>]>([
  ['a leave guard holds', { isGuarded: true }, { isGuarded: false }],
  ['a reauthentication shows', { reauthenticating: true }, { reauthenticating: false }],
  [
    'flags load, even in vain',
    { flags: { ...loaded, hasLoaded: false } },
    { flags: { ...loaded, hasLoaded: false, hasError: true } },
  ],
])('links wait while %s, and then the newest opens', async (_name, waiting, released) => {
  const app = start(waiting)
  await receive('/acct_B/payments/pi_1')
  await receive('/payments/pi_2')
  expect([app.steps, opened()]).toEqual([[], []])
  await settle(() => change(released))
  // The first link would have switched to `acct_B` and opened home. That no home route appears
  // shows that the newer link replaced it before any switch.
  expect(opened()).toEqual([payment('pi_2')])
})

test('a link that waited for a payment leaves its result open; one that arrives later does not wait', async () => {
  const tabs = { name: '(root)' }
  const open = (...flows: string[]) => {
    // Called without names, this leaves only the tabs, as when the last flow closes.
    mockNavigation.routes = [tabs, ...flows.map((name) => ({ name }))]
    mockNavigation.hear()
  }
  start({ isGuarded: true })
  open('createPayment')
  await receive('/payments/pi_1')
  await settle(() => change({ isGuarded: false }))
  // The guard is gone, but the flow it belonged to is still open, so the link goes on waiting
  // until that closes.
  expect(opened()).toEqual([])
  await settle(() => open())
  expect(opened()).toEqual([payment('pi_1')])

  // Here the flow is open before the link arrives and no guard holds, so the link opens at once.
  open('createPayment')
  await receive('/payments/pi_2')
  expect(opened()).toEqual([payment('pi_1'), payment('pi_2')])
})

test('a link opens once the flows have closed, unless a newer one has arrived meanwhile', async () => {
  start()
  // Closing takes 300 ms and receive covers 200, so the second link arrives while the first is
  // still waiting for the flows to close.
  jest.mocked(closeFlows).mockImplementationOnce(() => wait(300))
  await receive('/payments/pi_1')
  expect(opened()).toEqual([])
  await receive('/payments/pi_2')
  await settle()
  expect(opened()).toEqual([payment('pi_2')])
})

const signOut: AppAction = { type: 'SIGN_OUT_COMPLETE' }
const expire = { type: 'SESSION_LOAD_FAILED', error: { error_type: 'unauthorized' } } as AppAction
// Signing out drops the link where a session was in use and keeps it in `stored_session_prompt`
// and `signed_out`. The third row dispatches both actions in one tick: the provider must already
// count the first as `signed_out`, or the second would drop the link as in the row above it. A
// failed switch drops it too, while a finished one does not.
test.each<[AppPhaseKind, AppAction[], boolean]>([
  ['signed_in', [signOut], false],
  ['loading_session', [signOut], false],
  ['loading_session', [expire, signOut], true],
  ['biometric_failed', [signOut], false],
  ['stored_session_prompt', [signOut], true],
  ['signed_out', [signOut], true],
  ['transitioning', [{ type: 'SWITCH_ACCOUNT_FAILED', error: null }], false],
  ['transitioning', [{ type: 'TRANSITION_ANIMATION_PHASE', phase: 'done' }], true],
])('in %s, a waiting link survives %j: %s', async (startsIn, actions, survives) => {
  // The guard keeps the link pending; otherwise it could open and be gone before the actions run.
  const app = start({ startsIn, isGuarded: true })
  await receive('/payments/pi_1')
  await settle(() => actions.forEach((action) => app.dispatch(action)))
  expect(getPersistedIntent() !== null).toBe(survives)
})

describe("a challenge's link", () => {
  const link = 'zorvak://auth_challenge/email_link/mobile?t=1'

  // The app is in test mode and the link names no mode, yet no switch may happen, since that would
  // remount the processor in the middle of a challenge.
  test.each([
    ['reaches the open challenge, while other links wait', [], [[link]], 0],
    ['is refused when a flag has turned challenges off', ['ivro_disable_mobile_reauth_acf_webview'], [], 1],
  ])('%s', async (_name, enabledFlags, forwarded, toastCount) => {
    const handle = jest.fn()
    const close = registerAcfEmailLinkHandler(handle)
    const app = start({ testMode: true, flags: { ...loaded, enabledFlags } })
    await receive('/payments/pi_1')
    // Turned on before the challenge's link arrives, to show that neither hold delays that one.
    await settle(() => change({ isGuarded: true, reauthenticating: true }))
    await receive(link)
    // Ends the registration, so that the next test starts with no open challenge.
    act(close)
    expect([handle.mock.calls, app.steps, opened(), toasts().length]).toEqual([forwarded, [], [], toastCount])
  })

  test('says so when no challenge is open', async () => {
    start()
    await receive(link)
    expect(toasts()).toEqual([expect.stringContaining('only be used while a verification is in progress')])
  })
})

describe('an e-mail confirmation', () => {
  // Longer than one settle, so the request is still in flight when receive returns.
  const slowly = () => wait(300).then(() => ({}))

  test('sends its token once, even if it has to wait half-way, then refreshes the account and opens activation', async () => {
    const app = start({}, slowly)
    await receive('/confirm_email?t=secret')
    // The guard goes up at about 200 ms and the answer comes at 300, so the hold falls between
    // sending the token and navigating.
    await settle(() => change({ isGuarded: true }))
    expect(opened()).toEqual([])
    await settle(() => change({ isGuarded: false }))
    // Matching against an array also checks its length, so a second request after the wait would
    // fail here.
    expect(app.requests).toMatchObject([{ input: { t: 'secret' } }])
    expect([app.steps.at(-1), opened()]).toEqual(['refresh', [linkRoutes.activation]])
    // The token is a credential and must not reach the logs at any level spied on.
    expect(JSON.stringify(logs.map(({ mock }) => mock.calls))).not.toContain('secret')
  })

  test('neither navigates over a newer link nor ends it', async () => {
    start({}, slowly)
    await receive('/confirm_email?t=abc')
    // Holds the new link back while the confirmation's answer arrives, so both are ready when the
    // reauthentication ends and only the newer may navigate.
    act(() => change({ reauthenticating: true }))
    await receive('/payments/pi_1')
    await settle(() => change({ reauthenticating: false }))
    expect(opened()).toEqual([payment('pi_1')])
  })

  // The second token contains an encoded space and is turned down before any request, hence the
  // count of 0. The other two fail only after one request, and none of them navigates.
  test.each([
    ['abc', refuse(400, { code: 'invalid_token' }), /has expired/, 1],
    ['ab%20c', {}, /appears to be invalid/, 0],
    ['abc', loseConnection, /network error/, 1],
  ])('with the token %s fails in place: %#', async (token, answer, text, requestCount) => {
    const app = start({}, answer)
    await receive(`/confirm_email?t=${token}`)
    expect([toasts(), opened(), app.requests.length]).toEqual([
      [expect.stringMatching(text)],
      [],
      requestCount,
    ])
  })
})
