import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  InitiateAppleWppMutation,
  InitiateAppleWppMutationVariables,
} from './useInitiateAppleWppMutation.generated'

export const initiateAppleWppMutation = gql<InitiateAppleWppMutation, InitiateAppleWppMutationVariables>`
  mutation InitiateAppleWppMutation(
    $input: OpenapiPostV1CardoraCardsCardInitiateApplePayWebProvisioningInput
    $v1Context: V1ContextInput!
  ) @private {
    v1CardoraCardsCardInitiateApplePayWebProvisioning(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cards/:card/initiate_apple_pay_web_provisioning") {
      id
      appleToken: apple_token
    }
  }
`

/** Begins adding a card to Apple Wallet on the web. */
export default function useInitiateAppleWppMutation(
  options?: V1MutationOptions<typeof initiateAppleWppMutation>,
) {
  return useV1Mutation(initiateAppleWppMutation, options)
}
