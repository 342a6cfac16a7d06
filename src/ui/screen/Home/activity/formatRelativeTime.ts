import { currentTime, type IntlObject, ZonedDate } from '@wisp/intl'
import { formatDistance, isSameDay } from './activityDates'

/** Formats a time today as relative ("5 minutes ago") and any other as a time of day. `seconds` are Unix seconds. */
export function formatRelativeTime(
  seconds: number,
  intl: IntlObject,
  timeZone: string,
  withDate = false,
): string {
  const now = currentTime(timeZone)
  const date = new ZonedDate(seconds * 1000, timeZone)
  if (isSameDay(date, now)) return formatDistance(date.getTime(), now.getTime(), intl.locale)
  return intl.formatDateTime(date, { style: withDate ? 'medium-month-day-time' : 'short-time', timeZone })
}
