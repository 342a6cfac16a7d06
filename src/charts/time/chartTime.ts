import type { ZonedDate } from '@wisp/intl'

/** How much time one point of a chart covers, finest first. */
export const allUnits = ['hour', 'day', 'week', 'month', 'year'] as const

export type ChartUnit = (typeof allUnits)[number]

export const chartFilterIds = [
  'today',
  'one_week',
  'four_weeks',
  'six_months',
  'one_year',
  'month_to_date',
  'quarter_to_date',
  'year_to_date',
  'all',
  'custom',
] as const

/** The period that the user picks. */
export type ChartFilterId = (typeof chartFilterIds)[number]

export const chartComparisons = [
  'previous_period',
  'previous_week',
  'previous_month',
  'previous_year',
] as const

export type ChartComparison = (typeof chartComparisons)[number]

/** Both ends are inclusive. */
export type DateRange = { start: ZonedDate; end: ZonedDate }
