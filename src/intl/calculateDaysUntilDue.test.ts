import { calculateDaysUntilDue } from './calculateDaysUntilDue'

test.each([
  [new Date(2026, 5, 1, 23, 59), 0],
  [new Date(2026, 5, 2, 0, 1), 1],
  [new Date(2026, 6, 1, 12), 30],
  [new Date(2026, 4, 31, 23), -1],
])('an invoice due %s is due in %d days', (due, days) => {
  expect(calculateDaysUntilDue(due, new Date(2026, 5, 1, 22))).toBe(days)
})
