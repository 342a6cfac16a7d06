/*
 * Runs the account summary section against canned answers and checks the list it provides. The
 * shared answers describe one business with several accounts and vaults; showSection replaces
 * single answers, flags or props for each case and waits until loading ends. The cases cover order
 * and content, hidden entries, entries given by the caller, malformed fields and failed requests.
 * The last one calls findPaymentsAccount directly.
 */
import { waitFor } from '@testing-library/react-native'
import { loseConnection, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { AccountSummarySectionHeadless } from './AccountSummarySectionHeadless'
import type { PlainEntry } from './AccountSummaryEntry'
import { findPaymentsAccount } from './findPaymentsAccount'
import { balanceSummary, summaryCall } from './testSummary'

const token = tokenWith('Query_v2ListFinancialAccounts', 'Query_v2GetProgramDetails')
const value = (currency: string, amount: number) => ({ value: { currency, value: amount } })
/**
 * The two "usd" rows under payment processing must be added up, 30 + 5 = 35, and "eur" has no
 * stored value, so its total there must come out as 0.
 */
const vellast = {
  id: 'fa_payments',
  type: 'payments',
  payments: {
    balance_by_funds_type: {
      payment_processing: { available: [value('usd', 30), value('usd', 5), value('eur', 9)] },
      stored_value: { available: [value('usd', 7)] },
    },
  },
}
const business = { id: 'fa_new', type: 'storage', storage: { funds_holding_structure: 'for_benefit_of' } }

/**
 * Deliberately out of order, with mixed-case statuses. The closed account and the payments account
 * must not appear as entries of their own.
 */
const accounts: Parameters<typeof balanceSummary>[1] = [
  { id: 'fa_credit', type: 'credit', created: 100 },
  { id: 'fa_new', created: 300, status: 'PENDING', held: { usdc: 1_000_000, ousd: 2_000_000 } },
  { id: 'fa_savings', type: 'savings', created: 200, held: { usdc: 1_000_000, ousd: 2_000_000, gbp: 4 } },
  { id: 'fa_closed', created: 50, status: 'Closed' },
  { id: 'fa_payments', type: 'payments', created: 10 },
]
/**
 * Qualifies for the list as it stands. The rate of 450 is expected as 0.045, that is, divided by
 * 10_000.
 */
const vault = (id: string, more = {}) => ({
  id,
  accepted_terms: true,
  apy: 450,
  total_value: { value: 5_000_000, currency: 'usdc' },
  wallet_export_status: 'exportable',
  ...more,
})
/**
 * Keys inside the answers are in snake case, whereas the component reads them in camel case. Of
 * the three vaults only the first should be listed: the second lacks accepted terms and the third
 * has been exported.
 */
const answers: TestAnswers = {
  [summaryCall]: balanceSummary({ usd: { available: 40, reserves: 1_000 }, eur: { available: 9 } }, accounts),
  v2ListFinancialAccounts: { data: [vellast, business] },
  v2GetProgramDetails: { rate: { percentage: 3.2 } },
  'GET /v1/managed_charge_card/summary': { credit_limit: 500_000, currency: 'usd' },
  'GET /v1/crypto_investment/investment_info': {
    data: [
      vault('vault_1'),
      vault('vault_2', { accepted_terms: false }),
      vault('vault_3', { wallet_export_status: 'exported' }),
    ],
  },
}
const allFlags = {
  mmc_enable_crypto_investment_vaults: true,
  enable_stablecoin_currency_bucketing_in_ui: true,
}

type Props = Omit<Parameters<typeof AccountSummarySectionHeadless>[0], 'children' | 'token'>

/**
 * Answers in `changed` replace the shared ones by request name. Names are ids where an entry has
 * one and types otherwise, so the payments entry appears as "payments" even though it carries a
 * `financialAccountId`.
 */
async function showSection(props: Props = {}, changed: TestAnswers = {}, flags = allFlags) {
  const logic = createTestLogic({ ...answers, ...changed }, flags)
  const { result } = await logic.run(AccountSummarySectionHeadless, { token, ...props })
  await waitFor(() => expect(result.current?.accountSummary.isLoading).toBe(false))
  const { accountSummary } = result.current ?? {}
  const list = accountSummary?.accounts ?? []
  const names = list.map((entry) => ('id' in entry ? entry.id : entry.type))
  return { ...logic, result: result.current, error: accountSummary?.error, list, names }
}

test.each([null, 7])('an account whose fields are all %j leaves the others on screen', async (value) => {
  const summary = balanceSummary({ usd: { available: 40 } }, accounts)
  // Takes the field names from a generated account, so the odd account has the same fields as a
  // normal one. Only the id is kept valid, to find the entry by.
  const odd = Object.fromEntries(Object.keys(summary.data.financial_accounts[0]!).map((key) => [key, value]))
  summary.data.financial_accounts.push({ ...odd, id: 'fa_odd' } as never)
  const { names } = await showSection({}, { [summaryCall]: summary })
  expect(names).toEqual(expect.arrayContaining(['fa_savings', 'fa_odd']))
})

test('an account whose balances are missing does not show 0', async () => {
  const summary = balanceSummary({}, [{ id: 'fa_odd' }])
  const [account] = summary.data.financial_accounts
  // The pending amount is there to show that a known incoming sum does not turn an unknown balance
  // into a number; NaN marks it as unknown.
  Object.assign(account!, { available: null, inbound_pending: [{ currency: 'usd', value: 500 }] })
  const { list } = await showSection({}, { [summaryCall]: summary })
  const odd = list.find((entry) => 'id' in entry && entry.id === 'fa_odd')
  expect(odd).toMatchObject({ availableDisplayItems: [{ currency: 'usd', value: NaN }] })
})

test('lists payments, reserves, accounts by age with credit last, then vaults', async () => {
  const { list, names, result } = await showSection()
  // Savings (created 200) comes before the new account (300). The credit account is older than
  // both (100) but still goes last among the accounts.
  expect(names).toEqual(['payments', 'reserved-funds', 'fa_savings', 'fa_new', 'fa_credit', 'vault_1'])
  const [payments, reserved, savings, fresh, , earning] = list
  expect(payments).toMatchObject({
    financialAccountId: 'fa_payments',
    aggregatedAvailable: { value: 50_000, currency: 'usd' },
    byCurrency: [
      { currency: 'usd', balanceBreakdown: { paymentProcessingTotal: 35, storedValueTotal: 7 } },
      { currency: 'eur', balanceBreakdown: { paymentProcessingTotal: 9, storedValueTotal: 0 } },
    ],
  })
  // The "eur" balance has no reserves in the answers, and the array must match in length, so this
  // also checks that "eur" is left out.
  expect(reserved).toMatchObject({ byCurrency: [{ currency: 'usd', value: 1_000 }] })
  // The bucket joins both stablecoins: 1_000_000 + 2_000_000 = 3_000_000 of their units, which is
  // 300 in the bucket's smaller scale. The "gbp" amount stays separate.
  expect(savings).toMatchObject({
    interestRate: 3.2,
    availableDisplayItems: [{ type: 'bucket', aggregatedAvailable: 300 }, { currency: 'gbp' }],
  })
  // A pending account lists each currency separately.
  expect(fresh).toMatchObject({
    status: 'pending',
    fundsHoldingStructure: 'for_benefit_of',
    availableDisplayItems: [{ currency: 'usdc' }, { currency: 'ousd' }],
  })
  expect(earning).toMatchObject({ apy: 0.045, byCurrency: [{ currency: 'usdc', available: 5_000_000 }] })
  expect(result).not.toHaveProperty('managedChargeCardSummary')
})

test('shows only what the flags, permissions and props allow', async () => {
  const flags = {
    mmc_enable_crypto_investment_vaults: false,
    enable_stablecoin_currency_bucketing_in_ui: false,
  }
  // The excluded currency is in upper case to check that case is ignored.
  const props = { hidePaymentsAccounts: true, excludedCurrencies: ['OUSD'], enableManagedChargeCard: true }
  const { names, list, result, requests } = await showSection(
    props,
    { v2ListFinancialAccounts: { data: [business] } },
    flags,
  )
  // No v2 payments account exists here, so both the payments and the reserves entries disappear.
  expect(names).toEqual(['fa_savings', 'fa_new', 'fa_credit'])
  expect(list[0]).toMatchObject({
    available: [{ currency: 'usdc' }, { currency: 'ousd' }, { currency: 'gbp' }],
    availableDisplayItems: [{ currency: 'usdc' }, { currency: 'gbp' }],
  })
  expect(result?.managedChargeCardSummary).toEqual({
    isLoading: false,
    summary: { creditLimit: 500_000, currency: 'usd' },
  })
  // A closed gate must prevent the request itself, not merely hide the vaults.
  expect(requests.map(({ name }) => name)).not.toContain('GET /v1/crypto_investment/investment_info')
  // The same props with the shared answers, which do include a v2 payments account: the payments
  // entry stays and only the reserves go.
  const withPayments = await showSection(props)
  expect(withPayments.names.slice(0, 2)).toEqual(['payments', 'fa_savings'])
})

test('completes entries supplied by the caller, without fetching the balance summary', async () => {
  const given: PlainEntry = {
    type: 'financial-account',
    id: 'fa_new',
    faType: 'storage',
    status: 'open',
    displayName: 'Given',
    aggregatedAvailable: { value: 1, currency: 'usd' },
    available: [{ value: 1, currency: 'usd' }],
    inboundPending: [{ value: 2, currency: 'usd' }],
    outboundPending: [],
  }
  const { list, names, requests } = await showSection({ result: { loading: false, data: [given] } })
  // Vaults are added to the caller's entries too, while no payments or reserves entries are made
  // up for them.
  expect(names).toEqual(['fa_new', 'vault_1'])
  // The holding structure comes from the v2 account with the same id, and the pending 2 appears as
  // `incoming` beside the available 1.
  expect(list[0]).toMatchObject({
    fundsHoldingStructure: 'for_benefit_of',
    availableDisplayItems: [{ currency: 'usd', value: 1, incoming: 2 }],
  })
  expect(requests.map(({ name }) => name)).not.toContain(summaryCall)
})

test('a failed secondary request omits only its own data', async () => {
  const { names, list, reports } = await showSection(
    {},
    {
      v2ListFinancialAccounts: loseConnection,
      v2GetProgramDetails: loseConnection,
      'GET /v1/crypto_investment/investment_info': loseConnection,
    },
  )
  expect(names).toEqual(['payments', 'reserved-funds', 'fa_savings', 'fa_new', 'fa_credit'])
  // The key must be absent, not null, when the rate could not be fetched.
  expect(list[2]).not.toHaveProperty('interestRate')
  // The report is sent from an effect, hence the wait. Three requests fail, but just the vault
  // failure is reported here.
  await waitFor(() => expect(reports.error).toHaveBeenCalledTimes(1))
  expect(reports.error).toHaveBeenCalledWith(
    expect.stringMatching(/^\[AccountSummarySectionHeadless\] Failed to fetch crypto investment info: ./),
    expect.anything(),
  )
})

// An empty answer is not a request error, so it has to get its message from the last fallback in
// toAccountSummary.
test.each<[string, unknown, string]>([
  ['failed balances', loseConnection, 'Network request failed'],
  ['an empty answer', () => null, 'No account data available'],
])('%s show no list', async (_what, answer, message) => {
  const { error, names } = await showSection({}, { [summaryCall]: answer })
  expect([error?.message, names]).toEqual([expect.stringContaining(message), []])
})

// The accounts count as payments accounts even though both of their fund types are null; the
// second one must raise an error instead of being ignored.
test('throws when two accounts hold a payments balance', () => {
  const account = (id: string) => ({
    id,
    type: 'payments',
    storage: null,
    payments: { balanceByFundsType: { paymentProcessing: null, storedValue: null } },
  })
  expect(() => findPaymentsAccount([account('fa_1'), account('fa_2')])).toThrow(
    'Multiple Vellast financial accounts found',
  )
})
