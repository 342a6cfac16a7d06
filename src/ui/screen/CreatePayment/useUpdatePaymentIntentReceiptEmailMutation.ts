import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  UpdatePaymentIntentReceiptEmailMutation,
  UpdatePaymentIntentReceiptEmailMutationVariables,
} from './useUpdatePaymentIntentReceiptEmailMutation.generated'

export const updatePaymentIntentReceiptEmailMutation = gql<
  UpdatePaymentIntentReceiptEmailMutation,
  UpdatePaymentIntentReceiptEmailMutationVariables
>`
  mutation UpdatePaymentIntentReceiptEmailMutation(
    $id: String!
    $receiptEmail: String
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1PaymentIntentsIntent(
      input: { intent: $id, receipt_email: $receiptEmail }
      idempotencyKey: $idempotencyKey
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/payment_intents/:intent") {
      id
    }
  }
`

export default function useUpdatePaymentIntentReceiptEmailMutation(
  options?: V1MutationOptions<typeof updatePaymentIntentReceiptEmailMutation>,
) {
  return useV1Mutation(updatePaymentIntentReceiptEmailMutation, {
    expectedErrors: ['bad_request'],
    ...options,
  })
}
