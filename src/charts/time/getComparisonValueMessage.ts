/*
 * Chooses the caption that says what a figure is compared with. A custom comparison wins over
 * everything else, then today's own wording, and only then does the comparison in effect decide.
 * The result is a message descriptor, or null for no caption, and filling in the amount is left to
 * the caller.
 */
import { message, type MessageDescriptor } from '@wisp/intl'
import type { ChartComparison, ChartFilterId } from './chartTime'

/** Captions under a figure. Each is given `amount`, the figure that it is compared with. */
export const performanceComparisonMessages = {
  performanceComparisonPreviousPeriod: message({
    id: 'tillbook_app.home.performance.comparison.previousPeriod',
    defaultMessage: '{amount} previous period',
  }),
  performanceComparisonPreviousWeek: message({
    id: 'tillbook_app.home.performance.comparison.previousWeek',
    defaultMessage: '{amount} previous week',
  }),
  performanceComparisonPreviousMonth: message({
    id: 'tillbook_app.home.performance.comparison.previousMonth',
    defaultMessage: '{amount} previous month',
  }),
  performanceComparisonPreviousYear: message({
    id: 'tillbook_app.home.performance.comparison.previousYear',
    defaultMessage: '{amount} previous year',
  }),
  performanceComparisonYesterday: message({
    id: 'tillbook_app.home.performance.comparison.yesterday',
    defaultMessage: '{amount} by this time yesterday',
  }),
  performanceComparisonCustom: message({
    id: 'tillbook_app.home.performance.comparison.custom',
    defaultMessage: '{amount} comparison period',
  }),
}

/**
 * Typed as a Record so that a new ChartComparison does not compile until it has a caption here.
 */
const captions: Record<ChartComparison, MessageDescriptor> = {
  previous_period: performanceComparisonMessages.performanceComparisonPreviousPeriod,
  previous_week: performanceComparisonMessages.performanceComparisonPreviousWeek,
  previous_month: performanceComparisonMessages.performanceComparisonPreviousMonth,
  previous_year: performanceComparisonMessages.performanceComparisonPreviousYear,
}

/**
 * The stored and the effective comparison can differ: correctCompare, for example, turns a choice
 * into 'none' or previous_period when it does not suit the period.
 */
type Comparison = {
  filter: ChartFilterId
  storedCompare: ChartComparison
  effectiveCompare: ChartComparison | 'none'
  customComparisonApplied: boolean
}

export function getComparisonValueMessage({
  filter,
  storedCompare,
  effectiveCompare,
  customComparisonApplied,
}: Comparison): MessageDescriptor | null {
  if (customComparisonApplied) return performanceComparisonMessages.performanceComparisonCustom
  // Reads the stored choice and runs before the 'none' check, so today against the previous period
  // gets this caption whatever effectiveCompare holds.
  if (filter === 'today' && storedCompare === 'previous_period') {
    return performanceComparisonMessages.performanceComparisonYesterday
  }
  return effectiveCompare === 'none' ? null : captions[effectiveCompare]
}
