/*
 * Pins the rules that depend on a country: sticker fees, the countries a recipient's bank may be
 * in, the recipient's locale and the two payee checks. The functions are called directly with
 * literal arguments, so the tests share no state and can run in any order. The fee table spreads
 * its rows into positional arguments, while the other tests vary one base case to show which input
 * tips the result.
 */
import { isConfirmationOfPayeeRequired, shouldRunVerificationOfPayee } from './payeeChecks'
import { EU_PRIVATE_PREVIEW_COUNTRY_LIST, getGlobalPayoutsBankAccountCountries } from './recipientCountries'
import { recipientCountryToLocale } from './recipientLocale'
import { getNetworkStickerFees, type StickerFee } from './stickerFees'

// The first element of a row holds the positional arguments, so the trailing booleans count:
// payout_link from US to MX costs a fixed 150 with one of them, but 50 plus a variable rate of 50
// with all three. An expected undefined means that no price exists for that combination.
test.each<[Parameters<typeof getNetworkStickerFees>, StickerFee | undefined]>([
  [['local', 'US', 'US'], { fixedFee: 150, variableRateBps: 0 }],
  [['local', 'GB', 'IN'], { fixedFee: 50, variableRateBps: 75 }],
  [['wire', 'US', 'US'], { fixedFee: 2500 }],
  [['wire', 'US', 'PE'], { fixedFee: 150, variableRateBps: 125 }],
  [['wire', 'GB', 'FR'], undefined],
  [['card', 'US', 'FR'], { fixedFee: 150, variableRateBps: 75, minimumTotalFee: 200 }],
  [['instant', 'FR', 'DE'], { fixedFee: 30 }],
  [['instant', 'PL', 'DE'], undefined],
  [['crypto_wallet', 'US', 'US'], undefined],
  [['crypto_wallet', 'US', 'US', true], { fixedFee: 50, variableRateBps: 50 }],
  [['payout_link', 'US', 'MX', true, true, true], { fixedFee: 50, variableRateBps: 50 }],
  [['payout_link', 'US', 'US', true, true, true], { fixedFee: 50 }],
  [['payout_link', 'US', 'MX', true], { fixedFee: 150 }],
  [['payout_link', 'AU', 'AU'], undefined],
])('the published price of %j is %j', (payout, fee) => {
  // toEqual ignores properties that are undefined, so { fixedFee: 2500 } also accepts an undefined
  // variable rate, but not a rate of 0.
  expect(getNetworkStickerFees(...payout)).toEqual(fee)
})

test('a recipient in the preview may hold their account in any of its countries', () => {
  // Array order is compared too: the preview countries come first and the second argument is
  // appended.
  expect(getGlobalPayoutsBankAccountCountries('FR', 'US')).toEqual([...EU_PRIVATE_PREVIEW_COUNTRY_LIST, 'US'])
  expect(getGlobalPayoutsBankAccountCountries('US', 'US')).toEqual(['US'])
  expect(getGlobalPayoutsBankAccountCountries('GB')).toEqual(['GB'])
})

test('a recipient’s language follows their country', () => {
  expect(recipientCountryToLocale('BE')).toBe('en-BE')
  expect(recipientCountryToLocale('AR')).toBe('en-US')
  expect(recipientCountryToLocale('AR', 'fr-FR')).toBe('fr-FR')
})

test('the name on an account is checked where the country asks for it', () => {
  const british = { country: 'GB', eligibility: 'requires_action' }
  expect(isConfirmationOfPayeeRequired(british)).toBe(true)
  expect(isConfirmationOfPayeeRequired({ ...british, successfulRecipientVerification: true })).toBe(false)
  expect(isConfirmationOfPayeeRequired({ ...british, country: 'IE' })).toBe(false)
  expect(isConfirmationOfPayeeRequired({ ...british, eligibility: undefined })).toBe(false)

  expect(shouldRunVerificationOfPayee(true, 'DE')).toBe(true)
  // The third argument is skip, and it wins over the enabled check.
  expect(shouldRunVerificationOfPayee(true, 'DE', true)).toBe(false)
  expect(shouldRunVerificationOfPayee(false, 'DE')).toBe(false)
  expect(shouldRunVerificationOfPayee(true, 'PL')).toBe(false)
})
