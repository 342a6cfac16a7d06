import { parseAmount } from './parseAmount'
import type { NumberMarks } from './readNumberMarks'

export type PosNumberFormat = NumberMarks & { decimalNumbers: number }

/** `value` is in units of the last digit shown. */
export function formatPosAmount(
  value: number,
  { decimalNumbers, decimalSeparator, thousandsSeparator }: PosNumberFormat,
): string {
  const digits = String(value).padStart(decimalNumbers + 1, '0')
  const wholeLength = digits.length - decimalNumbers
  const whole = digits.slice(0, wholeLength).replace(/\B(?=(\d{3})+$)/g, thousandsSeparator)
  return decimalNumbers > 0 ? `${whole}${decimalSeparator}${digits.slice(wholeLength)}` : whole
}

/**
 * The amount after an edit of its text. A single key at the end moves all digits along, as on a till; whatever else
 * happens to the text, like a paste, leaves an amount to be read as it stands.
 */
export function editPosAmount(
  before: string,
  after: string,
  { decimalNumbers, decimalSeparator }: PosNumberFormat,
): number {
  const read = (amount: string, includesDecimals: boolean) =>
    parseAmount({ amount, decimalSeparator, decimalNumbers, includesDecimals })
  const added = after.startsWith(before) ? after.slice(before.length) : ''
  if (added.length === 1) return read(/\d/.test(added) ? after : before, true)
  // A deletion, or a key that replaces what was selected.
  if (after === before.slice(0, -1) || after.length === 1) return read(after, true)
  return read(added || after, false)
}
