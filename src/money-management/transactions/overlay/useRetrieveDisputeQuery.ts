import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { RetrieveDisputeQuery, RetrieveDisputeQueryVariables } from './useRetrieveDisputeQuery.generated'

export const retrieveDisputeQuery = gql<RetrieveDisputeQuery, RetrieveDisputeQueryVariables>`
  query RetrieveDisputeQuery($dispute: String!, $v1Context: V1ContextInput!) {
    v1DisputesDispute(input: { dispute: $dispute }, v1Context: $v1Context)
      @params(expand: ["charge"])
      @rest(method: "GET", runtimePath: "/v1/disputes/:dispute") {
      id
      charge {
        id
        payment_intent {
          id
        }
      }
    }
  }
`

/** The payment that a dispute belongs to. */
export default function useRetrieveDisputeQuery(options?: V1QueryOptions<typeof retrieveDisputeQuery>) {
  return useV1Query(retrieveDisputeQuery, options)
}
