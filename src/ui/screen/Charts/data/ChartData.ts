/** From `startTime` up to, not including, `endTime`, in Unix seconds. */
export type ChartDataPoint = {
  startTime: number
  endTime: number
  /** NaN when it is not known. */
  value: number
  /** The server sent no value, as opposed to a non-numeric one. */
  isMissing?: boolean
}

/** For the figures that count a missing point or value as 0. */
export const valueOrZero = (point: ChartDataPoint | undefined): number =>
  !point || point.isMissing ? 0 : point.value

/** A chart's data, regardless of its source. */
export type ChartData = {
  data: ChartDataPoint[]
  total?: number | null | undefined
  average?: number | null | undefined
  /** Lower case; amounts are in its minor units. */
  currency?: string | null | undefined
  /** Values are hundredths of a percent. */
  isPercentage?: boolean | undefined
  /** Unix seconds up to which the figures are complete. */
  lastJobDate?: number | null | undefined
  percentChange?: number | null | undefined
  estimated?: boolean | null | undefined
  showDelayedDataWarning?: boolean | null | undefined
  unit?: string | null | undefined
}

/** A range may begin within a month. The month's point then stands for the rest of it. */
export function startAt(chart: ChartData, startTime: number): ChartData {
  const isCut = (point: ChartDataPoint) => point.startTime < startTime && startTime < point.endTime
  if (!chart.data.some(isCut)) return chart
  return { ...chart, data: chart.data.map((point) => (isCut(point) ? { ...point, startTime } : point)) }
}
