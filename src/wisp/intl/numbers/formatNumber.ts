/*
 * Formats a plain number: a value that is not finite becomes a reported dash, and any other gets
 * its notation and default digits here before `formatDecimal` writes it.
 */
import type { IntlAnalytics, IntlConfig, IntlReports, NumberOptions } from '../types'
import { isFiniteNumber, reportUnknownValue } from '../unknownValues'
import { formatDecimal } from './formatDecimal'
import { resolveFinalNotation } from './resolveFinalNotation'

export function formatNumber(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  value: number | null | undefined,
  options?: NumberOptions,
): string {
  if (!isFiniteNumber(value)) return reportUnknownValue(reports, 'formatNumber')
  const notation = resolveFinalNotation(options?.forceCompactAboveValue, value, options?.notation)
  // Follows the resolved notation, not the requested one: 1500 above a threshold of 1000 gets one
  // digit, 1.5K.
  const maximumFractionDigits = notation === 'compact' ? 1 : 3
  const kind = { style: 'decimal' as const, notation, maximumFractionDigits }
  return formatDecimal(config, reports, analytics, value, kind, options)
}
