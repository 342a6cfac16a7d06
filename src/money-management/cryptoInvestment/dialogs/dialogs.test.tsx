/*
 * Runs both vault dialogs against a simulated server whose answers a test can replace, and checks
 * the step reached, the requests sent and the errors reported. `open` mounts a dialog over a
 * screen that queries the same vaults, and returns helpers to operate the dialog, read it and
 * close it. Closing removes the dialog but keeps the screen's queries mounted, so the requests
 * that follow show what the dialog wanted refreshed. `perform` has to be awaited before `current`
 * is read again, since the state has settled only then.
 */
import { act } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import type { ComponentType, ReactNode } from 'react'
import { balanceSummary, summaryCall } from '../../balances/testSummary'
import { createTestLogic, settled, tokenWith } from '../../testing'
import { vaultCall, vaultListCall, vaultRecord } from '../testVault'
import useGetCryptoInvestmentActivityQuery from '../useGetCryptoInvestmentActivityQuery'
import useGetCryptoInvestmentInfoByIdQuery from '../useGetCryptoInvestmentInfoByIdQuery'
import useGetCryptoInvestmentInfoQuery from '../useGetCryptoInvestmentInfoQuery'
import { InvestmentOnboardingDialogHeadless } from './InvestmentOnboardingDialogHeadless'
import { InvestmentWithdrawalDialogHeadless } from './InvestmentWithdrawalDialogHeadless'

const termsCall = 'POST /v1/crypto_investment/terms/:id'
const depositCall = 'POST /v1/crypto_investment/investment_deposits'
const withdrawalCall = 'POST /v1/crypto_investment/investment_withdrawals'
/**
 * A server failure without an error code, followed by a refusal that has one. The withdrawal
 * dialog passes the code on, while the reports quote the message.
 */
const broken = refuse(500, { message: 'Broken' })
const insufficient = refuse(400, { code: 'insufficient_balance', message: 'Too little' })
/**
 * Sets the terms in the list and in the single vault alike, so that the two calls do not
 * contradict each other.
 */
const accepted = {
  [vaultListCall]: { data: [vaultRecord({ accepted_terms: true })] },
  [vaultCall]: vaultRecord({ accepted_terms: true }),
}
const token = tokenWith('Query_v2SearchFlows')

type Dialog<Result> = ComponentType<{ vaultId: string; children: (result: Result) => ReactNode }>

/** Opens a dialog over a screen that shows the vaults. */
async function open<Result>(Dialog: Dialog<Result>, answers: TestAnswers) {
  // The results of these queries go unused. They are mounted so that a refetch on closing has
  // something to run again.
  function Screen({ isOpen, children }: { isOpen: boolean; children: (result: Result) => ReactNode }) {
    useGetCryptoInvestmentInfoQuery()
    useGetCryptoInvestmentInfoByIdQuery({ variables: { vaultId: 'vault_1' } })
    useGetCryptoInvestmentActivityQuery({ token, variables: { limit: 10 } })
    return isOpen ? <Dialog vaultId="vault_1">{children}</Dialog> : null
  }
  // The accounts put the selection to the test: the first one is closed although it holds money,
  // and the open one has no dollars, 700 in euros and 500 in USDC. `answers` comes last, so a
  // test's own answer replaces the default.
  const logic = createTestLogic({
    [vaultListCall]: { data: [vaultRecord()] },
    [vaultCall]: vaultRecord(),
    [summaryCall]: balanceSummary({}, [
      { id: 'fa_closed', status: 'closed', held: { usdc: 900 } },
      { id: 'fa_1', held: { usd: 0, eur: 700, usdc: 500 } },
    ]),
    v2SearchFlows: { data: [] },
    [termsCall]: { accepted_terms: true },
    [depositCall]: { id: 'dep_1' },
    [withdrawalCall]: { id: 'wd_1' },
    ...answers,
  })
  const { result, rerender } = await logic.run(Screen, { isOpen: true })
  await settled()
  const sent = (call: string) => logic.requests.filter(({ name }) => name === call)
  return {
    ...logic,
    sent,
    // A function, because each render brings a new result, and a value read once would go stale.
    current: () => {
      if (!result.current) throw new Error('The dialog is not there')
      return result.current
    },
    /** Runs one of the dialog's operations, and waits for what follows. */
    perform: async (operate: (dialog: Result) => unknown) => {
      // The promise of the operation is not awaited here. `settled` waits for what it sets off.
      await act(async () => void operate(result.current as Result))
      await settled()
    },
    reported: () => logic.reports.error.mock.calls.map(([text]) => text as string),
    /** Closes the dialog, and names what the screen beneath loads again. */
    close: async () => {
      // Requests made while the dialog was open, such as refreshed balances, are left out of the
      // count.
      const before = logic.requests.length
      await rerender({ isOpen: false })
      await settled()
      return logic.requests.slice(before).map(({ name }) => name)
    },
  }
}

