import type { PlotPoint } from '../plotPoints'

/** `x` counts from the first point of its own line. */
export type LineChartPoint = PlotPoint & {
  /** A label shown at the point. */
  marker?: string
}

/** The period's line and its comparison line; either may be empty. */
export type LineChartData = {
  primary: readonly LineChartPoint[]
  secondary: readonly LineChartPoint[]
  yAxisMinimum: number
  yAxisMaximum: number
  /** The number of points between vertical grid lines; 0 draws none. */
  entriesPerAxisLine: number
}
