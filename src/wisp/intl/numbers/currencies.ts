import { decimalOf, numberOf } from '../cldr/decimal'

type CurrencyEntry = { subunit_to_unit: number }

const entries = (subunit_to_unit: number, codes: string) =>
  codes.split(' ').map((code): [string, CurrencyEntry] => [code, { subunit_to_unit }])

/** Currencies whose minor unit is not a hundredth, by lower-case code. */
export const currencyTable: Readonly<Record<string, CurrencyEntry>> = Object.fromEntries([
  ...entries(1, 'bif clp djf gnf isk jpy kmf krw pyg rwf ugx uyi vnd vuv xaf xof xpf'),
  ...entries(1_000, 'bhd iqd jod kwd lyd omr tnd'),
  ...entries(10_000, 'clf uyw'),
  ...entries(1_000_000, 'eurc open_usd ousd usdc usdsui'),
  ...entries(100_000_000, 'btc xbt'),
])

const DEFAULT_DECIMAL_LENGTH = 2

/** The number of minor-unit digits of a currency: 2 for dollars and cents. The code is case-insensitive. */
export function getCurrencyDigits(code: string): number {
  const key = code.toLowerCase()
  const unit = Object.hasOwn(currencyTable, key) ? currencyTable[key]?.subunit_to_unit : undefined
  return unit ? Math.round(Math.log10(unit)) : DEFAULT_DECIMAL_LENGTH
}

/** Dollars to cents, for example. Exact and not rounded: as binary floats, 1.005 * 100 is 100.49999999999999. */
export function toMinorUnits(majorUnits: number, currency: string): number {
  const amount = decimalOf(majorUnits)
  return numberOf({ ...amount, point: amount.point + getCurrencyDigits(currency) })
}

/** The upper-case code that CLDR data uses. API records use lower case. */
export function getCurrencyISOCode(code: string): string {
  return code.toUpperCase()
}
