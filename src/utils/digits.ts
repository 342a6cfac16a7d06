/** Zero on the keypads for Arabic, for Persian and Urdu, and for Hindi. The other nine digits follow it. */
const zeros = [0x0660, 0x06f0, 0x0966]

const toLatinDigit = (digit: string) => {
  const code = digit.charCodeAt(0)
  return `${zeros.map((zero) => code - zero).find((value) => value >= 0 && value <= 9) ?? digit}`
}

/**
 * Reads the digits of Arabic, Persian, Urdu and Hindi keypads as 0 to 9, and the Arabic decimal mark as
 * `decimalSeparator`. The text keeps its length, so positions in it stay valid.
 */
export const toLatinDigits = (text: string, decimalSeparator = '.'): string =>
  text
    .replace(/[\u0660-\u0669\u06f0-\u06f9\u0966-\u096f]/g, toLatinDigit)
    .replaceAll('\u066b', decimalSeparator)

/** Like `toLatinDigits`, but also drops the Arabic thousands mark. */
export const toLatinNumber = (text: string): string => toLatinDigits(text.replaceAll('\u066c', ''))
