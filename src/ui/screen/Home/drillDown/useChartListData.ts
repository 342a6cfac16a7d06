/*
 * Adapts the chart's list for display: converts the date range to Unix seconds, replaces missing
 * data with an empty array and reduces the error to a flag.
 */
import { useEffect, useRef } from 'react'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { DateRange } from '@/charts/time/chartTime'
import { dateToUnixTimestamp } from '@wisp/intl'
import { getHeaderMessage } from './getHeaderMessage'
import { useChartList } from './useChartList'

/** The first page of records behind a chart's figure. A new `refreshToken` refetches it. */
export function useChartListData(chartType: ChartTypeId, dateRange: DateRange, refreshToken: number) {
  const { data, loading, error, refetch } = useChartList(chartType, {
    gte: dateToUnixTimestamp(dateRange.start),
    lte: dateToUnixTimestamp(dateRange.end),
  })
  // Starts at the initial token, so mounting does not refetch on top of the query's own load. The
  // comparison also ignores effect runs caused only by a new refetch function.
  const loaded = useRef(refreshToken)
  useEffect(() => {
    if (loaded.current === refreshToken) return
    loaded.current = refreshToken
    void refetch()
  }, [refreshToken, refetch])
  return {
    items: data ?? [],
    loading,
    hasError: error !== undefined,
    headerMessage: getHeaderMessage(chartType),
  }
}
