import { getCurrencyDigits } from '@wisp/intl'
import { isStablecoinCurrency } from '../stablecoins/isStablecoinCurrency'
import { getCldrFractionDigits } from './getCldrFractionDigits'

/** Nobody types a ten-thousandth of a cent. */
const stablecoinOffset = -4

/** How many of a currency's minor digits an amount field hides, as a number below 0; 0 for nearly all currencies. */
export function getCurrencyFieldFractionDigitOffset(currency: string): number {
  if (isStablecoinCurrency(currency)) return stablecoinOffset
  return Math.min(0, getCurrencyDigits(currency) - getCldrFractionDigits(currency))
}
