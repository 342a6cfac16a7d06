/*
 * Runs the hook's config inside a real Apollo client, with just the global `fetch` and the
 * reauthentication faked. `renderConfig` renders the hook, builds the client from the first config
 * and returns helpers that send operations through it. The tests then check that the config keeps
 * its identity, how a 401 is handled for REST and gateway calls, when a mutation counts as a
 * user's action, and what the HTTP log reveals of private calls.
 */
import { act, renderHook } from '@testing-library/react-native'
import { gql, graphql } from '@wisp/data'
import { createApolloClient } from '@wisp/data/client/createApolloClient'
import { type PropsWithChildren, useContext } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { ReauthRequestsContext } from '@/security/reauth/ReauthContext'
import { setDebugSettings } from '@/session/access/debugSettings'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { AccountHeadersProvider, useAccountHeaders } from '../http/AccountHeadersProvider'
import { isReauthAbortError } from '../http/transportFailures'
import { useDataConfig } from './useDataConfig'

jest.mock('@/platform/secureStore')
jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))

const network = jest.fn<Promise<Response>, [url: string, init: RequestInit]>()
/**
 * Opens a flow at once and, with `waitForReauth` below, completes it successfully without a
 * secret, so a session challenge leads straight to one retry.
 */
const startReauth = jest.fn(() => true)
const waitForReauth = jest.fn(async () => ({ success: true }))
const noteUserAction = jest.fn()

// Each render provides new functions; the client must survive even that.
function Wrapper({ children }: PropsWithChildren) {
  const reauth = { ...useContext(ReauthRequestsContext), startReauth, waitForReauth, noteUserAction }
  return (
    <ReauthRequestsContext value={reauth}>
      <AccountHeadersProvider>{children}</AccountHeadersProvider>
    </ReauthRequestsContext>
  )
}

const answer = (status: number, body: unknown) =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } })
const challenge = { error: { message_code: 'reauthentication_required' } }

const userQuery = gql`
  query User($v1Context: V1ContextInput!) {
    ajaxCurrentUserRetrieve(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/current_user_retrieve") {
      id
    }
  }
`
const emailMutation = gql`
  mutation Email($v1Context: V1ContextInput!) {
    ajaxRegisterResendEmailConfirmation(v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/register/resend_email_confirmation") {
      dummyFieldDoNotUse
    }
  }
`
const workspaceQuery = graphql`
  query Workspace @tag(id: "graphql") {
    v2RetrieveWorkspace {
      id
    }
  }
`

beforeEach(() => {
  jest.clearAllMocks()
  network.mockReset()
  // Replaces the lowest layer, so URL building, headers, logging and reauthentication above it run
  // for real.
  Object.assign(globalThis, { fetch: network })
  jest.spyOn(console, 'log').mockImplementation()
  updateStorageState(SecureStorageKeys.sessionAPIKey, 'key')
  updateStorageState(SecureStorageKeys.sessionID, 'session')
})

function renderConfig() {
  const { result, rerender } = renderHook(() => ({ config: useDataConfig(), account: useAccountHeaders() }), {
    wrapper: Wrapper,
  })
  const { config } = result.current
  // Built once and not replaced on a rerender, as the helpers close over it.
  const client = createApolloClient(config.graphql!)
  // Hands the config's reauthenticating `fetch` to each operation through its context.
  const context = { fetch: config.fetch }
  // `no-cache` makes each query reach the network, so an earlier result cannot answer it.
  const query = (document: typeof userQuery, variables = {}) =>
    client.query({
      query: document,
      variables: { v1Context: {}, ...variables },
      context,
      fetchPolicy: 'no-cache',
    })
  // `changesNothing` travels in the operation context, where the config's first link reads it to
  // decide whether to note a user action.
  const mutate = (mutation: typeof emailMutation, changesNothing = false) =>
    client.mutate({ mutation, variables: { v1Context: {} }, context: { ...context, changesNothing } })
  return { result, rerender, query, mutate }
}

test('no change of account, mode, credentials or reauthentication rebuilds the client', async () => {
  const { result, rerender } = renderConfig()
  const { config, account } = result.current
  // Changes the merchant, the API key and the mode together, the inputs that could each give the
  // hook a reason to build a new config.
  await act(async () => {
    account.setAccountHeaders({ merchantId: 'acct_2' })
    updateStorageState(SecureStorageKeys.sessionAPIKey, 'other')
    await setDebugSettings({ testMode: true })
  })
  rerender(undefined)
  // Proves that the change reached the hook. Without this, the identity check below could pass
  // because nothing had happened.
  expect(result.current.account).not.toBe(account)
  expect(result.current.config).toBe(config)
})

