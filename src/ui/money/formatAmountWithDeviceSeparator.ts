import { type DecimalSeparator, otherSeparator } from './numberMarks'

export type DeviceAmount = {
  /** In units of the last digit shown. */
  amount: number
  deviceDecimalSeparator: DecimalSeparator
  currencyDecimalNumbers: number
  locale: string
}

/**
 * Formats an amount for a text field. The phone's decimal keypad has one separator, whatever the app's language, so
 * that one is used for decimals, and the other (point or comma) groups the digits.
 */
export function formatAmountWithDeviceSeparator({
  amount,
  deviceDecimalSeparator,
  currencyDecimalNumbers: digits,
  locale,
}: DeviceAmount): string {
  const format = new Intl.NumberFormat(locale, {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  })
  const text = format.format(amount / 10 ** digits)
  const decimalIndex = digits > 0 ? text.length - digits - 1 : -1
  if (text[decimalIndex] === deviceDecimalSeparator) return text
  return text.replace(/[^0-9]/g, (_mark, index) =>
    index === decimalIndex ? deviceDecimalSeparator : otherSeparator(deviceDecimalSeparator),
  )
}
