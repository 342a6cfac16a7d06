import type { IntlObject } from '@wisp/intl'

export type DecimalSeparator = '.' | ','

/** The one that groups digits where the given one separates decimals. */
export const otherSeparator = (separator: string | undefined): DecimalSeparator =>
  separator === '.' ? ',' : '.'

export type NumberMarks = { decimalSeparator: DecimalSeparator; thousandsSeparator: string }

/** How the app's language separates decimals and thousands. Some group only from five digits on. */
export function readNumberMarks(intl: Pick<IntlObject, 'formatNumber'>): NumberMarks {
  const [, thousands, decimal] = /^12(\D?)345(\D)5$/.exec(intl.formatNumber(12_345.5)) ?? []
  const decimalSeparator = decimal === ',' ? ',' : '.'
  return { decimalSeparator, thousandsSeparator: thousands || otherSeparator(decimalSeparator) }
}
