/*
 * Checks the section components through what a person or screen reader meets: button names,
 * selected and expanded states, and the calls that presses cause. The fitting rule is also tested
 * alone with plain numbers. The filter test fires `layout` events by hand to supply the widths
 * that its pills depend on.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { TestPhone } from '../testing'
import { DSAccordion } from './DSAccordion'
import { DSSectionHeader } from './DSSectionHeader'
import { resolveLargestFittingPrefix } from './resolveLargestFittingPrefix'
import { SectionHeader } from './SectionHeader'
import { SegmentedDateFilter, type SegmentedDateFilterProps } from './SegmentedDateFilter'

// For 343 with gaps of 4, three pills and the last one make four cells of (343 - 12) / 4 = 82.75,
// enough for 80; a fifth cell leaves 65.4, below 120. At 196 two cells are exactly 96 wide, which
// still fits; at 195 they are 95.5, which does not. A first pill that is too wide ends the search,
// even when narrow ones follow.
test.each([
  [343, [60, 70, 80, 120], 3],
  [196, [96], 1],
  [195, [96], 0],
  [343, [200, 10, 10], 0],
  [343, [], 0],
])('in a row %d wide with pill widths %j, the first %d fit', (availableWidth, pinnedWidths, count) => {
  const fitting = resolveLargestFittingPrefix({ availableWidth, gap: 4, pinnedWidths, moreWidth: 40 })
  expect(fitting).toEqual(pinnedWidths.slice(0, count))
})

/**
 * The header cases further down use this mock while the file loads, so it is created once and only
 * its recorded calls are cleared between tests.
 */
const heard = jest.fn()
beforeEach(() => heard.mockClear())

/**
 * The measuring pills are hidden from accessibility, so the query has to include hidden elements
 * to find them.
 */
const layout = (testID: string, width: number) =>
  fireEvent(screen.getByTestId(testID, { includeHiddenElements: true }), 'layout', {
    nativeEvent: { layout: { width } },
  })
/**
 * The measuring copies are plain views without a button role, so they do not appear in this list.
 */
const pills = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel as string)

/**
 * Uses each label as its id, and returns a function that rerenders the filter with other labels
 * and another selection but the same extra props.
 */
function showFilter(props: Partial<SegmentedDateFilterProps> = {}) {
  const filter = (labels: readonly string[], selectedPillId: string) => (
    <SegmentedDateFilter
      pinnedItems={labels.map((label) => ({ id: label, label }))}
      selectedPillId={selectedPillId}
      onPinnedPress={heard}
      {...props}
    />
  )
  const { rerender } = render(filter(['Day', 'Week', 'Year'], 'Year'), { wrapper: TestPhone })
  return (labels: readonly string[], selected: string) => rerender(filter(labels, selected))
}

test('a date filter shows the ranges that fit, and names a chosen one that does not', () => {
  const rerender = showFilter()
  expect(pills()).toEqual(['More date ranges'])
  // The widths arrive out of order on purpose. Year needs 90, while four cells in a row of 200 are
  // at most 50 wide, so it is left out and named by the last pill.
  layout('segmented-date-filter-row', 200)
  layout('segmented-date-filter-measure-Day', 40)
  layout('segmented-date-filter-measure-more', 30)
  layout('segmented-date-filter-measure-Year', 90)
  layout('segmented-date-filter-measure-Week', 50)
  expect(pills()).toEqual(['Day', 'Week', 'More date ranges'])
  expect(screen.getByRole('button', { name: 'More date ranges', selected: true })).toHaveAccessibilityValue({
    text: 'Year',
  })
  fireEvent.press(screen.getByRole('button', { name: 'Week' }))
  expect(heard.mock.calls).toEqual([['Week']])

  // After a language change the new pills have not been measured yet.
  rerender(['Tag', 'Woche', 'Jahr'], 'Tag')
  expect(pills()).toEqual(['More date ranges'])
})

test('a custom range is opened and cleared by different buttons', () => {
  // Each handler passes its own word to the shared mock, so the recorded calls show which button
  // triggered which.
  const own = { label: 'May 1 – 9', handlePress: () => heard('open'), handleDismiss: () => heard('clear') }
  showFilter({ extendedPill: own })
  fireEvent.press(screen.getByRole('button', { name: 'Clear date range' }))
  fireEvent.press(screen.getByRole('button', { name: 'May 1 – 9' }))
  expect(heard.mock.calls).toEqual([['clear'], ['open']])
})

// The two headers treat 0 differently: one announces "(0)", the other leaves the count out.
test.each([
  ['a count', <DSSectionHeader key="" title="Payouts" count={1234} onPress={heard} />, 'Payouts (1,234)'],
  ['a count of none', <DSSectionHeader key="" title="Payouts" count={0} onPress={heard} />, 'Payouts (0)'],
  ['its own text', <SectionHeader key="" title="Payouts" count="9+" onPress={heard} />, 'Payouts 9+'],
  ['no empty count', <SectionHeader key="" title="Payouts" count={0} onPress={heard} />, 'Payouts'],
])('a section header announces its title and %s', (_, header, name) => {
  render(header, { wrapper: TestPhone })
  expect(screen.getByRole('button', { name })).toBeOnTheScreen()
})

test('an uncontrolled accordion opens itself; a controlled one only calls onExpandedChange', () => {
  const accordion = (expanded?: boolean) => (
    <DSAccordion title="Payouts" count={4} expanded={expanded} onExpandedChange={heard}>
      <Text>Next payout</Text>
    </DSAccordion>
  )
  const { rerender } = render(accordion(), { wrapper: TestPhone })
  const header = () => screen.getByRole('button', { name: 'Payouts (4)' })
  fireEvent.press(header())
  expect(header()).toBeExpanded()
  expect(screen.getByText('Next payout')).toBeOnTheScreen()

  // The same accordion now becomes controlled. Its local state is still open, but `false` wins;
  // the press asks for `true` again, and the contents stay hidden because the parent does not
  // follow.
  rerender(accordion(false))
  fireEvent.press(header())
  expect(heard.mock.calls).toEqual([[true], [true]])
  expect(screen.queryByText('Next payout')).toBeNull()
})
