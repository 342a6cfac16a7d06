import type { IntlConfig, IntlReports } from '../types'
import { formatDisplayName } from './formatDisplayName'

/** The names of time zones in the active language, by zone. */
export function getTimezoneLabels(
  config: IntlConfig,
  reports: IntlReports,
  zones: readonly string[],
): Record<string, string> {
  return Object.fromEntries(
    zones.map((zone) => [zone, formatDisplayName(config, reports, zone, { type: 'timezone' }) || zone]),
  )
}
