/*
 * Checks how the kit's controls behave when touched: which presses get through, what the callbacks
 * receive and in which order. One mock stands in for each callback, so its list of calls shows
 * order as well as arguments. Elements are drawn inside the theme provider, and most tests fire
 * events on visible text, as a user would find it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { AccessibilityInfo, Platform, type TextProps } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { LockIcon } from '@/design-system/icons/icons'
import { Button, ButtonText } from './composable/Button'
import { IconButton, IconButtonText } from './composable/IconButton'
import { ListItem as ComposableItem, ListItemText } from './composable/ListItem'
import { Counter } from './Counter'
import { Details } from './Details'
import { GenericRow } from './GenericRow'
import LumoButton from './LumoButton'
import LumoPressableText from './LumoPressableText'
import { SearchBox } from './SearchBox'
import { SegmentedControl } from './SegmentedControl'
import SettingsItem from './settings/SettingsItem'

/**
 * Shared by the tests and by each row of the tables, so its calls have to be cleared before each
 * run.
 */
const report = jest.fn()
beforeEach(() => report.mockClear())
/** Presses with an event object, as a real touch does. */
const press = (text: string) => fireEvent.press(screen.getByText(text), { nativeEvent: {} })
/**
 * `screen.rerender` keeps this wrapper, so later renders in a test need no provider of their own.
 */
const draw = (element: ReactElement) => render(element, { wrapper: ThemeProvider })

// Each row holds a name, a function that builds the control around a handler, and whether a press
// should reach that handler.
test.each<[string, (onPress: () => void) => ReactElement, boolean]>([
  ['a button', (onPress) => <LumoButton size="large" label="Go" onPress={onPress} />, true],
  [
    'a disabled button',
    (onPress) => <LumoButton size="large" label="Go" enabled={false} onPress={onPress} />,
    false,
  ],
  [
    'a loading button',
    (onPress) => <LumoButton size="large" label="Go" isLoading onPress={onPress} />,
    false,
  ],
  [
    'a composed button',
    (onPress) => (
      <Button onPress={onPress}>
        <ButtonText>Go</ButtonText>
      </Button>
    ),
    true,
  ],
  [
    'a composed button that loads',
    (onPress) => (
      <Button loading onPress={onPress}>
        <ButtonText>Go</ButtonText>
      </Button>
    ),
    false,
  ],
  [
    "an icon button's caption",
    (onPress) => (
      <IconButton icon={LockIcon} onPress={onPress}>
        <IconButtonText>Go</IconButtonText>
      </IconButton>
    ),
    true,
  ],
  [
    'a disabled text',
    (onPress) => (
      <LumoPressableText disabled onPress={onPress}>
        Go
      </LumoPressableText>
    ),
    false,
  ],
  ['a row that leads on', (onPress) => <GenericRow title="Go" onPress={onPress} />, true],
  ['a settings row', (onPress) => <SettingsItem label="Go" onPress={onPress} />, true],
])('a press on %s', (_, control, isHeard) => {
  draw(control(report))
  // The event is fired on the text and climbs to the nearest handler above it, so one helper
  // serves buttons, rows and captions.
  press('Go')
  // The event must not be passed on: callers' functions would take it as an optional argument.
  expect(report.mock.calls).toEqual(isHeard ? [[]] : [])
})

test('a row with only onLongPress ignores a tap', () => {
  draw(
    <ComposableItem onLongPress={report}>
      <ListItemText>Row</ListItemText>
    </ComposableItem>,
  )
  // Comes before the long press, so that the single call counted at the end can only be from the
  // latter.
  fireEvent.press(screen.getByText('Row'))
  expect(report).not.toHaveBeenCalled()
  fireEvent(screen.getByText('Row'), 'longPress')
  expect(report).toHaveBeenCalledTimes(1)
})

