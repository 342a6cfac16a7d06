/*
 * Checks that the hook's text changes exactly when it should and that no timer outlives the
 * component. With fake timers the clock moves only when a test advances it.
 */
import { act, renderHook } from '@testing-library/react-native'

import { IntlProvider } from '../config/IntlProvider'
import { testIntlConfig } from '../testIntlConfig'
import { useFormatRelativeTime } from './useFormatRelativeTime'

const DAY = 86_400

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2026, 5, 1) }))
afterEach(() => jest.useRealTimers())

function show(seconds: number) {
  // Created outside the wrapper, so that re-renders get the same config object.
  const config = testIntlConfig('en-US')
  const date = Date.now() + seconds * 1000
  return renderHook(() => useFormatRelativeTime(date), {
    wrapper: ({ children }) => <IntlProvider config={config}>{children}</IntlProvider>,
  })
}

// `wait` is the time to the next change. At -90 seconds the text reads "1 minute ago" until -120,
// hence 30. The last row waits 2,678,400,000 ms, beyond the 2,147,483,647 that one timer can hold.
test.each([
  [-30, 1, '30 seconds ago', '31 seconds ago'],
  [-59, 1, '59 seconds ago', '1 minute ago'],
  [-60, 60, '1 minute ago', '2 minutes ago'],
  [-90, 30, '1 minute ago', '2 minutes ago'],
  [120, 60, 'in 2 minutes', 'in 1 minute'],
  [60, 1, 'in 1 minute', 'in 59 seconds'],
  [1, 1, 'in 1 second', 'now'],
  [0, 1, 'now', '1 second ago'],
  [-6 * DAY, DAY, '6 days ago', '1 week ago'],
  // Longer than a platform timer can wait.
  [-31 * DAY, 31 * DAY, '1 month ago', '2 months ago'],
])('%d seconds from now changes after %d seconds: %s, %s', (seconds, wait, before, after) => {
  const { result, unmount } = show(seconds)
  expect(result.current).toBe(before)
  act(() => jest.advanceTimersByTime(wait * 1000 - 1))
  expect(result.current).toBe(before)
  act(() => jest.advanceTimersByTime(1))
  expect(result.current).toBe(after)
  unmount()
  // The change has started a new timer by now, so zero proves that unmounting cancels it.
  expect(jest.getTimerCount()).toBe(0)
})
