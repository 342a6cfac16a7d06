import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { DisputesListQuery, DisputesListQueryVariables } from './useDisputesListQuery.generated'

export const disputesListQuery = gql<DisputesListQuery, DisputesListQueryVariables>`
  query DisputesListQuery($input: OpenapiGetV1DisputesInput, $v1Context: V1ContextInput!) {
    v1Disputes(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/disputes") {
      data {
        id
        amount
        currency
        created
        status
        reason
        evidenceDetails: evidence_details {
          dueBy: due_by
          pastDue: past_due
        }
      }
      hasMore: has_more
    }
  }
`

export default function useDisputesListQuery(options?: V1QueryOptions<typeof disputesListQuery>) {
  return useV1Query(disputesListQuery, options)
}
