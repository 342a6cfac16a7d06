/** From `startTime` up to, not including, `endTime`, in Unix seconds. */
export type ChartDataPoint = { startTime: number; endTime: number; value: number }

/** What a chart draws, whichever way it was loaded. */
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
