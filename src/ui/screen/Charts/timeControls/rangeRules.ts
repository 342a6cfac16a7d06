import type { StoredRange } from '@/charts/preferences/ChartsFilterAndUnits'
import type { DateRange } from '@/charts/time/chartTime'
import { type ChartConfigInput, getChartConfig } from '@/charts/time/getChartConfig'
import { getOfferedUnits } from '@/charts/time/reportIntervals'
import { ZonedDate } from '@wisp/intl'

/** Clamps both ends of a range to the allowed days. Date pickers fail on days outside their bounds. */
export function limitRange({ start, end }: DateRange, earliest: ZonedDate, latest: ZonedDate): DateRange {
  const limit = (day: ZonedDate) => (day < earliest ? earliest : day > latest ? latest : day)
  return { start: limit(start), end: limit(end) }
}

export const readStoredRange = ({ from, to }: StoredRange, timeZone: string): DateRange => ({
  start: new ZonedDate(from, timeZone),
  end: new ZonedDate(to, timeZone),
})

type Period = Omit<ChartConfigInput, 'customComparisonRange' | 'supportedUnits'> & { durationDays: number }

/** Whether the period and the comparison range can be plotted with the same unit. */
export function comparisonFitsRange(
  { durationDays, ...period }: Period,
  range: StoredRange,
  timeZone: string,
): boolean {
  return getChartConfig({
    ...period,
    customComparisonRange: readStoredRange(range, timeZone),
    supportedUnits: getOfferedUnits(period, durationDays),
  }).customComparisonApplied
}
