import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  UpdatePaymentIntentCustomerMutation,
  UpdatePaymentIntentCustomerMutationVariables,
} from './useUpdatePaymentIntentCustomerMutation.generated'

export const updatePaymentIntentCustomerMutation = gql<
  UpdatePaymentIntentCustomerMutation,
  UpdatePaymentIntentCustomerMutationVariables
>`
  mutation UpdatePaymentIntentCustomerMutation(
    $id: String!
    $customer: String!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1PaymentIntentsIntent(
      input: { intent: $id, customer: $customer }
      idempotencyKey: $idempotencyKey
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/payment_intents/:intent") {
      id
    }
  }
`

export default function useUpdatePaymentIntentCustomerMutation(
  options?: V1MutationOptions<typeof updatePaymentIntentCustomerMutation>,
) {
  return useV1Mutation(updatePaymentIntentCustomerMutation, { expectedErrors: ['bad_request'], ...options })
}
