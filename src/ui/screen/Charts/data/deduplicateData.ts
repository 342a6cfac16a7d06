import type { ChartDataPoint } from './ChartData'

/**
 * One point for each moment, with the sum of its values, in the order in which the moments first appear. A point whose
 * time or value is unknown cannot be drawn and is left out.
 */
export function deduplicateData(data: readonly ChartDataPoint[]): { startTime: number; value: number }[] {
  const sums = new Map<number, number>()
  for (const { startTime, value } of data) sums.set(startTime, (sums.get(startTime) ?? 0) + value)
  return Array.from(sums, ([startTime, value]) => ({ startTime, value })).filter(
    ({ startTime, value }) => Number.isFinite(startTime) && Number.isFinite(value),
  )
}
