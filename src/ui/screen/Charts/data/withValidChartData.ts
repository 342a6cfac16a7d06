import type { ChartData, ChartDataPoint } from './ChartData'

/** The endpoints send fractions, the charts carry hundredths of a percent. */
const PERCENTAGE_SCALE = 10_000

/** Drops exact duplicates. Other points with the same start time are kept: the chart sums them. */
export function deduplicateChartData(points: readonly ChartDataPoint[]): ChartDataPoint[] {
  const seen = new Set<string>()
  return points.filter(({ startTime, endTime, value }) => {
    const key = `${startTime}:${endTime}:${value}`
    return !seen.has(key) && Boolean(seen.add(key))
  })
}

type ChartResponse = Omit<ChartData, 'data'> & {
  data: (Omit<ChartDataPoint, 'value'> & { value: number | null })[]
}

/** Turns an endpoint's response into data that charts can rely on. */
export function withValidChartData<Data extends ChartResponse | null | undefined>(
  chartData: Data,
  currency: string | null,
  isPercentage: boolean,
  shouldRecomputeAggregates = false,
  skipFreshnessFilter = false,
): ChartData | Extract<Data, null | undefined> {
  if (!chartData) return chartData as Extract<Data, null | undefined>
  const { data, lastJobDate, total, average } = chartData
  // Intervals that the backend is still counting would look like a drop.
  const isStillCounted = (startTime: number) =>
    !skipFreshnessFilter && lastJobDate != null && startTime > lastJobDate
  const scale = isPercentage ? PERCENTAGE_SCALE : 1
  const scaled = data
    .filter(({ startTime }) => !isStillCounted(startTime))
    .map(({ value, ...point }) =>
      value === null ? { ...point, value: NaN, isMissing: true } : { ...point, value: value * scale },
    )
  const points = deduplicateChartData(scaled)
  const sum = points.reduce((soFar, { value }) => soFar + value, 0)
  const aggregates = shouldRecomputeAggregates
    ? { total: sum, average: points.length > 0 ? sum / points.length : null }
    : isPercentage
      ? { total: (total ?? 0) * PERCENTAGE_SCALE, average: (average ?? 0) * PERCENTAGE_SCALE }
      : { total, average }
  return { ...chartData, ...aggregates, data: points, currency, isPercentage }
}
