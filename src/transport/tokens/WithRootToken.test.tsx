/*
 * Renders WithRootToken and WithNestedToken against canned backend answers and checks what reaches
 * the screen, the children and the error reports. A test calls open, which mounts the tree and
 * returns two arrays that keep filling as it renders again, then calls pass to move fake time on,
 * and only then reads the screen or the arrays. Before the first pass, only the loading view can
 * be expected.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createTestData, refuse, type TestAnswers } from '@wisp/data/testing'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { ObservabilityApiContext, type ObservabilityApi } from '@/observability/ObservabilityApiContext'
import type { CapabilityToken } from './CapabilityToken'
import { getAccountVerifiedToken } from './tokenFactories'
import { useWorkspace } from './useCompartment'
import { WithNestedToken } from './WithNestedToken'
import { WithRootToken, type WithRootTokenProps } from './WithRootToken'

const workspace = { id: 'wksp_1', name: 'Bakery' }
const answers: TestAnswers = {
  inlineRetrieveUserPermissions: { permissions: ['Query_a'] },
  v2RetrieveWorkspace: workspace,
}
/**
 * A function that produces the refusal, so it can serve as an answer itself or be called from
 * inside one, as the test with the late token does.
 */
const signInAgain = refuse(401, { code: 'unauthorized' })

const Loading = () => <Text>loading</Text>
const Failed = () => <Text>failed</Text>
/**
 * The key is a recognisable word so that tests can search the serialised reports for it.
 */
const scope = { id: 'wksp_1', liveMode: 'FORCE_LIVE', apiKey: 'secret' } as const

/** Renders `WithRootToken`. `tokens` records what its children receive, and `reports` what it reports. */
function open(props: Partial<WithRootTokenProps> = {}, served: TestAnswers = {}) {
  // Answers in served replace the defaults by operation name, so a test lists only the ones it
  // changes.
  const data = createTestData({ ...answers, ...served })
  const tokens: CapabilityToken[] = []
  const reports: unknown[][] = []
  const error = (...report: unknown[]) => {
    // Reports with another prefix are dropped, because the tests compare the whole array and would
    // otherwise fail on messages from other code.
    if (String(report[0]).startsWith('WithRootToken')) reports.push(report)
  }
  const ignored = { increment: jest.fn(), track: jest.fn(), warning: jest.fn() }
  const api = { reports: { ...ignored, error }, metrics: ignored, analytics: ignored } as unknown
  const show = (token: CapabilityToken) => {
    tokens.push(token)
    return <Text>content</Text>
  }
  render(
    <ObservabilityApiContext value={api as ObservabilityApi}>
      <data.Provider>
        <WithRootToken {...scope} loadingComponent={Loading} errorComponent={Failed} {...props}>
          {props.children ?? show}
        </WithRootToken>
      </data.Provider>
    </ObservabilityApiContext>,
  )
  return { tokens, reports }
}

