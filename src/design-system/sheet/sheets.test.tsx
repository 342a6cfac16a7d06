/*
 * Checks how sheets open, close and report it, first for one driven through its ref and then for
 * one driven by its visible prop. Fake timers stand in for real time, so each test steps through
 * the delays and looks at the screen and the callback counts between steps. The mocks are shared
 * within each describe block and have to be cleared before a test counts calls. A last test covers
 * the hook that needs a surrounding sheet.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Text } from 'react-native'
import { type KeyboardEventData, KeyboardEvents } from 'react-native-keyboard-controller'
import { TestPhone } from '../testing'
import { useBottomSheet } from './BottomSheet'
import { DSBottomSheet, type DSBottomSheetHandle } from './DSBottomSheet'
import { DSNativeBottomSheet } from './DSNativeBottomSheet'

// Jest hoists this call above the imports, so the factory has to load its module with require.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

/**
 * The async act also flushes promise callbacks and state updates, so assertions after it see the
 * settled tree.
 */
const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe('a sheet opened through its ref', () => {
  const onPresent = jest.fn()
  const onDismiss = jest.fn()
  // Mounts the sheet without presenting it; nothing shows until the returned present is called.
  // The methods read the ref at call time, after the render has filled it.
  const openSheet = () => {
    jest.clearAllMocks()
    const sheet = createRef<DSBottomSheetHandle>()
    render(
      <DSBottomSheet ref={sheet} footerButton={{ text: 'Done' }} onPresent={onPresent} onDismiss={onDismiss}>
        <Text>Body</Text>
      </DSBottomSheet>,
      { wrapper: TestPhone },
    )
    return {
      present: () => act(() => sheet.current?.present()),
      dismiss: () => act(() => sheet.current?.dismiss()),
    }
  }

  test('calls onPresent once open and onDismiss once closed', async () => {
    const { present, dismiss } = openSheet()
    present()
    await wait(400)
    expect(onPresent).toHaveBeenCalledTimes(1)
    dismiss()
    // Stops 1 ms short of the 300 ms slide, and the next wait completes it: the body must stay
    // mounted for the whole slide, and onDismiss must not come early.
    await wait(299)
    expect(screen.getByText('Body')).toBeOnTheScreen()
    expect(onDismiss).not.toHaveBeenCalled()
    await wait(1)
    expect(screen.queryByText('Body')).toBeNull()
    expect(onDismiss).toHaveBeenCalledTimes(1)
  })

  test('never calls onPresent if dismissed before it starts to slide in', async () => {
    const { present, dismiss } = openSheet()
    present()
    // 40 ms is inside the 50 ms that useSlidingSheet waits before sliding in. Dismissing replaces
    // that pending timer, so no slide finishes at 0 and only onDismiss is reported.
    await wait(40)
    dismiss()
    await wait(1000)
    expect([onPresent.mock.calls.length, onDismiss.mock.calls.length]).toEqual([0, 1])
  })

  test('stays open if presented again while closing', async () => {
    const { present, dismiss } = openSheet()
    present()
    await wait(400)
    dismiss()
    // 200 ms into a 300 ms slide out, presenting again cancels the timer that would have unmounted
    // the sheet and called onDismiss.
    await wait(200)
    present()
    await wait(1000)
    expect(screen.getByText('Body')).toBeOnTheScreen()
    expect(onDismiss).not.toHaveBeenCalled()
  })

  test('closes with the screen reader’s gesture for leaving', async () => {
    openSheet().present()
    await wait(400)
    fireEvent(screen.getByText('Body'), 'accessibilityEscape')
    await wait(300)
    expect(screen.queryByText('Body')).toBeNull()
  })
})

