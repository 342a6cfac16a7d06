import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { payoutFragment } from '../payoutFragment'
import type { PayoutsQuery, PayoutsQueryVariables } from './usePayoutsQuery.generated'

export const payoutsQuery = gql<PayoutsQuery, PayoutsQueryVariables>`
  query PayoutsQuery($input: OpenapiGetV1PayoutsInput, $v1Context: V1ContextInput!) {
    v1Payouts(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
        ...PayoutFragment
      }
      hasMore: has_more
    }
  }
  ${payoutFragment}
`

/** Payouts as raw records, newest first. */
export default function usePayoutsQuery(options?: V1QueryOptions<typeof payoutsQuery>) {
  return useV1Query(payoutsQuery, options)
}
