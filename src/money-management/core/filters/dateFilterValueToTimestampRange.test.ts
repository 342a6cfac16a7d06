/*
 * Checks the first and last second that each date filter mode selects, with the clock fixed and
 * days counted in New York. Expected bounds are written with their own UTC offset and compared as
 * Unix seconds.
 */
import type { DateFilterValue } from './DateFilterValue'
import { dateFilterValueToTimestampRange } from './dateFilterValueToTimestampRange'

/**
 * Applies Omit to each mode separately. On the union as a whole it would keep just the keys that
 * the modes share, and lose `amount` and `date`.
 */
type Selection<Value> = Value extends unknown ? Omit<Value, 'timeZone'> : never

const timeZone = 'America/New_York'
/** Noon in New York, so that day boundaries computed in another time zone would fail the test. */
const day = (date: string) => new Date(`${date}T12:00:00-05:00`)
/**
 * Passes undefined through, which stands for an open side.
 */
const seconds = (instant: string | undefined) => instant && Date.parse(instant) / 1000

// The calls below leave out `now`, so the range is counted from this faked clock.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-10T15:30:00-04:00') }))
afterEach(() => jest.useRealTimers())

test.each<[Selection<DateFilterValue>, string | undefined, string | undefined]>([
  // The clocks went forward on 8 March.
  [{ mode: 'is_in_the_last', amount: 1, unit: 'days' }, '2026-03-09T00:00-04:00', undefined],
  [{ mode: 'is_in_the_last', amount: 7, unit: 'days' }, '2026-03-03T00:00-05:00', undefined],
  [{ mode: 'is_in_the_last', amount: 24, unit: 'hours' }, '2026-03-09T15:30-04:00', undefined],
  [{ mode: 'is_in_the_last', amount: 3, unit: 'months' }, '2025-12-10T00:00-05:00', undefined],
  [{ mode: 'is_equal_to', date: day('2026-03-05') }, '2026-03-05T00:00-05:00', '2026-03-05T23:59:59-05:00'],
  [
    { mode: 'is_between', startDate: day('2026-03-05'), endDate: day('2026-03-08') },
    '2026-03-05T00:00-05:00',
    '2026-03-08T23:59:59-04:00',
  ],
  [{ mode: 'is_on_or_after', date: day('2026-03-05') }, '2026-03-05T00:00-05:00', undefined],
  [{ mode: 'is_on_or_before', date: day('2026-03-05') }, undefined, '2026-03-05T23:59:59-05:00'],
])('%j selects %s to %s', (selection, gte, lte) => {
  const range = dateFilterValueToTimestampRange({ ...selection, timeZone } as DateFilterValue)
  expect(range).toEqual({ gte: seconds(gte), lte: seconds(lte) })
  // A missing bound must have no key, because the range is sent as it is.
  expect(Object.keys(range)).toHaveLength([gte, lte].filter(Boolean).length)
})

test('a month before the 31st rolls over where the month before is shorter', () => {
  // A month back from 31 March is 31 February, three days past the 28th.
  jest.setSystemTime(new Date('2026-03-31T12:00:00Z'))
  const value = { mode: 'is_in_the_last', amount: 1, unit: 'months', timeZone: 'UTC' } as const
  expect(dateFilterValueToTimestampRange(value).gte).toBe(seconds('2026-03-03T00:00Z'))
})
