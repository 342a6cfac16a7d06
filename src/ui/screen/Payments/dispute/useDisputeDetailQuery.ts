import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { DisputeDetailQuery, DisputeDetailQueryVariables } from './useDisputeDetailQuery.generated'

export const disputeDetailQuery = gql<DisputeDetailQuery, DisputeDetailQueryVariables>`
  query DisputeDetailQuery($input: OpenapiGetV1DisputesDisputeInput!, $v1Context: V1ContextInput!) {
    v1DisputesDispute(input: $input, v1Context: $v1Context)
      @params(expand: ["charge"])
      @rest(method: "GET", runtimePath: "/v1/disputes/:dispute") {
      id
      amount
      currency
      created
      metadata
      status
      reason
      charge {
        id
        amount
        currency
        description
      }
      evidenceDetails: evidence_details {
        dueBy: due_by
        hasEvidence: has_evidence
        pastDue: past_due
        submissionCount: submission_count
      }
    }
  }
`

export default function useDisputeDetailQuery(options?: V1QueryOptions<typeof disputeDetailQuery>) {
  return useV1Query(disputeDetailQuery, options)
}
