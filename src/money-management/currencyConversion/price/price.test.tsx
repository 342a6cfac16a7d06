/*
 * Checks the arithmetic of conversion prices with plain calls, then the hooks that fetch quotes
 * and fees against canned answers. The last test joins the two: a quote and a fee arrive
 * separately and have to combine into one destination amount. Amounts are in minor units
 * throughout, except taxes, which come as decimal strings in major units.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { refuse, type TestRequest } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import {
  calculateConversionFee,
  calculateEstimatedDestinationAmount,
  calculateTotalAmount,
  convertToCurrencyWithExchangeRate,
  isStablecoinFiatPair,
  resolveConversionFeeAndTax,
  sumTaxAmount,
} from './conversionAmounts'
import { getCurrencyFieldFractionDigitOffset } from './fractionDigits'
import { useConversionRuleDestinationEstimate } from './useConversionRuleDestinationEstimate'
import { useCurrencyConversionFeeEstimate } from './useCurrencyConversionFeeEstimate'
import { useFxQuote } from './useFxQuote'

const tax = (tax_amount: string) => ({ tax_amount, tax_currency: 'usd' })

test('fees and taxes are rounded once, and halves go up', () => {
  expect(calculateConversionFee(10_000, { fxFeeBps: 50 })).toBe(50)
  // 5000 at one basis point is 0.5, which rounds up to 1.
  expect(calculateConversionFee(5000, { fxFeeBps: 1 })).toBe(1)
  // Each tax is 12.5 cents. Added first they make 25; rounded one by one they would make 26.
  expect(sumTaxAmount([tax('0.125'), tax('0.125')])).toEqual({ value: 25, currency: 'usd' })
  // As a double, 1.005 * 100 is just under 100.5.
  expect(sumTaxAmount([tax('1.005')])).toEqual({ value: 100, currency: 'usd' })
  // Without a tax there is no currency to report, so the result is undefined and not a value of 0.
  expect(sumTaxAmount([])).toBeUndefined()
})

test.each([
  [10_000, 'usd', 'eur', 0.9, 9000],
  [1000, 'jpy', 'usd', 0.0067, 670],
  [100_00, 'usd', 'jpy', 150, 15_000],
  [1_00, 'usd', 'usdc', 1, 1_000_000],
])('%s %s becomes %s at %s: %s', (amount, from, to, rate, expected) => {
  expect(convertToCurrencyWithExchangeRate(amount, from, to, rate)).toBe(expected)
})

test('the estimate takes fee and tax out, and is unknown when nothing is left', () => {
  const pair = { sourceCurrency: 'usd', destinationCurrency: 'eur', fxQuote: { baseRate: 0.9 } }
  // Costs come off before the conversion: 10,000 less 50 is 9950, and at 0.9 that gives 8955.
  expect(calculateEstimatedDestinationAmount({ targetAmount: 10_000, feeAmount: 50, ...pair })).toBe(8955)
  expect(
    calculateEstimatedDestinationAmount({ targetAmount: 10_000, feeAmount: 10_000, ...pair }),
  ).toBeUndefined()
})

test('the estimated fee counts even if it is 0; without one, the basis points do', () => {
  const given = { targetAmount: 10_000, fxQuote: { fxFeeBps: 50 } }
  // A fee of 0 is a real estimate. A fallback that tested for truthiness would charge the 50 from
  // the basis points instead.
  const free = { fee: { value: 0, currency: 'usd' }, taxes: [tax('0.10')] }
  expect(resolveConversionFeeAndTax({ ...given, currencyConversionFee: free })).toEqual({
    feeAmount: 0,
    taxAmount: 10,
    totalFee: 10,
  })
  expect(resolveConversionFeeAndTax({ ...given, currencyConversionFee: undefined }).totalFee).toBe(50)
  // An amount of 0 empties the whole result, the tax of the given estimate included.
  expect(resolveConversionFeeAndTax({ ...given, targetAmount: 0, currencyConversionFee: free })).toEqual({})
  // Fee and tax make 25, added on top of the 500 by default and taken out of it when the fee is
  // included.
  expect(calculateTotalAmount({ sourceAmount: 500, fee: 20, taxAmount: 5 })).toBe(525)
  expect(calculateTotalAmount({ sourceAmount: 500, fee: 20, taxAmount: 5, isFeeInclusive: true })).toBe(475)
})

test('stablecoins are paired with the currency that they follow, and entered in cents', () => {
  expect(isStablecoinFiatPair('USDC', 'usd') && isStablecoinFiatPair('eur', 'eurc')).toBe(true)
  expect(isStablecoinFiatPair('usdc', 'eur')).toBe(false)
  // `?` is no currency code, so `Intl.NumberFormat` throws, and the catch counts that as 0 digits.
  expect(['usdc', 'usd', '?'].map(getCurrencyFieldFractionDigitOffset)).toEqual([-4, 0, 0])
})

const quoteCall = 'POST /v1/tillbook_currency_conversion_fx_quotes'
/**
 * The id carries the destination currency, so a test can tell which pair a quote was made for.
 */
const quoteFor = ({ input }: TestRequest) => ({
  id: `quote_${String(input['to_currency'])}`,
  base_rate: 0.9,
  exchange_rate: 0.89,
  fx_fee_bps: 100,
  from_currency: input['from_currency'],
  to_currency: input['to_currency'],
  lock_expires_at: 1_800_000_000,
  pricing_currency: 'usd',
})

