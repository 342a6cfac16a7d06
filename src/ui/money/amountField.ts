import { toLatinDigits } from '@/utils/digits'
import { findTextEdit } from '@/utils/findTextEdit'
import { countHideableDigits, getMaxAmountDigits } from './amountDigits'
import { formatAmountWithDeviceSeparator } from './formatAmountWithDeviceSeparator'
import { type DecimalSeparator, findDecimalSeparator, otherSeparator } from './numberMarks'
import { parseAmount } from './parseAmount'

export type AmountFieldFormat = {
  /** The separator on the phone's keypad. */
  decimalSeparator: DecimalSeparator
  /** The number of decimals shown: 2 of a stablecoin's 6, and 0 for rupiah, although it has 2 minor digits. */
  shownDigits: number
  minorDigits: number
  locale: string
  isEmptyAtZero: boolean
}

export type AmountField = {
  text: string
  /** `text` with the formatter's grouping blanked out, so any point or comma in it is typed or a decimal separator. */
  written: string
  /** In minor units. */
  amount: number
  /** How many typed decimals are significant. */
  typedDigits: number
}

export function showAmount(amount: number, format: AmountFieldFormat): AmountField {
  const usualDigits = getTypedDigits(format)
  if (!Number.isFinite(amount) || (format.isEmptyAtZero && amount === 0)) {
    return { text: '', written: '', amount: 0, typedDigits: usualDigits }
  }
  const digits = countDecimals(amount, format)
  const typedDigits = digits > usualDigits ? format.minorDigits : usualDigits
  const text = formatAmountWithDeviceSeparator({
    amount: rescale(amount, format.minorDigits, digits),
    deviceDecimalSeparator: format.decimalSeparator,
    currencyDecimalNumbers: digits,
    locale: format.locale,
  })
  return { text, written: text.replaceAll(otherSeparator(format.decimalSeparator), ' '), amount, typedDigits }
}

/** Returns the field's state for the typed text, or the same object when the amount would be too large. */
export function typeAmount(field: AmountField, text: string, format: AmountFieldFormat): AmountField {
  const { decimalSeparator, shownDigits, minorDigits } = format
  const written = toLatinDigits(editWritten(field, text), decimalSeparator)
  // "1,250" means 1250, even in a currency with six decimals.
  const digits = written.includes(decimalSeparator) ? field.typedDigits : shownDigits
  const typed = parseAmount({ amount: written, decimalSeparator, decimalNumbers: digits })
  // What a pasted amount was read with also counts for the rest of it, once some digits are deleted.
  const pasted = findDecimalSeparator(written, decimalSeparator, digits) ?? decimalSeparator
  const ownMarks =
    pasted === decimalSeparator
      ? written
      : written.replaceAll(decimalSeparator, ' ').replaceAll(pasted, decimalSeparator)
  const amount = rescale(typed, digits, minorDigits)
  const fits = amount < 10 ** getMaxAmountDigits(minorDigits) && Number.isSafeInteger(amount)
  return fits ? { ...field, text, written: ownMarks, amount } : field
}

/**
 * Keeps the same number in a currency with other minor digits, rounded if it has fewer: 12.50 dollars become 13 yen. A
 * number that is too large becomes 0.
 */
export function keepNumber(amount: number, previousMinorDigits: number, minorDigits: number): number {
  const next = rescale(amount, previousMinorDigits, minorDigits)
  return Number.isSafeInteger(next) ? next : 0
}

export function changeCurrency(
  amount: number,
  previousMinorDigits: number,
  format: AmountFieldFormat,
): AmountField {
  const digits = getTypedDigits(format)
  const typed = rescale(amount, previousMinorDigits, digits)
  return showAmount(keepNumber(typed, digits, format.minorDigits), format)
}

/** How many typed decimals are significant. */
const getTypedDigits = ({ shownDigits, minorDigits }: AmountFieldFormat): number =>
  shownDigits === 0 ? 0 : Math.max(shownDigits, minorDigits)

/** The usual number of decimals, or more if the amount needs them. */
function countDecimals(amount: number, { shownDigits, minorDigits }: AmountFieldFormat): number {
  return Math.max(shownDigits, minorDigits - countHideableDigits(amount, minorDigits - shownDigits))
}

function rescale(amount: number, digits: number, nextDigits: number): number {
  return nextDigits < digits
    ? Math.round(amount / 10 ** (digits - nextDigits))
    : amount * 10 ** (nextDigits - digits)
}

function editWritten({ text, written }: AmountField, after: string): string {
  const { start, removed, inserted } = findTextEdit(text, after)
  return written.slice(0, start) + inserted + written.slice(start + removed)
}
