/*
 * Checks that a sign-in choice made through the launch state, before or while LandingScreen
 * mounts, opens the sign-in route exactly once. StrictMode runs effects twice in development,
 * which would expose a repeated push.
 */
import { act, render } from '@testing-library/react-native'
import { StrictMode } from 'react'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { router } from '@/navigation/router'
import { launch } from '@/shell/launch/launch'
import { LandingScreen } from './LandingScreen'

jest.mock('expo-router', () => ({ useIsFocused: () => true }))
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }))
jest.mock('@/platform/interactions', () => ({ runAfterInteractions: () => () => undefined }))
jest.mock('@/navigation/router', () => ({ router: { push: jest.fn() } }))
jest.mock('./Authentication', () => ({ Authentication: () => null }))

test('a tap that began before this screen stood is followed once, also where effects run twice', () => {
  jest.useFakeTimers()
  const texts = { lead: '', signIn: '', createAccount: '' }
  // The touch has begun but no button is chosen yet.
  const landing = { texts, chosen: null, isTouched: true }
  launch.set({ ...launch.getState(), landing })
  render(
    <StrictMode>
      <ThemeProvider>
        <LandingScreen />
      </ThemeProvider>
    </StrictMode>,
  )
  act(() => jest.advanceTimersByTime(1000))
  // toBe compares identity, so the pending landing must be left in place, not replaced by an equal
  // copy.
  expect(launch.getState().landing).toBe(landing)
  act(() => launch.set({ ...launch.getState(), landing: { texts, chosen: 'signIn' } }))
  act(() => jest.advanceTimersByTime(1000))
  // Comparing the whole call list checks the route and the count together.
  expect(jest.mocked(router.push).mock.calls).toEqual([['/(signedOut)/(signIn)']])
})
