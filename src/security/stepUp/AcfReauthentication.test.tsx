/*
 * Mounts the step-up screen on a real reauth coordinator and checks how a flow ends. The web page,
 * analytics, cookies and route closing are mocked, so a test plays the page by calling the
 * onMessage prop that the mocked page last received. Each test starts with open(), acts through
 * say, pressBack or unmount, and then compares the flow's result with the closing events and the
 * closeRoute calls. The cases cover passing, leaving, unmounting, a newer flow taking over and a
 * malformed context.
 */
import { act, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Modal } from 'react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { closeRoute } from '@/navigation/useFlow'
import type { WebPageProps } from '@/platform/webPage.types'
import { createReauthCoordinator } from '../reauth/createReauthCoordinator'
import { type ReauthChallenge, ReauthContext } from '../reauth/ReauthContext'
import { AcfReauthentication } from './AcfReauthentication'

/**
 * Renders nothing but records its props, which is how say() finds the current onMessage. The
 * `mock` prefix is required: Jest lifts jest.mock above the imports and lets a factory refer only
 * to outer variables named that way.
 */
const mockPage = jest.fn<null, [WebPageProps]>(() => null)
const mockTrack = jest.fn(async (_name: string, _fields: Record<string, unknown>) => true)
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('expo-router', () => ({ useIsFocused: () => true }))
jest.mock('@/navigation/useFlow', () => ({ closeRoute: jest.fn() }))
// The arrow function delays reading mockPage until render. The factory itself runs during the
// imports, before the constant has a value.
jest.mock('@/platform/webPage', () => ({ WebPage: (props: WebPageProps) => mockPage(props) }))
// Cookies count as loaded from the first render, so the page is mounted at once.
jest.mock('@/transport/http/useWebViewCookies', () => ({
  useWebViewCookies: () => ({ cookies: [], isLoading: false }),
}))
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))

function open(challenge: ReauthChallenge = { kind: 'acf', acfContext: { action: 'pay' } }) {
  // The flow must be started before rendering, because the screen captures its flow and challenge
  // at mount.
  const { actions, getPublished, mount } = createReauthCoordinator(() => ({
    operationActive: false,
    unlock: null,
  }))
  mount()
  actions.registerPresenter()
  actions.startReauth(challenge)
  const result = actions.waitForReauth()
  // This state is a snapshot that stays the same when the flow changes later. The screen can
  // notice such a change only through live functions such as isFlowCurrent.
  const { presenterCount: _count, ...state } = getPublished()
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ThemeProvider>
      <ReauthContext value={{ ...actions, ...state }}>{children}</ReauthContext>
    </ThemeProvider>
  )
  return { actions, result, ...render(<AcfReauthentication />, { wrapper }) }
}

/**
 * Android's back button reaches a Modal as onRequestClose, so calling that prop stands in for the
 * press.
 */
const pressBack = () => act(async () => screen.UNSAFE_getByType(Modal).props.onRequestClose())
const say = (name: string, message = '') =>
  act(async () => mockPage.mock.lastCall?.[0].onMessage?.({ name, message, cookies: [] }))
/**
 * Keeps the events that close a flow, so that others such as acf.mobile.presented don't disturb
 * the comparison.
 */
const ends = () =>
  mockTrack.mock.calls.map(([name]) => name).filter((name) => /completed|cancelled|dismissed/.test(name))

beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'debug').mockImplementation()
})

test('a passed challenge resolves with its secret, and the back button then does nothing', async () => {
  const { result } = open()
  await say('acf_complete', '{"digest":{"secret":"s"}}')
  // closeRoute is a mock, so the window is still mounted and can receive this press after the flow
  // has ended.
  await pressBack()
  expect(await result).toEqual({ success: true, secret: 's' })
  expect([ends(), jest.mocked(closeRoute).mock.calls.length]).toEqual([['acf.mobile.completed'], 1])
})

test.each([
  ['on the page', () => say('acf_cancelled'), 'acf.mobile.cancelled'],
  [
    'with the button, twice',
    async () => {
      await pressBack()
      // By now the flow is no longer current, so finish returns before it tracks or dismisses
      // anything again.
      await pressBack()
    },
    'acf.mobile.dismissed',
  ],
])('leaving %s ends the flow once', async (_name, leave, event) => {
  const { result } = open()
  await leave()
  expect(await result).toEqual({ success: false })
  expect([ends(), jest.mocked(closeRoute).mock.calls.length]).toEqual([[event], 1])
})

test('unmounting fails the flow without tracking a closing event', async () => {
  const { result, unmount } = open()
  // Unmounting doesn't go through finish, which is why the flow fails but no closing event is
  // expected.
  unmount()
  expect(await result).toEqual({ success: false })
  expect(ends()).toEqual([])
})

test('a screen whose flow has ended affects neither the next flow nor its route', async () => {
  const { actions } = open()
  await act(async () => {
    // Flow 1 ends and flow 2 starts while the screen of flow 1 is still mounted, so the message
    // below comes from an outdated page.
    actions.completeReauth(false)
    actions.startReauth({ kind: 'acf' })
  })
  await say('acf_complete', '{"digest":{"secret":"s"}}')
  expect([actions.isFlowCurrent(2), ends(), jest.mocked(closeRoute).mock.calls]).toEqual([true, [], []])
})

test('a malformed challenge context is replaced by an empty object', async () => {
  // An array is not a plain record, so the action falls back to 'unknown'. The challenge has no
  // trigger either, which gives '401'.
  open({ kind: 'acf', acfContext: [] as unknown as Record<string, unknown> })
  expect(mockTrack).toHaveBeenCalledWith(
    'acf.mobile.presented',
    expect.objectContaining({ action: 'unknown', trigger: '401' }),
  )
  expect(screen.getByTestId('acf-reauth-webview-page-loading')).toBeTruthy()
})
