/*
 * Lays out a line chart with y-axis labels, dates below it and a marker that follows the finger.
 * Layout events supply the row and label widths, and from these each render derives the geometry
 * that lines, labels and dots share. Touch positions go the other way: the gesture gives a canvas
 * position, which is turned into the x of a primary point, kept in state and reported through
 * `onScrub`. Nothing is drawn inside the row until it has been measured.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Svg, { Line } from 'react-native-svg'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { findNearestXValue, findPointAtX, type PlotPoint } from '../plotPoints'
import { clamp } from '../scales'
import { type PointReader, usePointSteps } from '../usePointSteps'
import type { ChartColors } from './chartColors'
import { getPlotGeometry, type PlotGeometry } from './plotGeometry'
import { PlotDot } from './PlotDot'
import { PlotLines } from './PlotLines'
import { useScrubGesture } from './useScrubGesture'
import { LARGEST_LABEL, YAxisLabels } from './YAxisLabels'

/** Used until the labels are measured. */
const FIRST_LABEL_WIDTH = 48

export type FullChartOptions = {
  /** Values are those of the chart's data, so amounts come in minor units. Exact, if two short labels read the same. */
  formatYLabel: (value: number, isExact: boolean) => string
  startDateLabel?: string | undefined
  endDateLabel?: string | undefined
  /** The x of the point under the finger, in seconds from the start of the period; null when the finger lifts. */
  onScrub?: ((x: number | null) => void) | undefined
  plotHeight: number
  /** Without it, screen readers skip the chart. */
  reader?: PointReader | undefined
}

type Props = FullChartOptions & {
  primaryPoints: readonly PlotPoint[]
  comparisonPoints: readonly PlotPoint[]
  colors: ChartColors
  textPalette: { subdued: string }
  /**
   * Undefined lets the axis end at the last point of the longer series.
   */
  xAxisDuration: number | undefined
}

export function FullChart({
  primaryPoints,
  comparisonPoints,
  colors,
  textPalette,
  xAxisDuration,
  formatYLabel,
  startDateLabel,
  endDateLabel,
  onScrub,
  plotHeight,
  reader,
}: Props) {
  const [rowWidth, setRowWidth] = useState(0)
  const [labelWidth, setLabelWidth] = useState(FIRST_LABEL_WIDTH)
  // Holds an x, not a point, so each render looks the point up in the current data. If new data
  // has no point there, the dot at the end of the line returns.
  const [scrubbedX, setScrubbedX] = useState<number | null>(null)
  // The labels take their room from the plot: a row of 248 with labels of 48 leaves 200. Before
  // the first layout the difference is negative, and the 0 used instead makes `getPlotGeometry`
  // return null.
  const width = Math.max(0, rowWidth - labelWidth)
  const geometry = getPlotGeometry({
    primaryPoints,
    comparisonPoints,
    width,
    height: plotHeight,
    duration: xAxisDuration,
  })

  // Only primary points are searched, so without any of them a touch changes nothing.
  const inspectAtCanvasX = (position: number) => {
    // The row also covers the labels, and a drag can leave it. Clamping makes such positions count
    // as the nearest edge of the plot. The result is null without geometry or without primary
    // points.
    const x = geometry && findNearestXValue(primaryPoints, clamp(position, 0, width), geometry.xScale)
    if (x === null) return
    setScrubbedX(x)
    onScrub?.(x)
  }
  // The gesture calls this for every touch, so `onScrub` can receive null with no x before it.
  const clearScrub = () => {
    setScrubbedX(null)
    onScrub?.(null)
  }
  const gesture = useScrubGesture({ onMove: inspectAtCanvasX, onEnd: clearScrub })

  const scrubbed = scrubbedX === null ? null : findPointAtX(primaryPoints, scrubbedX)
  // Marks the end of the primary line while nothing is scrubbed. It is undefined for an empty
  // series, and then no dot is drawn.
  const last = primaryPoints.at(-1)
  const steps = usePointSteps(primaryPoints, reader)
  // The labels and dots come after the lines so that they lie on top of them. The dates are padded
  // by the label width, which makes the end date stop at the plot's right edge. Both date texts
  // are rendered even if one label is missing, so the other keeps its side.
  return (
    <View {...steps}>
      <GestureDetector gesture={gesture} touchAction="pan-y" userSelect="none">
        <View
          testID="line-chart-2026"
          collapsable={false}
          style={{ height: plotHeight }}
          onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
        >
          {geometry && (
            <>
              <PlotLines geometry={geometry} width={width} height={plotHeight} colors={colors} />
              <YAxisLabels
                values={geometry.gridLines.map(({ value }) => value)}
                formatLabel={formatYLabel}
                plotHeight={plotHeight}
                color={textPalette.subdued}
                onLayout={({ nativeEvent }) => setLabelWidth(Math.ceil(nativeEvent.layout.width))}
              />
              {scrubbed ? (
                <ScrubMarks
                  point={scrubbed}
                  comparisonPoint={findPointAtX(comparisonPoints, scrubbed.x)}
                  geometry={geometry}
                  height={plotHeight}
                  colors={colors}
                />
              ) : (
                last && (
                  <PlotDot
                    x={geometry.xScale(last.x)}
                    y={geometry.yScale(last.y)}
                    color={colors.primary}
                    surface={colors.surface}
                    size="end"
                  />
                )
              )}
            </>
          )}
        </View>
      </GestureDetector>
      {(startDateLabel || endDateLabel) && (
        <View style={[styles.dates, { paddingRight: labelWidth }]}>
          {[startDateLabel, endDateLabel].map((label, place) => (
            <Text
              key={place}
              maxFontSizeMultiplier={LARGEST_LABEL}
              style={[TYPOGRAPHY.labelSmall, { color: textPalette.subdued }]}
            >
              {label}
            </Text>
          ))}
        </View>
      )}
    </View>
  )
}

type MarksProps = {
  point: PlotPoint
  /**
   * Null when the comparison has no point at exactly the same x. Its dot is then left out, not
   * placed between two neighbours.
   */
  comparisonPoint: PlotPoint | null
  geometry: PlotGeometry
  height: number
  colors: ChartColors
}

/**
 * Marks the scrubbed point with a dashed vertical line and a dot on each series. The primary dot
 * comes last, so it stays visible where the two overlap.
 */
function ScrubMarks({ point, comparisonPoint, geometry: { xScale, yScale }, height, colors }: MarksProps) {
  // Both dots share this x. The line's canvas is 1 wide, so it is shifted left by 0.5 to be
  // centred here.
  const x = xScale(point.x)
  return (
    <>
      <View style={[styles.scrubLine, { transform: [{ translateX: x - 0.5 }] }]}>
        <Svg width={1} height={height}>
          <Line x1={0.5} x2={0.5} y1={0} y2={height} stroke={colors.grid} strokeDasharray="4 4" />
        </Svg>
      </View>
      {comparisonPoint && (
        <PlotDot x={x} y={yScale(comparisonPoint.y)} color={colors.comparison} surface={colors.surface} />
      )}
      <PlotDot x={x} y={yScale(point.y)} color={colors.primary} surface={colors.surface} />
    </>
  )
}

const styles = StyleSheet.create({
  dates: { flexDirection: 'row', justifyContent: 'space-between', marginTop: dsSizes.padding.spacing3 },
  scrubLine: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
})
