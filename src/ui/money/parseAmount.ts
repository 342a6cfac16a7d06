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
  const pieces = splitDecimals(amount, decimalSeparator, decimalNumbers).map(
    (piece) => piece.replace(/[^0-9]/g, '') || '0',
  )
  if (includesDecimals) return Number(pieces.join(''))
  const [whole = '0', decimals = '0'] = pieces
  // Concatenate strings: floating-point arithmetic could change the last digit of a large amount.
  if (decimals.length <= decimalNumbers) return Number(whole + decimals.padEnd(decimalNumbers, '0'))
  return Math.round(Number(`${whole}.${decimals}`) * 10 ** decimalNumbers)
}

function splitDecimals(
  amount: string,
  usualSeparator: DecimalSeparator | undefined,
  decimalNumbers: number,
): string[] {
  const decimalSeparator = findDecimalSeparator(amount, usualSeparator, decimalNumbers)
  if (decimalSeparator && amount.includes(decimalSeparator)) return amount.split(decimalSeparator)
  // The other separator also counts as the decimal one, unless more digits follow it than the currency has decimals.
  const pieces = amount.split(otherSeparator(decimalSeparator))
  const decimals = pieces[1]?.replace(/[^0-9]/g, '') ?? ''
  return decimalNumbers > 0 && pieces.length === 2 && decimals.length <= decimalNumbers ? pieces : [amount]
}
