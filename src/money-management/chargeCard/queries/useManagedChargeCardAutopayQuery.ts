import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ManagedChargeCardAutopayQuery,
  ManagedChargeCardAutopayQueryVariables,
} from './useManagedChargeCardAutopayQuery.generated'

export const managedChargeCardAutopayQuery = gql<
  ManagedChargeCardAutopayQuery,
  ManagedChargeCardAutopayQueryVariables
>`
  query ManagedChargeCardAutopayQuery(
    $input: OpenapiGetV1ManagedChargeCardAutopayInput
    $v1Context: V1ContextInput!
  ) {
    v1ManagedChargeCardAutopay(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/managed_charge_card/autopay") {
      id
      livemode
      preferredSourceType: preferred_source_type
      preferredSourceToken: preferred_source_token
      destinationFinancialAccount: destination_financial_account
    }
  }
`

/** The saved autopay configuration. Having none is an error response. */
export default function useManagedChargeCardAutopayQuery(
  options?: V1QueryOptions<typeof managedChargeCardAutopayQuery>,
) {
  return useV1Query(managedChargeCardAutopayQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['mcc_autopay_configuration_not_found'],
    ...options,
  })
}
