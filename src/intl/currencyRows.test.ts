/*
 * Checks how a currency's display name is found and how the list is searched, using the real name
 * table and the platform's Intl data.
 */
import { currencyNames } from './currencyNames'
import { currencyRow, filterCurrencyRows } from './currencyRows'

// Intl rejects 'usdc' because a code must have three letters, so the English table supplies the
// name. 'constructor' guards against finding a property inherited from Object.
test.each([
  ['en-US', 'usd', 'USD – US dollars'],
  ['de-DE', 'usd', 'USD – US-Dollar'],
  ['sv-SE', 'eur', 'EUR – Euro'],
  ['de-DE', 'usdc', 'USDC – USD Coin'],
  ['de-DE', 'btc', 'BTC – Bitcoin'],
  ['en-US', 'qqq', 'QQQ'],
  ['en-US', 'constructor', 'CONSTRUCTOR'],
])('in %s the currency %s reads %s', (locale, code, fullName) => {
  expect(currencyRow(locale, code)).toEqual({ code, fullName })
})

test('searching returns the matching rows, sorted; an empty search keeps the account’s order', () => {
  const rows = ['usd', 'eur', 'aud'].map((code) => currencyRow('en-US', code))
  const codes = (search: string) => filterCurrencyRows(rows, search).map(({ code }) => code)
  expect(codes('')).toEqual(['usd', 'eur', 'aud'])
  expect(codes('DOLLAR')).toEqual(['aud', 'usd'])
  // The search text is not trimmed: the leading space matches " US dollars" but not " Australian
  // dollars".
  expect(codes(' us')).toEqual(['usd'])
  expect(codes('x')).toEqual([])
})

test('the table names 172 currencies', () => {
  expect(Object.keys(currencyNames)).toHaveLength(172)
  expect(currencyNames.ang).toEqual({ iso_code: 'ang', name: 'Netherlands Antillean Gulden' })
})
