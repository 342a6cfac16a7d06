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
 * The amount after an edit of its text. A single key at the end moves all digits along, as on a till; whatever else
 * happens to the text, like a paste, leaves an amount to be read as it stands.
 *
 * `typed` is the text that the last edit left in the field. Someone who types fast adds to that one, before the field
 * shows what became of it.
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
  // A lone letter replaces what was selected.
  if (isOneKey || after.length === 1) {
    return parseAmount({ amount: after, decimalNumbers: 0, includesDecimals: true })
  }
  const pasted = after.startsWith(shown) ? after.slice(shown.length) : ''
  return parseAmount({ amount: pasted || after, decimalSeparator, decimalNumbers })
}
