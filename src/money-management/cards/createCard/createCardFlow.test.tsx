/*
 * Tests the context of the card creation flow through a hook that is rendered for one step at a
 * time. The first test checks which part of the flow a step receives and when its value stays the
 * same object. The second checks that a step throws if it is shown too early or isn't known.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { createTestLogic } from '../../testing'
import {
  CreateCardFlowProvider,
  type CreateCardStep,
  useCreateCardFlowContext,
} from './CreateCardFlowContext'

const card = {
  id: 'ic_1',
  cardType: 'virtual',
  network: 'Visa',
  status: 'active',
  cardholderName: 'Ada Miller',
  last4: '4242',
}

/** The flow of one business: each call shows one of its steps. */
function start() {
  const { Provider } = createTestLogic()
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider>
      <CreateCardFlowProvider initialFinancialAccountId="fa_1">{children}</CreateCardFlowProvider>
    </Provider>
  )
  const useStep = ({ step }: { step: CreateCardStep }) => useCreateCardFlowContext(step)
  const { result, rerender } = renderHook(useStep, { wrapper, initialProps: { step: 'create-card' } })
  // The first render is for create-card, so the cast matches that step. Its setters still work
  // after another step is shown.
  const form = result.current as ReturnType<typeof useCreateCardFlowContext<'create-card'>>
  return { result, form, show: (step: CreateCardStep) => rerender({ step }) }
}

test('a step sees only its own part of the flow, and is left alone by changes in the rest', () => {
  const { result, form, show } = start()
  expect(form.financialAccountId).toBe('fa_1')
  act(() => form.setCreatedCard(card))
  expect(result.current).not.toBe(form)
  show('add-to-wallet')
  const wallet = result.current
  expect(wallet).toEqual({ createdCard: card })
  // The nickname isn't part of this step's value, so the very same object must remain; toEqual
  // alone wouldn't prove that.
  act(() => form.setCardNickname('Van'))
  expect(result.current).toBe(wallet)
})

test.each([
  ['card-result', '[CreateCardFlow] createdCard is null on card_result step'],
  ['add-to-wallet', '[CreateCardFlow] createdCard is null on add_to_wallet step'],
  ['review', '[CreateCardFlow] Unhandled step: review'],
])('%s cannot be shown without what it needs', (step, message) => {
  // React logs errors thrown while rendering, which would clutter the output here.
  jest.spyOn(console, 'error').mockImplementation()
  const { show } = start()
  expect(() => show(step as CreateCardStep)).toThrow(message)
})
