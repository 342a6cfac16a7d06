import { UNKNOWN_VALUE } from '@wisp/intl'
import { findTextEdit } from '@/utils/findTextEdit'
import type { NumberMarks } from './numberMarks'
import { parseAmount } from './parseAmount'

export type PosNumberFormat = NumberMarks & { decimalNumbers: number }

export type Selection = { start: number; end: number }

/** Amounts are in units of the last digit shown. */
export type PosEntry = {
  value: number
  /** The next digit begins a new amount instead of joining this one. */
  isPrefilled: boolean
  /** Typed from its first digit on. */
  isNew: boolean
  /**
   * What the native field may hold. An edit leaves its raw text there until the native side has taken the formatted
   * one, and the next key may be faster. Ends with the text that is shown.
   */
  texts: readonly string[]
  /** The part of the shown text that the user has selected. */
  selection?: Selection | undefined
}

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
 * Returns the amount after the native field's text has become `after`. As on a cash register, a key adds or removes the
 * last digit, wherever the caret was. A pasted or filled-in text is read as a normal amount.
 */
export function editPosAmount(
  { value, isPrefilled, isNew, texts, selection }: PosEntry,
  after: string,
  format: PosNumberFormat,
): Pick<PosEntry, 'value' | 'isNew'> {
  const readDigits = (text: string) => ({
    value: parseAmount({ amount: text, decimalNumbers: 0, includesDecimals: true }),
    isNew: text.length === 1,
  })
  const readWhole = (text: string) => ({ value: parseAmount({ amount: text, ...format }), isNew: false })

  // The text that the user has edited is the one that differs least, and the newest of several.
  const [edit] = texts
    .filter((before, index) => before !== after || index === texts.length - 1)
    .map((before) => findTextEdit(before, after))
    .reverse()
    .sort((a, b) => a.removed + a.inserted.length - (b.removed + b.inserted.length))
  const { start, removed, inserted } = edit ?? { start: 0, removed: 0, inserted: after }
  const isAtEnd = start + inserted.length === after.length
  const isFilledIn = !isAtEnd && after === formatPosAmount(readWhole(after).value, format)

  if (removed === 0 && inserted.length === 1 && !isFilledIn) {
    if (!/\d/.test(inserted)) return { value, isNew }
    if (isPrefilled || value === 0) return readDigits(inserted)
    return { value: readDigits(`${value}${inserted}`).value, isNew }
  }
  if (selection) {
    const kept = (texts.at(-1) ?? '').length - (selection.end - selection.start)
    return after.length - kept <= 1 ? readDigits(after) : readWhole(after)
  }
  if (isFilledIn) return readWhole(after)
  if (removed === 0) return inserted ? readWhole(isAtEnd ? inserted : after) : { value, isNew }
  if (removed === 1 && !inserted) return { value: Math.floor(value / 10), isNew }
  return after.length === 1 ? readDigits(after) : readWhole(after)
}
