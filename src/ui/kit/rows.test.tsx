/*
 * Checks how rows, row groups and a timeline render and react to presses, and how grouped options
 * become list entries. `draw` renders inside the theme, and dividers are counted by their test id.
 * Copying ends in a mock of the clipboard module, so the tests can read the copied text and its
 * options. `toSelectListEntries` needs no rendering and is compared by its output alone.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Fragment, type ReactElement } from 'react'
import { Text } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { GenericRow } from './GenericRow'
import { ListItem } from './ListItem'
import { RowGroup } from './RowGroup'
import { RowItem } from './RowItem'
import { toSelectListEntries } from './select/VirtualizedSelectContent'
import { Timeline } from './Timeline'

// `__esModule` makes the default import resolve to the mock function instead of the whole object.
jest.mock('@/platform/copyTextToClipboard', () => ({
  __esModule: true,
  default: jest.fn(async () => undefined),
}))

const draw = (element: ReactElement) => render(element, { wrapper: ThemeProvider })
/**
 * The `queryAll` form returns an empty list where `getAll` would throw, so 0 can be counted too.
 */
const countDividers = () => screen.queryAllByTestId('horizontal-divider').length

test('a group renders dividers between its rows, also inside fragments, and drops non-elements', () => {
  const rows = (
    <>
      <Text>A</Text>
      {null}
      {false}
      stray
      <Fragment>
        <Text>B</Text>
        <Text>C</Text>
      </Fragment>
    </>
  )
  draw(<RowGroup footer={<Text>Footer</Text>}>{rows}</RowGroup>)
  expect(screen.getAllByText(/^(A|B|C|Footer)$/)).toHaveLength(4)
  // Three rows have two gaps. `null`, `false`, the bare text and the footer add no divider, and
  // the inner fragment counts as two rows, not one.
  expect(countDividers()).toBe(2)
})

// The first case passes no variant, so it also fixes the classic look as the default.
test.each([
  ['a classic row', {}, 1],
  ['a classic row without its line', { hideDivider: true }, 0],
  ['a 2026 row', { variant: '2026' }, 0],
] as const)('%s ends with %s: %s lines', (_, props, count) => {
  draw(<ListItem primaryText="€12.00" {...props} />)
  expect(countDividers()).toBe(count)
})

// The 2026 variant joins the secondary and subtitle texts with a dot. `getByText` compares the
// whole string, so the joined form must be a single text.
test.each([
  ['classic', ['Ada', 'Gold customer', 'ada@example.com', 'Today']],
  ['2026', ['Ada', 'Gold customer · ada@example.com', 'Today']],
] as const)('a %s row shows all of its texts', (variant, texts) => {
  draw(
    <ListItem
      variant={variant}
      primaryText="Ada"
      secondaryText="Gold customer"
      subtitleText="ada@example.com"
      tertiaryText="Today"
      badge={{ label: 'Guest', type: 'neutral' }}
    />,
  )
  for (const text of [...texts, 'Guest']) expect(screen.getByText(text)).toBeOnTheScreen()
})

test('a long press copies the value of a row, and a tap still calls onPress', () => {
  const onPress = jest.fn()
  draw(<GenericRow title="Payment" copyValue="pi_1" onPress={onPress} />)
  fireEvent(screen.getByHintText('Long press to copy'), 'longPress')
  expect(copyTextToClipboard).toHaveBeenCalledWith('pi_1', { sensitive: false })
  // The long press must not count as a tap as well.
  expect(onPress).not.toHaveBeenCalled()
})

test('the copy button of a row with a tooltip copies without opening the tooltip', () => {
  // The provider renders its children only once it knows the insets, and no native side reports
  // them in a test.
  const frame = { x: 0, y: 0, width: 400, height: 800 }
  const insets = { top: 0, bottom: 0, left: 0, right: 0 }
  draw(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <RowItem title="Trace ID" tooltipText="Ask your bank" copyToClipboardText="042" />
    </SafeAreaProvider>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Copy Trace ID' }))
  // The text arrives as the string it was, with its leading zero. `LastCalledWith` ignores copies
  // made by earlier tests.
  expect(copyTextToClipboard).toHaveBeenLastCalledWith('042', { sensitive: false })
  expect(screen.queryByText('Ask your bank')).toBeNull()
  // Pressing the row itself does open the tooltip, which shows that the check above did not pass
  // just because there was none.
  fireEvent.press(screen.getByText('Trace ID'))
  expect(screen.getByText('Ask your bank')).toBeOnTheScreen()
})

test('a timeline shows its events, or only placeholders while it loads', () => {
  const items = [{ id: '1', title: 'Paid out', timestamp: '29 Dec', description: '' }]
  draw(<Timeline items={items} />)
  expect(screen.getByTestId('timeline-event-1')).toBeOnTheScreen()
  // Even 0 placeholder rows mean loading, so the items must vanish; a plain truthiness check on
  // the number would still show them.
  screen.rerender(<Timeline items={items} numLoadingStateRows={0} testID="timeline" />)
  expect(screen.getByTestId('timeline')).toBeEmptyElement()
})

test('a virtualized list marks the first and last option of each group', () => {
  const groups = [
    { key: 'empty', title: 'Empty', items: [] },
    { key: 'a', title: 'A', items: [{ id: '1' }, { id: '2' }] },
    { key: 'b', items: [{ id: '1' }] },
  ]
  // The empty group leaves no title behind, and a group without a title adds only its items. Keys
  // start with the group's key because both groups hold an item with id 1. A lone item is both
  // first and last.
  expect(toSelectListEntries(groups)).toEqual([
    { type: 'groupTitle', key: 'a:title', title: 'A' },
    { type: 'item', key: 'a:1', item: { id: '1' }, isFirst: true, isLast: false },
    { type: 'item', key: 'a:2', item: { id: '2' }, isFirst: false, isLast: true },
    { type: 'item', key: 'b:1', item: { id: '1' }, isFirst: true, isLast: true },
  ])
})
