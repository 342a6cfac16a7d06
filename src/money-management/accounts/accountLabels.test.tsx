/*
 * Checks account labels at three levels: the pure resolver, the component that fetches what its
 * props lack, and the tooltip that combines a label with a breakdown. The component tests share
 * one mocked account and one token with both read permissions. Counting the requests shows when
 * the props were enough.
 */
import { waitFor } from '@testing-library/react-native'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { BalanceBreakdownTooltipHeadless } from './BalanceBreakdownTooltipHeadless'
import {
  FinancialAccountBalanceLabelHeadless,
  type FinancialAccountBalanceLabelHeadlessProps,
} from './FinancialAccountBalanceLabelHeadless'
import {
  type FinancialAccountLabelInputs,
  resolveFinancialAccountLabel,
} from './resolveFinancialAccountLabel'

const intl = createTestIntl()

const held = (fundsHoldingStructure: string, fundsUsageType?: string) => ({
  accountType: 'storage',
  fundsHoldingStructure,
  fundsUsageType,
})

// The rows show the precedence: a non-empty name wins over the kind, an empty one does not, and
// the credit type wins over the holding structure. A type without a text of its own gets the
// generic label.
test.each<[FinancialAccountLabelInputs, string]>([
  [{ displayName: 'Taxes', accountType: 'credit' }, 'Taxes'],
  [{ displayName: '', accountType: 'credit', fundsHoldingStructure: 'for_benefit_of' }, 'Corporate card'],
  [{ accountType: 'payments' }, 'Payments balance'],
  [{ accountType: 'payments', usesPrimaryAccountLabel: true }, 'Primary account'],
  [held('demand_deposit_account'), 'Checking account'],
  [held('for_benefit_of', 'consumer'), 'Consumer account'],
  [held('for_benefit_of'), 'Business account'],
  [{ accountType: 'savings' }, 'Financial account'],
])('%j is labelled "%s"', (inputs, label) => {
  expect(resolveFinancialAccountLabel({ ...inputs, intl })).toBe(label)
})

const token = tokenWith('Query_v2RetrieveFinancialAccount', 'Query_v2ListFinancialAccounts')
/**
 * The empty name makes the label depend on the structure, which gives "Checking account".
 */
const account = {
  id: 'fa_1',
  type: 'storage',
  status: 'open',
  display_name: '',
  storage: { funds_holding_structure: 'demand_deposit_account' },
}
const answers: TestAnswers = { v2RetrieveFinancialAccount: account }

type Props = Omit<FinancialAccountBalanceLabelHeadlessProps, 'children'>

// The number is the count of requests. A null name with a null structure needs none, while a null
// name alone needs one. In the fifth row the name is undefined, so the account is fetched, yet the
// type from the props still decides the label. The last row removes the token, so nothing can be
// fetched.
test.each<[Props, string, number]>([
  [{ displayName: 'Taxes', currency: 'usd' }, 'Taxes \u2014 USD', 0],
  [{ displayName: null, type: 'payments' }, 'Payments balance', 0],
  [{ displayName: null, fundsHoldingStructure: null }, 'Financial account', 0],
  [{ displayName: null }, 'Checking account', 1],
  [{ type: 'payments', currency: 'eur' }, 'Payments balance \u2014 EUR', 1],
  [{ token: undefined }, 'Financial account', 0],
])('a balance with props %j is labelled "%s" after %i requests', async (known, formattedLabel, count) => {
  const { run, requests } = createTestLogic(answers)
  const { result } = await run(FinancialAccountBalanceLabelHeadless, {
    token,
    financialAccountId: 'fa_1',
    ...known,
  })
  await waitFor(() => expect(result.current).toEqual({ isLoading: false, error: null, formattedLabel }))
  expect(requests).toHaveLength(count)
})

test('an account whose request fails has no label', async () => {
  const { run } = createTestLogic({ v2RetrieveFinancialAccount: refuse(403, { message: 'Not yours' }) })
  const { result } = await run(FinancialAccountBalanceLabelHeadless, { token, financialAccountId: 'fa_1' })
  await waitFor(() => expect(result.current?.error?.message).toBe('Not yours'))
  expect(result.current).toMatchObject({ isLoading: false, formattedLabel: null })
})

const value = (currency: string, amount: number) => ({ value: { currency, value: amount } })
/**
 * Mocked answers use the schema's field names, such as `balance_by_funds_type`; the component
 * reads them under camel-case aliases. The eur entry is there to be left out of a usd total.
 */
const payments = {
  balance_by_funds_type: {
    payment_processing: { available: [value('usd', 30), value('eur', 9), value('usd', 5)] },
    stored_value: { available: [value('usd', 7)] },
  },
}

// Processing funds add up to 30 + 5 = 35 usd, without the 9 eur, and stored value to 7. `fa_1` is
// a storage account and so has no breakdown.
test.each([
  ['fa_payments', { paymentProcessingTotal: 35, storedValueTotal: 7, currency: 'usd' }],
  ['fa_1', undefined],
])('the balance of %s breaks down into %j', async (financialAccountId, balanceBreakdown) => {
  const { run } = createTestLogic({
    ...answers,
    v2ListFinancialAccounts: { data: [{ id: 'fa_payments', type: 'payments', payments }, account] },
  })
  const { result } = await run(BalanceBreakdownTooltipHeadless, {
    token,
    financialAccountId,
    currency: 'usd',
  })
  // Both rows expect the same name because the single-account query is mocked with the same
  // account whichever id is asked for.
  await waitFor(() =>
    expect(result.current).toEqual({ balanceBreakdown, vellastAccountName: 'Checking account' }),
  )
})
