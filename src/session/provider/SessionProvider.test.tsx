/*
 * Tests the session provider through a small app with real account headers and a test data client
 * that answers by request name. `start` renders it, and `signIn` also signs in and loads the first
 * account. Tests then call the session's functions and read the results from one object that each
 * render updates. Many of them hold a response back to fix the moment at which a sign-out, a
 * switch or a new sign-in happens. Debug settings and stored values outlive a single render, so
 * they are reset between tests or used on purpose to imitate a restart.
 */
import { useApolloClient } from '@apollo/client/react'
import { act, render, screen, waitFor } from '@testing-library/react-native'
import { gql } from '@wisp/data'
import { createTestData, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import { V1Provider } from '@wisp/data/v1/V1Provider'
import type { ComponentType } from 'react'
import { clearPersistedIntent, dispatch as dispatchLink } from '@/navigation/deepLinks/deepLinkIntentStore'
import { parseDeepLink } from '@/navigation/deepLinks/parseDeepLink'
import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { networkFetch } from '@/platform/network'
import { secureStore } from '@/platform/secureStore'
import { clearWebCookies } from '@/platform/webCookies'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { AccountHeadersProvider, useAccountHeaders } from '@/transport/http/AccountHeadersProvider'
import { getDebugSettings } from '../access/debugSettings'
import { persistTestMode } from '../loader/testMode'
import type { AppPhase } from '../phase/AppPhase'
import { AppDispatchContext, type AppState, AppStateContext } from '../phase/AppStateContext'
import { useSession } from '../records/useSession'
import { onSessionChange } from './sessionResets'
import { SessionProvider } from './SessionProvider'

// In the app, React renders a store change within the same tick; the test renderer would wait for the next.
jest.mock('scheduler', () => {
  type MockScheduler = {
    unstable_ImmediatePriority: number
    unstable_scheduleCallback: (priority: number, callback: () => void, options?: object) => object
  }
  const scheduler = jest.requireActual<MockScheduler>('scheduler')
  // Only work of immediate priority moves to a microtask; the rest keeps its real timing. The
  // empty object takes the place of the task handle.
  const schedule: MockScheduler['unstable_scheduleCallback'] = (priority, callback, options) => {
    if (priority !== scheduler.unstable_ImmediatePriority)
      return scheduler.unstable_scheduleCallback(priority, callback, options)
    queueMicrotask(callback)
    return {}
  }
  return { ...scheduler, unstable_scheduleCallback: schedule }
})
jest.mock('@/platform/secureStore')
// By default a direct request never gets an answer, so a sign-out that waited for one would hang
// and fail its test.
jest.mock('@/platform/network', () => ({
  ...jest.requireActual<object>('@/platform/network'),
  networkFetch: jest.fn(() => new Promise(() => undefined)),
}))
jest.mock('@/platform/webCookies', () => ({ clearWebCookies: jest.fn(async () => undefined) }))
jest.mock('@/navigation/router', () => ({ router: { canDismiss: () => false } }))
jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: async () => true }) }))
jest.mock('@/analytics/attribution', () => ({ trackLoginAttribution: async () => undefined }))

const accountCall = 'GET /ajax/tillbook/account'
const otherAccountsCall = 'GET /ajax/tillbook/mobile/other_accounts'
const switchCall = 'POST /ajax/sessions/merchant'

const userQuery = gql`
  query UserQuery {
    ajaxCurrentUserRetrieve @rest(method: "GET", runtimePath: "/ajax/current_user_retrieve") {
      id
    }
  }
`

const homeQuery = gql`
  query HomeQuery($input: Json) {
    ajaxCurrentUserRetrieve(input: $input) @rest(method: "GET", runtimePath: "/ajax/current_user_retrieve") {
      id
    }
  }
`

const user = {
  name: 'Ada',
  email_confirmed: true,
  permissions: 'member',
  token: 'usr_1',
  two_factor_enabled: true,
}
const accountOf = (token: string) => ({ activated: true, created: 1, token, timezone: 'UTC', user })

