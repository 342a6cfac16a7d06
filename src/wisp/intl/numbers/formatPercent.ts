/*
 * Formats a ratio as a percentage through `formatDecimal`, after turning a value that is not
 * finite into a reported dash.
 */
import type { IntlAnalytics, IntlConfig, IntlReports, NumberOptions } from '../types'
import { isFiniteNumber, reportUnknownValue } from '../unknownValues'
import { formatDecimal } from './formatDecimal'

/** 0.125 is twelve and a half per cent. */
export function formatPercent(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  ratio: number | null | undefined,
  options?: NumberOptions,
): string {
  if (!isFiniteNumber(ratio)) return reportUnknownValue(reports, 'formatPercent')
  // Zero is only the default: a caller's minimum of 1 raises the maximum to 1 as well.
  const kind = { style: 'percent' as const, maximumFractionDigits: 0 }
  return formatDecimal(config, reports, analytics, ratio, kind, options)
}
