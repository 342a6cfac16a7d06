import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreatePaymentIntentMutation,
  CreatePaymentIntentMutationVariables,
} from './useCreatePaymentIntentMutation.generated'

export const createPaymentIntentMutation = gql<
  CreatePaymentIntentMutation,
  CreatePaymentIntentMutationVariables
>`
  mutation CreatePaymentIntentMutation(
    $input: OpenapiPostV1PaymentIntentsInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) @private {
    v1PaymentIntents(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/payment_intents") {
      id
      clientSecret: client_secret
      object
    }
  }
`

export default function useCreatePaymentIntentMutation(
  options?: V1MutationOptions<typeof createPaymentIntentMutation>,
) {
  return useV1Mutation(createPaymentIntentMutation, options)
}
