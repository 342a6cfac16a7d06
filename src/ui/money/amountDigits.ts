/** The most digits an amount may have before its decimal separator. */
export const MAX_AMOUNT_INTEGER_DIGITS = 13

export const getMaxAmountDigits = (decimalNumbers: number): number =>
  MAX_AMOUNT_INTEGER_DIGITS + decimalNumbers
