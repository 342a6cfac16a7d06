/*
 * Runs both payout settings components against faked answers. The automatic transfers cases share
 * one set of defaults, and each changes only the split or the answers it is about. The
 * confirmation test goes through a failed attempt and then a successful one on the same mounted
 * component, so its steps depend on their order.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { AutoTransfersHeadless } from './AutoTransfersHeadless'
import { ConfirmChangePayoutSettingsHeadless } from './ConfirmChangePayoutSettingsHeadless'
import type { RevenueSplit } from './revenueSplitting'

/**
 * Grants each permission the two components check for, so none of their queries is skipped for
 * lack of one.
 */
const token = tokenWith(
  'Query_v2RetrieveFinancialAccount',
  'Query_v2ListPayoutMethods',
  'Query_v1AccountsAccountExternalAccounts',
  'Query_v1MoneyManagementFuturePayouts',
)
/**
 * Spreading another `scheduled(...)` over the defaults replaces the whole account answer, as both
 * use the same key.
 */
const scheduled = (interval: string) => ({
  'GET /v1/account': {
    id: 'acct_1',
    settings: { payouts: { schedule: { interval, weekly_anchor: 'monday' } } },
  },
})
const method = (id: string, bank_name: string | null, currency: string) => ({
  id,
  type: 'bank_account',
  bank_account: { bank_name, supported_currencies: [currency] },
})

/**
 * The methods are arranged so that a search for euros must pass over a bank with the wrong
 * currency and one without a name before it reaches 'Euro Bank'. 'Older Bank' also takes euros but
 * comes from the second source, so it appears only when the first yields no match.
 */
const answers = {
  ...scheduled('weekly'),
  v2RetrieveFinancialAccount: { id: 'fa_1', type: 'storage', status: 'open', display_name: 'Taxes' },
  v2ListPayoutMethods: {
    data: [
      method('pm_1', 'Dollar Bank', 'usd'),
      method('pm_2', null, 'eur'),
      method('pm_3', 'Euro Bank', 'eur'),
    ],
  },
  'GET /v1/accounts/:account/external_accounts': {
    data: [{ object: 'bank_account', id: 'ba_1', bank_name: 'Older Bank', currency: 'eur' }],
  },
}

// Each row gives a title, changes to the split, changes to the answers, and the part of the result
// to compare. The first sets both a target of 0 and 100 percent, to show that the target wins and
// that zero is not taken for missing.
it.each<[string, Partial<RevenueSplit>, TestAnswers, object]>([
  [
    'a target balance of 0',
    { maximumTargetBalance: 0, sourceBalancePercentage: 100 },
    {},
    {
      settings: {
        mode: 'automatic-target-balance',
        externalBankName: 'Euro Bank',
        config: { targetAmount: 0, percentage: null, destination: 'Taxes', weeklyAnchor: 'monday' },
      },
    },
  ],
  [
    'all of the revenue',
    { sourceBalancePercentage: 100 },
    {},
    {
      settings: {
        mode: 'automatic-percentage',
        config: { percentage: 100, isFinancialAccountDestination: true },
      },
    },
  ],
  [
    'half of the revenue',
    { sourceBalancePercentage: 50 },
    {},
    {
      settings: {
        mode: 'automatic-neither',
        config: { destination: undefined, isFinancialAccountDestination: false },
      },
    },
  ],
  [
    'manual payouts, whatever the split',
    { maximumTargetBalance: 100 },
    scheduled('manual'),
    { settings: { mode: 'manual' } },
  ],
  [
    'payout methods that fail to load',
    {},
    { v2ListPayoutMethods: loseConnection },
    { error: null, settings: { externalBankName: 'Older Bank' } },
  ],
  [
    'a schedule without an interval',
    {},
    scheduled(''),
    { error: { message: 'No interval found for automatic payout' }, settings: null },
  ],
  [
    'a schedule that fails to load',
    {},
    { 'GET /v1/account': loseConnection },
    { error: { networkError: expect.anything() }, settings: null },
  ],
])('describes %s', async (_, split, changed, expected) => {
  // The currency is uppercase while the answers use lowercase, so the cases that expect a bank
  // name also cover matching without regard to case.
  const { result } = await createTestLogic({ ...answers, ...changed }).run(AutoTransfersHeadless, {
    token,
    currency: 'EUR',
    revenueSplittingInput: {
      status: 'success',
      payoutMethod: 'fa_1',
      maximumTargetBalance: null,
      sourceBalancePercentage: null,
      onManualPayouts: false,
      ...split,
    },
  })
  // Requiring `isLoading: false` keeps the wait going past the loading results. Fields that a row
  // does not list are not compared.
  await waitFor(() => expect(result.current).toMatchObject({ isLoading: false, ...expected }))
})

it('confirms a change: names the next payout, keeps a failure, and clears it on the next attempt', async () => {
  // Only the first call rejects, and with a plain string, which exercises the wrapping into an
  // Error. Later calls return undefined, which counts as success when awaited.
  const onUpdateRevenueSplitting = jest.fn().mockRejectedValueOnce('Not allowed')
  const { result } = await createTestLogic({
    ...scheduled('manual'),
    'GET /v1/money_management/future_payouts': { data: [{ date: 300 }, { date: 100 }, { date: 200 }] },
  }).run(ConfirmChangePayoutSettingsHeadless, {
    token,
    currency: 'usd',
    financialAccountId: 'fa_1',
    onUpdateRevenueSplitting,
    revenueSplittingInput: { status: 'error', error: new Error('Down') },
  })
  // The split is in error, so `onManualPayouts` can be true only through the account's manual
  // schedule. The dates are unsorted, and 100 is the earliest.
  await waitFor(() =>
    expect(result.current).toMatchObject({ isLoading: false, nextPayoutDate: 100, onManualPayouts: true }),
  )
  // The failure shows up as a resolved false, not as a rejection. Wrapping the call in `act`
  // applies the state updates before the next line reads the result.
  await act(async () => expect(await result.current?.confirm()).toBe(false))
  expect(result.current).toMatchObject({ isSubmitting: false, error: { message: 'Not allowed' } })
  // The same component is used again, so the error from the first attempt is still in its state
  // when this one begins.
  await act(async () => expect(await result.current?.confirm()).toBe(true))
  expect(result.current?.error).toBeNull()
  // Checks the exact update sent to the host: the full 100 percent with the target balance
  // explicitly null.
  expect(onUpdateRevenueSplitting).toHaveBeenLastCalledWith({
    balanceType: 'storage',
    currency: 'usd',
    financialAccountId: 'fa_1',
    maximumTargetBalance: null,
    sourceBalancePercentage: 100,
  })
})
