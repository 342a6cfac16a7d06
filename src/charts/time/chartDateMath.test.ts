/*
 * Checks the date arithmetic behind the charts: where a period starts, which units suit a range,
 * how ranges are rounded and what they are compared with. Dates are written as wall-clock text,
 * turned into zoned dates by on and back by written. The expected values show that weeks run from
 * Sunday to Saturday and that range ends are inclusive.
 */
import { ZonedDate } from '@wisp/intl'
import {
  differenceInUnit,
  endOf,
  getComparisonDates,
  getUnitsForRange,
  getUpdatedUnit,
  roundDateRange,
  startOf,
  startTimeForFilter,
  wallClockSecondsBetween,
} from './chartDateMath'
import { on, written } from './testDates'

/**
 * A Wednesday afternoon, so neither a week, a month nor a day is complete.
 */
const now = on('2025-01-15 14:30')
const firstDate = on('2019-03-03 10:00')

// Periods include the current day or unit. Four weeks by day are the 28 days from December 19 to
// January 15; by week they are the four weeks that begin on December 22, 29, January 5 and 12.
// "all" starts on the day of firstDate, not at the start of its month.
test.each([
  ['today', 'hour', '2025-01-15 00:00'],
  ['one_week', 'day', '2025-01-09 00:00'],
  ['one_week', 'hour', '2025-01-09 00:00'],
  ['one_week', 'week', '2025-01-12 00:00'],
  ['four_weeks', 'day', '2024-12-19 00:00'],
  ['four_weeks', 'week', '2024-12-22 00:00'],
  ['six_months', 'week', '2024-07-21 00:00'],
  ['one_year', 'month', '2024-02-01 00:00'],
  ['month_to_date', 'day', '2025-01-01 00:00'],
  ['quarter_to_date', 'day', '2025-01-01 00:00'],
  ['year_to_date', 'month', '2025-01-01 00:00'],
  ['all', 'month', '2019-03-03 00:00'],
  ['custom', 'day', '2025-01-15 00:00'],
] as const)('%s by %s begins on %s', (filter, unit, start) => {
  expect(written(startTimeForFilter({ filter, unit, endDate: now, firstDate }))).toBe(start)
})

test('one year back from January 31 starts on February 1', () => {
  // Eleven months earlier would be February 31, which does not exist. A date that rolled over
  // would start the chart in March and lose a month.
  const endDate = on('2025-01-31 09:00')
  expect(written(startTimeForFilter({ filter: 'one_year', unit: 'month', endDate, firstDate }))).toBe(
    '2024-02-01 00:00',
  )
})

// A unit is offered while the range has no more than 400 of them. The whole of 2024 is 366 days,
// so February 3 is day 400 and February 4 is one too many. Larger units need a long enough range:
// 13 days give no weeks, 14 do.
test.each([
  ['one whole day', '2025-03-01 00:00', '2025-03-01 23:59', ['hour', 'day']],
  ['ten minutes', '2025-03-01 00:00', '2025-03-01 00:10', ['hour']],
  ['a day short of two weeks', '2025-03-01 00:00', '2025-03-13 23:59', ['hour', 'day']],
  ['two weeks', '2025-03-01 00:00', '2025-03-14 23:59', ['hour', 'day', 'week']],
  ['400 days', '2024-01-01 00:00', '2025-02-03 23:59', ['day', 'week', 'month']],
  ['401 days', '2024-01-01 00:00', '2025-02-04 23:59', ['week', 'month']],
  ['two months to the day', '2024-12-31 00:00', '2025-02-28 23:59', ['day', 'week', 'month']],
  ['twenty years', '2005-01-01 00:00', '2024-12-31 23:59', ['month', 'year']],
  ['an end before its start', '2025-03-02 00:00', '2025-03-01 00:00', ['hour']],
])('%s can be drawn by %j', (_, start, end, units) => {
  expect(getUnitsForRange(on(start), lastOf(end))).toEqual(units)
})

test('400 hours can be shown hourly, even across a DST change, but 401 cannot', () => {
  const start = on('2025-03-20 00:00')
  // Counts elapsed time, not clock time, and stops one millisecond early because the end belongs
  // to the range.
  const after = (hours: number) => new ZonedDate(Number(start) + hours * 3_600_000 - 1, start.timeZone)
  expect(getUnitsForRange(start, after(400))).toContain('hour')
  expect(getUnitsForRange(start, after(401))).not.toContain('hour')
})

test('a unit that does not fit is replaced by the finest that does', () => {
  const range = [on('2025-01-01 00:00'), on('2025-02-15 12:00')] as const
  expect(getUpdatedUnit('week', ...range)).toBe('week')
  // The range lasts 45.5 days, which is 1092 hours and too many, so days are the finest unit left.
  expect(getUpdatedUnit('hour', ...range)).toBe('day')
})

