/*
 * Checks the exact text of numbers, ratios and basis points, and the rounding modes on their own.
 * The first two tables go through the exported formatters, so each row exercises notation, digit
 * bounds, rounding and CLDR formatting together.
 */
import { testIntlConfig } from '../testIntlConfig'
import type { NumberOptions } from '../types'
import { formatBasisPoints } from './formatBasisPoints'
import { formatNumber } from './formatNumber'
import { formatPercent } from './formatPercent'
import { fixRounding } from './rounding'

/**
 * Reports and tracking throw, so a formatter that falls back to a dash or an empty string fails
 * with the underlying error.
 */
const fail = (error: unknown) => {
  throw error
}
const context = [testIntlConfig('en-US'), { error: fail, warning: fail }, { track: fail }] as const

// The row with 2.5 shows a minimum of 4 lifting the default maximum of 3. The row with 1500
// becomes compact by its threshold alone.
test.each<[value: number, options: NumberOptions | undefined, text: string]>([
  [1234.56789, undefined, '1,234.568'],
  [-0.0001, undefined, '0'],
  [1.005, { maximumFractionDigits: 2 }, '1.01'],
  [2.5, { minimumFractionDigits: 4 }, '2.5000'],
  [0.000123456, { maximumSignificantDigits: 2 }, '0.00012'],
  [1999, { notation: 'compact', maximumFractionDigits: 0 }, '2K'],
  [999, { notation: 'compact' }, '999'],
  [1500, { forceCompactAboveValue: 1000 }, '1.5K'],
  [12, { signDisplay: 'always' }, '+12'],
  [1e21, undefined, '1,000,000,000,000,000,000,000'],
])('the number %d with %j', (value, options, text) => {
  expect(formatNumber(...context, value, options)).toBe(text)
})

test.each<[ratio: number, options: NumberOptions | undefined, text: string]>([
  [0.12345, undefined, '12%'],
  [0.0512, { minimumFractionDigits: 2, maximumFractionDigits: 2 }, '5.12%'],
  [0.0512, { minimumFractionDigits: 1 }, '5.1%'],
  [-0.001, undefined, '0%'],
])('the ratio %d with %j', (ratio, options, text) => {
  expect(formatPercent(...context, ratio, options)).toBe(text)
})

test('basis points carry the word of the locale', () => {
  expect(formatBasisPoints(...context, 25)).toBe('25bps')
  expect(formatBasisPoints(testIntlConfig('fr-CA'), context[1], context[2], 25)).toBe('25pbs')
})

// In decimal 1.45 is an exact tie, though its binary float lies slightly below. The negative
// column separates modes that agree on positive values, such as `ceil` and `expand`.
test.each([
  ['ceil', 1.5, -1.4],
  ['floor', 1.4, -1.5],
  ['expand', 1.5, -1.5],
  ['trunc', 1.4, -1.4],
  ['halfCeil', 1.5, -1.4],
  ['halfFloor', 1.4, -1.5],
  ['halfExpand', 1.5, -1.5],
  ['halfTrunc', 1.4, -1.4],
  ['halfEven', 1.4, -1.4],
] as const)('1.45 and -1.45 rounded by %s', (mode, positive, negative) => {
  expect(fixRounding(1.45, 1, mode)).toBe(positive)
  expect(fixRounding(-1.45, 1, mode)).toBe(negative)
})
