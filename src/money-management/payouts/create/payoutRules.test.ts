/*
 * Checks the payout rules as pure functions on hand-built query results, without rendering or
 * requests. The cases centre on boundaries and on missing, null and zero values, and they fix the
 * order of results as well as their content.
 */
import {
  availableFundSourcesFor,
  getAllPayoutDestinations,
  getFee,
  getPayoutDestination,
  isValidPayoutAmount,
} from './payoutRules'

const entry = (currency: string, amount: number, card: number | null, bankAccount: number | null) => ({
  currency,
  amount,
  sourceTypes: { card, bankAccount },
})

// The gbp entry is dropped for its total of 0 although its card part is 200, and cad has no source
// types to draw on. The USD card precedes the eur bank account because the source type is the
// outer loop.
test('fund sources are the positive sources of positive entries, cards first', () => {
  const available = [
    entry('eur', 300, 0, 300),
    entry('USD', 900, 400, 500),
    entry('gbp', 0, 200, -200),
    { currency: 'cad', amount: 800, sourceTypes: null },
  ]
  const balance = { v1Balance: { available, instantAvailable: null } }
  const card = { sourceType: 'card', amount: 400, currency: 'USD' }
  const bank = { sourceType: 'bankAccount', amount: 500, currency: 'USD' }
  expect(availableFundSourcesFor(balance, 'standard')).toEqual([
    card,
    { sourceType: 'bankAccount', amount: 300, currency: 'eur' },
    bank,
  ])
  // The currency filter ignores case, but the result keeps the entry's own spelling.
  expect(availableFundSourcesFor(balance, 'standard', 'usd')).toEqual([card, bank])
  // A loaded balance without instant funds gives an empty list; null is kept for a balance that
  // has not loaded.
  expect(availableFundSourcesFor(balance, 'instant')).toEqual([])
  expect(availableFundSourcesFor(undefined, 'standard')).toBeNull()
})

test('an amount is valid from 100 up to its source', () => {
  const source = { sourceType: 'card', amount: 5000, currency: 'usd' } as const
  expect([99, 100, 5000, 5001, NaN].filter((amount) => isValidPayoutAmount(source, amount))).toEqual([
    100, 5000,
  ])
})

// 2000 at 150 basis points is 30, which the minimum lifts to 50. A maximum below the minimum wins
// because it is applied last. 150.015 shows that nothing is rounded, and a coupon skips even the
// minimum.
test.each([
  [{ minimum: 50 }, false, 10_001, 150.015],
  [{ minimum: 50 }, false, 2000, 50],
  [{ fixedMonetaryAmount: 25 }, false, 2000, 55],
  [{ minimum: 50, maximum: 40 }, false, 2000, 40],
  [{ minimum: 50 }, true, 2000, 0],
])('at 1.5%% with %j and coupon %s, %d costs %d', (terms, hasCoupon, amount, fee) => {
  const feeDefinition = {
    minimum: null,
    maximum: null,
    fixedMonetaryAmount: null,
    variableRateBps: 150,
    ...terms,
  }
  const merchant = {
    feeDefinition,
    hasCoupon,
    debitCardSupported: true,
    externalAccount: null,
    feePlanPermyriad: null,
  }
  expect(getFee({ ajaxInstantPayoutsMerchantData: merchant }, amount)).toBe(fee)
})

test('instant destinations keep their order, and the default is the card', () => {
  const instant = { availablePayoutMethods: ['instant'], object: null }
  const bank = {
    __typename: 'OpenapiBankAccountKelmor',
    currency: 'usd',
    bankName: 'Hudson',
    ...instant,
  } as const
  // ba_slow lacks the instant method. ba_nameless has neither digits nor a bank name, so it has no
  // description and is left out. In ba_1 the non-digits go first, then the last four of 126789
  // remain.
  const externalAccounts = [
    { ...bank, id: 'ba_slow', accountNumber: '1111', availablePayoutMethods: ['standard'] },
    { ...bank, id: 'ba_1', accountNumber: '**12-67 89*' },
    { ...bank, id: 'ba_nameless', accountNumber: '****', bankName: '' },
    {
      __typename: 'OpenapiExternalAccountCardKelmor',
      id: 'card_1',
      brand: 'visa',
      last4: '5556',
      ...instant,
    } as const,
  ]
  const data = { ajaxExternalAccounts: { externalAccounts } }
  const card = { id: 'card_1', description: 'Visa •••• 5556' }
  expect(getAllPayoutDestinations(data)).toEqual([{ id: 'ba_1', description: 'Hudson •••• 6789' }, card])
  expect(getPayoutDestination(data)).toEqual(card)
})
