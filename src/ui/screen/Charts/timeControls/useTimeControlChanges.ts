/*
 * Turns each choice in the time controls into a stored preference followed by an analytics event.
 * Choosing a preset period and applying a custom one share applyPeriod, which also corrects the
 * interval and the comparison to suit the new length. The other changes store one setting and
 * report the rest from the period passed to the hook. Each store call is awaited first, so a
 * change that fails to store is not reported.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import { store } from '@/charts/preferences/accountPreferencesStore'
import {
  applyChartsComparison,
  applyOverviewTimeControls,
  setChartsUnitForFilter,
} from '@/charts/preferences/changeTimeControls'
import type { StoredRange } from '@/charts/preferences/ChartsFilterAndUnits'
import type { ChartComparison, ChartFilterId, ChartUnit } from '@/charts/time/chartTime'
import { getChartConfig } from '@/charts/time/getChartConfig'
import {
  correctCompare,
  correctInterval,
  customRangeDurationDays,
  durationDaysForFilter,
  getOfferedUnits,
} from '@/charts/time/reportIntervals'
import showToast from '@/design-system/toast/showToast'
import { useIntl } from '@wisp/intl'
import type { ReportPeriod } from './getReportPeriod'
import { comparisonFitsRange, readStoredRange } from './rangeRules'
import { trackReportSettingsApplied } from './reportSettingsEvents'
import { timeControlMessages } from './timeControlMessages'

/** Each change shows immediately, and is tracked once it has been stored. */
export function useTimeControlChanges(period: ReportPeriod, surface: string) {
  const intl = useIntl()
  const analytics = useAnalytics()
  // These values describe the period before a change, so each handler must report its own new
  // value in place of the old one.
  const { currentDate, earliestDate, filter, durationDays, compare, config } = period
  const { timeZone } = currentDate
  const { unit, customComparisonApplied } = config

  const applyPeriod = async (next: ChartFilterId, days: number, range?: StoredRange) => {
    // Read at the time of the call, so the stored choice is current even if this hook has not
    // rendered since.
    const { compare: storedCompare, customCompareRange } = store.getState().chartsFilterAndUnits
    const wanted = {
      selectedFilter: next,
      endDate: currentDate,
      earliestDate,
      requestedUnit: correctInterval(unit, days),
      customRange: range && readStoredRange(range, timeZone),
    }
    // The corrected interval is only a request. getChartConfig settles the unit, and that result
    // is both stored and reported.
    const { unit: nextUnit } = getChartConfig({ ...wanted, supportedUnits: getOfferedUnits(wanted, days) })
    const nextPeriod = { ...wanted, requestedUnit: nextUnit, durationDays: days }
    // True also when no comparison range is stored, as there is then nothing to clear. December
    // against four_weeks is kept, while against today it is cleared.
    const keepsRange = !customCompareRange || comparisonFitsRange(nextPeriod, customCompareRange, timeZone)
    const hasCustomComparison = customCompareRange !== undefined && keepsRange
    // A comparison range that stays makes the preset irrelevant for now, so the preset is left
    // uncorrected.
    const nextCompare = hasCustomComparison ? storedCompare : correctCompare(next, storedCompare, days)
    await applyOverviewTimeControls({
      filter: next,
      unit: nextUnit,
      // A period with no comparison keeps the stored choice for the next period that has one.
      compare: nextCompare === 'none' ? storedCompare : nextCompare,
      customRange: range,
      preserveCustomCompareRange: keepsRange,
    })
    // Reports nextCompare, which may be 'none', although the stored choice was kept. The day count
    // is sent for custom ranges only.
    trackReportSettingsApplied(analytics, {
      surface,
      control: 'date_range',
      dateRange: next,
      unit: nextUnit,
      compare: nextCompare,
      source: range ? 'custom_range_sheet' : 'menu_item',
      customRangeDays: range && days,
      hasCustomComparison,
    })
  }

  return {
    chooseFilter: (next: ChartFilterId) =>
      applyPeriod(next, durationDaysForFilter(next, { now: currentDate, earliestDate })),

    // No custom range is passed, so the preset takes the place of a stored one. The 'all' period
    // has nothing earlier to compare with and is reported as 'none'.
    chooseComparison: async (kind: ChartComparison) => {
      await applyChartsComparison({ compare: kind })
      trackReportSettingsApplied(analytics, {
        surface,
        control: 'comparison',
        dateRange: filter,
        unit,
        compare: filter === 'all' ? 'none' : kind,
        source: 'menu_item',
      })
    },

    // The unit is stored under the current filter, so choosing 'week' for four_weeks leaves the
    // unit of one_year alone. The event uses next because unit still holds the old value.
    chooseInterval: async (next: ChartUnit) => {
      await setChartsUnitForFilter(next, filter)
      trackReportSettingsApplied(analytics, {
        surface,
        control: 'interval',
        dateRange: filter,
        unit: next,
        compare,
        source: 'menu_item',
        hasCustomComparison: customComparisonApplied,
      })
    },

    // Resolves to true, in the same form as applyCustomComparison, so that a caller can treat both
    // alike.
    applyCustomRange: async (range: StoredRange) => {
      const { start, end } = readStoredRange(range, timeZone)
      await applyPeriod('custom', customRangeDurationDays(start, end, timeZone), range)
      return true
    },

    /** Resolves to false, changing nothing, if the range and the period have no unit in common. */
    applyCustomComparison: async (range: StoredRange) => {
      // The period as it is shown now, including its own custom range if it has one.
      const shown = {
        selectedFilter: filter,
        endDate: currentDate,
        earliestDate,
        requestedUnit: unit,
        customRange: period.customRange,
        durationDays,
      }
      if (!comparisonFitsRange(shown, range, timeZone)) {
        showToast('error', intl.formatMessage(timeControlMessages.customComparisonIncompatible))
        return false
      }
      // The preset is stored again next to the range, so it is still there once the range is
      // cleared.
      const storedCompare = store.getState().chartsFilterAndUnits.compare
      await applyChartsComparison({ compare: storedCompare, customRange: range })
      trackReportSettingsApplied(analytics, {
        surface,
        control: 'comparison',
        dateRange: filter,
        unit,
        compare,
        source: 'custom_range_sheet',
        hasCustomComparison: true,
      })
      return true
    },
  }
}

export type TimeControlChanges = ReturnType<typeof useTimeControlChanges>
