/*
 * Reads the calendar data through the real hook without a provider, and samples one value or more
 * from each part of the result.
 */
import { renderHook } from '@testing-library/react-native'

import { useCalendarData } from './useCalendarData'

test('a calendar finds its names and the first day of the week', () => {
  const { gregorian, weekData, dateFields } = renderHook(() => useCalendarData()).result.current
  // Months are keyed from 1, not from 0 as in `Date`.
  expect(gregorian.months.format.wide?.[1]).toBe('January')
  expect(gregorian.days.format.short?.sun).toBe('Su')
  expect(gregorian.dateFormats.short).toBe('M/d/yy')
  expect([weekData.firstDay?.US, weekData.firstDay?.ES, weekData.minDays?.ES]).toEqual(['sun', 'mon', '4'])
  expect(dateFields.week).toEqual({ displayName: 'week', short: 'wk.', narrow: 'wk' })
})
