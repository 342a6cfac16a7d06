/*
 * Exercises the send flow in two parts. The first tests drive the shared context through its steps
 * and check what each one receives, what a new recipient clears and how a premature read fails.
 * The later ones run the router against canned answers and check which first step it reports, and
 * that it does so once.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic } from '../../testing'
import type { PayoutDetails } from './PayoutDetails'
import {
  SendMoneyFlowProvider,
  type SendMoneyFlowStep,
  useCanShowSendMoneyStep,
  useSendMoneyFlowContext,
} from './SendMoneyFlowContext'
import { SendMoneyFlowRouterHeadless } from './SendMoneyFlowRouterHeadless'

const details: PayoutDetails = {
  amount: { value: 100, currency: 'usd' },
  financialAccountId: 'fa_1',
  payoutMethodId: 'pm_1',
  payoutMethod: null,
  network: 'local',
}
const payment = { id: 'obp_1', status: 'processing', cancelable: true, expectedArrivalDate: null }

/**
 * The select-recipient slice has no prerequisites, so `setRecipient` stays within reach whichever
 * step is being rendered.
 */
const useFlowAt = (step: SendMoneyFlowStep) => ({
  ...useSendMoneyFlowContext('select-recipient'),
  canReview: useCanShowSendMoneyStep('review'),
  canCancel: useCanShowSendMoneyStep('cancel-payout'),
  slice: useSendMoneyFlowContext(step),
})

test('each step gets what the earlier ones left, and a new choice of recipient drops it', () => {
  const { result, rerender } = renderHook(useFlowAt, {
    wrapper: SendMoneyFlowProvider,
    initialProps: 'router',
  })
  const start = { recipientId: null, flowType: 'selectable-recipient' }
  expect(result.current).toMatchObject({ slice: start, canReview: false })
  // Moves the hook to another step and returns that step's slice. The cast only serves the types:
  // a setter exists at run time only if the step's slice includes it.
  const go = (step: SendMoneyFlowStep) => {
    rerender(step)
    return result.current.slice as unknown as ReturnType<typeof useSendMoneyFlowContext<'review'>>
  }
  act(() => result.current.setRecipient({ id: 'mill' }))
  const { setPayoutDetails } = go('payout-details')
  act(() => setPayoutDetails(details))
  expect(result.current.canReview).toBe(true)

  const review = go('review')
  act(() => review.setPayoutSuccess(payment))
  expect(result.current.canCancel).toBe(true)
  // Nothing in the step's own part has changed.
  expect(result.current.slice).toBe(review)
  const error = new Error('refused')
  // An error replaces the earlier payment result but keeps the payout details, which the result
  // step requires.
  act(() => review.setPayoutError(error))
  expect(go('result')).toMatchObject({ outboundPaymentResult: null, error, payoutDetails: details })

  // Leave the result step first: `setRecipient` clears the payout details, and a hook still at
  // that step would throw. Choosing the same recipient again clears them too.
  go('router')
  act(() => result.current.setRecipient({ id: 'mill' }))
  expect(result.current).toMatchObject({ slice: { ...start, recipientId: 'mill' }, canReview: false })
})

// The message names the first missing field in the order of the prerequisites, which is why review
// and result differ though both fields are null. The name `constructor` is inherited by plain
// objects, so it checks that a lookup does not mistake it for a step.
test.each([
  ['review', '[SendMoneyFlow] recipientId is null on review step'],
  ['result', '[SendMoneyFlow] payoutDetails is null on result step'],
  ['constructor', '[SendMoneyFlow] Unhandled step: constructor'],
])('%s cannot be read too early', (step, message) => {
  // React logs errors thrown while rendering, and these are expected.
  jest.spyOn(console, 'error').mockImplementation()
  const useStep = () => useSendMoneyFlowContext(step as 'review')
  expect(() => renderHook(useStep, { wrapper: SendMoneyFlowProvider })).toThrow(message)
  expect(() => renderHook(useStep)).toThrow('must be used within SendMoneyFlowProvider')
})

const bank = {
  id: 'pm_1',
  type: 'bank_account',
  bank_account: { country: 'US' },
  card: null,
  crypto_wallet: null,
}
const recipientIn = (country: string) => ({ id: 'mill', legal_entity_data: { country }, requirements: [] })

async function start(recipientId: string | null, account: unknown = recipientIn('US')) {
  const onReady = jest.fn()
  const logic = createTestLogic({
    v2ListPayoutMethods: { data: [bank], next_page: null },
    v2RoutingRetrieveAccount: account,
  })
  const props = {
    recipientTokenConfig: { senderId: 'wksp_1', livemode: true },
    recipientId,
    flowType: recipientId ? ('fixed-recipient' as const) : ('selectable-recipient' as const),
    onReady,
  }
  return { ...(await logic.run(SendMoneyFlowRouterHeadless, props)), onReady, props }
}

// Both recipients are served the same US bank account, so only the country of the legal entity
// separates the last two rows.
test.each([
  [null, undefined, 'select-recipient'],
  ['mill', recipientIn('US'), 'payout-details'],
  ['mill', recipientIn('GB'), 'kyc-collection'],
])('a flow opened for %s with %j starts at %s, once', async (recipientId, account, step) => {
  const { result, rerender, onReady, props } = await start(recipientId, account)
  await waitFor(() => expect(onReady).toHaveBeenCalledWith(step))
  expect(result.current).toEqual({ status: 'success', error: null })
  // Swaps the recipient after the decision, which could lead to a different step; the count below
  // shows that no second one is reported.
  await rerender({ ...props, recipientId: recipientId ? null : 'mill' })
  await act(async () => {})
  expect(onReady).toHaveBeenCalledTimes(1)
})

test('a recipient who cannot be read is an error', async () => {
  const { result, onReady } = await start('mill', refuse(500, {}))
  await waitFor(() => expect(result.current).toMatchObject({ status: 'error' }))
  expect(onReady).not.toHaveBeenCalled()
})
