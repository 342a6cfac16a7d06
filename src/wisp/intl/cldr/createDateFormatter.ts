import { getTimeZoneData } from '../dates/getTimeZoneData'
import { zoneOffset } from '../dates/zoneOffset'

type CalendarTexts = { texts: (...path: string[]) => Readonly<Record<string, string>> }

export type DateFormatter = (instant: number) => string

/** Formats one field of a date that is shifted so that its UTC getters return the zone's local time. */
type Field = (wallClock: Date) => string

const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat']
const WIDTHS = { 3: 'abbreviated', 4: 'wide', 5: 'narrow' } as const

/** Matches quoted text, a run of one pattern letter, or other literal text. */
const TOKENS = /'(?:[^']|'')*'|([A-Za-z])\1*|[^A-Za-z']+/g

/** Formats by a CLDR date pattern such as "EEE, MMM d, y, h:mm a". */
export function createDateFormatter(pattern: string, timeZone: string, cldr: CalendarTexts): DateFormatter {
  // Better to show nothing than a time that is hours off.
  if (!getTimeZoneData(timeZone)) throw new Error(`Dates cannot be written in the time zone "${timeZone}"`)
  const pieces = (pattern.match(TOKENS) ?? []).map((token) =>
    /^[A-Za-z]/.test(token) ? createField(token, cldr) : unquote(token),
  )
  return (instant) => {
    if (Number.isNaN(instant)) throw new RangeError('The date is invalid')
    const wallClock = new Date(instant + zoneOffset(timeZone, instant))
    let text = ''
    for (const piece of pieces) text += typeof piece === 'string' ? piece : piece(wallClock)
    return text
  }
}

function unquote(token: string) {
  if (!token.startsWith("'")) return token
  return token === "''" ? "'" : token.slice(1, -1).replaceAll("''", "'")
}

function createField(token: string, cldr: CalendarTexts): Field {
  const letter = token[0]!
  const length = token.length
  const names = (kind: string, context: string) =>
    cldr.texts('dates', 'calendars', 'gregorian', kind, context, WIDTHS[Math.max(length, 3) as 3 | 4 | 5])
  const number =
    (read: (date: Date) => number): Field =>
    (date) =>
      String(read(date)).padStart(length, '0')

  switch (letter) {
    case 'y':
      return length === 2
        ? (date) => String(date.getUTCFullYear()).slice(-2)
        : number((date) => date.getUTCFullYear())
    case 'M':
    case 'L': {
      if (length < 3) return number((date) => date.getUTCMonth() + 1)
      const months = names('months', letter === 'M' ? 'format' : 'stand-alone')
      return (date) => months[date.getUTCMonth() + 1]!
    }
    case 'd':
      return number((date) => date.getUTCDate())
    case 'E': {
      const days = names('days', 'format')
      return (date) => days[WEEKDAYS[date.getUTCDay()]!]!
    }
    case 'a': {
      const periods = names('dayPeriods', 'format')
      return (date) => (date.getUTCHours() < 12 ? periods.am! : periods.pm!)
    }
    case 'H':
      return number((date) => date.getUTCHours())
    case 'h':
      return number((date) => date.getUTCHours() % 12 || 12)
    case 'm':
      return number((date) => date.getUTCMinutes())
    default:
      throw new Error(`The date pattern letter "${letter}" is not supported`)
  }
}
