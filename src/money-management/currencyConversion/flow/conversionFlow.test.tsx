/*
 * Drives the review step of a conversion, and the two flow definitions that lead to it, against
 * canned server answers. `openReview` renders the headless review inside a prepared flow; the
 * tests submit through its latest result, then look at the recorded requests, the callbacks and
 * the state on show. `offer` renders both provider hooks over canned balances, and the last two
 * tests ask the definitions it returns which endpoints and pairs they accept. Each call of either
 * helper creates its own test logic, so a test counts only its own requests.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse } from '@wisp/data/testing'
import { Component, type ReactNode } from 'react'
import { createTestLogic, tokenWith } from '../../testing'
import {
  makeFlowContext,
  makeTransferFlowProvider,
  MockFlowContextProvider,
  MockSource,
} from '../../transfer/state/transferFlowSamples'
import type { TransferFlow } from '../../transfer/state/TransferFlowContext'
import { useV1CurrencyConversionProvider, useV2CurrencyConversionProvider } from './conversionProviders'
import { CurrencyConversionReviewHeadless } from './CurrencyConversionReviewHeadless'

/**
 * Used for the first answer and again in `serve`, so a later answer takes the place of the earlier
 * one on the same route.
 */
const create = 'POST /v1/tillbook_currency_conversions'
/**
 * Agrees with the flow that `openReview` prepares: 10,000 cents at a rate of 0.9 are 9000. The
 * names are those of the wire; the mutation renames them, which is why a test expects
 * `destinationAmount`.
 */
const created = {
  id: 'cc_1',
  source_amount: 10_000,
  source_currency: 'usd',
  destination_amount: 9000,
  destination_currency: 'eur',
  destination_available_on: 1_800_000_000,
  state: 'succeeded',
}
const refused = (code: string) => refuse(400, { code, message: 'No' })

/** Stands for the step's error boundary. */
class Boundary extends Component<{ onError: (error: Error) => void; children: ReactNode }> {
  /**
   * Nothing sets this back to false, so after a caught error the tree stays empty for the rest of
   * the test.
   */
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  /**
   * React calls this after the empty fallback is committed, so a call of `onError` also means that
   * the error was not handled lower down.
   */
  override componentDidCatch(error: Error) {
    this.props.onError(error)
  }
  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}

/**
 * The defaults describe a conversion that can be submitted, within one financial account and with
 * a fee of 60 made of 50 plus 10 tax. `overrides` is spread last, so a test replaces whole fields
 * and does not merge into them.
 */
async function openReview(answer: unknown, overrides: Partial<TransferFlow> = {}) {
  const logic = createTestLogic({ [create]: answer })
  const flow = makeFlowContext({
    activeFlow: makeTransferFlowProvider({ flow: 'v2.currency-conversion' }),
    source: MockSource.financialAccount(),
    destination: MockSource.financialAccount({ id: 'fa_1-eur', currency: 'eur' }),
    amount: { value: 10_000, currency: 'usd' },
    destinationAmount: { value: 9000, currency: 'eur' },
    fxQuote: {
      id: 'quote_1',
      baseRate: 0.9,
      exchangeRate: 0.89,
      fxFeeBps: 50,
      fromCurrency: 'usd',
      toCurrency: 'eur',
      lockExpiresAt: 1_800_000_000,
      pricingCurrency: 'usd',
    },
    currencyConversionFee: { fee: 60, feeWithoutTax: 50, taxAmount: { value: 10, currency: 'usd' } },
    ...overrides,
  })
  const [onSuccess, onError] = [jest.fn(), jest.fn()]
  // Taken from the render prop itself, so the tests follow the component's result type without a
  // second declaration.
  type Result = Parameters<Parameters<typeof CurrencyConversionReviewHeadless>[0]['children']>[0]
  // The boundary has to be outermost, because React hands it only errors thrown by components
  // below it.
  const Review = ({ children }: { children: (result: Result) => ReactNode }) => (
    <Boundary onError={onError}>
      <MockFlowContextProvider value={flow}>
        <CurrencyConversionReviewHeadless onSuccess={onSuccess}>{children}</CurrencyConversionReviewHeadless>
      </MockFlowContextProvider>
    </Boundary>
  )
  const { result } = await logic.run(Review, {})
  // Reads `result.current` at the time of the call, so a second submit uses the handler of the
  // latest render. The async `act` lets the updates that follow settle.
  const submit = () => act(async () => result.current?.onSubmit())
  return { ...logic, flow, result, submit, onSuccess, onError }
}