test("a button's parts have their own test IDs, and an empty button logs a warning", () => {
  // Keeps the expected warning out of the test output and records it. The labelled button must
  // leave the count at zero before the empty one is drawn.
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined)
  draw(<LumoButton size="small" label="Go" enabled={false} testID="pay" />)
  // `getByTestId` throws when nothing matches, so the lookup is itself the check.
  for (const part of ['pay', 'pay-content', 'pay-label', 'pay-disabled-background']) screen.getByTestId(part)
  expect(warn).not.toHaveBeenCalled()
  draw(<LumoButton size="small" />)
  expect(warn).toHaveBeenCalledWith('LumoButton: no label or icon provided')
})

test('clearing a search empties the text before it is reported', () => {
  const change = (text: string) => report('text', text)
  const clear = () => report('cleared')
  // With an empty value the clear button can still be found, but pressing it must report nothing.
  draw(<SearchBox value="" onChangeText={change} onClear={clear} />)
  fireEvent.press(screen.getByTestId('search-clear-button'))
  expect(report).not.toHaveBeenCalled()
  // The value is controlled, so the text to clear has to come in through a new render.
  screen.rerender(<SearchBox value="tea" onChangeText={change} onClear={clear} />)
  fireEvent.press(screen.getByTestId('search-clear-button'))
  // Both callbacks write to the same mock, which is what proves that the text is emptied first.
  expect(report.mock.calls).toEqual([['text', ''], ['cleared']])
})

test('a counter reports the next count and leaves the bounds to its parent', () => {
  draw(<Counter size="small" count={0} setCount={report} />)
  // `report` does not feed the new count back, so both presses start from 0 and give -1 and 1. The
  // -1 shows that the counter itself does not stop at zero.
  fireEvent.press(screen.getByTestId('counter-decrement'))
  fireEvent.press(screen.getByRole('button', { name: 'Increase quantity' }))
  // A count of 1000 shows that the number is formatted with a thousands separator.
  screen.rerender(<Counter size="small" count={1000} setCount={report} />)
  expect(report.mock.calls).toEqual([[-1], [1]])
  expect(screen.getByText('1,000')).toBeOnTheScreen()
})

test('details show while they are open', () => {
  draw(
    <Details label="More" onToggle={report}>
      <LumoPressableText>Hidden</LumoPressableText>
    </Details>,
  )
  // `queryByText` returns null where `getByText` would throw, so it can assert absence.
  expect(screen.queryByText('Hidden')).toBeNull()
  fireEvent.press(screen.getByText('More'))
  expect(screen.getByText('Hidden')).toBeOnTheScreen()
  // Nothing is passed back in between, so the second press reports false only because the
  // component keeps its own open state.
  fireEvent.press(screen.getByText('More'))
  expect(report.mock.calls).toEqual([[true], [false]])
})

test('a segment reports each tap, even when it is already selected', () => {
  const options = [
    { key: 'once', label: 'Once' },
    { key: 'monthly', label: 'Monthly' },
  ]
  // `selectedKey` stays `once` throughout, so the first tap is on the selected segment and must
  // still be reported.
  draw(<SegmentedControl options={options} selectedKey="once" onSelect={report} />)
  fireEvent.press(screen.getByText('Once'))
  fireEvent.press(screen.getByText('Monthly'))
  expect(report.mock.calls).toEqual([['once'], ['monthly']])
})

// Either way of naming the alert role must lead to an announcement; another role must not.
test.each<[TextProps, boolean]>([
  [{ role: 'alert' }, true],
  [{ accessibilityRole: 'alert' }, true],
  [{ role: 'heading' }, false],
])('whether VoiceOver speaks a text with %j when it appears: %s', (props, isSpoken) => {
  // The announcement is tested as iOS behaviour, so the platform is replaced for this test and put
  // back at the end.
  const system = jest.replaceProperty(Platform, 'OS', 'ios')
  // Spying again on a method that is already spied on returns the same mock, so calls from the
  // previous table row have to be cleared.
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear()
  draw(<LumoText {...props}>Enter a name</LumoText>)
  expect(announce).toHaveBeenCalledTimes(isSpoken ? 1 : 0)
  system.restore()
})
