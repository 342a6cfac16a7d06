/*
 * Checks which units and comparisons a report offers for a period. Day counts come first, then the
 * units readable for that many days, then those that also leave the period's start unchanged, and
 * last the corrections of a choice that does not fit.
 */
import {
  correctCompare,
  correctInterval,
  durationDaysForFilter,
  getOfferedUnits,
  resolveIntervalOptions,
} from './reportIntervals'
import { on } from './testDates'

const today = { now: on('2025-01-15 14:30'), earliestDate: on('2024-01-01 10:00') }

// Both end days count. One year runs from 16 January 2024 to 15 January 2025, which is 366 days
// because it includes 29 February.
test.each([
  ['today', 1],
  ['one_week', 7],
  ['four_weeks', 28],
  ['month_to_date', 15],
  ['one_year', 366],
  ['all', 381],
] as const)('%s has %i days', (filter, days) => {
  expect(durationDaysForFilter(filter, today)).toBe(days)
})

// 59 days is the smallest count that allows months: 31 in January plus 28 in February.
test.each([
  [1, ['hour']],
  [4, ['hour', 'day']],
  [7, ['day']],
  [28, ['day', 'week']],
  [59, ['day', 'week', 'month']],
  [92, ['day', 'week', 'month']],
  [366, ['week', 'month']],
  [2000, ['month', 'year']],
])('a report of %i days offers %j', (days, units) => {
  expect(resolveIntervalOptions(days).supported).toEqual(units)
})

// Each unit stands for a period that begins at the same moment, so that the total does not depend on the line.
test.each([
  ['four_weeks', ['day']],
  ['six_months', ['week']],
  ['one_year', ['month']],
  ['month_to_date', ['day']],
  ['all', ['week', 'month']],
] as const)('%s can be drawn by %j without changing its total', (selectedFilter, units) => {
  const period = { selectedFilter, endDate: today.now, earliestDate: today.earliestDate }
  expect(getOfferedUnits(period, durationDaysForFilter(selectedFilter, today))).toEqual(units)
})

// Guards against stepping through the history day by day: getExactUnits must test each unit once.
test('a long history does not hold up the screen', () => {
  const startedAt = performance.now()
  const period = { selectedFilter: 'all', endDate: today.now, earliestDate: on('2014-03-03 10:00') } as const
  expect(getOfferedUnits(period, 4000)).toEqual(['month', 'year'])
  expect(performance.now() - startedAt).toBeLessThan(500)
})

// Weeks would begin on 12 May and months on 1 May, so only days are exact. At 231 days they exceed
// the readable limit of 100, yet exactness wins when no unit meets both.
test('a custom range begins with its own first day', () => {
  const customRange = { start: on('2024-05-15 00:00'), end: on('2024-12-31 23:59') }
  const period = { selectedFilter: 'custom', endDate: today.now, earliestDate: today.earliestDate } as const
  expect(getOfferedUnits({ ...period, customRange }, 231)).toEqual(['day'])
})

test.each([
  ['day', 28, 'day'],
  ['hour', 28, 'day'],
  ['day', 2000, 'month'],
  ['month', 7, 'day'],
  ['day', 1, 'hour'],
] as const)('by the %s, a report of %i days is drawn by the %s', (unit, days, corrected) => {
  expect(correctInterval(unit, days)).toBe(corrected)
})

// Limits are inclusive: 7 days may face the previous week, while 28 would overlap it.
test.each([
  ['all', 'previous_year', 3000, 'none'],
  ['one_week', 'previous_week', 7, 'previous_week'],
  ['four_weeks', 'previous_week', 28, 'previous_period'],
  ['one_year', 'previous_year', 366, 'previous_year'],
] as const)('%s against %s (%i days): %s', (filter, compare, days, corrected) => {
  expect(correctCompare(filter, compare, days)).toBe(corrected)
})
