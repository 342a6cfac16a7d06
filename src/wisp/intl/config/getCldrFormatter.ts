/*
 * Supplies a formatter loaded with the supplemental data and one locale's CLDR data. The locale
 * data is resolved first, an unknown time zone is reported next, and then the formatter is taken
 * from a cache or built.
 */
import { CldrFormatter } from '../cldr/CldrFormatter'
import supplemental from '../data/supplemental.json'
import { getTimeZoneData } from '../dates/getTimeZoneData'
import { handleCldrFormatterError } from '../errors/handleCldrFormatterError'
import { IntlUnsupportedTimeZoneError } from '../errors/intlErrors'
import type { CldrDocument, IntlConfig, IntlReports, LocaleData } from '../types'
import { getLocaleData } from './getLocaleData'

/** Keyed by the CLDR data, so that a new config for another time zone reuses the formatter. */
const formatters = new WeakMap<LocaleData['cldr'], CldrFormatter>()
/**
 * Shared by all callers, so that an unknown zone is reported once and not on each formatted date.
 */
const reportedZones = new Set<string>()

export function getCldrFormatter(
  config: IntlConfig,
  locale: string,
  timeZone: string | undefined,
  reports: IntlReports,
): CldrFormatter {
  const localeData = getLocaleData(locale, config, reports)
  if (timeZone !== undefined && !getTimeZoneData(timeZone)) reportTimeZone(timeZone, reports)
  return cldrFormatterOf(localeData, (error) => handleCldrFormatterError(error, reports))
}

export function cldrFormatterOf(
  { locale, cldr }: LocaleData,
  onError: (error: unknown) => void,
): CldrFormatter {
  const present = formatters.get(cldr)
  // On a cache hit nothing is loaded and `onError` is not called.
  if (present) return present
  const formatter = new CldrFormatter(locale)
  for (const document of [...Object.values(supplemental), ...Object.values(cldr)]) {
    // Each document has its own try, so a failing one does not stop the rest, unless `onError`
    // throws; then the formatter is not cached either.
    try {
      if (document) formatter.load(document as CldrDocument)
    } catch (error) {
      onError(error)
    }
  }
  formatters.set(cldr, formatter)
  return formatter
}

function reportTimeZone(timeZone: string, reports: IntlReports) {
  const error = new IntlUnsupportedTimeZoneError(timeZone)
  if (!reportedZones.has(timeZone)) reports.error(error, { project: 'wisp_core' })
  reportedZones.add(timeZone)
  if (process.env.NODE_ENV !== 'production') throw error
}
