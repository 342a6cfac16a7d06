/*
 * Gives each chart unit a label and each period the unit it is drawn by until the user asks for
 * another.
 */
import { message, type MessageDescriptor } from '@wisp/intl'
import type { ChartFilterId, ChartUnit } from './chartTime'

const names: Record<ChartUnit, MessageDescriptor> = {
  hour: message({ id: 'tillbook_app.chart_unit.hour', defaultMessage: 'Hour' }),
  day: message({ id: 'tillbook_app.chart_unit.day', defaultMessage: 'Day' }),
  week: message({ id: 'tillbook_app.chart_unit.week', defaultMessage: 'Week' }),
  month: message({ id: 'tillbook_app.chart_unit.month', defaultMessage: 'Month' }),
  year: message({ id: 'tillbook_app.chart_unit.year', defaultMessage: 'Year' }),
}

export const displayNameForUnit = (unit: ChartUnit): MessageDescriptor => names[unit]

/**
 * Only a first wish: getChartConfig replaces a unit that does not fit, so on 15 January
 * year_to_date is drawn by the hour, as two months have not passed. getExactUnits also takes its
 * reference start from this unit.
 */
const defaultUnits: Record<ChartFilterId, ChartUnit> = {
  today: 'hour',
  one_week: 'day',
  four_weeks: 'day',
  six_months: 'week',
  one_year: 'month',
  month_to_date: 'day',
  quarter_to_date: 'day',
  year_to_date: 'month',
  all: 'month',
  custom: 'day',
}

export const defaultUnitForFilter = (filter: ChartFilterId): ChartUnit => defaultUnits[filter]
