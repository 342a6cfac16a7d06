/*
 * Runs the header code with a real en-US intl object, Madrid as the time zone and the clock set to
 * 14:30 on 17 June 2026, which gives "Today" and "Yesterday" a fixed meaning. `series` builds
 * daily points and `header` supplies a two-day period with its comparison, so that a test states
 * only what differs. Some tests call the formatters directly, and the last one goes from an
 * endpoint's response to the header.
 */
import type { ChartUnit } from '@/charts/time/chartTime'
import { on } from '@/charts/time/testDates'
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import type { ChartData } from '../data/ChartData'
import { withValidChartData } from '../data/withValidChartData'
import { formatCompactPercent } from './chartChange'
import { formatChartInterval } from './formatChartInterval'
import { getChartHeaderState } from './getChartHeaderState'

const silent = { error: jest.fn(), warning: jest.fn() }
const intl = createIntlObject(testIntlConfig('en-US'), silent, { track: jest.fn() })
const tz = 'Europe/Madrid'
/**
 * Points and intervals count in seconds, while a date converts to milliseconds.
 */
const time = (text: string) => Number(on(text)) / 1000

beforeEach(() => jest.useFakeTimers({ now: on('2026-06-17 14:30') }))

/** Replaces non-breaking spaces with ordinary ones. */
const plain = (text: string | null | undefined) => text?.replace(/\s/g, ' ')

// Ends are exclusive: an interval up to 18 June 00:00 ends today. The one from 18 June 2025 stays
// a second short of a full year, so its start needs no year; the one from 2024 does.
test.each<[ChartUnit, string, string, string]>([
  ['hour', '2026-06-17 09:00', '2026-06-17 10:00', 'Today, 9:00 AM'],
  ['hour', '2026-06-16 09:00', '2026-06-16 10:00', 'Yesterday, 9:00 AM'],
  ['hour', '2026-06-15 09:00', '2026-06-15 10:00', 'Jun 15, 2026, 9:00 AM'],
  ['day', '2026-06-17 00:00', '2026-06-18 00:00', 'Today'],
  ['day', '2026-06-11 00:00', '2026-06-18 00:00', 'Jun 11 – Today'],
  ['day', '2026-06-11 00:00', '2026-06-17 00:00', 'Jun 11 – Yesterday'],
  ['day', '2026-06-11 00:00', '2026-06-12 00:00', 'Jun 11, 2026'],
  ['day', '2025-06-18 00:00', '2026-06-18 00:00', 'Jun 18 – Today'],
  ['week', '2024-06-16 00:00', '2026-06-21 00:00', 'Jun 16, 2024 – Jun 20, 2026'],
  ['week', '2026-06-07 00:00', '2026-06-14 00:00', 'Jun 7 – Jun 13, 2026'],
  ['month', '2026-05-01 00:00', '2026-06-01 00:00', 'May 2026'],
  ['month', '2026-01-01 00:00', '2026-06-01 00:00', 'Jan 2026 – May 2026'],
  ['year', '2024-01-01 00:00', '2025-01-01 00:00', '2024'],
])('by the %s, %s to %s reads "%s"', (chartUnit, start, end, label) => {
  const interval = { intervalStart: time(start), intervalEnd: time(end) }
  // Intl may put a no-break space before "AM", which would not equal the ordinary space in the
  // table.
  expect(plain(formatChartInterval({ intl, ...interval, chartUnit, timeZone: tz }))).toBe(label)
})

/**
 * `more` comes last and replaces whole fields: new `data` does not change `total`. Each day has
 * 86,400 seconds, so a series across a clock change would drift away from midnight.
 */
const series = (first: string, values: number[], more: Partial<ChartData> = {}): ChartData => ({
  data: values.map((value, index) => {
    const startTime = time(first) + index * 86_400
    return { startTime, endTime: startTime + 86_400, value }
  }),
  total: values.reduce((sum, value) => sum + value, 0),
  currency: 'usd',
  ...more,
})

const header = (more: Partial<Parameters<typeof getChartHeaderState>[0]>) =>
  getChartHeaderState({
    intl,
    tz,
    chart: series('2026-06-16 00:00', [100, 150]),
    comparisonChart: series('2026-06-14 00:00', [120, 80]),
    inspectXValue: null,
    startDate: on('2026-06-16 00:00'),
    endDate: on('2026-06-17 14:30'),
    comparisonDates: { start: on('2026-06-14 00:00'), end: on('2026-06-15 14:30') },
    unit: 'day',
    chartType: 'gross_volume',
    ...more,
  })

test('compares the whole period with the previous one', () => {
  // The totals are 250 and 200 in minor units, and (250 - 200) / 200 = 0.25. The label ends with
  // "Today" because the last point lasts until midnight.
  expect(header({})).toEqual({
    percentChange: 0.25,
    percentChangeFormatted: '+25%',
    percentChangeType: 'positive',
    primaryFormatted: '$2.50',
    primaryDateFormatted: 'Jun 16 – Today',
    comparisonFormatted: '$2.00',
    comparisonDateFormatted: 'Jun 14 – Jun 15, 2026',
  })
  expect(header({ chart: null })).toBeNull()
  // The comparison's dates come from its range, not its line, so they are shown even without a
  // chart.
  expect(header({ comparisonChart: null })).toMatchObject({
    percentChange: null,
    percentChangeType: 'neutral',
    comparisonFormatted: null,
    comparisonDateFormatted: 'Jun 14 – Jun 15, 2026',
  })
})

