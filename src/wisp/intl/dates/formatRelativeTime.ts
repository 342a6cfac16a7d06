/*
 * Turns a date, or a distance already measured in seconds, into relative text. The first function
 * measures against the present and passes the result to the second, which `useFormatRelativeTime`
 * calls directly with a distance of its own. Failures while building the text go to
 * `handleIntlError` and give an empty string.
 */
import { getCldrFormatter } from '../config/getCldrFormatter'
import { handleIntlError } from '../errors/handleIntlError'
import type { IntlAnalytics, IntlConfig, IntlReports, RelativeTimeStyle } from '../types'
import { timeOf, reportUnknownValue } from '../unknownValues'
import { relativeTimeText } from './relativeTimeText'
import { secondsUntil } from './selectUnit'

/** The time relative to now, such as "2 hours ago". */
export function formatRelativeTime(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  date: Date | number | null | undefined,
): string {
  return formatSeconds(config, reports, analytics, secondsUntil(timeOf(date), Date.now()), 'long')
}

export function formatSeconds(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  seconds: number,
  style: RelativeTimeStyle,
): string {
  // NaN survives the subtraction and rounding in `secondsUntil`, so this one check covers both
  // ways in.
  if (Number.isNaN(seconds)) return reportUnknownValue(reports, 'formatRelativeTime')
  try {
    return relativeTimeText(getCldrFormatter(config, config.locale, undefined, reports), seconds, style)
  } catch (error) {
    handleIntlError(reports, analytics, config.locale, error)
    return ''
  }
}
