import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { BalanceSummaryQuery, BalanceSummaryQueryVariables } from './useBalanceSummaryQuery.generated'

export const balanceSummaryQuery = gql<BalanceSummaryQuery, BalanceSummaryQueryVariables>`
  query BalanceSummaryQuery($input: OpenapiGetV1BalanceSummaryInput, $v1Context: V1ContextInput!) {
    v1BalanceSummary(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/balance/summary") {
      data {
        available
        availableInstant: available_instant
        currency
        inTransitToBank: in_transit
        availableSoon: available_soon
        riskReserved: risk_reserved
        plexaReserved: plexa_reserved
        estimatedFuturePayouts: estimated_future_payouts
        payoutPlanChangedOn: payout_plan_changed_on
        payoutPlanRecentlyChanged: payout_plan_recently_changed
        total
      }
      hasMore: has_more
    }
  }
`

/** The payments balance in each of its currencies. */
export default function useBalanceSummaryQuery(options?: V1QueryOptions<typeof balanceSummaryQuery>) {
  return useV1Query(balanceSummaryQuery, options)
}
