/*
 * Converts numbers to and from decimal digit strings and rounds them there, free of binary
 * rounding errors. Results are stripped of outer zeros, which leaves zero with empty digits and
 * its point at 0; the rounding steps and the callers that test `digits` for zero rely on this.
 */
import type { RoundingMode } from '../types'

/**
 * A number in decimal form: `digits` has no leading or trailing zeros, and `point` of them come before the decimal
 * point. Money is rounded in this form, because as a binary float 1.005 is slightly less than 1.005.
 */
export type Decimal = { negative: boolean; digits: string; point: number }

export function decimalOf(value: number): Decimal {
  // String() gives the shortest text that reads back as the same number, so 1.005 yields "1005"
  // with point 1. An exponent moves the point: 1.5e-7 yields "15" with point -6.
  const text = String(Math.abs(value))
  const exponentAt = text.indexOf('e')
  const mantissa = exponentAt < 0 ? text : text.slice(0, exponentAt)
  const exponent = exponentAt < 0 ? 0 : Number(text.slice(exponentAt + 1))
  const dot = mantissa.indexOf('.')
  const digits = dot < 0 ? mantissa : mantissa.slice(0, dot) + mantissa.slice(dot + 1)
  return withoutOuterZeros(value < 0, digits, (dot < 0 ? mantissa.length : dot) + exponent)
}

export function numberOf({ negative, digits, point }: Decimal): number {
  const size = Number(`${digits || 0}e${point - digits.length}`)
  return negative ? -size : size
}

/** Keeps `places` digits after the decimal point; a negative count rounds to tens, hundreds, … */
export function roundDecimal(decimal: Decimal, places: number, mode: RoundingMode = 'halfExpand'): Decimal {
  const kept = decimal.point + places
  // Returning here when nothing is dropped also keeps 'expand' and similar modes from raising an
  // exact value.
  if (kept >= decimal.digits.length || !decimal.digits) return decimal
  const digits = kept > 0 ? decimal.digits.slice(0, kept) : ''
  if (!roundsAway(decimal, kept, mode)) return withoutOuterZeros(decimal.negative, digits, decimal.point)
  // No digit is left, so the result is one unit of the last place: 60 rounded to hundreds (-2
  // places) gets point 3, which is 100.
  if (!digits) return { ...decimal, digits: '1', point: 1 - places }
  const raised = increment(digits)
  // A carry can add a digit, as "999" becomes "1000", and the point moves with it.
  return withoutOuterZeros(decimal.negative, raised, decimal.point + raised.length - digits.length)
}

function withoutOuterZeros(negative: boolean, digits: string, point: number): Decimal {
  let start = 0
  let end = digits.length
  while (start < end && digits[start] === '0') start++
  while (end > start && digits[end - 1] === '0') end--
  return { negative, digits: digits.slice(start, end), point: start < end ? point - start : 0 }
}

function roundsAway({ digits, negative }: Decimal, kept: number, mode: RoundingMode) {
  switch (mode) {
    case 'trunc':
      return false
    case 'expand':
      return true
    case 'floor':
      return negative
    case 'ceil':
      return !negative
  }
  // With `kept` below 0 the dropped part starts with a zero, so it is less than half: 40 rounded
  // to thousands is 0.
  const first = kept < 0 ? 0 : Number(digits[kept])
  if (first !== 5) return first > 5
  if (/[1-9]/.test(digits.slice(kept + 1))) return true
  switch (mode) {
    case 'halfTrunc':
      return false
    case 'halfFloor':
      return negative
    case 'halfCeil':
      return !negative
    case 'halfEven':
      return kept > 0 && Number(digits[kept - 1]) % 2 === 1
    case 'halfExpand':
      return true
  }
}

function increment(digits: string): string {
  // Finds the last digit that is not 9: "1299" becomes "1300". All nines grow by one digit.
  const last = digits.search(/[^9]9*$/)
  if (last < 0) return `1${'0'.repeat(digits.length)}`
  return digits.slice(0, last) + (Number(digits[last]) + 1) + '0'.repeat(digits.length - last - 1)
}
