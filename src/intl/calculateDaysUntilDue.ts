import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import { ZonedDate } from '@wisp/intl'

/** Calendar days in `timeZone` from today until the date, whatever the time of day; negative once it is past. */
export function calculateDaysUntilDue(date: Date, timeZone: string, now: Date | number = Date.now()): number {
  return differenceInCalendarDays(new ZonedDate(date, timeZone), new ZonedDate(now, timeZone))
}