test('a conversion is sent once, and its result is kept for the next step', async () => {
  const { result, submit, requests, flow, onSuccess, analytics, metrics } = await openReview(created)
  expect(result.current).toMatchObject({ fee: 60, feeWithoutTax: 50, isFeeInclusive: false })
  // Both calls happen in one tick, before React can render again. A guard that relied on rendered
  // state alone would let the second one through.
  await act(async () => {
    result.current?.onSubmit()
    result.current?.onSubmit()
  })
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1))
  // A third attempt, after success, must not send anything either.
  await submit()
  expect(requests).toHaveLength(1)
  expect(requests[0]?.input).toMatchObject({
    source_currency: 'usd',
    destination_currency: 'eur',
    from_amount: 10_000,
    fx_quote: 'quote_1',
    financial_account: 'fa_1',
  })
  // Only one side's amount goes out, here the source's; the other follows from the quote.
  expect(requests[0]?.input).not.toHaveProperty('destination_amount')
  expect(flow.setCurrencyConversionResult).toHaveBeenCalledWith(
    expect.objectContaining({ destinationAmount: 9000, state: 'succeeded' }),
  )
  const prefix = 'money_management_common_transfer_money_flow_convert_currency'
  // `toMatchObject` also compares the length of an array, so these are exactly two events in this
  // order, despite three submits.
  expect(analytics.action.mock.calls).toMatchObject([
    [`${prefix}_attempted`, { submitted_amount: '10000' }],
    [`${prefix}_succeeded`, { source_amount: '10000', destination_amount: '9000' }],
  ])
  expect(metrics.increment).toHaveBeenCalledTimes(2)
})

test('the amount that was typed is the one sent', async () => {
  // With the destination edited last, its 9000 is sent in place of the source's 10,000. The source
  // is a payments balance, so there is no account id to send.
  const { submit, requests } = await openReview(created, {
    source: MockSource.v1Payments(),
    lastEditedField: 'destination',
  })
  await submit()
  await waitFor(() => expect(requests[0]?.input).toMatchObject({ destination_amount: 9000 }))
  expect(requests[0]?.input).not.toHaveProperty('from_amount')
  expect(requests[0]?.input).not.toHaveProperty('financial_account')
})

// One code from each error class; only the one about the rate can be helped by a new quote.
test.each([
  ['currency_conversion_invalid_fx_quote_rate_drift', 'Exchange rate expired', true],
  ['currency_conversion_volume_limit', 'Limit reached', false],
])('a refusal with %s says "%s"', async (code, title, isRetryable) => {
  const { result, submit, onSuccess } = await openReview(refused(code))
  await submit()
  await waitFor(() => expect(result.current?.errorInfo).toMatchObject({ title, isRetryable }))
  // A refusal is a definite answer: nothing was converted, so the step is open for another
  // attempt.
  expect(result.current?.isLocked).toBe(false)
  expect(onSuccess).not.toHaveBeenCalled()
})

test('any other refusal reaches the error boundary', async () => {
  // React logs errors that a boundary catches; the empty mock keeps this expected one out of the
  // test output.
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {})
  // This code has no entry in the map of error classes, so the step has no text to show for it.
  const { submit, onError } = await openReview(refused('currency_conversion_insufficient_balance'))
  await submit()
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1))
  logged.mockRestore()
})

test('after a lost answer the same request is repeated, with its key and its quote', async () => {
  const { result, submit, serve, requests, onSuccess } = await openReview(loseConnection)
  await submit()
  // The server may have converted the money before the connection broke, so this is neither a
  // success nor a refusal, and the step stays locked.
  await waitFor(() =>
    expect(result.current).toMatchObject({ isOutcomeUnknown: true, isLocked: true, errorInfo: undefined }),
  )
  serve({ [create]: created })
  await submit()
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1))
  // Input and key are paired so that a single comparison covers both. A repeat with a new key
  // could convert the money twice.
  const sent = requests.map(({ input, headers }) => [input, new Headers(headers).get('idempotency-key')])
  expect(sent).toHaveLength(2)
  expect(sent[1]).toEqual(sent[0])
  // Without this, two requests that both lack a key would count as equal.
  expect(sent[0]?.[1]).toBeTruthy()
})

