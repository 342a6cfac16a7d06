/** The most digits an amount may have before its decimal separator. */
export const MAX_AMOUNT_INTEGER_DIGITS = 13

export const getMaxAmountDigits = (decimalNumbers: number): number =>
  MAX_AMOUNT_INTEGER_DIGITS + decimalNumbers

/** How many of an amount's last digits a field may hide, `most` at most. Only zeros: it shows all that it sends. */
export function countHideableDigits(amount: number, most: number): number {
  let digits = Math.max(0, most)
  while (digits > 0 && amount % 10 ** digits !== 0) digits--
  return digits
}
