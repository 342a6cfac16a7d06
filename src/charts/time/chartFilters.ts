/*
 * Pairs each named period with its label descriptor in ready-made lists whose order is fixed here,
 * and narrows an unknown value to a known period id.
 */
import type { MessageDescriptor } from '@wisp/intl'
import { messages } from '../kinds/chartMessages'
import { type ChartFilterId, chartFilterIds } from './chartTime'

/** A custom range has no label here: it is labelled with its dates. */
type NamedFilterId = Exclude<ChartFilterId, 'custom'>

export type ChartFilter = { readonly id: NamedFilterId; readonly label: MessageDescriptor }

const option = (id: NamedFilterId): ChartFilter => ({ id, label: messages.chartFilterOptions[id] })

/** What the classic look offers. */
export const chartFilters: readonly ChartFilter[] = [
  option('one_week'),
  option('four_weeks'),
  option('one_year'),
  option('month_to_date'),
  option('quarter_to_date'),
  option('year_to_date'),
  option('all'),
]

export const chartFilters2026: readonly ChartFilter[] = [
  option('today'),
  option('one_week'),
  option('four_weeks'),
  option('six_months'),
  option('one_year'),
  option('month_to_date'),
  option('quarter_to_date'),
  option('year_to_date'),
  option('all'),
]

export const allChartFilters = chartFilters2026

/**
 * Checks against chartFilterIds rather than the lists above, so 'custom' passes although neither
 * list holds it. A value that is not one of those ids, such as null, gives false.
 */
export const isChartFilter = (id: unknown): id is ChartFilterId =>
  chartFilterIds.some((known) => known === id)
