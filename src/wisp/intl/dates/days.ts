import { ZonedDate } from './ZonedDate'

export { resolveTimeZone } from './resolveTimeZone'
export { ZonedDate }

/** The current time as a `ZonedDate` in the given zone. */
export function currentTime(timeZone: string): ZonedDate {
  return new ZonedDate(Date.now(), timeZone)
}

export function startOfDay<DateType extends Date>(date: DateType): DateType {
  const start = copyOf(date)
  start.setHours(0, 0, 0, 0)
  return start
}

/** The last instant of the day, also when the clocks change at midnight. */
export function endOfDay<DateType extends Date>(date: DateType): DateType {
  const end = startOfDay(daysFrom(startOfDay(date), 1))
  end.setTime(end.getTime() - 1)
  return end
}

/** Adds calendar days, which are not always 24 hours long. */
export function daysFrom<DateType extends Date>(date: DateType, days: number): DateType {
  const moved = copyOf(date)
  moved.setDate(moved.getDate() + days)
  return moved
}

/** Rounded down, so that the end of a day stays inside it. */
export function dateToUnixTimestamp(date: Date | number): number {
  return Math.floor(Number(date) / 1000)
}

function copyOf<DateType extends Date>(date: DateType): DateType {
  const copy = date instanceof ZonedDate ? new ZonedDate(date, date.timeZone) : new Date(date)
  return copy as Date as DateType
}