// The sign of the text and the tone are independent: churn that rises by 20% is negative. From
// -100 to -50 the change is 50 / 100, an increase. 9996 against 10000 is -0.04%, which reads "0%"
// but keeps the tone of the exact change.
test.each([
  ['an increase in a metric where lower is better', 'churned_revenue', 120, 100, '+20%', 'negative'],
  ['a smaller loss', 'mrr_growth', -50, -100, '+50%', 'positive'],
  ['a fall into a loss', 'mrr_growth', -50, 100, '-150%', 'negative'],
  ['an increase from zero', 'gross_volume', 250, 0, null, 'neutral'],
  ['zero in both periods', 'gross_volume', 0, 0, '0%', 'neutral'],
  ['a change that rounds to zero', 'gross_volume', 9996, 10000, '0%', 'negative'],
  ['a whole number of per cent', 'gross_volume', 11204, 10000, '+12%', 'positive'],
  ['a fractional percentage', 'gross_volume', 112345, 100000, '+12.3%', 'positive'],
] as const)('%s', (_, chartType, total, before, text, tone) => {
  // With a single point, the total equals the latest value, so the expected change is the same for
  // a chart type that uses either.
  const state = header({
    chartType,
    chart: series('2026-06-16 00:00', [total]),
    comparisonChart: series('2026-06-14 00:00', [before]),
  })
  expect(state).toMatchObject({ percentChangeFormatted: text, percentChangeType: tone })
})

// The chart type picks the figure: recurring revenue shows its last point, 150, not the total of
// 250, and 0 if there are no points. Percentages are in hundredths of a percent, so 512 reads
// 5.12%.
test.each([
  ['average_volume_per_user', { average: 50 }, '$0.50'],
  ['monthly_recurring_revenue', {}, '$1.50'],
  ['dispute_activity', { total: 512, isPercentage: true }, '5.12%'],
  ['monthly_recurring_revenue', { data: [] }, '$0.00'],
] as const)('%s %j shows %s', (chartType, more, figure) => {
  const chart = { ...series('2026-06-16 00:00', [100, 150]), ...more } as ChartData
  expect(header({ chartType, chart })).toMatchObject({ primaryFormatted: figure })
})

const day = 86_400

// On the second day 150 stands against 80, and 70 / 80 = 0.875. On the third, only the comparison
// has a point. After nine days neither line has one, and the header returns to the total of the
// period.
test.each([
  ['the second day', day, { primaryFormatted: '$1.50', comparisonFormatted: '$0.80', percentChange: 0.875 }],
  ['a day that only the comparison has', 2 * day, { primaryFormatted: null, comparisonFormatted: '$0.30' }],
  ['beyond both lines', 9 * day, { primaryFormatted: '$2.50' }],
])('scrubbing %s', (_, inspectXValue, expected) => {
  const comparisonChart = series('2026-06-14 00:00', [120, 80, 30])
  expect(header({ inspectXValue, comparisonChart })).toMatchObject(expected)
  // Both ways of measuring the axis must agree here, since each line's first point lies at the
  // start of its range.
  expect(header({ inspectXValue, comparisonChart, inspectXValueIsRangeRelative: true })).toMatchObject(
    expected,
  )
})

test('the axis of a range uses wall-clock time when daylight saving skips an hour', () => {
  const chart: ChartData = {
    data: ['2026-03-29 00:00', '2026-03-30 00:00'].map((start, index) => ({
      startTime: time(start),
      endTime: time(start) + 23 * 3600,
      value: index,
    })),
    total: 1,
  }
  // The range starts a day before the first point. Midnight on 30 March comes 47 real hours after
  // that start, but 48 on the clock, so two days on the axis must find the second point. Elapsed
  // seconds would miss its start.
  const state = header({
    chart,
    comparisonChart: null,
    startDate: on('2026-03-28 00:00'),
    inspectXValue: 2 * day,
    inspectXValueIsRangeRelative: true,
  })
  expect(state).toMatchObject({ primaryFormatted: '1', primaryDateFormatted: 'Mar 30, 2026' })
})

// "+12.5%" has exactly six characters and keeps its decimal; "+123.4%" has seven and loses it.
// "+1,250%" has none to lose, so the result can exceed the limit.
test.each([
  [0.125, '+12.5%'],
  [-0.05, '-5%'],
  [1.234, '+123%'],
  [12.5, '+1,250%'],
])('the compact form of %d is %s', (ratio, text) => {
  expect(formatCompactPercent(intl, ratio)).toBe(text)
})

// Null counts as 0, a fall of 100% from the comparison. NaN is no figure at all, so it reads as a
// dash and has no change.
test.each([
  ['gross_volume', null, '$0.00', '-100%'],
  ['gross_volume', NaN, '—', null],
  ['monthly_recurring_revenue', null, '$0.00', '-100%'],
  ['monthly_recurring_revenue', NaN, '—', null],
] as const)(
  '%s with the figure %p reads %s',
  (chartType, value, primaryFormatted, percentChangeFormatted) => {
    const response = { data: [{ startTime: 0, endTime: 1, value }], total: value }
    // Aggregates are not recomputed by default, so the response's own total, null or NaN, reaches
    // the header.
    const chart = withValidChartData(response, 'usd', false)
    expect(header({ chart, chartType })).toMatchObject({ primaryFormatted, percentChangeFormatted })
  },
)
