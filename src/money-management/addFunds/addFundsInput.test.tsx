/*
 * Runs two headless components against canned answers: the input step of adding funds, and the
 * onboarding step that offers ways to fund a new account. `openInput` and `openStep` each build a
 * fresh logic object from a table of answers, run their component and wait until loading is over,
 * so the tests start from a settled result. What a component asked for is read from the recorded
 * `requests`, what it hands on from `onSubmit`. Answers are keyed by operation name or by REST
 * route, and a test changes a case by replacing whole keys.
 */
import { waitFor } from '@testing-library/react-native'
import { refuse, type TestAnswers } from '@wisp/data/testing'
import type { RevenueSplit } from '../payouts/settings/revenueSplitting'
import { createTestLogic, tokenWith } from '../testing'
import { AddFundsInputHeadless } from './AddFundsInputHeadless'
import type { AddFundsFormValues } from './addFundsRecords'
import { FundingMethodOnboardingStepHeadless } from './FundingMethodOnboardingStepHeadless'

/**
 * `more` is spread last and replaces whole fields: `{ bank_account: null }` removes the details
 * built above instead of merging with them.
 */
const bank = (id: string, supported_currencies: string[], more: object = {}) => ({
  id,
  type: 'bank_account',
  bank_account: { bank_name: 'Hudson Bank', last4: '6789', country: 'US', supported_currencies },
  ...more,
})
const available = (currency: string, value: number) => ({ value: { currency, value } })
/**
 * Every record stands for one branch of the builders. `pm_german` is missing from the US list, so
 * its verification is undefined rather than false; `pm_bare` has no bank details and `pm_card` is
 * no bank account, so both are dropped, as is the closed `fa_2`.
 */
const answers: TestAnswers = {
  v2ListPayoutMethods: {
    data: [
      bank('pm_verified', ['usd', 'eur']),
      bank('pm_pending', []),
      bank('pm_german', ['eur']),
      bank('pm_bare', [], { bank_account: null }),
      { id: 'pm_card', type: 'card' },
    ],
  },
  v2ListUsBankAccounts: {
    data: [
      { id: 'pm_verified', verification: { status: 'verified' } },
      { id: 'pm_pending', verification: { status: 'pending' } },
    ],
  },
  v2ListFinancialAccounts: {
    data: [
      {
        id: 'fa_1',
        type: 'storage',
        status: 'open',
        balance: { available: [available('usd', 500), available('eur', 0)] },
      },
      { id: 'fa_2', type: 'storage', status: 'closed', balance: { available: [available('usd', 1)] } },
    ],
  },
}

/**
 * `changed` is merged by operation, so a test that overrides one list keeps the answers of the
 * other two.
 */
async function openInput(changed: TestAnswers = {}, flags = {}) {
  const logic = createTestLogic({ ...answers, ...changed }, flags)
  const onSubmit = jest.fn<void, [AddFundsFormValues]>()
  const { result } = await logic.run(AddFundsInputHeadless, {
    token: tokenWith(),
    defaultCurrency: 'usd',
    defaultDestinationId: 'fa_1-usd',
    onSubmit,
  })
  await waitFor(() => expect(result.current?.status).not.toBe('loading'))
  if (!result.current) throw new Error('Nothing rendered')
  // `result` is the value at this moment, not the live ref, so a state change after this point
  // does not show in it.
  return { ...logic, result: result.current, onSubmit }
}

describe('the input of adding funds', () => {
  test('offers bank accounts in a currency that they take, and each currency of the open accounts', async () => {
    const { result } = await openInput()
    expect(result.defaultDestinationId).toBe('fa_1-usd')
    // The default currency wins where the account takes it or lists none: `pm_verified` takes usd
    // and eur and gets usd, and `pm_pending` with its empty list gets usd too. `pm_german` takes
    // only eur, so it gets that.
    expect(
      result.bankAccounts?.map(({ id, currency, requiresVerification }) => [
        id,
        currency,
        requiresVerification,
      ]),
    ).toEqual([
      ['pm_verified', 'usd', false],
      ['pm_pending', 'usd', true],
      ['pm_german', 'eur', undefined],
    ])
    // Ids join account and currency, which keeps the two items of `fa_1` apart; the default
    // destination must be given in the same form. A balance of 0 still makes an item.
    expect(result.financialAccounts?.map(({ id, currency, balance }) => [id, currency, balance])).toEqual([
      ['fa_1-usd', 'usd', 500],
      ['fa_1-eur', 'eur', 0],
    ])
  })

  test('pulls nothing from a bank account that is not verified', async () => {
    const { result, onSubmit } = await openInput()
    // Narrows the result to the loaded state, in which the lists and `onSubmit` are not null.
    if (result.status !== 'success') throw new Error('Not loaded')
    const [destination] = result.financialAccounts
    if (!destination) throw new Error('No destination')
    const submit = (flowType: AddFundsFormValues['flowType'], bankIndex: number) => {
      const source = result.bankAccounts[bankIndex]
      if (source) result.onSubmit({ flowType, source, destination, amount: 100 })
    }
    submit('inboundTransfer', 1)
    expect(onSubmit).not.toHaveBeenCalled()
    // The pending account blocks a pull but not a payment from outside, which takes nothing from
    // it. `pm_german` may pass as well, because undefined means that there is nothing to verify.
    submit('externalFunding', 1)
    submit('inboundTransfer', 2)
    expect(onSubmit.mock.calls).toMatchObject([
      [{ flowType: 'externalFunding', source: { id: 'pm_pending' } }],
      [{ flowType: 'inboundTransfer', source: { id: 'pm_german' } }],
    ])
    expect(result.bankAccounts.map(result.isBankEligible)).toEqual([true, false, true])
  })

  test('asks only for accounts that can be funded, once the filter is on', async () => {
    // The answers are the same whatever types are asked for, so the filter can be seen only in the
    // input of the request.
    const typesOf = async (flags: Record<string, boolean>) => {
      const { requests } = await openInput({}, flags)
      return requests.find(({ name }) => name === 'v2ListFinancialAccounts')?.input.types
    }
    expect(await typesOf({})).toBeUndefined()
    expect(await typesOf({ mmc_enable_financial_account_types_filter: true })).toEqual([
      'storage',
      'payments',
      'accrued_fees',
      'multiprocessor_settlement',
      'credit',
    ])
  })

  test('hands on why a list failed, that of the bank accounts first', async () => {
    // Both lists are refused with different codes, so the code in the error tells which of the two
    // was taken.
    const { result } = await openInput({
      v2ListPayoutMethods: refuse(403, { code: 'no_banks' }),
      v2ListFinancialAccounts: refuse(403, { code: 'no_accounts' }),
    })
    expect(result).toMatchObject({ status: 'error', bankAccounts: null, onSubmit: null })
    expect(JSON.stringify(result.error)).toContain('no_banks')
  })
})

