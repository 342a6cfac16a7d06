import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PayoutMetadataQuery, PayoutMetadataQueryVariables } from './usePayoutMetadataQuery.generated'

export const payoutMetadataQuery = gql<PayoutMetadataQuery, PayoutMetadataQueryVariables>`
  query PayoutMetadataQuery($input: OpenapiGetV1PayoutsPayoutInput, $v1Context: V1ContextInput!) {
    v1PayoutsPayout(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      metadata
    }
  }
`

/** What the business has attached to a payout through the API. */
export default function usePayoutMetadataQuery(options?: V1QueryOptions<typeof payoutMetadataQuery>) {
  return useV1Query(payoutMetadataQuery, { fetchPolicy: 'cache-and-network', ...options })
}
