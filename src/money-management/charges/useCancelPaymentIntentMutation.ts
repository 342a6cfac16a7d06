import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CancelPaymentIntentMutation,
  CancelPaymentIntentMutationVariables,
} from './useCancelPaymentIntentMutation.generated'

export const cancelPaymentIntentMutation = gql<
  CancelPaymentIntentMutation,
  CancelPaymentIntentMutationVariables
>`
  mutation CancelPaymentIntentMutation(
    $input: OpenapiPostV1PaymentIntentsIntentCancelInput!
    $v1Context: V1ContextInput!
  ) {
    v1PaymentIntentsIntentCancel(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/payment_intents/:intent/cancel") {
      id
    }
  }
`

export default function useCancelPaymentIntentMutation(
  options?: V1MutationOptions<typeof cancelPaymentIntentMutation>,
) {
  return useV1Mutation(cancelPaymentIntentMutation, options)
}
