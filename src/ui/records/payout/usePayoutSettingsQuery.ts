import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PayoutSettingsQuery, PayoutSettingsQueryVariables } from './usePayoutSettingsQuery.generated'

export const payoutSettingsQuery = gql<PayoutSettingsQuery, PayoutSettingsQueryVariables>`
  query PayoutSettingsQuery($v1Context: V1ContextInput!) {
    ajaxSettingsPayouts(v1Context: $v1Context) @rest(method: "GET", runtimePath: "/ajax/settings/payouts") {
      onManualPayouts: on_manual_payouts
    }
  }
`

/** Whether the business is on manual payouts. The payouts feature has an unrelated query of the same name. */
export default function usePayoutSettingsQuery(options: V1QueryOptions<typeof payoutSettingsQuery> = {}) {
  return useV1Query(payoutSettingsQuery, options)
}