/**
 * `gbp` is a possible destination, yet no pair leads to it, which separates the check of a
 * destination from the check of a pair.
 */
const convertible = {
  type: 'balance_type',
  balance_type: 'nil',
  financial_account: null,
  source_currencies: ['usd', 'eur'],
  destination_currencies: ['usd', 'eur', 'gbp'],
  source_to_destination_currencies: { usd: ['eur'], eur: ['usd'] },
  minimum_source_amounts: {},
  available_balances: { usd: 10_000 },
  remaining_trade_limit: null,
  remaining_destination_volume_limit: null,
}
const account = { ...convertible, type: 'financial_account', balance_type: null, financial_account: 'fa_1' }

/**
 * `changes` goes into both balances, so the two definitions are put to the test under the same
 * conditions.
 */
async function offer(changes: object = {}) {
  const { Provider } = createTestLogic({
    'GET /v1/available_balances_for_currency_conversion': {
      v1_enabled: true,
      v2_enabled: true,
      previously_used: false,
      balances: [
        { ...convertible, ...changes },
        { ...account, ...changes },
      ],
    },
  })
  const rights = {
    token: tokenWith(
      'Query_v2ListFinancialAccounts',
      'Query_v2ListPayoutMethods',
      'Query_v2ListUsBankAccounts',
    ),
    hasCurrencyConversionWritePermission: true,
    canCurrencyConversion: true,
    canAddFaCurrencies: false,
  }
  const { result } = renderHook(
    () => ({
      v1: useV1CurrencyConversionProvider(rights),
      v2: useV2CurrencyConversionProvider({ ...rights, hasVellastPaymentsFaPrivatePreview: false }),
    }),
    { wrapper: Provider },
  )
  // Nothing is on offer until the balances have arrived.
  expect(result.current).toEqual({ v1: undefined, v2: undefined })
  // A fixed pause, because one caller expects both values to stay undefined and so has no change
  // to wait for.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  return result.current
}

test('a conversion stays within one balance and the pairs that the server allows', async () => {
  const { v1, v2 } = await offer()
  // The endpoint shows 12,000 while the server lets 10,000 be converted; the difference produces
  // the message below.
  const [payments, dollars] = [MockSource.v1Payments({ balance: 12_000 }), MockSource.financialAccount()]
  const to = (currency: string) => MockSource.v1Payments({ currency })
  const euros = MockSource.financialAccount({ currency: 'eur' })
  const elsewhere = MockSource.financialAccount({ currency: 'eur', financialAccount: { id: 'fa_2' } })

  expect(v1?.isValidSource({ source: payments }).isValid).toBe(true)
  expect(v1?.isValidSource({ source: dollars }).isValid).toBe(false)
  expect(v1?.isValidFlow({ source: payments, destination: to('eur') })).toEqual({
    isValid: true,
    validationMessage: {
      target: 'source',
      message: 'Only $100.00 of your $120.00 balance is available to convert.',
    },
  })
  // `usd` fails because it equals the source, `gbp` because the pairs of `usd` hold only `eur`.
  expect(
    ['usd', 'gbp'].map((currency) => v1?.isValidFlow({ source: payments, destination: to(currency) })),
  ).toEqual([{ isValid: false }, { isValid: false }])
  expect(v2?.isValidFlow({ source: dollars, destination: euros }).isValid).toBe(true)
  // The currencies are fine here, but the served balance belongs to `fa_1`, so the two ends do not
  // share one.
  expect(v2?.isValidFlow({ source: dollars, destination: elsewhere }).isValid).toBe(false)
})

test('without money the conversions are offered, after today’s last one they are not', async () => {
  // `expect.anything()` matches whatever is neither null nor undefined, so this asks only that
  // both definitions exist.
  expect(await offer({ available_balances: {} })).toMatchObject({
    v1: expect.anything(),
    v2: expect.anything(),
  })
  expect(await offer({ remaining_trade_limit: 0 })).toEqual({ v1: undefined, v2: undefined })
})
