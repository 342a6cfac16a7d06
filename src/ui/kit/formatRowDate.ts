import type { IntlObject } from '@wisp/intl'

/** Formats Unix seconds as a list row's date and time, with non-breaking spaces. */
export const formatRowDate = (intl: IntlObject, seconds: number): string =>
  intl.formatDateTime(seconds * 1000, { style: 'medium-year?-month-day-time' }).replaceAll(' ', '\u00A0')
