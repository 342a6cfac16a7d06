/*
 * Formats an instant by resolving a named style to a pattern from the locale's data and running
 * that pattern in the chosen zone. Options override the configured locale and zone. Failures
 * inside the `try` are reported and give an empty string, while errors thrown before it reach the
 * caller.
 */
import { getCldrFormatter } from '../config/getCldrFormatter'
import { getLocaleData } from '../config/getLocaleData'
import { handleCldrFormatterError } from '../errors/handleCldrFormatterError'
import { mergeOptions } from '../numbers/mergeOptions'
import type { DateTimeOptions, IntlAnalytics, IntlConfig, IntlReports } from '../types'
import { timeOf, reportUnknownValue } from '../unknownValues'
import { ZonedDate } from './ZonedDate'

/** A date in one of the language's named styles; "year?" shows the year only when it is not the current one. */
export function formatDateTime(
  config: IntlConfig,
  reports: IntlReports,
  _analytics: IntlAnalytics,
  date: Date | number | null | undefined,
  options?: DateTimeOptions,
): string {
  const instant = timeOf(date)
  if (Number.isNaN(instant)) return reportUnknownValue(reports, 'formatDateTime')
  const defaults = {
    style: 'short-year-month-day-time' as const,
    timeZone: config.timeZone,
    locale: config.locale,
  }
  const merged = mergeOptions(config, defaults, reports, options)
  // Replaced before the formatter, the year comparison and the pattern use the zone, so that all
  // three agree.
  const timeZone = merged.timeZone === 'Etc/Unknown' ? 'Etc/UTC' : merged.timeZone
  const cldr = getCldrFormatter(config, merged.locale, timeZone, reports)
  try {
    const style = resolveStyle(merged.style, instant, timeZone)
    const pattern = getLocaleData(merged.locale, config, reports).dateTimeStyles[style]
    if (!pattern) throw new Error(`The date style "${style}" is missing in "${merged.locale}"`)
    return cldr.dateFormatter(pattern, timeZone)(instant)
  } catch (error) {
    handleCldrFormatterError(error, reports)
    return ''
  }
}

function resolveStyle(style: string, date: Date | number, timeZone: string) {
  if (!style.includes('-year?')) return style
  // Comparing in the same zone matters around New Year: at 23:30Z on 31 December it is already
  // next year in Madrid.
  const isThisYear = yearIn(timeZone, date) === yearIn(timeZone, Date.now())
  // "medium-year?-month-day" becomes "medium-month-day" or "medium-year-month-day", so the
  // locale's data needs both styles.
  return style.replace('-year?', isThisYear ? '' : '-year')
}

function yearIn(timeZone: string, date: Date | number) {
  return new ZonedDate(date, timeZone).getFullYear()
}
