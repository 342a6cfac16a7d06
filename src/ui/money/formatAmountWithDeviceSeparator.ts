import { type DecimalSeparator, otherSeparator } from './numberMarks'

export type DeviceAmount = {
  /** In units of the last digit shown. */
  amount: number
  deviceDecimalSeparator: DecimalSeparator
  currencyDecimalNumbers: number
  locale: string
}

/**
 * An amount for a text field. The phone's decimal keypad has one separator, whatever the app's language: that one has to
 * stand before the decimals, and the other of point and comma groups the digits.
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
