import { currencyTable } from './currencyTable'

const DEFAULT_DECIMAL_LENGTH = 2

/** How many digits of a currency's amounts are minor units: 2 for dollars and cents. Either case of the code. */
export function getCurrencyDigits(code: string): number {
  const key = code.toLowerCase()
  const unit = Object.hasOwn(currencyTable, key) ? currencyTable[key]?.subunit_to_unit : undefined
  return unit ? Math.round(Math.log10(unit)) : DEFAULT_DECIMAL_LENGTH
}
