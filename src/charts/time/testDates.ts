/*
 * Turns short date texts into dates in Madrid time and back again, to the minute.
 */
import { ZonedDate } from '@wisp/intl'

const zone = 'Europe/Madrid'

/** Parses "2025-01-15 14:30" as Madrid time. */
export function on(text: string): ZonedDate {
  const [year = 0, month = 1, day, hour, minute] = text.split(/\D/).map(Number)
  const date = new ZonedDate(0, zone)
  // The text counts months from 1 and the setter from 0, so "01" is passed as 0.
  date.setFullYear(year, month - 1, day)
  date.setHours(hour ?? 0, minute, 0, 0)
  return date
}

export function written(date: ZonedDate): string {
  const two = (value: number) => String(value).padStart(2, '0')
  const day = [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('-')
  return `${day} ${two(date.getHours())}:${two(date.getMinutes())}`
}
