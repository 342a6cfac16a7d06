/*
 * Renders the classic chart with canned server answers and checks the header, touch, screen reader
 * steps, the all-time period and the two messages that replace the plot. The answers halve the
 * values of earlier periods, so expected amounts and percentages follow from the numbers each test
 * passes in. The clock is passed in as a fixed date, which keeps the date labels stable.
 */
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { on } from '@/charts/time/testDates'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createTestData, refuse, type TestAnswers } from '@wisp/data/testing'
import { ChartView } from './ChartView'

// The hook returns one shared object, so effects that depend on analytics do not rerun on each
// render.
jest.mock('@/analytics/useAnalytics', () => {
  const analytics = { track: jest.fn() }
  return { useAnalytics: () => analytics }
})

/**
 * The account's creation time is in seconds, hence the division by 1000. It sets where the
 * all-time period begins.
 */
const session = {
  account: { token: 'acct_1', timezone: 'Europe/Madrid', created: Number(on('2024-01-01 10:00')) / 1000 },
} as unknown as SessionInfo

const now = on('2026-06-17 14:30')
const time = (text: string) => Number(on(text)) / 1000

function open(answers: TestAnswers, filter: ChartFilterId = 'one_week') {
  const data = createTestData(answers)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <ThemeProvider>
        <CurrentSessionProvider session={session}>{children}</CurrentSessionProvider>
      </ThemeProvider>
    </data.Provider>
  )
  render(<ChartView chartType="gross_volume" filter={filter} currentDate={now} />, { wrapper })
  return data
}

/**
 * Answers with one point per day from the requested start. For [1000, 3000], the week from Jun 11
 * gets 1000 and 3000, while the week from Jun 4 gets 500 and 1500.
 */
const volume = (values: number[]) => (request: { input: Record<string, unknown> }) => {
  const start = Number(request.input['start_time'])
  const isEarlier = start < time('2026-06-11 00:00')
  const data = values.map((value, index) => ({
    start_time: start + index * 86_400,
    end_time: start + (index + 1) * 86_400,
    value: isEarlier ? value / 2 : value,
  }))
  return { data, total: 0, average: null, currency: null, estimated: null, last_job_date: null, unit: 'day' }
}

const path = 'GET /ajax/charts/gross_volume'

test('compares a week with the previous one, and shows the touched day', async () => {
  // The clock starts at the chart's end date and keeps advancing by itself, so waits based on
  // timers still finish.
  jest.useFakeTimers({ now, advanceTimers: true })
  const data = open({ [path]: volume([1000, 3000]) })
  // 1000 + 3000 is 4000 cents, shown as $40.00. The earlier week adds up to 2000 cents, or $20.00,
  // which makes the change +100%.
  await screen.findByText('$40.00')
  expect(screen.getByText('Gross volume')).toBeTruthy()
  await screen.findByText('+100%')
  expect(screen.getByText('$20.00')).toBeTruthy()
  expect(screen.getByText('Jun 11 – Today')).toBeTruthy()
  // Requests use the same unit that the chart is plotted in.
  expect(data.requests.map(({ input }) => input['unit'])).toEqual(['day', 'day'])
  screen.getByLabelText(/^Gross volume, \$40.00, Jun 11 – Today, \+100%, \$20.00, Jun 4 – Jun 10/)

  const chart = screen.getByTestId('line-chart', { includeHiddenElements: true })
  // The test renderer does no layout, so the size must be sent by hand before a touch can be
  // matched to a point.
  fireEvent(chart, 'layout', { nativeEvent: { layout: { width: 300, height: 130 } } })
  // 290 of 300 is near the right edge, so the last point is picked: 3000 cents, or $30.00.
  fireEvent(chart, 'responderGrant', { nativeEvent: { locationX: 290 } })
  expect(screen.getByText('$30.00')).toBeTruthy()
  fireEvent(chart, 'responderRelease')
  expect(screen.getByText('$40.00')).toBeTruthy()
  jest.useRealTimers()
})

test('a screen reader steps through the days', async () => {
  jest.useFakeTimers({ now, advanceTimers: true })
  open({ [path]: volume([1000, 3000]) })
  await screen.findByText('+100%')
  const chart = screen.getByRole('adjustable', { name: 'Gross volume' })
  const step = (actionName: string) => {
    fireEvent(chart, 'accessibilityAction', { nativeEvent: { actionName } })
    return screen.getByRole('adjustable').props['aria-valuetext']
  }
  // The third increment moves past the last day and back to the whole period; the decrement then
  // enters again from the end.
  const days = ['increment', 'increment', 'increment', 'decrement'].map(step)
  const last = '$30.00, Jun 12, 2026, +100%, $15.00, Jun 5, 2026'
  expect(days).toEqual(['$10.00, Jun 11, 2026, +100%, $5.00, Jun 4, 2026', last, 'Jun 11 – Today', last])
  jest.useRealTimers()
})

test('the all-time period has no comparison', async () => {
  const data = open({ [path]: volume([1000, 3000]) }, 'all')
  // The period starts before Jun 11, 2026, so the values are halved: 500 + 1500 cents is $20.00.
  await screen.findByText('$20.00')
  expect(data.requests).toHaveLength(1)
})

test.each([
  ['no points', volume([]), 'No data for this period'],
  ['a failure', refuse(500, { code: 'api_error' }), 'Data could not be loaded'],
])('%s shows its message instead of the chart', async (_, answer, text) => {
  open({ [path]: answer })
  await waitFor(() => expect(screen.getByText(text)).toBeTruthy())
  expect(within(screen.root).queryByTestId('line-chart', { includeHiddenElements: true })).toBeNull()
})
