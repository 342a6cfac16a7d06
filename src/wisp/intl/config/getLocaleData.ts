/*
 * Chooses the built-in English data for the default locale and otherwise the configured data if
 * its locale matches. A mismatch is reported on each call, then throws outside production and
 * falls back to English in production.
 */
import { IntlMissingLocaleData } from '../errors/intlErrors'
import type { IntlConfig, IntlReports, LocaleData } from '../types'
import { DEFAULT_LOCALE } from './constants'
import { DEFAULT_LOCALE_DATA } from './defaultConfig'

export function getLocaleData(locale: string, config: IntlConfig, reports: IntlReports): LocaleData {
  if (locale === DEFAULT_LOCALE) return DEFAULT_LOCALE_DATA
  if (config.localeData?.locale === locale) return config.localeData
  const error = new IntlMissingLocaleData(locale)
  reports.error(error, { project: 'wisp_core' })
  if (process.env.NODE_ENV !== 'production') throw error
  return DEFAULT_LOCALE_DATA
}
