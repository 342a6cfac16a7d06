import { chartFilters2026 } from '../time/chartFilters'
import type { ChartComparison, ChartFilterId, ChartUnit } from '../time/chartTime'
import { defaultUnitForFilter } from '../time/chartUnits'

export const DEFAULT_COMPARE = 'previous_period' satisfies ChartComparison

/** Each of these has its own pill; all other choices share one "extended" pill. */
export const CHART_DATE_RANGE_PINNED_IDS_2026 = [
  'today',
  'one_week',
  'four_weeks',
  'month_to_date',
  'quarter_to_date',
  'year_to_date',
] as const satisfies readonly ChartFilterId[]

type PinnedId = (typeof CHART_DATE_RANGE_PINNED_IDS_2026)[number]
export type DateRangePillId = PinnedId | 'extended'

const isPinned = (filter: ChartFilterId): filter is PinnedId =>
  CHART_DATE_RANGE_PINNED_IDS_2026.some((id) => id === filter)

export const isOverflowChartDateFilter2026 = (filter: ChartFilterId): boolean => !isPinned(filter)

export const CHART_DATE_RANGE_OVERFLOW_OPTIONS_2026 = chartFilters2026.filter(({ id }) => !isPinned(id))

export const isDefaultPinnedConfig = (filter: ChartFilterId, unit: ChartUnit, compare: ChartComparison) =>
  isPinned(filter) && unit === defaultUnitForFilter(filter) && compare === DEFAULT_COMPARE

/** A missing unit means 'day', not the filter's default unit: earlier versions stored it that way. */
export function derivePillId(
  filter: ChartFilterId,
  unit: ChartUnit | undefined,
  compare: ChartComparison,
): DateRangePillId {
  return isPinned(filter) && isDefaultPinnedConfig(filter, unit ?? 'day', compare) ? filter : 'extended'
}
