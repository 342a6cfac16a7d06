import { isStoryChartType } from '@/charts/kinds/chartDataStories'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { toDateRangeSeconds } from '@/charts/time/chartDateMath'
import type { ChartFilterId, ChartUnit, DateRange } from '@/charts/time/chartTime'
import type { ChartDataSource } from '../analytics/ChartRequestContext'
import { type ChartData, startAt } from './ChartData'
import { type ChartRequest, useChart } from './useChart'
import { useChartDataStories } from './useChartDataStories'

type SeriesRequest = {
  chartType: ChartTypeId
  primaryDates: DateRange
  comparisonDates: DateRange | null
  unit: ChartUnit
  /** What the dates stand for, if they move on with the time. */
  period?: ChartFilterId
}

export type ChartSeries = {
  chart: ChartData | null
  comparisonChart: ChartData | null
  /** Refers to the primary series, as does `error`. */
  loading: boolean
  comparisonLoading: boolean
  error: unknown
  dataSource: ChartDataSource
  /** The primary range in Unix seconds. */
  rangeKey: string
  /** Uniquely identifies the primary series' request. */
  requestIdentity: string
}

const noRange = { startTime: 0, endTime: 0 }

/**
 * Loads a chart and its comparison from the data source of its type. To refetch, use `useRefetchCharts`. A component
 * that calls this needs the chart type as its `key`: another type may call other hooks.
 */
export function useChartSeries({
  chartType,
  primaryDates,
  comparisonDates,
  unit,
  period,
}: SeriesRequest): ChartSeries {
  const isStory = isStoryChartType(chartType)
  const range = toDateRangeSeconds(primaryDates)
  const primary = { ...range, type: chartType, unit, period }
  const rangeBefore = comparisonDates ? toDateRangeSeconds(comparisonDates) : noRange
  const comparison = { ...primary, ...rangeBefore, lag: range.startTime - rangeBefore.startTime }

  const [{ data, loading, error }, before] = useSource(isStory, primary, {
    ...comparison,
    skip: comparisonDates === null,
  })
  const dataSource = isStory ? 'data_stories' : 'legacy'
  const rangeKey = `${range.startTime}:${range.endTime}`
  return {
    chart: data ? startAt(data, range.startTime) : null,
    comparisonChart: before.data ? startAt(before.data, rangeBefore.startTime) : null,
    loading,
    comparisonLoading: before.loading,
    error,
    dataSource,
    rangeKey,
    requestIdentity: [chartType, rangeKey, unit, dataSource].join(':'),
  }
}

/** Calling both sources and skipping one would set up, and render, twice as many queries. */
function useSource(isStory: boolean, primary: ChartRequest, comparison: ChartRequest) {
  // The compiler skips a function that uses hooks as values. Apart from it, `useChartSeries` is still memoized.
  'use no memo'
  const useSeries = isStory ? useChartDataStories : useChart
  return [useSeries(primary), useSeries(comparison)] as const
}
