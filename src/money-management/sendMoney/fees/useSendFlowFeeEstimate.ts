/*
 * Prices a payout before it is sent. It chooses the product features that the networks, a border
 * crossing and a currency conversion call for, asks for one estimate covering them all, and turns
 * the answer into line items. The same feature lists also make the placeholder rows that stand in
 * while there are no amounts. Whether to ask and what to show are decided separately, so a skipped
 * request can still leave rows on the screen.
 */
import { useEffect } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import { useReports } from '../../core/scopedObservability'
import { isMissingFee } from '../../currencyConversion/price/isMissingFee'
import useFeeEstimateQuery from '../../currencyConversion/price/useFeeEstimateQuery'
import { shouldPerformFX } from '../payoutDetails/payoutAmounts'
import {
  buildNetworkFeeLineItems,
  type FeeLineItem,
  GENERIC_NETWORK_LABEL_KEY,
  groupProductFeatureFeesByCategory,
  productFeatureFeeToLineItem,
} from './feeLineItems'
import {
  buildProductFeatureAttributes,
  buildRailSpecificFeatureMapping,
  CROSS_BORDER_PRODUCT_FEATURE,
  FX_PRODUCT_FEATURE,
  getAllFeatures,
  getNetworkProductFeatures,
  getNetworkToProductFeatureMapping,
  INSTANT_TO_BANK_PRODUCT_FEATURE,
  isValidSourceCurrencyForFeeEstimate,
  STABLECOIN_BPS_PRODUCT_FEATURE,
} from './productFeatures'

export type SendFlowFeeEstimateOptions = {
  token?: CapabilityToken | null | undefined
  /** The payout networks. Several give a range. */
  methods?: readonly string[]
  sourceAmount?: MoneyAmount
  destinationAmount?: MoneyAmount
  /** Of the business. */
  sourceCountry?: string | null | undefined
  recipientCountry?: string | null | undefined
  sendFlowType?: 'default' | 'business_network_transfer'
  crossBorderPayoutEnabled?: boolean
  useRailSpecificFeeMatrix?: boolean
}

const nothing: MoneyAmount = { value: 0, currency: 'usd' }
const component = 'useSendFlowFeeEstimate'

