/*
 * Times how long the line chart and the figures above it take to follow a finger, against typing
 * in a plain field mounted beside them. The mocked gesture hook hands its handlers to the test,
 * which calls `onMove` itself. The chart answers through `onScrub`, `Report` keeps the position,
 * and its header is worked out again from it. The test gives the chart its size before the first
 * move.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useIntl, ZonedDate } from '@wisp/intl'
import { useState } from 'react'
import { Text } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import type { ChartData } from '@/ui/screen/Charts/data/ChartData'
import { getChartHeaderState } from '@/ui/screen/Charts/header/getChartHeaderState'
import { LineChart2026 } from '@/ui/screen/Charts/line2026/LineChart2026'
import { useScrubGesture } from '@/ui/screen/Charts/line2026/useScrubGesture'
import { Plain } from './blank/Plain'
import { compare, report, time } from './report'
import { typePlain } from './typePlain'

// A simulated gesture ends in the same breath, before anything is drawn: the moves come from here.
jest.mock('@/ui/screen/Charts/line2026/useScrubGesture')

const POINTS = 365
const MOVES = 80
const timeZone = 'America/New_York'
/**
 * Both are midnight in New York, 365 days apart, so the comparison year ends where the other
 * begins.
 */
const start = { now: Date.UTC(2025, 5, 1, 4), before: Date.UTC(2024, 5, 1, 4) }

/**
 * Times are in seconds, hence the division. The values jump about without repeating within the
 * year: 0, 91,900, 83,800 and so on.
 */
const series = (from: number): ChartData => ({
  currency: 'usd',
  total: 1,
  data: Array.from({ length: POINTS }, (_, index) => ({
    startTime: from / 1000 + index * 86_400,
    endTime: from / 1000 + (index + 1) * 86_400,
    value: ((index * 7919) % 1000) * 100,
  })),
})
const [chart, comparisonChart] = [series(start.now), series(start.before)]

const rangeFrom = (from: number) => ({
  start: new ZonedDate(from, timeZone),
  end: new ZonedDate(from + POINTS * 86_400_000 - 1, timeZone),
})
const [dates, comparisonDates] = [rangeFrom(start.now), rangeFrom(start.before)]

const xAxisRange = {
  primaryStartTime: start.now / 1000,
  comparisonStartTime: start.before / 1000,
  timeZone,
}

/** As a report shows it: the figures above follow the finger. */
function Report() {
  const intl = useIntl()
  const [x, setX] = useState<number | null>(null)
  const header = getChartHeaderState({
    intl,
    tz: timeZone,
    chart,
    comparisonChart,
    inspectXValue: x,
    inspectXValueIsRangeRelative: true,
    startDate: dates.start,
    endDate: dates.end,
    comparisonDates,
    unit: 'day',
    chartType: 'gross_volume',
  })
  return (
    <>
      <Text>{Object.values(header ?? {}).join(' ')}</Text>
      <LineChart2026
        chart={chart}
        comparisonChart={comparisonChart}
        xAxisRange={xAxisRange}
        formatYLabel={String}
        onScrub={setX}
      />
    </>
  )
}

test('a finger runs along a year of days', async () => {
  // Replaced each time the hook is called, so a move reaches the handlers of the latest render.
  let scrub: Parameters<typeof useScrubGesture>[0] | undefined
  jest.mocked(useScrubGesture).mockImplementation((latest) => {
    scrub = latest
    return Gesture.Pan()
  })
  render(
    <>
      <Report />
      <Plain texts={50} />
    </>,
    { wrapper: ThemeProvider },
  )
  const plot = screen.getByTestId('line-chart-2026', { includeHiddenElements: true })
  // Nothing is laid out under Jest, so the chart gets its size from here.
  fireEvent(plot, 'layout', { nativeEvent: { layout: { width: 350, height: 170 } } })

  let move = 0
  // `act` lets the renders finish inside the timed call. Positions go from 0 to 237 in steps of 3
  // and begin again; the last of the 240 calls is at 237, which must land on the day checked
  // below.
  const moveFinger = () => time(() => act(() => scrub?.onMove(3 * (move++ % MOVES))))
  const figures = await compare(3 * MOVES, moveFinger, typePlain)
  expect(screen.getByText(/Mar 14, 2026/)).toBeTruthy()
  report({ what: `A finger on a chart of ${POINTS} points`, unit: 'ms', ...figures })
})
