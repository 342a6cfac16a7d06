import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ListV1BalanceSummaryQuery,
  ListV1BalanceSummaryQueryVariables,
} from './useListV1BalanceSummaryQuery.generated'

export const listV1BalanceSummaryQuery = gql<ListV1BalanceSummaryQuery, ListV1BalanceSummaryQueryVariables>`
  query ListV1BalanceSummaryQuery($input: OpenapiGetV1BalanceSummaryInput, $v1Context: V1ContextInput!) {
    v1BalanceSummary(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/balance/summary") {
      data {
        currency
        available
        availableBySourceType: available_by_source_type
        refundAndDisputePrefunding: refund_and_dispute_prefunding
      }
    }
  }
`

/** The payments balance, one entry per currency. */
export default function useListV1BalanceSummaryQuery(
  options?: V1QueryOptions<typeof listV1BalanceSummaryQuery>,
) {
  return useV1Query(listV1BalanceSummaryQuery, { fetchPolicy: 'cache-and-network', ...options })
}
