/*
 * Draws the SVG layers of the line chart: grid, lines with end dots, and labelled markers. Each
 * layer gets the same plot scales and size and works in plot coordinates, so the caller must place
 * them inside the padded group.
 */
import { Circle, G, Line, Path, Rect, Text } from 'react-native-svg'
import { buildLinePath } from '../plotPoints'
import type { Scale } from '../scales'
import { getGridXs } from './axisGrid'
import type { LineChartColors } from './lineChartColors'
import type { LineChartData, LineChartPoint } from './LineChartData'
import { CIRCLE_CAP_RADIUS } from './lineChartScales'
import { MARKER_HEIGHT, placeMarkers } from './placeMarkers'

type Plot = { xScale: Scale; yScale: Scale; chartWidth: number; chartHeight: number }

/** The distance from the label's top to its text baseline. */
const TEXT_BASELINE = 11

/**
 * Lines stop one dot radius short of the edges. With a radius of 3 and a height of 100, verticals
 * run from 3 to 97, and the baseline lies at 97.
 */
export function DrawGrid({ data, plot, color }: { data: LineChartData; plot: Plot; color: string }) {
  const bottom = plot.chartHeight - CIRCLE_CAP_RADIUS
  return (
    <G stroke={color} strokeWidth={1}>
      {getGridXs(data, plot.xScale).map((x) => (
        <Line key={x} x1={x} x2={x} y1={CIRCLE_CAP_RADIUS} y2={bottom} />
      ))}
      <Line x1={CIRCLE_CAP_RADIUS} x2={plot.chartWidth - CIRCLE_CAP_RADIUS} y1={bottom} y2={bottom} />
    </G>
  )
}

type LineProps = { points: readonly LineChartPoint[]; plot: Plot; color: string }

/** A line and the dot at its end. */
export function DrawLine({ points, plot: { xScale, yScale }, color }: LineProps) {
  const path = buildLinePath(points, xScale, yScale)
  // Undefined for an empty line, which then draws no dot; a single point still gets one.
  const last = points.at(-1)
  return (
    <>
      {path !== '' && <Path d={path} fill="none" stroke={color} strokeWidth={2} strokeLinecap="round" />}
      {last && <Circle cx={xScale(last.x)} cy={yScale(last.y)} r={CIRCLE_CAP_RADIUS} fill={color} />}
    </>
  )
}

type MarkersProps = { data: LineChartData; plot: Plot; colors: LineChartColors }

export function DrawMarkers({ data, plot, colors }: MarkersProps) {
  // The key joins series and x because both lines can have a marker at the same x. Text is
  // anchored in the middle, so it is placed at half the label's width.
  return placeMarkers(data, plot).map(({ x, left, top, width, text, series }) => (
    <G key={`${series}${x}`}>
      <Rect
        x={left}
        y={top}
        width={width}
        height={MARKER_HEIGHT}
        rx={4}
        fill={colors[series].label}
        stroke={colors.labelBorder}
      />
      <Text
        x={left + width / 2}
        y={top + TEXT_BASELINE}
        textAnchor="middle"
        fontFamily="sans-serif"
        fontSize={10}
        fill={colors[series].labelText}
      >
        {text}
      </Text>
    </G>
  ))
}
