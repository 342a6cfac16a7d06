/*
 * Renders the full chart in the test environment, where nothing is laid out, so each test sends
 * the row's layout event itself. The label column gets no such event and keeps its initial width
 * of 48, which leaves a plot 200 wide. Gestures are then fired by test id, and the calls to a
 * shared `onScrub` mock are checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import type { ChartData } from '../data/ChartData'
import { formatChartValue } from '../formatChartValue'
import { LineChart2026 } from './LineChart2026'

const intl = createTestIntl()

const day = 86_400
const chart = (start: number, values: number[]): ChartData => ({
  data: values.map((value, index) => ({
    startTime: start + index * day,
    endTime: start + (index + 1) * day,
    value,
  })),
})

const onScrub = jest.fn()

function open(primary: ChartData) {
  render(
    <LineChart2026
      chart={primary}
      comparisonChart={chart(0, [5, 5, 5])}
      formatYLabel={(value) => `${value} sold`}
      onScrub={onScrub}
    />,
    { wrapper: ThemeProvider },
  )
  // Without a `reader` the chart is hidden from screen readers, so queries must include hidden
  // elements.
  const plot = screen.getByTestId('line-chart-2026', { includeHiddenElements: true })
  fireEvent(plot, 'layout', { nativeEvent: { layout: { width: 248, height: 170 } } })
}

/**
 * The async `act` lets callbacks scheduled by the gesture run before the test goes on.
 */
const scrub = (...xs: number[]) =>
  act(async () => {
    const moves = xs.map((x) => ({ x }))
    fireGestureHandler(getByGestureTestId('line-chart-scrub'), moves)
  })

test('scrubbing reports each point, then null when it ends', async () => {
  open(chart(10 * day, [0, 20, 10]))
  expect(screen.getByText('20 sold', { includeHiddenElements: true })).toBeTruthy()
  // The three points lie at 0, 100 and 200. So -30 is clamped to the first, 120 is nearest to the
  // second and 900 is clamped to the last.
  await scrub(-30, 120, 900)
  expect(onScrub.mock.calls.flat()).toEqual([0, day, 2 * day, null])
})

test('labels that would repeat are written in full', () => {
  render(
    <LineChart2026
      chart={chart(0, [100_000_00, 101_000_00])}
      formatYLabel={(value, isExact) => formatChartValue(intl, { value, currency: 'usd', isExact })}
    />,
    { wrapper: ThemeProvider },
  )
  const plot = screen.getByTestId('line-chart-2026', { includeHiddenElements: true })
  fireEvent(plot, 'layout', { nativeEvent: { layout: { width: 248, height: 170 } } })
  // The amounts are in cents. Their range of 100,000 gives a step of 50,000, hence three labels,
  // listed from the top down.
  const labels = screen.getAllByText(/\$/, { includeHiddenElements: true }).map(({ props }) => props.children)
  expect(labels).toEqual(['$101,000.00', '$100,500.00', '$100,000.00'])
})

test('the comparison line cannot be scrubbed', async () => {
  // The mock is shared, so calls left by the first test would be counted here.
  onScrub.mockClear()
  open(chart(0, []))
  await scrub(50)
  // The comparison still gives the chart its geometry, but there is no primary point to find, so
  // only the end of the touch is reported.
  expect(onScrub.mock.calls.flat()).toEqual([null])
})
