/*
 * Adds load tracking to `useChartSeries`. The series must be requested first: its range key goes
 * into the request reason, and its identity, data source, loading flag and error go to the
 * analytics hook. Only after that are the loading flags narrowed for the caller.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartFilterId } from '@/charts/time/chartTime'
import type { ChartConfig } from '@/charts/time/getChartConfig'
import type { ChartRequestReason } from '../analytics/ChartRequestContext'
import { useChartRequestAnalytics } from '../analytics/useChartRequestAnalytics'
import { useChartRequestReason } from '../analytics/useChartRequestReason'
import { type ChartSeries, useChartSeries } from './useChartSeries'

type Props = {
  chartType: ChartTypeId
  filter: ChartFilterId
  config: Pick<ChartConfig, 'primaryDates' | 'comparisonDates' | 'unit'>
  analytics: Analytics
  /** The chart's index on its screen. */
  position?: number | undefined
  /**
   * Defaults to a list of just this chart, which agrees with the default `position` of 0.
   */
  charts?: readonly ChartTypeId[] | undefined
  surface: string
  /** Incremented by each pull to refresh. */
  refreshToken?: number | undefined
  screenFocused?: boolean | undefined
  onRequestStart?: ((reason: ChartRequestReason) => void) | undefined
}

/** Loads a chart's series, and tracks load times and errors while its screen is focused. */
export function useTrackedChartSeries({
  chartType,
  filter,
  config: { primaryDates, comparisonDates, unit },
  analytics,
  position = 0,
  charts = [chartType],
  surface,
  refreshToken = 0,
  screenFocused = true,
  onRequestStart,
}: Props): ChartSeries {
  const series = useChartSeries({ chartType, primaryDates, comparisonDates, unit, period: filter })
  const { dataSource, requestIdentity, loading, error } = series
  // The same filter covers other seconds as time moves on, so the range key is passed along with
  // it.
  const requestReason = useChartRequestReason({
    dateRange: filter,
    dateRangeKey: series.rangeKey,
    unit,
    refreshToken,
  })
  // Takes the raw `loading`, not the narrowed one returned below, which stays false while a chart
  // with figures is refetched.
  useChartRequestAnalytics({
    analytics,
    loading,
    error,
    context: { chartType, dateRange: filter, unit, position, charts, surface, dataSource, requestReason },
    requestIdentity,
    screenFocused,
    enabled: screenFocused,
    onRequestStart,
  })
  // `error` is passed on unchanged, so it can accompany a chart.
  return {
    ...series,
    // Earlier figures stay until the new ones arrive.
    loading: loading && !series.chart,
    comparisonLoading: series.comparisonLoading && !series.comparisonChart,
  }
}
