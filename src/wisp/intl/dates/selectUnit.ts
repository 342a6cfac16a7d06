export type RelativeUnit = 'second' | 'minute' | 'hour' | 'day' | 'week' | 'month' | 'year'

const DAY = 86_400

/** Each unit's length, and the distance below which it is used, both in seconds. */
const UNITS: readonly { unit: RelativeUnit; length: number; below: number }[] = [
  { unit: 'second', length: 1, below: 60 },
  { unit: 'minute', length: 60, below: 3_600 },
  { unit: 'hour', length: 3_600, below: DAY },
  { unit: 'day', length: DAY, below: 7 * DAY },
  { unit: 'week', length: 7 * DAY, below: 31 * DAY },
  { unit: 'month', length: 31 * DAY, below: 365 * DAY },
  { unit: 'year', length: 365 * DAY, below: Infinity },
]

/** Whole seconds from now until the date; negative once it is past. */
export function secondsUntil(date: Date | number, now: number): number {
  return Math.ceil((Number(date) - now) / 1000)
}

/**
 * The distance in the largest unit that fits. Future distances round up and past ones round down, so that the text
 * changes exactly at `nextChange`.
 */
export function selectUnit(seconds: number): { value: number; unit: RelativeUnit } {
  const { unit, length } = unitOf(seconds)
  return { value: Math.ceil(seconds / length), unit }
}

/** The next distance, in seconds, at which the text changes. */
export function nextChange(seconds: number): number {
  const next = seconds - 1
  const { length } = unitOf(next)
  const boundary = next - (next % length)
  return boundary >= seconds ? boundary - length : boundary
}

/** "now" reads better than "in 0 seconds"; "yesterday" may be wrong for a date 24 hours ago. */
export function getNumericOption(value: number): 'auto' | 'always' {
  return value === 0 ? 'auto' : 'always'
}

function unitOf(seconds: number) {
  return UNITS.find(({ below }) => Math.abs(seconds) < below)!
}
