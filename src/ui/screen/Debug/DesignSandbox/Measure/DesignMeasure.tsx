/*
 * Lays out a sales dashboard from sample data: a header, a large total with its change, a chart
 * with a period switch, recent activity and a floating tab bar. The selected period is the only
 * state here, and the total, the change and the chart all read from it, so they switch together.
 * Colours come from the theme hook in each component and are merged over the static styles.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { DSSegmentedControl } from '@/design-system/choice/DSSegmentedControl'
import { ArrowDownIcon, ArrowUpIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { MOTION } from '@/design-system/tokens2026/motion'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatCents } from './formatCents'
import { MeasureActivity } from './MeasureActivity'
import { MeasureChart } from './MeasureChart'
import { type Period, periods, sum } from './measureData'
import { MeasureTabBar } from './MeasureTabBar'

const { padding } = dsSizes

/** The reference screen for the controls: its spacing, typography, motion and touch behaviour set the standard. */
export function DesignMeasure() {
  const { top } = useSafeAreaInsets()
  // Holds the whole period, not its key. The segmented control reports a key, which is looked up
  // in periods, with the first period as the fallback. The period's key is also the React key of
  // the animated figure: a new key remounts that view, and only a mount plays the entering fade.
  const [period, setPeriod] = useState<Period>(periods[0])
  const colors = useSemanticColors()

  return (
    <View style={[styles.screen, { backgroundColor: colors.background.surface }]}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + padding.spacing3 }]}>
        <View style={styles.header}>
          <Text
            role="heading"
            numberOfLines={1}
            style={[TYPOGRAPHY.headingHeading, styles.business, { color: colors.text.primary }]}
          >
            Northwind Trading
          </Text>
          <View style={[styles.account, { backgroundColor: colors.feedback.default.primary }]}>
            <Text
              maxFontSizeMultiplier={1.2}
              style={[TYPOGRAPHY.bodySmallEmphasized, { color: colors.text.primary }]}
            >
              NT
            </Text>
          </View>
        </View>

        <View style={styles.figure}>
          <Text style={[TYPOGRAPHY.bodyMedium, { color: colors.text.secondary }]}>Gross volume</Text>
          <Animated.View key={period.key} entering={FadeIn.duration(MOTION.standard.duration)}>
            <LargeFigure cents={sum(period.amounts)} />
            <Change period={period} />
          </Animated.View>
        </View>

        <View style={styles.chart}>
          <MeasureChart period={period} />
          <DSSegmentedControl
            options={periods}
            selectedKey={period.key}
            onSelect={(key) => setPeriod(periods.find((candidate) => candidate.key === key) ?? periods[0])}
          />
        </View>

        <MeasureActivity />
      </ScrollView>
      <MeasureTabBar />
    </View>
  )
}

/**
 * Draws the cents in a quieter colour by nesting a second Text, while the label gives screen
 * readers the amount in one piece.
 */
function LargeFigure({ cents }: { cents: number }) {
  const colors = useSemanticColors()
  // The text ends in a point and two digits, so cutting three characters splits off the cents:
  // 123456 gives $1,234.56, shown as $1,234 and .56.
  const text = formatCents(cents)
  return (
    <Text
      aria-label={text}
      numberOfLines={1}
      adjustsFontSizeToFit
      maxFontSizeMultiplier={1.4}
      style={[TYPOGRAPHY.displayLarge, tabularFigures, { color: colors.text.primary }]}
    >
      {text.slice(0, -3)}
      <Text style={{ color: colors.text.secondary }}>{text.slice(-3)}</Text>
    </Text>
  )
}

/**
 * Compares the two series by their totals, not day by day.
 */
function Change({ period }: { period: Period }) {
  const colors = useSemanticColors()
  // The previous total must not be zero, as it is the divisor. Totals of 80 against 100 give 0.8 -
  // 1 = -0.2, shown as a down arrow and 20.0%.
  const share = sum(period.amounts) / sum(period.previous) - 1
  // The sign is carried by the colour and the arrow alone, which is why the printed number is
  // absolute. No change at all counts as a rise: an up arrow and 0.0%.
  const color = share < 0 ? colors.text.critical : colors.text.success
  const Arrow = share < 0 ? ArrowDownIcon : ArrowUpIcon
  return (
    <View style={styles.change}>
      <Arrow width={16} fill={color} />
      <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color }]}>
        {`${Math.abs(share * 100).toFixed(1)}%`}
      </Text>
      <Text style={[TYPOGRAPHY.bodyMedium, { color: colors.text.secondary }]}>{period.comparedTo}</Text>
    </View>
  )
}

/**
 * The tab bar floats over the scroll view and takes no space in it, so content needs its large
 * bottom padding to let the last row scroll up from behind the bar. The account circle's radius is
 * half of its 36 point side.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 120 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: padding.spacing4,
    paddingHorizontal: padding.spacing6,
  },
  business: { flexShrink: 1 },
  account: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  figure: { paddingHorizontal: padding.spacing6, marginTop: padding.spacing7, gap: padding.spacing1 },
  // The negative margin cancels the arrow's own inset, to align it with the figure above.
  change: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing2,
    marginTop: padding.spacing2,
    marginLeft: -3,
  },
  chart: {
    paddingHorizontal: padding.spacing6,
    marginTop: padding.spacing7,
    marginBottom: padding.spacing8,
    gap: padding.spacing6,
  },
})
