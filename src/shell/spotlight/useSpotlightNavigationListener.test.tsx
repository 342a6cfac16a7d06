/*
 * Renders a small in-memory route tree and checks that the hook ends the home visit through the
 * parent navigator alone. The mocked tour action records the call, and the mocked reauthentication
 * is idle, so that it cannot excuse a departure.
 */
import { act, renderAsync } from '@testing-library/react-native'
import { ExpoRoot, router, Stack } from 'expo-router'
import { inMemoryContext } from 'expo-router/build/testing-library/context-stubs'
import { useSpotlightNavigationListener } from './useSpotlightNavigationListener'

const mockEndHomeVisit = jest.fn()
jest.mock('@/ui/screen/SpotlightTour/useSpotlightTour', () => ({
  useSpotlightTourActions: () => ({ endHomeVisit: mockEndHomeVisit }),
}))
jest.mock('@/security/reauth/ReauthContext', () => ({
  useReauthContext: () => ({ reauthenticating: false, presentation: null, presentationBlocked: false }),
}))

/** As in a browser, where the stack ignores its `screenListeners`. */
function StackWithoutListeners() {
  // The returned listeners are dropped on purpose, which leaves the parent's state event as the
  // only source.
  useSpotlightNavigationListener('(root)')
  return <Stack />
}

test('a flow over the tabs ends the visit even when the stack calls no listener, a step within them does not', async () => {
  const routes = inMemoryContext({
    _layout: () => <Stack />,
    '(merchant)/_layout': StackWithoutListeners,
    '(merchant)/(root)/_layout': () => <Stack />,
    '(merchant)/(root)/home': () => null,
    '(merchant)/(root)/payments': () => null,
    '(merchant)/refund': () => null,
  })
  await renderAsync(<ExpoRoot context={routes} location="/home" />)
  // Home and payments both lie inside "(root)", so the watched route stays on top of its stack.
  await act(async () => router.push('/payments'))
  expect(mockEndHomeVisit).not.toHaveBeenCalled()

  // Refund is a sibling of "(root)" and covers it.
  await act(async () => router.push('/refund'))
  expect(mockEndHomeVisit).toHaveBeenCalled()
})
