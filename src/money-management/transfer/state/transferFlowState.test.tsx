/*
 * Tests the provider's state through the hooks that the steps use. openFlow renders the hooks for
 * the input, the review check and the active flow together under one provider, and its choose sets
 * a pair and an amount. The cases cover when a review can be shown, what a change of currency
 * clears, how a refreshed list reaches the flow, and that the values taken on "Continue" hold
 * still. The last test renders without a provider and so reads the empty flow.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { makeTransferFlowProvider, MockSource } from './transferFlowSamples'
import { TransferFlowProvider } from './TransferFlowContext'
import {
  type TransferFlowStep,
  useActiveFlow,
  useCanShowTransferStep,
  useTransferFlowContext,
} from './useTransferFlowContext'

const account = MockSource.financialAccount()
const bank = MockSource.bankAccount()
/**
 * The one endpoint that is not in dollars, for the change of currency.
 */
const yen = MockSource.v1Payments({ id: 'v1.payments-jpy', currency: 'jpy' })
const transfer = makeTransferFlowProvider()

/** Reads the input, and the given step wherever it can be shown. */
function openFlow(step: TransferFlowStep = 'review') {
  // The wrapper spreads this object each time it renders, so a test plays a refresh by changing
  // its fields and calling rerender.
  const offer = { providers: [transfer], paymentMethods: [account, bank, yen] }
  // The default currency differs from that of the accounts, which shows where an amount's currency
  // came from.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <TransferFlowProvider {...offer} merchantCountry="US" defaultCurrency="eur">
      {children}
    </TransferFlowProvider>
  )
  const { result, rerender } = renderHook(
    () => ({
      selector: useTransferFlowContext('input:source-selector'),
      input: useTransferFlowContext('input'),
      canReview: useCanShowTransferStep(step),
      activeFlow: useActiveFlow(),
    }),
    { wrapper },
  )
  // The order matters: the first source changes the currency from eur to usd, which clears the
  // amounts, so an amount set before it would be lost. Each setter updates the state that the one
  // before it left, so all three calls count within one act.
  const choose = (amount: number | null) =>
    act(() => {
      const { selector, input } = result.current
      selector.setSource(account)
      selector.setDestination(bank)
      input.setAmountValue(amount)
    })
  return { result, offer, rerender, choose }
}

test('a pair and an amount open the review, and 0 is an amount', () => {
  const { result, choose } = openFlow()
  expect(result.current.input.amount).toEqual({ value: null, currency: 'eur' })
  choose(null)
  // The pair alone is enough for an active flow, but a review also needs an amount.
  expect(result.current).toMatchObject({ activeFlow: transfer, canReview: false })
  choose(0)
  expect(result.current).toMatchObject({ canReview: true, input: { amount: { value: 0, currency: 'usd' } } })
})

test('another source currency clears the amount; the same one keeps it', () => {
  const { result, choose } = openFlow()
  choose(10_000)
  // The id is new but the currency is still usd, and only the currency decides whether the amount
  // stays.
  act(() => result.current.selector.setSource({ ...account, id: 'fa_2-usd' }))
  expect(result.current.input.amount.value).toBe(10_000)
  act(() => result.current.selector.setSource(yen))
  expect(result.current.input.amount).toEqual({ value: null, currency: 'jpy' })
})

test('the balance follows the list, and the chosen flow outlives a refresh that withdraws it', () => {
  const { result, offer, rerender, choose } = openFlow()
  choose(500)
  // The provider looks the chosen account up by its id, so it shows the new balance of 7 although
  // the state still holds the object with 50,000.
  offer.paymentMethods = [{ ...account, balance: 7 }, bank]
  rerender({})
  expect(result.current.input.source).toMatchObject({ balance: 7 })

  act(() => {
    result.current.input.setInternalNote('Rent')
    result.current.input.setIsReviewing(true)
  })
  // By now the reviewed values have been taken, so neither the flow nor the accounts are needed on
  // the lists.
  offer.providers = []
  offer.paymentMethods = []
  rerender({})
  expect(result.current).toMatchObject({ activeFlow: transfer, canReview: true })
  act(() => result.current.input.setIsReviewing(false))
  // With the reviewed values dropped, the active flow is looked up again, among no flows. The
  // source falls back to the object that was chosen.
  expect(result.current).toMatchObject({
    activeFlow: undefined,
    canReview: false,
    input: { source: account },
  })
})

test('the review shows what was chosen on "Continue", whatever the input beneath it does', () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <TransferFlowProvider
      providers={[transfer]}
      paymentMethods={[account, bank]}
      merchantCountry="US"
      defaultCurrency="usd"
    >
      {children}
    </TransferFlowProvider>
  )
  // The review step would throw on the first render, when nothing is chosen, so the hook reads the
  // failure step until then, which requires nothing.
  let isReviewing = false
  const { result, rerender } = renderHook(
    () => ({
      selector: useTransferFlowContext('input:source-selector'),
      input: useTransferFlowContext('input'),
      review: useTransferFlowContext(isReviewing ? 'review' : 'failure'),
    }),
    { wrapper },
  )
  act(() => {
    const { selector, input } = result.current
    selector.setSource(account)
    selector.setDestination(bank)
    input.setAmountValue(500)
    input.setInternalNote('Rent')
    input.setIsReviewing(true)
  })
  isReviewing = true
  rerender({})
  const reviewed = result.current.review
  expect(reviewed).toMatchObject({ amount: { value: 500 }, internalNote: 'Rent', source: account })
  act(() => result.current.input.setAmountValue(900))
  // The very same object is expected, not an equal one, because the live amount of 900 is no part
  // of what the review reads.
  expect(result.current.review).toBe(reviewed)
  expect(result.current.input.amount.value).toBe(900)
})

test.each([
  ['review', '[TransferFlow] source, destination, amount and activeFlow must be set in review step'],
  ['review:currency-conversion', /fxQuote, destinationAmount and currencyConversionFee must be set/],
  ['unknown', '[TransferFlow] Unhandled step: unknown'],
])('without what it needs, the step "%s" throws', (step, text) => {
  // React logs errors that are thrown while rendering, and here they are expected.
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {})
  expect(() => renderHook(() => useTransferFlowContext(step as TransferFlowStep))).toThrow(text)
  logged.mockRestore()
})
