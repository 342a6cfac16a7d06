import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { DisputeDetailsQuery, DisputeDetailsQueryVariables } from './useDisputeDetailsQuery.generated'

export const disputeDetailsQuery = gql<DisputeDetailsQuery, DisputeDetailsQueryVariables>`
  query DisputeDetailsQuery($input: OpenapiGetV1CardoraDisputesDisputeInput, $v1Context: V1ContextInput!) {
    v1CardoraDisputesDispute(input: $input, v1Context: $v1Context)
      @params(expand: ["transaction.card", "transaction.authorization"])
      @rest(method: "GET", runtimePath: "/v1/cardora/disputes/:dispute") {
      id
      transaction {
        id
        card {
          id
          last4
          nickname
          cardholder {
            id
            name
          }
        }
        merchantData: merchant_data {
          name
        }
        authorization {
          id
          enrichedMerchantData: enriched_merchant_data {
            merchant {
              logo
            }
          }
        }
      }
    }
  }
`

export default function useDisputeDetailsQuery(options?: V1QueryOptions<typeof disputeDetailsQuery>) {
  return useV1Query(disputeDetailsQuery, { expectedErrors: ['resource_missing'], ...options })
}