describe('a controlled sheet', () => {
  const onRequestClose = jest.fn()
  const onDismiss = jest.fn()
  // Returns an element rather than rendering it, so rerender can change visible on the same
  // mounted sheet.
  const sheet = (visible: boolean, options: { dismissible?: boolean; expandable?: boolean } = {}) => (
    <DSNativeBottomSheet
      {...options}
      visible={visible}
      title="Freeze card?"
      content={<Text>Body</Text>}
      onRequestClose={onRequestClose}
      onDismiss={onDismiss}
    />
  )
  // The option lets the query match a scrim that is hidden from accessibility.
  const tapBeside = () => fireEvent.press(screen.getByTestId('sheet-scrim', { includeHiddenElements: true }))
  // Clears the recorded calls but keeps mock implementations, which therefore carry over from one
  // test to the next.
  beforeEach(() => jest.clearAllMocks())

  test('closes when visible turns false and calls onDismiss once', async () => {
    const { rerender } = render(sheet(true), { wrapper: TestPhone })
    expect(screen.getByRole('header', { name: 'Freeze card?' })).toBeOnTheScreen()
    rerender(sheet(false))
    expect(onDismiss).not.toHaveBeenCalled()
    await wait(1000)
    expect(screen.queryByText('Body')).toBeNull()
    // A close that the parent starts is not echoed as a request: no onRequestClose, one onDismiss.
    expect([onRequestClose.mock.calls.length, onDismiss.mock.calls.length]).toEqual([0, 1])
  })

  test('is not reopened by a keyboard that opens while it closes', async () => {
    const listen = jest.spyOn(KeyboardEvents, 'addListener')
    const { rerender } = render(sheet(true, { expandable: true }), { wrapper: TestPhone })
    // fireEvent climbs from the scrim to the nearest onShow handler.
    fireEvent(screen.getByTestId('sheet-scrim', { includeHiddenElements: true }), 'show')
    await wait(1000)
    rerender(sheet(false, { expandable: true }))
    await wait(50)
    // Calls the first listener registered through the spy, 50 ms after visible turned false. The
    // event is empty.
    act(() => listen.mock.calls[0]?.[1]({} as KeyboardEventData))
    await wait(1000)
    expect(screen.queryByText('Body')).toBeNull()
    expect(onDismiss).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['a tap beside it', tapBeside],
    [
      'the screen reader’s gesture for leaving',
      () => fireEvent(screen.getByText('Body'), 'accessibilityEscape'),
    ],
  ])('calls onRequestClose once when the user closes it by %s', async (_, close) => {
    const { rerender } = render(sheet(true), { wrapper: TestPhone })
    // Plays a parent that obeys the request. The prop change that follows must not cause a second
    // request or a second onDismiss.
    onRequestClose.mockImplementation(() => rerender(sheet(false)))
    close()
    await wait(1000)
    expect([onRequestClose.mock.calls.length, onDismiss.mock.calls.length]).toEqual([1, 1])
    expect(screen.queryByText('Body')).toBeNull()
  })

  test('reopens after it has closed if shown again while closing', async () => {
    const { rerender } = render(sheet(true), { wrapper: TestPhone })
    await wait(1000)
    rerender(sheet(false))
    rerender(sheet(true))
    // Showing it again does not cancel the close: onDismiss still comes once, later, and exactly
    // one body is mounted at the end.
    expect(onDismiss).not.toHaveBeenCalled()
    await wait(1000)
    expect([onRequestClose.mock.calls.length, onDismiss.mock.calls.length]).toEqual([0, 1])
    expect(screen.getAllByText('Body')).toHaveLength(1)
  })

  test('reopens when its caller keeps it visible', async () => {
    // Removes the implementation set by the cases above, which would rerender with visible false.
    // Here the parent must ignore the request.
    onRequestClose.mockReset()
    render(sheet(true), { wrapper: TestPhone })
    tapBeside()
    await wait(1000)
    expect(onRequestClose).toHaveBeenCalledTimes(1)
    expect(screen.getByText('Body')).toBeOnTheScreen()
  })

  test('ignores a tap on the backdrop when not dismissible', async () => {
    render(sheet(true, { dismissible: false }), { wrapper: TestPhone })
    tapBeside()
    await wait(1000)
    expect(onRequestClose).not.toHaveBeenCalled()
    expect(screen.getByText('Body')).toBeOnTheScreen()
  })
})

test('useBottomSheet throws outside a sheet', () => {
  // React logs errors thrown while rendering; the stub keeps the expected one out of the test
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  const Stray = () => {
    useBottomSheet()
    return null
  }
  expect(() => render(<Stray />)).toThrow('useBottomSheet must be used within a BottomSheet component')
})
