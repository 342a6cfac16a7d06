import { getMaxAmountDigits } from './amountDigits'
import { type DecimalSeparator, otherSeparator } from './decimalSeparators'
import { formatAmountWithDeviceSeparator } from './formatAmountWithDeviceSeparator'
import { parseAmount } from './parseAmount'

export type AmountFieldFormat = {
  /** Of the phone's keypad. */
  decimalSeparator: DecimalSeparator
  /** The decimals that people see. Rupiah show none and still count in hundredths. */
  shownDigits: number
  minorDigits: number
  locale: string
  isEmptyAtZero: boolean
}

export type AmountField = {
  text: string
  /** In minor units. */
  amount: number
  /** Someone typed a point or comma; without it, all such marks are the formatter's. */
  hasTypedMark: boolean
}

export function showAmount(amount: number, format: AmountFieldFormat): AmountField {
  const text = formatAmountWithDeviceSeparator({
    amount: rescale(amount, format.minorDigits, format.shownDigits),
    deviceDecimalSeparator: format.decimalSeparator,
    currencyDecimalNumbers: format.shownDigits,
    locale: format.locale,
  })
  return { text: format.isEmptyAtZero && amount === 0 ? '' : text, amount, hasTypedMark: false }
}

/** The field with what was typed; the same field when the amount would grow too large. */
export function typeAmount(field: AmountField, text: string, format: AmountFieldFormat): AmountField {
  const { decimalSeparator, shownDigits, minorDigits } = format
  const hasTypedMark = field.hasTypedMark || /[.,]/.test(findInsertion(field.text, text))
  const shown = parseAmount({
    // What is left of "1,250.00" after a few deletions is no decimal comma.
    amount: hasTypedMark ? text : text.replaceAll(otherSeparator(decimalSeparator), ''),
    decimalSeparator,
    decimalNumbers: shownDigits,
  })
  const amount = rescale(shown, shownDigits, minorDigits)
  const fits = shown < 10 ** getMaxAmountDigits(shownDigits) && Number.isSafeInteger(amount)
  return fits ? { text, amount, hasTypedMark } : field
}

/** The same figure in another currency, as far as that one has the decimals: 12.50 dollars are 13 yen. */
export function changeCurrency(
  amount: number,
  previousMinorDigits: number,
  format: AmountFieldFormat,
): AmountField {
  const shown = rescale(amount, previousMinorDigits, format.shownDigits)
  const next = rescale(shown, format.shownDigits, format.minorDigits)
  return showAmount(Number.isSafeInteger(next) ? next : 0, format)
}

function rescale(amount: number, digits: number, nextDigits: number): number {
  return nextDigits < digits
    ? Math.round(amount / 10 ** (digits - nextDigits))
    : amount * 10 ** (nextDigits - digits)
}

function findInsertion(before: string, after: string): string {
  let start = 0
  while (start < after.length && before[start] === after[start]) start++
  let end = 0
  while (end < Math.min(before.length, after.length) - start && before.at(-1 - end) === after.at(-1 - end))
    end++
  return after.slice(start, after.length - end)
}
