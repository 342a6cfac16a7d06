/*
 * Builds a note such as "Time zone: GMT+5:30" from a translated label and the zone's abbreviation,
 * with a translated name for UTC.
 */
import type { IntlObject } from '@wisp/intl'
import { dateFilterMessages } from './dateFilterMessages'
import { getTimezoneAbbreviation } from './getTimezoneAbbreviation'

const { label, utc } = dateFilterMessages.timezone

/** Says whose days are meant. */
export function formatTimeZoneNote(timeZone: string, intl: IntlObject): string {
  const zone = timeZone === 'UTC' ? intl.formatMessage(utc) : getTimezoneAbbreviation(timeZone)
  return `${intl.formatMessage(label)} ${zone}`
}
