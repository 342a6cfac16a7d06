import { daysFrom, type IntlObject, type ZonedDate } from '@wisp/intl'
import { isSameDay } from './isSameDay'
import { recentActivityMessages as messages } from './recentActivityMessages'

/** The day's name. Both dates have the time zone in which days are counted. */
export function formatSectionTitle(date: ZonedDate, now: ZonedDate, intl: IntlObject): string {
  if (isSameDay(date, now)) return intl.formatMessage(messages.today)
  if (isSameDay(date, daysFrom(now, -1))) return intl.formatMessage(messages.yesterday)
  const isThisYear = date.getFullYear() === now.getFullYear()
  return intl.formatDateTime(date, {
    style: isThisYear ? 'long-month-day-weekday' : 'long-year-month-day-weekday',
  })
}
