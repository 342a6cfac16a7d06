/*
 * Checks the day functions and `ZonedDate` against hand-computed instants and against the
 * platform's own time zone data. The expected values are UTC instants, so they do not depend on
 * the device's zone. Most of the cases sit on days when clocks change, where adding 24 hours would
 * give a wrong result.
 */
import { addMonths } from 'date-fns/addMonths'

import {
  currentTime,
  dateToUnixTimestamp,
  daysFrom,
  endOfDay,
  resolveTimeZone,
  startOfDay,
  ZonedDate,
} from './days'

const HOUR = 3_600_000

// `hours` is the real length of the local day. In Madrid, 29 March starts at 23:00Z (UTC+1) and 30
// March at 22:00Z (UTC+2), which makes 23 hours. In Cairo 00:00 does not exist on 24 April:
// neither offset fits, so the earlier one is used, and 22:00Z reads as 01:00.
test.each([
  ['an ordinary day', 'America/New_York', '2026-07-04T16:00Z', '2026-07-04T04:00Z', 24],
  ['already tomorrow elsewhere', 'Pacific/Kiritimati', '2026-07-04T16:00Z', '2026-07-04T10:00Z', 24],
  ['clocks go forward', 'Europe/Madrid', '2026-03-29T12:00Z', '2026-03-28T23:00Z', 23],
  ['clocks go back', 'Europe/Madrid', '2026-10-25T12:00Z', '2026-10-24T22:00Z', 25],
  ['midnight is skipped', 'Africa/Cairo', '2026-04-24T12:00Z', '2026-04-23T22:00Z', 23],
  ['the last hour comes twice', 'America/Santiago', '2026-04-04T12:00Z', '2026-04-04T03:00Z', 25],
  ['half an hour', 'Australia/Lord_Howe', '2026-10-04T03:00Z', '2026-10-03T13:30Z', 23.5],
])('%s in %s: a day from its start to its end', (_, timeZone, instant, start, hours) => {
  const date = new ZonedDate(new Date(instant), timeZone)
  expect(startOfDay(date).getTime()).toBe(Date.parse(start))
  expect(endOfDay(date).getTime()).toBe(Date.parse(start) + hours * HOUR - 1)
  expect(startOfDay(date).timeZone).toBe(timeZone)
})

// Noon stays noon: 11:00Z at UTC+1 becomes 10:00Z at UTC+2, only 23 hours later.
test('days are moved by the calendar, not by 24 hours', () => {
  const noon = new ZonedDate(Date.parse('2026-03-28T11:00Z'), 'Europe/Madrid')
  expect(daysFrom(noon, 1).toISOString()).toBe('2026-03-29T10:00:00.000Z')
  expect(daysFrom(noon, -28).toISOString()).toBe('2026-02-28T11:00:00.000Z')
})

test('the fields read and write in the zone, also through date-fns', () => {
  // Tokyo is nine hours ahead, so this instant is already 08:30 on Friday, 1 January 2027.
  const date = new ZonedDate(Date.parse('2026-12-31T23:30Z'), 'Asia/Tokyo')
  expect([date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getDay()]).toEqual([
    2027, 0, 1, 8, 5,
  ])
  expect(date.getTimezoneOffset()).toBe(-540)
  date.setFullYear(2028, 1, 29)
  expect(date.toISOString()).toBe('2028-02-28T23:30:00.000Z')
  // date-fns builds its result through the `constructDateFrom` symbol, which keeps the class and
  // the zone. 2029 has no 29 February, so the result is the 28th at 08:30 in Tokyo.
  const next = addMonths(date, 12)
  expect(next).toBeInstanceOf(ZonedDate)
  expect(next.toISOString()).toBe('2029-02-27T23:30:00.000Z')
})

// Legacy names come back as given and are not replaced by their modern equivalents.
test.each([
  ['UTC', 'UTC'],
  ['Europe/Kyiv', 'Europe/Kyiv'],
  ['Asia/Calcutta', 'Asia/Calcutta'],
  ['US/Pacific', 'US/Pacific'],
])('the zone %s is known', (given, resolved) => {
  expect(resolveTimeZone(given)).toBe(resolved)
})

test.each([undefined, null, '', 'Mars/Olympus', 'constructor'])(
  'the zone %s falls back to the device’s',
  (zone) => {
    expect(resolveTimeZone(zone)).toBe(resolveTimeZone(Intl.DateTimeFormat().resolvedOptions().timeZone))
    expect(currentTime(zone ?? '').getTime()).not.toBeNaN()
  },
)

test('the offsets are those of the platform', () => {
  for (const timeZone of [
    'America/New_York',
    'Europe/London',
    'Australia/Sydney',
    'Asia/Kolkata',
    'Africa/Casablanca',
  ]) {
    const format = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' })
    for (let instant = Date.UTC(2015, 0, 1); instant < Date.UTC(2026, 0, 1); instant += 1000 * HOUR) {
      // A zero offset is printed as plain "GMT", which leaves the groups undefined and counts as
      // 0.
      const [, sign, hours, minutes] = /GMT(?:([+-])(\d+):(\d+))?$/.exec(format.format(instant)) ?? []
      const offset = (Number(hours ?? 0) * 60 + Number(minutes ?? 0)) * (sign === '-' ? 1 : -1)
      // Subtracting matters because both sides can be -0, which `toBe(0)` would reject, while -0
      // minus -0 is 0.
      expect(new ZonedDate(instant, timeZone).getTimezoneOffset() - offset).toBe(0)
    }
  }
})

test('timestamps are rounded down, so that the end of a day stays inside it', () => {
  expect(dateToUnixTimestamp(new Date(1_999))).toBe(1)
})
