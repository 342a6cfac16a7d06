/*
 * Tests the account list and the rename flow against mocked answers, and the character rule for
 * names on its own. The list tests look at the mapped accounts and at the request's variables. The
 * rename tests record the callbacks in order, since the sequence of submit, success, error and
 * close is what callers rely on.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { FinancialAccountDetailsHeadless } from './FinancialAccountDetailsHeadless'
import { hasValidDdaFinancialAccountNameCharacters } from './financialAccountName'
import { RenameAccountFlowHeadless } from './RenameAccountFlowHeadless'

/**
 * Grants the list query only. The rename tests use it too, as that flow passes its token on
 * without narrowing it.
 */
const token = tokenWith('Query_v2ListFinancialAccounts')

describe('account details', () => {
  const storage = {
    id: 'fa_1',
    type: 'storage',
    status: 'open',
    storage: { funds_holding_structure: 'for_benefit_of' },
    feature_details: {
      storage_financial_addresses: { aba: { id: 'storage_financial_addresses_aba', status: 'active' } },
    },
    balance: { available: [{ value: { currency: 'usd', value: 5 } }] },
  }
  // The second account has neither storage nor balance, to show that missing parts are mapped to
  // undefined and empty lists.
  const answers = {
    v2ListFinancialAccounts: { data: [storage, { id: 'fa_2', type: 'credit', status: 'closed' }] },
  }

  test.each([
    [true, ['storage', 'payments', 'accrued_fees', 'multiprocessor_settlement', 'credit', 'savings']],
    [false, undefined],
  ])('request specific account types when the filter flag is on (%s)', async (isFiltered, types) => {
    const { run, requests } = createTestLogic(answers, {
      mmc_enable_financial_account_types_filter: isFiltered,
    })
    const { result } = await run(FinancialAccountDetailsHeadless, { token })
    await waitFor(() => expect(result.current?.financialAccountDetails.isLoading).toBe(false))
    const [first, second] = result.current?.financialAccountDetails.financialAccounts ?? []
    expect(first).toMatchObject({
      fundsHoldingStructure: 'for_benefit_of',
      financialAddressesBankAccountsStatus: 'active',
      available: [{ currency: 'usd', value: 5 }],
      inboundPending: [],
    })
    expect(second).toMatchObject({ id: 'fa_2', available: [], fundsHoldingStructure: undefined })
    // With the flag off the variable is absent, so the expected value is undefined.
    expect(requests[0]?.input['types']).toEqual(types)
  })

  // The skipped query neither loads nor fails, so the result is an empty list and not null, which
  // would mean loading or an error.
  test('are an empty list, without a request, for a user without permission', async () => {
    const { run, requests } = createTestLogic(answers)
    const { result } = await run(FinancialAccountDetailsHeadless, { token: tokenWith() })
    const financialAccountDetails = { isLoading: false, error: null, financialAccounts: [] }
    expect([result.current, requests]).toEqual([{ financialAccountDetails }, []])
  })
})

describe('renaming', () => {
  // Runs the flow with a mocked answer and returns the recorded callbacks with a `submit` helper.
  const rename = async (answer: unknown, currentDisplayName?: string) => {
    const calls: string[] = []
    const note = (name: string) => () => void calls.push(name)
    const logic = createTestLogic({ v2UpdateFinancialAccount: answer })
    const { result } = await logic.run(RenameAccountFlowHeadless, {
      token,
      financialAccountId: 'fa_1',
      currentDisplayName,
      onClose: note('close'),
      onSubmit: note('submit'),
      onSuccess: note('success'),
      onError: note('error'),
    })
    // Typing and submitting are separate `act` calls, so that `onSubmit` is read again after the
    // render that took in the new name. Without an argument, the initial name is submitted.
    const submit = async (name?: string) => {
      if (name !== undefined) await act(async () => result.current?.onNameChange(name))
      await act(async () => result.current?.onSubmit())
    }
    return { ...logic, calls, result, submit }
  }
  const renamed = { id: 'fa_1', display_name: 'Taxes' }

  // The limits are 1 and 50 characters, so lengths 0 and 51 fail. The last row has an unchanged
  // name, which must be rejected and not treated as nothing to do.
  test.each([
    ['', undefined, 'too_short'],
    ['x'.repeat(51), undefined, 'too_long'],
    // An over-long name that was set outside the app.
    ['x'.repeat(51), 'x'.repeat(51), 'too_long'],
  ])('rejects %j without a request', async (name, current, validationError) => {
    const { submit, result, calls, requests } = await rename(renamed, current)
    await submit(name)
    // Typing a valid name afterwards does not clear the error; only another submit would.
    await act(async () => result.current?.onNameChange('Taxes'))
    expect([result.current?.validationError, calls, requests]).toEqual([validationError, [], []])
  })

  // These are the shortest and longest names allowed. The single space also shows that nothing is
  // trimmed.
  test.each([' ', 'x'.repeat(50)])('sends %j as typed, and closes when it is done', async (name) => {
    const { submit, calls, requests } = await rename(renamed, 'Old')
    await submit(name)
    await waitFor(() => expect(calls).toEqual(['submit', 'success', 'close']))
    expect(requests[0]?.input).toMatchObject({ id: 'fa_1', display_name: name })
  })

  // Submits the initial name, so neither `onSubmit` nor a request is expected, just the close.
  test('closes at once when the name is the same', async () => {
    const { submit, calls, requests } = await rename(renamed, 'Taxes')
    await submit()
    expect([calls, requests]).toEqual([['close'], []])
  })

  // The submit callback is called before the request is sent, so it is recorded even though the
  // rename fails. No close follows.
  test('stays open and shows the error when the server rejects the name', async () => {
    const { submit, calls, result } = await rename(refuse(400, { message: 'Taken' }))
    await submit('Taxes')
    await waitFor(() => expect(result.current).toMatchObject({ mutationError: 'Taken', isSubmitting: false }))
    expect(calls).toEqual(['submit', 'error'])
  })

  // Letters, digits, spaces and `#` pass. The comma and the accented letter are outside the
  // allowed set, and an empty name fails because at least one character is required.
  test.each([
    ['Taxes #2', true],
    ['', false],
    ['Rent, food', false],
    ['Épargne', false],
  ])('the bank accepts the characters of %j: %s', (name, isValid) => {
    expect(hasValidDdaFinancialAccountNameCharacters(name)).toBe(isValid)
  })
})
