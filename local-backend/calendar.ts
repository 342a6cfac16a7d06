/** In seconds, like every time in the backend. */
export const day = 86_400

export const currentTime = () => Math.floor(Date.now() / 1000)

export const toIsoTime = (time: number) => new Date(time * 1000).toISOString()

export const startOfUtcDay = (time: number) => Math.floor(time / day) * day

export const isUtcWeekend = (time: number) => [0, 6].includes(new Date(time * 1000).getUTCDay())

export const addBusinessDays = (time: number, days: number): number =>
  days === 0 ? time : addBusinessDays(time + day, isUtcWeekend(time + day) ? days : days - 1)

/** From `start` up to, not including, `end`, in Unix seconds. */
export type Interval = { start: number; end: number }

export type IntervalUnit = 'hour' | 'day' | 'week' | 'month' | 'year'

const formatters = new Map<string, Intl.DateTimeFormat>()

function formatterFor(timeZone: string): Intl.DateTimeFormat {
  const known = formatters.get(timeZone)
  if (known) return known
  const numeric = 'numeric'
  const formatter = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: numeric,
    month: numeric,
    day: numeric,
    hour: numeric,
    minute: numeric,
    second: numeric,
  })
  formatters.set(timeZone, formatter)
  return formatter
}

/** A Date whose UTC fields hold the zone's local date and time. */
function toLocalDate(time: number, timeZone: string): Date {
  const parts = formatterFor(timeZone).formatToParts(time * 1000)
  const read = (type: string) => Number(parts.find((part) => part.type === type)?.value)
  return new Date(
    Date.UTC(read('year'), read('month') - 1, read('day'), read('hour'), read('minute'), read('second')),
  )
}

function fromLocalDate(local: Date, timeZone: string): number {
  const seconds = local.getTime() / 1000
  const offsetAt = (time: number) => toLocalDate(time, timeZone).getTime() / 1000 - time
  return seconds - offsetAt(seconds - offsetAt(seconds))
}

/** The first moment of the unit that comes `steps` after the one that holds the time. Weeks begin on Sunday. */
function startOf(time: number, unit: IntervalUnit, timeZone: string, steps = 0): number {
  const local = toLocalDate(time, timeZone)
  const [year, month, date] = [local.getUTCFullYear(), local.getUTCMonth(), local.getUTCDate()]
  const starts: Record<Exclude<IntervalUnit, 'hour'>, number> = {
    day: Date.UTC(year, month, date + steps),
    week: Date.UTC(year, month, date - local.getUTCDay() + 7 * steps),
    month: Date.UTC(year, month + steps),
    year: Date.UTC(year + steps, 0),
  }
  // Hours are counted in seconds: local hours repeat or are skipped when daylight saving changes.
  if (unit === 'hour') return time - local.getUTCMinutes() * 60 - local.getUTCSeconds() + steps * 3600
  return fromLocalDate(new Date(starts[unit]), timeZone)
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

/** A calendar day ("2026-03-05") in the zone. */
export function intervalOfDay(date: string, timeZone: string): Interval {
  const start = fromLocalDate(new Date(date), timeZone)
  return { start, end: startOf(start, 'day', timeZone, 1) }
}
