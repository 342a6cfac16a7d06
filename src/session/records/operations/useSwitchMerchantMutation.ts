import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  SwitchMerchantMutation,
  SwitchMerchantMutationVariables,
} from './useSwitchMerchantMutation.generated'

export const switchMerchantMutation = gql<SwitchMerchantMutation, SwitchMerchantMutationVariables>`
  mutation SwitchMerchantMutation($input: OpenapiPostAjaxSessionsMerchantInput, $v1Context: V1ContextInput!) {
    ajaxSessionsMerchant(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/sessions/merchant") {
      ok
      merchant
    }
  }
`

export default function useSwitchMerchantMutation(
  options?: V1MutationOptions<typeof switchMerchantMutation>,
) {
  return useV1Mutation(switchMerchantMutation, options)
}