describe('the funding step of a new account', () => {
  // Nothing is set here; the cases below switch on one field at a time.
  const split: RevenueSplit = {
    payoutMethod: null,
    maximumTargetBalance: null,
    sourceBalancePercentage: null,
    onManualPayouts: false,
  }
  const external = 'GET /v1/accounts/:account/external_accounts'
  // The archived `pm_old` does not count as a payout destination. The card, which comes from the
  // REST route, is what makes the existing payouts worth keeping in the first case.
  const payouts: TestAnswers = {
    'GET /v1/account': { id: 'acct_1', settings: { payouts: { schedule: { interval: 'daily' } } } },
    v2ListPayoutMethods: { data: [bank('pm_old', [], { archived: true })] },
    [external]: { data: [{ object: 'card', id: 'card_1' }] },
  }
  const token = tokenWith('Query_v2ListPayoutMethods', 'Query_v1AccountsAccountExternalAccounts')

  async function openStep(more: object = {}, changed: TestAnswers = {}) {
    const logic = createTestLogic({ ...payouts, ...changed })
    // `more` comes after the defaults, so a case can also take a prop away by passing undefined.
    const { result } = await logic.run(FundingMethodOnboardingStepHeadless, {
      token,
      heldCurrencies: ['eur', 'usd'],
      isCardPaymentsActive: true,
      hasInboundTransferPermissions: true,
      revenueSplittingInput: { status: 'success', ...split },
      onUpdateRevenueSplitting: () => {},
      ...more,
    })
    await waitFor(() => expect(result.current?.isLoading).toBe(false))
    return { ...logic, result: result.current }
  }

  // The last two columns are the expected results. Pulling needs both usd among the held
  // currencies and the permission: `['eur']` with the permission gives false. Paying in by hand
  // needs just one held currency, whichever it is.
  test.each([
    [['eur', 'usd'], true, true, true],
    [['eur', 'usd'], false, false, true],
    [['eur'], true, false, true],
    [[], true, false, false],
  ])('with %j and the permission %s', async (heldCurrencies, hasPermission, isInbound, isManual) => {
    const { result } = await openStep({ heldCurrencies, hasInboundTransferPermissions: hasPermission })
    expect(result).toMatchObject({ isInboundTransferAvailable: isInbound, manualFundingAvailable: isManual })
  })

  // A target balance of 0 is a set target, unlike null, so it rules out keeping the payouts as
  // they are. In the last two cases neither option can apply, and `asks: false` expects that the
  // step loads nothing at all.
  test.each<[string, object, TestAnswers, { keep: boolean; change: boolean; asks: boolean }]>([
    ['automatic payouts to a card', {}, {}, { keep: true, change: true, asks: true }],
    [
      'no destination but an archived one',
      { onUpdateRevenueSplitting: undefined },
      { [external]: { data: [] } },
      { keep: false, change: false, asks: true },
    ],
    [
      'manual payouts',
      { revenueSplittingInput: { status: 'success', ...split, onManualPayouts: true } },
      {},
      { keep: false, change: true, asks: true },
    ],
    [
      'a target balance of 0',
      { revenueSplittingInput: { status: 'success', ...split, maximumTargetBalance: 0 } },
      {},
      { keep: false, change: true, asks: true },
    ],
    [
      'revenue that is moved on already',
      { revenueSplittingInput: { status: 'success', ...split, sourceBalancePercentage: 100 } },
      {},
      { keep: false, change: false, asks: false },
    ],
    ['no card payments', { isCardPaymentsActive: false }, {}, { keep: false, change: false, asks: false }],
  ])('offers payouts as a source: %s', async (_, more, changed, { keep, change, asks }) => {
    const { result, requests } = await openStep(more, changed)
    expect(result).toMatchObject({
      showKeepExistingPayoutsOption: keep,
      showChangePayoutSettingsOption: change,
      payoutInterval: asks ? 'daily' : undefined,
    })
    // Three requests match the three answers in `payouts`; the count of 0 shows that the step
    // decides from its props before it asks the server.
    expect(requests).toHaveLength(asks ? 3 : 0)
  })
})
