/*
 * Tests the chooser that lets a business pick a verified bank account or link a new one through
 * Bankweave. `open` serves a table of accounts with their verification, waits for the first load
 * and returns `now`, which reads the current state and insists on its status. Linking runs in a
 * fixed order: collect the accounts, create the payout method, reload the lists, and complete only
 * if the new account is verified. The tests break that order at each stage and check both the
 * error code and whether the creation was sent.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import {
  type BankLinkCollection,
  BankweavePayoutMethodChooserHeadless,
  type PayoutMethodChooserResult,
} from './BankweavePayoutMethodChooserHeadless'

const create = 'v2CreateOutboundSetupIntentFromBankweave'
const created = { id: 'osi_1', payout_method: { id: 'pm_new', type: 'bank_account' } }

/** Bank accounts with their verification; without one they are not American. */
const listed = (statuses: Record<string, string | null>): TestAnswers => ({
  v2ListPayoutMethods: {
    data: Object.keys(statuses).map((id) => ({ id, type: 'bank_account', bank_account: { last4: '6789' } })),
  },
  v2ListUsBankAccounts: {
    data: Object.entries(statuses).flatMap(([id, status]) =>
      status ? { id, verification: { status } } : [],
    ),
  },
})

async function open(statuses: Record<string, string | null>, props: object = {}) {
  const logic = createTestLogic({ ...listed(statuses), [create]: created })
  const onComplete = jest.fn()
  const { result } = await logic.run(BankweavePayoutMethodChooserHeadless, {
    payoutMethodsToken: tokenWith(),
    bankweaveToken: tokenWith(),
    defaultCurrency: 'usd',
    onComplete,
    ...props,
  })
  await waitFor(() => expect(result.current?.status).not.toBe('loading'))
  // Reads the ref at each call, because every update brings a new result whose callbacks replace
  // the old ones. A wrong status throws and names the actual one, and the cast gives the caller
  // the matching type.
  const now = <Status extends PayoutMethodChooserResult['status']>(status: Status) => {
    if (result.current?.status !== status) throw new Error(`It is ${result.current?.status}`)
    return result.current as Extract<PayoutMethodChooserResult, { status: Status }>
  }
  return { ...logic, result, now, onComplete }
}

// What counts is whether a verified account exists. Without one the chooser goes straight to
// linking, or is unavailable if there is no Bankweave token. `pm_2` has no verification record and
// does not count as verified here. With a verified account the choice remains and only adding is
// closed.
test.each([
  [{ pm_1: 'pending', pm_2: null }, {}, { status: 'collect-immediately' }],
  [
    { pm_1: 'pending' },
    { bankweaveToken: undefined },
    { status: 'unavailable', reason: 'payout-method-creation' },
  ],
  [{ pm_1: 'verified' }, { bankweaveToken: undefined }, { addBankAccount: { status: 'unavailable' } }],
])('with %j and %j it is %j', async (statuses, props, expected) => {
  const { result } = await open(statuses, props)
  expect(result.current).toMatchObject(expected)
})

test('the bank account chosen before is selected, as long as it is verified', async () => {
  const banks = { pm_1: 'verified', pm_2: 'pending', pm_3: 'verified' }
  const { now, onComplete } = await open(banks, { initialPayoutMethodId: 'pm_3' })
  const select = (choice: Parameters<ReturnType<typeof now<'choose'>>['selectSource']>[0]) =>
    act(async () => now('choose').selectSource(choice))
  expect(now('choose').selectedSource).toEqual({ kind: 'existing', payoutMethodId: 'pm_3' })
  // Choosing a pending account is ignored, and the earlier selection stays.
  await select({ kind: 'existing', payoutMethodId: 'pm_2' })
  expect(now('choose').selectedSource).toEqual({ kind: 'existing', payoutMethodId: 'pm_3' })
  await select({ kind: 'add' })
  // While "add" is selected there is no bank account to hand on, so completing does nothing.
  now('choose').completeWithSelectedBankAccount()
  expect(onComplete).not.toHaveBeenCalled()
  await select({ kind: 'existing', payoutMethodId: 'pm_1' })
  now('choose').completeWithSelectedBankAccount()
  expect(onComplete).toHaveBeenCalledWith({ payoutMethodId: 'pm_1' })

  // A pending initial account is not kept; the selection falls to the first verified one in the
  // list, `pm_1`.
  const other = await open(banks, { initialPayoutMethodId: 'pm_2' })
  expect(other.now('choose').selectedSource).toEqual({ kind: 'existing', payoutMethodId: 'pm_1' })
})

