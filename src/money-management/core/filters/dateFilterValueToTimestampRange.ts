import { dateToUnixTimestamp, daysFrom, endOfDay, startOfDay, ZonedDate } from '@wisp/intl'
import type { DateFilterUnit, DateFilterValue } from './DateFilterValue'

/** Whole Unix seconds, both inclusive. A missing bound means no limit on that side. */
export type TimestampRange = { gte?: number; lte?: number }

/** Converts a date filter to a timestamp range, using the filter's time zone. */
export const dateFilterValueToTimestampRange = (value: DateFilterValue, now?: Date): TimestampRange =>
  dateFilterValueToRange(value, dateToUnixTimestamp, now)

/** The range's first and last instant, each converted by `convert`. An open side has no key. */
export function dateFilterValueToRange<Bound>(
  value: DateFilterValue,
  convert: (instant: ZonedDate) => Bound,
  now: Date = new Date(),
): { gte?: Bound; lte?: Bound } {
  const startOf = (date: Date) => convert(startOfDay(new ZonedDate(date, value.timeZone)))
  const endOf = (date: Date) => convert(endOfDay(new ZonedDate(date, value.timeZone)))
  switch (value.mode) {
    case 'is_in_the_last':
      // Open at its end: what is new since then belongs to it.
      return { gte: convert(moveBack(new ZonedDate(now, value.timeZone), value.amount, value.unit)) }
    case 'is_equal_to':
      return { gte: startOf(value.date), lte: endOf(value.date) }
    case 'is_between':
      return { gte: startOf(value.startDate), lte: endOf(value.endDate) }
    case 'is_on_or_after':
      return { gte: startOf(value.date) }
    case 'is_on_or_before':
      return { lte: endOf(value.date) }
    default:
      throw new Error(`Unhandled mode: ${(value as { mode: string }).mode}`)
  }
}

/** For days and months, the result is rounded down to the start of the day. */
function moveBack(now: ZonedDate, amount: number, unit: DateFilterUnit): ZonedDate {
  const start = new ZonedDate(now, now.timeZone)
  switch (unit) {
    case 'hours':
      start.setHours(start.getHours() - amount)
      return start
    case 'days':
      return startOfDay(daysFrom(now, -amount))
    case 'months':
      // A day that the month lacks rolls over: a month before 31 March is 3 March.
      start.setMonth(start.getMonth() - amount)
      return startOfDay(start)
    default:
      throw new Error(`Unhandled unit: ${unit as string}`)
  }
}
