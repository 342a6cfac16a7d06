import { DEFAULT_LOCALE } from '../config/constants'
import type { IntlAnalytics, IntlConfig, IntlReports, NumberOptions } from '../types'
import { basisPointWords } from './basisPointWords'
import { formatNumber } from './formatNumber'

export function formatBasisPoints(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  value: number,
  options?: NumberOptions,
): string {
  const word = basisPointWords[config.locale] ?? basisPointWords[DEFAULT_LOCALE]
  return formatNumber(config, reports, analytics, value, options) + word
}
