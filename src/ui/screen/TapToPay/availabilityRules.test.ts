/*
 * Checks two rules by table: how many days an Android security patch remains acceptable, and
 * whether a reader's country takes a currency.
 */
import { isCurrencySupportedForTtp } from './isCurrencySupportedForTtp'
import { getAndroidSecurityPatchDaysLeft } from './securityPatch'

// Months in Date count from zero. A patch of January 2024 lasts through January 2025, whatever its
// day: one day is left on 31 January, even at 23:00, and none on 1 February.
test.each([
  ['2024-01-05', new Date(2025, 0, 31, 23), 1],
  ['2024-01', new Date(2025, 1, 1), 0],
  ['2024-12-01', new Date(2026, 0, 3), -2],
  ['2024', new Date(2025, 0, 1), null],
  ['soon-ish', new Date(2025, 0, 1), null],
  ['', new Date(2025, 0, 1), null],
])('a phone patched on %j has, on %s, %s days left', (patch, today, days) => {
  expect(getAndroidSecurityPatchDaysLeft(patch, today)).toBe(days)
})

// Case does not matter. An unknown country or a missing currency gives no expected currency, and
// so counts as supported.
test.each([
  ['us', 'USD', true, 'usd'],
  ['US', 'eur', false, 'usd'],
  ['XX', 'eur', true, null],
  [undefined, 'eur', true, null],
  ['US', undefined, true, null],
])('a reader in %s takes %s: %s', (country, currency, supported, expectedCurrency) => {
  expect(isCurrencySupportedForTtp(country, currency)).toEqual({ supported, expectedCurrency })
})
