/*
 * Maps an hour to its greeting and finds the moment when the next greeting is due, using the same
 * two hours for both.
 */
import { daysFrom, startOfDay, ZonedDate } from '@wisp/intl'
import { messages } from '../homeMessages'

const NOON = 12
const EVENING = 18

export function greetingForHour(hour: number) {
  if (hour < NOON) return messages.businessSummaryGreetingMorning
  return hour < EVENING ? messages.businessSummaryGreetingAfternoon : messages.businessSummaryGreetingEvening
}

/** The next time the greeting changes in the time zone; always later than `now`. */
export function nextGreetingBoundary(now: Date, timeZone: string): ZonedDate {
  const day = startOfDay(new ZonedDate(now, timeZone))
  for (const hour of [NOON, EVENING]) {
    // setHours changes the date in place, so each hour starts from a fresh copy of midnight.
    const boundary = new ZonedDate(day, timeZone)
    boundary.setHours(hour)
    // Strictly later: at exactly 12:00 the result is 18:00.
    if (boundary > now) return boundary
  }
  return startOfDay(daysFrom(day, 1))
}
