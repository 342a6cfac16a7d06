import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  ManagedChargeCardMccPaydownMutation,
  ManagedChargeCardMccPaydownMutationVariables,
} from './useManagedChargeCardMccPaydownMutation.generated'

export const managedChargeCardMccPaydownMutation = gql<
  ManagedChargeCardMccPaydownMutation,
  ManagedChargeCardMccPaydownMutationVariables
>`
  mutation ManagedChargeCardMccPaydownMutation(
    $input: OpenapiPostV1ManagedChargeCardMccPaydownInput
    $v1Context: V1ContextInput!
  ) {
    v1ManagedChargeCardMccPaydown(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/managed_charge_card/mcc_paydown") {
      id
      status
      outboundTransferId: outbound_transfer_id
      receivedCreditId: received_credit_id
    }
  }
`

/** Pays the card's balance once. It moves money: submit it through `useSubmission`. */
export default function useManagedChargeCardMccPaydownMutation(
  options?: V1MutationOptions<typeof managedChargeCardMccPaydownMutation>,
) {
  return useV1Mutation(managedChargeCardMccPaydownMutation, options)
}
