/*
 * Answers by building a full chart config with the candidate range as its custom comparison and
 * reading back whether it was applied, so the check follows the same rules as the config that
 * `getReportPeriod` builds.
 */
import type { StoredRange } from '../preferences/ChartsFilterAndUnits'
import { type ChartConfigInput, getChartConfig } from '../time/getChartConfig'
import { resolveIntervalOptions } from '../time/reportIntervals'
import { readStoredRange } from './readStoredRange'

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
