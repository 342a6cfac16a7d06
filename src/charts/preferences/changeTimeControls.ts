/*
 * Changes what an account's charts show: period, units, comparison and custom ranges. The exported
 * functions build a partial record and pass it to change, which merges it into the current one,
 * publishes it in the store and then writes the whole record to the account's storage.
 */
import type { ChartComparison, ChartFilterId, ChartUnit } from '../time/chartTime'
import { getAccountStorages } from './accountPreferencesStorage'
import { ensureAccount, store } from './accountPreferencesStore'
import type { ChartsFilterAndUnits, StoredRange } from './ChartsFilterAndUnits'

// Each setter updates the store at once, and resolves when the change has been persisted.

async function change(changes: Partial<ChartsFilterAndUnits>): Promise<void> {
  const state = store.getState()
  // A key present with the value undefined overwrites the old value, while an omitted key keeps
  // it. The setters use this to clear customCompareRange.
  const chartsFilterAndUnits = { ...state.chartsFilterAndUnits, ...changes }
  store.set({ ...state, chartsFilterAndUnits })
  if (!ensureAccount(state.account)) return
  await getAccountStorages(state.account.token).chartsFilterAndUnits.update(chartsFilterAndUnits)
}

/**
 * Units are remembered per filter, so the others are copied along.
 */
const unitsWith = (filter: ChartFilterId, unit: ChartUnit) => ({
  ...store.getState().chartsFilterAndUnits.units,
  [filter]: unit,
})

export const setChartsFilter = (filter: ChartFilterId) => change({ filter, customCompareRange: undefined })

export const setChartsUnitForFilter = (unit: ChartUnit, filter: ChartFilterId) =>
  change({ units: unitsWith(filter, unit) })

export const setChartsCompare = (compare: ChartComparison) =>
  change({ compare, customCompareRange: undefined })

export const applyChartsComparison = (comparison: {
  compare: ChartComparison
  /**
   * Saved as customCompareRange, not as the charts' own range; leaving it out clears the previous
   * one.
   */
  customRange?: StoredRange | undefined
}) => change({ compare: comparison.compare, customCompareRange: comparison.customRange })

type OverviewTimeControls = {
  filter: ChartFilterId
  unit: ChartUnit
  compare: ChartComparison
  /** Used only with the filter "custom". */
  customRange?: StoredRange | undefined
  preserveCustomCompareRange?: boolean | undefined
}

export function applyOverviewTimeControls({
  filter,
  unit,
  compare,
  customRange,
  preserveCustomCompareRange = false,
}: OverviewTimeControls) {
  // Spreading false or undefined adds nothing, so a range given with another filter is ignored and
  // the stored one stays.
  return change({
    filter,
    units: unitsWith(filter, unit),
    compare,
    ...(filter === 'custom' && customRange && { customRange }),
    ...(!preserveCustomCompareRange && { customCompareRange: undefined }),
  })
}
