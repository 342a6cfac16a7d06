/*
 * Checks validatePrice with a table of quantities, ranges as a pair of minimum and maximum, and
 * the exact English text expected, or null.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { validatePrice } from './validatePrice'

const intl = createTestIntl()

test.each([
  [5000, null, null],
  [1, [1, 99], null],
  [1, [0, 1], null],
  [100, [1, 99], 'Quantity must be between 1 and 99.'],
  [1, [-1, 99], 'The minimum quantity must be between 0 and 999,998.'],
  [1, [999_999, 999_999], 'The minimum quantity must be between 0 and 999,998.'],
  [1, [1, 1_000_000], 'The maximum quantity must be between 0 and 999,999.'],
  [1, [2, 2], 'The minimum quantity must be less than the maximum quantity.'],
] as const)('a quantity of %s within %j', (quantity, range, problem) => {
  // A null range stays null, so 5000 passes because there is no range to check.
  const customQuantity = range && { min: range[0], max: range[1] }
  expect(validatePrice(intl, { quantity, customQuantity })).toBe(problem)
})
