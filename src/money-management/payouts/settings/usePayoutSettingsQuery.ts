import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PayoutSettingsQuery, PayoutSettingsQueryVariables } from './usePayoutSettingsQuery.generated'

export const payoutSettingsQuery = gql<PayoutSettingsQuery, PayoutSettingsQueryVariables>`
  query PayoutSettingsQuery($v1Context: V1ContextInput!) {
    v1Account(v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/account") {
      id
      settings {
        payouts {
          schedule {
            interval
            monthlyAnchor: monthly_anchor
            weeklyAnchor: weekly_anchor
          }
        }
      }
    }
  }
`

/** The account's payout schedule. The balances tab has a query of the same name for another endpoint. */
export default function usePayoutSettingsQuery(options?: V1QueryOptions<typeof payoutSettingsQuery>) {
  return useV1Query(payoutSettingsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