describe('an exchange rate', () => {
  // The destination is the hook's only prop, so `rerender` with another code switches the pair
  // within the same mounted hook.
  const follow = (answer: unknown, destinationCurrency: string) => {
    const logic = createTestLogic({ [quoteCall]: answer })
    const onError = jest.fn()
    const hook = renderHook(
      (to: string) => useFxQuote({ sourceCurrency: 'usd', destinationCurrency: to, isV2: false, onError }),
      { initialProps: destinationCurrency, wrapper: logic.Provider },
    )
    return { ...logic, ...hook, onError }
  }

  test('is asked for once both currencies are known', async () => {
    const { result, rerender, requests } = follow(quoteFor, '')
    expect(result.current.status).toBe('idle')
    rerender('eur')
    // The status changes with the render itself, before an answer can arrive, so the idle state is
    // never shown for a complete pair.
    expect(result.current.status).toBe('loading')
    await waitFor(() => expect(result.current.fxQuote?.id).toBe('quote_eur'))
    // The array has one entry, so the incomplete pair did not send a request.
    expect(requests).toMatchObject([{ input: { from_currency: 'usd', to_currency: 'eur', v2: false } }])
  })

  test('of an earlier pair never replaces the one of the latest, even if it arrives last', async () => {
    // Holds the resolver of each open request by destination currency, which lets the test choose
    // the order of the answers.
    const waiting: Record<string, () => void> = {}
    const late = (request: TestRequest) =>
      new Promise(
        (resolve) => (waiting[String(request.input['to_currency'])] = () => resolve(quoteFor(request))),
      )
    const { result, rerender } = follow(late, 'eur')
    rerender('gbp')
    // Both requests have to be open before either is answered, or there would be no race to check.
    await waitFor(() => expect(Object.keys(waiting)).toEqual(['eur', 'gbp']))
    await act(async () => waiting['gbp']?.())
    await waitFor(() => expect(result.current.fxQuote?.id).toBe('quote_gbp'))
    await act(async () => waiting['eur']?.())
    // Gives the outdated answer time to take effect. A `waitFor` would pass at once, because the
    // expected state is already there.
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)))
    expect(result.current).toMatchObject({ status: 'success', fxQuote: { id: 'quote_gbp' } })
  })

  test('that fails says so, and can be asked for again', async () => {
    const { result, onError, serve } = follow(refuse(500, { message: 'Down' }), 'eur')
    await waitFor(() => expect(result.current.status).toBe('error'))
    // One call, without arguments.
    expect(onError.mock.calls).toEqual([[]])
    serve({ [quoteCall]: quoteFor })
    // The promise of `refreshFxQuote` settles once the new quote is in, so the status can be read
    // without waiting further.
    await act(() => result.current.refreshFxQuote())
    expect(result.current.status).toBe('success')
  })
})

const fee = (product_feature: string, value: number, currency = 'usd') => ({
  product_feature,
  fee: { value, currency },
  taxes: null,
})

test('the fee is the one for this product and currency', async () => {
  // The first fee is for another product and the second for another currency. Only the third
  // matches both, so taking the first entry, or checking just one field, would fail.
  const { Provider, requests } = createTestLogic({
    v2EstimateFees: { product_feature_fees: [fee('OTHER', 1), fee('CONVERT', 2, 'eur'), fee('CONVERT', 3)] },
  })
  const { result, rerender } = renderHook(
    (value: number) =>
      useCurrencyConversionFeeEstimate({
        token: tokenWith('Query_v2EstimateFees'),
        amount: { value, currency: 'usd' },
        componentName: 'Test',
        productFeature: 'CONVERT',
        country: 'de',
        pricingCurrency: 'eur',
      }),
    { initialProps: 0, wrapper: Provider },
  )
  // An amount of 0 has no fee to estimate, so the hook neither loads nor sends a request.
  expect([result.current.loading, requests.length]).toEqual([false, 0])
  rerender(500)
  await waitFor(() => expect(result.current.currencyConversionFee?.fee.value).toBe(3))
  // The country goes out as given at the top level, while the attributes carry upper-case values
  // with a prefix.
  expect(requests[0]?.input).toMatchObject({
    country: 'de',
    product_features_with_attributes: {
      product_features: [
        {
          product_feature_attributes: [
            { key: 'pricing_currency', value: 'CURRENCY_EUR' },
            { key: 'usage_country', value: 'COUNTRY_DE' },
          ],
        },
      ],
    },
  })
})

test('a rule shows what its target would bring today', async () => {
  // The fee of 50 differs on purpose from the quote's 100 basis points, which would cost 100 and
  // leave 8910.
  const { Provider } = createTestLogic({
    [quoteCall]: quoteFor,
    v2EstimateFees: { product_feature_fees: [fee('BALANCE_CURRENCY_CONVERSION', 50)] },
  })
  const { result } = renderHook(
    () =>
      useConversionRuleDestinationEstimate({
        token: tokenWith('Query_v2EstimateFees'),
        sourceCurrency: 'usd',
        destinationCurrency: 'eur',
        targetAmount: 10_000,
        country: 'US',
        componentName: 'Test',
      }),
    { wrapper: Provider },
  )
  expect(result.current).toMatchObject({ loading: true, destinationAmount: undefined })
  // 10,000 less the estimated 50, at the base rate of 0.9, is 8955. The quote's `exchange_rate` of
  // 0.89 plays no part, since the fee is already taken out.
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, destinationAmount: 8955 }))
})
