import type { IntlAnalytics, IntlConfig, IntlReports, NumberOptions } from '../types'
import { formatDecimal } from './formatDecimal'

/** 0.125 is twelve and a half per cent. */
export function formatPercent(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  ratio: number,
  options?: NumberOptions,
): string {
  const kind = { style: 'percent' as const, maximumFractionDigits: 0 }
  return formatDecimal(config, reports, analytics, ratio, kind, options)
}
