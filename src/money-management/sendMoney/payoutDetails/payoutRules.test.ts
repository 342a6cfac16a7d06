/*
 * Checks the rules beneath the payout form: when money is exchanged, how amounts are converted and
 * rounded, which limits and balance errors apply, and which account, currency and method a payout
 * starts with. Pure functions are called directly, often with tables of cases, and two hooks are
 * rendered because they keep state between calls. `limitsFor` and `choose` supply a full set of
 * arguments, so that a case states just what it varies. Amounts are in minor units.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import { MISSING_SOURCE_LIMITS_WARNING } from '../rules/minMaxMaps'
import { getAmountLimits, getDestinationAmountLimits } from './amountLimits'
import {
  getAmountValidationMessage,
  useValidatePayoutDetails,
  validateAmountLimits,
  validateAmountWithBalance,
  validatePayoutDetails,
} from './amountValidation'
import {
  pickDefaultCurrency,
  resolveInitialSourceCurrency,
  selectDefaultPayoutSource,
} from './defaultPayoutSource'
import type { InternationalSendConfig } from './InternationalSendConfig'
import { computeDestinationAmount, computeSourceAmount, shouldPerformFX } from './payoutAmounts'
import { useBidirectionalAmount } from './useBidirectionalAmount'

// Upper and lower case do not matter, and dollars and dollar coins count as the same money. An
// empty or missing currency means there is nothing to exchange yet.
test.each([
  ['USD', 'usdc', false],
  ['usdsui', 'ousd', false],
  ['usd', 'eur', true],
  ['usdc', 'eur', true],
  ['EUR', 'eur', false],
  ['', 'eur', false],
  ['usd', undefined, false],
])('money from %s to %s is exchanged: %s', (source, destination, expected) => {
  expect(shouldPerformFX(source, destination)).toBe(expected)
})

test('amounts are converted in whole minor units, halves upwards', () => {
  // The rate is stated from source to destination in both directions, so one function multiplies,
  // 500 × 0.92 = 460, and the other divides, 460 / 0.92 = 500.
  expect(computeDestinationAmount(500, 'usd', 'eur', 0.92)).toBe(460)
  expect(computeSourceAmount(460, 'eur', 'usd', 0.92)).toBe(500)
  // 100 cents are one dollar, so 150.5 yen, and the yen has no smaller unit: the half goes up to
  // 151. The next case rounds 310.5 to 311 in the same way.
  expect(computeDestinationAmount(100, 'usd', 'jpy', 150.5)).toBe(151)
  expect(computeDestinationAmount(345, 'usd', 'eur', 0.9)).toBe(311)
  // An empty amount stays empty, whereas a missing rate leaves the figure unchanged, as the next
  // line shows.
  expect(computeDestinationAmount(null, 'usd', 'eur', 0.9)).toBeNull()
  expect(computeSourceAmount(345, 'eur', 'usd', null)).toBe(345)
})

test('of two linked amounts the user types either', () => {
  const { result, rerender } = renderHook(useBidirectionalAmount, {
    initialProps: { rate: null as number | null, sourceCurrency: 'usd', destinationCurrency: 'eur' },
  })
  act(() => result.current.setDestinationAmount(460))
  expect(result.current).toMatchObject({ sourceAmount: 460, destinationAmount: 460, formattedRate: null })
  // Nothing is typed between the two renders. The new rate alone moves the source from 460 to 460
  // / 0.92 = 500, because the destination is the locked side.
  rerender({ rate: 0.92, sourceCurrency: 'usd', destinationCurrency: 'eur' })
  expect(result.current).toMatchObject({
    lockedField: 'destination',
    sourceAmount: 500,
    destinationAmount: 460,
    formattedRate: '1 USD = 0.92000 EUR',
  })
  // Typing on the other side moves the lock, and the destination becomes 100 × 0.92 = 92.
  act(() => result.current.setSourceAmount(100))
  expect(result.current).toMatchObject({ sourceAmount: 100, destinationAmount: 92 })
})

const bank = (id: string, supportedCurrencies: string[], country = 'US'): OutboundDestination => ({
  id,
  type: 'bank_account',
  bankAccount: { supportedCurrencies, country },
})

/**
 * Builds the limit functions for one pair of countries. Both share a warning mock, so a test can
 * see what was reported.
 */