/** A response that stays pending until the test releases it. */
function delayed(answer: unknown) {
  // The promise runs its callback at once, so `release` is already the real one when it is
  // returned. Requests made after the release are answered without a wait.
  let release = () => undefined as void
  const wait = new Promise<void>((resolve) => (release = resolve))
  return { answer: () => wait.then(() => answer), release }
}

/**
 * While this is on, React holds updates made within `act` until it ends. Tests that depend on the
 * order of real renders turn it off for that stretch, and back on afterwards.
 */
const setReactActEnvironment = (isOn: boolean) =>
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: isOn })

type Current = ReturnType<typeof useSession> & { merchantId: string | null | undefined }

/** Starts the app, with the credentials of its last run if there was one. */
function start(
  answers: TestAnswers = {},
  useScreen = () => {},
  Home: ComponentType = () => null,
  appState: AppState | null = null,
) {
  // The test's own answers come last and so replace the defaults for the same call.
  const data = createTestData({
    [accountCall]: accountOf('acct_1'),
    [otherAccountsCall]: { nodes: [], page_info: null },
    ...answers,
  })
  // Each render writes into this same object, so a test can destructure `now` once and still read
  // current values and call current functions.
  const now = {} as Current
  function Screen() {
    useScreen()
    Object.assign(now, useSession(), { merchantId: useAccountHeaders().accountHeaders.merchantId })
    // The key changes with the account and the mode, so `Home` is mounted anew after either
    // switch.
    return <Home key={`${now.sessionInfo?.account.token} ${now.testMode}`} />
  }
  render(
    <AccountHeadersProvider>
      <data.Provider>
        <AppStateContext value={appState}>
          <AppDispatchContext value={appState?.dispatch ?? (() => undefined)}>
            <SessionProvider autoStartInitialAccountLoad={false}>
              <Screen />
            </SessionProvider>
          </AppDispatchContext>
        </AppStateContext>
      </data.Provider>
    </AccountHeadersProvider>,
  )
  return { now, data }
}

/**
 * The provider does not load by itself here, so the first load is requested once the sign-in is
 * complete. The check makes a broken setup fail at this point and not later in the test.
 */
async function signIn(...options: Parameters<typeof start>) {
  const { now, data } = start(...options)
  await act(() => now.signIn('key', 'session'))
  await act(async () => now.loadInitialAccount())
  expect(now.sessionInfo?.account.token).toBe('acct_1')
  return { now, data }
}

/**
 * The mode is read from the debug settings and not from the last render, so a late write to them
 * shows up even if no screen has rendered it.
 */
const stateOf = ({ isLoggedIn, sessionInfo, merchantId }: Current) => ({
  isLoggedIn,
  sessionInfo,
  merchantId,
  testMode: getDebugSettings().testMode,
})
const nobody = { isLoggedIn: false, sessionInfo: null, merchantId: undefined, testMode: false }

// The mode and a pending link would otherwise carry over: a leftover link, for one, suppresses the
// navigation that the first test counts. `mockClear` drops recorded calls but keeps the mocked
// behaviour.
beforeEach(async () => {
  jest.mocked(routeToWithoutBackstack).mockClear()
  jest.mocked(networkFetch).mockClear()
  clearPersistedIntent()
  await persistTestMode(false)
})

