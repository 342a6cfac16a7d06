/*
 * Pins the exact text of the payment formatters and the month in which a card expires, with most
 * cases sitting on a boundary.
 */
import {
  formatBankAccount,
  formatBrandName,
  formatCardExpiry,
  formatCardNumber,
  formatCryptoAddress,
  formatExpiryDate,
  formatIban,
  formatLast4Cards,
  formatPaymentMethodInfo,
  formatSortCode,
  isCardExpired,
} from './displayFormatters'

// The formatters run while this table is built, so one that throws stops the whole file from
// loading. Input that does not fit a format comes back unchanged, such as a sort code with five or
// seven digits. An address of 8 characters stays whole and one of 9 is shortened.
test.each([
  [formatBrandName('VISA'), 'Visa'],
  [formatBrandName('american_express'), 'American Express'],
  [formatLast4Cards('4242'), '•• 4242'],
  [formatPaymentMethodInfo({ type: 'card', brand: 'visa', last4: '4242' }), 'Visa •••• 4242'],
  [formatPaymentMethodInfo({ type: 'bank_account', bankName: 'Acme', last4: '6789' }), 'Acme •••• 6789'],
  [formatPaymentMethodInfo({ type: 'unknown', name: 'Wallet', last4: '0001' }), 'Wallet •••• 0001'],
  [formatBankAccount({ bankName: null, last4: '6789' }), '•••• 6789'],
  [formatCardNumber('424242424242424'), '4242 4242 4242 424'],
  [formatCardNumber(''), ''],
  [formatIban('DE89 37040044\t0532013000'), 'DE89 3704 0044 0532 0130 00'],
  [formatIban('   '), '   '],
  [formatSortCode('10 88-00'), '10-88-00'],
  [formatSortCode('10-88-0'), '10-88-0'],
  [formatSortCode('1088001'), '1088001'],
  [formatExpiryDate(1, 2027), '01 / 27'],
  [formatCardExpiry(1, 2027), '01/27'],
  [formatCardExpiry(0, 2027), null],
  [formatCryptoAddress('0x345678'), '0x345678'],
  [formatCryptoAddress('0x3456789'), '0x34...6789'],
  [formatCryptoAddress('0x3456789', 2), '0x...89'],
])('%s', (text, expected) => {
  expect(text).toBe(expected)
})

// A month or year that is absent or 0 counts as not expired.
test.each([
  [6, 2026, false],
  [5, 2026, true],
  [12, 2025, true],
  [1, 2027, false],
  [undefined, 2020, false],
  [5, 0, false],
])('a card of %s/%s in June 2026: expired is %s', (month, year, expired) => {
  // Months in `Date` start at 0, so this is June 30, the last day on which a 6/2026 card is valid.
  expect(isCardExpired(month, year, new Date(2026, 5, 30))).toBe(expired)
})