/**
 * The async variant also lets promises settle between timers, and act applies the resulting state
 * updates before the next assertion.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('renders its children only with the token, and with the workspace when prefetching', async () => {
  function Name() {
    return <Text>{useWorkspace({ token: undefined })?.name}</Text>
  }
  open({ prefetchWorkspaceForSuspenseEmulation: true, children: () => <Name /> })
  // No time has passed yet, so this sees the first render, before any answer.
  expect(screen.getByText('loading')).toBeTruthy()
  await pass(100)
  expect(screen.getByText('Bakery')).toBeTruthy()
})

it('falls back to a minimal token, and reports the failure without secrets', async () => {
  const { tokens, reports } = open(
    { extraPermissions: ['Query_v1'] },
    { inlineRetrieveUserPermissions: signInAgain },
  )
  await pass(100)
  expect(screen.getByText('content')).toBeTruthy()
  // The fallback token lists its marker first and the extra permissions last; arrayContaining
  // ignores the basic permissions in between.
  expect(tokens.at(-1)?.permissions).toEqual(expect.arrayContaining(['token_init_failed', 'Query_v1']))
  const details = { tags: { component: 'WithRootToken', errorType: 'TokenInitFailure' } }
  // Comparing the whole array also proves that the failure is reported once, however often the
  // component renders.
  expect(reports).toEqual([
    [expect.stringMatching('WithRootToken: ApolloError'), expect.objectContaining(details)],
  ])
  expect(JSON.stringify(reports)).not.toContain('secret')
})

it('keeps the children mounted when the real token arrives later', async () => {
  const onMount = jest.fn()
  function Form({ token }: { token: CapabilityToken }) {
    // With an empty dependency list the effect runs once per mount, so a second call would mean
    // that the form was remounted and had lost its state.
    useEffect(onMount, [])
    return <Text>{token.permissions?.join()}</Text>
  }
  let tries = 0
  // The first request is refused and each later one is answered: tries is 0 on the first call and
  // at least 1 afterwards.
  const inlineRetrieveUserPermissions = () =>
    tries++ === 0 ? signInAgain() : answers['inlineRetrieveUserPermissions']
  open({ children: (token) => <Form token={token} /> }, { inlineRetrieveUserPermissions })
  await pass(100)
  expect(screen.getByText(/token_init_failed/)).toBeTruthy()
  // Five minutes of fake time leave room for another attempt; the short pass after it lets the
  // answer reach the screen.
  await pass(300_000)
  await pass(100)
  expect(screen.getByText(/Query_a/)).toBeTruthy()
  expect(onMount).toHaveBeenCalledTimes(1)
})

it('shows the error view instead when it is told to', async () => {
  open({ renderErrorComponentOnTokenFailure: true }, { inlineRetrieveUserPermissions: signInAgain })
  await pass(100)
  expect(screen.getByText('failed')).toBeTruthy()
})

// Each row holds a title, an id, the answer to the workspace query and the expected report, where
// undefined means none. The playground row fails although a workspace is served, because the
// prefetch token for an id starting with "play" carries no permissions. The 403 row stays silent
// because a denied permission counts as a valid result.
it.each([
  ['the workspace is missing', 'wksp_1', null, 'WithRootToken: compartmentContext is null'],
  ['a playground has none', 'play_1', workspace, 'WithRootToken: compartmentContext is null'],
  ['it was refused', 'wksp_1', refuse(500, { code: 'broken' }), 'WithRootToken: ApolloError: broken'],
  ['the user may not read it', 'wksp_1', refuse(403, { code: 'permission_denied' }), undefined],
])('shows its content without the workspace when %s', async (_case, id, v2RetrieveWorkspace, message) => {
  const { reports, tokens } = open(
    { id, prefetchWorkspaceForSuspenseEmulation: true },
    { v2RetrieveWorkspace },
  )
  await pass(100)
  // Query_a comes from the served permissions, so the children got the real token and not the
  // fallback.
  expect(tokens.at(-1)?.permissions).toContain('Query_a')
  expect(reports.map(([text]) => text)).toEqual(message ? [message] : [])
  expect(JSON.stringify(reports)).not.toContain('secret')
})

describe('WithNestedToken', () => {
  const openBelow = (token: CapabilityToken) => {
    const data = createTestData(answers)
    render(
      <data.Provider>
        <WithNestedToken token={token} id="acct_2" loadingComponent={Loading}>
          {({ ID, LIVE_MODE }) => <Text>{`${ID} ${LIVE_MODE}`}</Text>}
        </WithNestedToken>
      </data.Provider>,
    )
  }

  it('uses the nested compartment, in the parent’s mode', async () => {
    // The parent's id and the child's are joined with a slash, and the mode is inherited because
    // openBelow passes none.
    openBelow(getAccountVerifiedToken([], 'wksp_1', 'FORCE_TEST'))
    await pass(100)
    expect(screen.getByText('wksp_1/acct_2 FORCE_TEST')).toBeTruthy()
  })

  // The first parent lacks both values, but the id is checked first, so its message wins. The
  // second has an id and gets as far as the mode check.
  it.each([
    [getAccountVerifiedToken([]), 'Cannot compose a nested token with a token that lacks an id'],
    [
      getAccountVerifiedToken([], 'wksp_1'),
      'Cannot compose a nested token with a token that lacks a live mode',
    ],
  ])('throws for a parent without an id or a mode (%#)', (token, message) => {
    // React logs errors thrown while rendering, which would clutter the test output.
    jest.spyOn(console, 'error').mockImplementation()
    expect(() => openBelow(token)).toThrow(message)
  })
})