test.each([
  ['goes home', false, 1],
  ['leaves the navigation to a pending link', true, 0],
])('a change of mode resolves with the new session and %s', async (_name, hasLink, resets) => {
  if (hasLink) dispatchLink({ type: 'DEEP_LINK_RECEIVED', link: parseDeepLink('zorvak://test/payments') })
  const dispatch = jest.fn()
  const phase = { kind: 'signed_in' } as AppPhase
  const { now } = await signIn({}, undefined, undefined, { phase, dispatch, prevPhaseRef: { current: null } })
  // The target has the token of the account that is already open: only the mode changes, yet it is
  // announced as an environment switch.
  const environmentTarget = { token: 'acct_1', nickname: 'Test Mode' }
  const session = await act(() => now.setTestMode(true, { environmentTarget }))
  expect(session).toEqual(now.sessionInfo)
  expect(dispatch).toHaveBeenCalledWith({
    type: 'ENVIRONMENT_SWITCH_START',
    targetAccount: environmentTarget,
  })
  expect(routeToWithoutBackstack).toHaveBeenCalledTimes(resets)
})

// Without the flag the change is ignored while a switch runs, so the mode stays false; with it the
// mode becomes true. The expected mode therefore equals the parameter.
test.each([false, true])(
  'during an account switch, skipSwitchingGuard %s decides on a change of mode',
  async (skipSwitchingGuard) => {
    const merchant = delayed({ ok: true, merchant: 'acct_2' })
    const { now, data } = await signIn({ [switchCall]: merchant.answer })
    data.serve({ [accountCall]: accountOf('acct_2') })
    await act(async () => void now.switchAccount('acct_2'))
    await act(async () => {
      // The change is requested before the server's answer is released, so the switch is certain
      // to be in progress.
      const change = now.setTestMode(true, { skipSwitchingGuard })
      merchant.release()
      await change
    })
    expect(now.testMode).toBe(skipSwitchingGuard)
  },
)

test('a sign-out ends the server’s session too, unless that is done, and waits for no answer', async () => {
  const { now } = await signIn()
  await act(() => now.signOut())
  const [url, init] = jest.mocked(networkFetch).mock.lastCall!
  expect([init?.method, new URL(url).pathname]).toEqual(['DELETE', '/ajax/sessions'])
  expect(init?.headers).toMatchObject({ authorization: 'Bearer key', cookie: '__Host-session=session' })
  // Someone removed from the business is refused wherever they name it.
  expect(init?.headers).not.toHaveProperty('zorvak-account')

  await act(() => now.signIn('next', 'session'))
  await act(() => now.signOut({ hasToldServer: true }))
  // The count is still 1 from the first sign-out, so the second one sent no request of its own.
  expect(networkFetch).toHaveBeenCalledTimes(1)
})

test('a new sign-in waits until the last user’s web cookies are cleared', async () => {
  const { now } = await signIn()
  const cookies = delayed(undefined)
  jest.mocked(clearWebCookies).mockImplementationOnce(() => cookies.answer().then(() => undefined))
  // Neither call is awaited, because both depend on the cookies that are held back. The 20 ms give
  // a sign-in that does not wait enough time to finish and be noticed.
  await act(async () => {
    void now.signOut()
    void now.signIn('next', 'session')
    await new Promise((resolve) => setTimeout(resolve, 20))
  })
  expect(now.isLoggedIn).toBe(false)
  await act(async () => cookies.release())
  expect(now.isLoggedIn).toBe(true)
})

test('a switch that is still in progress is cancelled by a sign-out', async () => {
  const merchant = delayed({ ok: true, merchant: 'acct_2' })
  const { now } = await signIn({ [switchCall]: merchant.answer })
  // The initial value tells a promise that never settled from one that resolved with undefined,
  // which is what a cancelled switch must do.
  let result: unknown = 'pending'
  await act(async () => void now.switchAccount('acct_2').then((session) => (result = session)))
  await act(() => now.signOut())
  // This holds before the server has answered, so the sign-out itself ends the switch. The answer
  // released next must then change nothing.
  expect(now.isSwitchingAccount).toBe(false)
  await act(async () => merchant.release())
  expect([result, stateOf(now)]).toEqual([undefined, nobody])
  expect(routeToWithoutBackstack).not.toHaveBeenCalled()
})

