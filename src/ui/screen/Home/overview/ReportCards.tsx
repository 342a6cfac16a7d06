/*
 * Renders one card with a CompactChartRow for each report the account has selected. The period and
 * the refresh token come from the parent and reach each row unchanged in meaning, so the rows
 * cover the same dates and refresh together. The rows also share one analytics object and one
 * onRequestStart callback, which brings their request starts together in a single
 * useChartRefreshAnalytics. The first card has a special role: it labels its comparison value and
 * is the target of the spotlight tour.
 */
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useIncludedCharts } from '@/charts/preferences/useIncludedCharts'
import { DSCard } from '@/design-system/card/DSCard'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { FEEDBACK, TEXT } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { ROOT_TAB_CONTENT_HORIZONTAL_PADDING } from '@/ui/headers/rootTabHeaderSizes'
import { useChartRefreshAnalytics } from '@/ui/screen/Charts/analytics/useChartRefreshAnalytics'
import type { ReportPeriod } from '@/ui/screen/Charts/timeControls/getReportPeriod'
import { useSpotlightTarget } from '@/ui/screen/SpotlightTour/useSpotlightTarget'
import { CompactChartRow } from './CompactChartRow'

type Props = {
  period: ReportPeriod
  refreshToken: number
  screenFocused: boolean
  onOpenReport: (report: ChartTypeId) => void
  /** Scrolls a card into sight. Must be stable. */
  reveal: (card: View) => Promise<void>
}

/** The account's reports, in their saved order. */
export function ReportCards({ period, refreshToken, screenFocused, onOpenReport, reveal }: Props) {
  const { theme } = useTheme()
  const { background } = useSemanticColors()
  const analytics = useAnalytics()
  const includedCharts = useIncludedCharts()
  // `reveal` is passed on to the hook, which is where the stability asked for in Props matters. If
  // no report is selected, the ref is never attached to a view.
  const spotlight = useSpotlightTarget('home_charts', reveal)
  const { filter, config, compare } = period
  // Called once here and not in the rows, because it takes the entire list of charts as well as
  // the refresh token.
  const onRequestStart = useChartRefreshAnalytics({
    analytics,
    dateRange: filter,
    unit: config.unit,
    charts: includedCharts,
    surface: 'overview',
    refreshToken,
    screenFocused,
  })

  // Keyed by chart type, so a row keeps its state and loaded series when the saved order changes,
  // although its position changes. Spreading `false` adds no props, so rows after the first get no
  // spotlight props at all. A `compare` of 'none' becomes undefined, which is how the row expects
  // a missing comparison.
  return (
    <View style={styles.cards}>
      {includedCharts.map((chartType, position) => (
        <DSCard key={chartType} style={{ backgroundColor: background.cardFill }}>
          <CompactChartRow
            chartType={chartType}
            filter={filter}
            unit={config.unit}
            currentDate={period.currentDate}
            customRange={period.customRange}
            customComparisonRange={period.customComparisonRange}
            supportedUnits={period.supportedUnits}
            compare={compare === 'none' ? undefined : compare}
            comparisonMessage={period.comparisonMessage}
            showComparisonSuffix={position === 0}
            showDivider={false}
            textPalette={TEXT[theme]}
            feedbackPalette={FEEDBACK[theme]}
            analytics={analytics}
            includedCharts={includedCharts}
            position={position}
            refreshToken={refreshToken}
            screenFocused={screenFocused}
            onRequestStart={onRequestStart}
            onPress={() => onOpenReport(chartType)}
            {...(position === 0 && {
              spotlightHighlightRef: spotlight.ref,
              spotlightHighlightTestID: spotlight.testID,
              spotlightHighlightOnLayout: spotlight.onLayout,
            })}
          />
        </DSCard>
      ))}
    </View>
  )
}

const { padding } = dsSizes

/**
 * The gap separates the cards from one another, while marginTop separates the first one from the
 * time controls above.
 */
const styles = StyleSheet.create({
  cards: {
    gap: padding.spacing3,
    marginTop: padding.spacing4,
    paddingHorizontal: ROOT_TAB_CONTENT_HORIZONTAL_PADDING,
  },
})
