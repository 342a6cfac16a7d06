import { getCurrencyDigits } from '@wisp/intl'
import { isStablecoinCurrency } from '../stablecoins/stablecoins'

/** The fraction digits that people write in a currency; 0 for a code that is none. */
export function getCldrFractionDigits(currency: string): number {
  try {
    const format = new Intl.NumberFormat('en', { style: 'currency', currency: currency.toUpperCase() })
    return format.format(1.111111).split('.')[1]?.length ?? 0
  } catch {
    return 0
  }
}

/** Nobody types a ten-thousandth of a cent. */
const stablecoinOffset = -4

/** How many of a currency's minor digits an amount field hides, as a number below 0; 0 for nearly all currencies. */
export function getCurrencyFieldFractionDigitOffset(currency: string): number {
  if (isStablecoinCurrency(currency)) return stablecoinOffset
  return Math.min(0, getCurrencyDigits(currency) - getCldrFractionDigits(currency))
}
