import type { IntlObject } from '@wisp/intl'

/** The time of something in a list, from Unix seconds. It never breaks across lines. */
export const formatRowDate = (intl: IntlObject, seconds: number): string =>
  intl.formatDateTime(seconds * 1000, { style: 'medium-year?-month-day-time' }).replaceAll(' ', '\u00A0')
