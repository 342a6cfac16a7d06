import { getCurrencyDigits } from '@wisp/intl'
import { isStablecoinCurrency } from '../../stablecoins/stablecoins'

/** The number of fraction digits normally written for a currency; 0 for an invalid code. */
export function getCldrFractionDigits(currency: string): number {
  try {
    const format = new Intl.NumberFormat('en', { style: 'currency', currency: currency.toUpperCase() })
    return format.format(1.111111).split('.')[1]?.length ?? 0
  } catch {
    return 0
  }
}

/** Stablecoins have six fraction digits, but users enter only cents. */
const stablecoinOffset = -4

/** How many more fraction digits the app counts in a currency than are normally written; -4 for a stablecoin. */
export const getCuCoFractionDigitOffset = (currency: string): number =>
  isStablecoinCurrency(currency)
    ? stablecoinOffset
    : getCurrencyDigits(currency) - getCldrFractionDigits(currency)

/** How many of a currency's minor digits an amount field hides, as a number below 0; 0 for nearly all currencies. */
export const getCurrencyFieldFractionDigitOffset = (currency: string): number =>
  Math.min(0, getCuCoFractionDigitOffset(currency))
