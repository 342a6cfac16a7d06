import type { IntlObject } from '@wisp/intl'

/** A standard payout arrives on a calendar day, which the API gives in UTC; an instant one arrives at a moment. */
export const formatArrivalDate = (intl: IntlObject, seconds: number, isInstant: boolean): string =>
  intl
    .formatDateTime(seconds * 1000, {
      style: 'medium-year?-month-day',
      ...(!isInstant && { timeZone: 'UTC' }),
    })
    .replaceAll(' ', '\u00A0')

const DAY = 86_400_000

/** When sent money arrives: a bank's calendar day, which the API gives as midnight in UTC, or else a moment. */
export function formatExpectedArrival(intl: Pick<IntlObject, 'formatDateTime'>, time: string): string {
  const isDay = Date.parse(time) % DAY === 0
  return intl.formatDateTime(new Date(time), {
    style: 'medium-year-month-day-weekday',
    ...(isDay && { timeZone: 'UTC' }),
  })
}
