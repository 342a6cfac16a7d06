/*
 * Estimates what a target amount yields in another currency. The rate quote and the fee are
 * requested side by side for one pair and amount; fee and tax are then resolved from both, and the
 * destination amount is computed last. The returned loading flag covers both requests.
 */
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { calculateEstimatedDestinationAmount, resolveConversionFeeAndTax } from './conversionAmounts'
import { isFxQuoteForPair } from './FxQuote'
import {
  useCurrencyConversionFeeEstimate,
  V1_CURRENCY_CONVERSION_PRODUCT_FEATURE,
} from './useCurrencyConversionFeeEstimate'
import { useFxQuote } from './useFxQuote'

type Options = {
  token: CapabilityToken | null | undefined
  sourceCurrency: string | undefined
  destinationCurrency: string | undefined
  targetAmount: number | null | undefined
  country: string | undefined
  componentName: string
}

/** What a conversion rule would bring at today's rate, with its fee and tax. */
export function useConversionRuleDestinationEstimate({
  token,
  sourceCurrency,
  destinationCurrency,
  targetAmount,
  country,
  componentName,
}: Options) {
  // Zero is complete here, so a rate is requested for it, while the fee hook skips amounts that
  // are not above zero.
  const isComplete = typeof targetAmount === 'number' && Boolean(sourceCurrency && destinationCurrency)
  const { status, fxQuote: latestQuote } = useFxQuote({
    sourceCurrency: isComplete ? sourceCurrency : undefined,
    destinationCurrency: isComplete ? destinationCurrency : undefined,
    isV2: false,
  })
  // On the render where the pair changes, the quote held is still the earlier pair's, since the
  // new request starts in an effect. Without this check the amount would briefly use the wrong
  // rate.
  const fxQuote = isFxQuoteForPair(latestQuote, sourceCurrency, destinationCurrency) ? latestQuote : undefined
  const { currencyConversionFee, loading: isFeeLoading } = useCurrencyConversionFeeEstimate({
    token,
    amount: { value: targetAmount, currency: sourceCurrency ?? '' },
    productFeature: V1_CURRENCY_CONVERSION_PRODUCT_FEATURE,
    country,
    componentName,
    skip: !isComplete,
  })
  const costs = resolveConversionFeeAndTax({ currencyConversionFee, targetAmount, fxQuote })
  // Stays undefined while the fee loads, so that no amount appears before its fee is known.
  const destinationAmount =
    typeof targetAmount === 'number' && sourceCurrency && destinationCurrency && !isFeeLoading
      ? calculateEstimatedDestinationAmount({
          targetAmount,
          ...costs,
          sourceCurrency,
          destinationCurrency,
          fxQuote,
        })
      : undefined
  return { destinationAmount, fxQuote, ...costs, loading: status === 'loading' || isFeeLoading }
}
