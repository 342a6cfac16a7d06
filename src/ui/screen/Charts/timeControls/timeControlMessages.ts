/*
 * Holds the texts of the report time controls as message descriptors: the names of periods and
 * comparisons, and the wording around custom ranges. A descriptor is not yet text, so callers pass
 * it to intl.formatMessage, as useTimeControlChanges does for its error toast. The two name tables
 * are typed as full records, so a new period or comparison id does not compile until it has a name
 * here.
 */
import type { ChartComparison, ChartFilterId } from '@/charts/time/chartTime'
import { message, type MessageDescriptor } from '@wisp/intl'

/** Full names for the menu, where the classic chips' abbreviations would be unclear. */
export const periodNames: Record<ChartFilterId, MessageDescriptor> = {
  today: message({ id: 'tillbook_app.reports.period.today', defaultMessage: 'Today' }),
  one_week: message({ id: 'tillbook_app.reports.period.oneWeek', defaultMessage: 'Last 7 days' }),
  four_weeks: message({ id: 'tillbook_app.reports.period.fourWeeks', defaultMessage: 'Last 4 weeks' }),
  six_months: message({ id: 'tillbook_app.reports.period.sixMonths', defaultMessage: 'Last 6 months' }),
  one_year: message({ id: 'tillbook_app.reports.period.oneYear', defaultMessage: 'Last 12 months' }),
  month_to_date: message({ id: 'tillbook_app.reports.period.monthToDate', defaultMessage: 'Month to date' }),
  quarter_to_date: message({
    id: 'tillbook_app.reports.period.quarterToDate',
    defaultMessage: 'Quarter to date',
  }),
  year_to_date: message({ id: 'tillbook_app.reports.period.yearToDate', defaultMessage: 'Year to date' }),
  all: message({ id: 'tillbook_app.reports.period.all', defaultMessage: 'All time' }),
  custom: message({ id: 'tillbook_app.reports.period.custom', defaultMessage: 'Custom...' }),
}

/**
 * The key 'none' is added to the union because ChartComparison does not contain it. It stands for
 * a report shown without any comparison, which is also how the change events report the 'all'
 * period.
 */
export const comparisonNames: Record<ChartComparison | 'none', MessageDescriptor> = {
  previous_period: message({
    id: 'tillbook_app.reports.comparison.previousPeriod',
    defaultMessage: 'Previous period',
  }),
  previous_week: message({
    id: 'tillbook_app.reports.comparison.previousWeek',
    defaultMessage: 'Previous week',
  }),
  previous_month: message({
    id: 'tillbook_app.reports.comparison.previousMonth',
    defaultMessage: 'Previous month',
  }),
  previous_year: message({
    id: 'tillbook_app.reports.comparison.previousYear',
    defaultMessage: 'Previous year',
  }),
  none: message({ id: 'tillbook_app.reports.comparison.none', defaultMessage: 'No comparison' }),
}

/**
 * customComparisonIncompatible is the toast text when applyCustomComparison refuses a range, for
 * example the whole of December against a single day shown by the hour.
 */
export const timeControlMessages = {
  customRange: message({ id: 'tillbook_app.reports.customRange.title', defaultMessage: 'Custom period' }),
  customComparison: message({
    id: 'tillbook_app.reports.customComparison.title',
    defaultMessage: 'Compare with',
  }),
  cancel: message({ id: 'tillbook_app.reports.customRange.cancel', defaultMessage: 'Cancel' }),
  customComparisonIncompatible: message({
    id: 'tillbook_app.reports.customComparison.incompatible',
    defaultMessage: 'This period is too long or too short to compare with. Choose another one.',
  }),
}