describe('onboarding', () => {
  const openOnboarding = (answers: TestAnswers = {}) => open(InvestmentOnboardingDialogHeadless, answers)
  const name = 'InvestmentOnboardingDialogHeadless'

  it('accepts the terms, then deposits from the first account with money, once', async () => {
    const { current, perform, sent, close, reported } = await openOnboarding()
    // The closed account is passed over although it comes first, and USDC is preselected over the
    // empty dollar balance. The value of 105060000 millionths is 105.06 USDC.
    expect(current()).toMatchObject({
      currentStep: 'ONBOARDING',
      investmentAccountDetails: { balance: { value: 105_060_000, currency: 'usdc' }, apy: 0.045 },
      selectedAccountId: 'fa_1',
      selectedCurrency: 'usdc',
    })
    // Euros are not offered despite their balance, whereas dollars are offered without one.
    expect(current().financialAccountsResult.financialAccounts?.map(({ key }) => key)).toEqual([
      'fa_1-usd',
      'fa_1-usdc',
    ])
    // The second call comes before a new render could disable a button, so the dialog itself has
    // to hold it back.
    await perform((dialog) => Promise.all([dialog.onAcceptTerms(), dialog.onAcceptTerms()]))
    expect([current().currentStep, sent(termsCall).length]).toEqual(['DEPOSIT', 1])

    await perform((dialog) => {
      dialog.onAccountChange('fa_1', 'usd')
      dialog.onDepositAmountChange(2_500_000)
    })
    // Separate from the step before, because `onDeposit` uses the account and amount of the render
    // it belongs to.
    await perform((dialog) => {
      dialog.onDeposit()
      dialog.onDeposit()
    })
    expect(current().currentStep).toBe('DEPOSIT_SUCCESS')
    expect(sent(depositCall).map(({ input }) => input)).toMatchObject([
      { amount: '2.5', currency: 'usd', from_financial_account: 'fa_1', to_vault: 'vault_1' },
    ])
    // Sorted, since the order of the refetches does not matter here. The list is due to the
    // accepted terms, the vault and the activity to the deposit.
    expect((await close()).toSorted()).toEqual([vaultListCall, vaultCall, 'v2SearchFlows'])
    expect(reported()).toEqual([])
  })

  it('starts at the deposit once the terms are accepted, and refuses to send nothing', async () => {
    const { current, perform, sent, close, reported } = await openOnboarding(accepted)
    await perform(({ onDeposit }) => onDeposit())
    await perform(({ onDepositAmountChange }) => onDepositAmountChange(0))
    await perform(({ onDeposit }) => onDeposit())
    // With the terms accepted, the effect in the dialog moves straight on to the deposit again.
    await perform(({ goTo }) => goTo('ONBOARDING'))
    expect([current().currentStep, sent(depositCall)]).toEqual(['DEPOSIT', []])
    expect(reported()).toEqual([
      `[${name}]: Invalid deposit amount: null`,
      `[${name}]: Invalid deposit amount: 0`,
    ])
    // Nothing was sent, so nothing on the screen beneath is out of date.
    expect(await close()).toEqual([])
  })

  it('refreshes only the list of vaults when closed after the terms', async () => {
    const { perform, close } = await openOnboarding()
    await perform(({ onAcceptTerms }) => onAcceptTerms())
    expect(await close()).toEqual([vaultListCall])
  })

  // The first two calls fail while the dialog loads, which leads to the error without any
  // operation. The other two fail only once the terms or a deposit are sent.
  it.each([
    [vaultCall, broken, `[${name}] Failed to fetch crypto investment info: Broken`],
    [summaryCall, broken, `[${name}] Failed to fetch money management accounts summary: Broken`],
    [termsCall, insufficient, `[${name}]: Failed to sign crypto investment terms: Too little`],
    [depositCall, insufficient, `[${name}]: Failed to deposit crypto: Too little`],
  ])('a failure of %s ends in an error', async (call, answer, text) => {
    const { current, perform, reported, close } = await openOnboarding({ [call]: answer })
    if (call === termsCall) await perform(({ onAcceptTerms }) => onAcceptTerms())
    if (call === depositCall) {
      // One millionth is enough to pass the check for a positive amount.
      await perform(({ onDepositAmountChange }) => onDepositAmountChange(1))
      await perform(({ onDeposit }) => onDeposit())
    }
    expect([current().currentStep, reported()]).toEqual(['ERROR', [text]])
    expect(await close()).toEqual([])
  })

  it('after a lost answer repeats the same deposit, and stays a success when a refresh fails', async () => {
    const { current, perform, serve, sent } = await openOnboarding(accepted)
    await perform(({ onDepositAmountChange }) => onDepositAmountChange(8_200_000))
    // A lost connection leaves open whether the deposit was made. The summary and the vault break
    // after they have loaded once, which must not count as a failure to load.
    serve({ [depositCall]: loseConnection, [summaryCall]: broken, [vaultCall]: broken })
    await perform(({ onDeposit }) => onDeposit())
    // The balances were refreshed, in vain.
    expect(sent(summaryCall)).toHaveLength(2)
    expect(current()).toMatchObject({ currentStep: 'DEPOSIT', isOutcomeUnknown: true })

    serve({ [depositCall]: { id: 'dep_1' } })
    // Shows that the repeat does not read the input again: a null amount would be turned down as
    // invalid.
    await perform(({ onDepositAmountChange }) => onDepositAmountChange(null))
    await perform(({ onDeposit }) => onDeposit())
    expect(current()).toMatchObject({ currentStep: 'DEPOSIT_SUCCESS', isOutcomeUnknown: false })
    const [first, second] = sent(depositCall).map(({ input, headers }) => ({
      input,
      key: headers['idempotency-key'],
    }))
    // The same input under the same idempotency key lets a server recognise the repeat, so the
    // money is not moved twice.
    expect(first).toEqual({ input: expect.objectContaining({ amount: '8.2' }), key: expect.any(String) })
    expect(second).toEqual(first)
  })

  // Going back to the terms ends at the deposit too, as they are accepted. Both ways have to start
  // a new submission.
  it.each(['DEPOSIT', 'ONBOARDING'] as const)(
    'makes another deposit after going back to %s',
    async (step) => {
      const { current, perform, sent } = await openOnboarding(accepted)
      await perform(({ onDepositAmountChange }) => onDepositAmountChange(1_000_000))
      await perform(({ onDeposit }) => onDeposit())
      await perform(({ goTo }) => goTo(step))
      await perform(({ onDeposit }) => onDeposit())
      expect(current().currentStep).toBe('DEPOSIT_SUCCESS')
      const keys = sent(depositCall).map(({ headers }) => headers['idempotency-key'])
      // The amount is the same both times, so the differing keys are what makes the second deposit
      // a new one and not a repeat.
      expect(new Set(keys).size).toBe(2)
    },
  )
})

