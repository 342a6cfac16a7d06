import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  ConfirmPaymentIntentMutation,
  ConfirmPaymentIntentMutationVariables,
} from './useConfirmPaymentIntentMutation.generated'

export const confirmPaymentIntentMutation = gql<
  ConfirmPaymentIntentMutation,
  ConfirmPaymentIntentMutationVariables
>`
  mutation ConfirmPaymentIntentMutation(
    $input: OpenapiPostV1PaymentIntentsIntentConfirmInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1PaymentIntentsIntentConfirm(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/payment_intents/:intent/confirm") {
      id
    }
  }
`

export default function useConfirmPaymentIntentMutation(
  options?: V1MutationOptions<typeof confirmPaymentIntentMutation>,
) {
  return useV1Mutation(confirmPaymentIntentMutation, options)
}
