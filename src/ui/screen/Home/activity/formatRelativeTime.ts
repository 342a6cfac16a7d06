import { type IntlObject, ZonedDate } from '@wisp/intl'
import { formatDistance, isSameDay } from './activityDates'

const MINUTE = 60_000

/** Formats a time today as relative ("5 minutes ago") and any other as a time of day. `seconds` are Unix seconds. */
export function formatRelativeTime(
  seconds: number,
  intl: IntlObject,
  timeZone: string,
  now: number,
  withDate = false,
): string {
  const date = new ZonedDate(seconds * 1000, timeZone)
  if (isSameDay(date, new ZonedDate(now, timeZone))) {
    // The time of `useNow` may be a minute old: an event that has just come is not in the future.
    const isNew = Number(date) > now && Number(date) < now + MINUTE
    return formatDistance(Number(date), isNew ? Number(date) : now, intl.locale)
  }
  return intl.formatDateTime(date, { style: withDate ? 'medium-month-day-time' : 'short-time', timeZone })
}
