import type { ChartDataPoint } from '@/ui/screen/Charts/data/ChartData'

type Day = { start: number; end: number }

/** A day's running total, starting at 0. Times are Unix seconds; no point lies after `end`. */
export function accumulateDay(points: readonly ChartDataPoint[], { start, end }: Day): ChartDataPoint[] {
  let sum = 0
  const line = [{ startTime: start, endTime: start, value: 0 }]
  for (const { startTime, endTime, value } of points) {
    if (startTime < start || startTime >= end) continue
    // A point of unknown time may belong to this day.
    sum += Number.isNaN(startTime) ? NaN : value
    // The current, unfinished hour ends at `end`.
    const time = Math.min(endTime, end)
    line.push({ startTime: time, endTime: time, value: sum })
  }
  return line
}