function limitsFor(merchantCountry: string, recipientCountry: string, isPreview = false) {
  const reportWarning = jest.fn()
  const internationalSend: InternationalSendConfig = {
    enabled: true,
    fetchRates: jest.fn(),
    merchantDefaultCurrency: 'usd',
    merchantCountry,
    sendFlowMerchantConfigFlags: { global_payouts_eu_private_preview: isPreview },
  }
  const payout = { recipientCountry, internationalSend, reportWarning }
  // The settings can be swapped for a single call, which lets a test turn sending abroad off and
  // keep the countries.
  const ofSource = (sourceCurrency: string, config: InternationalSendConfig = internationalSend) =>
    getAmountLimits({
      ...payout,
      internationalSend: config,
      sourceCurrency,
      payoutMethodId: 'pm',
      supportedPayoutMethods: [bank('pm', ['usd'])],
      getNetwork: () => 'local',
    })
  const ofDestination = (sourceCurrency: string, destinationCurrency: string) =>
    getDestinationAmountLimits({ ...payout, sourceCurrency, destinationCurrency })
  return { ofSource, ofDestination, reportWarning }
}

// Pounds have another minimum abroad than at home.
test.each([
  ['GB', 'GB', false, 1],
  ['GB', 'US', false, 30],
  ['FR', 'DE', false, 30],
  ['GB', 'FR', true, 1],
  ['GB', 'GB', true, 30],
])('from %s to %s (EU preview: %s) the minimum is %s', (from, to, isPreview, min) => {
  // 1 is the domestic minimum and 30 the one abroad. Countries alone do not decide: Britain to
  // Britain gives 1 without the preview flag and 30 with it.
  expect(limitsFor(from, to, isPreview).ofSource('gbp')).toMatchObject({ min })
})

test('while sending abroad is off, every payout is domestic', () => {
  // The same pair gives 30 while sending abroad is on.
  expect(limitsFor('GB', 'US').ofSource('gbp', { enabled: false })).toMatchObject({ min: 1 })
})

test('only money that is exchanged on its way abroad has limits where it arrives', () => {
  // Both conditions are needed. The next line drops the exchange, the one after it the border, and
  // each then has no limits. The exact minimum is left open, so that a changed figure does not
  // break this test.
  expect(limitsFor('US', 'JP').ofDestination('usd', 'jpy')).toMatchObject({ min: expect.any(Number) })
  expect(limitsFor('US', 'JP').ofDestination('jpy', 'jpy')).toBeUndefined()
  expect(limitsFor('JP', 'JP').ofDestination('usd', 'jpy')).toBeUndefined()
})

test('a currency without limits is reported', () => {
  const { ofSource, reportWarning } = limitsFor('US', 'JP')
  // The result is undefined and not a guessed limit. `payoutDetailsResolver` then falls back to
  // `validateAmountWithBalance`, so the warning is the one sign that a limit is lacking.
  expect(ofSource('jpy')).toBeUndefined()
  expect(reportWarning).toHaveBeenCalledWith(MISSING_SOURCE_LIMITS_WARNING, {
    extras: {
      sourceCurrency: 'jpy',
      supportedNetworks: ['local'],
      needsInfoSendEmail: false,
      isCrossBorder: true,
    },
  })
})

// A missing amount is reported before a missing currency. A value of 0 counts as entered and is
// too low, not absent. Yen has no domestic limits here, so even a billion passes.
test.each([
  [undefined, 'amount_required'],
  [{ value: 500 }, 'currency_required'],
  [{ value: 0, currency: 'usd' }, 'below_minimum'],
  [{ value: 100_000_000, currency: 'usd' }, 'above_maximum'],
  [{ value: 1_000_000_000, currency: 'jpy' }, undefined],
])('the domestic limits find %j: %s', (amount, error) => {
  expect(validateAmountLimits(amount)).toMatchObject({ error, isValid: !error })
})

test('an amount may use up the balance, and an unknown balance holds nothing', () => {
  // Yen has no domestic limits, so these calls show the balance check by itself. That is also why
  // 0 passes here, while 0 in dollars is below the minimum.
  const check = (value: number, availableBalance?: number) =>
    validateAmountWithBalance({ amount: { value, currency: 'jpy' }, availableBalance }).error
  expect(check(100, 100)).toBeUndefined()
  expect(check(101, 100)).toBe('exceeds_balance')
  expect(check(1)).toBe('exceeds_balance')
  expect(check(0)).toBeUndefined()
  // Every plain object inherits `toString`, so a bare lookup in a table of messages would find a
  // function and return it. An unknown code has to throw instead.
  expect(() => getAmountValidationMessage('toString' as 'exceeds_balance')).toThrow(
    '[amountValidation] Unhandled amount validation error: toString',
  )
})

