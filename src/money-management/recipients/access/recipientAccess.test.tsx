/*
 * Runs the status hook with a token from the recipient token hook against faked answers, from the
 * permission check to the final status. The table changes the payout methods and the state of the
 * bank networks. The last test looks at the requests themselves: whose account they name and
 * whether they are sent at all.
 */
import { act, renderHook } from '@testing-library/react-native'
import { loseConnection, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { useRecipientToken } from './recipientToken'
import { type RecipientKycStatus, useGetRecipientKycStatus } from './useGetRecipientKycStatus'

const bank = (id: string, country: string) => ({ id, type: 'bank_account', bank_account: { country } })
const account = (local: string | null, wire: string | null) => ({
  id: 'acct_ada',
  legal_entity_data: { country: 'US' },
  requirements: [],
  configuration: {
    recipient_data: { features: { bank_accounts: { local: { status: local }, wire: { status: wire } } } },
  },
})
const answersWith = (methods: object[], recipient: object | null): TestAnswers => ({
  v2ListPayoutMethods: { data: methods },
  v2RoutingRetrieveAccount: recipient,
})

/** The status, as someone with a token for the recipient finds it. */
async function findStatus(answers: TestAnswers) {
  const logic = createTestLogic(answers)
  const { result } = renderHook(
    () => ({
      getStatus: useGetRecipientKycStatus(),
      makeToken: useRecipientToken({ senderId: 'wksp_1', livemode: false }),
    }),
    { wrapper: logic.Provider },
  )
  const { getStatus, makeToken } = result.current
  const status = await act(() => getStatus('acct_ada', makeToken('acct_ada')))
  return { ...logic, getStatus, status }
}

// A saved payout method settles the network question: the first row is ready although local is
// unsupported. Without one, a single possible network is enough, even a pending one, and the rule
// on required details then decides.
test.each<[RecipientKycStatus, TestAnswers]>([
  ['ready', answersWith([bank('pm_1', 'US')], account('unsupported', null))],
  ['kyc-required', answersWith([bank('pm_1', 'CA')], account('active', null))],
  ['kyc-required', answersWith([], account('pending', null))],
  ['kyc-required', answersWith([], account(null, 'active'))],
  ['unsupported-network', answersWith([], account('unsupported', 'rejected'))],
  ['unsupported-network', answersWith([], null)],
  ['unknown', { ...answersWith([], account('active', null)), v2ListPayoutMethods: loseConnection }],
])('a recipient is %s', async (expected, answers) => {
  const { status } = await findStatus(answers)
  expect(status).toBe(expected)
})

test('the recipient is read in their own account, and only with the permission to', async () => {
  const { requests, getStatus } = await findStatus(answersWith([], account('active', null)))
  const context = { id: 'wksp_1/acct_ada', liveMode: 'FORCE_TEST' }
  // One query gives two entries, one for each root field. The context joins sender and recipient
  // as `wksp_1/acct_ada`.
  expect(requests).toMatchObject([{ input: { context, limit: 1 } }, { input: { context, id: 'acct_ada' } }])

  // This token lacks the right to read the account, so the answer is `unknown` before anything is
  // sent and the count stays at two.
  expect(await getStatus('acct_ada', tokenWith('Query_v2ListPayoutMethods'))).toBe('unknown')
  expect(requests).toHaveLength(2)
})