test('a REST call that gets a 401 succeeds after the user has signed in again', async () => {
  const { query } = renderConfig()
  // The first answer triggers the prompt and the second serves the retry, so the client sees just
  // the 200.
  network
    .mockResolvedValueOnce(answer(401, challenge))
    .mockResolvedValueOnce(answer(200, { object: 'user', id: 'u' }))
  const { data } = await query(userQuery)
  expect(data).toMatchObject({ ajaxCurrentUserRetrieve: { id: 'u' } })
  expect(startReauth).toHaveBeenCalledTimes(1)
})

test('a gateway call that keeps getting 401 prompts once and fails with a reauth abort error', async () => {
  const { query } = renderConfig()
  network.mockImplementation(async () => answer(401, challenge))
  // Turns the rejection into a value, so that the error itself can be examined. If the query
  // succeeded, its result would fail the check below.
  const error: unknown = await query(workspaceQuery).catch((thrown: unknown) => thrown)
  expect(isReauthAbortError(error)).toBe(true)
  // One original request and one retry. The retry's 401 is marked as handled, and the gateway's
  // error link must not prompt a second time for it.
  expect(network).toHaveBeenCalledTimes(2)
  expect(startReauth).toHaveBeenCalledTimes(1)
})

test('a change counts as an action of the user before its 401 arrives, but neither a query nor what the app sends itself', async () => {
  const { query, mutate } = renderConfig()
  network.mockImplementation(async () => answer(401, challenge))
  // Records in its return value whether an action had been noted by the time of the prompt, which
  // tests the order and not just that both happened.
  startReauth.mockImplementation(() => noteUserAction.mock.calls.length > 0)
  await query(userQuery).catch(() => {})
  await mutate(emailMutation, true).catch(() => {})
  // Has to come last: the noted actions add up, so any prompt after this one would also return
  // true.
  await mutate(emailMutation).catch(() => {})
  expect(startReauth.mock.results.map(({ value }) => value as boolean)).toEqual([false, false, true])
})

// Three levels with two calls each make six tests. Even `body`, the most talkative level, must
// keep private content out.
describe.each(['basic', 'headers', 'body'] as const)('the HTTP log at level %s', (networkLogLevel) => {
  const restQuery = gql`
    query PrivateUser($input: Input, $v1Context: V1ContextInput!) @private {
      ajaxCurrentUserRetrieve(input: $input, v1Context: $v1Context)
        @rest(method: "GET", runtimePath: "/ajax/current_user_retrieve") {
        id
      }
    }
  `
  // The gateway counterpart: its input travels in the request body, whereas the REST query above
  // is a GET and carries it in the query string.
  const gatewayQuery = graphql`
    query PrivateWorkspace($input: Input) @tag(id: "graphql") @private {
      v2RetrieveWorkspace(input: $input) {
        id
      }
    }
  `

  test.each([
    ['/ajax/current_user_retrieve', restQuery, { object: 'user', id: '4242' }],
    ['/graphql', gatewayQuery, { data: { v2RetrieveWorkspace: { id: '4242' } } }],
  ])('logs a private call to %s without its query string and bodies', async (path, document, body) => {
    const log = jest.spyOn(AppLogger, 'log').mockImplementation()
    // Set before rendering, so that the call is logged at this level from the start.
    await setDebugSettings({ networkLogLevel })
    network.mockResolvedValueOnce(answer(200, body))
    const { data } = await renderConfig().query(document, { input: { number: '4242' } })

    // The value must really have gone out and come back. Otherwise its absence from the log would
    // prove nothing.
    expect(JSON.stringify(network.mock.calls)).toContain('4242')
    expect(JSON.stringify(data)).toContain('4242')
    const lines = log.mock.calls.map(([line]) => line)
    // Expects exactly one line for the request and one for the response, with no question mark up
    // to the end, so a query string would fail the match.
    expect(lines.filter((line) => line.includes(`.com${path}`))).toEqual([
      expect.stringMatching(/^--> (GET|POST) [^?]+$/),
      expect.stringMatching(/^<-- 200 [^?]+$/),
    ])
    // Looks for the value in quotes or after an equals sign, as a body or a query string would
    // show it. The same digits elsewhere in a line do not count.
    expect(lines.join()).not.toMatch(/"4242"|=4242/)
  })
})
