import { type DecimalSeparator, findDecimalSeparator, otherSeparator } from './numberMarks'

export type AmountText = {
  amount: string
  decimalSeparator?: DecimalSeparator
  decimalNumbers: number
  /** When true, the digits are already minor units and separators are ignored. */
  includesDecimals?: boolean
}

/** Parses typed text into minor units, ignoring everything but digits and separators. */
export function parseAmount({
  amount,
  decimalSeparator,
  decimalNumbers,
  includesDecimals = false,
}: AmountText): number {
  if (includesDecimals) return Number(onlyDigits(amount))
  const [whole = '0', decimals = '0'] = splitDecimals(amount, decimalSeparator, decimalNumbers).map(
    (piece) => onlyDigits(piece) || '0',
  )
  // Concatenate strings: floating-point arithmetic could change the last digit of a large amount.
  if (decimals.length <= decimalNumbers) return Number(whole + decimals.padEnd(decimalNumbers, '0'))
  return Math.round(Number(`${whole}.${decimals}`) * 10 ** decimalNumbers)
}

const onlyDigits = (text: string) => text.replace(/[^0-9]/g, '')

function splitDecimals(
  amount: string,
  usualSeparator: DecimalSeparator | undefined,
  decimalNumbers: number,
): string[] {
  const decimalSeparator = findDecimalSeparator(amount, usualSeparator, decimalNumbers)
  if (decimalSeparator && amount.includes(decimalSeparator)) return amount.split(decimalSeparator)
  // The other separator also counts as the decimal one, unless more digits follow it than the currency has decimals.
  const pieces = amount.split(otherSeparator(decimalSeparator))
  const decimals = onlyDigits(pieces[1] ?? '')
  return decimalNumbers > 0 && pieces.length === 2 && decimals.length <= decimalNumbers ? pieces : [amount]
}
