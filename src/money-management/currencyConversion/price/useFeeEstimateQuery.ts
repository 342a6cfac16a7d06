import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type { FeeEstimateQuery, FeeEstimateQueryVariables } from './useFeeEstimateQuery.generated'

export const feeEstimateQuery = graphql<FeeEstimateQuery, FeeEstimateQueryVariables>`
  query FeeEstimateQuery(
    $v2Context: ZorvakContextInput!
    $amount: V2AmountInput!
    $productFeatures: [String!]!
    $productFeaturesWithAttributes: V2FeeReportingEstimateFeeProductFeaturesInput
    $country: V2FeeReportingCountry!
  ) {
    v2EstimateFees(
      context: $v2Context
      amount: $amount
      product_features: $productFeatures
      product_features_with_attributes: $productFeaturesWithAttributes
      country: $country
    ) {
      product_feature_fees {
        fee {
          value
          currency
        }
        product_feature
        taxes {
          tax_amount
          tax_currency
        }
        calculated_inclusive_tax
      }
    }
  }
`

/** What an amount would cost to send or convert, for each product feature asked about. */
export default function useFeeEstimateQuery(options: V2QueryOptions<typeof feeEstimateQuery>) {
  return useV2Query(feeEstimateQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['not_found', 'invalid_fields', 'api_error'],
    ...options,
  })
}
