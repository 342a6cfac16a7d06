/**
 * Maps currency codes to the number of minor units in one major unit, built from lists of codes
 * that share the same number.
 */
type CurrencyEntry = { subunit_to_unit: number }

/**
 * Codes must be separated by single spaces; a double space would add an empty code.
 */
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
