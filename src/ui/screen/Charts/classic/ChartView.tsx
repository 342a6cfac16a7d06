import { ZonedDate } from '@wisp/intl'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { ChartRequestReason } from '../analytics/ChartRequestContext'
import { useTrackedChartSeries } from '../data/useTrackedChartSeries'
import type { ChartTypeId } from '../kinds/ChartTypeId'
import type { ChartFilterId, ChartUnit } from '../time/chartTime'
import { getChartConfig } from '../time/getChartConfig'
import { ChartViewImpl } from './ChartViewImpl'
import { getEntriesPerAxis } from './getEntriesPerAxis'

type Props = {
  chartType: ChartTypeId
  filter: ChartFilterId
  /** Without one, that of the filter. */
  unit?: ChartUnit | undefined
  /** The period ends then. */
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
  const { timeZone } = currentDate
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
