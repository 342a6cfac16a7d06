/** The most digits an amount may have before its decimal separator. */
export const MAX_AMOUNT_INTEGER_DIGITS = 13

export const getMaxAmountDigits = (decimalNumbers: number): number =>
  MAX_AMOUNT_INTEGER_DIGITS + decimalNumbers

/** How many trailing digits a field may hide, up to `most`. Only zeros, so that it shows exactly what it sends. */
export function countHideableDigits(amount: number, most: number): number {
  let digits = Math.max(0, most)
  while (digits > 0 && amount % 10 ** digits !== 0) digits--
  return digits
}
