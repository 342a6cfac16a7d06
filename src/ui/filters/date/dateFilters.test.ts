/*
 * Checks the date filter's labels, zone abbreviations, picker day conversion and draft editing.
 * The clock is frozen at a moment when Auckland and New York are on different days, so code that
 * reads a day in the wrong zone gives a wrong label. The draft tests chain the pure draft
 * functions and compare the resulting filter values.
 */
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import {
  chooseDate,
  chooseMode,
  createDateFilterDraft,
  isRangeInOrder,
  keepRangeInOrder,
  readAmount,
  toDateFilterValue,
} from './dateFilterDraft'
import { formatDateFilterLabel } from './formatDateFilterLabel'
import { pickerDateToTzDay, tzDayToPickerDate } from './pickerDays'
import { getTimezoneAbbreviation } from './timeZoneTexts'

const timeZone = 'Pacific/Auckland'
/**
 * Deliberately differs from the filter's zone: in New York the frozen time is 08:00 on the 9th.
 */
const intl = createTestIntl('en-US', {}, 'America/New_York')
/** The 10th in Auckland, the 9th nearly everywhere else. */
const now = new Date('2026-01-10T02:00:00+13:00')
/**
 * Midnight in Auckland on a day of January 2026. The fixed +13:00 is right only while daylight
 * saving time applies there.
 */
const day = (date: number) => new Date(`2026-01-${`${date}`.padStart(2, '0')}T00:00:00+13:00`)

beforeEach(() => jest.useFakeTimers({ now }))
afterEach(() => jest.useRealTimers())

test.each<[DateFilterValue, string]>([
  [{ mode: 'is_in_the_last', amount: 1, unit: 'hours', timeZone }, 'Last 1 hour'],
  [{ mode: 'is_in_the_last', amount: 3, unit: 'months', timeZone }, 'Last 3 months'],
  [{ mode: 'is_equal_to', date: day(10), timeZone }, 'Today'],
  [{ mode: 'is_equal_to', date: day(5), timeZone }, '1/5/2026'],
  [{ mode: 'is_between', startDate: day(9), endDate: day(10), timeZone }, 'Yesterday-Today'],
  [{ mode: 'is_on_or_after', date: day(9), timeZone }, 'Starting from Yesterday'],
  [{ mode: 'is_on_or_before', date: day(5), timeZone }, 'Ending on 1/5/2026'],
])('names the days that the filter selects: %j is "%s"', (value, label) => {
  expect(formatDateFilterLabel(value, intl, Date.now())).toBe(label)
})

// The offsets depend on the frozen January date: Madrid is at GMT+1 then, but at GMT+2 in summer.
// An unknown zone comes back unchanged.
test.each([
  ['UTC', 'UTC'],
  ['Etc/GMT', 'GMT'],
  ['Asia/Kolkata', 'GMT+5:30'],
  ['America/St_Johns', 'GMT-3:30'],
  ['Europe/Madrid', 'GMT+1'],
  ['Middle/Earth', 'Middle/Earth'],
])('the zone %s is abbreviated as %s', (zone, short) => {
  expect(getTimezoneAbbreviation(zone)).toBe(short)
})

test('the picker shows and returns days in the given zone, regardless of the device zone', () => {
  expect(tzDayToPickerDate(day(5), timeZone).getDate()).toBe(5)
  // 23:00 on the 7th in the device's zone must become the start of the 7th in Auckland, so the
  // calendar day counts and not the instant.
  expect(pickerDateToTzDay(new Date(2026, 0, 7, 23), timeZone).getTime()).toBe(day(7).getTime())
})

// Text without leading digits is read as an empty string, which counts as 0, and 0 falls back to
// 1. "20261" is cut to four digits.
test.each([
  ['', 1],
  ['0', 1],
  ['-3', 1],
  ['many', 1],
  ['2.5', 2],
  ['12abc', 12],
  ['१२', 12],
  ['20261', 2026],
])('the typed amount "%s" counts as %s', (text, amount) => {
  const draft = { ...createDateFilterDraft(null, timeZone), isAnyTime: false, amount: readAmount(text) }
  expect(toDateFilterValue(draft)).toEqual({ mode: 'is_in_the_last', amount, unit: 'days', timeZone })
})

test('a chosen day carries over from a single day to a range and back', () => {
  const value = { mode: 'is_equal_to', date: day(5), timeZone } as const
  // The value's own zone wins over the 'UTC' passed here, as the expected `timeZone` below shows.
  const range = chooseMode(createDateFilterDraft(value, 'UTC'), 'is_between')
  expect(toDateFilterValue(range)).toMatchObject({ mode: 'is_between', startDate: day(5), timeZone })
  const after = chooseMode(chooseDate(range, 'startDate', day(7)), 'is_on_or_after')
  expect(toDateFilterValue(after)).toEqual({ mode: 'is_on_or_after', date: day(7), timeZone })

  const anyTime = chooseMode(after, 'any_time')
  expect(toDateFilterValue(anyTime)).toBeNull()
  // Choosing "any time" only sets a flag, so the mode and the day are still there afterwards.
  expect(toDateFilterValue(chooseMode(anyTime, 'is_on_or_after'))).toEqual(toDateFilterValue(after))
})

test('a start after the end moves the end', () => {
  const range = { mode: 'is_between', startDate: day(1), endDate: day(5), timeZone } as const
  const moved = chooseDate(createDateFilterDraft(range, 'UTC'), 'startDate', day(7))
  expect(isRangeInOrder(moved)).toBe(false)
  expect(keepRangeInOrder(moved)).toMatchObject({ startDate: day(7), endDate: day(7) })
})
