import { ZonedDate } from '@wisp/intl'
import {
  differenceInUnit,
  endOf,
  getRoundToUnit,
  getUnitsForRange,
  startOf,
  startTimeForFilter,
} from './chartDateMath'
import { allUnits, type ChartComparison, type ChartFilterId, type ChartUnit } from './chartTime'
import { defaultUnitForFilter } from './chartUnits'
import type { ChartConfigInput } from './getChartConfig'

const DAY = 86_400_000

/** Readability limits: at most four days by hour, and at most 100 points by day or by week. */
const MOST_DAYS_BY_HOUR = 4
const MOST_DAYS_BY_DAY = 100
const MOST_DAYS_BY_WEEK = 700

type Today = { now: ZonedDate; earliestDate: ZonedDate }

/** The calendar days of the filter's period, today included. */
export function durationDaysForFilter(filter: ChartFilterId, { now, earliestDate }: Today): number {
  const start = startTimeForFilter({ filter, endDate: now, firstDate: earliestDate, unit: 'day' })
  return customRangeDurationDays(start, now, now.timeZone)
}

export function customRangeDurationDays(start: Date, end: Date, timeZone: string): number {
  return differenceInUnit(new ZonedDate(end, timeZone), new ZonedDate(start, timeZone), 'days') + 1
}

/** The units offered for a report of that many days, finest first. Never empty. */
export function resolveIntervalOptions(durationDays: number): { supported: ChartUnit[] } {
  // January and February are the shortest pair of months, so no unit that a real period allows is excluded.
  const start = new ZonedDate(Date.UTC(2001, 0, 1), 'UTC')
  const end = new ZonedDate(Number(start) + durationDays * DAY - 1, 'UTC')
  const supported = getUnitsForRange(start, end).filter((unit) => {
    if (unit === 'hour') return durationDays <= MOST_DAYS_BY_HOUR
    if (unit === 'week') return durationDays <= MOST_DAYS_BY_WEEK
    // A single point cannot form a line.
    return unit !== 'day' || (durationDays > 1 && durationDays <= MOST_DAYS_BY_DAY)
  })
  return { supported }
}

type Period = Pick<ChartConfigInput, 'selectedFilter' | 'endDate' | 'earliestDate' | 'customRange'>

/**
 * The units that leave the period, and with it the total, as it is. Other units would begin it with a whole unit of
 * their own: by the week, a month to date would include days of the month before.
 */
export function getExactUnits(period: Period): ChartUnit[] {
  const { selectedFilter: filter, endDate, earliestDate: firstDate } = period
  const customRange = filter === 'custom' ? period.customRange : undefined
  const end = customRange?.end ?? endDate
  const startBy = (unit: ChartUnit) =>
    customRange?.start ?? startTimeForFilter({ filter, endDate, firstDate, unit })
  const start = Number(startBy(defaultUnitForFilter(filter)))
  return allUnits.filter((unit) => {
    const roundTo = getRoundToUnit(unit)
    const drawn = startOf(startBy(unit), roundTo)
    // There is nothing to count before the first date.
    const isExact = filter === 'all' ? Number(drawn) <= start : Number(drawn) === start
    // With too many points, the chart would drop the earliest.
    return isExact && getUnitsForRange(drawn, endOf(end, roundTo)).includes(unit)
  })
}

/**
 * The exact units that are also readable. Only a custom range of more than a year may have none: its first point then
 * stands for a part of a month.
 */
export function getOfferedUnits(period: Period, durationDays: number): ChartUnit[] {
  const { supported } = resolveIntervalOptions(durationDays)
  const exact = getExactUnits(period)
  const offered = exact.filter((unit) => supported.includes(unit))
  return [offered, exact, supported].find((units) => units.length > 0) ?? supported
}

/** The unit itself where it is offered, else the next coarser one, else the coarsest. */
export function correctInterval(unit: ChartUnit, durationDays: number): ChartUnit {
  const { supported } = resolveIntervalOptions(durationDays)
  const coarser = supported.find((candidate) => allUnits.indexOf(candidate) >= allUnits.indexOf(unit))
  return coarser ?? supported.at(-1) ?? unit
}

const longestCompared: Record<Exclude<ChartComparison, 'previous_period'>, number> = {
  previous_week: 7,
  previous_month: 31,
  previous_year: 366,
}

/** Falls back to `previous_period` when the period is longer than the offset and would overlap its comparison. */
export function correctCompare(
  filter: ChartFilterId,
  compare: ChartComparison,
  durationDays: number,
): ChartComparison | 'none' {
  if (filter === 'all') return 'none'
  if (compare === 'previous_period' || durationDays <= longestCompared[compare]) return compare
  return 'previous_period'
}