test('a change of mode that fails after a sign-out does not bring the old mode back', async () => {
  const { now, data } = await signIn()
  // The mode is first turned on, so that undoing the second change would restore true. The
  // sign-out leaves it false, and the late answer must not alter that.
  await act(() => now.setTestMode(true))
  const account = delayed(accountOf('acct_1'))
  data.serve({ [accountCall]: account.answer })
  await act(async () => void now.setTestMode(false))
  await act(() => now.signOut())
  await act(async () => account.release())
  expect(stateOf(now)).toEqual(nobody)
})

test('a sign-out continues after every failure, and discards loads that began during it', async () => {
  const { now, data } = await signIn()
  const account = delayed(accountOf('acct_1'))
  data.serve({ [accountCall]: account.answer })
  // Two steps of the sign-out fail here, a feature's reset and the clearing of web cookies. The
  // state must end up the same as after a smooth one.
  const stop = onSessionChange(() => {
    throw new Error('A feature’s fault')
  })
  jest.mocked(clearWebCookies).mockRejectedValueOnce(new Error('No web view'))
  await act(async () => {
    const end = now.signOut()
    // This refresh begins while the sign-out is running, and its answer comes only after the end.
    // Accepting it would bring the old user's session back.
    void now.refreshAccount()
    await end
  })
  await act(async () => account.release())
  stop()
  expect(stateOf(now)).toEqual(nobody)
})

test('no response for the old credentials stays cached for the next user', async () => {
  const read = delayed({ id: 'usr_1', object: 'user' })
  let client: ReturnType<typeof useApolloClient> | undefined
  const useScreen = () => {
    client = useApolloClient()
    useV1Query(userQuery, { skip: !useSession().isLoggedIn })
  }
  const { now } = await signIn({ 'GET /ajax/current_user_retrieve': read.answer }, useScreen)
  // Screens keep querying until the credentials are deleted.
  jest.spyOn(secureStore, 'deleteItem').mockImplementationOnce(async () => {
    // The old user's response is let in during the deletion, and the loop goes on until it is in
    // the cache. An empty cache at the end thus proves that it was cleared afterwards, not that
    // nothing had arrived.
    read.release()
    while (Object.keys(client?.cache.extract() ?? {}).length === 0) {
      await new Promise((resolve) => setTimeout(resolve, 1))
    }
  })
  await act(() => now.signOut())
  expect(client?.cache.extract()).toEqual({})
})

test('other accounts that failed to load arrive with a later refresh', async () => {
  const { now, data } = await signIn({ [otherAccountsCall]: refuse(500, { message: 'No' }) })
  // The sign-in succeeds all the same: only the list of other accounts is marked as failed.
  expect(now.otherAccountsState).toBe('failed')
  data.serve({ [otherAccountsCall]: { nodes: [{ token: 'acct_2' }], page_info: null } })
  await act(() => now.refreshAccount({ isSilent: true }))
  expect(now.otherAccountsState).toBe('loaded')
  // The server lists only `acct_2`; the second entry is the open account, which belongs to the
  // list too.
  expect(now.sessionInfo?.otherAccounts).toHaveLength(2)
})

test('a refresh that fails to load the other accounts keeps the known ones', async () => {
  const page = { nodes: [{ token: 'acct_2' }], page_info: null }
  const { now, data } = await signIn({ [otherAccountsCall]: page })
  data.serve({ [otherAccountsCall]: refuse(500, { message: 'No' }) })
  await act(() => now.refreshAccount())
  expect(now.sessionInfo?.otherAccounts.map(({ token }) => token)).toEqual(['acct_1', 'acct_2'])
})

