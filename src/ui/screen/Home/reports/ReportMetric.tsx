/*
 * Shows a report's total with its change badge, and the earlier amount beneath. The total is
 * computed from the chart, while the badge and the comparison come from describeReport. Each of
 * the two lines has its own skeleton.
 */
import { StyleSheet, Text, View } from 'react-native'
import { DSMetricBadge } from '@/design-system/card/DSMetricBadge'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { LargeAmount } from '@/ui/money/LargeAmount'
import { formatLargeChartValue } from '@/ui/screen/Charts/formatChartValue'
import { getPeriodValue } from '@/ui/screen/Charts/header/getChartHeaderState'
import type { ReportPeriod } from '@/ui/screen/Charts/timeControls/getReportPeriod'
import { useIntl } from '@wisp/intl'
import { describeReport, type Report } from './useReport'

type Props = {
  report: Report
  period: ReportPeriod
  /** Hides the metric while the scrub tooltip takes its place. */
  isCovered: boolean
}

/** The figure for the whole period, and its comparison value. */
export function ReportMetric({ report, period, isCovered }: Props) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  // Null in place of a scrub position asks for the whole period. The result may be missing, hence
  // the optional access below.
  const header = describeReport(intl, report, period, null)
  const { chart, chartType } = report
  // The period's value comes after the spread, so it replaces any value the chart carries, while
  // its currency and other formatting fields are kept.
  const figure = chart && formatLargeChartValue(intl, { ...chart, value: getPeriodValue(chart, chartType) })
  const { comparisonMessage } = period
  const before = header?.comparisonFormatted
  // Covering only makes the metric transparent. It keeps its space, so the chart does not move
  // under the finger during a scrub. The total waits for the report alone and the comparison for
  // both requests, so the total can appear first.
  return (
    <View style={[styles.metric, isCovered && styles.covered]}>
      {report.loading ? (
        <LumoSkeleton width={180} height={40} radius={8} variant="offset" shimmer />
      ) : (
        <View style={styles.value}>
          <View style={styles.figure}>{figure && <LargeAmount figure={figure} />}</View>
          {header?.percentChangeFormatted && (
            <DSMetricBadge
              label={header.percentChangeFormatted}
              tone={header.percentChangeType}
              style={styles.badge}
            />
          )}
        </View>
      )}
      <View style={styles.comparison}>
        {report.loading || report.comparisonLoading ? (
          <LumoSkeleton width={160} height={16} radius={8} variant="offset" shimmer />
        ) : (
          before && (
            <Text style={[TYPOGRAPHY.bodyMedium, tabularFigures, { color: text.secondary }]}>
              {comparisonMessage ? intl.formatMessage(comparisonMessage, { amount: before }) : before}
            </Text>
          )
        )}
      </View>
    </View>
  )
}

const { padding } = dsSizes

/**
 * The value row's minimum of 40 equals its skeleton's height. A badge that does not fit beside a
 * wide amount wraps to the next line.
 */
const styles = StyleSheet.create({
  metric: { paddingHorizontal: padding.spacing6, paddingTop: 28, gap: padding.spacing3 },
  covered: { opacity: 0 },
  value: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    gap: padding.spacing3,
    minHeight: 40,
  },
  figure: { flexShrink: 1 },
  badge: { flexShrink: 0, alignSelf: 'auto' },
  // Reserves the height, so that the layout does not shift when the figures load.
  comparison: { minHeight: 22, justifyContent: 'center' },
})
