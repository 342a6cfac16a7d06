/*
 * Collects the month and day names, the short date pattern, the week rules and the word for "week"
 * from the locale's CLDR data, in the shape of `CalendarData`. The hook finds the formatter for
 * the active locale, and `readCalendar` does the reading inside `cldr.keep`.
 */
import { useReports } from '@/observability/useReports'

import type { CldrFormatter } from '../cldr/CldrFormatter'
import { getCldrFormatter } from '../config/getCldrFormatter'
import { useIntlConfig } from '../config/useIntlConfig'

/**
 * Keys are CLDR's own, such as "1" for January or "sun", and the values are strings even where
 * they are numbers, as in `minDays`.
 */
type Names = Readonly<Record<string, string>>
type Widths = { abbreviated?: Names; short?: Names; narrow?: Names; wide?: Names }

export type CalendarData = {
  gregorian: { months: { format: Widths }; days: { format: Widths }; dateFormats: { short?: string } }
  /** By territory. */
  weekData: { firstDay?: Names; minDays?: Names }
  dateFields: { week: { displayName?: string; short?: string; narrow?: string } }
}

/** The names and week data that a calendar needs to render in the active locale. */
export function useCalendarData(): CalendarData {
  const config = useIntlConfig()
  const cldr = getCldrFormatter(config, config.locale, undefined, useReports())
  return cldr.keep('calendar', () => readCalendar(cldr))
}

function readCalendar(cldr: CldrFormatter): CalendarData {
  const gregorian = ['dates', 'calendars', 'gregorian']
  const widths = (kind: string): Widths => cldr.tree(...gregorian, kind, 'format')
  // The suffix is part of the field's key: `week('-short')` reads "week-short".
  const week = (width: string) => cldr.text('dates', 'fields', `week${width}`, 'displayName')
  // The cast is not checked at run time, so the type has to match the data's keys.
  const weekData = cldr.supplement('weekData') as CalendarData['weekData']
  return {
    gregorian: {
      months: { format: widths('months') },
      days: { format: widths('days') },
      dateFormats: { short: cldr.text(...gregorian, 'dateFormats', 'short') },
    },
    weekData: { firstDay: weekData.firstDay, minDays: weekData.minDays },
    dateFields: { week: { displayName: week(''), short: week('-short'), narrow: week('-narrow') } },
  }
}
