/*
 * Paints the grid, then the dashed comparison, then the primary line, so that the primary stays on
 * top. The paths arrive ready-made in the geometry, and an empty one is skipped.
 */
import Svg, { Line, Path } from 'react-native-svg'
import type { ChartColors } from './chartColors'
import type { PlotGeometry } from './plotGeometry'

type Props = { geometry: PlotGeometry; width: number; height: number; colors: ChartColors }

/** The parts of the chart that do not change during scrubbing. */
export function PlotLines({ geometry: { gridLines, comparison, primary }, width, height, colors }: Props) {
  // The vertical inset in `getPlotGeometry` is half this stroke width, so change them together.
  const line = { fill: 'none', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const
  return (
    <Svg width={width} height={height}>
      {gridLines.map(({ value, y }) => (
        <Line key={value} x1={0} x2={width} y1={y} y2={y} stroke={colors.grid} strokeWidth={1} />
      ))}
      {comparison !== '' && (
        <Path d={comparison} {...line} stroke={colors.comparison} strokeDasharray="6 4" />
      )}
      {primary !== '' && <Path d={primary} {...line} stroke={colors.primary} />}
    </Svg>
  )
}
