/*
 * Steps the debounce hook through a series of texts on fake timers.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useDebouncedText } from './useDebouncedText'

test('the text settles after the last change, also when it is cleared', () => {
  jest.useFakeTimers()
  const { result, rerender } = renderHook((text: string) => useDebouncedText(text, 400), {
    initialProps: 'a',
  })
  const type = (text: string, pauseMs: number) => {
    rerender(text)
    act(() => jest.advanceTimersByTime(pauseMs))
    return result.current
  }
  // Typing "ada" again does not restart its timer: 399 ms and 1 ms add up to the delay of 400.
  expect([type('ad', 399), type('ada', 399), type('ada', 1), type('', 399), type('', 1)]).toEqual([
    'a',
    'a',
    'ada',
    'ada',
    '',
  ])
})
