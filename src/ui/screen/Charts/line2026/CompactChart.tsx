/*
 * Draws two series as small lines in a fixed 56 by 46 box. Both series go through one pair of
 * scales, so their heights and lengths can be compared, and each becomes an SVG path. The box
 * keeps its size with no data, so the layout around it does not move.
 */
import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { buildLinePath, type PlotPoint } from '../plotPoints'
import { createScale, spanFrom } from '../scales'
import type { ChartColors } from './chartColors'

export const LINE_CHART_2026_COMPACT_SIZE = { width: 56, height: 46 }

const { width, height } = LINE_CHART_2026_COMPACT_SIZE
/** Keeps the line's ends from being clipped. */
const INSET = 4

type Props = {
  primaryPoints: readonly PlotPoint[]
  comparisonPoints: readonly PlotPoint[]
  colors: ChartColors
}

/** A sparkline shown beside a figure: no axes and no touch handling. */
export function CompactChart({ primaryPoints, comparisonPoints, colors }: Props) {
  // The scales must span both series, or the longer or higher one would run out of the box.
  const points = [...primaryPoints, ...comparisonPoints]
  const xs = points.map(({ x }) => x)
  const ys = points.map(({ y }) => y)
  // With the inset, x runs from 4 to 52.
  const xScale = createScale(spanFrom(Math.min(...xs), Math.max(...xs)), [INSET, width - INSET])
  // The range is reversed, from 42 down to 4, because SVG's y grows downwards and larger values
  // belong higher up.
  const yScale = createScale(spanFrom(Math.min(...ys), Math.max(...ys)), [height - INSET, INSET])
  // The primary line comes last so that it is painted over the comparison. A series with fewer
  // than two points has an empty path and is skipped below.
  const lines = [
    { path: buildLinePath(comparisonPoints, xScale, yScale), color: colors.comparison },
    { path: buildLinePath(primaryPoints, xScale, yScale), color: colors.primary },
  ]
  return (
    <View style={LINE_CHART_2026_COMPACT_SIZE} aria-hidden>
      {points.length > 0 && (
        <Svg width={width} height={height}>
          {lines.map(
            ({ path, color }) =>
              path !== '' && (
                <Path
                  key={color}
                  d={path}
                  fill="none"
                  stroke={color}
                  strokeWidth={1.75}
                  strokeLinecap="round"
                  strokeLinejoin="round"
                />
              ),
          )}
        </Svg>
      )}
    </View>
  )
}
