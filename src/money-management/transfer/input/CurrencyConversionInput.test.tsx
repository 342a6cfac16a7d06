/*
 * Runs the headless conversion input inside a real `TransferFlowProvider` with canned answers for
 * quotes, balances and fees. `Step` puts the endpoints into the flow, and `start` renders it,
 * waits for the first prices and returns `now` for the latest result. Amounts are in minor units,
 * so 10,000 is $100.00, while yen have no smaller unit. The tests type amounts, change props or
 * replace answers, then wait until the quote and the fee have settled.
 */
import { act, waitFor } from '@testing-library/react-native'
import { type ReactNode, use, useEffect } from 'react'
import { loseConnection, refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { type TransferFlow, TransferFlowContext, TransferFlowProvider } from '../state/TransferFlowContext'
import { makeTransferFlowProvider, MockSource } from '../state/transferFlowSamples'
import {
  CurrencyConversionInputHeadless,
  type CurrencyConversionInputResult,
} from './CurrencyConversionInputHeadless'

const flows = [makeTransferFlowProvider({ flow: 'v1.currency-conversion' })]
const balance = (currency: string, amount = 0) =>
  MockSource.v1Payments({ id: `v1.payments-${currency}`, currency, balance: amount })
/**
 * The dollar balance of 20,000 is one cent above the convertible amount served below, so the two
 * limits can be told apart.
 */
const endpoints = { usd: balance('usd', 20_000), eur: balance('eur', 5_000), jpy: balance('jpy') }

type Result = CurrencyConversionInputResult & { flow: TransferFlow }

type Props = {
  to?: keyof typeof endpoints
  isFocused?: boolean
  children: (result: Result) => ReactNode
}

/**
 * Has to be rendered inside the provider, because it reads and fills the flow's context.
 */
function Step({ to = 'eur', isFocused = true, children }: Props) {
  const flow = use(TransferFlowContext)
  const { setSource, setDestination } = flow
  useEffect(() => setSource(endpoints.usd), [setSource])
  // Runs again when `to` changes, which is how a rerender switches the currency pair.
  useEffect(() => setDestination(endpoints[to]), [setDestination, to])
  // The flow is handed on with the result, so that tests can look at what was stored for the
  // review.
  return (
    <CurrencyConversionInputHeadless
      merchantCountry="US"
      token={tokenWith('Query_v2EstimateFees')}
      isFocused={isFocused}
      onNext={() => flow.setIsReviewing(true)}
    >
      {(result) => children({ ...result, flow })}
    </CurrencyConversionInputHeadless>
  )
}

const Conversion = (props: Props) => (
  <TransferFlowProvider
    providers={flows}
    paymentMethods={Object.values(endpoints)}
    merchantCountry="US"
    defaultCurrency="usd"
  >
    <Step {...props} />
  </TransferFlowProvider>
)

const quotes = 'POST /v1/tillbook_currency_conversion_fx_quotes'
/**
 * Rates are per whole unit: $100.00 gives 90.00 euros or 15,000 yen.
 */
const rates: Record<string, number> = { eur: 0.9, jpy: 150 }

async function start(fee = 50) {
  // Numbers the quotes, so that a test can tell a refetched one from the first.
  let count = 0
  const logic = createTestLogic({
    [quotes]: ({ input }: { input: Record<string, unknown> }) => ({
      id: `quote_${(count += 1)}`,
      base_rate: rates[String(input['to_currency'])],
      fx_fee_bps: 50,
      from_currency: input['from_currency'],
      to_currency: input['to_currency'],
    }),
    'GET /v1/available_balances_for_currency_conversion': {
      v1_enabled: true,
      v2_enabled: false,
      previously_used: true,
      balances: [
        {
          type: 'balance_type',
          balance_type: 'nil',
          source_currencies: ['usd'],
          destination_currencies: ['eur', 'jpy'],
          source_to_destination_currencies: { usd: ['eur', 'jpy'] },
          minimum_source_amounts: { usd: 100 },
          available_balances: { usd: 19_999 },
        },
      ],
    },
    v2EstimateFees: {
      product_feature_fees: [
        {
          product_feature: 'BALANCE_CURRENCY_CONVERSION',
          fee: { value: fee, currency: 'usd' },
          taxes: [{ tax_amount: '0.10', tax_currency: 'usd' }],
        },
      ],
    },
  })
  const view = await logic.run(Conversion, {})
  const now = () => view.result.current!
  // The fee estimate is debounced after typing, so it is pending at first even if no request is
  // under way.
  const settle = () =>
    waitFor(() => expect(now()).toMatchObject({ fxLoading: false, isFeeEstimatePending: false }))
  await settle()
  return { ...view, ...logic, now, settle }
}

const values = ({ values: { amount, destinationAmount } }: CurrencyConversionInputResult) => [
  amount.value,
  destinationAmount.value,
]

test('either side can be typed, and the price is kept for the review', async () => {
  const { now, settle, rerender, requests } = await start()
  act(() => now().onSourceAmountChange(10_000))
  // 10,000 × 0.9 = 9,000; in the other direction, 1,800 / 0.9 = 2,000.
  expect(values(now())).toEqual([10_000, 9_000])
  act(() => now().onDestinationAmountChange(1_800))
  expect(values(now())).toEqual([2_000, 1_800])
  // `onNext` does nothing until both the quote and the fee are known.
  await settle()
  act(() => now().onNext())
  // The tax of "0.10" dollars is 10 cents, which makes the fee 50 + 10 = 60.
  const price = { fee: 60, feeWithoutTax: 50, taxAmount: { value: 10, currency: 'usd' } }
  expect(now().flow.reviewed).toMatchObject({
    amount: { value: 2_000 },
    destinationAmount: { value: 1_800, currency: 'eur' },
    fxQuote: { id: 'quote_1' },
    currencyConversionFee: price,
  })

  await rerender({ isFocused: false })
  // Covering the step must not fetch; only coming back to it does.
  expect(requests.filter(({ name }) => name === quotes)).toHaveLength(1)
  await rerender({ isFocused: true })
  await waitFor(() => expect(now().fxQuote?.id).toBe('quote_2'))
  expect(values(now())).toEqual([2_000, 1_800])
  // The review keeps the price it was opened with, although the input already shows a newer quote.
  expect(now().flow.reviewed?.fxQuote?.id).toBe('quote_1')
})

test('an amount to receive is not read in another currency', async () => {
  const { now, settle, rerender } = await start()
  act(() => now().onDestinationAmountChange(9_000))
  await rerender({ to: 'jpy' })
  await settle()
  // The 9,000 euro cents came to 10,000 cents in dollars. After the switch that source amount is
  // kept and converted to 15,000 yen; the 9,000 are not taken for yen.
  expect(values(now())).toEqual([10_000, 15_000])
})

// The minimum is 100 and the convertible amount 19,999. With the fee of 60, 19,950 comes to 20,010
// and exceeds the balance of 20,000, while 19,940 comes to exactly 20,000 and passes.
test.each([
  [0, 'Enter an amount.'],
  [99, "Amount can't be lower than $1.00."],
  [20_000, "Amount can't be higher than $199.99."],
  [19_950, "Total amount (including fees) can't be higher than your available balance."],
  [19_940, undefined],
])('%s cents: %s', async (amount, problem) => {
  const { now, settle } = await start()
  // An untouched form is invalid, but it does not complain yet.
  expect(now()).toMatchObject({ isFormInvalid: true, validationErrorMessage: undefined })
  act(() => now().onSourceAmountChange(amount))
  await settle()
  expect(now()).toMatchObject({
    isFormInvalid: problem !== undefined,
    validationErrorMessage: problem,
  })
})

test('a failed exchange rate says so, and can be fetched again', async () => {
  const { now, serve, rerender } = await start()
  // The euro quote has already been loaded, so the failure has to come from a new pair.
  serve({ [quotes]: refuse(500, { code: 'api_error' }) })
  await rerender({ to: 'jpy' })
  await waitFor(() =>
    expect(now()).toMatchObject({
      isFormInvalid: true,
      validationErrorMessage: 'The exchange rate could not be loaded.',
    }),
  )
  serve({ [quotes]: { id: 'new', base_rate: 150, fx_fee_bps: 50, from_currency: 'usd', to_currency: 'jpy' } })
  // The async `act` lets the updates that follow the retry be processed before the assertions.
  await act(async () => now().retry?.())
  await waitFor(() => expect(now()).toMatchObject({ fxQuote: { id: 'new' }, retry: undefined }))
})

test('a failed fee estimate holds the conversion back until it is loaded', async () => {
  const { now, settle, serve } = await start()
  // A lost connection says nothing about the price, so it must not be treated like a currency
  // without one.
  serve({ v2EstimateFees: loseConnection })
  act(() => now().onSourceAmountChange(10_000))
  await settle()
  expect(now()).toMatchObject({
    isFormInvalid: true,
    validationErrorMessage: 'The foreign exchange fee could not be loaded.',
  })
  // An answer without any fee still counts as loaded and frees the form.
  serve({ v2EstimateFees: { product_feature_fees: [] } })
  await act(async () => now().retry?.())
  await waitFor(() => expect(now()).toMatchObject({ isFormInvalid: false, retry: undefined }))
})

test('a currency without a price is converted at the fee of the exchange rate', async () => {
  const { now, settle, serve } = await start()
  serve({
    v2EstimateFees: refuse(200, {
      code: 'invalid_fields',
      message: "Some fields in the request were invalid: 'amount.currency: Currency not supported.'",
    }),
  })
  act(() => now().onSourceAmountChange(10_000))
  await settle()
  // The quote's 50 basis points of 10,000 are 50, and the refusal is not reported as a failure.
  expect(now()).toMatchObject({ isFormInvalid: false, feeWithoutTax: 50 })
})
