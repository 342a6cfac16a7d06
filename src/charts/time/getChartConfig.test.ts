/*
 * Checks how a period, a requested unit and optional custom ranges become the dates and units of a
 * chart. Every case goes through one helper that fixes the current time and the account's first
 * date, so a test names just the choices it is about. Ranges are compared as text to the minute.
 * The last table covers the caption for the chosen comparison, which is picked separately from the
 * dates.
 */
import { endOf } from './chartDateMath'
import type { DateRange } from './chartTime'
import { type ChartConfigInput, getChartConfig } from './getChartConfig'
import { getComparisonValueMessage, performanceComparisonMessages } from './getComparisonValueMessage'
import { on, written } from './testDates'

/**
 * 15 January 2025 is a Wednesday, so weekly starts differ from daily ones. The time of day shows
 * that a range still in progress ends at 14:30, not at midnight.
 */
const base = { endDate: on('2025-01-15 14:30'), earliestDate: on('2019-03-03 10:00') }
const config = (input: Partial<ChartConfigInput>) =>
  getChartConfig({ selectedFilter: 'one_week', ...base, ...input })
/**
 * Passes null through, so a row can expect null where there is no comparison.
 */
const dates = (range: DateRange | null) => range && `${written(range.start)} to ${written(range.end)}`
/**
 * Both days are included: the end is the last millisecond of the last day.
 */
const days = (first: string, last: string): DateRange => ({
  start: on(`${first} 00:00`),
  end: endOf(on(`${last} 00:00`), 'days'),
})

// Columns: filter, unit, start, comparison, allowed units. For six_months by the week, six months
// back is 15 July 2024, one week on is 22 July, and that week begins on Sunday 21 July. The range
// touches 26 calendar weeks, so both ends of the comparison move back 26 weeks.
test.each([
  ['today', 'hour', '2025-01-15 00:00', '2025-01-14 00:00 to 2025-01-14 14:30', ['hour']],
  ['one_week', 'day', '2025-01-09 00:00', '2025-01-02 00:00 to 2025-01-08 14:30', ['hour', 'day']],
  ['four_weeks', 'day', '2024-12-19 00:00', '2024-11-21 00:00 to 2024-12-18 14:30', ['day', 'week']],
  [
    'six_months',
    'week',
    '2024-07-21 00:00',
    '2024-01-21 00:00 to 2024-07-17 14:30',
    ['day', 'week', 'month'],
  ],
  ['one_year', 'month', '2024-02-01 00:00', '2023-02-01 00:00 to 2024-01-15 14:30', ['day', 'week', 'month']],
  [
    'month_to_date',
    'day',
    '2025-01-01 00:00',
    '2024-12-01 00:00 to 2024-12-15 14:30',
    ['hour', 'day', 'week'],
  ],
  [
    'quarter_to_date',
    'day',
    '2025-01-01 00:00',
    '2024-10-01 00:00 to 2024-10-15 14:30',
    ['hour', 'day', 'week'],
  ],
  [
    'year_to_date',
    'hour',
    '2025-01-01 00:00',
    '2024-01-01 00:00 to 2024-01-15 14:30',
    ['hour', 'day', 'week'],
  ],
  ['all', 'month', '2019-03-01 00:00', null, ['week', 'month', 'year']],
  ['custom', 'hour', '2025-01-15 00:00', '2025-01-14 00:00 to 2025-01-14 14:30', ['hour']],
] as const)('%s, nothing else chosen', (selectedFilter, unit, start, comparison, allowedUnits) => {
  const result = config({ selectedFilter })
  expect(result).toMatchObject({ unit, allowedUnits, customComparisonApplied: false })
  expect(dates(result.primaryDates)).toBe(`${start} to 2025-01-15 14:30`)
  expect(dates(result.comparisonDates)).toBe(comparison)
})

// The requested unit is kept only if it fits. Four weeks by the hour would exceed 400 points, so
// the finest unit that fits, the day, replaces it. By the week, a month to date starts on Sunday
// 29 December and is compared four weeks back, not one month, to keep the weekdays aligned.
test.each([
  ['four_weeks', 'hour', 'day', '2024-12-19 00:00', '2024-11-21 00:00 to 2024-12-18 14:30'],
  ['one_year', 'day', 'day', '2024-01-16 00:00', '2023-01-15 00:00 to 2024-01-15 14:30'],
  ['all', 'day', 'week', '2019-03-03 00:00', null],
  ['month_to_date', 'week', 'week', '2024-12-29 00:00', '2024-12-01 00:00 to 2024-12-18 14:30'],
] as const)('%s by the %s is drawn by the %s', (selectedFilter, requestedUnit, unit, start, comparison) => {
  const result = config({ selectedFilter, requestedUnit })
  expect(result.unit).toBe(unit)
  expect(written(result.primaryDates.start)).toBe(start)
  expect(dates(result.comparisonDates)).toBe(comparison)
})

