import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { payoutDestinationFragment } from './payoutDestinationFragment'
import type { PayoutsListQuery, PayoutsListQueryVariables } from './usePayoutsListQuery.generated'

export const payoutsListQuery = gql<PayoutsListQuery, PayoutsListQueryVariables>`
  query PayoutsListQuery($input: OpenapiGetV1PayoutsInput, $v1Context: V1ContextInput!) {
    v1Payouts(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
        amount
        arrivalDate: arrival_date
        created
        currency
        method
        status
        payoutMethod: payout_method
        sentOutOfBand: sent_out_of_band
        ...PayoutDestinationFragment
        card {
          id
          expMonth: exp_month
          expYear: exp_year
        }
        payoutMethodDetails: payout_method_details {
          card {
            expMonth: exp_month
            expYear: exp_year
          }
        }
      }
      hasMore: has_more
    }
  }
  ${payoutDestinationFragment}
`

/** Lists payouts from the payments balance to the business's own accounts, newest first. */
export default function usePayoutsListQuery(options?: V1QueryOptions<typeof payoutsListQuery>) {
  return useV1Query(payoutsListQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing', 'could_not_get_error_code'],
    ...options,
  })
}
