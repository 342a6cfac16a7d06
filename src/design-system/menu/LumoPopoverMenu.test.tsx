/*
 * Tests the popover menu from its placement arithmetic to its handling of presses, slides, the
 * keyboard and the app's state. The component tests share a render helper that fakes the trigger's
 * measured position, so a press can open the menu without real layout. Timers are faked because
 * selection and the wait for the keyboard depend on delays, and each test advances them
 * explicitly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { AppState, StatusBar, Text, View } from 'react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { KeyboardController } from 'react-native-keyboard-controller'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import LumoModal from '../modal/LumoModal'
import { ThemeProvider } from '../theme/ThemeProvider'
import { LumoPopoverMenu, type LumoPopoverMenuProps } from './LumoPopoverMenu'
import { estimateMenuHeight } from './menuRowMetrics'
import { placeMenu } from './placeMenu'

const window = { width: 400, height: 800 }
const insets = { top: 40, bottom: 20, left: 0, right: 0 }
const around = { window, insets, anchorOffset: 0 }

// Three rows are estimated at 171 high and the gap is 16. Below the trigger, y is 100 + 40 + 16 =
// 156, and an offset of 8 makes it 148. For the trigger at 700 the menu would end at 927, past the
// limit of 764, so it goes up to 513. Twelve rows do not fit above either and stop at 40 + 16 =
// 56.
test.each([
  ['below its trigger', 3, { ...around, trigger: { y: 100, height: 40 } }, 'down', 156],
  ['higher by the offset', 3, { ...around, trigger: { y: 100, height: 40 }, anchorOffset: 8 }, 'down', 148],
  ['above when there is no room', 3, { ...around, trigger: { y: 700, height: 40 } }, 'up', 700 - 171 - 16],
  ['never under the top bar', 12, { ...around, trigger: { y: 500, height: 40 } }, 'up', 56],
])('a menu opens %s', (_, count, surroundings, placement, y) => {
  expect(placeMenu(estimateMenuHeight(count, 1), surroundings)).toEqual({
    placement,
    frame: { y, left: 16, width: 368, maxHeight: 800 - 20 - 16 - y },
  })
})

const choose = { refund: jest.fn(), edit: jest.fn() }
const items = [
  { id: 'refund', title: 'Refund', onPress: choose.refund },
  { id: 'edit', title: 'Edit', onPress: choose.edit, disabled: true },
]

/**
 * `measureInWindow` reports at once that the trigger is at y 100 with height 40. `wrap` puts the
 * menu inside another host, such as a modal, below the same providers.
 */
function renderMenu(props: Partial<LumoPopoverMenuProps> = {}, wrap = (menu: ReactNode) => menu) {
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(0, 100, 50, 40))
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, ...window }, insets }}>
      <ThemeProvider>
        {wrap(
          <LumoPopoverMenu items={items} {...props}>
            {() => <Text>Actions</Text>}
          </LumoPopoverMenu>,
        )}
      </ThemeProvider>
    </SafeAreaProvider>,
  )
}

beforeEach(() => {
  jest.useFakeTimers()
  // Clears the recorded calls of the shared `choose` mocks, which the counts in the tests rely on.
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

// In the app's window the status bar is added: 100 + 24 + 40 + 16 = 180. In a sheet nothing is
// added, which gives 156.
test.each([
  ['of the app, which is measured from below the status bar', undefined, 180],
  ['of a sheet, which is measured from the top', (menu: ReactNode) => <LumoModal>{menu}</LumoModal>, 156],
])('a menu opens just below its trigger in the window %s', (_, wrap, top) => {
  jest.replaceProperty(StatusBar, 'currentHeight', 24)
  renderMenu({}, wrap)
  fireEvent.press(screen.getByRole('button', { name: 'Open menu' }))
  expect(screen.getByTestId('lumo-popover-menu-container')).toHaveStyle({ top })
})

// The first keyboard is gone as soon as its promise resolves, so 0 ms is enough. The second
// promise never settles, and the menu opens after 500 ms regardless.
test.each([
  ['has gone', async () => undefined, 0],
  ['does not report that it has gone', () => new Promise<void>(() => {}), 500],
])('a menu waits for a keyboard that %s, because its trigger moves with it', async (_, dismiss, wait) => {
  jest.mocked(KeyboardController.isVisible).mockReturnValueOnce(true)
  jest.mocked(KeyboardController.dismiss).mockImplementationOnce(dismiss)
  renderMenu()
  fireEvent.press(screen.getByRole('button', { name: 'Open menu' }))
  expect(screen.queryByText('Refund')).toBeNull()
  // The async variant also lets promise callbacks run, which the resolved dismissal needs even
  // with no time to pass.
  await act(() => jest.advanceTimersByTimeAsync(wait))
  expect(screen.getByText('Refund')).toBeOnTheScreen()
})

test('a chosen action runs after the menu has closed, a disabled one never', () => {
  renderMenu()
  fireEvent.press(screen.getByRole('button', { name: 'Open menu' }))
  fireEvent.press(screen.getByText('Edit'))
  // Pressing a disabled row leaves the menu open.
  expect(screen.getByText('Refund')).toBeOnTheScreen()

  fireEvent.press(screen.getByText('Refund'))
  expect(screen.queryByText('Refund')).toBeNull()
  // Stopping at 99 ms and then adding 1 pins the delay at exactly 100 ms, counted from the press.
  act(() => jest.advanceTimersByTime(99))
  expect(choose.refund).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(1))
  expect(choose.refund).toHaveBeenCalledTimes(1)
  expect(choose.edit).not.toHaveBeenCalled()
})

test.each([
  ['released', State.END, 1],
  ['cancelled by the system', State.CANCELLED, 0],
])('a slide onto a row that is %s', async (_, state, calls) => {
  renderMenu()
  fireEvent.press(screen.getByRole('button', { name: 'Open menu' }))
  // The test renderer computes no layout, so the row's extent is supplied by hand: 0 to 56, which
  // contains the slide's end at y 30.
  fireEvent(screen.getByText('Refund'), 'layout', { nativeEvent: { layout: { y: 0, height: 56 } } })
  await act(async () => {
    fireGestureHandler(getByGestureTestId('menu-slide'), [
      { state: State.BEGAN, y: 10 },
      { state: State.ACTIVE, y: 30 },
      { state, y: 30 },
    ])
    // Goes well past the selection delay, so the count of 0 for a cancelled slide is not just a
    // matter of looking too early.
    await jest.advanceTimersByTimeAsync(200)
  })
  expect(choose.refund).toHaveBeenCalledTimes(calls)
})

test('an open menu closes when the app goes to the background', () => {
  // Spied on before rendering, so that the menu's subscription is recorded.
  const listen = jest.spyOn(AppState, 'addEventListener')
  renderMenu()
  fireEvent.press(screen.getByRole('button', { name: 'Open menu' }))
  // Calls each recorded handler, since the spy does not tell which one belongs to the menu.
  act(() => listen.mock.calls.forEach(([, onChange]) => onChange('background')))
  expect(screen.queryByText('Refund')).toBeNull()
})

test('a controlled menu only calls onOpenChange', () => {
  const onOpenChange = jest.fn()
  renderMenu({ open: false, onOpenChange })
  fireEvent.press(screen.getByRole('button', { name: 'Open menu' }))
  // The parent here never changes `open`, so the request is reported and the menu stays closed.
  expect(onOpenChange.mock.calls).toEqual([[true]])
  expect(screen.queryByText('Refund')).toBeNull()
})
