import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, type ReactNode } from 'react'
import { Text } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { IntlProvider } from '@wisp/intl'
import { testIntlConfig } from '@/wisp/intl/testIntlConfig'
import { ThemeProvider } from '../theme/ThemeProvider'
import { useBottomSheet } from './BottomSheet'
import { DSBottomSheet, type DSBottomSheetHandle } from './DSBottomSheet'
import { DSNativeBottomSheet } from './DSNativeBottomSheet'

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}
const intl = testIntlConfig('en-US')

const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <ThemeProvider>
      <IntlProvider config={intl}>{children}</IntlProvider>
    </ThemeProvider>
  </SafeAreaProvider>
)

const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe('a sheet with a handle', () => {
  const onPresent = jest.fn()
  const onDismiss = jest.fn()
  const openSheet = () => {
    jest.clearAllMocks()
    const sheet = createRef<DSBottomSheetHandle>()
    render(
      <DSBottomSheet ref={sheet} footerButton={{ text: 'Done' }} onPresent={onPresent} onDismiss={onDismiss}>
        <Text>Body</Text>
      </DSBottomSheet>,
      { wrapper },
    )
    return {
      present: () => act(() => sheet.current?.present()),
      dismiss: () => act(() => sheet.current?.dismiss()),
    }
  }

  test('reports when it has arrived and when it is gone', async () => {
    const { present, dismiss } = openSheet()
    present()
    await wait(400)
    expect(onPresent).toHaveBeenCalledTimes(1)
    dismiss()
    await wait(299)
    expect(screen.getByText('Body')).toBeOnTheScreen()
    expect(onDismiss).not.toHaveBeenCalled()
    await wait(1)
    expect(screen.queryByText('Body')).toBeNull()
    expect(onDismiss).toHaveBeenCalledTimes(1)
  })

  test('that is sent away before it moved never arrives', async () => {
    const { present, dismiss } = openSheet()
    present()
    await wait(40)
    dismiss()
    await wait(1000)
    expect([onPresent.mock.calls.length, onDismiss.mock.calls.length]).toEqual([0, 1])
  })

  test('that is wanted back on its way out stays', async () => {
    const { present, dismiss } = openSheet()
    present()
    await wait(400)
    dismiss()
    await wait(200)
    present()
    await wait(1000)
    expect(screen.getByText('Body')).toBeOnTheScreen()
    expect(onDismiss).not.toHaveBeenCalled()
  })
})

describe('a sheet that its caller shows', () => {
  const onRequestClose = jest.fn()
  const onDismiss = jest.fn()
  const sheet = (visible: boolean, dismissible = true) => (
    <DSNativeBottomSheet
      visible={visible}
      dismissible={dismissible}
      title="Freeze card?"
      content={<Text>Body</Text>}
      onRequestClose={onRequestClose}
      onDismiss={onDismiss}
    />
  )
  const tapBeside = () => fireEvent.press(screen.getByTestId('sheet-scrim', { includeHiddenElements: true }))
  beforeEach(() => jest.clearAllMocks())

  test('closes with its caller and says once that it is gone', async () => {
    const { rerender } = render(sheet(true), { wrapper })
    expect(screen.getByRole('header', { name: 'Freeze card?' })).toBeOnTheScreen()
    rerender(sheet(false))
    expect(onDismiss).not.toHaveBeenCalled()
    await wait(1000)
    expect(screen.queryByText('Body')).toBeNull()
    expect([onRequestClose.mock.calls.length, onDismiss.mock.calls.length]).toEqual([0, 1])
  })

  test('asks its caller when a person closes it, once', async () => {
    const { rerender } = render(sheet(true), { wrapper })
    onRequestClose.mockImplementation(() => rerender(sheet(false)))
    tapBeside()
    await wait(1000)
    expect([onRequestClose.mock.calls.length, onDismiss.mock.calls.length]).toEqual([1, 1])
    expect(screen.queryByText('Body')).toBeNull()
  })

  test('comes back when its caller keeps it', async () => {
    onRequestClose.mockReset()
    render(sheet(true), { wrapper })
    tapBeside()
    await wait(1000)
    expect(onRequestClose).toHaveBeenCalledTimes(1)
    expect(screen.getByText('Body')).toBeOnTheScreen()
  })

  test('that must stay does not answer a tap beside it', async () => {
    render(sheet(true, false), { wrapper })
    tapBeside()
    await wait(1000)
    expect(onRequestClose).not.toHaveBeenCalled()
    expect(screen.getByText('Body')).toBeOnTheScreen()
  })
})

test('a sheet’s methods are refused outside of one', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  const Stray = () => {
    useBottomSheet()
    return null
  }
  expect(() => render(<Stray />)).toThrow('useBottomSheet must be used within a BottomSheet component')
})
