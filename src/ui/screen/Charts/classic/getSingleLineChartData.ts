/*
 * Merges a chart's raw points through `normalizePoints`, then attaches a formatted label to the
 * first lowest and the first highest of them. `placeMarkers` later decides which of these labels
 * are drawn.
 */
import type { IntlObject } from '@wisp/intl'
import type { ChartData } from '../data/ChartData'
import { formatChartValue } from '../formatChartValue'
import { normalizePoints } from '../plotPoints'
import type { LineChartPoint } from './LineChartData'

/** The points of a chart, the lowest and the highest with their value as a label. */
export function getSingleLineChartData(
  intl: Pick<IntlObject, 'formatCurrency' | 'formatNumber' | 'formatPercent'>,
  chart: ChartData | null | undefined,
): LineChartPoint[] {
  const points = normalizePoints(chart?.data ?? [])
  const values = points.map(({ y }) => y)
  // `indexOf` finds the first of equal values, so a flat line gets a single label. Without points
  // the extremes are infinite and both indexes are -1, which match nothing.
  const extremes = [Math.min(...values), Math.max(...values)].map((value) => values.indexOf(value))
  return points.map((point, index) => ({
    ...point,
    ...(extremes.includes(index) && {
      marker: formatChartValue(intl, {
        value: point.y,
        currency: chart?.currency,
        isPercentage: chart?.isPercentage,
      }),
    }),
  }))
}
