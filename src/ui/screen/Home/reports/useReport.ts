/*
 * Loads the chart series of one report and turns it into the figures shown with the chart.
 * useReport fetches through the tracked series hook and attaches the chart type, so a Report is
 * enough to tell describeReport what it describes. Both take the same ReportPeriod, which keeps
 * the loaded data and the described dates in step.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartSeries } from '@/ui/screen/Charts/data/useChartSeries'
import { useTrackedChartSeries } from '@/ui/screen/Charts/data/useTrackedChartSeries'
import { type ChartHeaderState, getChartHeaderState } from '@/ui/screen/Charts/header/getChartHeaderState'
import type { ReportPeriod } from '@/ui/screen/Charts/timeControls/getReportPeriod'
import { type IntlObject } from '@wisp/intl'

type Options = {
  chartType: ChartTypeId
  period: ReportPeriod
  position: number
  charts: readonly ChartTypeId[]
  surface: string
  refreshToken: number
  screenFocused: boolean
}

export type Report = ChartSeries & { chartType: ChartTypeId }

export function useReport({ period, ...request }: Options): Report {
  const analytics = useAnalytics()
  const { filter, config } = period
  const series = useTrackedChartSeries({ ...request, filter, config, analytics })
  return { ...series, chartType: request.chartType }
}

/** The figures of the whole period, or those under the finger. */
export function describeReport(
  intl: IntlObject,
  { chart, comparisonChart, chartType }: Report,
  { config, currentDate }: ReportPeriod,
  scrubbedX: number | null,
): ChartHeaderState | null {
  // The position is relative to the start of the range, not an absolute time. Null is passed on
  // and selects the whole period.
  return getChartHeaderState({
    intl,
    tz: currentDate.timeZone,
    chart,
    comparisonChart,
    inspectXValue: scrubbedX,
    inspectXValueIsRangeRelative: true,
    startDate: config.primaryDates.start,
    endDate: config.primaryDates.end,
    comparisonDates: config.comparisonDates,
    unit: config.unit,
    chartType,
  })
}
