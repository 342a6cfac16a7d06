export type NumberPattern = {
  prefix: string
  suffix: string
  /** Absent if negative numbers use the positive pattern with a leading minus sign. */
  negative?: { prefix: string; suffix: string }
  minimumIntegerDigits: number
  /** The number of digits per group; 0 if digits are not grouped. */
  groupSize: number
}

const DIGITS = /[#0][#0,.]*/

/** Reads a CLDR number pattern such as "¤#,##0.00;(¤#,##0.00)". */
export function parseNumberPattern(pattern: string): NumberPattern {
  const [positive = '', negative] = pattern.split(';')
  const { prefix, suffix, digits } = affixes(positive)
  const [whole = ''] = digits.split('.')
  return {
    prefix,
    suffix,
    ...(negative && { negative: affixes(negative) }),
    minimumIntegerDigits: whole.replace(/[^0]/g, '').length,
    groupSize: whole.includes(',') ? whole.length - 1 - whole.lastIndexOf(',') : 0,
  }
}

function affixes(pattern: string) {
  const digits = DIGITS.exec(pattern)
  if (!digits) throw new Error(`A number pattern without digits: "${pattern}"`)
  return {
    prefix: unquote(pattern.slice(0, digits.index)),
    suffix: unquote(pattern.slice(digits.index + digits[0].length)),
    digits: digits[0],
  }
}

/** "Mio'.'" is "Mio."; two quotes are one. */
function unquote(text: string) {
  return text.replace(/'([^']*)'/g, (_, quoted: string) => quoted || "'")
}
