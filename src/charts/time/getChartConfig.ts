import type { ZonedDate } from '@wisp/intl'
import {
  getComparisonDates,
  getUnitsForRange,
  getUpdatedUnit,
  roundDateRange,
  startTimeForFilter,
} from './chartDateMath'
import type { ChartComparison, ChartFilterId, ChartUnit, DateRange } from './chartTime'
import { defaultUnitForFilter } from './chartUnits'

export type ChartConfigInput = {
  selectedFilter: ChartFilterId
  /** The current time: every range but a custom one ends now. */
  endDate: ZonedDate
  /** When the account was created. */
  earliestDate: ZonedDate
  requestedUnit?: ChartUnit | undefined
  compare?: ChartComparison | undefined
  customRange?: DateRange | undefined
  customComparisonRange?: DateRange | undefined
  /** The units that the calling screen can show; ignored if that would leave none. */
  supportedUnits?: readonly ChartUnit[] | undefined
}

export type ChartConfig = {
  primaryDates: DateRange
  comparisonDates: DateRange | null
  /** The units that the user may switch to. */
  allowedUnits: ChartUnit[]
  unit: ChartUnit
  /** Also false when a custom comparison was requested but shares no unit with the range. */
  customComparisonApplied: boolean
}

const earlierOf = (one: ZonedDate, other: ZonedDate) => (other < one ? other : one)
const laterOf = (one: ZonedDate, other: ZonedDate) => (other > one ? other : one)

/** Turns the user's choices into the date ranges and unit that a chart requests and renders. */
export function getChartConfig(input: ChartConfigInput): ChartConfig {
  const { selectedFilter, endDate, earliestDate, compare, customComparisonRange } = input
  const customRange = selectedFilter === 'custom' ? input.customRange : undefined
  const end = customRange?.end ?? endDate
  const startBy = (unit: ChartUnit) =>
    customRange?.start ??
    startTimeForFilter({ filter: selectedFilter, endDate, firstDate: earliestDate, unit })
  const unitsFrom = (start: ZonedDate) => restrict(getUnitsForRange(start, end), input.supportedUnits)
  const comparisonUnits =
    customComparisonRange && getUnitsForRange(customComparisonRange.start, customComparisonRange.end)
  const shared = (units: ChartUnit[]) =>
    comparisonUnits ? units.filter((unit) => comparisonUnits.includes(unit)) : units

  const wished = input.requestedUnit ?? defaultUnitForFilter(selectedFilter)
  const wishedStart = startBy(wished)
  const candidates = shared(unitsFrom(wishedStart))
  const unit = candidates.includes(wished)
    ? wished
    : (candidates[0] ?? getUpdatedUnit(wished, wishedStart, end))

  // Ranges such as "the last week" begin with a whole unit, so another unit may mean another start.
  const start = unit === wished ? wishedStart : startBy(unit)
  const sharedUnits = shared(unitsFrom(start))
  if (customComparisonRange && sharedUnits.length === 0) {
    return getChartConfig({ ...input, customComparisonRange: undefined })
  }

  const rounded = roundDateRange(unit, start, end)
  const primaryDates = customRange
    ? limitCustomRange(unit, customRange)
    : { start: rounded.start, end: earlierOf(end, rounded.end) }
  const comparisonDates = customComparisonRange
    ? limitCustomRange(unit, customComparisonRange)
    : getComparisonDates(unit, selectedFilter, primaryDates.start, end, compare)
  return {
    primaryDates,
    comparisonDates: comparisonDates && {
      start: comparisonDates.start,
      end: customComparisonRange ? comparisonDates.end : earlierOf(end, comparisonDates.end),
    },
    allowedUnits: customComparisonRange ? sharedUnits : unitsFrom(primaryDates.start),
    unit,
    customComparisonApplied: customComparisonRange !== undefined,
  }
}

/** A range that the user has chosen begins with its own first day, even if that is in the middle of a month. */
function limitCustomRange(unit: ChartUnit, { start, end }: DateRange): DateRange {
  const rounded = roundDateRange(unit, start, end)
  return { start: laterOf(start, rounded.start), end: earlierOf(end, rounded.end) }
}

function restrict(units: ChartUnit[], supported: readonly ChartUnit[] | undefined): ChartUnit[] {
  const left = supported ? units.filter((unit) => supported.includes(unit)) : units
  return left.length > 0 ? left : units
}
