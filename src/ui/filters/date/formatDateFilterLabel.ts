/*
 * Turns a filter value into its short label, choosing the wording by mode. Each date passes
 * through `formatDay`, which prefers "Today" and "Yesterday" to a written date. The caller
 * supplies `now`, so the result depends only on the arguments.
 */
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { daysFrom, type IntlObject, ZonedDate } from '@wisp/intl'
import { dateFilterMessages } from './dateFilterMessages'

const { chipLabels } = dateFilterMessages

/** The filter's label. Days are formatted in the value's own time zone, so they match what the filter selects. */
export function formatDateFilterLabel(value: DateFilterValue, intl: IntlObject, now: number): string {
  const dayOf = (date: Date) => formatDay(date, value.timeZone, intl, now)
  switch (value.mode) {
    case 'is_in_the_last':
      return intl.formatMessage(chipLabels.last, { amount: value.amount, unit: value.unit })
    case 'is_equal_to':
      return dayOf(value.date)
    case 'is_between':
      return `${dayOf(value.startDate)}-${dayOf(value.endDate)}`
    case 'is_on_or_after':
      return intl.formatMessage(chipLabels.startingFrom, { date: dayOf(value.date) })
    case 'is_on_or_before':
      return intl.formatMessage(chipLabels.endingOn, { date: dayOf(value.date) })
    default:
      throw new Error(`Unhandled mode: ${(value as { mode: string }).mode}`)
  }
}

function formatDay(date: Date, timeZone: string, intl: IntlObject, now: number): string {
  const day = new ZonedDate(date, timeZone)
  // Both days are taken in the filter's zone: 02:00 on the 10th in Auckland is "Today" for a
  // filter on the 10th there, though New York is still on the 9th.
  const today = new ZonedDate(now, timeZone)
  if (isSameDay(day, today)) return intl.formatMessage(chipLabels.today)
  if (isSameDay(day, daysFrom(today, -1))) return intl.formatMessage(chipLabels.yesterday)
  return intl.formatDateTime(day, { style: 'short-year-month-day', timeZone: day.timeZone })
}

/**
 * Compares calendar fields, so the time of day is ignored. Both dates must be in the same zone.
 */
const isSameDay = (one: Date, other: Date) =>
  one.getDate() === other.getDate() &&
  one.getMonth() === other.getMonth() &&
  one.getFullYear() === other.getFullYear()