test('after a switch, the previous account’s screens send no more requests', async () => {
  const call = 'GET /ajax/current_user_retrieve'
  function Home() {
    const business = useSession().sessionInfo?.account.token
    useV1Query(homeQuery, { variables: { input: { business } }, skip: !business })
    return null
  }
  const answers = { [switchCall]: { ok: true, merchant: 'acct_2' }, [call]: { id: 'usr_1', object: 'user' } }
  const { now, data } = await signIn(answers, undefined, Home)
  data.serve({ [accountCall]: accountOf('acct_2') })
  // Requests up to here belong to `acct_1` and are skipped below, so only those sent from the
  // start of the switch count.
  const known = data.requests.length
  // Not within `act`, which would hold the new screens back until the switch is over.
  setReactActEnvironment(false)
  await now.switchAccount('acct_2')
  const asked = () => data.requests.slice(known).filter(({ name }) => name === call)
  await waitFor(() => expect(asked()).not.toEqual([]))
  // The new screen has asked by now. The short wait leaves time for a late request from the old
  // one, which would add `acct_1` to the set.
  await new Promise((resolve) => setTimeout(resolve, 10))
  setReactActEnvironment(true)
  expect(new Set(asked().map(({ input }) => input['business']))).toEqual(new Set(['acct_2']))
})

test.each<[moment: string, change: (now: Current) => Promise<unknown>]>([
  ['while the last clean-up runs', (now) => Promise.all([now.signOut(), now.signIn('next', 'session')])],
  ['in the turn that ends it', (now) => now.signOut().then(() => now.signIn('next', 'session'))],
])('a sign-in %s reuses no request of the previous user', async (_moment, change) => {
  // The answer is never released, so the first user's request is still open when the next one
  // signs in.
  const useScreen = () => {
    const business = useSession().sessionInfo?.account.token
    useV1Query(homeQuery, { variables: { input: { business } }, skip: !business })
  }
  const { now, data } = await signIn({ 'GET /ajax/current_user_retrieve': delayed({}).answer }, useScreen)
  setReactActEnvironment(false)
  await change(now)
  const known = data.requests.length
  await new Promise((resolve) => setTimeout(resolve, 10))
  setReactActEnvironment(true)
  // Nothing loads a session after the new sign-in, so the query should be skipped. A request at
  // this point could only come from the previous user's screen.
  expect(data.requests.slice(known)).toEqual([])
})

test('after a switch of account or mode, the previous data is never shown', async () => {
  // Each entry pairs what a response was requested for with what was on screen when it was shown.
  // Old figures after the switch would read `acct_1 true in acct_2 true`, where `true` stands for
  // live mode.
  const shown = new Set<string>()
  function Figures() {
    const { sessionInfo, testMode } = useSession()
    const { data: read } = useV1Query(userQuery, { skip: !sessionInfo })
    const { ajaxCurrentUserRetrieve: figures } = (read ?? {}) as { ajaxCurrentUserRetrieve?: { id: string } }
    if (figures) shown.add(`${figures.id} in ${sessionInfo?.account.token} ${!testMode}`)
    return null
  }
  function Home() {
    const { merchantId } = useAccountHeaders().accountHeaders
    const liveMode = useSession().testMode ? 'FORCE_TEST' : 'FORCE_LIVE'
    return (
      <V1Provider accountId={merchantId} liveMode={liveMode}>
        <Figures />
      </V1Provider>
    )
  }
  const { now, data } = await signIn(
    {
      [switchCall]: { ok: true, merchant: 'acct_2' },
      'GET /ajax/current_user_retrieve': ({ headers }: TestRequest) => ({
        id: `${headers['zorvak-account']} ${headers['zorvak-livemode']}`,
        object: 'user',
      }),
    },
    undefined,
    Home,
  )
  data.serve({ [accountCall]: accountOf('acct_2') })
  setReactActEnvironment(false)
  await now.switchAccount('acct_2')
  await waitFor(() => expect(shown).toContain('acct_2 true in acct_2 true'))
  await now.setTestMode(true)
  await waitFor(() => expect(shown).toContain('acct_2 false in acct_2 false'))
  setReactActEnvironment(true)
  // One entry each is expected for the first account, for `acct_2` in live mode and for `acct_2`
  // in test mode. A fourth would mean that data was shown under the wrong account or mode, however
  // briefly.
  expect(shown.size).toBe(3)
})

