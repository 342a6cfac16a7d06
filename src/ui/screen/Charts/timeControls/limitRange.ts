import type { ZonedDate } from '@wisp/intl'
import type { DateRange } from '../time/chartTime'

/** What is left of a range between two days; of one outside them, the nearer day. Pickers fail on days they cannot show. */
export function limitRange({ start, end }: DateRange, earliest: ZonedDate, latest: ZonedDate): DateRange {
  const limit = (day: ZonedDate) => (day < earliest ? earliest : day > latest ? latest : day)
  return { start: limit(start), end: limit(end) }
}
