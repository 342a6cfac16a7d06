import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'

/** Calendar days from today until the date, whatever the time of day; negative once it is past. */
export function calculateDaysUntilDue(date: Date, now: Date | number = Date.now()): number {
  return differenceInCalendarDays(date, now)
}
