import { wallClockSecondsBetween } from '@/charts/time/chartDateMath'
import type { ChartDataPoint } from './data/ChartData'
import { deduplicateData } from './data/deduplicateData'
import type { Scale } from './scales'

/** `x` in seconds from the start of the period, so that two periods can be overlaid. */
export type PlotPoint = { x: number; y: number }

/** With a time zone, x is wall-clock time, so a day with a daylight saving change is as wide as any other. */
export function normalizePoints(
  data: readonly ChartDataPoint[],
  startTime?: number,
  timeZone?: string,
): PlotPoint[] {
  const merged = deduplicateData(data)
  const origin = startTime ?? merged[0]?.startTime ?? 0
  return merged.map((point) => ({
    x: timeZone ? wallClockSecondsBetween(origin, point.startTime, timeZone) : point.startTime - origin,
    y: point.value,
  }))
}

export const findPointAtX = (points: readonly PlotPoint[], x: number): PlotPoint | null =>
  points.find((point) => point.x === x) ?? null

/** The x of the point nearest to a place on the canvas; of two equally near ones, the earlier. */
export function findNearestXValue(
  points: readonly PlotPoint[],
  canvasX: number,
  xScale: Scale,
): number | null {
  let nearest: number | null = null
  let shortest = Infinity
  for (const { x } of points) {
    const distance = Math.abs(xScale(x) - canvasX)
    if (distance < shortest) [nearest, shortest] = [x, distance]
  }
  return nearest
}

/** Two decimals are finer than any screen can show, and keep long paths short. */
const round = (value: number) => Math.round(value * 100) / 100

/** Empty for fewer than two points. */
export function buildLinePath(points: readonly PlotPoint[], xScale: Scale, yScale: Scale): string {
  if (points.length < 2) return ''
  return points
    .map(({ x, y }, index) => `${index === 0 ? 'M' : 'L'}${round(xScale(x))} ${round(yScale(y))}`)
    .join('')
}
