import { type DecimalSeparator, otherSeparator } from './numberMarks'

export type AmountText = {
  amount: string
  decimalSeparator?: DecimalSeparator
  decimalNumbers: number
  /** The digits are minor units; separators only adorn them. */
  includesDecimals?: boolean
}

/** What someone typed, in minor units. Whatever is no digit or separator does not count. */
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
  // Arithmetic would blur the last digit of a large amount.
  if (decimals.length <= decimalNumbers) return Number(whole + decimals.padEnd(decimalNumbers, '0'))
  return Math.round(Number(`${whole}.${decimals}`) * 10 ** decimalNumbers)
}

function splitDecimals(
  amount: string,
  decimalSeparator: DecimalSeparator | undefined,
  decimalNumbers: number,
): string[] {
  if (decimalSeparator && amount.includes(decimalSeparator)) return amount.split(decimalSeparator)
  // A comma typed on a keyboard with a point, or the reverse; before three digits it groups thousands.
  const pieces = amount.split(otherSeparator(decimalSeparator))
  const decimals = pieces[1]?.replace(/[^0-9]/g, '') ?? ''
  return decimalNumbers > 0 && pieces.length === 2 && decimals.length <= decimalNumbers ? pieces : [amount]
}
