/** `x` in seconds since the first point of its own line. */
export type LineChartPoint = {
  x: number
  y: number
  /** A label that stands at the point. */
  marker?: string
}

/** The line of the period and the one that it is compared with; either may have no points. */
export type LineChartData = {
  primary: readonly LineChartPoint[]
  secondary: readonly LineChartPoint[]
  yAxisMinimum: number
  yAxisMaximum: number
  /** A vertical line stands at every so many points; 0 draws none. */
  entriesPerAxisLine: number
}
