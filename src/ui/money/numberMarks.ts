import type { IntlObject } from '@wisp/intl'

export type DecimalSeparator = '.' | ','

/** The one that groups digits where the given one separates decimals. */
export const otherSeparator = (separator: string | undefined): DecimalSeparator =>
  separator === '.' ? ',' : '.'

export type NumberMarks = { decimalSeparator: DecimalSeparator; thousandsSeparator: string }

/**
 * How the app's language separates decimals and thousands. Where it does not group four digits, a comma groups, or a
 * point if the comma is taken: "1,234,50" could not be read.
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
