/*
 * Renders the provider against canned backend answers, records what it hands to its children, and
 * checks the compartment, the mode and the permissions. Fake timers control when answers and
 * retries arrive, so each test opens a tree, lets time pass and then mostly looks at the last
 * recorded render, since earlier ones may hold fewer permissions.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createTestData, loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { Text } from 'react-native'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import { SessionLoadingContext, type SessionLoading } from '@/session/records/sessionContexts'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { getAccountVerifiedToken } from './tokenFactories'
import { hasUnknownPermissions } from './tokenFields'
import { WithMobileToken } from './WithMobileToken'

const user = 'GET /ajax/current_user_retrieve'
/**
 * Keyed by operation name, or by method and path for a REST request.
 */
const answers: TestAnswers = {
  inlineRetrieveUserPermissions: { permissions: ['Query_a'] },
  v2GetCompartmentByV1AccountGraphQL: { compartment_id: 'wksp_test_1' },
  [user]: { id: 'usr_1', object: 'user', permission_set: ['payout_write'] },
}
const account = { token: 'acct_1', workspace_id: 'wksp_1' }

const Loading = () => <Text>loading</Text>

type Given = Partial<SessionInfo['account']> & { testMode?: boolean }

/**
 * The mode goes into the loading context, while the other given fields are laid over the default
 * account.
 */
function open({ testMode = false, ...more }: Given = {}, served: TestAnswers = {}) {
  // Later keys win, so a test replaces only the answers it is about.
  const data = createTestData({ ...answers, ...served })
  // Filled on each render of the children, so an empty array proves that they were never rendered.
  const seen: unknown[] = []
  const permissions: unknown[] = []
  const session = { account: { ...account, ...more } } as SessionInfo
  render(
    <data.Provider>
      <SessionLoadingContext value={{ testMode } as SessionLoading}>
        <CurrentSessionProvider session={session}>
          <WithMobileToken loadingComponent={Loading}>
            {(token, scopeId, requestScope) => {
              seen.push([token.ID, token.LIVE_MODE, scopeId, requestScope])
              permissions.push(token.permissions)
              return <Text>content</Text>
            }}
          </WithMobileToken>
        </CurrentSessionProvider>
      </SessionLoadingContext>
    </data.Provider>,
  )
  return { requests: data.requests, seen, permissions }
}

/**
 * Uses act so that state updates set off by timers and promises are applied before the assertions.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  ['live data', {}, 'wksp_1', 'FORCE_LIVE'],
  ['the test data of an account', { testMode: true }, 'wksp_test_1', 'FORCE_TEST'],
  ['an account that has test data only', { testMode: true, test_mode_only: true }, 'wksp_1', 'FORCE_TEST'],
])('gives the token for %s', async (_case, given, compartmentId, liveMode) => {
  const { seen, requests } = open(given)
  await pass(100)
  const requestScope = { accountToken: 'acct_1', compartmentId, liveMode }
  expect(seen.at(-1)).toEqual([compartmentId, liveMode, compartmentId, requestScope])
  // Only the test data of an ordinary account needs a lookup. Live data and an account with
  // test_mode_only use workspace_id directly, so wksp_1 must come without one.
  const lookups = requests.filter(({ name }) => name === 'v2GetCompartmentByV1AccountGraphQL')
  expect(lookups).toHaveLength(compartmentId === 'wksp_test_1' ? 1 : 0)
})

// The lookup never settles here, and the children must not be given wksp_1 in the meantime.
it('shows only the loading view while the test compartment is looked up', async () => {
  const { seen } = open(
    { testMode: true },
    { v2GetCompartmentByV1AccountGraphQL: () => new Promise(() => {}) },
  )
  await pass(100)
  expect(screen.getByText('loading')).toBeTruthy()
  expect(seen).toEqual([])
})

it('uses the account’s own compartment if it has no test compartment', async () => {
  // A 404 is taken as an answer and not as a failure: the compartment falls back to wksp_1, but
  // the mode stays FORCE_TEST.
  const notFound = refuse(404, { code: 'not_found' })
  const { seen } = open({ testMode: true }, { v2GetCompartmentByV1AccountGraphQL: notFound })
  await pass(100)
  expect(seen.at(-1)).toEqual(['wksp_1', 'FORCE_TEST', 'wksp_1', expect.anything()])
})

it('adds the REST operations that the rights of the user grant', async () => {
  const { permissions } = open()
  await pass(100)
  // The right payout_write yields the mutation but not the query of the same resource, and Query_a
  // from the permissions lookup is kept.
  expect(permissions.at(-1)).toEqual(expect.arrayContaining(['Query_a', 'Mutation_v1Payouts']))
  expect(permissions.at(-1)).not.toContain('Query_v1Payouts')
})

it.each([
  ['no answer comes', loseConnection],
  ['the server is down', refuse(503, { code: 'api_error' })],
])('renders without them when %s, and adds them when a retry succeeds', async (_case, fail) => {
  let tries = 0
  // Only the first request fails, when tries is 0; later ones get the standard answer.
  const { permissions } = open({}, { [user]: () => (tries++ === 0 ? fail() : answers[user]) })
  await pass(100)
  expect(permissions.at(-1)).toContain('Query_a')
  expect(permissions.at(-1)).not.toContain('Mutation_v1Payouts')
  // At 100 ms no retry has succeeded yet; by 1100 ms one has.
  await pass(1000)
  expect(permissions.at(-1)).toContain('Mutation_v1Payouts')
})

it('marks the token when the rights of the user are missing', async () => {
  const { permissions } = open({}, { [user]: { id: 'usr_1', object: 'user', permission_set: null } })
  await pass(100)
  // The mark travels inside the permissions list, so a token rebuilt from the recorded list must
  // still show it.
  const token = getAccountVerifiedToken(permissions.at(-1) as string[], 'wksp_1')
  expect(hasUnknownPermissions(token)).toBe(true)
})

it('renders a second tree of the same account at once', async () => {
  const data = createTestData(answers)
  const trees = (count: number) => (
    <data.Provider>
      <SessionLoadingContext value={{ testMode: true } as SessionLoading}>
        <CurrentSessionProvider session={{ account } as SessionInfo}>
          {Array.from({ length: count }, (_, index) => (
            <WithMobileToken key={index} loadingComponent={Loading}>
              {() => <Text>content</Text>}
            </WithMobileToken>
          ))}
        </CurrentSessionProvider>
      </SessionLoadingContext>
    </data.Provider>
  )
  const { rerender } = render(trees(1))
  await pass(100)
  // The number of requests the first tree needed, which must not grow when the second one mounts.
  const asked = data.requests.length
  rerender(trees(2))
  // Checked before any time passes: the second tree must find its data ready and skip the loading
  // view.
  expect(screen.getAllByText('content')).toHaveLength(2)
  await pass(100)
  expect(data.requests).toHaveLength(asked)
})
