/*
 * Stacks the tick labels in a column at the right edge and reports its width through `onLayout`,
 * so the chart can leave room for it. Ticks are evenly spaced, so spreading the labels evenly is
 * enough to match the grid.
 */
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { useFontScale } from '@/platform/accessibility'

/** Larger labels would run into each other. */
export const LARGEST_LABEL = 1.3

type Props = {
  values: readonly number[]
  formatLabel: (value: number, isExact: boolean) => string
  plotHeight: number
  color: string
  onLayout: (event: LayoutChangeEvent) => void
}

/** The y-axis labels, each aligned with its grid line. */
export function YAxisLabels({ values, formatLabel, plotHeight, color, onLayout }: Props) {
  // Capped like the text itself, so the column's height fits the labels as rendered. The column is
  // one line taller than the plot and starts half a line above it, which centres the outer labels
  // on the plot's edges.
  const lineHeight = TYPOGRAPHY.labelSmall.lineHeight * Math.min(useFontScale(), LARGEST_LABEL)
  const short = values.map((value) => formatLabel(value, false))
  // One repeated label switches all of them to the exact form, so the column never mixes the two.
  const labels =
    new Set(short).size === values.length ? short : values.map((value) => formatLabel(value, true))
  // Values ascend but the column runs downwards, so they are reversed. Each entry keeps its
  // original index to find its label. A single value is centred, as its grid line is.
  return (
    <View
      onLayout={onLayout}
      style={[
        styles.column,
        { height: plotHeight + lineHeight, top: -lineHeight / 2 },
        values.length === 1 && styles.single,
      ]}
    >
      {[...values.entries()].reverse().map(([index, value]) => (
        <Text
          key={value}
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_LABEL}
          style={[TYPOGRAPHY.labelSmall, tabularFigures, { color }]}
        >
          {labels[index]}
        </Text>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    right: 0,
    paddingLeft: dsSizes.padding.spacing3,
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  single: { justifyContent: 'center' },
})
