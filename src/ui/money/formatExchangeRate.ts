/*
 * Writes a rate as an equation between two formatted amounts.
 */
import { getCurrencyDigits, type IntlObject } from '@wisp/intl'

/** What one whole unit of a currency buys: "$1.00 = €0.9231". */
export function formatExchangeRate(
  intl: Pick<IntlObject, 'formatCurrency'>,
  fromCurrency: string,
  toCurrency: string,
  rate: number,
): string {
  // Plain amounts are in minor units, so one whole unit is 100 for usd but 1 for jpy.
  const one = intl.formatCurrency(10 ** getCurrencyDigits(fromCurrency), { currency: fromCurrency })
  return `${one} = ${intl.formatCurrency(rate, { currency: toCurrency, arbitraryPrecision: true })}`
}
