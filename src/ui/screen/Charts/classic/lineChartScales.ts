import { createScale, niceStep } from '../scales'
import type { LineChartData, LineChartPoint } from './LineChartData'

/** The radius of the dot at a line's end. The plot is inset by this much, so that the dot is not clipped. */
export const CIRCLE_CAP_RADIUS = 3

/** Labels may extend into this padding. */
const TOP_PADDING = 20

export const padding = { top: TOP_PADDING, right: 0, bottom: CIRCLE_CAP_RADIUS, left: 0 }

export function getChartDimensions(width: number, height: number) {
  return {
    chartWidth: Math.max(0, width - padding.left - padding.right),
    chartHeight: Math.max(0, height - padding.top - padding.bottom),
  }
}

export function getChartScales(
  { primary, secondary, yAxisMinimum, yAxisMaximum }: LineChartData,
  chartWidth: number,
  chartHeight: number,
) {
  const xs = [...primary, ...secondary].map(({ x }) => x)
  const far = (length: number) => length - CIRCLE_CAP_RADIUS
  return {
    xScale: createScale([Math.min(...xs), Math.max(...xs)], [CIRCLE_CAP_RADIUS, far(chartWidth)]),
    yScale: createScale([yAxisMinimum, yAxisMaximum], [far(chartHeight), CIRCLE_CAP_RADIUS]),
  }
}

/** Widens a range to round numbers, more finely than the 2026 chart, which has a labelled line at each of them. */
export function nice(min: number, max: number, count = 10): [number, number] {
  if (min === max) return [min, max]
  const step = niceStep((max - min) / (count - 1))
  return [Math.floor(min / step) * step, Math.ceil(max / step) * step]
}

export function calculateYAxisBounds(points: readonly LineChartPoint[]) {
  if (points.length === 0) return { yAxisMinimum: 0, yAxisMaximum: 0 }
  const values = points.map(({ y }) => y)
  const [yAxisMinimum, yAxisMaximum] = nice(Math.min(...values), Math.max(...values))
  return { yAxisMinimum, yAxisMaximum }
}
