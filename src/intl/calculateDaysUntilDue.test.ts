/*
 * Checks that days are counted on the Los Angeles calendar, not by UTC date or elapsed hours.
 */
import { calculateDaysUntilDue } from './calculateDaysUntilDue'

test.each([
  ['2026-06-02T06:59Z', 0],
  ['2026-06-02T07:01Z', 1],
  ['2026-07-01T19:00Z', 30],
  ['2026-12-01T08:00Z', 183],
  ['2026-06-01T06:00Z', -1],
])('late on June 1 in Los Angeles, an invoice due %s is due in %d days', (due, days) => {
  // This is 22:00 on June 1 in Los Angeles. 06:59Z is 23:59 that same day, so 0; 07:01Z is already
  // June 2, so 1.
  const now = new Date('2026-06-02T05:00Z')
  expect(calculateDaysUntilDue(new Date(due), 'America/Los_Angeles', now)).toBe(days)
})
