import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import type { ChartFilterId, ChartUnit } from '@/charts/time/chartTime'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import { chartQueries, grossVolumeChartQuery } from '../queries/chartQueries'
import type { ChartData } from './ChartData'
import { useLastAnswer } from './useLastAnswer'
import { withValidChartData } from './withValidChartData'

export type ChartRequest = {
  /** Unix seconds. */
  startTime: number
  endTime: number
  type: ChartTypeId
  unit: ChartUnit
  /** What the range stands for. Its last answer is kept until the next one arrives. */
  period?: ChartFilterId | undefined
  /** See `useLastAnswer`. */
  lag?: number | undefined
  skip?: boolean | undefined
  /** Keeps also the points that the backend has not finished counting. */
  skipFreshnessFilter?: boolean | undefined
}

export type ChartResult = {
  data: ChartData | null | undefined
  error: unknown
  loading: boolean
  refetch: () => Promise<unknown>
}

const hasQuery = (type: string): type is keyof typeof chartQueries => Object.hasOwn(chartQueries, type)

const nothing: ChartResult = {
  data: undefined,
  error: undefined,
  loading: false,
  refetch: () => Promise.resolve(),
}

/** Loads a chart type that has its own endpoint; does nothing for other types. */
export function useChart({
  startTime,
  endTime,
  type,
  unit,
  period,
  lag,
  skip = false,
  skipFreshnessFilter,
}: ChartRequest): ChartResult {
  const defaultCurrency = useDefaultCurrency()
  const query = hasQuery(type) ? chartQueries[type] : undefined
  const { data, error, loading, refetch } = useV1Query(query ?? grossVolumeChartQuery, {
    variables: { input: { start_time: startTime, end_time: endTime, unit } },
    skip: skip || !query,
    // Renewed with the range of time.
    fetchPolicy: 'cache-first',
  })
  const answer = useLastAnswer({ data, error }, { type, unit, period, lag, startTime, endTime })
  const { valueType, aggregationType } = findChartType(type) ?? {}
  const isPercentage = valueType === 'percentage'
  const chart = withValidChartData(
    answer?.chartData,
    valueType === 'currency' ? defaultCurrency : null,
    isPercentage,
    aggregationType === 'total' && !isPercentage,
    skipFreshnessFilter,
  )
  return query ? { data: chart, error, loading, refetch: () => refetch() } : nothing
}
