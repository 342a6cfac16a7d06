/*
 * Measures its own size, derives the scales from it, and draws the grid, both lines and the
 * markers in SVG. The outer view receives touches and accessibility actions. The gesture hook
 * turns a touch into an inspected x, which is reported to the parent and marked here by a vertical
 * bar. The comparison is drawn before the period's line, so the latter stays on top where they
 * cross.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { G } from 'react-native-svg'
import { useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { type PointReader, usePointSteps } from '../usePointSteps'
import { lineChartColors } from './lineChartColors'
import type { LineChartData } from './LineChartData'
import { DrawGrid, DrawLine, DrawMarkers } from './LineChartLayers'
import { CIRCLE_CAP_RADIUS, getChartDimensions, getChartScales, padding } from './lineChartScales'
import { useChartGestures } from './useChartGestures'

const HIGHLIGHT_WIDTH = 2

type Props = { data: LineChartData; onInspect: (x: number | null) => void; reader: PointReader }

export function LineChartCanvas({ data, onInspect, reader }: Props) {
  // Zero until the first layout event, and nothing is drawn while the plot has no area.
  const [size, setSize] = useState({ width: 0, height: 0 })
  const colors = useThemeStyles(lineChartColors)
  const { chartWidth, chartHeight } = getChartDimensions(size.width, size.height)
  // The layers and gestures share these scales, so a touch maps to the same position at which its
  // point is drawn.
  const plot = { ...getChartScales(data, chartWidth, chartHeight), chartWidth, chartHeight }
  const { handlers, inspectedX } = useChartGestures({
    points: data.primary,
    xScale: plot.xScale,
    chartWidth,
    onInspect,
  })
  // Only the period's points can be stepped through; the comparison line adds no steps of its own.
  const steps = usePointSteps(data.primary, reader)
  return (
    <View
      {...handlers}
      {...steps}
      testID="line-chart"
      style={styles.fill}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {chartWidth > 0 && chartHeight > 0 && (
        // Touches must go to the parent view: positions are measured relative to it.
        <View style={styles.untouched}>
          <Svg width={size.width} height={size.height}>
            <G x={padding.left} y={padding.top}>
              <DrawGrid data={data} plot={plot} color={colors.grid} />
              <DrawLine points={data.secondary} plot={plot} color={colors.secondary.line} />
              <DrawLine points={data.primary} plot={plot} color={colors.primary.line} />
              <DrawMarkers data={data} plot={plot} colors={colors} />
            </G>
          </Svg>
          {inspectedX !== null && (
            <View
              style={[
                styles.highlight,
                {
                  backgroundColor: colors.highlight,
                  transform: [{ translateX: plot.xScale(inspectedX) - HIGHLIGHT_WIDTH / 2 }],
                },
              ]}
            />
          )}
        </View>
      )}
    </View>
  )
}

/**
 * The bar starts at left 0 and is moved by a transform, less half its width: a point at 150 gets a
 * bar from 149 to 151. Its top inset matches the start of the vertical grid lines.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, userSelect: 'none' },
  untouched: { pointerEvents: 'none' },
  highlight: {
    position: 'absolute',
    left: 0,
    top: padding.top + CIRCLE_CAP_RADIUS,
    bottom: padding.bottom + CIRCLE_CAP_RADIUS,
    width: HIGHLIGHT_WIDTH,
  },
})
