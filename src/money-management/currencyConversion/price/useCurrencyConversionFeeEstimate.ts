/*
 * Asks what a conversion of an amount would cost and picks the one fee entry that fits. The query
 * runs once token, amount, product feature, country and currency are all there; until then it is
 * skipped and the fee is undefined. The feature name both goes into the request and selects the
 * entry in the answer.
 */
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import useFeeEstimateQuery from './useFeeEstimateQuery'
import type { FeeEstimateQuery } from './useFeeEstimateQuery.generated'

export const V1_CURRENCY_CONVERSION_PRODUCT_FEATURE = 'BALANCE_CURRENCY_CONVERSION'
export const V2_CURRENCY_CONVERSION_PRODUCT_FEATURE = 'VNEXT_BALANCE_CURRENCY_CONVERSION'

export type ProductFeatureFee = NonNullable<
  NonNullable<FeeEstimateQuery['v2EstimateFees']>['product_feature_fees']
>[number]

/**
 * For example, "usd" gives CURRENCY_USD; null, undefined and an empty string give
 * CURRENCY_INVALID.
 */
export const toCurrencyEnum = (currency: string | null | undefined): string =>
  `CURRENCY_${currency ? currency.toUpperCase() : 'INVALID'}`

/**
 * Accepts a code with or without the prefix: "us" and "country_us" both give COUNTRY_US.
 */
export function toCountryEnum(country: string): string {
  const code = country.toUpperCase()
  return code.startsWith('COUNTRY_') ? code : `COUNTRY_${code}`
}

type Options = {
  token: CapabilityToken | null | undefined
  amount: { value: number | null | undefined; currency: string }
  componentName: string
  productFeature: string | undefined
  /** A two-letter code. */
  country: string | undefined
  pricingCurrency?: string
  skip?: boolean
  /** Shows the last fee while a changed amount loads, so that the total does not flicker. */
  keepPreviousWhileLoading?: boolean
}

export function useCurrencyConversionFeeEstimate({
  token,
  amount,
  componentName,
  productFeature,
  country,
  pricingCurrency,
  skip = false,
  keepPreviousWhileLoading = false,
}: Options) {
  const { value, currency } = amount
  // An amount of zero or below asks for nothing.
  const isComplete = token && value && value > 0 && productFeature && country && currency
  const { data, previousData, error, loading, refetch } = useFeeEstimateQuery(
    isComplete && !skip
      ? {
          token,
          component: componentName,
          // A retry would not count as loading otherwise.
          notifyOnNetworkStatusChange: true,
          variables: {
            amount: { value, currency },
            country,
            productFeatures: [productFeature],
            productFeaturesWithAttributes: {
              product_features: [
                {
                  product_feature_name: productFeature,
                  product_feature_attributes: pricingCurrency
                    ? [
                        { key: 'pricing_currency', value: toCurrencyEnum(pricingCurrency) },
                        { key: 'usage_country', value: toCountryEnum(country) },
                      ]
                    : [],
                },
              ],
            },
          },
        }
      : { skip: true, component: componentName },
  )
  // The earlier answer fills in only during loading, so after a failed request it does not pass
  // for the current fee.
  const shown = data ?? (loading && keepPreviousWhileLoading ? previousData : undefined)
  // The currency must match too: an earlier answer kept during loading may be in the currency
  // chosen before, and its fee is then left out.
  const currencyConversionFee = shown?.v2EstimateFees?.product_feature_fees?.find(
    (entry) => entry.product_feature === productFeature && entry.fee.currency === currency,
  )
  return { currencyConversionFee, error, loading, refetch }
}
