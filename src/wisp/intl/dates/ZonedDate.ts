import { timeOf } from '../unknownValues'
import { resolveTimeZone } from './resolveTimeZone'
import { zoneOffset } from './zoneOffset'

const DAY = 86_400_000

/**
 * A date whose calendar fields (`getFullYear`, `setHours`, …) read in a time zone of its own instead of the
 * device's. The functions of date-fns keep the zone.
 */
export class ZonedDate extends Date {
  readonly timeZone: string

  constructor(instant: Date | number, timeZone: string) {
    super(timeOf(instant))
    this.timeZone = resolveTimeZone(timeZone)
  }

  override getTimezoneOffset() {
    return -zoneOffset(this.timeZone, this.getTime()) / 60_000
  }

  [Symbol.for('constructDateFrom')](instant: Date | number | string) {
    return new ZonedDate(new Date(instant), this.timeZone)
  }
}

const fields = ['FullYear', 'Month', 'Date', 'Hours', 'Minutes', 'Seconds', 'Milliseconds'] as const

for (const field of [...fields, 'Day'] as const) {
  define(`get${field}`, function (this: ZonedDate) {
    return wallClock(this)[`getUTC${field}`]()
  })
}

for (const field of fields) {
  define(`set${field}`, function (this: ZonedDate, ...values: [number]) {
    const wall = wallClock(this)
    wall[`setUTC${field}`](...values)
    return this.setTime(instantOf(wall.getTime(), this.timeZone))
  })
}

function define(name: string, value: (this: ZonedDate, ...values: [number]) => number) {
  Object.defineProperty(ZonedDate.prototype, name, { value, configurable: true, writable: true })
}

/** The date shifted so that its UTC getters return the zone's local time. */
function wallClock(date: ZonedDate) {
  return new Date(date.getTime() + zoneOffset(date.timeZone, date.getTime()))
}

/**
 * Converts a local time to an instant. As with a native Date, an ambiguous time (clocks go back) means the earlier one,
 * and a skipped time (clocks go forward) moves forward by the gap.
 */
function instantOf(wall: number, timeZone: string) {
  const before = zoneOffset(timeZone, wall - DAY)
  const after = zoneOffset(timeZone, wall + DAY)
  const offset = [before, after].find((candidate) => zoneOffset(timeZone, wall - candidate) === candidate)
  return wall - (offset ?? before)
}
