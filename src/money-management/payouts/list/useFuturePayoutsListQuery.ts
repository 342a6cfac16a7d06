import { gql, type Skip } from '@wisp/data'
import { unstable_mergeV1Options } from '@wisp/data/v1/unstable_mergeV1Options'
import type { SuspenseV1Options } from '@wisp/data/v1/useUNSTABLE_V1Options'
import { useUNSTABLE_V1Query } from '@wisp/data/v1/useUNSTABLE_V1Query'
import type {
  FuturePayoutsListQuery,
  FuturePayoutsListQueryVariables,
} from './useFuturePayoutsListQuery.generated'

export const futurePayoutsListQuery = gql<FuturePayoutsListQuery, FuturePayoutsListQueryVariables>`
  query FuturePayoutsListQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementFuturePayouts(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/future_payouts") {
      count
      total
      targetCurrency: target_currency
      data {
        currency
        date
        amount
      }
    }
  }
`

/** The payouts still to come. Suspends while it loads. */
export default function useFuturePayoutsListQuery(
  options: Omit<SuspenseV1Options<typeof futurePayoutsListQuery>, 'doc'> | Skip,
) {
  return useUNSTABLE_V1Query(unstable_mergeV1Options({ doc: futurePayoutsListQuery }, options))
}
