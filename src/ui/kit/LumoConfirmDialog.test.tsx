/*
 * Checks when an answer to the confirm dialog takes effect. On iOS the callback must wait until
 * the dialog has gone, however that becomes known, and then run exactly once; on Android it runs
 * during the press.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Modal, Platform } from 'react-native'
import { TestPhone } from '@/design-system/testing'
import LumoConfirmDialog from './LumoConfirmDialog'

const discard = jest.fn()

/**
 * Hides the dialog at the start of both callbacks, as the dialog requires of its callers.
 */
function Question() {
  const [isVisible, setIsVisible] = useState(true)
  return (
    <LumoConfirmDialog
      isVisible={isVisible}
      confirmText="Discard"
      onConfirm={() => {
        setIsVisible(false)
        discard()
      }}
      onDismiss={() => setIsVisible(false)}
    />
  )
}

beforeEach(() => {
  jest.useFakeTimers()
  discard.mockClear()
})
afterEach(() => {
  // Undoes the replaced `Platform.OS`, which the Android test must not inherit.
  jest.restoreAllMocks()
  jest.useRealTimers()
})

const reportDismissal = () => screen.UNSAFE_getByType(Modal).props.onDismiss()

test.each<[string, () => void]>([
  ['the system reports that the dialog has gone', reportDismissal],
  ['no report comes', () => jest.advanceTimersByTime(1000)],
  ['the dialog is removed with its screen', () => screen.rerender(<></>)],
])('on iOS, an answer acts once, after %s', (_, end) => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  render(<Question />, { wrapper: TestPhone })
  const button = screen.getByText('Discard')
  fireEvent.press(button)
  // The second press plays a double tap and must not add another answer.
  fireEvent.press(button)
  expect(screen.UNSAFE_getByType(Modal).props.visible).toBe(false)
  expect(discard).not.toHaveBeenCalled()
  act(end)
  // Gives a fallback timer that was not cleared the time to fire, which would show up as a second
  // call.
  act(() => jest.advanceTimersByTime(1000))
  expect(discard).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Discard')).toBeNull()
})

test('on Android, which reports no dismissal, an answer acts at once', () => {
  render(<Question />, { wrapper: TestPhone })
  fireEvent.press(screen.getByText('Discard'))
  expect(discard).toHaveBeenCalledTimes(1)
})
