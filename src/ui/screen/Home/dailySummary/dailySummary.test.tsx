/*
 * Checks how one day's figure is found in a series and how the summary shows two days side by
 * side. The series helper builds one point per listed day, from 00:00 to 23:59 in Unix seconds, so
 * a test leaves out a day simply by not listing it.
 */
import { render, screen, within } from '@testing-library/react-native'
import { on } from '@/charts/time/testDates'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import type { ChartData } from '@/ui/screen/Charts/data/ChartData'
import { DailySummaryComponent } from './DailySummaryComponent'
import { getValueOfDay } from './getValueOfDay'

const today = on('2026-06-17 14:30')
const time = (text: string) => Number(on(text)) / 1000

const series = (values: Record<string, number>, currency?: string): ChartData => ({
  currency,
  data: Object.entries(values).map(([day, value]) => ({
    startTime: time(`${day} 00:00`),
    endTime: time(`${day} 23:59`),
    value,
  })),
})

test('a missing day does not turn today into yesterday', () => {
  const chart = series({ '2026-06-17': 5 })
  expect(getValueOfDay(chart, today)).toBe(5)
  expect(getValueOfDay(chart, on('2026-06-16 14:30'))).toBe(0)
  expect(getValueOfDay(undefined, today)).toBeNull()
})

// Yesterday's three figures come first, then today's. 4000 reads $40.00, the charge count has no
// point for 16 June and so reads 0, and the null customer series reads as a dash.
test.each([
  [false, ['$40.00', '0', '-', '$25.00', '7', '-']],
  [true, ['-', '-', '-', '-', '-', '-']],
])('both days show their figures (loading: %s)', (loading, figures) => {
  render(
    <DailySummaryComponent
      date={today}
      loading={loading}
      grossVolume={series({ '2026-06-16': 4000, '2026-06-17': 2500 }, 'usd')}
      successfulChargeCount={series({ '2026-06-17': 7 })}
      newCustomerCount={null}
    />,
    { wrapper: ThemeProvider },
  )
  // Keeps only texts that start with a dash, a dollar sign or a digit, which leaves out the
  // labels.
  const texts = within(screen.root)
    .getAllByText(/^[-$\d]/)
    .map(({ props }) => String(props.children))
  expect(texts).toEqual(figures)
})
