/*
 * Tests when `useAppStateEffects` hides the launch splash, using the real deep link store and a
 * hand-made phase context. `launch` renders the hook and returns a function that moves it to
 * another phase and gives back how often the splash has been hidden since. The link store outlives
 * a test, so it is cleared before each one.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { clearPersistedIntent, dispatch } from '@/navigation/deepLinks/deepLinkIntentStore'
import { parseDeepLink } from '@/navigation/deepLinks/parseDeepLink'
import { launchSplash } from '@/platform/launchSplash'
import type { AppPhase } from '@/session/phase/AppPhase'
import { AppStateContext } from '@/session/phase/AppStateContext'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { navigateToUpdateRequired } from '@/transport/http/updateRequired'
import { useAppStateEffects } from './useAppStateEffects'

jest.mock('@/platform/launchSplash', () => ({ launchSplash: { hide: jest.fn() } }))
jest.mock('@/navigation/routeToWithoutBackstack')

const signedIn: AppPhase = {
  kind: 'signed_in',
  session: {} as SessionInfo,
  postSignInRoute: null,
}
const starting: AppPhase = { kind: 'awaiting_biometric', bufferedCredentials: null }

beforeEach(clearPersistedIntent)

const receiveLink = () => dispatch({ type: 'DEEP_LINK_RECEIVED', link: parseDeepLink('/payments/pi_1') })

function launch() {
  jest.mocked(launchSplash.hide).mockClear()
  // The wrapper reads this variable on each render, so reassigning it and rerendering changes the
  // phase that the hook sees.
  let phase = starting
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AppStateContext value={{ phase, dispatch: jest.fn(), prevPhaseRef: { current: null } }}>
      {children}
    </AppStateContext>
  )
  const { rerender } = renderHook(useAppStateEffects, { wrapper })
  return (next: AppPhase) => {
    phase = next
    rerender({})
    return jest.mocked(launchSplash.hide).mock.calls.length
  }
}

test('the splash hides once, and not before the launch link has been opened', () => {
  receiveLink()
  const enter = launch()
  expect(enter(signedIn)).toBe(0)
  act(clearPersistedIntent)
  expect(enter(signedIn)).toBe(1)
  expect(enter(starting)).toBe(1)
  expect(enter(signedIn)).toBe(1)
})

test('a link holds the splash for ten seconds at most, also across a switch of account', () => {
  jest.useFakeTimers()
  receiveLink()
  const enter = launch()
  enter(signedIn)
  act(() => jest.advanceTimersByTime(9999))
  const switching = { kind: 'transitioning' } as AppPhase
  // After 9,999 ms the splash still holds. Moving from `signed_in` to `transitioning` keeps the
  // link's hold unbroken, so the timer is not restarted and one more millisecond ends it.
  expect(enter(switching)).toBe(0)
  act(() => jest.advanceTimersByTime(1))
  expect(enter(switching)).toBe(1)
  jest.useRealTimers()
})

test('the splash hides when an app update is required', () => {
  const enter = launch()
  act(() => void navigateToUpdateRequired('rest_response'))
  // `awaiting_biometric` holds the splash by itself, so this hide can only come from the required
  // update.
  expect(enter(starting)).toBe(1)
})
