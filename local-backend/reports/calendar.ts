/** From `start` up to, not including, `end`, in Unix seconds. */
export type Interval = { start: number; end: number }

export type IntervalUnit = 'hour' | 'day' | 'week' | 'month' | 'year'

const clocks = new Map<string, Intl.DateTimeFormat>()

function clockOf(timeZone: string): Intl.DateTimeFormat {
  const known = clocks.get(timeZone)
  if (known) return known
  const numeric = 'numeric'
  const clock = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: numeric,
    month: numeric,
    day: numeric,
    hour: numeric,
    minute: numeric,
    second: numeric,
  })
  clocks.set(timeZone, clock)
  return clock
}

/** The zone's date and time at a moment, as a date whose UTC fields show them. */
function wallOf(time: number, timeZone: string): Date {
  const parts = clockOf(timeZone).formatToParts(time * 1000)
  const read = (type: string) => Number(parts.find((part) => part.type === type)?.value)
  return new Date(
    Date.UTC(read('year'), read('month') - 1, read('day'), read('hour'), read('minute'), read('second')),
  )
}

function momentOf(wall: Date, timeZone: string): number {
  const seconds = wall.getTime() / 1000
  const offsetAt = (time: number) => wallOf(time, timeZone).getTime() / 1000 - time
  return seconds - offsetAt(seconds - offsetAt(seconds))
}

/** The first moment of the unit that comes `steps` after the one that holds the time. Weeks begin on Sunday. */
function startOf(time: number, unit: IntervalUnit, timeZone: string, steps = 0): number {
  const wall = wallOf(time, timeZone)
  const [year, month, date] = [wall.getUTCFullYear(), wall.getUTCMonth(), wall.getUTCDate()]
  const starts: Record<Exclude<IntervalUnit, 'hour'>, number> = {
    day: Date.UTC(year, month, date + steps),
    week: Date.UTC(year, month, date - wall.getUTCDay() + 7 * steps),
    month: Date.UTC(year, month + steps),
    year: Date.UTC(year + steps, 0),
  }
  // An hour is as long as any other, also in the night in which the clocks change.
  if (unit === 'hour') return time - wall.getUTCMinutes() * 60 - wall.getUTCSeconds() + steps * 3600
  return momentOf(new Date(starts[unit]), timeZone)
}

/** The whole hours, days or longer units that the range touches. */
export function intervalsOf({ start, end }: Interval, unit: IntervalUnit, timeZone: string): Interval[] {
  const intervals: Interval[] = []
  let next = startOf(start, unit, timeZone)
  while (next < end) {
    const after = startOf(next, unit, timeZone, 1)
    intervals.push({ start: next, end: after })
    next = after
  }
  return intervals
}
