import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { payoutDestinationFragment } from '../../activityTypes/payoutDestinationFragment'
import type { PayoutDetailQuery, PayoutDetailQueryVariables } from './usePayoutDetailQuery.generated'

export const payoutDetailQuery = gql<PayoutDetailQuery, PayoutDetailQueryVariables>`
  query PayoutDetailQuery($input: OpenapiGetV1PayoutsPayoutInput, $v1Context: V1ContextInput!) {
    v1PayoutsPayout(input: $input, v1Context: $v1Context)
      @params(expand: ["balance_transaction"])
      @rest(method: "GET", runtimePath: "/v1/payouts/:payout") {
      id
      amount
      currency
      status
      method
      created
      automatic
      failureMessage: failure_message
      arrivalDate: arrival_date
      sentOutOfBand: sent_out_of_band
      ...PayoutDestinationFragment
      traceId: trace_id {
        value
        status
      }
      reconciliationStatus: reconciliation_status
      balanceTransaction: balance_transaction {
        id
        currency
        fee
      }
    }
  }
  ${payoutDestinationFragment}
`

/** One payout. The sections of its detail share this request and its cached result. */
export default function usePayoutDetailQuery(options?: V1QueryOptions<typeof payoutDetailQuery>) {
  return useV1Query(payoutDetailQuery, { fetchPolicy: 'cache-and-network', ...options })
}
