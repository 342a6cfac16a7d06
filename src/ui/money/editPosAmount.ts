import { UNKNOWN_VALUE } from '@wisp/intl'
import type { NumberMarks } from './numberMarks'
import { parseAmount } from './parseAmount'

export type PosNumberFormat = NumberMarks & { decimalNumbers: number }

/** `value` is in units of the last digit shown. */
export function formatPosAmount(
  value: number,
  { decimalNumbers, decimalSeparator, thousandsSeparator }: PosNumberFormat,
): string {
  if (!Number.isFinite(value)) return UNKNOWN_VALUE
  const digits = String(value).padStart(decimalNumbers + 1, '0')
  const wholeLength = digits.length - decimalNumbers
  const whole = digits.slice(0, wholeLength).replace(/\B(?=(\d{3})+$)/g, thousandsSeparator)
  return decimalNumbers > 0 ? `${whole}${decimalSeparator}${digits.slice(wholeLength)}` : whole
}

/**
 * Returns the amount after an edit of its text. Adding or deleting one character at the end shifts all digits, as on a
 * cash register; after any other edit, such as a paste, the text is parsed as a normal amount.
 *
 * `typed` is the raw text from the previous edit. A fast typist edits that text before the field re-renders with the
 * formatted one.
 */
export function editPosAmount(
  shown: string,
  typed: string,
  after: string,
  { decimalNumbers, decimalSeparator }: PosNumberFormat,
): number {
  const isOneKey = [shown, typed].some(
    (before) => after.slice(0, -1) === before || after === before.slice(0, -1),
  )
  // A single character means that a key press replaced the selection.
  if (isOneKey || after.length === 1) {
    return parseAmount({ amount: after, decimalNumbers: 0, includesDecimals: true })
  }
  const pasted = after.startsWith(shown) ? after.slice(shown.length) : ''
  return parseAmount({ amount: pasted || after, decimalSeparator, decimalNumbers })
}
