import { wallClockSecondsBetween } from '@/charts/time/chartDateMath'
import type { ChartData, ChartDataPoint } from '../data/ChartData'

type Inspected = {
  chart: ChartData
  comparisonChart: ChartData | null
  /** Where the finger is, in seconds on the chart's axis. */
  inspectXValue: number
  /** The start of each range in Unix seconds, if the axis is measured from there in wall-clock time. */
  rangeStarts: { primary: number; comparison: number | undefined } | null
  timeZone: string | undefined
}

/** The points of both lines under the finger. */
export function findInspectedPoints({
  chart,
  comparisonChart,
  inspectXValue,
  rangeStarts,
  timeZone,
}: Inspected): { point: ChartDataPoint | undefined; comparisonPoint: ChartDataPoint | undefined } {
  const clock = rangeStarts ? timeZone : undefined
  const find = (points: readonly ChartDataPoint[], rangeStart: number | undefined) =>
    findPoint(points, rangeStart ?? points[0]?.startTime ?? 0, inspectXValue, clock)
  return {
    point: find(chart.data, rangeStarts?.primary),
    comparisonPoint: comparisonChart ? find(comparisonChart.data, rangeStarts?.comparison) : undefined,
  }
}

/** An upper bound for how far a time zone's offset can shift. */
const DAY = 86_400

function findPoint(
  all: readonly ChartDataPoint[],
  base: number,
  x: number,
  clock: string | undefined,
): ChartDataPoint | undefined {
  const offsetOf = (time: number) => (clock ? wallClockSecondsBetween(base, time, clock) : time - base)
  // Narrows the candidates first: this runs on every touch move, and time zone conversion is slow.
  const time = base + x
  const points = all.filter(({ startTime, endTime }) => startTime <= time + DAY && endTime >= time - DAY)
  const found =
    points.find(({ startTime }) => offsetOf(startTime) === x) ??
    points.find(({ startTime, endTime }) => offsetOf(startTime) <= x && x < offsetOf(endTime))
  if (!found) return undefined
  // The line sums points with the same start time.
  const sameMoment = points.filter(({ startTime }) => startTime === found.startTime)
  return { ...found, value: sameMoment.reduce((sum, { value }) => sum + value, 0) }
}
