import type { ChartDataPoint } from '@/ui/screen/Charts/data/ChartData'

type Day = { start: number; end: number }

/** How a day's total grew, from nothing at its start on. Times are Unix seconds; nothing lies after the end. */
export function accumulateDay(points: readonly ChartDataPoint[], { start, end }: Day): ChartDataPoint[] {
  let sum = 0
  const line = [{ startTime: start, endTime: start, value: 0 }]
  for (const { startTime, endTime, value } of points) {
    if (startTime < start || startTime >= end) continue
    // A point of unknown time may belong to this day.
    sum += Number.isNaN(startTime) ? NaN : value
    // The hour that is not over yet is as long as it has lasted.
    const time = Math.min(endTime, end)
    line.push({ startTime: time, endTime: time, value: sum })
  }
  return line
}
