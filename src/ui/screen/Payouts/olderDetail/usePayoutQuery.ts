import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PayoutQuery, PayoutQueryVariables } from './usePayoutQuery.generated'

export const payoutQuery = gql<PayoutQuery, PayoutQueryVariables>`
  query PayoutQuery($input: OpenapiGetV1PayoutsPayoutInput, $v1Context: V1ContextInput!) {
    v1PayoutsPayout(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      arrivalDate: arrival_date
      description
      metadata
      method
      status
      automatic
      bankAccount: bank_account {
        id
        bankName: bank_name
        last4
      }
    }
  }
`

/** One payout, as the older detail shows it. */
export default function usePayoutQuery(options?: V1QueryOptions<typeof payoutQuery>) {
  return useV1Query(payoutQuery, options)
}
