/*
 * Drives the hook with fake timers to check when loading ends and that no timer is left behind.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useSimulatedSearch } from './useSimulatedSearch'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('is loading for a while after the last keystroke, and never with an empty query', () => {
  const { result, unmount } = renderHook(useSimulatedSearch)
  const type = (text: string) => act(() => result.current.handleChangeText(text))
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
  type('a')
  wait(1000)
  // Restarts the wait. Counted from the first keystroke, loading would have ended 500 ms after
  // this one.
  type('ab')
  wait(1499)
  expect(result.current).toMatchObject({ query: 'ab', loading: true })
  wait(1)
  expect(result.current.loading).toBe(false)

  type('abc')
  // Clears while an answer is pending, so the timer must go too.
  act(result.current.handleClear)
  expect(result.current).toMatchObject({ query: '', loading: false })
  expect(jest.getTimerCount()).toBe(0)
  type('a')
  unmount()
  expect(jest.getTimerCount()).toBe(0)
})
