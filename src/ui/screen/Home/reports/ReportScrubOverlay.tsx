/*
 * Draws a tooltip over a report's chart while a position is being scrubbed, and nothing otherwise.
 * The scrubbed position goes with the report and its period into describeReport, whose formatted
 * figures and dates fill the tooltip's primary and comparison lines. The wrapper animates as it
 * mounts and unmounts, so returning null is what starts the fade-out.
 */
import { StyleSheet } from 'react-native'
import Animated, { FadeOut, Keyframe, ReduceMotion } from 'react-native-reanimated'
import { findChartType } from '@/charts/kinds/chartTypes'
import { useTheme } from '@/design-system/theme/useTheme'
import { FEEDBACK } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { CHART_COLORS } from '@/ui/screen/Charts/line2026/chartColors'
import type { ReportPeriod } from '@/ui/screen/Charts/timeControls/getReportPeriod'
import { useIntl } from '@wisp/intl'
import { ChartScrubTooltip } from './ChartScrubTooltip'
import { describeReport, type Report } from './useReport'

type Props = { report: Report; period: ReportPeriod; scrubbedX: number | null }

/** The scrub tooltip, overlaid at the top where the user's hand does not cover it. */
export function ReportScrubOverlay({ report, period, scrubbedX }: Props) {
  const intl = useIntl()
  const { theme } = useTheme()
  // Null means that no scrub is in progress. 0 is a real position, the start of the range, so a
  // test for falsiness would hide the tooltip there.
  if (scrubbedX === null) return null
  const header = describeReport(intl, report, period, scrubbedX)
  if (!header) return null
  return (
    <Animated.View entering={arrive} exiting={leave} style={styles.overlay}>
      <ChartScrubTooltip
        title={intl.formatMessage(findChartType(report.chartType)?.label)}
        percentChange={header.percentChangeFormatted}
        percentChangeColor={FEEDBACK[theme][`${header.percentChangeType}Text`]}
        primaryLabel={header.primaryDateFormatted}
        primaryValue={header.primaryFormatted}
        primaryColor={CHART_COLORS[theme].primary}
        comparisonLabel={header.comparisonDateFormatted}
        comparisonValue={header.comparisonFormatted}
        comparisonColor={CHART_COLORS[theme].comparison}
      />
    </Animated.View>
  )
}

/**
 * A new tooltip drops 4 points into place while it fades in over 160 ms; it leaves faster, in 100
 * ms.
 */
const arrive = new Keyframe({
  from: { opacity: 0, transform: [{ translateY: -4 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
})
  .duration(160)
  .reduceMotion(ReduceMotion.System)
const leave = FadeOut.duration(100).reduceMotion(ReduceMotion.System)

const { padding } = dsSizes

/**
 * With pointerEvents off, touches pass through to what lies beneath, so the tooltip does not
 * interrupt the scrub that shows it.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: padding.spacing3,
    left: padding.spacing5,
    right: padding.spacing5,
    zIndex: 10,
    pointerEvents: 'none',
  },
})