describe('withdrawing', () => {
  const openWithdrawal = (answers: TestAnswers = {}) => open(InvestmentWithdrawalDialogHeadless, answers)
  // Sets the amount and waits for the render, then submits twice in one handler, as a double press
  // would.
  const withdraw = async ({ perform }: Awaited<ReturnType<typeof openWithdrawal>>, amount: number | null) => {
    await perform(({ onWithdrawalAmountChange }) => onWithdrawalAmountChange(amount))
    await perform((dialog) => {
      dialog.onWithdraw()
      dialog.onWithdraw()
    })
  }

  it('moves the money to an account once', async () => {
    const dialog = await openWithdrawal()
    await withdraw(dialog, 100_000_000)
    expect(dialog.current().currentStep).toBe('SUCCESS')
    expect(dialog.sent(withdrawalCall).map(({ input }) => input)).toMatchObject([
      { amount: '100', currency: 'usdc', from_vault: 'vault_1', to_financial_account: 'fa_1' },
    ])
    // Unlike after onboarding, the list of vaults is not loaded again, since no terms were signed.
    expect((await dialog.close()).toSorted()).toEqual([vaultCall, 'v2SearchFlows'])
  })

  // Each row gives the server's answer, the amount entered, the expected state and the expected
  // reports. The refusal expects no report, and in the last row the answer goes unused because
  // nothing is sent.
  it.each([
    ['a refusal', insufficient, 5, { currentStep: 'ERROR', withdrawalErrorCode: 'insufficient_balance' }, []],
    [
      'a lost answer',
      loseConnection,
      5,
      { currentStep: 'WITHDRAWAL', isOutcomeUnknown: true, withdrawalErrorCode: undefined },
      ['[InvestmentWithdrawalDialogHeadless]: Failed to withdraw crypto: Network request failed'],
    ],
    [
      'no amount',
      insufficient,
      null,
      { currentStep: 'WITHDRAWAL', isOutcomeUnknown: false },
      ['[InvestmentWithdrawalDialogHeadless]: Invalid withdrawal amount: null'],
    ],
  ])('%s', async (_what, answer, amount, expected, texts) => {
    const dialog = await openWithdrawal({ [withdrawalCall]: answer })
    await withdraw(dialog, amount)
    expect(dialog.current()).toMatchObject(expected)
    // Duplicates are removed because `withdraw` submits twice, and both calls may report the same
    // invalid amount.
    expect([...new Set(dialog.reported())]).toEqual(texts)
  })

  it('a vault that does not exist is an error', async () => {
    // The request itself succeeds with null, so the dialog has to treat the absent vault as an
    // error.
    const { current } = await openWithdrawal({ [vaultCall]: null })
    expect(current()).toMatchObject({
      currentStep: 'ERROR',
      investmentAccountDetails: { error: { message: 'investmentInfo is null' } },
    })
  })
})
