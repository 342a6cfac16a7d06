/*
 * Draws a period's amounts as a solid line over a dashed line for the previous period, with three
 * grid lines, a dot on the latest value and the two end dates. The drawing waits for the layout
 * event to report a width, and a new width recomputes the points.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Svg, { Circle, Line, Path } from 'react-native-svg'
import { useTheme } from '@/design-system/theme/useTheme'
import { TEXT, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSemanticColors } from '@/design-system/tokens2026/dsSemanticColors'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import type { Period } from './measureData'

const plotHeight = 148
/**
 * Keeps the end dot inside the drawing: its radius of 5 plus half of the 3 wide stroke reaches
 * 6.5.
 */
const inset = 8

export function MeasureChart({ period }: { period: Period }) {
  const { theme } = useTheme()
  const colors = dsSemanticColors[theme]
  // Zero until the first layout. The points would run backwards at that width, so the Svg is not
  // rendered yet.
  const [width, setWidth] = useState(0)

  // Both series share one scale, so their heights can be compared.
  const highest = Math.max(...period.amounts, ...period.previous)
  const lowest = Math.min(...period.amounts, ...period.previous)
  // Needs at least two amounts and a highest above the lowest, or it divides by zero. At a width
  // of 316, x runs from 8 to 308. The highest amount lies at y = 8 and the lowest at 140, because
  // y grows downwards.
  const pointsOf = (amounts: readonly number[]) =>
    amounts.map((amount, index) => ({
      x: inset + (index / (amounts.length - 1)) * (width - 2 * inset),
      y: inset + (1 - (amount - lowest) / (highest - lowest)) * (plotHeight - 2 * inset),
    }))
  // Two amounts, lowest then highest, give 'M8 140L308 8' at that width.
  const pathOf = (amounts: readonly number[]) =>
    pointsOf(amounts)
      .map(({ x, y }, index) => `${index === 0 ? 'M' : 'L'}${x} ${y}`)
      .join('')
  const last = pointsOf(period.amounts).at(-1)

  return (
    <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      {width > 0 && (
        <Svg width={width} height={plotHeight} aria-hidden>
          {[0, 0.5, 1].map((share) => {
            // Uses the same inset as the points, so the lines at 8, 74 and 140 mark the highest,
            // middle and lowest values.
            const y = inset + share * (plotHeight - 2 * inset)
            return (
              <Line key={share} x1={0} x2={width} y1={y} y2={y} stroke={colors.stroke.default.secondary} />
            )
          })}
          <Path
            d={pathOf(period.previous)}
            fill="none"
            stroke={colors.chart[10]}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeDasharray="6 4"
          />
          <Path
            d={pathOf(period.amounts)}
            fill="none"
            stroke={colors.chart[1]}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          {last && (
            <Circle
              cx={last.x}
              cy={last.y}
              r={5}
              fill={colors.chart[1]}
              stroke={colors.background.surface}
              strokeWidth={3}
            />
          )}
        </Svg>
      )}
      <View style={styles.dates}>
        <Text style={[TYPOGRAPHY.bodySmall, { color: TEXT[theme].subdued }]}>{period.from}</Text>
        <Text style={[TYPOGRAPHY.bodySmall, { color: TEXT[theme].subdued }]}>{period.to}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  dates: { flexDirection: 'row', justifyContent: 'space-between', marginTop: dsSizes.padding.spacing3 },
})
