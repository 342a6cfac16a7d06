/*
 * Finds the name of a code by its type: time zones have their own lookup, while the other types
 * share getCldrDisplayNameValue. The `locale` option decides the language of the name and defaults
 * to the config's locale.
 */
import { getCldrFormatter } from '../config/getCldrFormatter'
import { getLocaleData } from '../config/getLocaleData'
import { mergeOptions } from '../numbers/mergeOptions'
import type { DisplayNameOptions, IntlConfig, IntlReports } from '../types'
import { getCldrDisplayNameValue } from './getCldrDisplayNameValue'
import { getTimeZoneDisplayNameValue } from './getTimeZoneDisplayNameValue'

/** The name of a code in the active language; callers show the code when there is none. */
export function formatDisplayName(
  config: IntlConfig,
  reports: IntlReports,
  code: string | null | undefined,
  options: DisplayNameOptions,
): string | undefined {
  const { type, locale } = mergeOptions(config, { locale: config.locale }, reports, options)
  // An absent code gives an empty string and a failed CLDR lookup undefined; both are falsy.
  if (!code) return ''
  if (type === 'timezone') {
    return getTimeZoneDisplayNameValue(getLocaleData(locale, config, reports), code, reports)
  }
  return getCldrDisplayNameValue(getCldrFormatter(config, locale, undefined, reports), type, code, reports)
}
