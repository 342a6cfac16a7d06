/*
 * Runs the store, the provider and two hosts together, with fake timers to step through a toast's
 * lifetime. The store is a module-level object shared by all the tests here, so each test ends by
 * hiding whatever toast is left.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo, Platform } from 'react-native'
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import { getAnimatedStyle } from 'react-native-reanimated'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeProvider } from '../theme/ThemeProvider'
import LumoAndroidToastHost from './LumoAndroidToastHost'
import { LumoToastProvider } from './LumoToastContext'
import showToast, { hideToast } from './showToast'
import { LUMO_TOAST_VISIBILITY_TIME_MS, toastStore } from './toastStore'

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}

/**
 * The first host stands for the root layout, the second for a sheet. The second stays mounted and
 * only its `active` flag follows `isModalOpen`; with `isStarting` and no open sheet, no host is
 * active.
 */
function App({ isModalOpen = false, isStarting = false, isAboveKeyboard = false }) {
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <ThemeProvider>
        <LumoToastProvider>
          {!isStarting && <LumoAndroidToastHost />}
          <LumoAndroidToastHost active={isModalOpen} isAboveKeyboard={isAboveKeyboard} />
        </LumoToastProvider>
      </ThemeProvider>
    </SafeAreaProvider>
  )
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  // Runs before the mocks and the fake timers are removed, so a leftover toast cannot appear in
  // the next test.
  act(hideToast)
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test('a toast stays for its full duration, counted from the latest one shown', () => {
  render(<App />)
  act(() => showToast('success', 'Card frozen'))
  act(() => jest.advanceTimersByTime(LUMO_TOAST_VISIBILITY_TIME_MS - 1))
  act(() => showToast('error', 'Card not saved'))
  expect(screen.queryByText('Card frozen')).toBeNull()
  // Nearly two durations have passed since the first toast, but one millisecond less than a full
  // one since the second. A timer left over from the first would have removed it by now.
  act(() => jest.advanceTimersByTime(LUMO_TOAST_VISIBILITY_TIME_MS - 1))
  expect(screen.getByText('Card not saved')).toBeOnTheScreen()
  act(() => jest.advanceTimersByTime(1))
  expect(screen.queryByText('Card not saved')).toBeNull()
})

test('a screen reader speaks a toast once, also when the sheet that showed it closes', () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  // `spyOn` returns an existing mock if the function already is one, so earlier calls are cleared.
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear()
  const { rerender } = render(<App isModalOpen />)
  act(() => showToast('error', 'Card not saved'))
  expect(screen.getByTestId('toast')).toHaveProp('accessibilityLiveRegion', 'polite')
  // Closing the sheet hands the same toast to the root host, which mounts a new card for it. That
  // card must not be a live region, or the text would be spoken again.
  rerender(<App />)
  expect(screen.getByTestId('toast')).toHaveProp('accessibilityLiveRegion', 'none')
  expect(announce.mock.calls).toEqual([['Card not saved', { queue: true }]])
})

test('a toast that does not hide by itself stays until it is tapped', () => {
  render(<App />)
  act(() => showToast('error', 'Tap to try again', { autoHide: false, onPress: hideToast }))
  act(() => jest.advanceTimersByTime(LUMO_TOAST_VISIBILITY_TIME_MS * 10))
  fireEvent.press(screen.getByText('Tap to try again'))
  expect(screen.queryByText('Tap to try again')).toBeNull()
})

test('a toast raised before any host is mounted waits for one, then stays for its full duration', () => {
  const { rerender } = render(<App isStarting />)
  act(() => showToast('info', 'Welcome back'))
  // No host is mounted during this time. If the countdown began at `showToast`, the toast would be
  // gone before the host appears.
  act(() => jest.advanceTimersByTime(LUMO_TOAST_VISIBILITY_TIME_MS * 2))
  rerender(<App />)
  act(() => jest.advanceTimersByTime(LUMO_TOAST_VISIBILITY_TIME_MS - 1))
  expect(screen.getByText('Welcome back')).toBeOnTheScreen()
  act(() => jest.advanceTimersByTime(1))
  expect(screen.queryByText('Welcome back')).toBeNull()
})

test('the layer that opened last renders the toast, and only its first appearance is animated', () => {
  const animated: boolean[] = []
  // Taken before the spy replaces it, since looking it up on the store inside the mock would
  // recurse.
  const { shouldAnimateToast } = toastStore
  // Has to be installed before `render`, because the provider reads the function from the store as
  // it renders.
  jest.spyOn(toastStore, 'shouldAnimateToast').mockImplementation((...question) => {
    const answer = shouldAnimateToast(...question)
    animated.push(answer)
    return answer
  })
  const { rerender } = render(<App isModalOpen />)
  act(() => showToast('success', 'Saved'))
  // Both hosts are active here, so a single match shows that only one of them draws the toast.
  expect(screen.getAllByText('Saved')).toHaveLength(1)
  rerender(<App isModalOpen={false} />)
  expect(screen.getAllByText('Saved')).toHaveLength(1)
  // One answer for the sheet's presenter, which animates, and one for the root's after the sheet
  // closes, which does not.
  expect(animated).toEqual([true, false])
})

test('a late dismissal of an older toast leaves the current one', () => {
  render(<App />)
  act(() => showToast('info', 'First'))
  const first = toastStore.getState().activeToast
  act(() => showToast('info', 'Second'))
  // Mimics an `onHide` that arrives after its toast was replaced: the id no longer matches the
  // active toast.
  act(() => toastStore.dismissToast(first?.id ?? -1))
  expect(screen.getByText('Second')).toBeOnTheScreen()
})

// The gap is 24 points and the bottom inset 0, so a 300-point keyboard gives 324. In a layer that
// already moves with the keyboard, only the gap remains.
test.each([
  ['above the open keyboard', false, 324],
  ['where it is in a sheet that the keyboard has lifted', true, 24],
])('a toast is drawn %s', (_, isAboveKeyboard, bottom) => {
  const height = { get: () => -300 }
  jest
    .mocked(useReanimatedKeyboardAnimation)
    .mockReturnValue({ height } as ReturnType<typeof useReanimatedKeyboardAnimation>)
  render(<App isModalOpen isAboveKeyboard={isAboveKeyboard} />)
  act(() => showToast('error', 'Not saved'))
  const place = screen.getByTestId('toast')
  expect(getAnimatedStyle(place)).toMatchObject({ bottom })
})
