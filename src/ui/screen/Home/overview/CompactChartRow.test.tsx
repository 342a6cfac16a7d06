/*
 * Renders the row against faked endpoint answers and checks the figure, change and comparison
 * value that reach the screen. Each test calls `open` with answers keyed by method and path, then
 * waits for text that appears only once loading is over. `metric` tells the current week from the
 * previous one by the start time in the request, so a single handler serves both requests of a
 * row.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { getComparisonValueMessage } from '@/charts/time/getComparisonValueMessage'
import { on } from '@/charts/time/testDates'
import { TestPhone } from '@/design-system/testing'
import { FEEDBACK, TEXT } from '@/design-system/tokens2026/constants'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createTestData, refuse, type TestAnswers } from '@wisp/data/testing'
import { CompactChartRow } from './CompactChartRow'

/**
 * The row multiplies `created` by 1000, so it has to be in seconds here.
 */
const session = {
  account: { token: 'acct_1', timezone: 'Europe/Madrid', created: Number(on('2024-01-01 10:00')) / 1000 },
} as unknown as SessionInfo

const analytics = { track: jest.fn() }
const onPress = jest.fn()
/**
 * The week that ends on 17 June, counting that day, begins on 11 June. Divided by 1000 because
 * `metric` compares it with a start time in seconds.
 */
const weekStart = Number(on('2026-06-11 00:00')) / 1000

function open(
  answers: TestAnswers,
  { chartType = 'gross_volume', filter = 'one_week', position = 0 }: Partial<Options> = {},
) {
  const data = createTestData(answers)
  render(
    <data.Provider>
      <TestPhone>
        <CurrentSessionProvider session={session}>
          <CompactChartRow
            chartType={chartType}
            filter={filter}
            unit={undefined}
            currentDate={on('2026-06-17 14:30')}
            customRange={undefined}
            customComparisonRange={undefined}
            supportedUnits={undefined}
            compare={undefined}
            comparisonMessage={getComparisonValueMessage({
              filter,
              storedCompare: 'previous_period',
              effectiveCompare: 'previous_period',
              customComparisonApplied: false,
            })}
            showComparisonSuffix={position === 0}
            showDivider={false}
            textPalette={TEXT.light}
            feedbackPalette={FEEDBACK.light}
            analytics={analytics}
            includedCharts={[chartType]}
            position={position}
            refreshToken={0}
            screenFocused
            onRequestStart={jest.fn()}
            onPress={onPress}
          />
        </CurrentSessionProvider>
      </TestPhone>
    </data.Provider>,
  )
  return data
}

type Options = { chartType: ChartTypeId; filter: ChartFilterId; position: number }

/** A handler that responds with `now` for this week and `before` for the previous one. */
const metric =
  (now: number, before: number) =>
  ({ input }: { input: Record<string, unknown> }) => {
    const start = Number(input['start_time'])
    const value = start < weekStart ? before : now
    // A single point of one day, 86,400 seconds, carries the entire value, so the points add up to
    // the total.
    return { data: [{ start_time: start, end_time: start + 86_400, value }], total: value }
  }

const volume = 'GET /ajax/charts/gross_volume'
const disputes = 'GET /ajax/charts/dispute_count'
const { neutralText, negativeText, positiveText } = FEEDBACK.light

// Going from 2000 to 3000, or from 2 to 3, is +50% in both cases, but the colour is negative for
// disputes. Only the case at position 0 has "previous period" after its amount, since `open` ties
// the suffix to that position.
test.each([
  ['a rise', { [volume]: metric(3000, 2000) }, {}, '$30.00', '+50%', positiveText, '$20.00 previous period'],
  ['no change', { [volume]: metric(2000, 2000) }, { position: 1 }, '$20.00', '0%', neutralText, '$20.00'],
  [
    'a rise in a metric where lower is better',
    { [disputes]: metric(3, 2) },
    { chartType: 'dispute_count', position: 1 },
    '3',
    '+50%',
    negativeText,
    '2',
  ],
] as const)('%s', async (_name, answers, options, value, change, color, before) => {
  open(answers, options)
  // The change appears only after both series have loaded, so the synchronous queries below see
  // the finished row.
  expect(await screen.findByText(change)).toHaveStyle({ color })
  // The texts come in render order with the title first, so slice(1) leaves the figure, the change
  // and the comparison value.
  const texts = screen.getAllByText(/./).map((text) => text.props.children as string)
  expect(texts.slice(1)).toEqual([value, change, before])
  fireEvent.press(screen.getByRole('button'))
  expect(onPress).toHaveBeenCalled()
})

test('the all-time period has no comparison and sends one request', async () => {
  const data = open({ [volume]: metric(3000, 2000) }, { filter: 'all' })
  await screen.findByText(/^\$\d/)
  expect(data.requests).toHaveLength(1)
  expect(screen.queryByText(/%|previous/)).toBeNull()
})

test('a report that fails has no figure', async () => {
  open({ [volume]: refuse(500, { message: 'down' }) })
  // The row falls back to this dash when loading has ended without a formatted figure.
  await screen.findByText('—')
  expect(screen.queryByText(/%|previous/)).toBeNull()
  expect(analytics.track).toHaveBeenCalledWith(
    'chart.error',
    expect.objectContaining({ surface: 'overview' }),
  )
})
