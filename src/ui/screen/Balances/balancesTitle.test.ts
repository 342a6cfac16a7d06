/*
 * Tests that what is remembered for the balances title belongs to one account and mode, and that
 * slow reads cannot replace newer state. bakery and bakeryTests share an account token and differ
 * in mode, so their storage keys differ in the last part alone.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import {
  balancesTitleStore,
  publishBalancesTitle,
  rememberHasFinancialAccounts,
} from '@/session/balancesTitle/balancesTitleStore'
import { loadBalancesTitleCache } from '@/session/balancesTitle/loadBalancesTitleCache'

const bakery = { accountToken: 'acct_1', liveMode: true }
const bakeryTests = { accountToken: 'acct_1', liveMode: false }
const keyOf = (mode: string) => `balances_has_financial_accounts-acct_1-${mode}`
const state = () => balancesTitleStore.getState()

// Loading null resets the scope of the store, which the tests share.
beforeEach(async () => {
  await loadBalancesTitleCache(null)
  await AsyncStorage.clear()
})

test('the balances title is restored at the next launch, only for the same account and mode', async () => {
  await loadBalancesTitleCache(bakery)
  await rememberHasFinancialAccounts(bakery, true)
  publishBalancesTitle(bakery, 'Holdra')
  // The live scope is current, so this title for test mode must be ignored.
  publishBalancesTitle(bakeryTests, 'Balances')
  expect(state()).toEqual({ scopeKey: keyOf('live'), hasFinancialAccounts: true, title: 'Holdra' })

  await loadBalancesTitleCache(bakeryTests)
  expect(state()).toEqual({ scopeKey: keyOf('test') })

  const read = jest.spyOn(AsyncStorage, 'getItem')
  read.mockClear()
  // Two loads at once have to share a single storage read.
  await Promise.all([loadBalancesTitleCache(bakery), loadBalancesTitleCache(bakery)])
  expect(read).toHaveBeenCalledTimes(1)
  expect(state()).toEqual({ scopeKey: keyOf('live'), hasFinancialAccounts: true })
})

test('a slow storage read neither overwrites a fresh response nor leaks into the next account', async () => {
  await AsyncStorage.setItem(keyOf('live'), 'true')
  const loading = loadBalancesTitleCache(bakery)
  // Not awaited, so the fresh false is reported while the load of the stored "true" is still
  // pending.
  void rememberHasFinancialAccounts(bakery, false)
  await loading
  expect(state().hasFinancialAccounts).toBe(false)

  await loadBalancesTitleCache(null)
  await AsyncStorage.setItem(keyOf('live'), 'true')
  // The account goes away before this load is awaited, and its result must be dropped.
  const late = loadBalancesTitleCache(bakery)
  await loadBalancesTitleCache(null)
  await late
  expect(state()).toEqual({ scopeKey: null })
})
