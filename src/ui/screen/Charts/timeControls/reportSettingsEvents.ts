/*
 * Builds the two analytics events for the report time controls, one for viewing the custom range
 * sheet and one for applying a change. Both pass their settings through settingsFields, which maps
 * the app's names to event fields and lets only known values through.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import {
  allUnits,
  type ChartComparison,
  chartComparisons,
  type ChartFilterId,
  chartFilterIds,
  type ChartUnit,
} from '@/charts/time/chartTime'

/** The values that analytics accepts; any other is left out of the event. */
const enumOf = <Value extends string>(values: readonly Value[]) =>
  Object.fromEntries(values.map((value) => [value, value])) as Partial<Record<string, Value>>

/**
 * Maps each known id to itself, so 'one_week' gives 'one_week' and an unknown id gives undefined.
 */
export const DATE_RANGE_ENUM = enumOf(chartFilterIds)
export const COMPARE_ENUM = enumOf(chartComparisons)
const UNIT_ENUM = enumOf(allUnits)

export type ReportControl = 'date_range' | 'comparison' | 'interval'

/**
 * The settings in effect after the change, with the control that the user touched.
 */
type Settings = {
  surface: string
  control: ReportControl
  dateRange: ChartFilterId
  unit: ChartUnit
  compare: ChartComparison | 'none'
  /** A custom range replaces the preset comparison. */
  hasCustomComparison?: boolean
}

/**
 * The order of the compare cases matters: a custom range wins over any preset, and 'none' passes
 * through as it is because it is not a ChartComparison.
 */
const settingsFields = ({ surface, control, dateRange, unit, compare, hasCustomComparison }: Settings) => ({
  surface,
  control,
  date_range: DATE_RANGE_ENUM[dateRange],
  unit: UNIT_ENUM[unit],
  compare: hasCustomComparison ? 'custom' : compare === 'none' ? compare : COMPARE_ENUM[compare],
})

export function trackReportSettingsViewed(
  analytics: Analytics,
  {
    source,
    presentation,
    ...settings
  }: Settings & { source: 'custom_range_menu_item'; presentation: 'custom_range_sheet' },
) {
  void analytics.track('report_settings.viewed', { source, presentation, ...settingsFields(settings) })
}

export type ReportSettingsSource = 'menu_item' | 'custom_range_sheet'

export function trackReportSettingsApplied(
  analytics: Analytics,
  {
    source,
    customRangeDays,
    ...settings
  }: Settings & { source: ReportSettingsSource; customRangeDays?: number | undefined },
) {
  // Only one_week by day against previous_period, without a custom range, counts as the default.
  // The day count is left out of the event entirely when it is undefined, while 0 would still be
  // sent.
  const { dateRange, unit, compare, hasCustomComparison = false } = settings
  void analytics.track('report_settings.applied', {
    ...settingsFields(settings),
    source,
    is_default:
      !hasCustomComparison && dateRange === 'one_week' && unit === 'day' && compare === 'previous_period',
    ...(customRangeDays !== undefined && { custom_range_days: customRangeDays }),
  })
}
