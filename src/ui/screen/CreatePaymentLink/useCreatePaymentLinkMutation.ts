import { paymentLinkFragment } from '@/ui/records/paymentLink/paymentLinkFragment'
import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreatePaymentLinkMutation,
  CreatePaymentLinkMutationVariables,
} from './useCreatePaymentLinkMutation.generated'

export const createPaymentLinkMutation = gql<CreatePaymentLinkMutation, CreatePaymentLinkMutationVariables>`
  mutation CreatePaymentLinkMutation(
    $input: OpenapiPostV1PaymentLinksInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1PaymentLinks(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/payment_links") {
      id
      url
      ...PaymentLinkFragment
    }
  }
  ${paymentLinkFragment}
`

export default function useCreatePaymentLinkMutation(
  options?: V1MutationOptions<typeof createPaymentLinkMutation>,
) {
  return useV1Mutation(createPaymentLinkMutation, options)
}
