import { currentTime, resolveTimeZone } from '@wisp/intl'

/** How far the zone is from UTC today, such as "GMT+5:30". An unknown zone keeps its name. */
export function getTimezoneAbbreviation(timeZone: string): string {
  if (timeZone === 'UTC' || resolveTimeZone(timeZone) !== timeZone) return timeZone
  const offset = -currentTime(timeZone).getTimezoneOffset()
  if (!offset) return 'GMT'
  const hours = Math.floor(Math.abs(offset) / 60)
  const minutes = Math.abs(offset) % 60
  return `GMT${offset > 0 ? '+' : '-'}${hours}${minutes ? `:${`${minutes}`.padStart(2, '0')}` : ''}`
}
