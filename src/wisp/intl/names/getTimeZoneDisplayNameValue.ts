/*
 * Looks up a zone's city in the CLDR data, using the parts of the zone's id as steps of the path.
 * Without an entry, the last part serves as the name, so "America/New_York" gives "New York".
 */
import { cldrFormatterOf } from '../config/getCldrFormatter'
import { handleCldrFormatterError } from '../errors/handleCldrFormatterError'
import type { IntlReports, LocaleData } from '../types'

/** The localized exemplar city of a time zone: "Neu-Delhi", "New York". */
export function getTimeZoneDisplayNameValue(
  localeData: LocaleData,
  zone: string,
  reports: IntlReports,
): string {
  const cldr = cldrFormatterOf(localeData, (error) => handleCldrFormatterError(error, reports))
  const path = zone.split('/')
  return (
    cldr.text('dates', 'timeZoneNames', 'zone', ...path, 'exemplarCity') ??
    (path.at(-1) ?? '').replaceAll('_', ' ')
  )
}
