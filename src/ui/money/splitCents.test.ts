/*
 * Checks how amounts in minor units, once formatted for a language, fall into the pieces of
 * `splitCents`.
 */
import { createTestIntl } from '@/wisp/intl/createTestIntl'
import type { CurrencyOptions } from '@wisp/intl'
import { splitCents } from './splitCents'

// The compact row has 131,000,000 cents, or 1.31 million, whose decimals stay with the whole. For
// usdc, 1,230,000 is 1.23.
test.each<[locale: 'en-US' | 'en-GB' | 'de-DE', amount: number, options: CurrencyOptions, pieces: string[]]>([
  ['en-US', -103_050, { currency: 'usd' }, ['-$1,030', '.50', '']],
  ['en-US', 1030, { currency: 'jpy' }, ['¥1,030', '', '']],
  // Three minor digits, none of which this language shows.
  ['en-GB', 1_234_567, { currency: 'iqd' }, ['IQD\u00a01,235', '', '']],
  ['de-DE', 1_234_567, { currency: 'chf' }, ['12.345', ',67', '\u00a0CHF']],
  ['en-US', 1_230_000, { currency: 'usdc' }, ['USDC\u00a01', '.23', '']],
  ['de-DE', 131_000_000, { currency: 'eur', notation: 'compact' }, ['1,31', '', '\u00a0Mio.\u00a0€']],
])('%s, %d, %j', (locale, amount, options, pieces) => {
  const parts = createTestIntl(locale).formatCurrencyToParts(amount, options)
  // Relies on the key order of the returned object: whole, cents, rest.
  expect(Object.values(splitCents(parts))).toEqual(pieces)
})
