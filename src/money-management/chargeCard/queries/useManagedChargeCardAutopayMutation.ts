import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  ManagedChargeCardAutopayMutation,
  ManagedChargeCardAutopayMutationVariables,
} from './useManagedChargeCardAutopayMutation.generated'

export const managedChargeCardAutopayMutation = gql<
  ManagedChargeCardAutopayMutation,
  ManagedChargeCardAutopayMutationVariables
>`
  mutation ManagedChargeCardAutopayMutation(
    $input: OpenapiPostV1ManagedChargeCardAutopayInput
    $v1Context: V1ContextInput!
  ) {
    v1ManagedChargeCardAutopay(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/managed_charge_card/autopay") {
      id
      livemode
      preferredSourceType: preferred_source_type
      preferredSourceToken: preferred_source_token
      destinationFinancialAccount: destination_financial_account
    }
  }
`

/** Saves the source that autopay draws on. */
export default function useManagedChargeCardAutopayMutation(
  options?: V1MutationOptions<typeof managedChargeCardAutopayMutation>,
) {
  return useV1Mutation(managedChargeCardAutopayMutation, options)
}
