/*
 * Tests the pieces around a report: the index of the selected tab, the drill-down section with its
 * list hooks mocked, the lines of the scrub tooltip, and the chart's steps for screen readers. The
 * drill-down cases share the show helper, which sets the mocked hooks, renders the section and
 * reduces the screen to a few facts. The remaining cases call the function or render the component
 * directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { defaultChartsFilterAndUnits } from '@/charts/preferences/ChartsFilterAndUnits'
import { on } from '@/charts/time/testDates'
import { TestPhone } from '@/design-system/testing'
import { getReportPeriod } from '@/ui/screen/Charts/timeControls/getReportPeriod'
import type { ChartListItem } from '../drillDown/ChartListItem'
import { getHeaderMessage } from '../drillDown/getHeaderMessage'
import { useChartListData } from '../drillDown/useChartListData'
import { useCustomerRankingsBlocked } from '../drillDown/useCustomerRankingsBlocked'
import { useOpenChartListDestination } from '../drillDown/useOpenChartListDestination'
import { ChartDetailSection } from './ChartDetailSection'
import { ChartScrubTooltip } from './ChartScrubTooltip'
import { ReportChart } from './ReportChart'
import type { Report } from './useReport'
import { getSelectedReportIndex } from './useReportTabs'

// The factory creates one analytics object and returns it on every call, so effects that depend on
// its identity do not run again at each render.
jest.mock('@/analytics/useAnalytics', () => {
  const analytics = { track: jest.fn() }
  return { useAnalytics: () => analytics }
})
// Automocked hooks return undefined until show gives them values, so a test that renders the
// drill-down section has to go through show.
jest.mock('../drillDown/useChartListData')
jest.mock('../drillDown/useCustomerRankingsBlocked')
jest.mock('../drillDown/useOpenChartListDestination')

const tabs = [
  { key: 'net_volume', title: 'Net volume' },
  { key: 'dispute_count', title: 'Disputes' },
] as const

// A key that is missing from the tabs gives the same result as no key at all: the first tab.
test.each([
  ['dispute_count', 1],
  ['gross_volume', 0],
  [undefined, 0],
] as const)('the report %s has the index %i', (key, index) => {
  expect(getSelectedReportIndex(tabs, key)).toBe(index)
})

/**
 * Ids and names count from 0, so two items are Customer 0 and Customer 1. The name prefix is what
 * show counts rows by.
 */
const items = (count: number): ChartListItem[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `cus_${index}`,
    primaryText: `Customer ${index}`,
    secondaryText: '',
    tertiaryText: null,
    destination: { kind: 'web_tillbook', id: `cus_${index}` },
  }))

const open = jest.fn()
const onSeeAll = jest.fn()

/**
 * The defaults describe a loaded, empty, unblocked list, so a case names just what differs. The
 * mocks are set before the render because the section reads them while rendering.
 */
function show(
  { count = 0, loading = false, hasError = false, isBlocked = false },
  chartType: ChartTypeId = 'gross_volume',
) {
  const headerMessage = getHeaderMessage(chartType)
  jest.mocked(useChartListData).mockReturnValue({ items: items(count), loading, hasError, headerMessage })
  jest.mocked(useCustomerRankingsBlocked).mockReturnValue(isBlocked)
  jest.mocked(useOpenChartListDestination).mockReturnValue(open)
  const dateRange = { start: on('2026-06-11 00:00'), end: on('2026-06-17 14:30') }
  render(<ChartDetailSection chartType={chartType} dateRange={dateRange} onSeeAll={onSeeAll} />, {
    wrapper: TestPhone,
  })
  // Rows are the buttons whose accessible name starts with "Customer", which keeps the "View all"
  // button out of the count.
  return {
    rows: screen.queryAllByRole('button', { name: /^Customer/ }).length,
    hasViewAll: screen.queryByText('View all') !== null,
    isEmpty: screen.queryByTestId('chart-detail-empty-state') !== null,
  }
}

