import { dateToUnixTimestamp, ZonedDate } from '@wisp/intl'
import type { ChartData, ChartDataPoint } from '@/ui/screen/Charts/data/ChartData'

/** Null for a series that could not be loaded; a day without a point had nothing to count. */
export function getValueOfDay(
  chart: ChartData | null | undefined,
  day: ZonedDate,
  readValue = (point: ChartDataPoint) => point.value,
): number | null {
  if (!chart) return null
  // By its date, not its place: a day may be missing. Noon is in the day also when the clocks change.
  const noon = new ZonedDate(day, day.timeZone)
  noon.setHours(12, 0, 0, 0)
  const time = dateToUnixTimestamp(noon)
  const point = chart.data.find(({ startTime, endTime }) => startTime <= time && time < endTime)
  // A point of unknown time may be this day's.
  if (!point && chart.data.some(({ startTime, endTime }) => Number.isNaN(endTime - startTime))) return NaN
  return point ? readValue(point) : 0
}
