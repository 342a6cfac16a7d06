/*
 * Turns a derived `ReportPeriod` into the labels and menu items of the filter pills, and sends
 * each choice to `useTimeControlChanges`. Preset items apply their change at once, while the two
 * custom items open one shared `CustomRangeSheet`. The only state kept here is which of the two
 * the sheet is editing; the selection itself is read from `period`, so labels and check marks
 * change when the parent passes a new one.
 */
import { useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { toDateRangeSeconds } from '@/charts/time/chartDateMath'
import { chartFilters2026 } from '@/charts/time/chartFilters'
import { chartComparisons, type DateRange } from '@/charts/time/chartTime'
import { displayNameForUnit } from '@/charts/time/chartUnits'
import { correctCompare } from '@/charts/time/reportIntervals'
import { CheckIcon } from '@/design-system/icons/icons'
import type { MenuItem } from '@/design-system/menu/MenuItem'
import { AppLogger } from '@/observability/AppLogger'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { formatChartInterval } from '../header/formatChartInterval'
import { CustomRangeSheet } from './CustomRangeSheet'
import type { ReportPeriod } from './getReportPeriod'
import { PerformanceFilterPills2026 } from './PerformanceFilterPills2026'
import { trackReportSettingsViewed } from './reportSettingsEvents'
import { comparisonNames, periodNames, timeControlMessages } from './timeControlMessages'
import { useTimeControlChanges } from './useTimeControlChanges'

type Props = {
  period: ReportPeriod
  /** The screen's name in analytics events. */
  surface: string
  /** A report's own page also offers the interval. */
  variant?: 'home' | 'reportDetail'
}

type CustomMode = 'date' | 'comparison'

/**
 * Menu presses do not wait for the change, so a rejection has to be caught here or it would go
 * unhandled. The sheet's callbacks go without this wrapper because `CustomRangeSheet` awaits and
 * catches them itself.
 */
const settle = (change: Promise<unknown>) =>
  void change.catch((error: unknown) => AppLogger.error('[Charts] Failed to store the time controls', error))

/** The period, interval and comparison controls, which apply to all reports. */
export function HomePerformanceControls2026({ period, surface, variant = 'home' }: Props) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const changes = useTimeControlChanges(period, surface)
  // Null keeps the sheet closed. Otherwise the mode selects the sheet's title, its initial range
  // and the callback that receives the result.
  const [customMode, setCustomMode] = useState<CustomMode | null>(null)
  const { filter, compare, durationDays, customRange, customComparisonRange, config } = period
  const { unit, allowedUnits, customComparisonApplied, primaryDates, comparisonDates } = config
  // A stored custom comparison counts as selected only if the chart config applied it. If not, the
  // label and the check mark fall back to the preset in `compare`.
  const appliedComparison = customComparisonApplied ? customComparisonRange : undefined

  // The event reports the settings in force before the sheet opens, so `dateRange` is still the
  // current filter and not yet the custom one.
  const openCustom = (mode: CustomMode) => {
    trackReportSettingsViewed(analytics, {
      source: 'custom_range_menu_item',
      surface,
      control: mode === 'date' ? 'date_range' : 'comparison',
      presentation: 'custom_range_sheet',
      dateRange: filter,
      unit,
      compare,
      hasCustomComparison: customComparisonApplied,
    })
    setCustomMode(mode)
  }
  // Builds one menu item; the `icon` key is left out entirely when the item is not selected.
  // Comparison presets pass `disabled` when `correctCompare` would replace them for this period,
  // so a choice that would not hold cannot be pressed.
  const option = (
    id: string,
    name: MessageDescriptor,
    selected: boolean,
    onPress: () => void,
    disabled = false,
  ): MenuItem => ({
    id,
    title: intl.formatMessage(name),
    selected,
    ...(selected && { icon: CheckIcon }),
    disabled,
    onPress,
  })
  // Always formats by day, even if the chart is drawn in another unit, and in the time zone of the
  // range's own start.
  const nameRange = (range: DateRange) => {
    const { startTime, endTime } = toDateRangeSeconds(range)
    const { timeZone } = range.start
    return formatChartInterval({
      intl,
      intervalStart: startTime,
      intervalEnd: endTime,
      chartUnit: 'day',
      timeZone,
    })
  }
  // Starts the sheet from the closest match at hand. For a comparison that is the stored custom
  // range, even one not applied at the moment, then the comparison dates in use, then the period
  // itself. With no mode set this still yields a range, but the sheet receives null instead.
  const initialRange =
    customMode === 'comparison'
      ? (customComparisonRange ?? comparisonDates ?? primaryDates)
      : (customRange ?? primaryDates)

  return (
    <>
      <PerformanceFilterPills2026
        variant={variant}
        dateRangeLabel={customRange ? nameRange(customRange) : intl.formatMessage(periodNames[filter])}
        dateRangeItems={[
          ...chartFilters2026.map(({ id }) =>
            option(id, periodNames[id], id === filter, () => settle(changes.chooseFilter(id))),
          ),
          option('custom', periodNames.custom, filter === 'custom', () => openCustom('date')),
        ]}
        comparisonLabel={
          appliedComparison ? nameRange(appliedComparison) : intl.formatMessage(comparisonNames[compare])
        }
        comparisonItems={[
          ...chartComparisons.map((kind) =>
            option(
              kind,
              comparisonNames[kind],
              !appliedComparison && kind === compare,
              () => settle(changes.chooseComparison(kind)),
              correctCompare(filter, kind, durationDays) !== kind,
            ),
          ),
          option('custom', periodNames.custom, appliedComparison !== undefined, () =>
            openCustom('comparison'),
          ),
        ]}
        {...(variant === 'reportDetail' && {
          intervalLabel: intl.formatMessage(displayNameForUnit(unit)),
          intervalItems: allowedUnits.map((id) =>
            option(id, displayNameForUnit(id), id === unit, () => settle(changes.chooseInterval(id))),
          ),
        })}
      />
      <CustomRangeSheet
        title={intl.formatMessage(
          timeControlMessages[customMode === 'comparison' ? 'customComparison' : 'customRange'],
        )}
        initialRange={customMode && initialRange}
        earliestDate={period.earliestDate}
        latestDate={period.currentDate}
        onApply={customMode === 'comparison' ? changes.applyCustomComparison : changes.applyCustomRange}
        onDismiss={() => setCustomMode(null)}
      />
    </>
  )
}
