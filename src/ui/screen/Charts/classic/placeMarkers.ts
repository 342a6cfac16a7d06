import { clamp, type Scale } from '../scales'
import type { LineChartData, LineChartPoint } from './LineChartData'

export type Marker = {
  /** Of the marked point. */
  x: number
  left: number
  top: number
  width: number
  text: string
  series: 'primary' | 'secondary'
}

export const MARKER_HEIGHT = 16
const SIDE_PADDING = 6
/** The approximate width of a digit, since SVG text cannot be measured before it renders. */
const CHARACTER_WIDTH = 6
const GAP = 2
/** Labels may reach this far above the plot, and not below the baseline. */
const HIGHEST_CENTRE = -22

type Plot = { xScale: Scale; yScale: Scale; chartWidth: number; chartHeight: number }
type Position = { x: number; y: number }

/** Labels of the lowest and highest points, without those that would cover another label or the main line. */
export function placeMarkers({ primary, secondary }: LineChartData, plot: Plot): Marker[] {
  const { xScale, yScale } = plot
  const line = primary.map(({ x, y }) => ({ x: xScale(x), y: yScale(y) }))
  const own = primary.flatMap((point) => place(point, 'primary', plot))
  // Sorted lowest on screen first, because the lower label wins a collision.
  const fromBelow = [...own].sort((one, other) => other.pointY - one.pointY)
  const placed: Marker[] = []
  for (const { marker } of fromBelow) {
    if (!placed.some((other) => overlaps(marker, other))) placed.push(marker)
  }
  for (const { marker } of secondary.flatMap((point) => place(point, 'secondary', plot))) {
    if (!placed.some((other) => overlaps(marker, other)) && !isCrossed(marker, line)) placed.push(marker)
  }
  return placed
}

function place(point: LineChartPoint, series: Marker['series'], plot: Plot) {
  const text = point.marker
  if (!text) return []
  const width = text.length * CHARACTER_WIDTH + 2 * SIDE_PADDING
  const pointY = plot.yScale(point.y)
  const distance = MARKER_HEIGHT / 2 + GAP
  const centreY = clamp(
    pointY + (point.y < 0 ? distance : -distance),
    HIGHEST_CENTRE,
    plot.chartHeight - MARKER_HEIGHT / 2,
  )
  const left = Math.max(0, Math.min(plot.xScale(point.x) - width / 2, plot.chartWidth - width))
  return [{ pointY, marker: { x: point.x, left, top: centreY - MARKER_HEIGHT / 2, width, text, series } }]
}

const overlaps = (one: Marker, other: Marker) =>
  one.left < other.left + other.width &&
  other.left < one.left + one.width &&
  one.top < other.top + MARKER_HEIGHT &&
  other.top < one.top + MARKER_HEIGHT

function isCrossed({ left, top, width }: Marker, line: readonly Position[]): boolean {
  const xs = [left - GAP, left + width + GAP] as const
  const ys = [top - GAP, top + MARKER_HEIGHT + GAP] as const
  return line.some((to, index) => {
    const from = line[index - 1]
    return from !== undefined && touchesBox(from, to, xs, ys)
  })
}

type Span = readonly [number, number]

/** Clips the segment to the box; they intersect if any of it remains. */
function touchesBox(from: Position, to: Position, xs: Span, ys: Span): boolean {
  let [enters, leaves] = [0, 1]
  for (const [start, end, [min, max]] of [
    [from.x, to.x, xs],
    [from.y, to.y, ys],
  ] as const) {
    const span = end - start
    if (span === 0) {
      if (start < min || start > max) return false
      continue
    }
    const cuts = [(min - start) / span, (max - start) / span]
    enters = Math.max(enters, Math.min(...cuts))
    leaves = Math.min(leaves, Math.max(...cuts))
  }
  return enters <= leaves
}
