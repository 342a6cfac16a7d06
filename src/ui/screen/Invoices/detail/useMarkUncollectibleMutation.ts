import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  MarkUncollectibleMutation,
  MarkUncollectibleMutationVariables,
} from './useMarkUncollectibleMutation.generated'

export const markUncollectibleMutation = gql<MarkUncollectibleMutation, MarkUncollectibleMutationVariables>`
  mutation MarkUncollectibleMutation(
    $input: OpenapiPostV1InvoicesInvoiceMarkUncollectibleInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1InvoicesInvoiceMarkUncollectible(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/invoices/:invoice/mark_uncollectible") {
      id
      status
    }
  }
`

/** Gives up on the money. The invoice can still be paid later. */
export default function useMarkUncollectibleMutation(
  options?: V1MutationOptions<typeof markUncollectibleMutation>,
) {
  return useV1Mutation(markUncollectibleMutation, options)
}
