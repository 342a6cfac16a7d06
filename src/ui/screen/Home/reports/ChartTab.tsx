/*
 * Builds a report's page around one shared "now". The date from useHomePullToRefresh sets the
 * period, the period and refresh token feed useReport, and the resulting report goes to the
 * metric, the chart and the scrub overlay. Scrubbing the chart sets a position that hides the
 * metric and is passed to the overlay. A pull and the chart's retry button run the same refresh.
 */
import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useIncludedCharts } from '@/charts/preferences/useIncludedCharts'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { router } from '@/navigation/router'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { trackReportDetailSeeAll, trackReportDetailViewed } from '@/ui/screen/Charts/analytics/chartEvents'
import { HomePerformanceControls2026 } from '@/ui/screen/Charts/timeControls/HomePerformanceControls2026'
import { useReportPeriod } from '@/ui/screen/Charts/timeControls/useReportPeriod'
import { FeedbackPrompt2026 } from '@/ui/screen/Feedback/FeedbackPrompt2026'
import { useLatest } from '@/utils/useLatest'
import type { ReportDetailEntrySource } from '../homeReportsRoute'
import { useHomeClock } from '../refresh/useHomeClock'
import { useHomePullToRefresh } from '../refresh/useHomePullToRefresh'
import { useRefetchAfterUpdate } from '../refresh/useRefetchAfterUpdate'
import { ChartDetailSection } from './ChartDetailSection'
import { ReportChart } from './ReportChart'
import { ReportMetric } from './ReportMetric'
import { ReportScrubOverlay } from './ReportScrubOverlay'
import { useReport } from './useReport'

type Props = {
  chartType: ChartTypeId
  reportCharts: readonly ChartTypeId[]
  entrySource: ReportDetailEntrySource
}

const SURFACE = 'report_detail'
/**
 * The bracketed part is filled from the chartType param when the route is pushed.
 */
const CHART_LIST_ROUTE = '/(signedIn)/(merchant_root)/(root)/home/chartList/[chartType]'

/** A new date already reloads every report but one over a custom range, whose dates stay the same. */
const loadNothing = () => undefined

/** One report's detail page. */
export function ChartTab({ chartType, reportCharts, entrySource }: Props) {
  const analytics = useAnalytics()
  const isFocused = useIsFocused()
  const included = useIncludedCharts()
  // Without an argument the hook uses its "current" kind, which skips the five-minute staleness
  // check on render. The date then moves only with a pull, a sync from useHomeClock, or a change
  // of account, time zone or mode.
  const { currentDate, onRefresh, refreshing, refreshToken, syncCurrentDate } = useHomePullToRefresh()
  // Refetches only this chart: the home below refetches its own when the user returns to it.
  const refetch = useRefetchAfterUpdate(chartType)
  const period = useReportPeriod(currentDate)
  // The index is -1 for a chart outside the list. HomeReports takes both from the same tabs, so
  // there it is found.
  const position = reportCharts.indexOf(chartType)
  const report = useReport({
    chartType,
    period,
    position,
    charts: reportCharts,
    surface: SURFACE,
    refreshToken,
    screenFocused: isFocused,
  })
  // Null means that nothing is being scrubbed. Zero is a valid position, so test against null and
  // not for truthiness.
  const [scrubbedX, setScrubbedX] = useState<number | null>(null)
  // A call during a running refresh joins it instead of starting another. A retry also shows the
  // pull spinner and raises refreshToken, which reloads the detail section's data as well.
  const refresh = () => void onRefresh([refetch])
  // Both choices for refetch need a stable identity, because the clock's effect depends on it. An
  // inline function would tear down and restart the timer and subscription on every render.
  useHomeClock({
    focused: isFocused,
    syncCurrentDate,
    refetch: period.filter === 'custom' ? refetch : loadNothing,
  })
  useTrackView(() =>
    trackReportDetailViewed(
      analytics,
      chartType,
      period.filter,
      period.config.unit,
      period.compare,
      position,
      included.includes(chartType),
      entrySource,
    ),
  )

  // The overlay is the scroll view's later sibling, so it is drawn above the content and does not
  // scroll with it.
  return (
    <View style={styles.fill}>
      <LumoScrollView contentContainerStyle={styles.content} refreshing={refreshing} onRefresh={refresh}>
        <ReportMetric report={report} period={period} isCovered={scrubbedX !== null} />
        <View style={styles.controls}>
          <HomePerformanceControls2026 period={period} surface={SURFACE} variant="reportDetail" />
        </View>
        <View style={styles.chart}>
          <ReportChart report={report} period={period} onScrub={setScrubbedX} onRetry={refresh} />
        </View>
        <View style={styles.section}>
          <ChartDetailSection
            chartType={chartType}
            dateRange={period.config.primaryDates}
            refreshToken={refreshToken}
            onSeeAll={() => {
              trackReportDetailSeeAll(analytics, chartType)
              router.push({ pathname: CHART_LIST_ROUTE, params: { chartType } })
            }}
          />
        </View>
        <View style={styles.section}>
          <FeedbackPrompt2026 surface="home" screen={SURFACE} />
        </View>
      </LumoScrollView>
      <ReportScrubOverlay report={report} period={period} scrubbedX={scrubbedX} />
    </View>
  )
}

/** Calls the latest `track` once each time the screen gains focus. */
function useTrackView(track: () => void) {
  // The focus callback depends only on this holder. If it depended on track, which is new on each
  // render, every render while focused would be tracked as another view.
  const latest = useLatest(track)
  useFocusEffect(useCallback(() => latest.current(), [latest]))
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: padding.spacing7 },
  controls: { marginTop: padding.spacing7 },
  chart: { marginTop: padding.spacing8, paddingHorizontal: padding.spacing6 },
  section: { marginTop: padding.spacing4 },
})
