import type { IntlObject } from '@wisp/intl'

export type DecimalSeparator = '.' | ','

/** The grouping separator that goes with the given decimal separator. */
export const otherSeparator = (separator: string | undefined): DecimalSeparator =>
  separator === '.' ? ',' : '.'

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
