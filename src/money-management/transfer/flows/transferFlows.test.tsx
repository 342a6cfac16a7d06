/*
 * Checks which money movements a user is offered between two endpoints. `open` renders the
 * provider hooks together inside `useFlowProviders`, and `kindsFor` passes the resulting
 * definitions to `getSelectedProviders` for one source and destination. The tables vary
 * permissions, endpoints and payout rules against defaults that allow as much as possible, so each
 * row shows what a single restriction takes away. The last tests cover the identity of the list
 * and its filter.
 */
import { renderHook } from '@testing-library/react-native'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import { createTestLogic, tokenWith } from '../../testing'
import { makeTransferFlowProvider, MockSource } from '../state/transferFlowSamples'
import { getSelectedProviders, useFlowProviders } from './selectFlows'
import {
  useV1V2BalanceTransferProvider,
  useV2FinancialAccountTransferProvider,
  useV2OutboundTransferProvider,
  useV2V1BalanceTransferProvider,
} from './transferProviders'
import { useV1PayoutProvider } from './useV1PayoutProvider'

type PayoutOptions = Parameters<typeof useV1PayoutProvider>[0]

const transfer = 'Mutation_v2CreateOutboundTransfer'
const permissions = [transfer, 'Mutation_v1Payouts', 'Mutation_v1Topups']
/**
 * One shared array, so that a rerender passes the same reference.
 */
const noAccounts: PayoutOptions['bankAccountsForCurrencyCheck'] = []

/**
 * By default the payout is as permissive as a usual merchant gets: manual payouts, not an MCA
 * user, all three permissions. A test overrides only what it is about.
 */
function open(payout: Partial<PayoutOptions> = {}, granted = permissions, flags = {}) {
  const token = tokenWith(...granted)
  // `changes` is spread last, so props given to `rerender` win over those given to `open`.
  const { result, rerender } = renderHook(
    (changes: Partial<PayoutOptions>) =>
      useFlowProviders({
        providers: [
          useV2FinancialAccountTransferProvider({ token }),
          useV2OutboundTransferProvider({ token, merchantCountry: 'US' }),
          useV1V2BalanceTransferProvider({ token }),
          useV2V1BalanceTransferProvider({ token }),
          useV1PayoutProvider({
            token,
            isMerchantOnManualPayouts: true,
            enableV2BankAccounts: false,
            defaultCurrency: 'usd',
            bankAccountsForCurrencyCheck: noAccounts,
            bankAccountsLoading: false,
            isPlexaContext: false,
            isMCAUser: false,
            ...payout,
            ...changes,
          }),
        ],
      }),
    { initialProps: {}, wrapper: createTestLogic({}, flags).Provider },
  )
  // Reads `result.current` at the time of the call, so it sees the latest render.
  const kindsFor = (source: TransferEndpoint, destination: TransferEndpoint) =>
    getSelectedProviders(result.current, source, destination).map(({ flow }) => flow)
  return { result, rerender, kindsFor }
}

// The expected kinds stand in the order in which `open` lists the providers.
test.each([
  [transfer, ['v2.financial-account-transfer', 'v2.outbound-transfer']],
  ['Mutation_v1Payouts', ['v1v2.balance-transfer', 'v1.payout']],
  ['Mutation_v1Topups', ['v2v1.balance-transfer']],
])('%s opens %j', (permission, kinds) => {
  // Providers without their permission yield a falsy value, which must not appear in the list.
  expect(open({}, [permission]).result.current.map(({ flow }) => flow)).toEqual(kinds)
})

const storage = MockSource.financialAccount()
/**
 * A financial account of type "payments" can take part in account transfers and outbound
 * transfers, but not in balance transfers, which accept "storage" alone.
 */
const other = MockSource.financialAccount({ id: 'fa_2-usd', financialAccount: { type: 'payments' } })
const savings = MockSource.financialAccount({ financialAccount: { type: 'savings' } })
const payments = MockSource.v1Payments()
const reserve = MockSource.v1Payments({ type: 'v1.refunds-and-disputes' })
const bank = MockSource.bankAccount()
/**
 * Abroad because `open` sets the merchant's country to US.
 */
const foreign = MockSource.bankAccount({ payoutMethod: { bankAccount: { country: 'CA' } } })
const nowhere = MockSource.bankAccount({ payoutMethod: { bankAccount: { country: null } } })
const external = MockSource.v1BankAccount()
const euros = { currency: 'eur' }

