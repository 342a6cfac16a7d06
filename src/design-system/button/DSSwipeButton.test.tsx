/*
 * Tests the swipe button at two levels: the geometry as plain functions, and the component through
 * accessibility events, which confirm without a simulated drag. Fake timers let the tests step
 * over the time the thumb needs to return.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { ThemeProvider } from '../theme/ThemeProvider'
import { DSSwipeButton, type DSSwipeButtonProps } from './DSSwipeButton'
import { isConfirmed, thumbUnderFinger } from './swipeGeometry'

// The columns are the track width, the thumb position, the release speed and the expected result.
// On a track of 343, the pairs 204 and 203, and 92 and 91, lie on either side of a limit.
test.each([
  ['slow, far enough', 343, 204, 0, true],
  ['slow, too short', 343, 203, 0, false],
  ['fast, a good part of the way', 343, 92, 900, true],
  ['fast, but hardly moved', 343, 91, 5000, false],
  ['not laid out yet', 0, 4, 5000, false],
  ['no room to travel', 52, 4, 5000, false],
])('a release %s', (_, trackWidth, thumbX, speed, confirmed) => {
  expect(isConfirmed(thumbX, speed, trackWidth)).toBe(confirmed)
})

test('the thumb stays on its track', () => {
  // The thumb rests at 4, so a drag of 100 puts it at 104. A drag of -50 is held at 4, and one of
  // 1000 at 291, which is 52 short of the track's width.
  expect([-50, 100, 1000].map((distance) => thumbUnderFinger(distance, 343))).toEqual([4, 104, 291])
  expect(thumbUnderFinger(100, 0)).toBe(4)
})

const onSwipeComplete = jest.fn()
/**
 * The given props are spread last, so a test can replace any default.
 */
const button = (props: Partial<DSSwipeButtonProps> = {}) => (
  <ThemeProvider>
    <DSSwipeButton label="Slide to pay" onSwipeComplete={onSwipeComplete} {...props} />
  </ThemeProvider>
)
const activate = () =>
  fireEvent(screen.getByRole('button', { name: 'Slide to pay' }), 'accessibilityAction', {
    nativeEvent: { actionName: 'activate' },
  })

beforeEach(() => {
  jest.useFakeTimers()
  onSwipeComplete.mockClear()
})
afterEach(() => jest.useRealTimers())

test('a confirmation fires once, until the thumb returns', () => {
  render(button())
  activate()
  activate()
  expect(onSwipeComplete).toHaveBeenCalledTimes(1)
  // The second call above came too early and was ignored; after 350 ms the thumb is back and the
  // next one counts.
  act(() => jest.advanceTimersByTime(350))
  activate()
  expect(onSwipeComplete).toHaveBeenCalledTimes(2)
})

test('VoiceOver confirms with a double tap, and lists no action called "activate"', () => {
  // Replaced for the render only and restored at once, so the rest of the test runs on the usual
  // platform.
  const system = jest.replaceProperty(Platform, 'OS', 'ios')
  render(button())
  system.restore()
  const control = screen.getByRole('button', { name: 'Slide to pay' })
  expect(control).toHaveProp('accessibilityActions', [])
  fireEvent(control, 'accessibilityTap')
  expect(onSwipeComplete).toHaveBeenCalledTimes(1)
})

test('nothing can be confirmed while loading, however long it takes', () => {
  const { rerender } = render(button())
  activate()
  rerender(button({ isLoading: true }))
  // Far longer than the 350 ms of a normal return, so only `isLoading` can still be blocking the
  // button.
  act(() => jest.advanceTimersByTime(5000))
  activate()
  expect(onSwipeComplete).toHaveBeenCalledTimes(1)
  expect(screen.getByRole('button', { busy: true })).toBeDisabled()

  rerender(button({ isLoading: false }))
  // Works without advancing the timers: the end of loading makes the button ready again.
  activate()
  expect(onSwipeComplete).toHaveBeenCalledTimes(2)
})

test('a disabled one does nothing', () => {
  render(button({ disabled: true }))
  activate()
  expect(onSwipeComplete).not.toHaveBeenCalled()
})