describe('with several businesses', () => {
  /** The server's session is in the first; requests may name another. */
  const businesses = {
    [accountCall]: ({ headers }: TestRequest) =>
      accountOf(headers['zorvak-account'] === 'acct_2' ? 'acct_2' : 'acct_1'),
    [otherAccountsCall]: { nodes: [{ token: 'acct_1' }, { token: 'acct_2' }], page_info: null },
    [switchCall]: { ok: true },
  }
  // Lists the businesses named to the server, in order, both by switches and by messages after a
  // renewed session.
  const toldOf = ({ requests }: { requests: TestRequest[] }) =>
    requests.filter(({ name }) => name === switchCall).map(({ input }) => input['merchant'])
  // Writes a new session ID straight to storage, which has the effect that signing in again
  // through the password form has in these tests.
  const renewSession = (id: string) => act(async () => updateStorageState(SecureStorageKeys.sessionID, id))

  test.each([
    ['opens the last one again, and tells the server', businesses[accountCall], 'acct_2', ['acct_2']],
    [
      'opens another if the last one is refused',
      (request: TestRequest) =>
        request.headers['zorvak-account'] === 'acct_2'
          ? refuse(403, { code: 'account_invalid' })()
          : accountOf('acct_1'),
      'acct_1',
      ['acct_1'],
    ],
  ])('the next start %s', async (_name, account, opened, told) => {
    const { now } = await signIn(businesses)
    await act(() => now.switchAccount('acct_2'))
    screen.unmount()
    // Only the app is new; what the first run stored is still there. The data client is new as
    // well, so `toldOf` counts this start alone.
    const next = start({ ...businesses, [accountCall]: account })
    await act(async () => next.now.loadInitialAccount())
    expect(next.now.sessionInfo?.account.token).toBe(opened)
    expect(toldOf(next.data)).toEqual(told)

    // The next user starts where the server puts them.
    await act(() => next.now.signOut())
    // The refusal is lifted first. Otherwise the second case would end in `acct_1` even if the
    // last business had not been forgotten.
    next.data.serve(businesses)
    await act(() => next.now.signIn('next', 'session'))
    await act(async () => next.now.loadInitialAccount())
    expect(next.now.sessionInfo?.account.token).toBe('acct_1')
  })

  test('after the password form, the server is told which one is open', async () => {
    const { data } = await signIn(businesses)
    expect(toldOf(data)).toEqual([])
    await renewSession('renewed')
    expect(toldOf(data)).toEqual(['acct_1'])
  })

  test('a password form during a switch tells the server of the new one, and only once it has opened', async () => {
    const { now, data } = await signIn(businesses)
    const account = delayed(accountOf('acct_2'))
    data.serve({ [accountCall]: account.answer })
    await act(async () => void now.switchAccount('acct_2'))
    await renewSession('renewed')
    // This one entry comes from the switch itself. The renewal adds nothing while the account is
    // still loading, and the second entry follows once it has opened.
    expect(toldOf(data)).toEqual(['acct_2'])
    await act(async () => account.release())
    expect(toldOf(data)).toEqual(['acct_2', 'acct_2'])
  })

  test('a switch that overtakes the message to the server is reported to it again', async () => {
    const { now, data } = await signIn(businesses)
    const message = delayed({ ok: true })
    data.serve({ [switchCall]: message.answer })
    // This sends the message for `acct_1`, which then stays unanswered while the switch to
    // `acct_2` runs and completes.
    await renewSession('renewed')
    data.serve(businesses)
    await act(() => now.switchAccount('acct_2'))
    await act(async () => message.release())
    // The late message may have put the server back in `acct_1`, so once it is answered `acct_2`
    // is reported a second time.
    expect(toldOf(data)).toEqual(['acct_1', 'acct_2', 'acct_2'])
  })
})
