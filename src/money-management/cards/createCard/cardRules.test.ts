/*
 * Pins down the rules between a filled-in card form and the request that creates the card: which
 * currency backs it, which program issues it, where its holder may live, what makes the form
 * invalid and what is sent. The cases are mostly tables of input and expected result, called on
 * plain functions without rendering. The form cases start from `valid` and change just the fields
 * they are about, so an unexpected error or key in a result comes from those fields.
 */
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { blankCardForm, type CardFormValues } from './cardFormRecords'
import {
  chooseCardoraProgram,
  getCityForCountry,
  getPostalCodeForCountry,
  reducedShippableCountriesForMerchant,
} from './cardRules'
import { _validateCard } from './cardValidation'
import { convertFormToCardCreateInput } from './convertFormToCardCreateInput'
import { resolveCardBackingCurrency } from './resolveCardBackingCurrency'

// Order and company matter here. `ousd` falls back to `usdc` when that is the account's sole
// currency, but is unmatched once `usd` stands beside it. `usdc` is ambiguous when the account has
// both `usdc` and `ousd`, although one of them is an exact match.
test.each([
  ['usd', [], 'unmatched'],
  ['usdc', ['usdc', 'ousd'], 'ambiguous'],
  ['usd', ['usd', 'eur'], 'usd'],
  ['usdc', ['ousd', 'usd'], 'ousd'],
  ['ousd', ['usdc'], 'usdc'],
  ['ousd', ['usdc', 'usd'], 'unmatched'],
  ['usd', ['usdc'], 'usdc'],
  ['eur', ['usd'], 'unmatched'],
])('a card in %s from an account with %j is backed by: %s', (preferred, currencies, expected) => {
  const result = resolveCardBackingCurrency(preferred, currencies)
  // The third column holds either a currency or a status, so a resolved result is reduced to its
  // currency and any other to its status.
  expect(result.status === 'resolved' ? result.currency : result.status).toBe(expected)
})

const charge = { capability: 'zorvak_card', brand: 'Visa' }
const visa = { capability: 'card_cardora_fa_spend_card_tolvin', brand: 'Visa' }
const mastercard = { capability: 'card_cardora_fa_prepaid_card_holva_tarne', brand: 'MasterCard' }

// A storage account skips `charge` even when it comes first in the list. The brand is compared
// exactly, so "mastercard" finds no match and the first remaining program, `visa`, is taken. A
// credit account has no such fallback: without the charge program it gets null.
test.each([
  ['storage', undefined, [charge, visa, mastercard], visa],
  ['storage', 'MasterCard', [charge, visa, mastercard], mastercard],
  ['storage', 'mastercard', [charge, visa, mastercard], visa],
  ['credit', undefined, [visa, charge], charge],
  ['credit', undefined, [visa], null],
  [undefined, undefined, [charge], null],
])('the program for a %s account that prefers %s', (financialAccountType, network, programs, expected) => {
  const options = { programs, financialAccountType, preferredNetworkForSfaCards: network }
  expect(chooseCardoraProgram(options)).toBe(expected)
})

test('a cardholder lives in the merchant’s country, or where a US merchant’s stablecoin cards go', () => {
  expect(reducedShippableCountriesForMerchant('CA', true, true)).toEqual(['CA'])
  expect(reducedShippableCountriesForMerchant('US')).toEqual(['US'])
  expect(reducedShippableCountriesForMerchant('US', true)).toHaveLength(9)
  // The 9 stablecoin countries and the 34 extended ones share 7, so 9 + 34 - 7 = 36 remain once
  // duplicates are dropped. The first group keeps its place in front, which puts AO, the first
  // extended country, at index 9.
  const all = reducedShippableCountriesForMerchant('US', true, true)
  expect([all.length, new Set(all).size, all[9]]).toEqual([36, 36, 'AO'])
})

const silent = { error: jest.fn(), warning: jest.fn() }
const intl = createIntlObject(testIntlConfig('en-US'), silent, { track: jest.fn() })
/**
 * The blank form fails only for want of these two ids, so this is the smallest form that passes.
 */