// Seven records give five rows, so the section caps its list, and it keeps the rows while loading.
// "View all" appears with two records but not with one. A failure and a blocked list have no rows
// either, yet must not claim to be empty.
test.each([
  ['one record', { count: 1 }, { rows: 1, hasViewAll: false, isEmpty: false }],
  ['two', { count: 2 }, { rows: 2, hasViewAll: true, isEmpty: false }],
  ['seven', { count: 7, loading: true }, { rows: 5, hasViewAll: true, isEmpty: false }],
  ['none', {}, { rows: 0, hasViewAll: false, isEmpty: true }],
  ['a failure', { hasError: true }, { rows: 0, hasViewAll: false, isEmpty: false }],
  ['test mode', { isBlocked: true }, { rows: 0, hasViewAll: false, isEmpty: false }],
])('the drill-down section: %s', (_name, list, shown) => {
  expect(show(list)).toEqual(shown)
})

test('a list that does not exist yet has a header only', () => {
  expect(show({}, 'applications_gross_volume')).toMatchObject({ rows: 0, isEmpty: false })
  expect(screen.getByText('Coming soon')).toBeTruthy()
})

// Customer 1 is the second row, so this also checks that a row opens its own destination and not
// the first one's.
test('a record opens, and so does the whole list', () => {
  show({ count: 2 })
  fireEvent.press(screen.getByRole('button', { name: 'Customer 1' }))
  expect(open).toHaveBeenCalledWith({ kind: 'web_tillbook', id: 'cus_1' })
  fireEvent.press(screen.getByRole('button', { name: 'View all Top customers by volume' }))
  expect(onSeeAll).toHaveBeenCalled()
})

// A line needs both its date and its value. "$1" without a date leaves nothing to show, so even
// the title goes; "16 Jun" without a value drops that line and keeps the comparison.
test.each([
  ['nothing without a date', { title: 'Volume', primaryValue: '$1' }, []],
  [
    'the comparison alone',
    { title: 'Volume', comparisonLabel: '9 Jun', comparisonValue: '$2' },
    ['Volume', '9 Jun', '$2'],
  ],
  [
    'a date without a value is omitted',
    { title: 'Volume', primaryLabel: '16 Jun', comparisonLabel: '9 Jun', comparisonValue: '$2' },
    ['Volume', '9 Jun', '$2'],
  ],
] satisfies [string, ComponentProps<typeof ChartScrubTooltip>, string[]][])(
  'the scrub tooltip: %s',
  (_name, props, texts) => {
    render(<ChartScrubTooltip {...props} />, { wrapper: TestPhone })
    // The pattern matches any text with at least one character, so this compares the complete set
    // of texts and their order.
    expect(screen.queryAllByText(/./).map((text) => String(text.props.children))).toEqual(texts)
  },
)

test('a screen reader steps from the whole period through its days', () => {
  const day = 86_400
  // Builds daily points in Unix seconds. The date converts to milliseconds, hence the division by
  // 1000, and each further value starts 86,400 seconds later.
  const week = (from: string, values: number[]) => ({
    currency: 'usd',
    data: values.map((value, index) => {
      const startTime = Number(on(from)) / 1000 + index * day
      return { startTime, endTime: startTime + day, value }
    }),
  })
  // Amounts are in cents, so 30_00 reads as $30.00. The comparison starts seven days earlier,
  // which pairs 12 June with 5 June.
  const report = {
    chartType: 'gross_volume',
    chart: week('2026-06-11 00:00', [10_00, 30_00]),
    comparisonChart: week('2026-06-04 00:00', [5_00, 15_00]),
  } as unknown as Report
  const period = getReportPeriod(
    { ...defaultChartsFilterAndUnits, compare: 'previous_period' },
    { currentDate: on('2026-06-17 14:30'), earliestDate: on('2024-01-01 10:00') },
  )
  const noop = () => undefined
  render(<ReportChart report={report} period={period} onScrub={noop} onRetry={noop} />, {
    wrapper: TestPhone,
  })
  const chart = screen.getByRole('adjustable', { name: 'Gross volume' })
  const read = () => chart.props['aria-valuetext']
  expect(read()).toMatch(/^Jun 11 –/)
  // The reading begins with the whole period, and one decrement from there lands on the last day
  // that has data, 12 June: 3000 cents against 1500 on 5 June, hence +100%.
  fireEvent(chart, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } })
  expect(read()).toBe('$30.00, Jun 12, 2026, +100%, $15.00, Jun 5, 2026')
})
