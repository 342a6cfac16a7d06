/*
 * Covers the choice of a payout route, from the balances an account holds to the currencies a
 * payout method accepts over given rails, along with wire arrival times and the order of payout
 * methods. The small fixtures below are combined so that a route fails on one side at a time.
 */
import { comparePayoutMethodOrder } from './payoutMethodPresentation'
import {
  findAvailableBalance,
  hasAnyCurrencyPayoutRoute,
  hasEligiblePayoutRoute,
  payoutMethodSupportsCurrency,
  SEND_MONEY_RAILS,
} from './payoutRoutes'
import { getWireArrivalBusinessDays } from './wireArrival'

/**
 * Holds usd with a value of 0, which must still count as holding the currency.
 */
const account = { balance: { available: [{ currency: 'usd', value: 0 }] } }
const bank = { bankAccount: { supportedCurrencies: ['usd'] } }
const card = { card: { supportedCurrencies: ['gbp'] } }
const wallet = { networkBusinessProfileWallet: {} }

test('an account may hold a currency without having any of it', () => {
  // Zero and undefined mean different things here, so a caller that tests for truthiness would
  // confuse an empty balance with a missing one.
  expect(findAvailableBalance(account, 'USD')).toBe(0)
  expect(findAvailableBalance(account, 'eur')).toBeUndefined()
  expect(findAvailableBalance(account, undefined)).toBeUndefined()
})

test('a payout method supports a currency only over the given rails', () => {
  expect(payoutMethodSupportsCurrency(card, 'GBP', SEND_MONEY_RAILS)).toBe(true)
  expect(payoutMethodSupportsCurrency(card, 'gbp', ['bank_account'])).toBe(false)
  expect(payoutMethodSupportsCurrency(wallet, 'jpy', ['network_business_profile_wallet'])).toBe(true)
  expect(payoutMethodSupportsCurrency(wallet, 'jpy', SEND_MONEY_RAILS)).toBe(false)
})

test('a route needs a currency that is both held and payable', () => {
  // Adds the wallet's rail to the usual ones, since SEND_MONEY_RAILS alone does not cover it.
  const to = (...payoutMethods: object[]) => ({
    financialAccounts: [account],
    payoutMethods,
    rails: [...SEND_MONEY_RAILS, 'network_business_profile_wallet' as const],
  })
  expect(hasEligiblePayoutRoute({ ...to(card, bank), currencies: ['eur', 'usd'] })).toBe(true)
  // The account holds usd but the card takes only gbp, so neither currency is both held and
  // payable.
  expect(hasEligiblePayoutRoute({ ...to(card), currencies: ['usd', 'gbp'] })).toBe(false)
  expect(hasEligiblePayoutRoute({ ...to(wallet), currencies: ['usd'] })).toBe(true)
  expect(hasAnyCurrencyPayoutRoute(to(card, bank))).toBe(true)
  // The wallet names no currencies, so it cannot supply one when none is given, though it accepts
  // usd when asked above.
  expect(hasAnyCurrencyPayoutRoute(to(card, wallet))).toBe(false)
})

test('a wire takes longer to some countries', () => {
  const days = [
    ['US', 'TW'],
    ['TW', 'TW'],
    ['GB', 'CO'],
    ['US', 'FR'],
  ] as const
  expect(days.map(([from, to]) => getWireArrivalBusinessDays(from, to))).toEqual([10, 1, 5, 1])
})

test('payout methods have a fixed order, with unknown ones last', () => {
  const kinds = ['link', 'wire', 'other', 'payout_link', 'local']
  // Sorting is stable and unknown kinds compare as equal, so link stays ahead of other as in the
  // input.
  expect(kinds.sort(comparePayoutMethodOrder)).toEqual(['payout_link', 'local', 'wire', 'link', 'other'])
})