const valid = { ...blankCardForm, cardholderId: 'ich_1', financialAccountId: 'fa_1' }

// The last column lists the complete set of errors, so an extra one fails the case too. An amount
// of 0 with an interval is an error because a limit must be above zero, and clearing it means null
// rather than 0.
test.each<[string, Partial<CardFormValues>, object]>([
  ['35 characters', { nickname: 'n'.repeat(35) }, {}],
  ['36 characters', { nickname: 'n'.repeat(36) }, { nickname: 'Nickname must be 35 characters or less' }],
  [
    'nobody and nothing to spend from',
    { cardholderId: '', financialAccountId: '' },
    { cardholderId: 'Create or select an existing cardholder.', financialAccountId: 'Required' },
  ],
  [
    'a shipment to nowhere',
    { shipCard: true },
    { 'shippingAddress.address': 'Valid address required', shipmentPhoneNumber: 'Phone number is required.' },
  ],
  [
    'a shipment with half a phone number',
    {
      shipCard: true,
      shippingAddress: { ...valid.shippingAddress, address: 'Oak St' },
      shipmentPhoneNumber: '+12',
    },
    { shipmentPhoneNumber: 'Enter a valid phone number.' },
  ],
  [
    'a limit of nothing and a category without a rule',
    { spendingLimitAmount: 0, spendingLimitInterval: 'daily', categoryRestriction: 'taxis' },
    {
      spendingLimitAmount: 'Enter both an amount and frequency, or clear both fields.',
      categoryRestrictionRule: 'Choose both a rule and category, or clear both fields.',
    },
  ],
])('checking a form: %s', (_name, values, errors) => {
  expect(_validateCard(intl, { ...valid, ...values })).toEqual({
    isValid: Object.keys(errors).length === 0,
    errors,
  })
})

const toInput = (values: Partial<CardFormValues>) =>
  convertFormToCardCreateInput({
    formValues: { ...valid, ...values },
    cardCurrency: 'usd',
    program: '',
    shippingRecipientName: 'Ada Miller',
    shippingService: 'standard',
  })

test('a request has nothing that the form left empty', () => {
  const plain = {
    cardholder: 'ich_1',
    type: 'virtual',
    currency: 'usd',
    status: 'active',
    financial_account_v2: 'fa_1',
  }
  const address = { ...valid.shippingAddress, address: 'Oak St', countryCode: 'HK' }
  // Three leftovers must vanish: a nickname of spaces, a limit amount without its interval, and an
  // address on a card that is not shipped.
  expect(toInput({ nickname: '  ', spendingLimitAmount: 100, shippingAddress: address })).toEqual(plain)
  expect(
    toInput({
      nickname: ' Van ',
      shouldActivateCard: false,
      categoryRestrictionRule: 'block',
      categoryRestriction: 'taxis',
    }),
  ).toEqual({
    ...plain,
    status: 'inactive',
    nickname: 'Van',
    spending_controls: { blocked_categories: ['taxis'] },
  })
})

test('a shipment to a country without postal codes or cities has them filled in', () => {
  const to = (countryCode: string) =>
    toInput({
      shipCard: true,
      shippingAddress: { ...valid.shippingAddress, address: 'Main St', countryCode },
    }).shipping
  // HK has a stand-by postal code but no stand-by city, so the city goes out empty; SG is the
  // reverse. What the helpers leave undefined is sent as an empty text.
  expect(to('HK')).toEqual({
    name: 'Ada Miller',
    service: 'standard',
    address: { line1: 'Main St', city: '', postal_code: '00000', country: 'HK' },
    address_validation: { mode: 'disabled' },
  })
  expect(to('SG')?.address).toMatchObject({ city: 'Singapore', postal_code: '' })
  expect([getCityForCountry('HK'), getPostalCodeForCountry('SG')]).toEqual([undefined, undefined])
})
