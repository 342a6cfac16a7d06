/*
 * Turns chart, preference, tab and report interactions into analytics events with snake_case
 * fields. Each tracker takes the analytics client as an argument, so none of them is a hook and
 * they can be called from effects and handlers alike. Chart ids pass through one name table before
 * they are sent, and the loaded and error events share one field builder so that their payloads
 * stay comparable. The promise from `track` is discarded, so callers cannot wait for delivery.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartComparison, ChartFilterId, ChartUnit } from '@/charts/time/chartTime'
import { CHART_TYPE_ENUM_BY_ID } from './chartAnalyticsNames'
import type { ChartRequestContext, ChartRequestReason } from './ChartRequestContext'
import { classifyChartError } from './classifyChartError'

/**
 * Two minutes, in milliseconds.
 */
const LONGEST_DWELL_MS = 120_000

const nameOf = (chart: ChartTypeId) => CHART_TYPE_ENUM_BY_ID[chart]
/**
 * Returns an object to spread, so an unknown position leaves the key out altogether. The test is
 * against `undefined` rather than truthiness because 0 is the first position.
 */
const positionField = (position: number | undefined) => (position === undefined ? {} : { position })

/**
 * Raises a negative position, such as the -1 of a failed index search, to 0. The load time comes
 * in as milliseconds and goes out as seconds, never below zero: 2345 becomes 2.345 and -20 becomes
 * 0.
 */
const requestFields = (context: ChartRequestContext, loadTimeMs: number) => ({
  chart: nameOf(context.chartType),
  date_range: context.dateRange,
  unit: context.unit,
  position: Math.max(0, context.position),
  chart_load_time: Math.max(0, loadTimeMs) / 1000,
  charts: context.charts.map(nameOf),
  surface: context.surface,
  data_source: context.dataSource,
  request_reason: context.requestReason,
})

export function trackChartLoaded(analytics: Analytics, context: ChartRequestContext, loadTimeMs: number) {
  void analytics.track('chart.loaded', requestFields(context, loadTimeMs))
}

/**
 * Sends the same fields as a successful load plus the error's class; the error itself and its
 * message are not sent.
 */
export function trackChartError(
  analytics: Analytics,
  context: ChartRequestContext,
  loadTimeMs: number,
  error: unknown,
) {
  void analytics.track('chart.error', {
    ...requestFields(context, loadTimeMs),
    error_class: classifyChartError(error),
  })
}

/**
 * Describes a refresh of the whole screen, so it carries no single chart, position or load time.
 * The refresh type uses the same set of reasons as a chart request, which lets the two events be
 * matched.
 */
export function trackChartsRefreshed(
  analytics: Analytics,
  refreshType: ChartRequestReason,
  surface: string,
  dateRange: ChartFilterId,
  unit: ChartUnit,
  charts: readonly ChartTypeId[],
) {
  void analytics.track('charts.refreshed', {
    refresh_type: refreshType,
    surface,
    date_range: dateRange,
    unit,
    charts: charts.map(nameOf),
  })
}

/**
 * `position` is optional here: without it the event has no such field.
 */
export function trackChartToggled(
  analytics: Analytics,
  chart: ChartTypeId,
  enabled: boolean,
  totalCharts: number,
  position?: number,
) {
  void analytics.track('chart_preferences.toggled.action', {
    chart: nameOf(chart),
    enabled,
    total_charts: totalCharts,
    ...positionField(position),
  })
}

/**
 * Both positions are sent as given, without the clamping that chart requests get.
 */
export function trackChartReordered(
  analytics: Analytics,
  chart: ChartTypeId,
  oldPosition: number,
  newPosition: number,
  totalCharts: number,
) {
  void analytics.track('chart_preferences.reordered.action', {
    chart: nameOf(chart),
    old_position: oldPosition,
    new_position: newPosition,
    total_charts: totalCharts,
  })
}

/**
 * Dwell time stays in milliseconds, unlike the chart load time, and is cut at the cap: 300000 is
 * sent as 120000. There is no lower limit.
 */
export function trackHomeTabChanged(
  analytics: Analytics,
  fromTab: string,
  toTab: string,
  source: string,
  dwellTimeMs: number,
) {
  void analytics.track('home.tab.changed', {
    from_tab: fromTab,
    to_tab: toTab,
    source,
    dwell_time_ms: Math.min(dwellTimeMs, LONGEST_DWELL_MS),
  })
}

/**
 * No comparison is sent as the explicit value 'none', whereas a missing position is left out.
 * `position` has to be passed even when it is `undefined`, so each caller decides knowingly.
 */
export function trackReportDetailViewed(
  analytics: Analytics,
  chart: ChartTypeId,
  dateRange: ChartFilterId,
  unit: ChartUnit,
  compare: ChartComparison | 'none',
  position: number | undefined,
  isInPerformanceReports: boolean,
  entrySource: string,
) {
  void analytics.track('report_detail.viewed', {
    chart: nameOf(chart),
    date_range: dateRange,
    unit,
    compare,
    ...positionField(position),
    is_in_performance_reports: isInPerformanceReports,
    entry_source: entrySource,
  })
}

export function trackReportDetailSeeAll(analytics: Analytics, chart: ChartTypeId) {
  void analytics.track('report_detail.see_all.tapped', { chart: nameOf(chart) })
}

export function trackReportDetailListItemTapped(
  analytics: Analytics,
  chart: ChartTypeId,
  itemType: string,
  source: string,
  position: number,
) {
  void analytics.track('report_detail.list_item.tapped', {
    chart: nameOf(chart),
    item_type: itemType,
    source,
    position,
  })
}

export function trackReportDetailFullListViewed(analytics: Analytics, chart: ChartTypeId) {
  void analytics.track('report_detail.full_list.viewed', { chart: nameOf(chart) })
}
