/*
 * Turns the raw parameters of the home reports route into known values. A parameter may be a
 * string, a list or absent; the first value counts. An unknown report becomes undefined, and an
 * unknown entry source becomes direct_or_unknown.
 */
import { type ChartTypeId, isChartTypeId } from '@/charts/kinds/ChartTypeId'

export const HOME_REPORTS_ROUTE = '/(signedIn)/(merchant_root)/(root)/home/reports'

type RouteParam = string | readonly string[] | undefined

const entrySources = ['performance_report_card', 'business_summary'] as const

export type ReportDetailEntrySource = (typeof entrySources)[number] | 'direct_or_unknown'

/**
 * An empty list gives undefined, just like an absent parameter.
 */
const firstOf = (param: RouteParam) => (typeof param === 'string' ? param : param?.[0])

export function getInitialReport(param: RouteParam): ChartTypeId | undefined {
  const report = firstOf(param)
  return isChartTypeId(report) ? report : undefined
}

export const getReportDetailEntrySource = (param: RouteParam): ReportDetailEntrySource =>
  entrySources.find((source) => source === firstOf(param)) ?? 'direct_or_unknown'