// An empty list means that every provider refused the pair, even where each end would be valid by
// itself, as with two currencies.
test.each<[string, TransferEndpoint, TransferEndpoint, string[]]>([
  ['two accounts', storage, other, ['v2.financial-account-transfer']],
  ['another currency', storage, MockSource.financialAccount(euros), []],
  ['savings', savings, other, []],
  ['the bank', other, bank, ['v2.outbound-transfer']],
  ['a bank abroad', storage, foreign, []],
  ['an external bank account', storage, external, []],
  ['from the payments balance', payments, storage, ['v1v2.balance-transfer']],
  ['to an account for payments', payments, other, []],
  ['to the payments balance', storage, payments, ['v2v1.balance-transfer']],
  ['a payout', payments, external, ['v1.payout']],
  ['a payout to a new kind of bank account', payments, bank, []],
  ['a payout of what is set aside', reserve, external, ['v1.payout']],
])('%s', (_what, source, destination, kinds) => {
  expect(open().kindsFor(source, destination)).toEqual(kinds)
})

test('its flag opens banks abroad, but not ones without a country', () => {
  const { kindsFor } = open({}, permissions, { mmc_enable_cross_border_obt: true })
  expect(kindsFor(storage, foreign)).toEqual(['v2.outbound-transfer'])
  // A missing country is refused before the flag is considered.
  expect(kindsFor(storage, nowhere)).toEqual([])
})

test('with automatic payouts only what is set aside can be paid out', () => {
  const { kindsFor } = open({ isMerchantOnManualPayouts: false })
  expect(kindsFor(payments, external)).toEqual([])
  expect(kindsFor(reserve, external)).toEqual(['v1.payout'])
  // An MCA user outside the Plexa context gets no payout flow at all, although manual payouts are
  // on here.
  expect(open({ isMCAUser: true }).kindsFor(payments, external)).toEqual([])
  expect(open({ isMCAUser: true, isPlexaContext: true }).kindsFor(payments, external)).toEqual(['v1.payout'])
})

// The destination has the id "ba_1", so a euro account "ba_1" is the destination itself and does
// not count. "ba_2" is another euro account and rules the default one out.
test.each<[string, Partial<PayoutOptions>, Partial<typeof external>, boolean]>([
  [
    'has no bank account of its own',
    { bankAccountsForCurrencyCheck: [{ id: 'ba_1', currency: 'eur' }] },
    {},
    true,
  ],
  ['has one', { bankAccountsForCurrencyCheck: [{ id: 'ba_2', currency: 'eur' }] }, {}, false],
  ['may have one', { bankAccountsLoading: true }, {}, false],
  ['would go to another account than the default', {}, { isDefault: false }, false],
])('euros go to the default account only if the currency %s', (_when, rules, destination, isPossible) => {
  // The source is in euros and the destination in dollars, so only the fallback rule can accept
  // the pair.
  const kinds = open(rules).kindsFor(MockSource.v1Payments(euros), { ...external, ...destination })
  expect(kinds).toEqual(isPossible ? ['v1.payout'] : [])
})

test('the flows keep their identity until one of them changes', () => {
  const { result, rerender } = open({ isMerchantOnManualPayouts: false })
  const first = result.current
  rerender({})
  // Equal rules must give the same array, not merely an equal one.
  expect(result.current).toBe(first)
  rerender({ isMerchantOnManualPayouts: true })
  // The payout was refused under the first rules, so a match proves that the changed rule got
  // through the memoization.
  expect(getSelectedProviders(result.current, payments, external)).toHaveLength(1)
})

test('"only" wins over "except", and a pair needs both ends', () => {
  const flow = makeTransferFlowProvider()
  const kinds = ['v2.outbound-transfer'] as const
  // The `undefined` entry stands for a provider that is not available and has to be skipped.
  const filter = (flowFilter?: Parameters<typeof useFlowProviders>[0]['flowFilter']) =>
    renderHook(() => useFlowProviders({ providers: [undefined, flow], flowFilter })).result.current
  expect([filter(), filter({ only: kinds, except: kinds })]).toEqual([[flow], [flow]])
  // An empty `only` lets nothing through; it does not mean "no filter".
  expect([filter({ except: kinds }), filter({ only: [] })]).toEqual([[], []])
  expect(getSelectedProviders([flow], storage, null)).toEqual([])
  expect(getSelectedProviders([flow], null, bank)).toEqual([])
})
