/*
 * Names why the asked chart range changed between two moments. Order sets the priority: a new
 * refresh token together with a new unit gives 'pull_to_refresh'.
 */
import type { ChartUnit } from '@/charts/time/chartTime'
import type { ChartRequestReason } from './ChartRequestContext'

export type AskedRange = { dateRangeKey: string; unit: ChartUnit; refreshToken: number }

/** Null when nothing changed. */
export function getChangeReason(before: AskedRange, now: AskedRange): ChartRequestReason | null {
  if (before.refreshToken !== now.refreshToken) return 'pull_to_refresh'
  if (before.dateRangeKey !== now.dateRangeKey) return 'date_range_change'
  return before.unit === now.unit ? null : 'unit_change'
}
