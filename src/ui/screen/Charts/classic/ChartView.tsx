/*
 * Works out the period and its comparison from the filter, loads both series with request
 * tracking, and hands the result to the presentational chart. One config drives the request, the
 * dates in the header and the grid spacing, so they agree on range and unit.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartFilterId, ChartUnit } from '@/charts/time/chartTime'
import { getChartConfig } from '@/charts/time/getChartConfig'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ZonedDate } from '@wisp/intl'
import type { ChartRequestReason } from '../analytics/ChartRequestContext'
import { useTrackedChartSeries } from '../data/useTrackedChartSeries'
import { getEntriesPerAxis } from './axisGrid'
import { ChartViewImpl } from './ChartViewImpl'

/**
 * Fields that are not destructured by the component, from position to onRequestStart, pass
 * unchanged to the tracked request.
 */
type Props = {
  chartType: ChartTypeId
  filter: ChartFilterId
  /** Defaults to the filter's unit. */
  unit?: ChartUnit | undefined
  /** The end of the period. */
  currentDate: ZonedDate
  position?: number | undefined
  charts?: readonly ChartTypeId[] | undefined
  refreshToken?: number | undefined
  screenFocused?: boolean | undefined
  onRequestStart?: ((reason: ChartRequestReason) => void) | undefined
}

/** A chart of the classic home, always compared with the period before. */
export function ChartView({ chartType, filter, unit, currentDate, ...request }: Props) {
  const { created } = useCurrentAccount()
  const analytics = useAnalytics()
  // The end date's time zone is also used for the earliest date and the header, so they share the
  // same day boundaries.
  const { timeZone } = currentDate
  // The account's creation time is in seconds and is multiplied by 1000 for the date. A missing
  // unit leaves the choice to the config, so later code reads config.unit and not the prop.
  const config = getChartConfig({
    selectedFilter: filter,
    endDate: currentDate,
    earliestDate: new ZonedDate(created * 1000, timeZone),
    requestedUnit: unit,
  })
  const { primaryDates, comparisonDates } = config
  const { chart, comparisonChart, loading, error } = useTrackedChartSeries({
    ...request,
    chartType,
    filter,
    config,
    analytics,
    surface: 'overview',
  })
  return (
    <ChartViewImpl
      chartType={chartType}
      chart={chart}
      comparisonChart={comparisonChart}
      loading={loading}
      error={error}
      startDate={primaryDates.start}
      endDate={primaryDates.end}
      comparisonDates={comparisonDates}
      timezone={timeZone}
      unit={config.unit}
      entriesPerAxisLine={getEntriesPerAxis(config.unit, primaryDates.start, primaryDates.end)}
    />
  )
}
