import type { IntlObject } from '@wisp/intl'

export type DecimalSeparator = '.' | ','

/** The grouping separator that goes with the given decimal separator. */
export const otherSeparator = (separator: string | undefined): DecimalSeparator =>
  separator === '.' ? ',' : '.'

/** Thousands, in groups of two as well for Indian amounts, and decimals after the other mark. */
const groupedNumber = /^\D*[1-9]\d{0,2}([.,])((?:\d{2,3}\1)*)\d{3}(?:(?!\1)[.,](\d+))?\D*$/

/**
 * The decimal separator of a number that may have been pasted. Usually the phone's, but "1,234.50" reads the same on
 * every phone. "1,234" does not: it is only certain to be a thousand if there can be no decimals.
 */
export function findDecimalSeparator(
  text: string,
  usual: DecimalSeparator | undefined,
  mostDecimals = Infinity,
): DecimalSeparator | undefined {
  const [, mark, moreGroups, decimals] = groupedNumber.exec(text) ?? []
  const isGrouped = mostDecimals === 0 || (decimals ? decimals.length <= mostDecimals : moreGroups)
  return mark && isGrouped ? otherSeparator(mark) : usual
}

export type NumberMarks = { decimalSeparator: DecimalSeparator; thousandsSeparator: string }

/**
 * The decimal and thousands separators of the app's language. If the language does not group four-digit numbers, the
 * thousands separator is a comma, or a point when the comma is the decimal separator: "1,234,50" would be ambiguous.
 */
export function readNumberMarks(intl: Pick<IntlObject, 'formatNumber'>): NumberMarks {
  const [, thousands, decimal] = /1(\D?)234(\D?)5/.exec(formatSample(intl)) ?? []
  const decimalSeparator = decimal === ',' ? ',' : '.'
  return { decimalSeparator, thousandsSeparator: thousands || otherSeparator(decimalSeparator) }
}

function formatSample(intl: Pick<IntlObject, 'formatNumber'>): string {
  try {
    return intl.formatNumber(1234.5)
  } catch {
    return ''
  }
}
