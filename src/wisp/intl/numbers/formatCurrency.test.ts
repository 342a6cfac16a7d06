/*
 * Checks formatted amounts, the number of minor digits per currency and the conversion to minor
 * units. Amounts in the first table are in minor units, so 1050 in usd means $10.50, except where
 * `arbitraryPrecision` is set. The report functions throw, so a reported error fails its case.
 */
import { testIntlConfig } from '../testIntlConfig'
import type { CurrencyOptions } from '../types'
import { getCurrencyDigits, toMinorUnits } from './currencies'
import { formatCurrency } from './formatCurrency'

const fail = (error: unknown) => {
  throw error
}

type Locale = 'en-US' | 'de-DE' | 'ja-JP' | 'zh-Hans'

/**
 * The output can contain no-break spaces, which become plain ones so that the expected texts are
 * easy to read and type.
 */
function money(locale: Locale, amount: number, options: CurrencyOptions) {
  return formatCurrency(testIntlConfig(locale), { error: fail, warning: fail }, amount, options).replaceAll(
    '\u00a0',
    ' ',
  )
}

test.each<[locale: Locale, amount: number, options: CurrencyOptions, text: string]>([
  // The requested bound wins; the other one is adjusted.
  ['en-US', 1050, { currency: 'usd', maximumFractionDigits: 1 }, '$10.5'],
  ['en-US', 1050, { currency: 'usd', maximumFractionDigits: 0 }, '$11'],
  ['en-US', 1050, { currency: 'usd', minimumFractionDigits: 3 }, '$10.500'],
  ['de-DE', 1050, { currency: 'jpy', minimumFractionDigits: 2 }, '1.050,00 ¥'],
  ['de-DE', 1050, { currency: 'usd', minimumFractionDigits: 2, maximumFractionDigits: 1 }, '10,5 $'],
  ['en-US', 1050, { currency: 'usd', maximumFractionDigits: undefined }, '$10.50'],
  // Exchange rates are in major units and keep their digits.
  ['en-US', 1.2345, { currency: 'usd', arbitraryPrecision: true, maximumFractionDigits: 2 }, '$1.2345'],
  ['en-US', 0.92, { currency: 'eur', arbitraryPrecision: true }, '€0.92'],
  ['de-DE', 150.5, { currency: 'jpy', arbitraryPrecision: true }, '150,5 ¥'],
  ['en-US', 1234567, { currency: 'usdc', maximumFractionDigits: 6 }, 'USDC 1.234567'],
  ['en-US', 5, { currency: 'open_usd', style: 'code', maximumFractionDigits: 6 }, 'OPEN_USD 0.000005'],
  ['de-DE', 12345678, { currency: 'btc' }, '0,12345678 BTC'],
  ['en-US', 1234, { currency: 'kwd' }, 'KWD 1.234'],
  // The threshold is in minor units, and also applies to negative amounts.
  ['en-US', 1000000, { currency: 'usd', forceCompactAboveValue: 1000000 }, '$10,000.00'],
  ['en-US', -1000001, { currency: 'usd', forceCompactAboveValue: 1000000 }, '-$10K'],
  ['en-US', 99999950, { currency: 'usd', notation: 'compact' }, '$1M'],
  ['en-US', 123456, { currency: 'usd', notation: 'compact', maximumSignificantDigits: 2 }, '$1.2K'],
  // A language that does not shorten an amount keeps its whole units.
  ['de-DE', 1234567, { currency: 'eur', notation: 'compact' }, '12.346 €'],
  ['de-DE', -99999949, { currency: 'eur', notation: 'compact' }, '-999.999 €'],
  ['de-DE', 99999950, { currency: 'eur', notation: 'compact' }, '1 Mio. €'],
  ['ja-JP', 987654, { currency: 'usd', notation: 'compact' }, '$9877'],
  ['zh-Hans', 1234567, { currency: 'usd', notation: 'compact' }, 'US$1.23万'],
  ['en-US', -0.4, { currency: 'usd' }, '$0.00'],
  ['en-US', 2.5, { currency: 'jpy' }, '¥3'],
  ['en-US', -2.5, { currency: 'jpy' }, '-¥2'],
  ['en-US', 123456, { currency: 'usd', useGrouping: false }, '$1234.56'],
  ['en-US', 9007199254740991, { currency: 'usd' }, '$90,071,992,547,409.91'],
])('%s %d %j', (locale, amount, options, text) => {
  expect(money(locale, amount, options)).toBe(text)
})

// The digits are the base-10 logarithm of the units: 100,000,000 for btc gives 8. "constructor"
// exists on every plain object by inheritance, and must get the default of 2.
test.each([
  ['USD', 2],
  ['jpy', 0],
  ['Kwd', 3],
  ['usdc', 6],
  ['OPEN_USD', 6],
  ['btc', 8],
  ['constructor', 2],
])('%s has %d minor digits', (code, digits) => {
  expect(getCurrencyDigits(code)).toBe(digits)
})

// As binary floats, half of these products are a little off.
test.each([
  [1.005, 'usd', 100.5],
  [0.07, 'usd', 7],
  [-0.29, 'usd', -29],
  [8.2, 'usdc', 8_200_000],
  [1e-7, 'btc', 10],
  [150, 'jpy', 150],
  [0, 'usd', 0],
  [NaN, 'usd', NaN],
])('%d %s are %d minor units', (amount, currency, minorUnits) => {
  // toBe compares by Object.is, so NaN equals NaN, and a product that is off in its last binary
  // digit fails. Moving the decimal point of 1e-7 by 8 places gives exactly 10.
  expect(toMinorUnits(amount, currency)).toBe(minorUnits)
})
