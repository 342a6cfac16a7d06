import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { purchaseFragment } from './purchaseFragment'
import type { DisputeDetailsQuery, DisputeDetailsQueryVariables } from './useDisputeDetailsQuery.generated'

export const disputeDetailsQuery = gql<DisputeDetailsQuery, DisputeDetailsQueryVariables>`
  query DisputeDetailsQuery($input: OpenapiGetV1CardoraDisputesDisputeInput, $v1Context: V1ContextInput!) {
    v1CardoraDisputesDispute(input: $input, v1Context: $v1Context)
      @params(expand: ["transaction.card", "transaction.authorization"])
      @rest(method: "GET", runtimePath: "/v1/cardora/disputes/:dispute") {
      id
      transaction {
        ...PurchaseFragment
      }
    }
  }
  ${purchaseFragment}
`

export default function useDisputeDetailsQuery(options?: V1QueryOptions<typeof disputeDetailsQuery>) {
  return useV1Query(disputeDetailsQuery, { expectedErrors: ['resource_missing'], ...options })
}
