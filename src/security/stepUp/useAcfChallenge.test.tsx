/*
 * Drives useAcfChallenge through a small screen and checks which answer each caller gets and which
 * analytics events go out. The web page is replaced by a mock that renders nothing and records its
 * props, so a test plays the page by calling the recorded onMessage. The usual path is start, ask,
 * a page message, and then awaiting the answer. The recorded calls are shared by the helpers and
 * the tests, so they are cleared before each test.
 */
import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Platform } from 'react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import showToast from '@/design-system/toast/showToast'
import type { WebPageProps } from '@/platform/webPage.types'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useAcfChallenge } from './useAcfChallenge'
import { timeBucket } from './useAcfFlowTracking'

const mockPage = jest.fn<null, [WebPageProps]>(() => null)
const mockTrack = jest.fn(async (_name: string, _fields: Record<string, unknown>) => true)
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('@/platform/webPage', () => ({ WebPage: (props: WebPageProps) => mockPage(props) }))
jest.mock('@/session/access/useHasFeatureFlag', () => ({ useHasFeatureFlag: jest.fn(() => false) }))
jest.mock('@/design-system/toast/showToast')
jest.mock('@/transport/http/useWebViewCookies', () => ({
  useWebViewCookies: () => ({ cookies: [], isLoading: false }),
}))
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))

type Ask = ReturnType<typeof useAcfChallenge>['triggerAcfChallenge']

function start() {
  let ask: Ask = () => Promise.resolve(null)
  function Screen() {
    const { triggerAcfChallenge, modal } = useAcfChallenge({ trigger: 'test' })
    // Without a dependency list this runs after every render, so ask follows the callback of the
    // latest render and its view of the feature flag.
    useEffect(() => void (ask = triggerAcfChallenge))
    return modal
  }
  const { unmount } = render(<Screen />, { wrapper: ThemeProvider })
  return {
    unmount,
    ask: async (context: Parameters<Ask>[0]) => {
      let answer: ReturnType<Ask> = Promise.resolve(null)
      await act(async () => void (answer = ask(context)))
      // The promise travels inside an object because an async function would otherwise wait for
      // it, and it may settle only after a message that the test has yet to send.
      return { answer }
    },
  }
}

/**
 * By default the message goes to the page props of the latest render. Passing older props imitates
 * a message from a page whose challenge has ended.
 */
const say = (name: string, message = '', page = mockPage.mock.lastCall?.[0]) =>
  act(async () => page?.onMessage?.({ name, message, cookies: [] }))
const complete = (secret: string) => say('acf_complete', JSON.stringify({ digest: { secret } }))
const tracked = (name: string) =>
  mockTrack.mock.calls.filter(([event]) => event === `acf.mobile.${name}`).map(([, fields]) => fields)

afterEach(() => {
  jest.useRealTimers()
  jest.replaceProperty(Platform, 'OS', 'android')
})
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'debug').mockImplementation()
})

test('a passed challenge resolves once with its secret', async () => {
  const { answer } = await start().ask({ action: 'pay' })
  // Taken while the challenge is open, so that the two late messages reach the handlers of this
  // challenge even if the page renders again.
  const page = mockPage.mock.lastCall?.[0]
  await complete('first')
  await say('acf_complete', '{"digest":{"secret":"second"}}', page)
  await say('acf_cancelled', '', page)
  expect(await answer).toEqual({ secret: 'first', metadata: undefined })
  expect(tracked('completed')).toEqual([expect.objectContaining({ action: 'pay' })])
  expect(tracked('cancelled')).toEqual([])
})

test('a second challenge takes the place of the first', async () => {
  const { ask, unmount } = start()
  const first = await ask({ action: 'one' })
  const second = await ask({ action: 'two' })
  expect(await first.answer).toBeNull()
  const [one, two] = tracked('presented')
  expect([one?.action, two?.action]).toEqual(['one', 'two'])
  expect(one?.acf_flow_id).not.toBe(two?.acf_flow_id)
  unmount()
  expect(await second.answer).toBeNull()
})

test('on iOS, nothing that may open a window follows before the closing one has gone', async () => {
  jest.useFakeTimers()
  jest.replaceProperty(Platform, 'OS', 'ios')
  const closeWindow = () => act(() => jest.advanceTimersByTimeAsync(1000))
  const { ask, unmount } = start()
  const first = await ask({ action: 'one' })
  const answers: unknown[] = []
  void first.answer.then((answer) => answers.push(answer))
  await complete('first')
  const second = await ask({ action: 'two' })
  // The first window is still closing, so its caller has no answer yet and the second challenge is
  // queued: only 'one' counts as presented.
  expect([answers, tracked('presented')]).toEqual([[], [expect.objectContaining({ action: 'one' })]])

  await closeWindow()
  expect(answers).toEqual([{ secret: 'first', metadata: undefined }])
  expect(tracked('presented')).toHaveLength(2)
  // The caller is still waiting when the screen goes.
  await complete('second')
  // The completion has already emptied the pending slot, so the unmount finds nothing to cancel
  // and cannot replace the secret with null.
  unmount()
  await closeWindow()
  expect(await second.answer).toMatchObject({ secret: 'second' })
})

test.each([
  ['no_context', false, null],
  ['webview_disabled', true, { action: 'pay' }],
])('nothing opens for %s', async (reason, isOff, context) => {
  jest.mocked(useHasFeatureFlag).mockReturnValue(isOff)
  const { answer } = await start().ask(context)
  expect(await answer).toBeNull()
  expect(mockPage).not.toHaveBeenCalled()
  expect(tracked('programmatic.no_completion')).toEqual([{ trigger: 'test', reason }])
  expect(jest.mocked(showToast).mock.calls).toEqual(
    isOff ? [['error', 'Authentication method not supported']] : [],
  )
})

// Limits are exclusive: 1999 is below 2000, while 2000 itself moves on to the next bucket, and
// 10000 is below no limit and gets the fallback.
test.each([
  [1999, 'lt_2s'],
  [2000, '2_5s'],
  [9999, '5_10s'],
  [10_000, 'gt_10s'],
])('%i ms fall into %s', (milliseconds, bucket) => expect(timeBucket(milliseconds)).toBe(bucket))
