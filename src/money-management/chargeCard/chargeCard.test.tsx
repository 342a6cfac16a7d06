/*
 * Tests autopay through its component and two helpers directly. One setup serves a fixed mix of
 * accounts and banks, and varies only the saved configuration; on it the tests check which sources
 * are offered, which is preselected and what a save sends. The tables at the end check the amount
 * owed on a balance and the status of a due date, neither of which needs the component.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { AutopayHeadless } from './AutopayHeadless'
import { getPaymentDueDateStatus } from './getPaymentDueDateStatus'
import { getPostedCreditBalance, type PaymentMethod } from './paymentMethods'

const read = 'GET /v1/managed_charge_card/autopay'
const write = 'POST /v1/managed_charge_card/autopay'
/**
 * The answer for a business that has no autopay configuration yet.
 */
const none = refuse(404, { code: 'mcc_autopay_configuration_not_found' })

const account = (id: string, type: string, ...currencies: string[]) => ({
  id,
  type,
  status: 'open',
  balance: { available: currencies.map((currency) => ({ value: { currency, value: 100 } })) },
})
/**
 * `reference` is the id that the same account has in the REST API; without one the field stays
 * undefined.
 */
const bank = (id: string, reference?: string, country = 'US', currency = 'usd') => ({
  id,
  type: 'bank_account',
  alternative_reference: reference && { id: reference },
  bank_account: { country, supported_currencies: [currency] },
})
const configured = (preferred_source_type: string, preferred_source_token: string) => ({
  id: 'mcc_1',
  preferred_source_type,
  preferred_source_token,
})

/**
 * Each entry stands for one rule. `fa_card` is a credit account, and `fa_1` holds euros besides
 * dollars. `pm_verified` and `pm_waiting` find their verification through their reference,
 * `pm_failed` through its own id. `pm_unlisted` has no verification entry, and `pm_pounds` has the
 * wrong currency.
 */
async function open(saved: unknown) {
  const logic = createTestLogic({
    v2ListFinancialAccounts: {
      data: [
        account('fa_card', 'credit', 'usd'),
        account('fa_1', 'storage', 'eur', 'usd'),
        account('fa_2', 'storage', 'usd'),
      ],
    },
    v2ListPayoutMethods: {
      data: [
        bank('pm_verified', 'ba_1'),
        bank('pm_waiting', 'ba_2'),
        bank('pm_failed'),
        bank('pm_unlisted'),
        bank('pm_pounds', undefined, 'GB', 'gbp'),
      ],
    },
    v2ListUsBankAccounts: {
      data: Object.entries({ ba_1: 'verified', ba_2: 'unverified', pm_failed: 'failed' }).map(
        ([id, status]) => ({ id, verification: { status } }),
      ),
    },
    [read]: saved,
  })
  const onSave = jest.fn()
  const token = tokenWith(
    'Query_v2ListFinancialAccounts',
    'Query_v2ListPayoutMethods',
    'Query_v2ListUsBankAccounts',
  )
  const { result } = await logic.run(AutopayHeadless, {
    token,
    destinationFinancialAccount: 'fa_card',
    onSave,
  })
  await waitFor(() => expect(result.current?.isLoading).toBe(false))
  return { ...logic, result, onSave }
}

it('offers dollar balances other than credit, then dollar bank accounts that need no verification', async () => {
  const { result } = await open(none)
  expect(result.current?.paymentMethods.map(({ id }) => id)).toEqual([
    'fa_1-usd',
    'fa_2-usd',
    'pm_verified',
    'pm_unlisted',
  ])
})

// A bank account is found under either of its ids. `ba_2` belongs to `pm_waiting`, which isn't
// offered, so the first method steps in, as it does without a configuration.
it.each([
  [configured('financial_account', 'fa_2'), 'fa_2-usd'],
  [configured('v2_bank_account', 'ba_1'), 'pm_verified'],
  [configured('v2_bank_account', 'pm_verified'), 'pm_verified'],
  [configured('v2_bank_account', 'ba_2'), 'fa_1-usd'],
  [none, 'fa_1-usd'],
])('preselects %j as %s', async (saved, id) => {
  expect((await open(saved)).result.current?.initialSelectedMethodId).toBe(id)
})

it('saves only an offered method, a bank account under its REST id, and tells the caller only of a success', async () => {
  const { result, onSave, serve, requests } = await open(none)
  serve({ [write]: refuse(400, { message: 'Not now' }) })
  // This method isn't offered, so no request goes out. The list of two writes at the end of the
  // test confirms it.
  await act(async () => result.current?.onSave('pm_waiting'))
  await act(async () => result.current?.onSave('fa_2-usd'))
  await waitFor(() => expect(result.current?.error?.message).toBe('Not now'))
  expect(onSave).not.toHaveBeenCalled()

  serve({ [write]: configured('v2_bank_account', 'ba_1') })
  await act(async () => result.current?.onSave('pm_verified'))
  await waitFor(() => expect(onSave).toHaveBeenCalledTimes(1))
  // `toMatchObject` also compares the length of arrays, so a third write would fail here.
  expect(requests.filter(({ name }) => name === write).map(({ input }) => input)).toMatchObject([
    {
      destination_financial_account: 'fa_card',
      preferred_source_type: 'financial_account',
      preferred_source_token: 'fa_2',
    },
    { preferred_source_type: 'v2_bank_account', preferred_source_token: 'ba_1' },
  ])
})

// In the first row, 1000 on its way out reduces the debt of 5000 to 4000. A positive balance owes
// 0, and an unknown one stays NaN.
it.each([
  [-5000, 1000, 4000],
  [300, undefined, 0],
  [NaN, 0, NaN],
])('owes on a balance of %d with %s on its way out: %d', (balance, outboundPending, owed) => {
  const item = { type: 'financial-account', financialAccount: {}, balance, outboundPending } as PaymentMethod
  expect(getPostedCreditBalance(item)).toBe(owed)
})

// A month without its leading zero isn't a valid date and gives null. The last row leaves out
// today, so the device's date applies.
it.each([
  ['2025-03-10', '2025-03-10', { status: 'upcoming', year: 2025, month: 3, day: 10 }],
  ['2025-03-10', '2025-03-11', { status: 'past-due' }],
  ['2025-3-10', '2025-03-01', null],
  ['2001-01-01', undefined, { status: 'past-due' }],
])('a payment due on %s, seen on %s', (dueDate, today, status) => {
  expect(getPaymentDueDateStatus(dueDate, today)).toEqual(status)
})
