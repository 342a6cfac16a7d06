import { handleCldrFormatterError } from './errors/handleCldrFormatterError'
import { IntlUnknownValueError } from './errors/intlErrors'
import type { IntlReports } from './types'

/** Shown in place of an amount, number or date that is not known. */
export const UNKNOWN_VALUE = '—'

/** Server responses can break their types, so this also rejects null and texts. */
export const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value)

/** Milliseconds since 1970, or NaN for anything but a valid date. `new Date(null)` would be 1970. */
export function timeOf(date: unknown): number {
  return date instanceof Date || isFiniteNumber(date) ? new Date(date).getTime() : NaN
}

/** Reports once per run for each formatter. The value stays out of the report: it may be customer data. */
export function reportUnknownValue(reports: IntlReports, formatter: string): string {
  handleCldrFormatterError(new IntlUnknownValueError(formatter), reports)
  return UNKNOWN_VALUE
}
