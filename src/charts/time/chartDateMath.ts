import type { Duration } from 'date-fns'
import { add } from 'date-fns/add'
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths'
import { differenceInCalendarWeeks } from 'date-fns/differenceInCalendarWeeks'
import { differenceInCalendarYears } from 'date-fns/differenceInCalendarYears'
import { startOfMonth } from 'date-fns/startOfMonth'
import { startOfQuarter } from 'date-fns/startOfQuarter'
import { startOfWeek } from 'date-fns/startOfWeek'
import { startOfYear } from 'date-fns/startOfYear'
import { sub } from 'date-fns/sub'
import { dateToUnixTimestamp, startOfDay, ZonedDate } from '@wisp/intl'
import {
  allUnits,
  type ChartComparison,
  type ChartFilterId,
  type ChartUnit,
  type DateRange,
} from './chartTime'

// All calculations use the time zone that the dates carry. Weeks begin on Sunday.

export type CalendarUnit = 'years' | 'months' | 'weeks' | 'days' | 'hours' | 'minutes' | 'seconds'

const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE

/** The maximum number of points in a chart. */
const MOST_POINTS = 400

/** The difference in local (wall-clock) time, which differs from the elapsed time across a DST change. */
export function wallClockSecondsBetween(start: number, end: number, timeZone: string): number {
  const offsetAt = (time: number) => new ZonedDate(time * SECOND, timeZone).getTimezoneOffset() * 60
  return end - start - (offsetAt(end) - offsetAt(start))
}

export function startOf(date: ZonedDate, unit: CalendarUnit): ZonedDate {
  switch (unit) {
    case 'years':
      return startOfYear(date)
    case 'months':
      return startOfMonth(date)
    case 'weeks':
      return startOfWeek(date, { weekStartsOn: 0 })
    case 'days':
      return startOfDay(date)
    // Subtract milliseconds: setting the fields would pick the wrong hour when a DST change repeats one.
    case 'hours':
      return earlier(date, date.getMinutes() * MINUTE + date.getSeconds() * SECOND + date.getMilliseconds())
    case 'minutes':
      return earlier(date, date.getSeconds() * SECOND + date.getMilliseconds())
    case 'seconds':
      return earlier(date, date.getMilliseconds())
  }
}

/** The last millisecond of the unit. */
export function endOf(date: ZonedDate, unit: CalendarUnit): ZonedDate {
  return earlier(startOf(add(startOf(date, unit), { [unit]: 1 }), unit), 1)
}

const earlier = (date: ZonedDate, milliseconds: number) =>
  new ZonedDate(date.getTime() - milliseconds, date.timeZone)

/** For days and larger units, the number of calendar boundaries crossed; for smaller ones, whole units elapsed. */
export function differenceInUnit(later: ZonedDate, earlierDate: ZonedDate, unit: CalendarUnit): number {
  const elapsed = Number(later) - Number(earlierDate)
  switch (unit) {
    case 'years':
      return differenceInCalendarYears(later, earlierDate)
    case 'months':
      return differenceInCalendarMonths(later, earlierDate)
    case 'weeks':
      return differenceInCalendarWeeks(later, earlierDate, { weekStartsOn: 0 })
    case 'days':
      return differenceInCalendarDays(later, earlierDate)
    case 'hours':
      return Math.trunc(elapsed / HOUR)
    case 'minutes':
      return Math.trunc(elapsed / MINUTE)
    case 'seconds':
      return Math.trunc(elapsed / SECOND)
  }
}

const roundToUnits = {
  hour: 'days',
  day: 'days',
  week: 'weeks',
  month: 'months',
  year: 'years',
} as const satisfies Record<ChartUnit, CalendarUnit>

/** The calendar unit that a chart's range is rounded to. Hourly charts round to whole days. */
export function getRoundToUnit(unit: ChartUnit | CalendarUnit): CalendarUnit {
  return unit in roundToUnits ? roundToUnits[unit as ChartUnit] : (unit as CalendarUnit)
}

/** The start of the first whole unit within `duration` before `date`: one week by day is today and six days before. */
export function relativeStartTime(date: ZonedDate, duration: Duration, unit: ChartUnit): ZonedDate {
  const roundTo = getRoundToUnit(unit)
  return startOf(add(sub(date, duration), { [roundTo]: 1 }), roundTo)
}

