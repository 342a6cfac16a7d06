/*
 * Writes a time span as a label in the given time zone, trying the shortest form first. A span
 * within today or yesterday gets the day's name, plus the time if it is a single hour. Any other
 * is written in the styles of its unit, and start and end become one text where two would repeat
 * each other.
 */
import { add } from 'date-fns/add'
import type { ChartUnit } from '@/charts/time/chartTime'
import {
  currentTime,
  type DateTimeStyle,
  daysFrom,
  endOfDay,
  type IntlObject,
  message,
  startOfDay,
  ZonedDate,
} from '@wisp/intl'

const today = message({ id: 'tillbook_app.charts.interval.today', defaultMessage: 'Today' })
const yesterday = message({ id: 'tillbook_app.charts.interval.yesterday', defaultMessage: 'Yesterday' })

export const dateRangeMessage = message({ id: 'tillbook_app.dateRange', defaultMessage: '{start} – {end}' })

const TWO_HOURS = 7200

/**
 * A start without a year relies on the end to show it. Hours have no end style, so only their
 * start is written.
 */
const styles: Record<ChartUnit, { start: DateTimeStyle; end?: DateTimeStyle }> = {
  hour: { start: 'medium-year-month-day-time' },
  day: { start: 'medium-month-day', end: 'medium-year-month-day' },
  week: { start: 'medium-month-day', end: 'medium-year-month-day' },
  month: { start: 'medium-year-month', end: 'medium-year-month' },
  year: { start: 'long-year', end: 'long-year' },
}

export type LabelIntl = Pick<IntlObject, 'formatDateTime' | 'formatMessage'>

type Interval = {
  intl: LabelIntl
  /** Unix seconds; the end is exclusive. */
  intervalStart: number
  intervalEnd: number
  chartUnit: ChartUnit
  timeZone: string
}

/** Formats an interval for display: "Today, 9 AM", "Yesterday", "3 Jun – Today", "June 2026". */
export function formatChartInterval({
  intl,
  intervalStart,
  intervalEnd,
  chartUnit,
  timeZone,
}: Interval): string {
  const start = new ZonedDate(intervalStart * 1000, timeZone)
  // Steps back a second from the exclusive end, so that a month ending on 1 June at 00:00 is
  // labelled May.
  const last = new ZonedDate((intervalEnd - 1) * 1000, timeZone)
  const write = (date: Date, style: DateTimeStyle) => intl.formatDateTime(date, { style, timeZone })
  const now = currentTime(timeZone)
  const recentDays = [
    { name: today, day: now },
    { name: yesterday, day: daysFrom(now, -1) },
  ]
  // All dates must fall on the same day: yesterday to today matches neither entry.
  const findRecentDay = (...dates: Date[]) =>
    recentDays.find(({ day }) => dates.every((date) => date >= startOfDay(day) && date <= endOfDay(day)))

  const recentDay = findRecentDay(start, last)
  if (recentDay) {
    const name = intl.formatMessage(recentDay.name)
    const isOneHour = chartUnit === 'hour' && intervalEnd - intervalStart < TWO_HOURS
    return isOneHour ? `${name}, ${write(start, 'short-time')}` : name
  }

  const style = styles[chartUnit]
  // The start can omit its year only if the interval is shorter than a year.
  const isLatest = last < add(start, { years: 1 })
  const startText = write(start, isLatest ? style.start : (style.end ?? style.start))
  if (!style.end) return startText
  const endDay = findRecentDay(last)
  const endText = endDay ? intl.formatMessage(endDay.name) : write(last, style.end)
  const isOneDay = startOfDay(start).getTime() === startOfDay(last).getTime()
  // Both checks are needed: a single day gives "Jun 11" and "Jun 11, 2026", which differ, while a
  // single month gives "May 2026" twice.
  if (isOneDay || endText === startText) return endText
  return intl.formatMessage(dateRangeMessage, { start: startText, end: endText })
}
