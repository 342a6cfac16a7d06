/*
 * Checks how a bottom sheet opens, closes and reports its dismissal, and how SelectBottomSheet
 * handles its options and a resized window. The tests drive the sheets through one shared ref and
 * advance fake timers by hand, so they can look at the state just before and just after a sheet
 * closes. A minimal navigation object captures the listener through which a test can leave the
 * screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationContext } from 'expo-router/react-navigation'
import { createRef, type ReactNode } from 'react'
import { Dimensions, StyleSheet, Text } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import LumoBottomSheet, { type LumoBottomSheetHandle } from './LumoBottomSheet'
import { SelectBottomSheet } from './SelectBottomSheet'

const sheet = createRef<LumoBottomSheetHandle>()
const onDismiss = jest.fn()
let leaveScreen = () => undefined as void

/**
 * Whatever event is subscribed to, its listener lands in `leaveScreen`, where the latest one wins.
 * Unsubscribing does nothing.
 */
const navigation = {
  addListener: (_event: string, listener: () => void) => {
    leaveScreen = listener
    return () => undefined
  },
}

/**
 * The initial metrics let SafeAreaProvider render its children at once, without waiting for a
 * native measurement.
 */
function renderSheet(content: ReactNode, isInNavigator = false) {
  const metrics = {
    frame: { x: 0, y: 0, width: 400, height: 800 },
    insets: { top: 0, bottom: 0, left: 0, right: 0 },
  }
  return render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ThemeProvider>
        <NavigationContext value={isInNavigator ? (navigation as never) : undefined}>
          {content}
        </NavigationContext>
      </ThemeProvider>
    </SafeAreaProvider>,
  )
}

const renderPlainSheet = (isInNavigator?: boolean) =>
  renderSheet(
    <LumoBottomSheet ref={sheet} title="Filters" onDismiss={onDismiss}>
      <Text>Content</Text>
    </LumoBottomSheet>,
    isInNavigator,
  )

const present = () => act(() => sheet.current?.present())
const dismiss = () => act(() => sheet.current?.dismiss())
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
const isShown = () => screen.queryByText('Content') !== null

beforeEach(() => {
  jest.useFakeTimers()
  onDismiss.mockClear()
})
afterEach(() => jest.useRealTimers())

test('two dismissals in a row are reported once, after the sheet has closed', () => {
  renderPlainSheet()
  expect(isShown()).toBe(false)
  present()
  expect(isShown()).toBe(true)
  dismiss()
  wait(100)
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  // The wait runs from the latest dismissal: the second one comes at 100 ms, so the sheet is still
  // shown at 399 ms and gone at 400 ms, with a single report.
  wait(299)
  expect([isShown(), onDismiss.mock.calls.length]).toEqual([true, 0])
  wait(1)
  expect([isShown(), onDismiss.mock.calls.length]).toEqual([false, 1])
})

test('a dismissal of a hidden sheet is reported as well', () => {
  renderPlainSheet()
  dismiss()
  wait(300)
  expect(onDismiss).toHaveBeenCalledTimes(1)
})

test('a sheet presented while closing stays open, and onDismiss is not called', () => {
  renderPlainSheet()
  present()
  wait(400)
  dismiss()
  wait(200)
  // Only 200 of the 300 ms have passed, so this call has to cancel the pending close. The long
  // wait after it would expose a timer that was left running.
  present()
  wait(1000)
  expect([isShown(), onDismiss.mock.calls.length]).toEqual([true, 0])
})

test('a sheet dismissed before it slides in stays closed', () => {
  renderPlainSheet()
  present()
  wait(20)
  dismiss()
  // Long enough for a delayed start of the opening to show the sheet again, if the dismissal had
  // not cancelled it.
  wait(1000)
  expect([isShown(), onDismiss.mock.calls.length]).toEqual([false, 1])
})

test.each([
  ['its screen is left', () => act(() => leaveScreen())],
  ['it is taken away', () => screen.unmount()],
])('nothing is reported when %s during a dismissal', (_, leave) => {
  // The sheet needs the navigation object here, since the first case leaves the screen through the
  // captured listener.
  renderPlainSheet(true)
  present()
  dismiss()
  leave()
  wait(1000)
  expect(onDismiss).not.toHaveBeenCalled()
})

test('a sheet of options fits a window that is smaller than the screen was at the start', () => {
  const window = { width: 400, height: 400, scale: 2, fontScale: 1 }
  const before = Dimensions.get('window')
  renderSheet(<SelectBottomSheet ref={sheet} title="Country" groups={[]} onSelect={jest.fn()} />)
  // The window shrinks after the first render but before the sheet opens. The limits expected
  // below are 50% and 90% of the new height of 400, which gives 200 and 360.
  act(() => Dimensions.set({ window, screen: window }))
  present()
  const { style } = screen.UNSAFE_getByProps({ accessibilityViewIsModal: true }).props
  expect(StyleSheet.flatten(style)).toMatchObject({ minHeight: 200, maxHeight: 360 })
  // The dimensions are global, so the old ones are put back for the tests that follow.
  act(() => Dimensions.set({ window: before, screen: before }))
})

test('a chosen option is reported at once, while the sheet still closes', () => {
  const onSelect = jest.fn()
  // The empty group checks that its title is left out, and the disabled item that a press on it
  // selects nothing.
  const groups = [
    { key: 'none', title: 'Nothing here', items: [] },
    {
      key: 'accounts',
      items: [
        { id: 'eur', title: 'Euro' },
        { id: 'usd', title: 'Dollar', disabled: true },
      ],
    },
  ]
  renderSheet(<SelectBottomSheet ref={sheet} groups={groups} onSelect={onSelect} onDismiss={onDismiss} />)
  present()
  expect(screen.queryByText('Nothing here')).toBeNull()
  fireEvent.press(screen.getByText('Dollar'))
  expect(onSelect).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('Euro'))
  // The choice has already arrived while the dismissal is still unreported; that report follows
  // once the closing time has passed.
  expect([onSelect.mock.calls, onDismiss.mock.calls]).toEqual([[['eur']], []])
  wait(300)
  expect(onDismiss).toHaveBeenCalledTimes(1)
})