// 10 to 20 November is 11 days with both ends counted, so the comparison is shifted by 11 days and
// ends the day before the range begins.
test('a custom range is compared with as many days before it', () => {
  const result = config({ selectedFilter: 'custom', customRange: days('2024-11-10', '2024-11-20') })
  expect(dates(result.primaryDates)).toBe('2024-11-10 00:00 to 2024-11-20 23:59')
  expect(dates(result.comparisonDates)).toBe('2024-10-30 00:00 to 2024-11-09 23:59')
})

// Rounding to months would start the range on 1 May 2023; the later of the two starts wins, so 15
// May stays. The range touches 20 calendar months, and 20 months before 31 December 2024 is 30
// April 2023, because April has no 31st.
test('a long custom range, drawn by the month, counts no day before its first, nor does its comparison', () => {
  const customRange = days('2023-05-15', '2024-12-31')
  const chosen = { selectedFilter: 'custom', customRange, requestedUnit: 'month' } as const
  const result = config({ ...chosen, customComparisonRange: days('2021-02-10', '2022-11-20') })
  expect(dates(result.primaryDates)).toBe('2023-05-15 00:00 to 2024-12-31 23:59')
  expect(dates(result.comparisonDates)).toBe('2021-02-10 00:00 to 2022-11-20 23:59')
  expect(dates(config(chosen).comparisonDates)).toBe('2021-09-15 00:00 to 2023-04-30 23:59')
})

// The week fits hours and days, the 31 days of December fit days and weeks, so only the day is
// left for both.
test('a custom comparison is drawn in a unit that both ranges share', () => {
  const customComparisonRange = days('2024-12-01', '2024-12-31')
  const result = config({ customComparisonRange })
  expect(result).toMatchObject({ unit: 'day', allowedUnits: ['day'], customComparisonApplied: true })
  expect(dates(result.comparisonDates)).toBe('2024-12-01 00:00 to 2024-12-31 23:59')
})

// Today fits only hours, and 31 days are too many for those. The config is then worked out again
// without the custom comparison, hence the equality with a plain call.
test('a custom comparison that shares no unit is left out', () => {
  const customComparisonRange = days('2024-12-01', '2024-12-31')
  expect(config({ selectedFilter: 'today', customComparisonRange })).toEqual(
    config({ selectedFilter: 'today' }),
  )
})

// One week is too short for a weekly chart, which needs two, so the restriction is dropped. One
// year defaults to the month, which is not supported here, and the finest remaining unit is taken.
test('supportedUnits is ignored when it would leave no unit', () => {
  expect(config({ supportedUnits: ['week'] }).unit).toBe('day')
  expect(config({ selectedFilter: 'one_year', supportedUnits: ['day', 'week'] })).toMatchObject({
    unit: 'day',
    allowedUnits: ['day', 'week'],
  })
})

// Each row overrides a plain one_week comparison with the previous period; a null key means that
// no caption is shown.
test.each([
  [{ customComparisonApplied: true, filter: 'today' }, 'performanceComparisonCustom'],
  [{ filter: 'today' }, 'performanceComparisonYesterday'],
  [
    { filter: 'today', storedCompare: 'previous_week', effectiveCompare: 'previous_week' },
    'performanceComparisonPreviousWeek',
  ],
  [{}, 'performanceComparisonPreviousPeriod'],
  [{ effectiveCompare: 'previous_year' }, 'performanceComparisonPreviousYear'],
  [{ effectiveCompare: 'none' }, null],
] as const)('the caption for %j is %s', (given, key) => {
  const comparison = {
    filter: 'one_week',
    storedCompare: 'previous_period',
    effectiveCompare: 'previous_period',
    customComparisonApplied: false,
    ...given,
  } as const
  // toBe compares identity: the very descriptor from the table must come back, not an equal copy.
  expect(getComparisonValueMessage(comparison)).toBe(key && performanceComparisonMessages[key])
})
