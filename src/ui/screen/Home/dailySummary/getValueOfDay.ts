import { dateToUnixTimestamp, ZonedDate } from '@wisp/intl'
import type { ChartData, ChartDataPoint } from '@/ui/screen/Charts/data/ChartData'

/** A day's value: null if the series failed to load, 0 if the day has no point. */
export function getValueOfDay(
  chart: ChartData | null | undefined,
  day: ZonedDate,
  readValue = (point: ChartDataPoint) => point.value,
): number | null {
  if (!chart) return null
  // Looks up by date, not index: a day may be missing. Noon falls within the day even when daylight saving changes.
  const noon = new ZonedDate(day, day.timeZone)
  noon.setHours(12, 0, 0, 0)
  const time = dateToUnixTimestamp(noon)
  const point = chart.data.find(({ startTime, endTime }) => startTime <= time && time < endTime)
  // A point with an unknown time may belong to this day.
  if (!point && chart.data.some(({ startTime, endTime }) => Number.isNaN(endTime - startTime))) return NaN
  return point ? readValue(point) : 0
}