// The end is rounded up first and the start then moves forward if needed. By day, January 4, 2024
// to February 6, 2025 is exactly 400 days. By hour, starting on January 1 would give 17 days or
// 408 hours, so it starts a day later with 384.
test.each([
  ['day', '2024-01-01 12:00', '2025-02-06 12:00', '2024-01-04 00:00', '2025-02-06 23:59'],
  ['hour', '2025-01-01 00:00', '2025-01-17 12:00', '2025-01-02 00:00', '2025-01-17 23:59'],
  ['week', '2025-01-01 00:00', '2025-01-15 14:30', '2024-12-29 00:00', '2025-01-18 23:59'],
] as const)('a range by the %s is made of whole units and not too long', (unit, start, end, ...rounded) => {
  const range = roundDateRange(unit, on(start), on(end))
  expect([written(range.start), written(range.end)]).toEqual(rounded)
})

// Periods by day move back by calendar months or quarters, so January 1 to 15 is compared with
// December 1 to 15. By week they move by whole weeks to keep the weekdays aligned: the month moves
// 28 days, the quarter 91 and the year 364. The end keeps the time of day, so an unfinished day is
// compared with an equally unfinished one.
test.each([
  ['today', 'hour', '2025-01-15 00:00', undefined, '2025-01-14 00:00', '2025-01-14 14:30'],
  ['one_week', 'day', '2025-01-09 00:00', undefined, '2025-01-02 00:00', '2025-01-08 14:30'],
  ['six_months', 'week', '2024-07-21 00:00', undefined, '2024-01-21 00:00', '2024-07-17 14:30'],
  ['month_to_date', 'day', '2025-01-01 00:00', 'previous_period', '2024-12-01 00:00', '2024-12-15 14:30'],
  ['month_to_date', 'week', '2024-12-29 00:00', undefined, '2024-12-01 00:00', '2024-12-18 14:30'],
  ['quarter_to_date', 'day', '2025-01-01 00:00', undefined, '2024-10-01 00:00', '2024-10-15 14:30'],
  ['quarter_to_date', 'week', '2024-12-29 00:00', undefined, '2024-09-29 00:00', '2024-10-16 14:30'],
  ['year_to_date', 'week', '2024-12-29 00:00', undefined, '2023-12-31 00:00', '2024-01-17 14:30'],
  ['all', 'month', '2019-03-01 00:00', 'previous_year', '2018-03-01 00:00', '2024-01-15 14:30'],
  ['today', 'hour', '2025-01-15 00:00', 'previous_week', '2025-01-08 00:00', '2025-01-08 14:30'],
  ['today', 'hour', '2025-01-15 00:00', 'previous_month', '2024-12-15 00:00', '2024-12-15 14:30'],
] as const)(
  '%s by %s from %s is compared (%s) with %s to %s',
  (filter, unit, start, compare, ...expected) => {
    const dates = getComparisonDates(unit, filter, on(start), now, compare)
    expect(dates && [written(dates.start), written(dates.end)]).toEqual(expected)
  },
)

test('"all" has no comparison range', () => {
  // Nothing precedes the whole history, so the previous period is null. The table above shows that
  // the previous year does work with "all".
  expect(getComparisonDates('month', 'all', firstDate, now, 'previous_period')).toBeNull()
})

// Days, weeks and years count the calendar boundaries crossed, not the time elapsed: two minutes
// around midnight make one day, and Saturday noon to Sunday midnight makes one week.
test.each([
  ['days', '2025-01-01 23:59', '2025-01-02 00:01', 1],
  ['weeks', '2025-01-04 12:00', '2025-01-05 00:00', 1],
  ['years', '2024-12-31 23:00', '2025-01-01 00:00', 1],
  ['hours', '2025-01-01 00:00', '2025-01-01 01:59', 1],
  ['hours', '2025-01-01 01:59', '2025-01-01 00:00', -1],
] as const)('%s between %s and %s: %i', (unit, earlier, later, difference) => {
  expect(differenceInUnit(on(later), on(earlier), unit)).toBe(difference)
})

test('wall-clock time includes the hour skipped by a DST change', () => {
  const [midnight, six] = [on('2025-03-30 00:00'), on('2025-03-30 06:00')].map((date) => Number(date) / 1000)
  // Clocks jump from 02:00 to 03:00 that night, so five real hours pass while the clock advances
  // six.
  expect(six! - midnight!).toBe(5 * 3600)
  expect(wallClockSecondsBetween(midnight!, six!, 'Europe/Madrid')).toBe(6 * 3600)
})

test('an hour repeated by a DST change has its own start and end', () => {
  // This is the second 02:30 of that night, after clocks went back at 01:00Z. Working from the
  // local hour alone could give the first one, which starts at 00:00Z.
  const second = new ZonedDate(Date.parse('2025-10-26T01:30Z'), 'Europe/Madrid')
  expect(startOf(second, 'hours').toISOString()).toBe('2025-10-26T01:00:00.000Z')
  expect(endOf(second, 'hours').toISOString()).toBe('2025-10-26T01:59:59.999Z')
})

/** The last millisecond of the minute. */
function lastOf(text: string) {
  // Makes "23:59" reach the very end of the day, so that a range written this way covers whole
  // days.
  return endOf(on(text), 'minutes')
}
