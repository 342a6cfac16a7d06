import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  UpdatePaymentLinkMutation,
  UpdatePaymentLinkMutationVariables,
} from './useUpdatePaymentLinkMutation.generated'

export const updatePaymentLinkMutation = gql<UpdatePaymentLinkMutation, UpdatePaymentLinkMutationVariables>`
  mutation UpdatePaymentLinkMutation(
    $input: OpenapiPostV1PaymentLinksPaymentLinkInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1PaymentLinksPaymentLink(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/payment_links/:payment_link") {
      id
      active
    }
  }
`

export default function useUpdatePaymentLinkMutation(
  options?: V1MutationOptions<typeof updatePaymentLinkMutation>,
) {
  return useV1Mutation(updatePaymentLinkMutation, options)
}
