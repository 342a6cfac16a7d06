/*
 * Learns how a currency is written by formatting zero with and without its symbol and comparing
 * the two texts. The result is memoized until the intl object, currency or style changes.
 */
import { useMemo } from 'react'
import { type IntlObject, useIntl } from '@wisp/intl'
import type { CurrencyStyle } from '@wisp/intl/types'
import type { DecimalSeparator } from './numberMarks'

export type CurrencyMetadata = {
  symbol: string
  symbolPosition: 'left' | 'right'
  decimalSeparator: DecimalSeparator | undefined
  /** How many decimals are shown, which may be fewer than the currency has. */
  decimalNumbers: number
}

/** How the app's language writes a currency. */
export function useCurrencyMetadata(
  currency: string,
  style: CurrencyStyle = 'symbol-narrow',
): CurrencyMetadata {
  const intl = useIntl()
  return useMemo(() => readCurrencyMetadata(intl, currency, style), [intl, currency, style])
}

function readCurrencyMetadata(intl: IntlObject, currency: string, style: CurrencyStyle): CurrencyMetadata {
  const text = intl.formatCurrency(0, { currency, style })
  const number = intl.formatCurrency(0, { currency, style: 'no-currency' })
  // "$0.00" without "0.00" leaves "$"; trimming drops the space that some languages put between.
  const symbol = text.replace(number, '').trim()
  // Zero has no thousands, so a point or comma can only be the decimal separator.
  const decimalSeparator = (['.', ','] as const).find((separator) => number.includes(separator))
  // For "0.00" the decimals are 4 - 1 - 1 = 2. An empty symbol counts as left.
  return {
    symbol,
    symbolPosition: text.startsWith(symbol) ? 'left' : 'right',
    decimalSeparator,
    decimalNumbers: decimalSeparator ? number.length - number.indexOf(decimalSeparator) - 1 : 0,
  }
}
