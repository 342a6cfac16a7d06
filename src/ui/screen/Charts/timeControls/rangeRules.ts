import type { StoredRange } from '@/charts/preferences/ChartsFilterAndUnits'
import type { DateRange } from '@/charts/time/chartTime'
import { type ChartConfigInput, getChartConfig } from '@/charts/time/getChartConfig'
import { resolveIntervalOptions } from '@/charts/time/reportIntervals'
import { ZonedDate } from '@wisp/intl'

/** What is left of a range between two days; of one outside them, the nearer day. Pickers fail on days they cannot show. */
export function limitRange({ start, end }: DateRange, earliest: ZonedDate, latest: ZonedDate): DateRange {
  const limit = (day: ZonedDate) => (day < earliest ? earliest : day > latest ? latest : day)
  return { start: limit(start), end: limit(end) }
}

export const readStoredRange = ({ from, to }: StoredRange, timeZone: string): DateRange => ({
  start: new ZonedDate(from, timeZone),
  end: new ZonedDate(to, timeZone),
})

type Period = Omit<ChartConfigInput, 'customComparisonRange' | 'supportedUnits'> & { durationDays: number }

/** Whether the period and the range can be drawn by the same unit. */
export function comparisonFitsRange(
  { durationDays, ...period }: Period,
  range: StoredRange,
  timeZone: string,
): boolean {
  return getChartConfig({
    ...period,
    customComparisonRange: readStoredRange(range, timeZone),
    supportedUnits: resolveIntervalOptions(durationDays).supported,
  }).customComparisonApplied
}
