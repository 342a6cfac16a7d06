import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import type { ChartColors } from './chartColors'
import { buildLinePath, type PlotPoint } from './plotPoints'

export const LINE_CHART_2026_COMPACT_SIZE = { width: 56, height: 46 }

const { width, height } = LINE_CHART_2026_COMPACT_SIZE
const INSET = 4

type Props = {
  primaryPoints: readonly PlotPoint[]
  comparisonPoints: readonly PlotPoint[]
  colors: ChartColors
}

/** A sparkline shown beside a figure: no axes and no touch handling. */
export function CompactChart({ primaryPoints, comparisonPoints, colors }: Props) {
  const points = [...primaryPoints, ...comparisonPoints]
  const xScale = scaleOver(
    points.map(({ x }) => x),
    width,
  )
  const fromBottom = scaleOver(
    points.map(({ y }) => y),
    height,
  )
  const yScale = (y: number) => height - fromBottom(y)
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

/** Scales the values to `length`, inset so that the line's ends are not clipped. */
function scaleOver(values: readonly number[], length: number) {
  const minimum = Math.min(...values)
  const span = Math.max(...values) - minimum || 1
  return (value: number) => INSET + ((value - minimum) / span) * (length - 2 * INSET)
}