test('a linked bank account is handed on once it is listed as verified', async () => {
  const { now, serve, requests, onComplete } = await open({})
  // Served after the first load, so the new account appears only when the lists are loaded again
  // after the creation.
  serve(listed({ pm_new: 'verified' }))
  const collect = async () => ({ status: 'completed', accountIds: ['bwa_1'] })
  const outcome = await act(() => now('collect-immediately').connectBankAccount({ collect }))
  expect(outcome).toEqual({ ok: true, payoutMethodId: 'pm_new' })
  expect(onComplete.mock.calls).toEqual([[{ payoutMethodId: 'pm_new' }]])
  expect(requests.find(({ name }) => name === create)?.input).toMatchObject({
    bankweave_account: 'bwa_1',
    usage_intent: 'transfer',
  })
  // The reload has brought a verified account, so the chooser has moved on from immediate linking
  // to the choice.
  expect(now('choose').addBankAccount).toMatchObject({ connectionAttempt: { status: 'idle' } })
})

const linked: BankLinkCollection = { status: 'completed', accountIds: ['bwa_1'] }

// The last column says whether the creation was sent. The first four cases end at the collection,
// which must yield exactly one account, and so create nothing. In the later ones the creation is
// refused, lost or lacks an id, or the reload finds `pm_new` still pending or fails. The verified
// `pm_1` does not make up for a pending `pm_new`.
test.each<[string, BankLinkCollection, TestAnswers, boolean]>([
  ['bankweave_collection_cancelled', { status: 'cancelled', accountIds: [] }, {}, false],
  ['bankweave_collection_failed', { status: 'error', accountIds: [] }, {}, false],
  ['no_bankweave_account', { status: 'completed', accountIds: [] }, {}, false],
  ['more_than_one_bankweave_account', { status: 'completed', accountIds: ['1', '2'] }, {}, false],
  ['invalid_bankweave', linked, { [create]: refuse(400, { code: 'invalid_bankweave' }) }, true],
  ['payout_method_creation_failed', linked, { [create]: loseConnection }, true],
  ['no_payout_method_id', linked, { [create]: { id: 'osi_1', payout_method: null } }, true],
  ['no_verified_bank_account', linked, listed({ pm_1: 'verified', pm_new: 'pending' }), true],
  ['bank_account_connection_failed', linked, { v2ListPayoutMethods: loseConnection }, true],
])('a failed link says %s', async (errorCode, collection, changed, isSent) => {
  const { now, serve, requests, result, onComplete } = await open({ pm_1: 'verified' })
  const { addBankAccount } = now('choose')
  if (addBankAccount.status !== 'available') throw new Error('Cannot link')
  // Changed only after loading, so the failure hits the link and not the opening of the chooser.
  serve(changed)
  const outcome = await act(() => addBankAccount.connect({ collect: async () => collection }))
  expect(outcome).toEqual({ ok: false, errorCode })
  expect(onComplete).not.toHaveBeenCalled()
  expect(requests.some(({ name }) => name === create)).toBe(isSent)
  // After a failed reload there is nothing to choose from.
  if (result.current?.status === 'error') return
  expect(now('choose').addBankAccount).toMatchObject({ connectionAttempt: { status: 'error', errorCode } })
  // Selecting "add" again clears the error, which makes room for a new attempt.
  await act(async () => now('choose').selectSource({ kind: 'add' }))
  expect(now('choose').addBankAccount).toMatchObject({ connectionAttempt: { status: 'idle' } })
})
