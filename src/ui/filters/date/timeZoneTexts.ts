import { currentTime, type IntlObject, resolveTimeZone } from '@wisp/intl'
import { dateFilterMessages } from './dateFilterMessages'

/** The zone's current UTC offset, such as "GMT+5:30". An unknown zone is returned unchanged. */
export function getTimezoneAbbreviation(timeZone: string): string {
  if (timeZone === 'UTC' || resolveTimeZone(timeZone) !== timeZone) return timeZone
  const offset = -currentTime(timeZone).getTimezoneOffset()
  if (!offset) return 'GMT'
  const hours = Math.floor(Math.abs(offset) / 60)
  const minutes = Math.abs(offset) % 60
  return `GMT${offset > 0 ? '+' : '-'}${hours}${minutes ? `:${`${minutes}`.padStart(2, '0')}` : ''}`
}

const { label, utc } = dateFilterMessages.timezone

/** The note that tells the user which time zone the dates are in. */
export function formatTimeZoneNote(timeZone: string, intl: IntlObject): string {
  const zone = timeZone === 'UTC' ? intl.formatMessage(utc) : getTimezoneAbbreviation(timeZone)
  return `${intl.formatMessage(label)} ${zone}`
}
