import type { ChartDataPoint } from './ChartData'

/**
 * Sums the values of points with the same start time, in order of first appearance. A point with an unknown time or
 * value cannot be drawn and is left out.
 */
export function deduplicateData(data: readonly ChartDataPoint[]): { startTime: number; value: number }[] {
  const sums = new Map<number, number>()
  for (const { startTime, value } of data) sums.set(startTime, (sums.get(startTime) ?? 0) + value)
  return Array.from(sums, ([startTime, value]) => ({ startTime, value })).filter(
    ({ startTime, value }) => Number.isFinite(startTime) && Number.isFinite(value),
  )
}