/** The units in which a range can be charted, finest first. Never empty. */
export function getUnitsForRange(start: ZonedDate, end: ZonedDate): ChartUnit[] {
  const after = Number(end) + 1
  const holds = (duration: Duration) => Number(add(start, duration)) <= after
  const isDrawn: Record<ChartUnit, boolean> = {
    hour: after - Number(start) < (MOST_POINTS + 1) * HOUR,
    day: holds({ days: 1 }) && !holds({ days: MOST_POINTS + 1 }),
    week: holds({ weeks: 2 }) && !holds({ weeks: MOST_POINTS + 1 }),
    month: holds({ months: 2 }),
    year: holds({ years: 2 }),
  }
  return allUnits.filter((unit) => isDrawn[unit])
}

export function getUpdatedUnit(unit: ChartUnit, start: ZonedDate, end: ZonedDate): ChartUnit {
  const units = getUnitsForRange(start, end)
  return units.includes(unit) ? unit : (units[0] ?? 'hour')
}

/** Widens the range to whole units. If that gives too many points, the earliest are dropped. */
export function roundDateRange(unit: ChartUnit, start: ZonedDate, end: ZonedDate): DateRange {
  const roundTo = getRoundToUnit(unit)
  const roundedEnd = endOf(end, roundTo)
  let roundedStart = startOf(start, roundTo)
  while (roundedStart < roundedEnd && !getUnitsForRange(roundedStart, roundedEnd).includes(unit)) {
    roundedStart = add(roundedStart, { [roundTo]: 1 })
  }
  return { start: roundedStart, end: roundedEnd }
}

type FilterStart = {
  filter: ChartFilterId
  endDate: ZonedDate
  /** Where "all" begins. */
  firstDate: ZonedDate
  unit: ChartUnit
}

export function startTimeForFilter({ filter, endDate, firstDate, unit }: FilterStart): ZonedDate {
  switch (filter) {
    case 'one_week':
      return relativeStartTime(endDate, { weeks: 1 }, unit)
    case 'four_weeks':
      return relativeStartTime(endDate, { weeks: 4 }, unit)
    case 'six_months':
      return relativeStartTime(endDate, { months: 6 }, unit)
    case 'one_year':
      return relativeStartTime(endDate, { years: 1 }, unit)
    case 'month_to_date':
      return startOfMonth(endDate)
    case 'quarter_to_date':
      return startOfQuarter(endDate)
    case 'year_to_date':
      return startOfYear(endDate)
    case 'all':
      return startOfDay(firstDate)
    case 'today':
    case 'custom':
      return startOfDay(endDate)
  }
}

/** Null when there is nothing before the range to compare it with. */
export function getComparisonDates(
  unit: ChartUnit,
  filter: ChartFilterId,
  start: ZonedDate,
  end: ZonedDate,
  compare?: ChartComparison,
): DateRange | null {
  const distance = getComparisonDistance(unit, filter, start, end, compare)
  return distance && { start: sub(start, distance), end: sub(end, distance) }
}

function getComparisonDistance(
  unit: ChartUnit,
  filter: ChartFilterId,
  start: ZonedDate,
  end: ZonedDate,
  compare: ChartComparison | undefined,
): Duration | null {
  if (compare === 'previous_week') return { weeks: 1 }
  if (compare === 'previous_month') return { months: 1 }
  if (compare === 'previous_year') return { years: 1 }
  // For weekly charts, go back whole weeks so that the weekdays line up.
  const isWeekly = unit === 'week'
  switch (filter) {
    case 'all':
      return null
    case 'month_to_date':
      return isWeekly ? { weeks: 4 } : { months: 1 }
    case 'quarter_to_date':
      return isWeekly ? { weeks: 13 } : { months: 3 }
    case 'year_to_date':
      return isWeekly ? { weeks: 52 } : { years: 1 }
    default: {
      const roundTo = getRoundToUnit(unit)
      return { [roundTo]: differenceInUnit(end, start, roundTo) + 1 }
    }
  }
}

export const toDateRangeSeconds = ({ start, end }: DateRange) => ({
  startTime: dateToUnixTimestamp(start),
  endTime: dateToUnixTimestamp(end),
})
