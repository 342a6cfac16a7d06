/*
 * Draws the card shown while a chart is scrubbed: a title with an optional percentage, then up to
 * two rows for the primary and comparison points. Texts and point colours arrive ready from the
 * caller, and the theme supplies the rest. Both rows share PointRow, which drops itself when its
 * label or value is missing.
 */
import { type ColorValue, StyleSheet, Text, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { COLORS, TEXT, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'

/**
 * Null, undefined and an empty string all count as absent in the checks below. The string "0" is
 * truthy, so a formatted zero is still shown.
 */
type Words = string | null | undefined

/**
 * The percentage's colour applies to its text, whereas the primary and comparison colours fill
 * only the dots in front of their rows.
 */
type Props = {
  title?: Words
  percentChange?: Words
  percentChangeColor?: ColorValue | undefined
  primaryLabel?: Words
  primaryValue?: Words
  primaryColor?: ColorValue | undefined
  comparisonLabel?: Words
  comparisonValue?: Words
  comparisonColor?: ColorValue | undefined
}

/** Shows the scrubbed point and the matching point of the comparison line. */
export function ChartScrubTooltip(props: Props) {
  const { theme, isDark } = useTheme()
  // One label is enough to show the card; a title or a percentage alone is not. Values are checked
  // later, row by row.
  if (!props.primaryLabel && !props.comparisonLabel) return null
  const text = { color: TEXT[theme].primary }
  return (
    <View
      testID="chart-scrub-tooltip"
      style={[
        styles.card,
        { backgroundColor: COLORS[theme].card, borderColor: wispColor('color.border', isDark) },
      ]}
    >
      <View style={styles.row}>
        <Text
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          testID="chart-scrub-tooltip-title"
          numberOfLines={1}
          style={[TYPOGRAPHY.labelMediumEmphasized, styles.label, text]}
        >
          {props.title}
        </Text>
        {props.percentChange ? (
          <Text
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            testID="chart-scrub-tooltip-percent-change"
            style={[TYPOGRAPHY.labelMediumEmphasized, tabularFigures, { color: props.percentChangeColor }]}
          >
            {props.percentChange}
          </Text>
        ) : null}
      </View>
      <PointRow
        testID="chart-scrub-tooltip-primary"
        label={props.primaryLabel}
        value={props.primaryValue}
        color={props.primaryColor}
      />
      <PointRow
        testID="chart-scrub-tooltip-comparison"
        label={props.comparisonLabel}
        value={props.comparisonValue}
        color={props.comparisonColor}
      />
    </View>
  )
}

/**
 * The testID is a prefix: "chart-scrub-tooltip-primary" gives the row's parts the suffixes -dot,
 * -label and -value.
 */
type PointRowProps = { label: Words; value: Words; color: ColorValue | undefined; testID: string }

function PointRow({ label, value, color, testID }: PointRowProps) {
  const { theme } = useTheme()
  const text = { color: TEXT[theme].primary }
  if (!label || !value) return null
  return (
    <View style={styles.row}>
      <View testID={`${testID}-dot`} style={[styles.dot, { backgroundColor: color }]} />
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        testID={`${testID}-label`}
        numberOfLines={1}
        style={[TYPOGRAPHY.labelMedium, styles.label, text]}
      >
        {label}
      </Text>
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        testID={`${testID}-value`}
        style={[TYPOGRAPHY.labelMediumEmphasized, tabularFigures, text]}
      >
        {value}
      </Text>
    </View>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * Half of this size is the corner radius, which makes the square a circle.
 */
const DOT = padding.spacing4

/** Larger text would cut the dates; the tooltip cannot grow without covering the chart. */
const MAX_FONT_SCALE = 1.3

/**
 * The label takes the width left over and is cut to one line, so the value beside it sits at the
 * right edge. Android draws the shadow from elevation; the offset, opacity and radius serve iOS.
 */
const styles = StyleSheet.create({
  card: {
    gap: padding.spacing3,
    paddingHorizontal: padding.spacing6,
    paddingVertical: padding.spacing5,
    borderWidth: 1,
    borderRadius: borderRadius.large,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.08,
    shadowRadius: 8,
    elevation: 3,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing3 },
  label: { flex: 1, minWidth: 0 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
})
