/*
 * Runs the KYC completion logic against canned answers that describe a recipient who is ready. The
 * tests call `onComplete` as a closing form would, and check how often, and whether, the outcome
 * is reported.
 */
import { act } from '@testing-library/react-native'
import { createTestLogic, tokenWith } from '../../testing'
import { KycCollectionHeadless } from './KycCollectionHeadless'

const bank = { id: 'pm_1', type: 'bank_account', bank_account: { country: 'US' } }
const ready = {
  v2ListPayoutMethods: { data: [bank] },
  v2RoutingRetrieveAccount: { id: 'acct_ada', legal_entity_data: { country: 'US' }, requirements: [] },
}

async function open() {
  const logic = createTestLogic(ready)
  const onKycComplete = jest.fn()
  const screen = await logic.run(KycCollectionHeadless, {
    token: tokenWith(),
    recipientToken: tokenWith('Query_v2ListPayoutMethods', 'Query_v2RoutingRetrieveAccount'),
    recipientId: 'acct_ada',
    merchantId: 'wksp_1',
    livemode: true,
    onKycComplete,
  })
  return { ...logic, ...screen, onKycComplete }
}

test('an exit that is reported twice completes once', async () => {
  const { result, onKycComplete, analytics } = await open()
  const exit = () => result.current?.onComplete({ needsKycRecheck: true })
  // Both exits begin before either check has finished, so the second must be turned away before
  // the first awaits anything.
  await act(async () => {
    await Promise.all([exit(), exit()])
  })
  expect(onKycComplete.mock.calls).toEqual([[true]])
  expect(analytics.action).toHaveBeenCalledTimes(1)
})

test('without a recheck the recipient counts as ready', async () => {
  const { result, onKycComplete, requests } = await open()
  await act(async () => result.current?.onComplete())
  expect(onKycComplete.mock.calls).toEqual([[true]])
  // Readiness is assumed here, not looked up.
  expect(requests).toEqual([])
})

test('a check that outlasts the flow reports nothing', async () => {
  const { result, onKycComplete, unmount } = await open()
  const exit = result.current?.onComplete({ needsKycRecheck: true })
  // Unmounting while the check is pending makes `canReport` false by the time the answer arrives.
  await unmount()
  await exit
  expect(onKycComplete).not.toHaveBeenCalled()
})
