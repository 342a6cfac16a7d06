import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ManualPayoutFlightTimeQuery,
  ManualPayoutFlightTimeQueryVariables,
} from './useManualPayoutFlightTimeQuery.generated'

export const manualPayoutFlightTimeQuery = gql<
  ManualPayoutFlightTimeQuery,
  ManualPayoutFlightTimeQueryVariables
>`
  query ManualPayoutFlightTimeQuery(
    $input: OpenapiGetAjaxPayoutsManualPayoutFlightTimeInput!
    $v1Context: V1ContextInput!
  ) {
    ajaxPayoutsManualPayoutFlightTime(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/payouts/manual_payout_flight_time") {
      flightTimeDays: flight_time_days
    }
  }
`

/** How many business days a standard payout takes. */
export default function useManualPayoutFlightTimeQuery(
  options?: V1QueryOptions<typeof manualPayoutFlightTimeQuery>,
) {
  return useV1Query(manualPayoutFlightTimeQuery, options)
}
