import { z } from 'zod'
import { isChartFilter } from '../time/chartFilters'
import {
  allUnits,
  type ChartComparison,
  chartComparisons,
  type ChartFilterId,
  chartFilterIds,
  type ChartUnit,
} from '../time/chartTime'
import { CHART_DATE_RANGE_PINNED_IDS_2026, DEFAULT_COMPARE } from './dateRangePills2026'

const RangeSchema = z.object({ from: z.number(), to: z.number() })

/** Epoch milliseconds, both ends included. */
export type StoredRange = z.infer<typeof RangeSchema>

export type UnitsByFilter = Partial<Record<ChartFilterId, ChartUnit>>

function keepKnownUnits(units: Record<string, unknown>): UnitsByFilter {
  const isKnown = (entry: [string, unknown]) =>
    isChartFilter(entry[0]) && allUnits.some((unit) => unit === entry[1])
  return Object.fromEntries(Object.entries(units).filter(isKnown))
}

/** Tolerates data from other app versions: an unknown filter becomes one week, and unknown units are dropped. */
export const ChartsFilterAndUnitsSchema = z.object({
  filter: z.string().transform((id): ChartFilterId => (isChartFilter(id) ? id : 'one_week')),
  units: z.record(z.string(), z.unknown()).transform(keepKnownUnits),
  compare: z.enum(chartComparisons).default(DEFAULT_COMPARE),
  customRange: RangeSchema.optional(),
  customCompareRange: RangeSchema.optional(),
  selectedPillId: z.enum([...CHART_DATE_RANGE_PINNED_IDS_2026, 'extended']).optional(),
  extendedPillConfig: z
    .object({
      filter: z.enum(chartFilterIds),
      unit: z.enum(allUnits),
      compare: z.enum(chartComparisons),
      customRange: RangeSchema.optional(),
    })
    .nullish(),
})

/** What an account's charts show: the period, its units and what it is compared with. */
export type ChartsFilterAndUnits = z.infer<typeof ChartsFilterAndUnitsSchema>

export const defaultChartsFilterAndUnits: ChartsFilterAndUnits & { compare: ChartComparison } = {
  filter: 'one_week',
  units: {},
  compare: DEFAULT_COMPARE,
  selectedPillId: 'one_week',
  extendedPillConfig: null,
}
