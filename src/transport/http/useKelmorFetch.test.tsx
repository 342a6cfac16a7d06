/*
 * Runs the hook inside the real account headers provider and a stubbed reauthentication context,
 * with the global fetch replaced by a mock, and checks the headers of the requests that reach it.
 * Stored credentials are reset before each test, because several tests replace them while a
 * request function is already in use.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { ReauthRequestsContext } from '@/security/reauth/ReauthContext'
import { setDebugSettings } from '@/session/access/debugSettings'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { AccountHeadersProvider, useAccountHeaders } from './AccountHeadersProvider'
import { useKelmorFetch } from './useKelmorFetch'
import { armV2SessionExpiryTest } from './v2SessionExpiryTest'

jest.mock('@/platform/secureStore')
jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))

const network = jest.fn<Promise<Response>, [url: string, init: { headers: Record<string, string> }]>()
const startReauth = jest.fn(() => true)

function wrapper({ children }: PropsWithChildren) {
  const reauth = {
    startReauth,
    waitForReauth: () => Promise.resolve({ success: false }),
    noteUserAction: () => {},
    isClosedByUser: () => false,
  }
  return (
    <ReauthRequestsContext value={reauth}>
      <AccountHeadersProvider>{children}</AccountHeadersProvider>
    </ReauthRequestsContext>
  )
}

/**
 * Reads the newest call, so use it only after a request has been sent; with no call it throws.
 */
const headersOfLast = () => network.mock.lastCall![1].headers

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation()
  Object.assign(globalThis, { fetch: network })
  // Builds a new Response for each call, because a response body can be read only once.
  network.mockImplementation(async () => new Response('{}', { status: 200 }))
  updateStorageState(SecureStorageKeys.sessionAPIKey, 'key1')
  updateStorageState(SecureStorageKeys.sessionID, 'session1')
})

test('with a headers ref the function is stable and uses the current account, mode and user', async () => {
  const { result } = renderHook(
    () => {
      const account = useAccountHeaders()
      return { account, fetch: useKelmorFetch(false, 'ignored', account.accountHeadersRef) }
    },
    { wrapper },
  )
  // Both come from the first render and are used after the changes below, which shows that the old
  // function follows the ref and not its closure.
  const { fetch, account } = result.current
  await fetch('/v1/balance')
  expect(headersOfLast()).not.toHaveProperty('zorvak-account')

  await act(async () => {
    account.setAccountHeaders({ merchantId: 'acct_2' })
    void setDebugSettings({ testMode: true })
    updateStorageState(SecureStorageKeys.sessionAPIKey, 'key2')
    updateStorageState(SecureStorageKeys.sessionID, null)
    // Before any re-render.
    await fetch('/v1/balance')
  })
  expect(headersOfLast()).toMatchObject({
    'zorvak-account': 'acct_2',
    'zorvak-livemode': 'false',
    authorization: 'Bearer key2',
  })
  // A stored null means signed out and is used as it is. Only undefined falls back to the value
  // from the render, so session1 must not return as a cookie.
  expect(headersOfLast()).not.toHaveProperty('cookie')
  expect(result.current.fetch).toBe(fetch)
  // Debug settings are read outside the component tree, so test mode is switched off again for the
  // tests that follow.
  await act(() => setDebugSettings({ testMode: false }))
})

test('without a headers ref, a new account gives a new function', () => {
  const { result, rerender } = renderHook(({ id }: { id: string }) => useKelmorFetch(true, id), {
    wrapper,
    initialProps: { id: 'acct_1' },
  })
  const { current } = result
  // An equal id leaves the memo's dependencies unchanged; only the move to acct_2 alters one.
  rerender({ id: 'acct_1' })
  expect(result.current).toBe(current)
  rerender({ id: 'acct_2' })
  expect(result.current).not.toBe(current)
})

test('a 401 starts a reauthentication', async () => {
  const { result } = renderHook(() => useKelmorFetch(), { wrapper })
  network.mockResolvedValueOnce(new Response('{}', { status: 401 }))
  await result.current('/v1/balance')
  expect(startReauth).toHaveBeenCalledWith({ kind: 'session' })
})

test('a 401 for a session that has since been replaced starts no reauthentication', async () => {
  // The previous test called this shared mock, and a leftover call would fail the assertion below.
  startReauth.mockClear()
  const { result } = renderHook(() => useKelmorFetch(), { wrapper })
  network.mockImplementationOnce(async () => {
    // Replaces the key while the request is in flight. It was sent with key1, so when the 401 is
    // handled the stored key is already newer and the two no longer match.
    act(() => updateStorageState(SecureStorageKeys.sessionAPIKey, 'newer'))
    return new Response('{}', { status: 401 })
  })
  await result.current('/v1/balance')
  expect(startReauth).not.toHaveBeenCalled()
})

test('the expiry test sends the gateway an invalid session until it responds, and REST the real one', async () => {
  const { result } = renderHook(() => useKelmorFetch(), { wrapper })
  const fetch = result.current
  act(armV2SessionExpiryTest)
  // The order matters: the REST request neither carries the marker nor disarms the test, the first
  // gateway request does both, and the second one carries session1 again.
  for (const [path, session] of [
    ['/v1/balance', 'session1'],
    ['/graphql?name=Q', '<expired>'],
    ['/graphql?name=Q', 'session1'],
  ] as const) {
    await fetch(path)
    expect(headersOfLast().cookie).toBe(`__Host-session=${session}`)
  }
})
