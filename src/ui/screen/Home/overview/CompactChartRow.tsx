/*
 * Draws one report as a pressable row with its title, main figure, percentage change, comparison
 * value and sparkline. CompactChartRow turns the selected period into a memoized chart config,
 * loads the series for it through useTrackedChartSeries and hands both to Figures. Figures derives
 * the formatted texts with getChartHeaderState and decides, part by part, between a skeleton, a
 * value and nothing. The main figure and the sparkline wait for the primary series only, while the
 * change and the comparison value wait for both series.
 */
import { type Ref, useMemo } from 'react'
import { type ColorValue, StyleSheet, Text, View } from 'react-native'
import type { Analytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import type { ChartComparison, ChartFilterId, ChartUnit, DateRange } from '@/charts/time/chartTime'
import { type ChartConfig, getChartConfig } from '@/charts/time/getChartConfig'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { ChartRequestReason } from '@/ui/screen/Charts/analytics/ChartRequestContext'
import type { ChartSeries } from '@/ui/screen/Charts/data/useChartSeries'
import { useTrackedChartSeries } from '@/ui/screen/Charts/data/useTrackedChartSeries'
import { formatCompactPercent } from '@/ui/screen/Charts/header/chartChange'
import { getChartHeaderState } from '@/ui/screen/Charts/header/getChartHeaderState'
import { LINE_CHART_2026_COMPACT_SIZE } from '@/ui/screen/Charts/line2026/CompactChart'
import { LineChart2026 } from '@/ui/screen/Charts/line2026/LineChart2026'
import { type MessageDescriptor, useIntl, ZonedDate } from '@wisp/intl'

/** Shared by all reports of the overview. */
export type OverviewPeriod = {
  filter: ChartFilterId
  unit: ChartUnit | undefined
  /** The end of the period. */
  currentDate: ZonedDate
  customRange: DateRange | undefined
  customComparisonRange: DateRange | undefined
  supportedUnits: readonly ChartUnit[] | undefined
  /**
   * Undefined means that no comparison is selected; ReportCards converts its 'none' to that.
   */
  compare: ChartComparison | undefined
  /**
   * Formatted with the comparison figure as `amount`. With null, the bare figure is shown instead.
   */
  comparisonMessage: MessageDescriptor | null
}

type Props = OverviewPeriod & {
  chartType: ChartTypeId
  /** Whether to label the comparison value, where there is room for it. */
  showComparisonSuffix: boolean
  showDivider: boolean
  textPalette: { primary: ColorValue; subdued: ColorValue }
  /**
   * The keys are looked up by name, as the header's change type followed by "Text", so renaming
   * one breaks the colour of the change.
   */
  feedbackPalette: { neutralText: ColorValue; positiveText: ColorValue; negativeText: ColorValue }
  analytics: Analytics
  includedCharts: readonly ChartTypeId[]
  /**
   * Zero-based index of this report within includedCharts.
   */
  position: number
  refreshToken: number
  screenFocused: boolean
  onRequestStart: (reason: ChartRequestReason) => void
  onPress: () => void
  /**
   * The three spotlight props go to the content View inside the pressable. ReportCards passes them
   * to the first row only.
   */
  spotlightHighlightRef?: Ref<View> | undefined
  spotlightHighlightTestID?: string | undefined
  spotlightHighlightOnLayout?: (() => void) | undefined
}

/** A report's summary row: its figure, its change and a sparkline. */
export function CompactChartRow({
  spotlightHighlightRef,
  spotlightHighlightTestID,
  spotlightHighlightOnLayout,
  ...props
}: Props) {
  // Taken out of `props` one by one because they are dependencies of the memo below. `props`
  // itself is a new object on each render and would defeat it.
  const {
    chartType,
    filter,
    currentDate,
    unit,
    compare,
    customRange,
    customComparisonRange,
    supportedUnits,
  } = props
  const { button, stroke } = useSemanticColors()
  // In seconds, hence the factor of 1000 where the earliest date is built.
  const { created } = useCurrentAccount()
  // Leaving home renders every row, for its analytics. A stable config keeps the figures out of that render.
  const config = useMemo(
    () =>
      getChartConfig({
        selectedFilter: filter,
        endDate: currentDate,
        earliestDate: new ZonedDate(created * 1000, currentDate.timeZone),
        requestedUnit: unit,
        compare,
        customRange,
        customComparisonRange,
        supportedUnits,
      }),
    [filter, currentDate, created, unit, compare, customRange, customComparisonRange, supportedUnits],
  )
  const { chart, comparisonChart, loading, comparisonLoading } = useTrackedChartSeries({
    chartType,
    filter,
    config,
    analytics: props.analytics,
    position: props.position,
    charts: props.includedCharts,
    surface: 'overview',
    refreshToken: props.refreshToken,
    screenFocused: props.screenFocused,
    onRequestStart: props.onRequestStart,
  })

  // collapsable={false} on the content View keeps React Native from flattening it out of the
  // native tree, which would leave the spotlight ref without a view to measure.
  return (
    <LumoPressable
      accessibilityRole="button"
      testID={`report-card-${chartType}`}
      onPress={props.onPress}
      style={({ pressed }) => pressed && { backgroundColor: button.tertiary.background.pressed }}
    >
      {props.showDivider && <View style={[styles.divider, { backgroundColor: stroke.default.primary }]} />}
      <View
        ref={spotlightHighlightRef}
        testID={spotlightHighlightTestID}
        onLayout={spotlightHighlightOnLayout}
        collapsable={false}
        style={styles.content}
      >
        <Figures
          chartType={chartType}
          config={config}
          timeZone={currentDate.timeZone}
          chart={chart}
          comparisonChart={comparisonChart}
          loading={loading}
          comparisonLoading={comparisonLoading}
          caption={props.showComparisonSuffix ? props.comparisonMessage : null}
          textPalette={props.textPalette}
          feedbackPalette={props.feedbackPalette}
        />
      </View>
    </LumoPressable>
  )
}

/**
 * Picked from the row's props and the series type, so a change to either type reaches this one
 * without an edit here.
 */
type FiguresProps = Pick<Props, 'chartType' | 'textPalette' | 'feedbackPalette'> &
  Pick<ChartSeries, 'chart' | 'comparisonChart' | 'loading' | 'comparisonLoading'> & {
    config: ChartConfig
    timeZone: string
    /** Wraps the comparison value. */
    caption: MessageDescriptor | null
  }

function Figures({
  chartType,
  config: { primaryDates, comparisonDates, unit },
  timeZone,
  chart,
  comparisonChart,
  loading,
  comparisonLoading,
  caption,
  textPalette,
  feedbackPalette,
}: FiguresProps) {
  const intl = useIntl()
  // The row offers no way to inspect a single point, so inspectXValue stays null. The result is
  // read with `?.` throughout, because without a header the row must still render its title, a
  // dash and a neutral colour.
  const header = getChartHeaderState({
    intl,
    tz: timeZone,
    chart,
    comparisonChart,
    inspectXValue: null,
    startDate: primaryDates.start,
    endDate: primaryDates.end,
    comparisonDates,
    unit,
    chartType,
  })
  // The change and the comparison value need both series. When the primary series arrives first,
  // the main figure is already shown while these two are still skeletons.
  const isComparing = loading || comparisonLoading
  const before = header?.comparisonFormatted
  // A change type of 'positive' selects positiveText, and a missing header selects neutralText.
  // The type is not the sign of the change: disputes that go from 2 to 3 show +50% in
  // negativeText.
  const badgeColor = feedbackPalette[`${header?.percentChangeType ?? 'neutral'}Text`]
  // With large text the figures need the full width, so the sparkline sits beside the title only.
  const isLarge = useRowStacking().stackAccessories
  // Built once and placed in one of two spots below: inside the heading when isLarge, otherwise
  // after the texts. The skeleton takes the compact chart's size, so the texts keep their width
  // when the chart replaces it.
  const line = loading ? (
    <LumoSkeleton {...skeleton} {...LINE_CHART_2026_COMPACT_SIZE} radius={dsSizes.borderRadius.small} />
  ) : (
    <LineChart2026 variant="compact" chart={chart} comparisonChart={comparisonChart} />
  )

  // The change gets a skeleton only if the config has comparison dates, so a period without a
  // comparison never announces a change that will not come. Its value is tested with typeof
  // because 0 is a valid change, shown as "0%"; a plain truthiness test would drop it and leave a
  // bare 0 outside a Text.
  return (
    <>
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text
            numberOfLines={isLarge ? undefined : 2}
            style={[TYPOGRAPHY.bodyMediumEmphasized, styles.title, { color: textPalette.primary }]}
          >
            {intl.formatMessage(findChartType(chartType)?.label)}
          </Text>
          {isLarge && line}
        </View>
        <View style={styles.value}>
          {loading ? (
            <LumoSkeleton {...skeleton} width={88} height={24} radius={dsSizes.borderRadius.small} />
          ) : (
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              style={[
                TYPOGRAPHY.headingSemiBold,
                tabularFigures,
                styles.figure,
                { color: textPalette.primary },
              ]}
            >
              {header?.primaryFormatted ?? '—'}
            </Text>
          )}
          {comparisonDates && isComparing ? (
            <LumoSkeleton {...skeleton} width={40} height={18} radius={dsSizes.borderRadius.xsmall} />
          ) : (
            typeof header?.percentChange === 'number' && (
              <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color: badgeColor }]}>
                {formatCompactPercent(intl, header.percentChange)}
              </Text>
            )
          )}
        </View>
        <View style={styles.comparison}>
          {isComparing ? (
            <LumoSkeleton {...skeleton} width={120} height={16} radius={dsSizes.borderRadius.xsmall} />
          ) : (
            before && (
              <Text
                numberOfLines={isLarge ? undefined : 1}
                style={[TYPOGRAPHY.bodyMedium, tabularFigures, { color: textPalette.subdued }]}
              >
                {caption ? intl.formatMessage(caption, { amount: before }) : before}
              </Text>
            )
          )}
        </View>
      </View>
      {!isLarge && line}
    </>
  )
}

/**
 * Shared by the four skeletons of a row. `as const` keeps the variant a literal type instead of a
 * plain string.
 */
const skeleton = { variant: 'offset', shimmer: true } as const
const { padding } = dsSizes

/**
 * `texts` takes the width that the sparkline leaves, and its minWidth of 0 lets it become narrower
 * than its content. The minHeight of `value` equals the height of the figure's skeleton, 24, and
 * that of `comparison`, 22, exceeds its skeleton's 16.
 */
const styles = StyleSheet.create({
  divider: { height: StyleSheet.hairlineWidth },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    paddingHorizontal: padding.spacing6,
    paddingVertical: padding.spacing5,
  },
  texts: { flex: 1, minWidth: 0 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing4 },
  title: { flex: 1 },
  // The change moves to the next line before the amount shrinks.
  value: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: padding.spacing3,
    minHeight: 24,
    marginTop: padding.spacing2,
  },
  figure: { flexShrink: 1 },
  // Reserves the height, so that the layout does not shift when the figures load.
  comparison: { minHeight: 22, justifyContent: 'center' },
})
