/*
 * Checks that `intervalsOf` cuts at Madrid's local boundaries and leaves no gaps between
 * intervals.
 */
import { intervalsOf } from './calendar'

const time = (text: string) => Date.parse(`${text}Z`) / 1000

// Expected starts are in UTC. Madrid moves from UTC+1 to UTC+2 on 29 March 2026, so local midnight
// shifts from 23 to 22.
test.each([
  ['day', 'clocks go forward', '2026-03-28T12:00', '2026-03-30T12:00', ['03-27T23', '03-28T23', '03-29T22']],
  [
    'hour',
    'an hour comes twice',
    '2026-10-24T23:30',
    '2026-10-25T01:30',
    ['10-24T23', '10-25T00', '10-25T01'],
  ],
  ['week', 'weeks begin on Sunday', '2026-06-17T12:00', '2026-06-22T12:00', ['06-13T22', '06-20T22']],
  ['month', 'across a year', '2025-12-31T12:00', '2026-01-31T22:59', ['11-30T23', '12-31T23']],
] as const)('by the %s: %s', (unit, _, start, end, starts) => {
  const intervals = intervalsOf({ start: time(start), end: time(end) }, unit, 'Europe/Madrid')
  // The slice keeps month, day and hour, as in "03-27T23".
  expect(intervals.map((one) => new Date(one.start * 1000).toISOString().slice(5, 13))).toEqual(starts)
  expect(intervals.slice(1).map((one) => one.start)).toEqual(intervals.slice(0, -1).map((one) => one.end))
})
