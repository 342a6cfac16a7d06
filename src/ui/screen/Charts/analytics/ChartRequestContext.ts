import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartFilterId, ChartUnit } from '@/charts/time/chartTime'

export type ChartRequestReason =
  'initial' | 'pull_to_refresh' | 'date_range_change' | 'unit_change' | 'foreground'

export type ChartDataSource = 'data_stories' | 'legacy'

/** Why and for which screen a chart was loaded. */
export type ChartRequestContext = {
  chartType: ChartTypeId
  dateRange: ChartFilterId
  unit: ChartUnit
  /** Index among the charts of its screen. */
  position: number
  charts: readonly ChartTypeId[]
  surface: string
  dataSource: ChartDataSource
  requestReason: ChartRequestReason
}