/** What a payout costs, as one item for each fee. Null when that cannot be asked, or when asking failed. */
export function useSendFlowFeeEstimate({
  skip = false,
  ...given
}: SendFlowFeeEstimateOptions & { skip?: boolean }) {
  // Skipping empties the options instead of returning early, because hooks have to run on every
  // render. Without a token the query is skipped and `fees` is null.
  const options: SendFlowFeeEstimateOptions = skip ? {} : given
  const {
    token,
    methods = [],
    sourceAmount = nothing,
    destinationAmount = nothing,
    sourceCountry,
    recipientCountry,
    crossBorderPayoutEnabled: isCrossBorder = false,
  } = options
  const { currency } = sourceAmount
  const isConverted = shouldPerformFX(currency, destinationAmount.currency)
  // The rail-specific table is built from the methods, so all its features count. The general one
  // takes no arguments, so the methods pick from it. Whichever is used also sorts the returned
  // fees in `getFees`.
  const table = options.useRailSpecificFeeMatrix
    ? buildRailSpecificFeatureMapping(methods, isCrossBorder, currency, recipientCountry)
    : getNetworkToProductFeatureMapping()
  const networkFeatures = options.useRailSpecificFeeMatrix
    ? getAllFeatures(table)
    : getNetworkProductFeatures(methods, isCrossBorder, table)
  const extraFeatures = [
    ...(isCrossBorder ? [CROSS_BORDER_PRODUCT_FEATURE] : []),
    ...(isConverted ? [FX_PRODUCT_FEATURE] : []),
  ]
  const productFeatures = [...networkFeatures, ...extraFeatures]

  // No request goes out for a zero amount, an empty feature list or a source currency that fails
  // the check. With the instant-to-bank feature the recipient's country is required too, and
  // lacking it holds back the whole request, not just that one fee.
  const canAsk =
    sourceAmount.value !== 0 &&
    productFeatures.length > 0 &&
    isValidSourceCurrencyForFeeEstimate(currency) &&
    (Boolean(recipientCountry) || !networkFeatures.includes(INSTANT_TO_BANK_PRODUCT_FEATURE))
  const { data, loading, error, refetch } = useFeeEstimateQuery(
    token && sourceCountry && canAsk
      ? {
          token,
          component,
          // Otherwise the rows would not load during a retry.
          notifyOnNetworkStatusChange: true,
          variables: {
            amount: { value: sourceAmount.value, currency },
            country: sourceCountry,
            productFeatures,
            productFeaturesWithAttributes: {
              product_features: productFeatures.map((feature) => ({
                product_feature_name: feature,
                product_feature_attributes: buildProductFeatureAttributes(
                  feature,
                  recipientCountry,
                  destinationAmount.currency,
                ),
              })),
            },
          },
        }
      : { skip: true, component },
  )
  const reports = useReports()
  useEffect(() => void isMissingFee(error, reports.error), [error, reports])
  // A missing fee is not passed on as a failure: `feesError` stays null, and `getFees` shows a
  // generic row where another error would give null.
  const feesError = error && !isMissingFee(error) ? error : null

  const placeholder = (labelKey: string, estimated: boolean): FeeLineItem => ({
    labelKey,
    placeholderAmount: { value: 0, currency },
    estimated,
    networkFeeRange: false,
  })
  const extraPlaceholders = extraFeatures.map((feature) => placeholder(feature, true))
  // The stablecoin feature is part of the request but gets no placeholder. Network rows come
  // first, then cross-border, then FX, which is also the order of the real rows.
  const placeholders = [
    ...networkFeatures
      .filter((feature) => feature !== STABLECOIN_BPS_PRODUCT_FEATURE)
      .map((feature) => placeholder(feature, false)),
    ...extraPlaceholders,
  ]

  function getFees(): FeeLineItem[] | null {
    if (!token || !sourceCountry) return null
    if (options.sendFlowType === 'business_network_transfer')
      return [placeholder(GENERIC_NETWORK_LABEL_KEY, false)]
    // Checked before `loading`, so a zero amount shows zero fees at once.
    if (sourceAmount.value === 0) return placeholders
    // Even with cached data: nobody should confirm a price that is about to change.
    if (loading) return placeholders.map(({ placeholderAmount: _zero, ...item }) => ({ ...item, loading }))
    if (feesError) return null
    // An error that gets this far is a missing fee, since the others have returned null above.
    if (error || !data?.v2EstimateFees) return [placeholder(GENERIC_NETWORK_LABEL_KEY, false)]
    const returned = data.v2EstimateFees.product_feature_fees
    // The estimate came without a list of fees. One generic row covers the network, and the
    // cross-border and FX rows stay as estimated placeholders.
    if (!returned) return [placeholder(GENERIC_NETWORK_LABEL_KEY, true), ...extraPlaceholders]

    const { networkFees, crossBorderFees, fxFees } = groupProductFeatureFeesByCategory(
      returned,
      methods,
      table,
    )
    // At most one row of each kind, and only if this payout calls for it. A cross-border payout
    // without conversion that gets back two cross-border fees and one FX fee shows just the first
    // cross-border fee.
    const extraFees = [
      ...(isCrossBorder ? crossBorderFees.slice(0, 1) : []),
      ...(isConverted ? fxFees.slice(0, 1) : []),
    ]
    return [
      ...buildNetworkFeeLineItems(networkFees, currency, { value: 0, currency }),
      ...extraFees.map((fee) => productFeatureFeeToLineItem(fee, true)),
    ]
  }

  return {
    fees: getFees(),
    feesError,
    /** A failure shows in `feesError`. */
    retryFeeEstimate: () => void refetch().catch(() => {}),
  }
}
