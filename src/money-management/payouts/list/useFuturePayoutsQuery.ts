import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { FuturePayoutsQuery, FuturePayoutsQueryVariables } from './useFuturePayoutsQuery.generated'

export const futurePayoutsQuery = gql<FuturePayoutsQuery, FuturePayoutsQueryVariables>`
  query FuturePayoutsQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementFuturePayouts(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/future_payouts") {
      data {
        date
      }
    }
  }
`

/** The dates of the payouts still to come. */
export default function useFuturePayoutsQuery(options?: V1QueryOptions<typeof futurePayoutsQuery>) {
  return useV1Query(futurePayoutsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
