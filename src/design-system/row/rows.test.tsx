/*
 * Renders the rows in the theme and checks when they can be pressed, what a screen reader finds in
 * them, and how they use their space at large text sizes. The font scale is mocked through a
 * variable that a test sets before it renders. The queries skip elements hidden from accessibility
 * unless told otherwise, and several tests depend on that difference.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Text } from 'react-native'
import { ThemeProvider } from '../theme/ThemeProvider'
import { DSInfoRow } from './DSInfoRow'
import { DSItemRow } from './DSItemRow'
import { DSListRow } from './DSListRow'
import { DSNavigationRow } from './DSNavigationRow'
import { useRowStacking } from './rowLayout'

/**
 * Jest moves `jest.mock` above the imports, and lets its factory use an outside variable only if
 * the name starts with "mock".
 */
let mockFontScale = 1
jest.mock('@/platform/accessibility', () => ({
  ...jest.requireActual('@/platform/accessibility'),
  // Reads the variable at each call, so a new value applies from the next render on.
  useFontScale: () => mockFontScale,
}))

const onPress = jest.fn()
// Both are shared by all tests, so a large text size or an earlier press would otherwise carry
// over into the next one.
beforeEach(() => {
  mockFontScale = 1
  onPress.mockClear()
})

const show = (row: ReactElement) => render(row, { wrapper: ThemeProvider })

// The disabled and loading rows do get `onPress`, so their 0 shows that the state blocks it. The
// `key` props serve only the elements' place in an array.
test.each([
  ['an item row', <DSItemRow key="" primary="Payment" onPress={onPress} />, 1],
  ['a list row', <DSListRow key="" label="Net" value="$1" onPress={onPress} />, 1],
  ['a navigation row', <DSNavigationRow key="" label="Bank" onPress={onPress} />, 1],
  ['a row without a destination', <DSItemRow key="" primary="Payment" />, 0],
  ['a disabled list row', <DSListRow key="" label="Net" value="$1" state="disabled" onPress={onPress} />, 0],
  ['a loading navigation row', <DSNavigationRow key="" label="Bank" state="loading" onPress={onPress} />, 0],
])('%s can be pressed or not', (_, row, presses) => {
  show(row)
  // A row that is no button gives an empty list, so nothing is pressed and the count stays 0.
  screen.queryAllByRole('button').forEach((button) => fireEvent.press(button))
  expect(onPress).toHaveBeenCalledTimes(presses)
})

test.each([
  ['item', <DSItemRow key="" state="loading" loadingAccessibilityLabel="Loading payments" />],
  [
    'list',
    <DSListRow key="" label="Net" value="$1" state="loading" loadingAccessibilityLabel="Loading payments" />,
  ],
  [
    'navigation',
    <DSNavigationRow key="" label="Bank" state="loading" loadingAccessibilityLabel="Loading payments" />,
  ],
])('a loading %s row is announced as busy and shows no text', (_, row) => {
  show(row)
  expect(screen.getByLabelText('Loading payments')).toBeBusy()
  // Hidden elements are included because the navigation row hides its contents in every state;
  // without that, this would pass even if "Bank" were drawn.
  expect(screen.queryByText(/Net|\$1|Bank/, { includeHiddenElements: true })).toBeNull()
})

// The last two columns are the one accessibility label expected, or null for none, and the texts
// that can still be found on their own. An empty list means that both texts are hidden behind the
// label.
test.each([
  ['with a value', { value: '$5' }, 'Fee, $5', []],
  ['with an empty value', { value: '' }, 'Fee', []],
  ['in two lines', { value: '$5', layout: 'double' as const }, 'Fee, $5', ['Fee', '$5']],
  ['after an icon', { value: '$5', leadingAccessory: <Text>i</Text> }, null, ['Fee', '$5']],
  ['that can be held', { value: '$5', onLongPress: onPress }, 'Fee, $5', ['Fee', '$5']],
])('an info row %s has the right accessibility label', (_, props, label, texts) => {
  show(<DSInfoRow label="Fee" {...props} />)
  expect(screen.queryAllByLabelText(/^Fee/).map((element) => element.props.accessibilityLabel)).toEqual(
    label ? [label] : [],
  )
  expect(screen.queryAllByText(/^(Fee|\$5)$/).map((element) => element.props.children)).toEqual(texts)
})

// With several separators, only the last one splits the text: "Cake · with · cream" may shrink,
// and "· Dec 25" may not. The second text begins with a no-break space, which the query trims
// before it compares.
test('an item row never truncates the date at its end', () => {
  show(<DSItemRow primary="$12.50" tertiary="Cake · with · cream · Dec 25" truncateText />)
  expect(screen.getByText('Cake · with · cream')).toHaveStyle({ flexShrink: 1 })
  expect(screen.getByText('· Dec 25')).toHaveStyle({ flexShrink: 0 })
})

test('at a large text size the date takes a line of its own, and leaves room for what precedes it', () => {
  mockFontScale = 1.3
  show(<DSItemRow primary="$462.00" tertiary="INV-1023 · Dec 23" truncateText />)
  expect(screen.getByText('INV-1023')).not.toHaveStyle({ flexShrink: 1 })
  // `getByText` throws if nothing matches, so this line is a check too. The separator is gone
  // here, as the date starts a line of its own.
  screen.getByText('Dec 23')
})

test('an info row responds to a long press only', () => {
  show(<DSInfoRow label="ID" value="pay_1" onLongPress={onPress} accessibilityHint="Copies the ID" />)
  const row = screen.getByRole('button', { name: 'ID, pay_1' })
  fireEvent.press(row)
  expect(onPress).not.toHaveBeenCalled()
  fireEvent(row, 'longPress')
  expect(onPress).toHaveBeenCalledTimes(1)
})

// 1.29 lies just below the first threshold, while 1.3 and 1.8 are the thresholds themselves, which
// shows that both are inclusive.
test.each([
  [1.29, false, false],
  [1.3, true, false],
  [1.8, true, true],
])('at text size %s the rows make room for their texts', (scale, stackAccessories, stackRow) => {
  mockFontScale = scale
  // Needs no theme wrapper, since the hook reads only the font scale.
  expect(renderHook(useRowStacking).result.current).toMatchObject({ stackAccessories, stackRow })
  show(<DSInfoRow label="Fee" value="$5" />)
  expect(screen.getByTestId('ds-info-row')).toHaveStyle({
    alignItems: stackAccessories ? 'flex-start' : 'center',
  })
})

test('a navigation row with showTrailing off shows neither chevron nor accessory', () => {
  show(<DSNavigationRow label="Bank" accessory={<Text>New</Text>} showTrailing={false} />)
  // The card hides its contents from accessibility, so without `includeHiddenElements` these
  // queries would find nothing even if the accessory were shown.
  expect(screen.queryByText('New', { includeHiddenElements: true })).toBeNull()
  expect(screen.queryByTestId('ds-navigation-row-trailing', { includeHiddenElements: true })).toBeNull()
})