test('errors of a payout show after the first check', () => {
  const details = { amount: { value: 200, currency: 'usd' }, financialAccountId: 'fa', payoutMethodId: 'pm' }
  const account = { id: 'fa', balance: { available: [{ currency: 'usd', value: 100 }] } }
  const { result } = renderHook(() => useValidatePayoutDetails(details, account))
  // The hook already knows that 200 exceeds the balance of 100, but it shows no error until
  // `validate` is called. A form can block its button without scolding the user at once.
  expect(result.current).toMatchObject({ isValid: false, errors: {} })
  act(() => void result.current.validate(details))
  expect(result.current.errors).toEqual({ amount: 'exceeds_balance' })
  // Without an account there is no balance to exceed, but nothing to send from either.
  const withoutAccount = { ...details, financialAccountId: undefined }
  // Errors can be empty while the payout is invalid, so callers must read `isValid` and not count
  // errors.
  expect(validatePayoutDetails(withoutAccount, undefined)).toEqual({ errors: {}, isValid: false })
})

const held = (id: string, balances: Record<string, number>) => ({
  id,
  balance: { available: Object.entries(balances).map(([currency, value]) => ({ currency, value })) },
})

const allowed = ['usd', 'eur']
const choose = (options: Partial<Parameters<typeof selectDefaultPayoutSource>[0]>) => {
  // Each default candidate has a purpose: 'empty' has the right currency but no money, 'euros' has
  // money in another currency, and 'full' has both. 'unreachable' comes first among the methods
  // but has no network, so 'pm' should win.
  const found = selectDefaultPayoutSource({
    financialAccounts: [held('empty', { usd: 0 }), held('euros', { eur: 9 }), held('full', { usd: 500 })],
    payoutMethods: [bank('unreachable', ['usd']), bank('pm', ['usd'])],
    merchantCurrency: 'usd',
    initialFinancialAccountId: undefined,
    currencyAllowlist: allowed,
    getNetwork: (id) => (id === 'pm' ? 'local' : null),
    ...options,
  })
  return [found.financialAccountId, found.currency, found.payoutMethodId, found.network]
}

// An initial account beats the merchant's currency, but an unknown one is ignored. If no method
// has a network, the first is still chosen, with a null network. Without accounts the network is
// null too, although 'pm' would have one.
test.each<[string, Parameters<typeof choose>[0], ReturnType<typeof choose>]>([
  ['money in the own currency', {}, ['full', 'usd', 'pm', 'local']],
  ['the account it was opened for', { initialFinancialAccountId: 'euros' }, ['euros', 'eur', 'pm', 'local']],
  ['no such account', { initialFinancialAccountId: 'gone' }, ['full', 'usd', 'pm', 'local']],
  ['a currency that nobody holds', { merchantCurrency: 'gbp' }, ['euros', 'eur', 'pm', 'local']],
  ['a method without a network', { getNetwork: () => null }, ['full', 'usd', 'unreachable', null]],
  ['no accounts', { financialAccounts: [] }, ['', 'usd', 'pm', null]],
  ['nothing', { financialAccounts: [], payoutMethods: [], merchantCurrency: 'gbp' }, ['', 'usd', '', null]],
])('starts with %s', (_case, options, expected) => {
  expect(choose(options)).toEqual(expected)
})

test('the currency is one that the payout method can receive, if there is one', () => {
  const account = held('fa', { gbp: 1, usd: 5, eur: 0 })
  // Euros win with a balance of 0, since the method receives them, over dollars that have money
  // and are the merchant's own currency.
  expect(pickDefaultCurrency(account, bank('pm', ['eur']), 'usd', allowed)).toBe('eur')
  // Yen is not held, and pounds are held but not allowed, which leaves dollars.
  expect(pickDefaultCurrency(account, bank('pm', ['jpy']), 'gbp', allowed)).toBe('usd')
  // None of the held currencies is allowed, so the allowlist does not narrow the choice to
  // nothing: pounds stay.
  expect(pickDefaultCurrency(account, bank('pm', ['gbp']), 'gbp', ['jpy'])).toBe('gbp')
  // 'aud' is neither held nor allowed, so seeing it in a result proves that the default was used.
  const restored = {
    defaultCurrency: 'aud',
    initialCurrency: 'eur',
    hasInitialPayoutMethod: true,
    initialFinancialAccount: account,
    payoutMethod: bank('pm', ['usd']),
    merchantCurrency: undefined,
    currencyAllowlist: allowed,
  }
  // The earlier currency is kept although the method receives dollars. Pounds are not allowed, so
  // the next case picks from the account again, and without an account it ends at the default.
  expect(resolveInitialSourceCurrency(restored)).toBe('eur')
  expect(resolveInitialSourceCurrency({ ...restored, initialCurrency: 'gbp' })).toBe('usd')
  expect(
    resolveInitialSourceCurrency({ ...restored, initialCurrency: 'gbp', initialFinancialAccount: undefined }),
  ).toBe('aud')
})
