import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { RetrieveRefundQuery, RetrieveRefundQueryVariables } from './useRetrieveRefundQuery.generated'

export const retrieveRefundQuery = gql<RetrieveRefundQuery, RetrieveRefundQueryVariables>`
  query RetrieveRefundQuery($refund: String!, $v1Context: V1ContextInput!) {
    v1RefundsRefund(input: { refund: $refund }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/refunds/:refund") {
      id
      charge {
        id
      }
      payment_intent {
        id
      }
    }
  }
`

/** The payment that a refund belongs to. */
export default function useRetrieveRefundQuery(options?: V1QueryOptions<typeof retrieveRefundQuery>) {
  return useV1Query(retrieveRefundQuery, options)
}
