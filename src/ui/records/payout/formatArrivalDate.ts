import type { IntlObject } from '@wisp/intl'

/** A standard payout arrives on a calendar day, which the API gives in UTC; an instant one arrives at a moment. */
export const formatArrivalDate = (intl: IntlObject, seconds: number, isInstant: boolean): string =>
  intl
    .formatDateTime(seconds * 1000, {
      style: 'medium-year?-month-day',
      ...(!isInstant && { timeZone: 'UTC' }),
    })
    .replaceAll(' ', '\u00A0')
