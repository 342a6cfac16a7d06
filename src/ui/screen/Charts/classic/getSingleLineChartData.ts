import type { IntlObject } from '@wisp/intl'
import type { ChartData } from '../data/ChartData'
import { deduplicateData } from '../data/deduplicateData'
import { formatChartValue } from '../formatChartValue'
import type { LineChartPoint } from './LineChartData'

/** The points of a chart, the lowest and the highest with their value as a label. */
export function getSingleLineChartData(
  intl: Pick<IntlObject, 'formatCurrency' | 'formatNumber' | 'formatPercent'>,
  chart: ChartData | null | undefined,
): LineChartPoint[] {
  const data = deduplicateData(chart?.data ?? [])
  const values = data.map(({ value }) => value)
  const extremes = [Math.min(...values), Math.max(...values)].map((value) => values.indexOf(value))
  const start = data[0]?.startTime ?? 0
  return data.map(({ startTime, value }, index) => ({
    x: startTime - start,
    y: value,
    ...(extremes.includes(index) && {
      marker: formatChartValue(intl, {
        value,
        currency: chart?.currency,
        isPercentage: chart?.isPercentage,
      }),
    }),
  }))
}
