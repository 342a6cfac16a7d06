/*
 * Derives everything the time controls and charts need from the stored preferences and two
 * boundary dates. The steps build on each other: the custom range sets the duration, the duration
 * decides the offered units and the permitted comparison, and these feed the chart config, whose
 * outcome the comparison message needs last.
 */
import type { ChartsFilterAndUnits } from '@/charts/preferences/ChartsFilterAndUnits'
import type { ChartComparison, ChartFilterId, ChartUnit, DateRange } from '@/charts/time/chartTime'
import { type ChartConfig, getChartConfig } from '@/charts/time/getChartConfig'
import { getComparisonValueMessage } from '@/charts/time/getComparisonValueMessage'
import {
  correctCompare,
  customRangeDurationDays,
  durationDaysForFilter,
  getOfferedUnits,
} from '@/charts/time/reportIntervals'
import type { MessageDescriptor, ZonedDate } from '@wisp/intl'
import { readStoredRange } from './rangeRules'

export type ReportPeriod = {
  currentDate: ZonedDate
  earliestDate: ZonedDate
  filter: ChartFilterId
  durationDays: number
  supportedUnits: readonly ChartUnit[]
  customRange: DateRange | undefined
  /**
   * Can be set without being in use; `config.customComparisonApplied` tells whether it is.
   */
  customComparisonRange: DateRange | undefined
  /** "none" if the period has no earlier period to compare with. */
  compare: ChartComparison | 'none'
  comparisonMessage: MessageDescriptor | null
  config: ChartConfig
}

/** Derives the current report period from the account's stored preferences. */
export function getReportPeriod(
  stored: ChartsFilterAndUnits,
  { currentDate, earliestDate }: Pick<ReportPeriod, 'currentDate' | 'earliestDate'>,
): ReportPeriod {
  const { filter, units, customCompareRange } = stored
  const { timeZone } = currentDate
  // A stored custom range is ignored under any other filter. If the filter is custom but no range
  // is stored, this is undefined and the duration comes from the filter instead.
  const customRange =
    filter === 'custom' && stored.customRange ? readStoredRange(stored.customRange, timeZone) : undefined
  const customComparisonRange = customCompareRange && readStoredRange(customCompareRange, timeZone)
  const durationDays = customRange
    ? customRangeDurationDays(customRange.start, customRange.end, timeZone)
    : durationDaysForFilter(filter, { now: currentDate, earliestDate })
  const period = { selectedFilter: filter, endDate: currentDate, earliestDate, customRange }
  const supportedUnits = getOfferedUnits(period, durationDays)
  const compare = correctCompare(filter, stored.compare, durationDays)
  // The unit is stored per filter, so each filter has its own requested unit. "none" becomes
  // undefined here because the config takes a missing comparison, not that word.
  const config = getChartConfig({
    ...period,
    requestedUnit: units[filter],
    compare: compare === 'none' ? undefined : compare,
    customComparisonRange,
    supportedUnits,
  })
  const comparisonMessage = getComparisonValueMessage({
    filter,
    storedCompare: stored.compare,
    effectiveCompare: compare,
    customComparisonApplied: config.customComparisonApplied,
  })
  return {
    currentDate,
    earliestDate,
    filter,
    durationDays,
    supportedUnits,
    customRange,
    customComparisonRange,
    compare,
    comparisonMessage,
    config,
  }
}
