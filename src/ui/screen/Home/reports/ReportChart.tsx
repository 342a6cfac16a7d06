/*
 * Turns a report into a line chart, or into a skeleton or message when there is nothing to plot.
 * The period supplies the axis range, the comparison's start and the unit for the date labels.
 * Scrub positions go up through onScrub, while the reader describes a position in words through
 * describeReport.
 */
import { StyleSheet, Text, View } from 'react-native'
import { findChartType } from '@/charts/kinds/chartTypes'
import { toDateRangeSeconds, wallClockSecondsBetween } from '@/charts/time/chartDateMath'
import { DSButton } from '@/design-system/button/DSButton'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { chartViewMessages } from '@/ui/screen/Charts/classic/chartViewMessages'
import type { ChartDataPoint } from '@/ui/screen/Charts/data/ChartData'
import { formatChartValue } from '@/ui/screen/Charts/formatChartValue'
import { formatChartInterval } from '@/ui/screen/Charts/header/formatChartInterval'
import { createPointReader } from '@/ui/screen/Charts/header/readChartHeader'
import { LINE_CHART_2026_DEFAULT_PLOT_HEIGHT, LineChart2026 } from '@/ui/screen/Charts/line2026/LineChart2026'
import type { ReportPeriod } from '@/ui/screen/Charts/timeControls/getReportPeriod'
import { useIntl } from '@wisp/intl'
import { reportMessages } from './reportMessages'
import { describeReport, type Report } from './useReport'

type Props = {
  report: Report
  period: ReportPeriod
  onScrub: (x: number | null) => void
  onRetry: () => void
}

export function ReportChart({ report, period, onScrub, onRetry }: Props) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const { chart, comparisonChart, loading } = report
  const { primaryDates, comparisonDates, unit } = period.config
  const { timeZone } = period.currentDate

  if (loading) {
    return <LumoSkeleton width="100%" height={CHART_HEIGHT} radius={12} variant="offset" shimmer />
  }
  // A missing chart means that the request failed, so it gets a retry button. A chart with no
  // points loaded properly and gets only the "no data" text.
  if (!chart || chart.data.length === 0) {
    return (
      <View style={styles.message}>
        <Text style={[TYPOGRAPHY.bodyMedium, { color: text.secondary }]}>
          {intl.formatMessage(chart ? chartViewMessages.noData : reportMessages.failed)}
        </Text>
        {!chart && (
          <DSButton type="secondary" label={intl.formatMessage(reportMessages.tryAgain)} onPress={onRetry} />
        )}
      </View>
    )
  }

  // The axis length in seconds. Comparison points are measured from their own start against it:
  // with a 30-day period of 2,592,000 seconds, a point 31 days in measures 2,678,400 and is
  // dropped, while one at exactly 30 days stays.
  const { startTime, endTime } = toDateRangeSeconds(primaryDates)
  const duration = wallClockSecondsBetween(startTime, endTime, timeZone)
  // Undefined when the period has no comparison, in which case the filter below keeps every point.
  const comparisonStartTime = comparisonDates ? toDateRangeSeconds(comparisonDates).startTime : undefined
  // A longer comparison would stretch the axis past the date at its end.
  const isWithinAxis = (point: ChartDataPoint) =>
    comparisonStartTime === undefined ||
    wallClockSecondsBetween(comparisonStartTime, point.startTime, timeZone) <= duration
  // Names the interval a point covers, not just its start. With a single point, both ends of the
  // axis get the same label.
  const nameOf = (point: ChartDataPoint | undefined) =>
    point &&
    formatChartInterval({
      intl,
      intervalStart: point.startTime,
      intervalEnd: point.endTime,
      chartUnit: unit,
      timeZone,
    })
  // The comparison is filtered into a new object, so the report itself stays whole. The reader
  // passes that unfiltered report to describeReport.
  return (
    <LineChart2026
      chart={chart}
      comparisonChart={
        comparisonChart && { ...comparisonChart, data: comparisonChart.data.filter(isWithinAxis) }
      }
      xAxisRange={{
        primaryStartTime: startTime,
        comparisonStartTime,
        timeZone,
        duration,
      }}
      startDateLabel={nameOf(chart.data[0])}
      endDateLabel={nameOf(chart.data.at(-1))}
      formatYLabel={(value, isExact) =>
        formatChartValue(intl, {
          value,
          currency: chart.currency,
          isPercentage: chart.isPercentage,
          // Counts are not abbreviated: rounding would label both 1500 and 2000 as 2K.
          abbreviated: Boolean(chart.currency),
          isExact,
        })
      }
      onScrub={onScrub}
      reader={createPointReader(intl.formatMessage(findChartType(report.chartType)?.label), (x) =>
        describeReport(intl, report, period, x),
      )}
    />
  )
}

/** The plot and the dates beneath it. */
const CHART_HEIGHT = LINE_CHART_2026_DEFAULT_PLOT_HEIGHT + dsSizes.padding.spacing3 + 18

/**
 * The message fills the same height as the loading skeleton, so the content below does not jump
 * when loading ends without a chart.
 */
const styles = StyleSheet.create({
  message: {
    height: CHART_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dsSizes.padding.spacing5,
  },
})
