/*
 * Checks where a drop-down is placed and what menus report when they open, close or run an entry.
 * The mocked hook reads a variable on each call, so a test picks the kind of menu before it
 * renders. Entries and `onOpenChange` write to one shared mock, which lets assertions cover the
 * order of events as well as their number.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeProvider } from '../theme/ThemeProvider'
import { DSMenu, type DSMenuProps } from './DSMenu'
import { MenuView } from './MenuView'
import { placeDropDown } from './placeDropDown'

/**
 * Jest hoists `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names start with `mock`.
 */
let mockIsNative = true
jest.mock('@/session/access/useNewUI', () => ({ useNativeMenus2026: () => mockIsNative }))

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 40, bottom: 20, left: 0, right: 0 },
}
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <ThemeProvider>{children}</ThemeProvider>
  </SafeAreaProvider>
)

test.each([
  ['under its anchor', { x: 100, y: 100, width: 50, height: 40 }, { left: 100, top: 140 }],
  ['above it when there is no room', { x: 100, y: 700, width: 50, height: 40 }, { left: 100, top: 500 }],
  ['wholly on the screen', { x: 350, y: 0, width: 50, height: 4 }, { left: 192, top: 48 }],
])('a menu opens %s', (_, anchor, place) => {
  // In the second case 700 + 40 + 200 = 940 passes the bottom inset at 780, so top is 700 - 200 =
  // 500. The third is held 8 from the limits: left 400 - 200 - 8 = 192, top 40 + 8 = 48.
  expect(placeDropDown(anchor, { width: 200, height: 200 }, metrics.frame, metrics.insets)).toEqual(place)
})

const heard = jest.fn()
const items = [
  { id: 'day', title: 'Daily', selected: true, onPress: () => heard('daily') },
  { id: 'week', title: 'Weekly', onPress: () => heard('weekly') },
  { id: 'year', title: 'Yearly', disabled: true, onPress: () => heard('yearly') },
]
const showMenu = (props: Partial<DSMenuProps> = {}) =>
  render(
    <DSMenu items={items} accessibilityLabel="Interval" onOpenChange={heard} {...props}>
      {(isOpen, hasOptions) => <Text>{`${isOpen ? 'open' : 'closed'} ${hasOptions}`}</Text>}
    </DSMenu>,
    { wrapper },
  )

beforeEach(() => {
  mockIsNative = true
  heard.mockClear()
})

test('a native menu acts once, after its window has closed, even if its trigger has gone meanwhile', () => {
  jest.useFakeTimers()
  showMenu()
  fireEvent.press(screen.getByText('closed true'))
  expect(screen.getByText('open true')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Yearly'))
  // Only the opening was heard: pressing the disabled entry neither ran it nor closed the menu.
  expect(heard.mock.calls).toEqual([[true]])

  const entry = screen.getByText('Weekly')
  // Sharing one `act` delays the rerender, so the row is still mounted for the second press and
  // the pending selection has to stop it.
  act(() => {
    fireEvent.press(entry)
    fireEvent.press(entry)
  })
  expect(screen.queryByText('Weekly')).toBeNull()
  expect(heard).not.toHaveBeenCalledWith('weekly')
  // Unmounting before the timers run shows that the pending choice outlives its trigger.
  screen.unmount()
  jest.runAllTimers()
  expect(heard.mock.calls.filter(([event]) => event === 'weekly')).toHaveLength(1)
  expect(heard).toHaveBeenLastCalledWith('weekly')
  jest.useRealTimers()
})

test.each([true, false])('with a single thing to choose there is no menu (native: %s)', (isNative) => {
  mockIsNative = isNative
  // `slice(1)` leaves Weekly enabled and Yearly disabled, so one choice counts and `hasOptions` is
  // false.
  showMenu({ items: items.slice(1), disableWhenSingleOption: true })
  fireEvent.press(screen.getByText('closed false'))
  expect(heard).not.toHaveBeenCalled()
  expect(screen.queryByRole('button')).toBeNull()
})

test('an entry without an id reports its title, also from a submenu, and hidden ones are left out', () => {
  render(
    <MenuView
      onPressAction={({ nativeEvent }) => heard(nativeEvent.event)}
      onCloseMenu={() => heard('closed')}
      actions={[
        { title: 'Secret', attributes: { hidden: true } },
        { title: 'More', subactions: [{ title: 'Monthly' }] },
      ]}
    >
      <Text>Open</Text>
    </MenuView>,
    { wrapper },
  )
  fireEvent.press(screen.getByText('Open'))
  expect(screen.queryByText('Secret')).toBeNull()
  expect(screen.queryByText('Monthly')).toBeNull()
  fireEvent.press(screen.getByText('More'))
  fireEvent.press(screen.getByText('Monthly'))
  // The parent entry More reports nothing, and the choice is reported before the close.
  expect(heard.mock.calls).toEqual([['Monthly'], ['closed']])
})
